import { act, renderHook } from '@testing-library/react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { HostEvent } from 'src/Common/hostEvents';
import EStyleSheet from 'src/Common/styleSheet';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from './useEStyleSheetFix';

afterEach(() => jest.restoreAllMocks());

test('the copy of a sheet is renewed with the theme, and only then', async () => {
  let tell: (event: HostEvent) => void = () => {};
  jest.spyOn(BridgeManager, 'getAppInfo').mockResolvedValue({});
  jest.spyOn(BridgeManager, 'addEventListener').mockImplementation((_, handler) => {
    tell = handler;
  });
  const sheet = EStyleSheet.create({
    title: { color: () => (EStyleSheet.value('$theme') === 'dark' ? 'silver' : 'black') },
  });
  const { result, rerender } = await renderHook(() => useEStyleSheetFix(sheet), {
    wrapper: ({ children }) => (
      <NativePropsProvider nativeProps={{ width: 375, height: 812 }}>{children}</NativePropsProvider>
    ),
  });
  const first = result.current;
  await rerender({});
  expect(result.current).toBe(first);
  expect(first.title.color).toBe('black');
  await act(() => tell({ subevent: 'ThemeChanged', darkMode: true }));
  expect(result.current.title.color).toBe('silver');
});
