import { PlayListType } from 'src/Common/Interface/iPlayer';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import { DOUBLE_TAP_TIME } from 'src/Core/hooks/useOneAtATime';
import { emit, fireEvent, pass, render, screen, tips } from 'tests/screenTest';
import MainPlayerModule, { type MainPlayerModuleProps } from '.';
import { needleAngle } from './modules/PlayerSetSpeedModule';

beforeAll(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});
beforeEach(() => {
  // The stand-in player does not react to commands. Each test sends the player's events itself.
  phone.answer('PlayerCommandToNative', () => undefined);
});

const row = (props: MainPlayerModuleProps) => (
  <NativePropsProvider nativeProps={{ rnAppId: 7, width: 375 }}>
    <PlayerStatusProvider rnAppId={7}>
      <MainPlayerModule
        albumInfo={{ albumId: 'a1' }}
        trackInfo={{ trackId: 't1', albumId: 'a1' }}
        playListType={PlayListType.PlayListType_TrackList}
        playListId="l1"
        {...props}
      />
    </PlayerStatusProvider>
  </NativePropsProvider>
);

async function show(props: MainPlayerModuleProps = {}) {
  await render(row(props));
  await pass();
  phone.clearCalls();
}

const press = (label: string) => fireEvent.press(screen.getByLabelText(label));
const sent = () => phone.calls('PlayerCommandToNative').map(({ params }) => params);

const track = { albumId: 'a1', trackId: 't1', rnAppId: 7 };
const list = { playListType: 'trackList', playListId: 'l1' };

test.each([
  ['定时关闭', { command: 'setTiming', ...track }, 1],
  ['语速设置', { command: 'setSpeed', ...list, ...track }, 1],
  ['背景音乐', { command: 'changeWavefilter', wavefilter: 1, rnAppId: 7 }, 1],
  ['订阅', { command: 'subscribe', toSubscribe: 1, ...list, ...track }, 0],
])('%s sends a command to the host', async (label, command, ticks) => {
  await show();
  await press(label);
  expect(sent()).toEqual([command]);
  expect(phone.calls('shake')).toHaveLength(ticks);
});

test('the speed and the remaining time follow the host', async () => {
  await show();
  expect(screen.getByText('1.0x')).toBeTruthy();
  expect(screen.queryByText(/:/)).toBeNull();
  await emit({ subevent: 'PlayListSpeedToRN', playListId: 'l1', speed: 1.25 });
  await emit({ subevent: 'PlayerCommandToRN', command: 'updateTiming', timingRest: 7259 });
  expect(screen.getByText('1.3x')).toBeTruthy();
  screen.getByRole('button', { name: '语速设置', value: { text: '1.3x' } });
  expect(screen.getByText('120:59')).toBeTruthy();
  await emit({ subevent: 'PlayerCommandToRN', command: 'updateTiming', timingRest: 0 });
  expect(screen.queryByText(/:/)).toBeNull();
});

test('the music switch follows the host, but its tip appears at once', async () => {
  await show();
  await press('背景音乐');
  await press('背景音乐');
  expect(screen.getByText('on')).toBeTruthy();
  screen.getByRole('button', { name: '背景音乐', selected: true });
  await emit({ subevent: 'PlayerStatusToRN', status: 'playing', wavefilter: true });
  expect(screen.getByText('off')).toBeTruthy();
  await press('背景音乐');
  expect(sent().map(({ wavefilter }) => wavefilter)).toEqual([1, 1, 0]);
  expect(tips()).toEqual(['已关闭背景音乐', '已关闭背景音乐', '已开启背景音乐']);
});

test('the subscription can be cancelled, but only once the track is known', async () => {
  await show({ albumInfoExtra: { isSubscribed: true } });
  screen.getByRole('button', { name: '订阅', selected: true });
  await press('订阅');
  expect(sent()).toMatchObject([{ toSubscribe: 0 }]);
  await pass(DOUBLE_TAP_TIME);
  await screen.rerenderAsync(row({ trackInfo: null }));
  await press('订阅');
  expect(sent()).toHaveLength(1);
});

test('a double tap subscribes, even if the answer to the first tap comes before the second', async () => {
  await show();
  await press('订阅');
  await screen.rerenderAsync(row({ albumInfoExtra: { isSubscribed: true } }));
  await press('订阅');
  expect(sent()).toMatchObject([{ toSubscribe: 1 }]);
});

test("the needle's angle shows the speed", () => {
  expect([0.5, 1, 2, 3].map((speed) => Math.round(needleAngle(speed)))).toEqual([-30, -18, 6, 30]);
});
