import { Text } from 'react-native';
import { PlayStatus } from 'src/Common/Interface/iPlayer';
import { expectError } from 'tests/expectError';
import { emit, render, renderHook } from 'tests/screenTest';
import {
  PlayerStatusProvider,
  usePlayerBaseStatus,
  usePlayerTimeWalletStatus,
  usePlayerTimingStatus,
} from './PlayerStatusContext';

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  phone.answer('getPlayerStatus', () => {
    throw new Error('no player');
  });
});
afterEach(() => jest.restoreAllMocks());

const draws = { button: 0, badge: 0, time: 0 };

function PlayButton() {
  draws.button += 1;
  return <Text>{usePlayerBaseStatus().playStatus}</Text>;
}

function MemberBadge() {
  draws.badge += 1;
  return <Text>{usePlayerTimeWalletStatus().remainSeconds}</Text>;
}

function ElapsedTime() {
  draws.time += 1;
  return <Text testID="time">{usePlayerTimingStatus().elapse}</Text>;
}

test('a ticking status redraws what shows the time, and no play button or badge', async () => {
  const playing = {
    subevent: 'PlayerStatusToRN',
    status: PlayStatus.PlayStatus_Playing,
    speed: 1,
    duration: 600,
  } as const;
  const { getByTestId } = await render(
    <PlayerStatusProvider rnAppId={1}>
      <PlayButton />
      <MemberBadge />
      <ElapsedTime />
    </PlayerStatusProvider>,
  );
  await emit({ ...playing, elapse: 0 });
  Object.assign(draws, { button: 0, badge: 0, time: 0 });
  for (let elapse = 1; elapse <= 100; elapse += 1) {
    await emit({ ...playing, elapse });
  }
  expect(getByTestId('time')).toHaveTextContent('100');
  expect(draws).toEqual({ button: 0, badge: 0, time: 100 });
});

const everything = () => ({
  ...usePlayerBaseStatus(),
  ...usePlayerTimingStatus(),
  ...usePlayerTimeWalletStatus(),
});

test('before the host has answered, and after', async () => {
  const silent = await renderHook(everything, { wrapper: PlayerStatusProvider });
  expect(silent.result.current).toEqual({
    playListType: 'unknown',
    playStatus: 'stop',
    speed: 1,
    wavefilter: false,
    elapse: 0,
    duration: 0,
    timingRest: 0,
    isMember: false,
    remainSeconds: 5400,
  });
  phone.answer('getPlayerStatus', () => ({
    data: { albumId: 'a1', status: 'pause', elapse: 12, isMember: true },
  }));
  const told = await renderHook(everything, { wrapper: PlayerStatusProvider });
  expect(told.result.current).toMatchObject({
    albumId: 'a1',
    playStatus: 'pause',
    elapse: 12,
    isMember: true,
    remainSeconds: 0,
  });
});

test('asks for the provider where there is none', async () => {
  expectError(/请在最外层添加 PlayerStatusProvider/);
  await expect(renderHook(usePlayerTimingStatus)).rejects.toThrow('PlayerStatusProvider required');
});
