/*
 * Renders the whole toolbar with fake window sizes and callbacks, presses its buttons and drags
 * its pill, and checks what comes out: player commands, milestone scenes, touch notices and native
 * events. `show` builds the toolbar and returns the tools for one test. With a measured line of
 * 276 points the pill can travel 200 points over 600 seconds, so one point of dragging is 3
 * seconds; the expected times follow from this.
 */
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, fireEvent, hostViews, render, screen, within } from 'tests/screenTest';
import { CanPlayStatus } from '../../utils/dataParser';
import Toolbar from '.';
import type { ToolbarProps } from './props';

beforeAll(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});

/**
 * Replaces the estimate for the 375-point window, so that the expected times do not depend on
 * layout constants.
 */
const LINE_WIDTH = 276;
/**
 * Points, half of the pill's travel: a drag by it adds 300 seconds, for example from 100 to 400.
 */
const HALF_WAY = 100;

/**
 * Takes the first host view with a truthy prop of that name, so the order of rendering matters if
 * several have it.
 */
const having = (name: string) => hostViews((props) => props[name])[0];
const pill = () => having('onStartShouldSetResponderCapture');

async function show(given: Partial<ToolbarProps> = {}) {
  const sendPlayerCommand = jest.fn();
  const loadMilestoneInfo = jest.fn();
  const touching: boolean[] = [];
  const toolbar = (props: Partial<ToolbarProps>) => (
    <NativePropsProvider nativeProps={{ rnAppId: 7, width: 375, height: 812 }}>
      <Toolbar
        duration={600}
        elapse={100}
        playStatus={PlayStatus.PlayStatus_Playing}
        albumId="a1"
        trackId="t1"
        playListType={PlayListType.PlayListType_Album}
        playListId="a1"
        seeking={false}
        isCurrentTrack
        canPlayStatus={CanPlayStatus.CanPlay}
        toggleTouching={(isTouching) => touching.push(isTouching)}
        sendPlayerCommand={sendPlayerCommand}
        loadMilestoneInfo={loadMilestoneInfo}
        {...given}
        {...props}
      />
    </NativePropsProvider>
  );
  const { rerenderAsync, unmountAsync } = await render(toolbar({}));
  await fireEvent(having('onLayout'), 'layout', { nativeEvent: { layout: { width: LINE_WIDTH } } });
  // Drags are counted from the 50 at which `grab` touches, so `move(100)` sends a `pageX` of 150.
  const touch = (event: string, pageX = 0) =>
    fireEvent(pill(), event, { nativeEvent: { pageX, pageY: 300 } });
  return {
    touching,
    loadMilestoneInfo,
    sent: () => sendPlayerCommand.mock.calls.map(([command]) => command),
    // Changes apply to the props given to `show`, not to earlier changes, so a test has to repeat
    // what should persist.
    change: (props: Partial<ToolbarProps>) => rerenderAsync(toolbar(props)),
    unmountAsync,
    grab: () => touch('responderGrant', 50),
    move: (dx: number) => touch('responderMove', 50 + dx),
    drop: (dx: number) => touch('responderRelease', 50 + dx),
    lose: () => touch('responderTerminate'),
  };
}

const time = () => within(pill()).getByText(/./).props.children;
const track = { albumId: 'a1', trackId: 't1' };

/** The seconds that the icons of the skip buttons show. */
const drawings = readFileSync(path.join(__dirname, '../../../../../tools/icons/drawings.mjs'), 'utf8');
/**
 * Becomes NaN if the pattern no longer matches the icon script, and the three skip cases below
 * then fail.
 */
