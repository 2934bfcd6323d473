import { act, renderHook } from '@testing-library/react-native';
import EStyleSheet from 'src/Common/styleSheet';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from './useEStyleSheetFix';

test('the copy of a sheet is renewed with the theme, and only then', async () => {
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
  await act(() => phone.emit({ subevent: 'ThemeChanged', darkMode: true }));
  expect(result.current.title.color).toBe('silver');
});
