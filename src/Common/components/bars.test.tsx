/*
 * Checks when the effect background is visible, and how the navigation bar sizes its content row
 * and handles the back button. The background is driven through its imperative handle and judged
 * by the opacity of the root view, where 0 is hidden and 1 is visible. The navigation bar is
 * driven through props and presses.
 */
import { createRef } from 'react';
import { Platform, StyleSheet } from 'react-native';
import NativeBridge from 'src/Common/NativeBridge';
import { act, fireEvent, hostViews, render, screen } from 'tests/screenTest';
import EffectBackgroundView, { type EffectBackgroundHandle } from './EffectBackgroundView';
import NavigationBar from './NavigationBar/NavigationBar';

// Puts back `Platform.OS` and the real `navigateBack`, so that the replacements do not leak into
// later tests.
afterEach(() => jest.restoreAllMocks());

const opacity = () => StyleSheet.flatten(screen.root?.props.style)?.opacity;

/**
 * Mounts a background and returns a function that applies steps to its handle, renders again with
 * the same props and returns the opacity. Because of the extra render, the checks also cover a
 * parent that renders again: what was set through the handle must survive it.
 */
async function background(defaultVisible = false) {
  const handle = createRef<EffectBackgroundHandle>();
  const { rerenderAsync } = await render(
    <EffectBackgroundView cRef={handle} defaultVisible={defaultVisible} />,
  );
  return async (steps: (bar: EffectBackgroundHandle) => void) => {
    await act(async () => steps(handle.current as EffectBackgroundHandle));
    await rerenderAsync(<EffectBackgroundView cRef={handle} defaultVisible={defaultVisible} />);
    return opacity();
  };
}

test('the background is visible above a scroll offset', async () => {
  const after = await background();
  expect(opacity()).toBe(0);
  // 0 is the boundary and still hidden. A negative offset, as when a list is pulled beyond its
  // top, is hidden as well.
  expect(await after((bar) => bar.updateVisibleWithOffset(0))).toBe(0);
  expect(await after((bar) => bar.updateVisibleWithOffset(0.5))).toBe(1);
  expect(await after((bar) => bar.updateVisibleWithOffset(-20))).toBe(0);
});

test('a forced background stays visible, and then depends on the latest offset again', async () => {
  const after = await background();
  expect(await after((bar) => bar.updateForce(true))).toBe(1);
  // While forced, the offset has no visible effect, but it counts after the release: -1 hides the
  // background, and the 9 further down keeps it visible.
  expect(await after((bar) => bar.updateVisibleWithOffset(-1))).toBe(1);
  expect(await after((bar) => bar.updateForce(false))).toBe(0);
  expect(await after((bar) => bar.updateForce(true))).toBe(1);
  expect(await after((bar) => bar.updateVisibleWithOffset(9))).toBe(1);
  expect(await after((bar) => bar.updateForce(false))).toBe(1);
});

test('updateForce(false) without a force before it changes nothing', async () => {
  const after = await background();
  await after((bar) => bar.updateVisibleWithOffset(9));
  expect(await after((bar) => bar.updateForce(false))).toBe(1);
});

test('after two calls of updateForce(true), the background stays visible', async () => {
  const after = await background();
  await after((bar) => bar.updateForce(true));
  await after((bar) => bar.updateForce(true));
  expect(await after((bar) => bar.updateForce(false))).toBe(1);
});

test.each([
  ['ios', 40],
  ['android', 44],
] as const)('on %s the content row of a sheet 56 high is %d high', async (os, expected) => {
  jest.replaceProperty(Platform, 'OS', os);
  await render(<NavigationBar height={56} navigationBarHeight={44} presentStyle title="章节" />);
  // Finds the row by its flattened height. If no view has this height, `title` is undefined and
  // the next line fails.
  const [title] = hostViews((props) => StyleSheet.flatten(props.style)?.height === expected);
  expect(title).toHaveTextContent('章节');
});

test('the back button goes back, or calls backButtonAction if there is one', async () => {
  const navigateBack = jest.spyOn(NativeBridge, 'navigateBack').mockImplementation(() => {});
  const own = jest.fn();
  const bar = { height: 88, navigationBarHeight: 44, showBackButton: true };
  const { rerenderAsync } = await render(<NavigationBar {...bar} />);
  await fireEvent.press(screen.getByRole('button'));
  expect(navigateBack).toHaveBeenCalledTimes(1);
  await rerenderAsync(<NavigationBar {...bar} backButtonAction={own} />);
  await fireEvent.press(screen.getByRole('button'));
  expect(own).toHaveBeenCalledTimes(1);
  // Still the one call from the first press: `backButtonAction` replaces the default and does not
  // run beside it.
  expect(navigateBack).toHaveBeenCalledTimes(1);
});