const SHOWN = Number(/jump: .*?text\('(\d+)'/s.exec(drawings)?.[1]);

const { PlayStatus_Stop, PlayStatus_Pause, PlayStatus_Playing, PlayStatus_Loading } = PlayStatus;

// The columns are the button, the player's status, the expected command and the expected milestone
// scene, where `undefined` means that no milestone is loaded. Skipping ahead in a stopped player
// sends `play` with the target time; in a paused one it sends `seek`.
test.each([
  ['播放', PlayStatus_Stop, { command: 'play', ...track, seekTime: -1 }, 'play'],
  ['播放', PlayStatus_Pause, { command: 'resume', ...track, seekTime: -1 }, 'play'],
  ['播放', PlayStatus_Playing, { command: 'pause' }, 'stop'],
  ['播放', PlayStatus_Loading, { command: 'pause' }, 'play'],
  ['上一首', PlayStatus_Playing, { command: 'prev', ...track, seekTime: -1 }, 'prev'],
  ['下一首', PlayStatus_Stop, { command: 'next', ...track, seekTime: -1 }, 'next'],
  ['后退', PlayStatus_Playing, { command: 'seek', ...track, seekTime: 100 - SHOWN, autoPlay: 1 }, undefined],
  ['前进', PlayStatus_Pause, { command: 'seek', ...track, seekTime: 100 + SHOWN, autoPlay: 1 }, undefined],
  ['前进', PlayStatus_Stop, { command: 'play', ...track, seekTime: 100 + SHOWN }, undefined],
  [
    '目录',
    PlayStatus_Playing,
    { command: 'catalog', ...track, playListType: 'album', playListId: 'a1' },
    undefined,
  ],
])('%s while the player says "%s"', async (label, playStatus, command, scene) => {
  const { sent, loadMilestoneInfo } = await show({ playStatus });
  await fireEvent.press(screen.getByLabelText(label));
  expect(sent()).toEqual([command]);
  expect(loadMilestoneInfo.mock.calls).toEqual(scene ? [[scene]] : []);
});

test('nothing can be pressed before the track is known', async () => {
  const { sent } = await show({ trackId: '' });
  for (const label of ['播放', '上一首', '下一首', '后退', '前进', '目录', '文稿']) {
    await fireEvent.press(screen.getByLabelText(label));
  }
  // The pill is dragged, not pressed, so its refusal to capture a touch is checked instead.
  expect(pill().props.onStartShouldSetResponderCapture()).toBe(false);
  expect(sent()).toEqual([]);
  expect(phone.calls('navigateToURL')).toEqual([]);
});

test('the pill stays where it was dropped until the host has reached that position', async () => {
  const { grab, move, drop, sent, change, touching } = await show();
  await grab();
  // Playback goes on during the drag, but the pill keeps the time at which it was grabbed: 100
  // seconds, not 130.
  await change({ elapse: 130 });
  expect(time()).toBe('01:40 / 10:00');
  await move(HALF_WAY);
  expect(time()).toBe('06:40 / 10:00');
  await drop(HALF_WAY);
  expect(sent()).toEqual([{ command: 'seek', ...track, seekTime: expect.closeTo(400), autoPlay: 1 }]);
  // The host still reports a time near the old position, so the dropped 400 seconds stay on show.
  await change({ elapse: 132, seeking: true });
  expect(time()).toBe('06:40 / 10:00');
  await change({ elapse: 401, seeking: false });
  expect(time()).toBe('06:41 / 10:00');
  expect(touching).toEqual([true, false]);
  expect(phone.calls('onJSEvent').map(({ params }) => [params.eventName, params.data])).toEqual([
    ['RNOnDragEvent', { isDragging: true }],
    ['RNOnDragEvent', { isDragging: false }],
  ]);
});

test('a native pager cannot take over a drag of the pill', async () => {
  await show();
  const { onResponderGrant } = pill().props;
  // Returning true from the grant handler tells React Native to keep native components from
  // becoming the responder.
  await act(() => expect(onResponderGrant({ nativeEvent: { pageX: 0, pageY: 0 } })).toBe(true));
});

test('a track that is not playing starts where the pill is dropped, and the pill waits for it', async () => {
  const stopped = { playStatus: PlayStatus_Stop, isCurrentTrack: false, elapse: 0 };
  const { grab, drop, sent, change } = await show(stopped);
  await grab();
  // Far past the right end: the pill shows the full 600 seconds, but the command asks for 599, a
  // second before the end.
  await drop(999);
  expect(sent()).toEqual([{ command: 'play', ...track, seekTime: 599 }]);
  // While the player loads, the elapsed time is still 0; without waiting, the pill would jump back
  // to the start.
  await change({ playStatus: PlayStatus_Loading, isCurrentTrack: true });
  expect(time()).toBe('10:00 / 10:00');
  await change({ playStatus: PlayStatus_Playing, isCurrentTrack: true, elapse: 599 });
  expect(time()).toBe('09:59 / 10:00');
});

test('the pill returns when another track is shown', async () => {
  const { grab, drop, change } = await show({ playStatus: PlayStatus_Stop, isCurrentTrack: false });
  await grab();
  await drop(HALF_WAY);
  expect(time()).toBe('06:40 / 10:00');
  await change({ trackId: 't2', playStatus: PlayStatus_Pause, isCurrentTrack: true, elapse: 0 });
  expect(time()).toBe('00:00 / 10:00');
});

test('if the next track begins during a drag, the drag ends and does not seek in it', async () => {
  const { grab, move, drop, change, sent, touching } = await show({ elapse: 590 });
  await grab();
  await move(-HALF_WAY);
  await change({ trackId: 't2', elapse: 1 });
  expect(time()).toBe('00:01 / 10:00');
  // The finger is still down, but these touches belong to the ended drag and must neither send a
  // command nor notify again.
  await move(-HALF_WAY);
  await drop(-HALF_WAY);
  expect([sent(), touching]).toEqual([[], [true, false]]);
});

test('the pill returns at once if the track cannot be played', async () => {
  const { grab, drop, sent } = await show({ canPlayStatus: CanPlayStatus.RestrictedByMember });
  await grab();
  await drop(HALF_WAY);
  // The command goes out all the same; only the pill does not wait for it.
  expect(sent()).toHaveLength(1);
  expect(time()).toBe('01:40 / 10:00');
});

test('without a known length, a drag does not seek', async () => {
  const { grab, move, drop, sent, touching } = await show({ duration: 0, elapse: 12 });
  await grab();
  await move(HALF_WAY);
  expect(time()).toBe('00:00 / 00:00');
  await drop(HALF_WAY);
  expect(sent()).toEqual([]);
  expect(touching).toEqual([true, false]);
});

test.each(['lose', 'unmountAsync'] as const)(
  'after a drag that ends by "%s", the pages can be swiped again',
  async (end) => {
    const toolbar = await show();
    await toolbar.grab();
    await toolbar.move(HALF_WAY);
    // Neither way passes through a release, so the end of the drag has to be reported without
    // sending a seek.
    await act(() => toolbar[end]());
    expect(toolbar.touching).toEqual([true, false]);
    expect(toolbar.sent()).toEqual([]);
  },
);
