/*
 * Tests the player page's data hook together with the loading, entity cache and host events behind
 * it. Each test opens the hook for some props, then moves it by following an item, emitting host
 * events or failing and restoring a request. It then compares the returned data with the calls
 * that reached the simulated phone. The main concerns are that late answers do not disturb a newer
 * item, that failed loads recover, and that playback is started at most once and not against the
 * listener's will.
 */
import type { ReactNode } from 'react';
import type { HostEvent } from 'src/Common/hostEvents';
import { type PlayItem, PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { supportedTemplates } from 'src/Core/dataSchema';
import { act, emit, fail, holdRequests, pass, renderHook, requestsTo, waitFor } from 'tests/screenTest';
import { type TrackPlayerProps, useTrackPlayerPageData } from './useTrackPlayerPageData';

const album = PlayListType.PlayListType_Album;
const otherAlbum: PlayItem = { playListType: album, playListId: 'a2', albumId: 'a2', trackId: 't2001' };

beforeEach(() => jest.spyOn(console, 'log').mockReturnValue());
afterEach(() => jest.restoreAllMocks());

const wrapper = ({ children }: { children?: ReactNode }) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={7}>
    {children}
  </NativeModelProvider>
);

async function open(props: TrackPlayerProps) {
  // Collects the changes of `isOpening` during rendering, so a value that lasts for one render is
  // seen too. `[true, false]` means that it ended once and did not come back.
  const openings: boolean[] = [];
  const { result } = await renderHook(
    () => {
      const data = useTrackPlayerPageData({ rnAppId: 7, ...props });
      if (openings.at(-1) !== data.isOpening) {
        openings.push(data.isOpening);
      }
      return data;
    },
    { wrapper },
  );
  return {
    openings: () => openings,
    data: () => result.current,
    // Stands for the host's player moving to another item. This also gives up a pending auto-play.
    follow: (item: PlayItem) => act(() => result.current.handlePlayItemChanged(item)),
    settled: () => pass(),
  };
}

const sent = (method: string) => phone.calls(method).map(({ params }) => params);
/**
 * Tracks that the page has reported to the host. It reports whenever it moves to an item, be it
 * found by auto-play or followed.
 */
const announced = () => sent('onJSEvent').map(({ trackId }) => trackId);

test('an album opened without a track shows the one that the player would start with', async () => {
  const { data, settled, openings } = await open({ albumId: 'a1' });
  await settled();
  expect(openings()).toEqual([true, false]);
  const { trackId } = data().currentPlayItem;
  expect(data()).toMatchObject({
    playListType: 'album',
    playListId: 'a1',
    trackInfo: { trackId, albumId: 'a1' },
    albumInfo: { albumId: 'a1' },
  });
  expect(announced()).toEqual([trackId]);
  // The first request asks which track to start with. Finding it changes the item, which leads to
  // the second request, now with the track.
  expect(sent('getAutoPlayInfo')).toEqual([
    { playListType: 'album', playListId: 'a1' },
    { playListType: 'album', playListId: 'a1', trackId },
  ]);
});

test('requests auto-play again with the track, however late the player names it', async () => {
  let answerFirst = (_answer: object) => {};
  const first = new Promise((resolve) => {
    answerFirst = resolve;
  });
  phone.answer('getAutoPlayInfo', ({ trackId }, own) => (trackId ? own() : first));
  const { settled } = await open({ albumId: 'a1' });
  // Inside `act`, the page renders only after the first pass has ended.
  await act(() => {
    answerFirst({ trackId: 't1003' });
    return phone.idle();
  });
  await settled();
  expect(sent('getAutoPlayInfo').map(({ trackId }) => trackId)).toEqual([undefined, 't1003']);
});

// A play list id decides first and counts as a track list if no type is given. Then comes the
// album id, which serves as the play list id as well.
test.each([
  [{ playListId: 'l1' }, 'trackList', 'l1'],
  [{ albumId: 'a1' }, 'album', 'a1'],
  [{}, 'unknown', ''],
])('%j is a play list "%s"', async (props, playListType, playListId) => {
  const { data } = await open(props);
  expect(data()).toMatchObject({ playListType, playListId });
});

test.each<[TrackPlayerProps, number]>([
  [{ autoPlay: 1 }, 1],
  [{ autoPlay: 1, alreadyAutoPlay: 1 }, 0],
  [{}, 0],
])('with %j the player is started %d times', async (props, times) => {
  const { settled, follow } = await open({ albumId: 'a1', ...props });
  await settled();
  // Moving on must not start the player again, so the count stays at one in the first case.
  await follow(otherAlbum);
  await settled();
  expect(sent('triggerAutoPlay')).toHaveLength(times);
});

