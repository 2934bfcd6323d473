import { act, render, screen } from '@testing-library/react-native';
import { Platform, StyleSheet, Text } from 'react-native';
import PlaceholderView from './index';

beforeEach(() => {
  jest.useFakeTimers();
  // There animations run on the script's clock.
  jest.replaceProperty(Platform, 'OS', 'web' as 'ios');
});
afterEach(() => {
  jest.useRealTimers();
  jest.restoreAllMocks();
});

const page = (isReady: boolean, duration?: number) => (
  <PlaceholderView isReady={isReady} duration={duration} placeholderComponent={<Text>等一下</Text>} />
);

const pass = (time: number) => act(() => jest.advanceTimersByTime(time));

function coverOpacity(): number | undefined {
  const cover = screen.queryByText('等一下')?.parent;
  return cover ? (StyleSheet.flatten(cover.props.style).opacity as number) : undefined;
}

test('the cover fades once the content is ready, and comes back whole when it no longer is', async () => {
  const { rerender } = await render(page(false));
  await pass(1000);
  expect(coverOpacity()).toBe(1);

  await rerender(page(true));
  await pass(250);
  expect(coverOpacity()).toBeCloseTo(0.5, 1);
  await rerender(page(false));
  expect(coverOpacity()).toBe(1);
  await pass(1000);
  expect(coverOpacity()).toBe(1);

  await rerender(page(true));
  await pass(600);
  expect(coverOpacity()).toBeUndefined();
  await rerender(page(false));
  expect(coverOpacity()).toBe(1);
});

test('content that was ready from the start shows at once where no fade is wanted', async () => {
  await render(page(true, 0));
  expect(coverOpacity()).toBeUndefined();
});
