import { Animated, DeviceEventEmitter, NativeModules } from 'react-native';
import { act, fireEvent, render, screen } from 'tests/screenTest';
import { useCollapsibleChips } from './useCollapsibleChips';

const CHIPS = 50;
const native = NativeModules.NativeAnimatedModule;

let chips: ReturnType<typeof useCollapsibleChips>;

function Page() {
  chips = useCollapsibleChips(CHIPS);
  return (
    <>
      <Animated.ScrollView testID="list" onScroll={chips.onScroll} />
      <Animated.View style={{ transform: [{ translateY: chips.translateY }] }} />
    </>
  );
}

test('on iOS, the header follows its list, and shows the chips after a tap on the title', async () => {
  /** Position of the header on iOS, which moves it only when a value is set or the list scrolls. */
  let shown = 0;
  const draw = () => {
    shown = Number(JSON.stringify(chips.translateY));
  };
  native.setAnimatedNodeValue.mockImplementation(draw);
  await render(<Page />);

  const [[tag]] = native.startListeningToAnimatedNodeValue.mock.calls;
  const scrollNatively = (value: number) => {
    DeviceEventEmitter.emit('onAnimatedValueUpdate', { tag, value });
    draw();
  };
  const hearOfScroll = (y: number) =>
    fireEvent.scroll(screen.getByTestId('list'), { nativeEvent: { contentOffset: { y } } });

  scrollNatively(300);
  await hearOfScroll(300);
  expect(shown).toBe(-CHIPS - 1);
  await act(chips.toggle);
  expect(shown).toBe(0);

  // A new selection scrolls to the top and closes the chips before JavaScript hears of the scroll.
  await act(() => {
    scrollNatively(0);
    chips.close();
  });
  await hearOfScroll(0);
  expect(shown).toBe(0);
});
