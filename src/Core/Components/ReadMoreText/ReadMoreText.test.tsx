/*
 * Plays the part of the native layout: each test renders the text, reports a number of lines to
 * the invisible measuring copy and reads what the visible copy then shows. Folding happens only
 * after such a report, so the text is uncut until `layOut` has been called.
 */
import { fireEvent, hostViews, parentView, render, screen } from 'tests/screenTest';
import ReadMoreText, { type ReadMoreTextProps } from './index';

const text = (props: Partial<ReadMoreTextProps> = {}) => (
  <ReadMoreText
    content={LONG}
    numberOfLines={2}
    displayAreaWidth={160}
    fontSize={16}
    readMoreBtn="更多"
    {...props}
  />
);
// Each line has ten characters.
const LONG = '一二三四五六七八九十'.repeat(4);
const lines = (count: number) => Array.from({ length: count }, () => ({ text: LONG.slice(0, 10) }));

type Node = ReturnType<typeof screen.getByText>;
/**
 * Matches the outermost texts only, since nested ones have a text as parent. The measuring copy is
 * first, the visible one second.
 */
const copies = () => hostViews('Text').filter((view) => String(parentView(view)?.type) === 'View');
const read = (node: Node): string =>
  node.children.map((child) => (typeof child === 'string' ? child : read(child))).join('');
/**
 * Zero-width spaces are removed, so that the expected strings contain visible characters only.
 */
const shown = () => read(copies()[1]).replaceAll('\u200B', '');
const layOut = (count: number) =>
  fireEvent(copies()[0], 'textLayout', { nativeEvent: { lines: lines(count) } });

// No cut is made here, so the full text remains and `numberOfLines` limits it.
test('without emoticons from the host, the text is truncated by React Native', async () => {
  phone.answer('allEmoticonInfos', () => ({}));
  await render(text());
  await layOut(3);
  expect(shown()).toBe(LONG);
});

test('a text that is too long ends with the read-more button, one that fits does not', async () => {
  await render(text());
  expect(shown()).toBe(LONG);
  // The measuring copy gets one line more than is shown. A third line reveals that the text is too
  // long.
  expect(copies().map(({ props }) => props.numberOfLines)).toEqual([3, 2]);
  await layOut(3);
  // Two lines hold 20 characters. The dots and the button need 56 points, and at 16 points each,
  // four characters must go: 16 are left.
  expect(shown()).toBe(`${LONG.slice(0, 16)}...更多`);
  await layOut(2);
  expect(shown()).toBe(LONG);
});

test('the zero-width space before a picture does not count as a character', async () => {
  await render(text({ content: `[微笑]${LONG}` }));
  const [first, ...others] = lines(3);
  const begin = { text: `\u200B\uFFFC${first.text.slice(0, 9)}` };
  await fireEvent(copies()[0], 'textLayout', { nativeEvent: { lines: [begin, ...others] } });
  // The picture counts as one of the 20 characters. Four are removed at the end, which leaves the
  // picture and 15 others.
  expect(shown()).toBe(`${LONG.slice(0, 15)}...更多`);
});

test('with canExpand a tap on the read-more button unfolds the text permanently', async () => {
  const view = await render(text());
  await layOut(3);
  await fireEvent.press(screen.getByText('更多'));
  expect(shown()).toContain('更多');

  await view.rerenderAsync(text({ canExpand: true }));
  await fireEvent.press(screen.getByText('更多'));
  expect(shown()).toBe(LONG);
  // Two lines times 100 + 1.
  expect(copies()[1].props.numberOfLines).toBe(202);
  await layOut(4);
  expect(shown()).toBe(LONG);
});

test('a new text starts folded, without the old one', async () => {
  const view = await render(text({ canExpand: true }));
  await layOut(3);
  await fireEvent.press(screen.getByText('更多'));
  await view.rerenderAsync(text({ canExpand: true, content: `另${LONG}` }));
  expect(shown()).toBe(`另${LONG}`);
  // The content is the component's key, so a new text mounts with fresh state.
  expect(copies()[1].props.numberOfLines).toBe(2);
});

test('the header text takes space from the content', async () => {
  await render(text({ headerComponentText: '回复林溪：', headerComponentStyle: {} }));
  await layOut(3);
  // The header's five characters need 80 points more, 136 in all. That removes nine characters and
  // leaves 11.
  expect(shown()).toBe(`回复林溪：${LONG.slice(0, 11)}...更多`);
});

test('a text of many emoticons that is too long also gets the read-more button', async () => {
  // Of these 240 characters only the first 90 are measured. They fill no third line, yet the text
  // must fold because it was not measured completely.
  const content = '[微笑]'.repeat(60);
  await render(text({ content }));
  await layOut(2);
  expect(shown()).toMatch(/\.\.\.更多$/);
});
