/*
 * Checks how the hooks of `NativePropsContext` turn the host's props into typed values. The hooks
 * are rendered inside a real provider, except in the last test, which needs it to be absent.
 */
import type { ReactNode } from 'react';
import type { HostProps } from 'src/Common/hostProps';
import { expectError } from 'tests/expectError';
import { renderHook } from 'tests/screenTest';
import * as Native from './NativePropsContext';

function read<Value>(hook: () => Value, nativeProps: HostProps) {
  // The wrapper keeps hold of one `nativeProps` object, so a rerender passes the same object
  // again.
  const wrapper = ({ children }: { children?: ReactNode }) => (
    <Native.NativePropsProvider nativeProps={nativeProps}>{children}</Native.NativePropsProvider>
  );
  return renderHook(hook, { wrapper });
}

/**
 * Reads all the single-value hooks in one render, so that one table row can cover them together.
 */
const everything = () => ({
  vid: Native.useUserVid(),
  rnAppId: Native.useRNAppId(),
  darkMode: Native.useDarkMode(),
  teenMode: Native.useTeenMode(),
  closeRecommend: Native.useCloseRecommend(),
  rnDebug: Native.useRNDebug(),
  isBonus: Native.useIsBonus(),
});

// Absent ids become 0 and absent flags false. Texts are converted by meaning, not by truthiness:
// "0" and "false" are non-empty strings, yet must give false.
test.each<[string, HostProps, ReturnType<typeof everything>]>([
  [
    'absent',
    { width: 375, height: 812 },
    {
      vid: 0,
      rnAppId: 0,
      darkMode: false,
      teenMode: false,
      closeRecommend: false,
      rnDebug: false,
      isBonus: false,
    },
  ],
  [
    'texts from a link',
    {
      vid: '1001',
      rnAppId: '12',
      darkMode: 'true',
      teenMode: '0',
      closeRecommend: '1',
      rnDebug: 'false',
      isBonus: 'true',
    },
    {
      vid: 1001,
      rnAppId: 12,
      darkMode: true,
      teenMode: false,
      closeRecommend: true,
      rnDebug: false,
      isBonus: true,
    },
  ],
])('props that are %s', async (_, nativeProps, expected) => {
  // The app info is left empty, so that it contributes nothing to the expected values.
  phone.answer('getAppInfo', () => ({}));
  const { result } = await read(everything, nativeProps);
  expect(result.current).toEqual(expected);
});

test('sizes are also at the top level, and the record keeps its identity while nothing changes', async () => {
  const { result, rerenderAsync } = await read(Native.useNativeProps, {
    vid: 5,
    width: 375,
    height: 812,
    appVersion: '5.2.0',
  });
  const first = result.current;
  expect(first).toMatchObject({ vid: 5, appVersion: '5.2.0', width: 375, dimensionInfo: { width: 375 } });
  // `toBe` compares identity: an equal copy would fail here, and would make every consumer of a
  // context render again.
  await rerenderAsync({});
  expect(result.current).toBe(first);
});

test('throws without a provider', async () => {
  // Two different messages are expected, although both hooks reject with the same error.
  expectError(/请在最外层添加 NativePropsProvider/);
  expectError(/请在最外层添加 NativePropsContext/);
  await expect(renderHook(Native.useDimensionInfo)).rejects.toThrow('NativePropsProvider required');
  await expect(renderHook(Native.useRNAppId)).rejects.toThrow('NativePropsProvider required');
});
