/*
 * Switches the placeholder between ready and not ready, advances the fake clock and reads the
 * cover's opacity. The cover is found through the words on it, so missing words mean that it is
 * unmounted.
 */
import { Platform, StyleSheet, Text } from 'react-native';
import { parentView, pass, render, screen } from 'tests/screenTest';
import PlaceholderView from './index';

beforeEach(() => {
  // On the web, animations run in JavaScript, where fake timers control them.
  jest.replaceProperty(Platform, 'OS', 'web' as 'ios');
});
afterEach(() => {
  jest.restoreAllMocks();
});

const page = (isReady: boolean, duration?: number) => (
  <PlaceholderView isReady={isReady} duration={duration} placeholderComponent={<Text>等一下</Text>} />
);

function coverOpacity(): number | undefined {
  const words = screen.queryByText('等一下');
  return words ? (StyleSheet.flatten(parentView(words)?.props.style).opacity as number) : undefined;
}

test('the cover fades out when the content is ready, and returns when it is not', async () => {
  const { rerenderAsync } = await render(page(false));
  await pass(1000);
  expect(coverOpacity()).toBe(1);

  await rerenderAsync(page(true));
  // Half of the default 500 ms. The default easing is symmetric, so the opacity is then about 0.5.
  await pass(250);
  expect(coverOpacity()).toBeCloseTo(0.5, 1);
  await rerenderAsync(page(false));
  expect(coverOpacity()).toBe(1);
  // Outlasts the interrupted fade, whose callback must not unmount the cover that has come back.
  await pass(1000);
  expect(coverOpacity()).toBe(1);

  await rerenderAsync(page(true));
  await pass(600);
  expect(coverOpacity()).toBeUndefined();
  await rerenderAsync(page(false));
  expect(coverOpacity()).toBe(1);
});

test('with a duration of 0, content that is ready on mount shows at once', async () => {
  await render(page(true, 0));
  expect(coverOpacity()).toBeUndefined();
});
