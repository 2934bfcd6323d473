/*
 * Renders the player inside its real context providers and plays the part of the host: `plays`
 * emits a player status, `change` passes new props as the page's owner would. The tests then check
 * the visible time, the controls and the track ids reported through `onPlayItemChanged`. Between
 * them they pin down when the page follows the player and when it keeps its own track.
 */
import { type PlayItem, PlayListType } from 'src/Common/Interface/iPlayer';
import { InitialPropsProvider } from 'src/Core/context/InitialPropsContext';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import { act, fireEvent, hostViews, pass, render, screen } from 'tests/screenTest';
import { CanPlayStatus } from '../../utils/dataParser';
import MainPlayer, { type MainPlayerProps } from '.';

const props = { rnAppId: 7, width: 375, height: 812, statusBarHeight: 44, navigationBarHeight: 44 };
const album = { playListType: PlayListType.PlayListType_Album, playListId: 'a1', albumId: 'a1' };
const shown: PlayItem = { ...album, trackId: 't2' };

// Keeps the components' logging out of the test output.
beforeAll(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});
beforeEach(() => {
  // The stand-in player does not react to commands. Each test sends the player's events itself.
  phone.answer('PlayerCommandToNative', () => undefined);
  // Registered again before each test, together with the command answer above.
  phone.serve('/track/unlock/inlet', () => ({}));
});

async function show(given: Partial<MainPlayerProps> = {}) {
  // Collects the track id of each `onPlayItemChanged` call, in order, so an empty array means that
  // the page never followed.
  const followed: (string | undefined)[] = [];
  const page = (changed: Partial<MainPlayerProps>) => (
    <InitialPropsProvider initialProps={props}>
      <NativePropsProvider nativeProps={props}>
        <PlayerStatusProvider rnAppId={7}>
          <MainPlayer
            playListType={album.playListType}
            playListId="a1"
            albumInfo={{ albumId: 'a1', name: '夜行车', trackCount: 64 }}
            trackInfo={{ trackId: 't2', albumId: 'a1', title: '第二集', duration: 600_000 }}
            onPlayItemChanged={({ trackId }) => followed.push(trackId)}
            initialProgress={35}
            canPlayStatus={CanPlayStatus.CanPlay}
            currentPlayItem={shown}
            emptyViewEmptyTitle=""
            status="idle"
            onRetry={() => {}}
            {...given}
            {...changed}
          />
        </PlayerStatusProvider>
      </NativePropsProvider>
    </InitialPropsProvider>
  );
  const { rerenderAsync } = await render(page({}));
  await pass();
  return {
    followed,
    // Changes do not add up: each call starts again from the props given to `show`. A test that
    // needs an earlier change to persist must pass it again.
    change: (changed: Partial<MainPlayerProps>) => rerenderAsync(page(changed)),
    // The default of 601 seconds differs by one from the track's own 600,000 ms. A display of
    // 10:01 therefore proves that the time comes from the player, and 10:00 that it comes from the
    // track record.
    plays: (trackId: string, duration = 601) =>
      act(() =>
        phone.emit({
          subevent: 'PlayerStatusToRN',
          status: 'playing',
          elapse: 5,
          duration,
          ...album,
          trackId,
        }),
      ),
  };
}

// Before the shown track t2 plays, the time is the initial progress: 35 percent of 600 seconds is
// 210, or 03:30. Events for t8 and t9 change nothing. The event for t2 switches to the player's
// time, and from then on t3 is followed.
test('the page keeps its track until that has been played, then follows the player', async () => {
  const { plays, followed } = await show();
  await plays('t8');
  await plays('t9');
  expect(screen.getByText('03:30 / 10:00')).toBeTruthy();
  expect(followed).toEqual([]);
  await plays('t2');
  expect(screen.getByText('00:05 / 10:01')).toBeTruthy();
  await plays('t3');
  expect(followed).toEqual(['t3']);
});

// Pressing the next button ends the waiting as well, although t2 itself was never played.
test('the page follows the player to a track that was chosen on the page', async () => {
  const { plays, followed } = await show();
  await plays('t8');
  await fireEvent.press(screen.getByLabelText('下一首'));
  await plays('t3');
  expect(followed).toEqual(['t3']);
});

test('the time changes together with the title, and cannot be dragged until then', async () => {
  const { plays, change } = await show();
  // Asks the first view with a capture handler whether it would claim a touch, which is how the
  // draggable time pill reports that it is enabled.
  const canDrag = () => {
    const [pill] = hostViews((view) => view.onStartShouldSetResponderCapture);
    return pill.props.onStartShouldSetResponderCapture();
  };
  await plays('t2');
  // The play item moves to t3 first while the title still belongs to t2. The old time has to stay
  // until `trackInfo` arrives, and only then do the 900 seconds show as 15:00.
  await change({ currentPlayItem: { ...album, trackId: 't3' } });
  await plays('t3', 900);
  screen.getByText('00:05 / 10:01');
  expect(canDrag()).toBe(false);
  await change({ currentPlayItem: { ...album, trackId: 't3' }, trackInfo: { trackId: 't3', albumId: 'a1' } });
  screen.getByText('00:05 / 15:00');
  expect(canDrag()).toBe(true);
});

// No track is shown here, so there is none whose playing could start the following.
test('an album opened without a track does not follow the player to another album', async () => {
  const { plays, followed } = await show({ trackInfo: null, currentPlayItem: { ...album, trackId: '' } });
  await plays('t8');
  expect(followed).toEqual([]);
});

// A list with one item gives 1 even though the album has 64 tracks. An empty list counts as no
// list, and the album's 64 is used.
test('the catalogue counts the tracks of the list, or else of the album', async () => {
  const trackItems = [{ albumId: 'a1', trackId: 't2' }];
  await show({ trackListInfo: { trackItems } });
  expect(screen.getByLabelText('目录')).toHaveTextContent('1集');
  await screen.unmountAsync();
  await show({ trackListInfo: { trackItems: [] } });
  expect(screen.getByLabelText('目录')).toHaveTextContent('64集');
});

// The absence checks use `queryBy`, which returns null where `getBy` would throw.
test('with nothing to play, the page shows the cover and the reason, but no controls', async () => {
  await show({ emptyViewEmptyTitle: '音频已删除' });
  expect(screen.getByText('音频已删除')).toBeTruthy();
  expect(screen.getByLabelText('专辑封面')).toBeTruthy();
  expect(screen.queryByText('第二集')).toBeNull();
  expect(screen.queryByLabelText('播放')).toBeNull();
});
