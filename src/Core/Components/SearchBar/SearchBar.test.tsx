/*
 * Renders the bar as a text input and drives it from both sides: through the field, as a user
 * does, and through the handle, as a screen does. Each test starts with `open`, which returns that
 * handle, and then compares recorded callbacks, props of the field or the opacity of the
 * background.
 */
import { createRef } from 'react';
import { StyleSheet } from 'react-native';
import { act, fireEvent, hostViews, render, screen } from 'tests/screenTest';
import SearchBar, { type SearchBarHandle, type SearchBarProps } from './SearchBar';
import { DEFAULT_SEARCH_TIPS } from './SearchTips';

async function open(props: SearchBarProps = {}): Promise<SearchBarHandle> {
  const cRef = createRef<SearchBarHandle>();
  await render(<SearchBar cRef={cRef} searchType={1} width={375} height={100} {...props} />);
  return cRef.current as SearchBarHandle;
}

const field = () => screen.getByPlaceholderText(/./);

test('callbacks are called for typed and cleared text, but not for text that the screen has set', async () => {
  const calls: string[] = [];
  const bar = await open({
    onChange: ({ nativeEvent }) => calls.push(`event "${nativeEvent.text}", bar "${bar.curSearchText()}"`),
    onChangeText: (text) => calls.push(`text "${text}", bar "${bar.curSearchText()}"`),
  });
  expect(screen.queryByLabelText('清除')).toBeNull();
  await fireEvent.changeText(field(), '红');
  await fireEvent.press(screen.getByLabelText('清除'));
  // The order matters: the clear button sends the change event before the stored text is emptied,
  // so this callback still reads "红" from the bar, while the text callback already reads "".
  expect(calls).toEqual(['text "红", bar "红"', 'event "", bar "红"', 'text "", bar ""']);
  expect(screen.queryByLabelText('清除')).toBeNull();

  await act(() => bar.updateTextFieldValue('楼梦'));
  // The count stays at 3 because the handle changes the text without calling either callback.
  expect([field().props.value, bar.curSearchText(), calls.length]).toEqual(['楼梦', '楼梦', 3]);
});

test.each([
  ['nothing', undefined, false],
  ['the default placeholder', { word: DEFAULT_SEARCH_TIPS.word }, false],
  ['a tip from the screen', { word: '鲁迅' }, true],
])('an empty field that shows %s can be submitted: %#', async (_, searchTips, canSubmit) => {
  await open({ searchTips });
  expect(field().props.placeholder).toBe(searchTips?.word ?? DEFAULT_SEARCH_TIPS.word);
  // The prop disables the return key while the field is empty, so it is the opposite of
  // `canSubmit`.
  expect(field().props.enablesReturnKeyAutomatically).toBe(!canSubmit);
});

test('the bar has a background only while the list is scrolled under it', async () => {
  const bar = await open();
  const opacity = () => {
    const [background] = hostViews((props) => StyleSheet.flatten(props.style)?.zIndex === -1);
    return StyleSheet.flatten(background.props.style).opacity;
  };
  const seen: unknown[] = [opacity()];
  for (const offset of [0.5, 300, 0, -40]) {
    await act(() => bar.updateEffectVisibleWithOffset(offset));
    seen.push(opacity());
  }
  // The first 0 is the state before any scrolling. Offsets 0.5 and 300 are above 0 and give 1; 0
  // and the overscroll of -40 give 0.
  expect(seen).toEqual([0, 1, 1, 0, 0]);
});
