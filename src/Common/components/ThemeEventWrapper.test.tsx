/*
 * Mounts screens in the theme wrapper, sends them host events through `phone`, and checks the
 * props that reach the screen and the style values in `EStyleSheet`. These styles are shared by
 * all screens, so events with `rnAppId` 8 play the part of a second screen. `Screen` records its
 * props and events in module-level arrays that are not emptied between tests, so a further test
 * that mounts it would find the old entries.
 */
import { Component } from 'react';
import type { HostEvent } from 'src/Common/hostEvents';
import { buildStyles } from 'src/Common/hostProps';
import EStyleSheet from 'src/Common/styleSheet';
import { act, render } from 'tests/screenTest';
import { type ThemeEventProps, withThemeEventWrapper } from './ThemeEventWrapper';

const send = (event: HostEvent) => act(() => phone.emit(event));

const initial = { rnAppId: 7, width: 375, height: 812, statusBarHeight: 47, navigationBarHeight: 44 };

const renderedProps: ThemeEventProps[] = [];
const received: HostEvent[] = [];

class Screen extends Component<ThemeEventProps & { albumId: string }> {
  onNativeEvent(event: HostEvent) {
    received.push(event);
  }
  render() {
    renderedProps.push(this.props);
    return null;
  }
}

class SilentScreen extends Component {
  render() {
    return null;
  }
}

test('a class screen gets the theme and its size as props, and only its own size events', async () => {
  phone.answer('getAppInfo', () => ({ darkMode: true }));
  const Mounted = withThemeEventWrapper(Screen);
  const { unmountAsync } = await render(<Mounted {...initial} albumId="a1" />);
  // The top inset starts as the sum of both bars: 47 + 44 = 91. The first render is light because
  // `getAppInfo` is asked after mounting; its answer makes the last one dark.
  expect(renderedProps[0]).toMatchObject({ albumId: 'a1', insetTop: 91, insetBottom: 0, darkMode: false });
  expect(renderedProps.at(-1)).toMatchObject({ darkMode: true });

  const other: HostEvent = { subevent: 'PageDimensionChanged', rnAppId: 8, width: 1, height: 1 };
  const own: HostEvent = {
    subevent: 'PageDimensionChanged',
    rnAppId: 7,
    width: 812,
    height: 375,
    insetTop: 32,
  };
  const theme: HostEvent = { subevent: 'ThemeChanged', darkMode: false };
  await send(other);
  await send(own);
  await send(theme);
  // The wrapper returns early for the size event of screen 8, so it is not forwarded.
  expect(received).toEqual([own, theme]);
  // `own` has no `statusBarHeight`, so the initial 47 stays.
  expect(renderedProps.at(-1)).toMatchObject({
    width: 812,
    height: 375,
    insetTop: 32,
    statusBarHeight: 47,
    darkMode: false,
  });
  // The theme event must keep the size from the event before it.
  expect(EStyleSheet.value('$containerWidth')).toBe(812);
  expect(EStyleSheet.value('$theme')).toBe('white');

  await unmountAsync();
  await send(theme);
  expect(received).toHaveLength(2);
});

test('a screen that comes back from under a narrower sheet restores its styles', async () => {
  const Mounted = withThemeEventWrapper(SilentScreen);
  await render(<Mounted {...initial} />);
  // Overwrites the shared styles as a sheet 320 wide would. Exposing screen 8 must leave them
  // alone; exposing screen 7 brings back 375.
  buildStyles(320, 400, false);
  await send({ subevent: 'ExposedPage', rnAppId: 8, isExposed: true });
  expect(EStyleSheet.value('$containerWidth')).toBe(320);
  await send({ subevent: 'ExposedPage', rnAppId: 7, isExposed: true });
  expect(EStyleSheet.value('$containerWidth')).toBe(375);

  // Both events arrive within one `act`, so the state still holds the width 375 when the second is
  // handled. The result is 812 because the wrapper keeps the latest size in a field.
  await act(() => {
    phone.emit({ subevent: 'PageDimensionChanged', rnAppId: 7, width: 812, height: 375 });
    phone.emit({ subevent: 'ExposedPage', rnAppId: 7, isExposed: true });
  });
  expect(EStyleSheet.value('$containerWidth')).toBe(812);
});

test('a class without onNativeEvent and a function component do not throw', async () => {
  // The ref to `SilentScreen` has no such method, and the function component leaves the ref empty.
  // The event matches no branch of the wrapper, so it goes straight to the forwarding call.
  for (const AnyScreen of [SilentScreen, () => null]) {
    const Mounted = withThemeEventWrapper(AnyScreen);
    await render(<Mounted {...initial} />);
    await send({ subevent: 'DidBecomeActive' });
  }
});
