/*
 * Runs the card together with its data hook against a simulated host, and compares what is shown
 * with the calls that the host receives. `draw` puts cards under the providers they need, `play`
 * then reports a player state, and the tests press the card or its button. Entities that have been
 * saved stay known between tests, so the tests use separate list ids; the saving test reuses one
 * on purpose. The last test calls `cardItems` directly, without rendering.
 */
import { Animated, StyleSheet } from 'react-native';
import { changeAccount } from 'src/Common/hostCall';
import { PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import { act, emit, fireEvent, hostViews, render, screen } from 'tests/screenTest';
import FMCard from '.';
import { cardItems } from './cardItems';
import { type FMCardContent, type FMCardModel, useFMCardData } from './useFMCardData';

beforeEach(() => {
  // The animation of the card's colour would continue after the assertions.
  jest.spyOn(Animated, 'timing').mockReturnValue({ start() {}, stop() {}, reset() {} });
});

const names = ['海', '山', '河', '风'];

/** Each list has its own albums and tracks, because each entity is saved only once. */
function radio(id: string, synckey = 1): FMCardContent {
  // For the id "l1" this gives the albums l1a0 to l1a3 and the tracks l1t0 to l1t3, so an index
  // into `names` identifies title, album and track together.
  const trackItems = names.map((_, i) => ({ albumId: `${id}a${i}`, trackId: `${id}t${i}` }));
  return {
    trackList: { tracklistId: id, name: `${id}电台`, version: 1, synckey, trackItems },
    albums: trackItems.map(({ albumId }) => ({ albumId })),
    tracks: trackItems.map(({ trackId, albumId }, i) => ({ trackId, albumId, title: names[i] })),
  };
}

let model: FMCardModel;
/** The track title of each render. */
const titles: (string | undefined)[] = [];
/**
 * One mock serves several cases, so the assertion looks at its last call.
 */
const onClickPlay = jest.fn();

function Card({ content }: { content?: FMCardContent }) {
  model = useFMCardData(content);
  // Recording during render also catches a title that is replaced before the test could query the
  // screen.
  titles.push(model.trackInfo?.title);
  return <FMCard {...model} onClickPlay={onClickPlay} />;
}

/**
 * Several contents give several cards under the same providers, so they share the saved entities
 * and the player's state.
 */
const draw = (...contents: (FMCardContent | undefined)[]) =>
  render(
    <NativePropsProvider nativeProps={{ rnAppId: 3, width: 375, height: 812 }}>
      <NativeModelProvider templates={supportedTemplates} rnAppId={3}>
        <PlayerStatusProvider rnAppId={3}>
          {contents.map((content, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: the cards never change position
            <Card key={index} content={content} />
          ))}
        </PlayerStatusProvider>
      </NativeModelProvider>
    </NativePropsProvider>,
  );

const play = (listId: string, trackId: string, status = PlayStatus.PlayStatus_Playing) =>
  act(async () => {
    // The state arrives in two events: "prepare" names the list and the track, and the second
    // event carries just the status.
    const item = { playListType: PlayListType.PlayListType_TrackList, playListId: listId, trackId };
    phone.emit({ subevent: 'PlayerCommandToRN', command: 'prepare', ...item });
    phone.emit({ subevent: 'PlayerStatusToRN', status });
  });

const { PlayStatus_Playing, PlayStatus_Pause, PlayStatus_Stop, PlayStatus_Loading } = PlayStatus;

// Columns: what the player has, its list, the suffix of its track id, its status, and then the
// title shown, the command sent by a press and whether that press plays. Loading counts as
// playing, so a press pauses. With an unknown track of the same list the button offers to play and
// resumes, while a stopped player or another list needs a full play command.
test.each<[string, string, string, PlayStatus, { title: string; command: object; plays: boolean }]>([
  [
    'its third track',
    'l1',
    't2',
    PlayStatus_Playing,
    { title: '河', command: { command: 'pause' }, plays: false },
  ],
  [
    'its third track, soon',
    'l1',
    't2',
    PlayStatus_Loading,
    { title: '河', command: { command: 'pause' }, plays: false },
  ],
  [
    'its third track, paused',
    'l1',
    't2',
    PlayStatus_Pause,
    { title: '河', command: { command: 'resume', seekTime: -1 }, plays: true },
  ],
  [
    'its third track, stopped',
    'l1',
    't2',
    PlayStatus_Stop,
    { title: '河', command: { command: 'play', seekTime: -1 }, plays: true },
  ],
  [
    'a track it does not know',
    'l1',
    'x',
    PlayStatus_Playing,
    { title: '海', command: { command: 'resume', seekTime: -1 }, plays: true },
  ],
  [
    'another radio',
    'l9',
    't2',
    PlayStatus_Playing,
    { title: '海', command: { command: 'play', seekTime: -1 }, plays: true },
  ],
])('while the player has %s', async (_, list, track, status, { title, command, plays }) => {
  await draw(radio('l1'));
  // The track id keeps the prefix "l1" even when the list is "l9". That case therefore proves that
  // a known track is ignored if it plays from another list.
  await play(list, `l1${track}`, status);
  screen.getByText(title);
  await fireEvent.press(screen.getByLabelText(plays ? '播放' : '暂停'));
  // The command must carry the track on screen, not the player's: "河" is at index 2, so l1a2 and
  // l1t2 are expected, while an unknown track leaves the card at index 0.
  const index = names.indexOf(title);
  expect(phone.calls('PlayerCommandToNative').map(({ params }) => params)).toEqual([
    {
      ...command,
      playListType: 'trackList',
      playListId: 'l1',
      albumId: `l1a${index}`,
      trackId: `l1t${index}`,
      rnAppId: 3,
    },
  ]);
  expect(onClickPlay).toHaveBeenLastCalledWith(plays);
});

test('the card keeps its last track when the player switches to another radio', async () => {
  await draw(radio('l2'));
  await play('l2', 'l2t3');
  await play('l9', 'l9t0');
  screen.getByText('风');
  // The label offers to play although the player is busy, because it is busy with another list.
  screen.getByLabelText('播放');
});

test('the content of cards is saved once for each account, and a list again when it has changed', async () => {
  const saved = () =>
    phone.calls('upsertObjects').map(({ params }) => {
      const { trackList, albumInfo, trackInfo } = JSON.parse((params as { data: string }).data);
      return [trackList.length, albumInfo.length, trackInfo.length];
    });
  // The second card has the same content and saves nothing. The third has a new `synckey`, so its
  // list is saved again, but its albums and tracks are not.
  await draw(radio('l3'), radio('l3'), radio('l3', 2));
  expect(saved()).toEqual([
    [1, 4, 4],
    [1, 0, 0],
  ]);
  // What was saved for the previous account no longer counts, so the same content is saved in
  // full.
  changeAccount();
  await draw(radio('l3'));
  expect(saved()[2]).toEqual([1, 4, 4]);
});

test('the list is loaded again when the app returns to the foreground', async () => {
  // The cards without a list must neither fail nor ask the host for anything, so one call is
  // expected for three cards.
  await draw(radio('l4'), undefined, {});
  await emit({ subevent: 'DidBecomeActive' });
  expect(phone.calls('syncTrackList').map(({ params }) => params)).toEqual([
    { trackListId: 'l4', selectMode: true, standard: expect.objectContaining({ _key: 'trackList' }) },
  ]);
});

test('a track that has been added to the list is shown when it plays', async () => {
  const { trackList } = radio('l5');
  await draw(radio('l5'));
  await act(async () => {
    // The track is stored before the list that refers to it, because `cardItems` leaves out items
    // whose track or album is unknown. The album l5a0 is known from the first drawing.
    phone.entities.put('trackInfo', [{ trackId: 'l5new', albumId: 'l5a0', title: '雪' }]);
    const trackItems = [{ albumId: 'l5a0', trackId: 'l5new' }];
    phone.entities.put('trackList', [{ ...trackList, trackItems }]);
    await phone.idle();
  });
  await play('l5', 'l5new');
  screen.getByText('雪');
});

test('a changed list replaces the old one without an empty card in between', async () => {
  await draw(radio('l7'));
  await play('l7', 'l7t3');
  // Drops the titles of the first renders, so that the assertion covers just the change of the
  // list.
  titles.length = 0;
  await act(async () => {
    phone.entities.put('albumInfo', [{ albumId: 'l7new' }]);
    phone.entities.put('trackInfo', [{ trackId: 'l7new', albumId: 'l7new', title: '雪' }]);
    const trackItems = [{ albumId: 'l7new', trackId: 'l7new' }];
    phone.entities.put('trackList', [{ ...radio('l7').trackList, trackItems }]);
    await phone.idle();
  });
  // An empty card would add undefined here, and a fall back to the first track would add "海".
  expect([...new Set(titles)]).toEqual(['风', '雪']);
});

test('a tap plays the list from the shown track and opens the player', async () => {
  await draw(radio('l6'));
  await fireEvent.press(screen.getByText('l6电台'));
  // Nothing has been played from this list, so the card shows its first track, l6t0.
  const item = { playListType: 'trackList', playListId: 'l6', trackId: 'l6t0' };
  expect(phone.calls('triggerAutoPlay').map(({ params }) => params)).toEqual([item]);
  expect(phone.calls('navigateToURL').map(({ params }) => params)).toEqual([
    { url: 'orvia://trackPlayer?playListType=trackList&playListId=l6&trackId=l6t0&alreadyAutoPlay=1&ps=1' },
  ]);
});

test('the background has the colour of the cover that is playing', async () => {
  // The mock jumps to the final value at once, so the colour can be read without waiting for the
  // animation.
  jest.mocked(Animated.timing).mockImplementation((value, { toValue }) => ({
    start: () => (value as Animated.Value).setValue(toValue as number),
    stop() {},
    reset() {},
  }));
  const content = radio('l8');
  const albums = content.albums?.map((album, i) => ({
    ...album,
    coverBoxInfo: { colors: [{ key: '9/2', hex: `#00000${i}` }] },
  }));
  // The card is recognised by its bottom padding of 14, so this number must change along with the
  // card's style.
  const backgrounds = () =>
    hostViews((props) => StyleSheet.flatten(props.style)?.paddingBottom === 14).map(
      ({ props }) => StyleSheet.flatten(props.style).backgroundColor,
    );
  await draw({ ...content, albums });
  expect(backgrounds()).toEqual(['rgba(0, 0, 0, 1)']);
  await play('l8', 'l8t3');
  // The fourth track belongs to the album at index 3, whose cover colour is #000003.
  expect(backgrounds()).toEqual(['rgba(0, 0, 3, 1)']);
});

test('the colours come from the covers, with defaults for invalid ones', () => {
  const colours = (...hexes: string[]) => ({
    coverBoxInfo: { colors: ['9/2', '2/6'].map((key, i) => ({ key, hex: hexes[i] })) },
  });
  const albums = [
    { albumId: 'a', ...colours('#E7E2CB', '022F20') },
    { albumId: 'b', ...colours('x', '') },
    null,
  ];
  // "gone" has no album, so it yields no item and two rows are expected from three items. The null
  // among the albums must be skipped as well.
  const items = ['a', 'b', 'gone'].map((albumId) => ({ albumId, trackId: 't' }));
  const shown = (darkMode: boolean) =>
    cardItems(items, albums, [{ trackId: 't' }], darkMode).map((item) => [
      item.backgroundColor,
      item.textColor,
    ]);
  // "022F20" has no hash and gets one. The value "x" is no colour, so the default #E3E3E3 replaces
  // it.
  expect(shown(false)).toEqual([
    ['#E7E2CB', '#022F20'],
    ['#E3E3E3', '#000000'],
  ]);
  // In dark mode the text is white even if the cover supplies a valid text colour.
  expect(shown(true).map(([, text]) => text)).toEqual(['#FFFFFF', '#FFFFFF']);
});
