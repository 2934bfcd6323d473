/*
 * Feeds one series of scroll offsets to the hook on each platform and compares the bridge calls it
 * makes.
 */
import { Platform } from 'react-native';
import { renderHook } from 'tests/screenTest';
import { useTopBarBackgroundEvent } from './useTopBarBackgroundEvent';

afterEach(() => jest.restoreAllMocks());

test.each([
  ['android', 1, [true, false]],
  ['ios', 0, []],
] as const)('on %s a list that scrolls away from its top and back', async (os, triggerDistance, told) => {
  jest.replaceProperty(Platform, 'OS', os);
  const { result } = await renderHook(() => useTopBarBackgroundEvent(3, 'RNSearch', 0));
  const [externalData, onScrollOffset] = result.current;
  expect(externalData).toEqual({ rnAppId: 3, moduleName: 'RNSearch', scrollAnimator: { triggerDistance } });
  // On Android the distance becomes 1, so 1 reports true, 40 repeats that state, the first 0
  // reports false and the last adds nothing.
  for (const offset of [0, 1, 40, 0, 0]) {
    onScrollOffset(offset);
  }
  expect(phone.calls('setNavigationProps').map(({ params }) => params)).toEqual(
    told.map((showBgOnAndroid) => ({ rnAppId: 3, showBgOnAndroid })),
  );
});
