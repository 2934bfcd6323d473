/*
 * Mounts the provider with small components or a bare hook and checks what the three status hooks
 * return. State reaches them by two ways: the answer to `getPlayerStatus`, set with `phone.answer`
 * before mounting, and events sent with `emit` afterwards. The render counts guard the split into
 * three contexts, which a check of the returned values alone would not notice.
 */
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
  // By default the request fails, so a test sees only defaults and events unless it sets an answer
  // of its own. The provider logs the failure, hence the silenced `console.log`.
  phone.answer('getPlayerStatus', () => {
    throw new Error('no player');
  });
});
afterEach(() => jest.restoreAllMocks());

const renders = { button: 0, badge: 0, time: 0 };

function PlayButton() {
  renders.button += 1;
  return <Text>{usePlayerBaseStatus().playStatus}</Text>;
}

function MemberBadge() {
  renders.badge += 1;
  return <Text>{usePlayerTimeWalletStatus().remainSeconds}</Text>;
}

function ElapsedTime() {
  renders.time += 1;
  return <Text testID="time">{usePlayerTimingStatus().elapse}</Text>;
}

test('each second renders the elapsed time again, but no play button or badge', async () => {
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
  // This first event changes all three groups: the status goes from stop to playing, the duration
  // from 0 to 600 and `remainSeconds` from 5400 to 0. The counts are reset after it, so that only
  // the ticks are measured.
  await emit({ ...playing, elapse: 0 });
  Object.assign(renders, { button: 0, badge: 0, time: 0 });
  for (let elapse = 1; elapse <= 100; elapse += 1) {
    await emit({ ...playing, elapse });
  }
  expect(getByTestId('time')).toHaveTextContent('100');
  expect(renders).toEqual({ button: 0, badge: 0, time: 100 });
});

const everything = () => ({
  ...usePlayerBaseStatus(),
  ...usePlayerTimingStatus(),
  ...usePlayerTimeWalletStatus(),
});

test('the status has defaults until the host has answered', async () => {
  const waiting = await renderHook(everything, { wrapper: PlayerStatusProvider });
  // `toEqual` ignores undefined fields, so the ids and `posInfo` need no mention. It would fail on
  // a leftover `hasProvider`.
  expect(waiting.result.current).toEqual({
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
  const answered = await renderHook(everything, { wrapper: PlayerStatusProvider });
  // The answer has no `remainSeconds`, which counts as 0 and replaces the assumed 5400.
  expect(answered.result.current).toMatchObject({
    albumId: 'a1',
    playStatus: 'pause',
    elapse: 12,
    isMember: true,
    remainSeconds: 0,
  });
});

test('throws without a provider', async () => {
  expectError(/请在最外层添加 PlayerStatusProvider/);
  await expect(renderHook(usePlayerTimingStatus)).rejects.toThrow('PlayerStatusProvider required');
});
