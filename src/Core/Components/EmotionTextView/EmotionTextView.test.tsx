import { Platform, StyleSheet, Text } from 'react-native';
import { act, fireEvent, hostViews, parentView, render, screen } from 'tests/screenTest';
import EmotionTextView, { type EmotionTextViewProps } from './index';

const line = (props: EmotionTextViewProps) => (
  <Text testID="line">
    <EmotionTextView {...props} />
  </Text>
);
/** The line's characters, with the address of each picture in its place. */
function raw(): string {
  const read = (node: ReturnType<typeof screen.getByTestId>): string =>
    String(node.type) === 'Image'
      ? `<${node.props.source.uri}>`
      : node.children.map((child) => (typeof child === 'string' ? child : read(child))).join('');
  return read(screen.getByTestId('line'));
}
/** The line as one reads it. */
const drawn = () => raw().replaceAll('\u200B', '');

test('codes are words until the host has told its emoticons, then pictures', async () => {
  let tell = (_map: object) => {};
  const answer = new Promise((resolve) => {
    tell = resolve;
  });
  phone.answer('allEmoticonInfos', () => answer);
  await render(line({ text: '好[smile]听[frown][空]' }));
  expect(drawn()).toBe('好[smile]听[frown][空]');
  await act(async () => tell({ smile: 's.png', 空: '', OK: 'ok.png' }));
  expect(drawn()).toBe('好<s.png>听[frown]');
});

test('a zero-width space stands before a picture only: a link that fills a line would begin on the next one', async () => {
  phone.answer('allEmoticonInfos', () => ({ smile: 's.png' }));
  const view = await render(line({ text: 'https://a.example/x', parseUrl: true }));
  expect(raw()).toMatch(/^https/);
  await view.rerenderAsync(line({ text: '好[smile]' }));
  expect(raw()).toMatch(/^好<s.png>/);
  await view.rerenderAsync(line({ text: '[smile]' }));
  expect(raw()).toMatch(/^\u200B<s.png>/);
});

test('a picture on iOS stands in a box, a little lower; elsewhere it stands by itself', async () => {
  const view = await render(line({ text: '[smile]', size: 24, offset: 2 }));
  const picture = () => hostViews('Image')[0];
  const side = { width: 24, height: 24 };
  expect(StyleSheet.flatten(picture().props.style)).toEqual(side);
  const box = parentView(picture());
  expect(StyleSheet.flatten(box?.props.style)).toMatchObject({ ...side, justifyContent: 'center' });
  expect(box?.children).toHaveLength(2);

  await view.unmountAsync();
  jest.replaceProperty(Platform, 'OS', 'android');
  await render(line({ text: '[smile]', size: 24 }));
  expect(parentView(picture())?.type).toBe('Text');
  jest.restoreAllMocks();
});

test('a web address opens at a tap as it was written, but for the capitals of scheme and host', async () => {
  const text = '看 HTTPS://WWW.a.example/aWWWb, 或 [ok]。';
  const view = await render(line({ text, parseUrl: true }));
  expect(drawn()).toBe(text);
  await fireEvent.press(screen.getByText('HTTPS://WWW.a.example/aWWWb'));
  expect(phone.calls('navigateToURL')).toEqual([
    { method: 'navigateToURL', params: { url: 'https://www.a.example/aWWWb' } },
  ]);
  await view.rerenderAsync(line({ text }));
  expect(screen.queryByText('HTTPS://WWW.a.example/aWWWb')).toBeNull();
});
