/*
 * Checks how the loading status, the empty flag and the option props decide what stands in for a
 * page's content, then how the empty view itself is laid out on each platform. The first tests go
 * through the wrapper, which turns its props into a config for `EmptyView`; the later ones render
 * `EmptyView` and the spinner directly.
 */
import { Platform, StyleSheet, Text } from 'react-native';
import { fireEvent, hostViews, render, screen } from 'tests/screenTest';
import OVActivityIndicator from '../NativeView/OVActivityIndicator';
import EmptyView from './EmptyView';
import withEmptyViewWrapper, { type EmptyViewWrapperProps } from './EmptyViewWrapper';

// Also puts back `Platform.OS` after `replaceProperty`, so that one test's platform does not leak
// into the next.
afterEach(() => jest.restoreAllMocks());

const Page = withEmptyViewWrapper(() => <Text>内容</Text>);
const spinners = () => hostViews('OVActivityIndicator');

test.each<[Partial<EmptyViewWrapperProps>, string[], number]>([
  [{ emptyViewLoadingStatus: 'loading', emptyViewIsEmpty: true }, [], 1],
  [{ emptyViewLoadingStatus: 'fail' }, ['加载失败 · 重试'], 0],
  [{ emptyViewLoadingStatus: 'fail', emptyViewFailTitle: '出错了' }, ['出错了', '加载失败 · 重试'], 0],
  [{ emptyViewLoadingStatus: 'fail', emptyViewButtonComponent: <Text>登录</Text> }, ['登录'], 0],
  [{ emptyViewLoadingStatus: 'idle', emptyViewIsEmpty: true }, ['暂无内容'], 0],
  [{ emptyViewIsEmpty: true, emptyViewEmptyTitle: '暂无评论' }, ['暂无评论'], 0],
  [{ emptyViewLoadingStatus: 'noMore' }, ['内容'], 0],
])('%j shows the texts %j and %d spinners', async (props, texts, spinnerCount) => {
  await render(<Page emptyViewFetch={jest.fn()} {...props} />);
  // The pattern matches every non-empty text, so an extra or misplaced text fails the row too.
  // "noMore" is no known status and falls through to the content.
  expect(screen.queryAllByText(/./).map((text) => text.props.children)).toEqual(texts);
  expect(spinners()).toHaveLength(spinnerCount);
});

test('loads once when it mounts, and again when the retry button is tapped', async () => {
  const load = jest.fn();
  const retry = jest.fn();
  const { rerenderAsync } = await render(<Page emptyViewFetch={load} emptyViewLoadingStatus="loading" />);
  await rerenderAsync(
    <Page emptyViewFetch={jest.fn()} emptyViewLoadingStatus="fail" emptyViewRetry={retry} />,
  );
  await fireEvent.press(screen.getByRole('button'));
  expect(load).toHaveBeenCalledTimes(1);
  expect(retry).toHaveBeenCalledTimes(1);
});

test.each([
  ['ios', 96],
  ['android', 20],
] as const)('on %s the content is lifted by %d', async (os, paddingBottom) => {
  // Takes effect although `EmptyView` is already imported, because the component reads the
  // platform at each render.
  jest.replaceProperty(Platform, 'OS', os);
  await render(<EmptyView config={{ buttonTitle: '重试' }} style={{ top: 3, button: { marginTop: 20 } }} />);
  expect(StyleSheet.flatten(screen.root?.props.style)).toMatchObject({ paddingBottom, top: 3 });
  expect(screen.getByRole('button')).toHaveStyle({ marginTop: 20 });
});

test('in a browser the spinner is a text', async () => {
  jest.replaceProperty(Platform, 'OS', 'web');
  await render(<OVActivityIndicator />);
  expect(screen.getByText('loading')).toBeTruthy();
});
