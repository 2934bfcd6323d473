/*
 * Renders emoticon text inside a parent text and checks which characters, pictures and links come
 * out. The loaded emoticons stay in a module variable, so the tests share them: the first test
 * must run before anything is cached, and the later ones already have pictures in their first
 * render.
 */
import { Platform, StyleSheet, Text } from 'react-native';
import { act, fireEvent, hostViews, parentView, render, screen } from 'tests/screenTest';
import EmotionTextView, { type EmotionTextViewProps } from './index';

const line = (props: EmotionTextViewProps) => (
  <Text testID="line">
    <EmotionTextView {...props} />
  </Text>
);
/** The characters of the line, with the URL of each picture at its position. */
function raw(): string {
  // Walks the tree recursively, so nested texts and picture boxes end up in one string in reading
  // order.
  const read = (node: ReturnType<typeof screen.getByTestId>): string =>
    String(node.type) === 'Image'
      ? `<${node.props.source.uri}>`
      : node.children.map((child) => (typeof child === 'string' ? child : read(child))).join('');
  return read(screen.getByTestId('line'));
}
/** The visible characters of the line. */
const drawn = () => raw().replaceAll('\u200B', '');

test('codes show as text until the emoticons have loaded, then as pictures', async () => {
  // Handing out the resolver lets the test look at the text while the host's answer is still
  // pending.
  let resolveAnswer = (_map: object) => {};
  const answer = new Promise((resolve) => {
    resolveAnswer = resolve;
  });
  phone.answer('allEmoticonInfos', () => answer);
  await render(line({ text: '好[smile]听[frown][空]' }));
  expect(drawn()).toBe('好[smile]听[frown][空]');
  await act(async () => resolveAnswer({ smile: 's.png', 空: '', OK: 'ok.png' }));
  // "frown" is not in the host's map, so no pattern matches it and its brackets stay as text.
  expect(drawn()).toBe('好<s.png>听[frown]');
});

test('a zero-width space is only added beside a picture, because it could push a link to the next line', async () => {
  phone.answer('allEmoticonInfos', () => ({ smile: 's.png' }));
  const view = await render(line({ text: 'https://a.example/x', parseUrl: true }));
  expect(raw()).toMatch(/^https/);
  await view.rerenderAsync(line({ text: '好[smile]' }));
  expect(raw()).toMatch(/^好<s.png>/);
  await view.rerenderAsync(line({ text: '[smile]' }));
  expect(raw()).toMatch(/^\u200B<s.png>/);
});

test('on iOS a picture is moved down a little inside a box; elsewhere it has no box', async () => {
  const view = await render(line({ text: '[smile]', size: 24, offset: 2 }));
  const picture = () => hostViews('Image')[0];
  const side = { width: 24, height: 24 };
  expect(StyleSheet.flatten(picture().props.style)).toEqual(side);
  const box = parentView(picture());
  expect(StyleSheet.flatten(box?.props.style)).toMatchObject({ ...side, justifyContent: 'center' });
  // The children are a spacer and the picture. Together they are 2 + 24 = 26 points high in a
  // centred box of 24, so they overflow by 1 at both ends and the picture sits 1 point lower.
  expect(box?.children).toHaveLength(2);

  await view.unmountAsync();
  jest.replaceProperty(Platform, 'OS', 'android');
  await render(line({ text: '[smile]', size: 24 }));
  expect(parentView(picture())?.type).toBe('Text');
  jest.restoreAllMocks();
});

test('a tap on a URL opens it unchanged, except that scheme and "www" become lower case', async () => {
  // The comma after the address is not part of the link, because a link cannot end in punctuation
  // such as "," or ".". The capitals inside the path must survive the tap.
  const text = '看 HTTPS://WWW.a.example/aWWWb, 或 [ok]。';
  const view = await render(line({ text, parseUrl: true }));
  expect(drawn()).toBe(text);
  await fireEvent.press(screen.getByText('HTTPS://WWW.a.example/aWWWb'));
  expect(phone.calls('navigateToURL')).toEqual([
    { method: 'navigateToURL', params: { url: 'https://www.a.example/aWWWb' } },
  ]);
  // Without `parseUrl` the address is no longer a text of its own, so the exact query finds
  // nothing.
  await view.rerenderAsync(line({ text }));
  expect(screen.queryByText('HTTPS://WWW.a.example/aWWWb')).toBeNull();
});