// Columns: expected starts, reason, track that the events name, and the status before the pause. A
// pause counts as the listener's own only if the opened track was playing before it.
test.each<[number, string, string, PlayStatus]>([
  [0, 'the listener has paused it since the page was opened', 't1001', PlayStatus.PlayStatus_Playing],
  [1, 'its sound has not come', 't1001', PlayStatus.PlayStatus_Loading],
  [1, 'another track has paused', 't2001', PlayStatus.PlayStatus_Playing],
])('auto-play starts the track %d times if %s', async (times, _, trackId, statusBefore) => {
  const answers: (() => void)[] = [];
  // Holds the answers back so that the status events arrive before the page can start the player.
  phone.answer('getAutoPlayInfo', (_, own) => new Promise((resolve) => answers.push(() => resolve(own()))));
  const { settled } = await open({ albumId: 'a1', trackId: 't1001', autoPlay: 1 });
  for (const status of [statusBefore, PlayStatus.PlayStatus_Pause]) {
    await emit({ subevent: 'PlayerStatusToRN', status, playListType: album, playListId: 'a1', trackId });
  }
  await act(() => {
    for (const answer of answers) {
      answer();
    }
  });
  await settled();
  expect(sent('triggerAutoPlay')).toHaveLength(times);
});

test('an answer for an earlier item is ignored', async () => {
  let answerFirst = (_answer: object) => {};
  phone.answer('getAutoPlayInfo', ({ trackId }, own) =>
    trackId
      ? own()
      : new Promise((resolve) => {
          answerFirst = resolve;
        }),
  );
  const { data, settled, follow } = await open({ albumId: 'a1', autoPlay: 1 });
  await follow(otherAlbum);
  // The late answer names a track and a progress for the first item. Taking it would move the page
  // from t2001 back to t1003 and announce that.
  await act(async () => answerFirst({ trackId: 't1003', progress: 90 }));
  await settled();
  expect(data().currentPlayItem).toEqual(otherAlbum);
  expect(announced()).toEqual(['t2001']);
  expect(sent('triggerAutoPlay')).toEqual([]);
});

describe('without a network, the page that has moved on', () => {
  // Stays in album a1, so the album remains on the page while the new track is missing.
  const next = { ...otherAlbum, playListId: 'a1', albumId: 'a1', trackId: 't1002' };
  // The last value is the shortest time since the failed load, in milliseconds.
  const signsOfLife: [string, HostEvent, number][] = [
    ['is played', { subevent: 'PlayerStatusToRN', status: PlayStatus.PlayStatus_Loading, ...next }, 5000],
    ['is shown again', { subevent: 'ExposedPage', rnAppId: 7, isExposed: true }, 0],
    ['is on the screen when the app is opened again', { subevent: 'DidBecomeActive' }, 0],
  ];

  test.each(signsOfLife)('shows nothing of the last track, and loads when it %s', async (_, event, wait) => {
    const { data, settled, follow } = await open({ albumId: 'a1', trackId: 't1001' });
    await settled();
    phone.serve('/track/info', () => Promise.reject(new Error('timeout')));
    await follow(next);
    await settled();
    // The play item moves on at once although its load has failed, because the playback controls
    // already refer to the new track.
    expect(data()).toMatchObject({ status: 'fail', currentPlayItem: next, albumInfo: { albumId: 'a1' } });
    expect([data().trackInfo, data().trackInfoExtra]).toEqual([undefined, undefined]);

    phone.serve('/track/info', null);
    const now = Date.now();
    // Moves the clock instead of waiting. Being played repeats the load only after a pause, while
    // a return to the page repeats it at once, hence the 0.
    jest.spyOn(Date, 'now').mockReturnValue(now + wait);
    await emit(event);
    await settled();
    expect([data().status, data().trackInfo?.trackId]).toEqual(['idle', 't1002']);
  });

  test('asks ever more rarely while it is played, and begins anew with another item or at a return', async () => {
    phone.serve('/track/info', fail);
    const { follow } = await open({ albumId: 'a1', trackId: 't1001' });
    const requestsWithin = async (seconds: number, item: PlayItem) => {
      // Each count starts from zero, so requests from before the playback are left out.
      phone.clearCalls();
      for (let second = 0; second < seconds; second++) {
        await pass(1000);
        await emit({ subevent: 'PlayerStatusToRN', status: PlayStatus.PlayStatus_Playing, ...item });
      }
      return requestsTo('/track/info').length;
    };
    // The second item gets five requests as well, which shows that the growing pauses of the first
    // are not carried over.
    for (const item of [next, otherAlbum]) {
      await follow(item);
      await pass();
      expect(await requestsWithin(120, item)).toBe(5);
    }
    await emit({ subevent: 'ExposedPage', rnAppId: 7, isExposed: true });
    // Two requests in 16 seconds are far more frequent than five in 120, so the return has reset
    // the pauses.
    expect(await requestsWithin(16, otherAlbum)).toBe(2);
  });

  test('loads again while it is played, even if its first request hangs', async () => {
    const { data, follow } = await open({ albumId: 'a1', trackId: 't1001' });
    // The load hangs and so has no "fail" status. It is repeated because the track is reported as
    // playing and is not shown yet.
    holdRequests('/track/info');
    await follow(next);
    await pass(5000);
    phone.serve('/track/info', null);
    await emit({ subevent: 'PlayerStatusToRN', status: PlayStatus.PlayStatus_Playing, ...next });
    await pass();
    expect(data().trackInfo?.trackId).toBe('t1002');
  });

  test.each(signsOfLife)(
    'loads the counts of a track that the host knows when it %s',
    async (_, event, wait) => {
      // With both records in the cache, the track counts as shown and the page's status is "idle"
      // although the load fails. The reload must therefore look at the status of the load itself.
      phone.entities.put('trackInfo', [{ trackId: 't1002', albumId: 'a1' }]);
      phone.entities.put('albumInfo', [{ albumId: 'a1' }]);
      phone.answer('getAutoPlayInfo', () => Promise.reject(new Error('timeout')));
      const { data, settled } = await open({ albumId: 'a1', trackId: 't1002', autoPlay: 1 });
      await settled();
      expect([data().status, data().trackInfo?.trackId]).toEqual(['idle', 't1002']);

      phone.answer('getAutoPlayInfo', null);
      const now = Date.now();
      jest.spyOn(Date, 'now').mockReturnValue(now + wait);
      await emit(event);
      await settled();
      expect(data().trackInfoExtra?.likeCount).toBeGreaterThan(0);
      // The listener has seen the track, and has not started it.
      expect(sent('triggerAutoPlay')).toEqual([]);
    },
  );
});

