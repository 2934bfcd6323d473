/*
 * Checks how far the view scrolls when the keyboard opens over a focused field. The field, its
 * position on the screen and the keyboard event are all simulated.
 */
import { DeviceEventEmitter, ScrollView, TextInput } from 'react-native';
import { act, fireEvent, pass, render, screen } from 'tests/screenTest';
import KeyboardAwareScrollView from './KeyboardAwareScrollView';

afterEach(() => {
  jest.restoreAllMocks();
});

// The keyboard's top edge is at 500, the field is 50 high, and the view has been scrolled by 100.
test.each([
  ['a covered field is scrolled into view, with extraHeight below it', 520, [[{ y: 206 }]]],
  ['a field above the keyboard does not move', 414, []],
])('%s', async (_, fieldTop, scrolls) => {
  // The first case is covered by 520 + 50 + 36 - 500 = 106, which is added to the offset of 100.
  // The second gives exactly 0, which does not scroll.
  const field = { measureInWindow: (tell: (...box: number[]) => void) => tell(0, fieldTop, 300, 50) };
  jest.spyOn(TextInput.State, 'currentlyFocusedInput').mockReturnValue(field as never);
  const scrollTo = jest.spyOn(ScrollView.prototype, 'scrollTo').mockClear();
  await render(<KeyboardAwareScrollView testID="form" extraHeight={36} />);
  await fireEvent.scroll(screen.getByTestId('form'), { nativeEvent: { contentOffset: { y: 100 } } });
  await act(() =>
    DeviceEventEmitter.emit('keyboardDidShow', { endCoordinates: { screenY: 500, height: 312 } }),
  );
  // The view waits this long before it measures the field.
  await pass(20);
  expect(scrollTo.mock.calls).toEqual(scrolls);
});
