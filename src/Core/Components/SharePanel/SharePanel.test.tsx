/*
 * Opens the panel through its device event and compares what reaches the host with the expected
 * records. The host's methods are answered by `phone`, which also keeps the parameters of each
 * call, and time is advanced by hand with `pass`.
 */
import { DeviceEventEmitter, Platform } from 'react-native';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { expectError } from 'tests/expectError';
import { act, fireEvent, pass, render, screen } from 'tests/screenTest';
import SharePanel, { RNShowSharePanel, ShareOtherType, type SharePanelProps, VisibleItemType } from './index';

const page = {
  title: '山中夜话',
  abstract: '听一晚',
  webpageUrl: 'https://h/1',
  thumbUrl: 'https://h/1.jpg',
};
const full = { ...page, weiboTitle: '推荐《山中夜话》', shareOtherType: ShareOtherType.Text_Plain };

// The system share method rejects, so its cases also run through the logging of a failure and have
// to announce that error with `expectError`.
beforeEach(() => {
  phone.answer('shareOtherWebpage', () => Promise.reject(new Error('refused')));
  for (const method of ['shareMivoWebpage', 'shareWeiboWebpage']) {
    phone.answer(method, () => true);
  }
});
afterEach(() => {
  jest.restoreAllMocks();
});

async function openPanel(props: Partial<SharePanelProps> = {}) {
  await render(
    <NativePropsProvider nativeProps={{ rnAppId: 12 }}>
      <SharePanel shareData={page} {...props} />
    </NativePropsProvider>,
  );
  await act(() => DeviceEventEmitter.emit(RNShowSharePanel, 12));
}

/**
 * Returns the labels in the order in which they are drawn, so a comparison checks the order too.
 */
const labels = () => screen.queryAllByText(/^分享/).map(({ children }) => children[0]);

// The targets are passed in reverse, yet the labels appear in the panel's own order.
test('opens only for its own screen, with the given targets', async () => {
  await openPanel({ itemsVisible: [VisibleItemType.Vimmel, VisibleItemType.Mivo] });
  expect(labels()).toEqual(['分享给朋友', '分享到Vimmel']);
  await screen.unmountAsync();
  await render(
    <NativePropsProvider nativeProps={{ rnAppId: 12 }}>
      <SharePanel shareData={page} />
    </NativePropsProvider>,
  );
  // Another id, the right id as text, and no payload at all: the panel compares strictly, so none
  // of them opens it.
  for (const other of [13, '12', undefined]) {
    await act(() => DeviceEventEmitter.emit(RNShowSharePanel, other));
  }
  expect(labels()).toEqual([]);
});

// Columns: label, platform, share data, host method and expected record. An empty `weiboTitle`
// falls back to the title. Plain text on Android is reduced to three fields, while an image there,
// or text on iOS, keeps the full data.
test.each([
  ['分享给朋友', 'android', full, 'shareMivoWebpage', { ...full, scene: 0 }],
  ['分享到Vimmel', 'ios', page, 'shareMivoWebpage', { ...page, scene: 1 }],
  ['分享到微博', 'ios', full, 'shareWeiboWebpage', { ...page, title: full.weiboTitle, abstract: '' }],
  ['分享到微博', 'ios', { ...page, weiboTitle: '' }, 'shareWeiboWebpage', { ...page, abstract: '' }],
  ['分享到其他', 'ios', full, 'shareOtherWebpage', full],
  [
    '分享到其他',
    'android',
    { ...full, shareOtherType: ShareOtherType.Image_Png },
    'shareOtherWebpage',
    { ...full, shareOtherType: 0 },
  ],
  [
    '分享到其他',
    'android',
    full,
    'shareOtherWebpage',
    { title: page.title, abstract: page.abstract, webpageUrl: page.webpageUrl },
  ],
] as const)('%s on %s hands the host what it needs', async (label, os, shareData, method, record) => {
  if (method === 'shareOtherWebpage') {
    expectError(/\[SharePanel\] Error: refused/);
  }
  jest.replaceProperty(Platform, 'OS', os);
  // The expectation runs inside the callback, so it proves that the caller is told before the host
  // is called.
  const didClickedShare = jest.fn(() => expect(phone.calls(method)).toEqual([]));
  await openPanel({ shareData, didClickedShare });
  await fireEvent.press(screen.getByText(label));
  // The second press must have no effect, so both the callback and the host are expected to be
  // called once.
  await fireEvent.press(screen.getByText(label));
  expect(didClickedShare).toHaveBeenCalledTimes(1);
  // The system share sheet waits 1000 ms: nothing has been sent after 999, and one more
  // millisecond sends it. The other methods have been called by then.
  await pass(999);
  expect(phone.calls(method)).toHaveLength(method === 'shareOtherWebpage' ? 0 : 1);
  await pass(1);
  expect(phone.calls(method).map(({ params }) => params)).toEqual([record]);
});