test('a track whose album has failed to load offers the retry', async () => {
  phone.serve('/album/info', () => Promise.reject(new Error('timeout')));
  const { data, settled } = await open({ albumId: 'a1', trackId: 't1001' });
  await settled();
  // The track alone is not enough for "idle": the status of the load shows through until the album
  // is there too.
  expect([data().status, data().trackInfo?.trackId, data().albumInfo]).toEqual(['fail', 't1001', undefined]);
  phone.serve('/album/info', null);
  await act(() => data().retry());
  await settled();
  expect([data().status, data().albumInfo?.albumId]).toEqual(['idle', 'a1']);
});

// Each row makes one side fail when it gets a function, and lets it answer normally again when it
// gets null.
test.each<[string, (reply: (() => unknown) | null) => void]>([
  ['the server', (reply) => phone.serve('/track/info', reply)],
  ['the player', (reply) => phone.answer('getAutoPlayInfo', reply)],
])('a load that %s has failed can be repeated, and starts the player once', async (_, answer) => {
  answer(() => Promise.reject(new Error('timeout')));
  const { data, settled } = await open({ albumId: 'a1', trackId: 't1001', autoPlay: 1 });
  await settled();
  expect([data().status, data().trackInfo]).toEqual(['fail', undefined]);
  answer(null);
  await act(() => data().retry());
  await settled();
  expect([data().status, data().trackInfo?.trackId]).toEqual(['idle', 't1001']);
  const reports = sent('postCGI').filter(({ path }) => path === '/report/browse');
  // The failed attempt must not use up the start of the player, and the second must not repeat it.
  // The same holds for the browse report.
  expect([sent('triggerAutoPlay').length, reports.length]).toEqual([1, 1]);
});

test('the message about a deleted track is shown only for that track', async () => {
  const { data, settled, follow } = await open({ albumId: 'a1', trackId: 'gone' });
  await waitFor(() => expect(data().emptyViewEmptyTitle).toBe('音频已删除'));
  await settled();
  expect([data().albumInfo?.albumId, data().trackInfo]).toEqual(['a1', undefined]);
  await follow(otherAlbum);
  // Checked before the new track has loaded: the message must go as soon as the item changes.
  expect(data().emptyViewEmptyTitle).toBe('');
  await settled();
  expect(data().trackInfo?.trackId).toBe('t2001');
});

test('an album that was taken down can be played by viewers who may still listen', async () => {
  const { data, settled } = await open({ albumId: 'a1', trackId: 't1001' });
  await settled();
  // Changing the cached records is enough, since the page follows them without a new load. `off`
  // brings the message, and `offListen` lifts it again.
  await act(() => phone.entities.put('albumInfo', [{ albumId: 'a1', off: 1 }]));
  await waitFor(() => expect(data().emptyViewEmptyTitle).toBe('音频已下架'));
  await act(() => phone.entities.put('albumInfoExtra', [{ albumId: 'a1', offListen: 1 }]));
  await waitFor(() => expect(data().emptyViewEmptyTitle).toBe(''));
});

test('the page closes when its track is deleted, unless another page covers it', async () => {
  await open({ albumId: 'a1', trackId: 't1001' });
  const remove = (type: string, id: string) =>
    emit({ subevent: 'NativeModelUpdate', action: 'delete', type, remoteId: [id] });
  // Neither event concerns the page: the first names another track, and the second has the right
  // id but the type of an album.
  await remove('trackInfo', 't1002');
  await remove('albumInfo', 't1001');
  expect(sent('navigateBack')).toEqual([]);
  const expose = (isExposed: boolean) =>
    act(() => phone.emit({ subevent: 'ExposedPage', rnAppId: 7, isExposed }));
  await expose(false);
  // The deletion arrives while the page is covered. It is remembered, so the page closes as soon
  // as it is exposed again, without a second event.
  await remove('trackInfo', 't1001');
  expect(sent('navigateBack')).toEqual([]);
  await expose(true);
  expect(sent('navigateBack')).toHaveLength(1);
});
