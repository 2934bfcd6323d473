/*
 * Checks `useNativeChangedEvent` by sending host events and watching two things: the values the
 * hook returns and the calls of `EStyleSheet.build`. Counting the builds shows which events are
 * ignored, and their arguments show the size and theme used. The spy also counts builds that a
 * test makes itself with `buildStyles`.
 */
import { buildStyles, type HostProps } from 'src/Common/hostProps';
import EStyleSheet from 'src/Common/styleSheet';
import { act, emit, expose, renderHook } from 'tests/screenTest';
import { useNativeChangedEvent } from './useNativeChangedEvent';

const insets = { top: 47, bottom: 34, left: 0, right: 0 };
const initial: HostProps = {
  rnAppId: 7,
  width: 375,
  height: 812,
  statusBarHeight: 47,
  navigationBarHeight: 44,
  safeAreaInsets: insets,
};

let build: jest.SpyInstance;

beforeEach(() => {
  build = jest.spyOn(EStyleSheet, 'build');
});
afterEach(() => jest.restoreAllMocks());

/**
 * Lists each build as width, height and theme, such as `[375, 812, 'white']`.
 */
const built = () => build.mock.calls.map(([globals]) => Object.values(globals));

test('updates theme, size and settings, and rebuilds the styles first', async () => {
  // Notes in each render the theme the hook returns beside the one in the style sheet, to prove
  // below that they never differ.
  const themes: [held: boolean, styles: string][] = [];
  const { result, unmountAsync } = await renderHook(() => {
    const changes = useNativeChangedEvent(initial);
    themes.push([changes.darkMode, EStyleSheet.value('$theme')]);
    return changes;
  });
  expect(built()).toEqual([[375, 812, 'white']]);
  expect(result.current).toMatchObject({ darkMode: false, teenMode: false, closeRecommend: false });
  expect(result.current.dimensionInfo).toMatchObject({
    insetTop: 0,
    statusBarHeight: 47,
    safeAreaInsets: insets,
  });

  // The insets are a new object with equal values, so this passes only if they are compared side
  // by side.
  const size = { ...result.current.dimensionInfo, safeAreaInsets: { ...insets } };
  const resized = { subevent: 'PageDimensionChanged', rnAppId: 7, ...size } as const;
  await emit({ subevent: 'ThemeChanged', darkMode: false });
  await emit({ ...resized, rnAppId: 8, width: 500 });
  // A change of the navigation bar height alone is ignored, so the value stays 44. Together with a
  // new width, further down, it is taken over.
  await emit({ ...resized, navigationBarHeight: 0 });
  expect(built()).toHaveLength(1);
  expect(result.current.dimensionInfo.navigationBarHeight).toBe(44);

  await emit({ ...resized, width: 812, height: 375, navigationBarHeight: 32 });
  // The dark build must use 812x375 from the resize and not the initial size.
  await emit({ subevent: 'ThemeChanged', darkMode: true });
  expect(built().slice(1)).toEqual([
    [812, 375, 'white'],
    [812, 375, 'dark'],
  ]);
  expect(result.current.dimensionInfo).toMatchObject({ width: 812, navigationBarHeight: 32 });
  expect(result.current.dimensionInfo.safeAreaInsets).toBe(insets);
  expect(themes.every(([previous, styles]) => styles === (previous ? 'dark' : 'white'))).toBe(true);

  await emit({ subevent: 'TeenModeChanged', teenMode: true });
  await emit({ subevent: 'CloseRecommendChanged', closeRecommend: true });
  expect(result.current).toMatchObject({ teenMode: true, closeRecommend: true });
  // The three builds are the first render, the resize and the dark theme. The two settings need
  // none.
  expect(built()).toHaveLength(3);

  await unmountAsync();
  await emit({ subevent: 'ThemeChanged', darkMode: false });
  expect(built()).toHaveLength(3);
});

test('a screen that comes back from under a narrower sheet restores its styles, without rendering', async () => {
  let renders = 0;
  await renderHook(() => {
    renders += 1;
    return useNativeChangedEvent(initial);
  });
  await expose();
  // This is the second build. Only the height differs from the screen's 812, and the next exposure
  // does not build again for that.
  buildStyles(375, 400, false);
  await expose();
  expect(built()).toHaveLength(2);

  buildStyles(320, 400, false);
  // Neither being covered nor the exposure of page 8 may restore the styles of page 7.
  await expose(false);
  await emit({ subevent: 'ExposedPage', rnAppId: 8, isExposed: true });
  expect(built()).toHaveLength(3);
  await expose();
  expect(built().slice(3)).toEqual([[375, 812, 'white']]);
  // Restoring changes the style sheet but no state of the hook.
  expect(renders).toBe(1);
});

test('of two events before a render the later one wins', async () => {
  const { result } = await renderHook(() => useNativeChangedEvent(initial));
  // Both events arrive inside one `act`, before a render. Compared with the rendered value, which
  // is still false, the second would look like no change and the theme would stay dark.
  await act(() => {
    phone.emit({ subevent: 'ThemeChanged', darkMode: true });
    phone.emit({ subevent: 'ThemeChanged', darkMode: false });
  });
  expect(result.current.darkMode).toBe(false);
  expect(EStyleSheet.value('$theme')).toBe('white');
});

test('takes the theme from the app information, unless an event has arrived first', async () => {
  phone.answer('getAppInfo', () => ({ darkMode: true }));
  const { result } = await renderHook(() => useNativeChangedEvent(initial));
  expect(result.current.darkMode).toBe(true);
  expect(built()).toEqual([
    [375, 812, 'white'],
    [375, 812, 'dark'],
  ]);

  // Keeps the answer open, so that the event arrives before it.
  let answer: (info: object) => void = () => {};
  phone.answer('getAppInfo', () => new Promise((resolve) => (answer = resolve)));
  const late = await renderHook(() => useNativeChangedEvent(initial));
  await emit({ subevent: 'ThemeChanged', darkMode: true });
  await act(() => answer({ darkMode: false }));
  expect(late.result.current.darkMode).toBe(true);
});

test('reads properties that arrive as texts, from a link', async () => {
  const texts = { ...initial, rnAppId: '7', width: '320', darkMode: 'false', teenMode: '1' };
  const { result } = await renderHook(() => useNativeChangedEvent(texts));
  expect(result.current).toMatchObject({ darkMode: false, teenMode: true, dimensionInfo: { width: 320 } });
  // The event has the number 7 and the screen was opened with the text `'7'`; they must still
  // match. The height is missing in the event and stays 812.
  await emit({ subevent: 'PageDimensionChanged', rnAppId: 7, width: 400 });
  expect(result.current.dimensionInfo).toMatchObject({ width: 400, height: 812 });
});
