import { Animated, DeviceEventEmitter, NativeModules, StyleSheet } from 'react-native';
import { act, fireEvent, render, screen } from 'tests/screenTest';
import { useCollapsibleChips } from './useCollapsibleChips';

const CHIPS = 50;

let chips: ReturnType<typeof useCollapsibleChips>;

function Page() {
  chips = useCollapsibleChips(CHIPS);
  return (
    <>
      <Animated.ScrollView testID="list" onScroll={chips.onScroll} />
      <Animated.View
        testID="header"
        style={{ top: chips.drop, transform: [{ translateY: chips.translateY }] }}
      />
    </>
  );
}

test('on iOS, the header follows its list, and shows the chips after a tap on the title', async () => {
  await render(<Page />);
  const [[tag]] = NativeModules.NativeAnimatedModule.startListeningToAnimatedNodeValue.mock.calls;
  /** The transform on iOS, which changes only when the list scrolls. */
  let moved = 0;
  const scrollNatively = (value: number) => {
    DeviceEventEmitter.emit('onAnimatedValueUpdate', { tag, value });
    moved = Number(JSON.stringify(chips.translateY));
  };
  const hearOfScroll = (y: number) =>
    fireEvent.scroll(screen.getByTestId('list'), { nativeEvent: { contentOffset: { y } } });
  /** Where the header is seen, and where React Native expects touches on it. */
  const positions = () => {
    const { top, transform } = StyleSheet.flatten(screen.getByTestId('header').props.style);
    return [top + moved, top + transform[0].translateY];
  };

  scrollNatively(300);
  await hearOfScroll(300);
  expect(positions()).toEqual([-CHIPS - 1, -CHIPS - 1]);
  await act(chips.toggle);
  expect(positions()).toEqual([0, 0]);

  // A new selection scrolls to the top and closes the chips before JavaScript hears of the scroll.
  await act(() => {
    scrollNatively(0);
    chips.close();
  });
  await hearOfScroll(0);
  expect(positions()).toEqual([0, 0]);
});
