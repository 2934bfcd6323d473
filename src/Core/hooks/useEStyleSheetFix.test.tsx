/*
 * Checks when `useEStyleSheetFix` hands out a new copy of a style sheet and when it keeps the old
 * one. The first test has a provider with a size of its own; the second has none, so there the
 * size comes from the style sheet, which `buildStyles` changes directly.
 */
import { memo } from 'react';
import { View } from 'react-native';
import { buildStyles } from 'src/Common/hostProps';
import EStyleSheet from 'src/Common/styleSheet';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, emit, render, renderHook, screen } from 'tests/screenTest';
import { useEStyleSheetFix } from './useEStyleSheetFix';

test('the copy of a style sheet changes with the theme, but not with the size of another screen', async () => {
  const sheet = EStyleSheet.create({
    title: { color: () => (EStyleSheet.value('$theme') === 'dark' ? 'silver' : 'black') },
  });
  const { result, rerenderAsync } = await renderHook(() => useEStyleSheetFix(sheet), {
    wrapper: ({ children }) => (
      <NativePropsProvider nativeProps={{ width: 375, height: 812 }}>{children}</NativePropsProvider>
    ),
  });
  const first = result.current;
  await rerenderAsync({});
  expect(result.current).toBe(first);
  expect(first.title.color).toBe('black');
  // Another screen opens in a smaller container.
  await act(async () => buildStyles(320, 400, false));
  // The sheet is now 320x400, but the hook compares the provider's 375x812, so the copy keeps its
  // identity.
  expect(result.current).toBe(first);
  await emit({ subevent: 'ThemeChanged', darkMode: true });
  expect(result.current.title.color).toBe('silver');
});

test('without a provider, memoised and late rows have the current theme and size', async () => {
  const sheet = EStyleSheet.create({
    row: {
      backgroundColor: () => (EStyleSheet.value('$theme') === 'dark' ? 'black' : 'white'),
      width: () => EStyleSheet.value('$containerWidth'),
    },
  });
  // `memo` with an unchanged `id` stops renders that come from the parent. An early row can
  // therefore change only through the hook's own subscriptions.
  const Row = memo(({ id }: { id: string }) => <View testID={id} style={useEStyleSheetFix(sheet).row} />);
  const rows = (...ids: string[]) => (
    <View>
      {ids.map((id) => (
        <Row key={id} id={id} />
      ))}
    </View>
  );
  buildStyles(375, 812, false);
  await render(rows('early'));
  await act(async () => buildStyles(375, 812, true));
  expect(screen.getByTestId('early')).toHaveStyle({ backgroundColor: 'black', width: 375 });
  await act(async () => buildStyles(812, 375, true));
  expect(screen.getByTestId('early')).toHaveStyle({ backgroundColor: 'black', width: 812 });
  // The late row mounts after both builds and gets no change event, so it must read the current
  // values in its first render.
  await screen.rerenderAsync(rows('early', 'late'));
  expect(screen.getByTestId('late')).toHaveStyle({ backgroundColor: 'black', width: 812 });
});
