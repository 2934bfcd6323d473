/*
 * Checks that the separate parts of the host give the same answer to one question: may this
 * account hear this track? `start` builds a host with a clock that the test moves itself, and its
 * `access` plays the track and collects each part's view in one object. The tests compare that
 * object with `LOCKED` or `OPEN`, for different accounts and again after the album has been
 * received in some way.
 */
import type { AccountName } from '../server/data/accounts';
import { steppedClock } from './clock';
import { Host } from './host';
import { headless } from './surface';

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

/** An album whose tracks are for members only, except the first three. */
const ALBUM = 'a44';
/**
 * Has to be outside the first three tracks, or a listener would not be stopped.
 */
const TRACK = 't44004';

/**
 * `chosen` is the answer to every question that the host asks, and `tips` collects the messages it
 * shows.
 */
function start(account: AccountName, chosen = '') {
  const tips: unknown[] = [];
  const clock = steppedClock();
  const surface = {
    ...headless(),
    ask: async () => chosen,
    showTip: ({ message }: Answer) => void tips.push(message),
  };
  const host = new Host({ clock, surface, device: { account } });
  const call = (method: string, params: object): Promise<Answer> => host.dispatcher.call(method, params);
  const get = (path: string) => call('getCGI', { path, params: { albumId: ALBUM, trackId: TRACK } });
  return {
    host,
    tips,
    call,
    /** What the player, the lyrics page and the stored album each say about access to the track. */
    async access() {
      // The order matters. A minute has to pass so that free time could be used, and the status
      // has to be read before `pause`, which would hide whether the track was playing.
      const track = { playListType: 'album', playListId: ALBUM, albumId: ALBUM, trackId: TRACK };
      await host.player.play(track);
      clock.advance(60_000);
      const { status, remainSeconds } = host.player.status();
      host.player.pause();
      return {
        status,
        usesFreeTime: remainSeconds < host.freeTime.today().obtained,
        hasPill: (await get('/track/unlock/inlet')).hasInlet,
        ownTracks: (await get('/album/list')).paidTracks.length,
        storedTracks: ((host.entities.get('album', ALBUM)?.paidTracks ?? []) as string[]).length,
        lyricsLimit: host.lyrics.limitOf(track),
        isOffered: (await get('/welfare/aftertimelimit')).welfares.some(
          ({ albumInfo }: Answer) => albumInfo?.albumId === ALBUM,
        ),
      };
    },
  };
}

/**
 * The player was told to play but stands still, and free time is untouched, because it does not
 * open albums for members.
 */
const LOCKED = {
  status: 'pause',
  usesFreeTime: false,
  hasPill: true,
  ownTracks: 0,
  storedTracks: 0,
  lyricsLimit: 1,
  isOffered: true,
};
/**
 * `ownTracks` stays 0 here: members and the author may listen without the tracks counting as paid.
 */
const OPEN = {
  status: 'playing',
  usesFreeTime: false,
  hasPill: false,
  ownTracks: 0,
  storedTracks: 0,
  lyricsLimit: undefined,
  isOffered: false,
};

test.each<[AccountName, object]>([
  ['listener', LOCKED],
  ['guest', LOCKED],
  ['member', OPEN],
  // The author of the album.
  ['podcaster', OPEN],
])('player, pill, own tracks and offers agree on what a %s may hear', async (account, expected) => {
  const { access, tips } = start(account);
  expect(await access()).toEqual(expected);
  // Compares identity, which works because the table passes the `LOCKED` object itself. Only a
  // refused account sees the message, and exactly once.
  expect(tips).toEqual(expected === LOCKED ? ['开通会员，收听完整专辑'] : []);
});

test('albums for everybody use up free time, the free tracks of albums for members do not', async () => {
  const { host } = start('listener');
  const albums = ['a1', 'a102', ALBUM];
  expect(albums.map((albumId) => host.access.takesFreeTime(albumId))).toEqual([true, false, false]);
});

// Each row names a way to get the album and carries it out on the started host.
test.each<[string, (given: ReturnType<typeof start>) => Promise<unknown>]>([
  [
    'received beside the lyrics',
    ({ call }) => call('postCGI', { path: '/album/free_recv', params: { albumId: ALBUM } }),
  ],
  [
    'received by sharing it',
    ({ call }) =>
      call('shareMivoWebpage', { webpageUrl: `https://site/?albumId=${ALBUM}&giftId=gift-${ALBUM}-free` }),
  ],
  ['unlocked by friends', ({ call }) => call('showFriendHelpAlertView', { albumId: ALBUM, trackId: TRACK })],
])('an album that was %s can be played at any time', async (source, receive) => {
  // The row's name decides the answer to the host's question: `invite` for help from friends,
  // otherwise `share`.
  const given = start('listener', source.includes('friends') ? 'invite' : 'share');
  // Shows that the album was locked before, so that the change below comes from `receive`.
  expect(await given.access()).toEqual(LOCKED);
  await receive(given);
  // Unlike with a membership, all 150 tracks now count as paid, in the answer and in the stored
  // album.
  expect(await given.access()).toEqual({ ...OPEN, ownTracks: 150, storedTracks: 150 });
  given.host.useUpFreeTime();
  // With no free time left, the received track has no limit, while `t1001` is stopped by `time`.
  expect(given.host.access.limitOf(TRACK)).toBeUndefined();
  expect(given.host.access.limitOf('t1001')).toBe('time');
});
