/*
 * Places two texts side by side and moves them left by one width, then swaps in the next pair and
 * returns to the start. The end of a slide triggers a render, and a layout effect after that
 * render advances the pair and starts the next slide. `isBusy` keeps renders in between from
 * advancing it.
 */
import {
  useEffect,
  useEffectEvent,
  useImperativeHandle,
  useLayoutEffect,
  useReducer,
  useRef,
  useState,
} from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { type LineProps, START_DELAY } from './line';
import { pairAt } from './motion';

/** Shows one text at a time. It slides out to the left while the next one slides in. */
export default function SwiperLine(props: LineProps) {
  const { ref, texts, width, textStyle, autoPlay, delay, duration, useNativeDriver } = props;
  const [progress] = useState(() => new Animated.Value(0));
  // Holds the two visible texts and the index from which the following pair is taken.
  const [pair, setPair] = useState(() => pairAt(texts, 0));
  const [, renderAgain] = useReducer((renders: number) => renders + 1, 0);
  const hasRendered = useRef(false);
  /** True while a slide is running or scheduled. */
  const isBusy = useRef(autoPlay);

  // A stopped animation reports `finished` as false, so the callback in `start` does not go on to
  // another slide.
  const stop = () => {
    isBusy.current = false;
    progress.stopAnimation();
  };
  const reset = () => {
    stop();
    progress.setValue(0);
  };
  const start = async () => {
    reset();
    if (texts.length > 1) {
      isBusy.current = true;
      const slide = { toValue: 1, delay, duration, easing: Easing.linear, isInteraction: false };
      Animated.timing(progress, { ...slide, useNativeDriver }).start(({ finished }) => {
        if (finished) {
          isBusy.current = false;
          // Changes nothing that is shown, but makes the layout effect below run.
          renderAgain();
        }
      });
    }
  };
  useImperativeHandle(ref, () => ({ start, stop, reset }));

  const startFirst = useEffectEvent(start);
  useEffect(() => {
    const timer = autoPlay ? setTimeout(() => startFirst(), START_DELAY) : undefined;
    return () => clearTimeout(timer);
  }, [autoPlay]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: new texts stop the running slide
  useLayoutEffect(() => stop, [texts, width]);
  useLayoutEffect(() => {
    if (hasRendered.current && !isBusy.current && texts.length > 1) {
      // The new pair begins with the text that has just slid in, and `start` sets the position
      // back to 0 before painting, so the swap is not visible. `start` also sets `isBusy`, which
      // stops the resulting render from advancing again.
      setPair(pairAt(texts, pair.next));
      start();
    }
    hasRendered.current = true;
  });

  // A single text bypasses the pair, which may still hold older texts.
  const shown = texts.length > 1 ? pair.texts : texts;
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [0, -width] });
  return (
    <View style={[styles.line, { width }]}>
      <Animated.View style={[styles.row, { width: 2 * width, transform: [{ translateX }] }]}>
        {shown.map((text, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the first slides out, the second slides in.
          <View key={index} style={{ width }}>
            <LKText numberOfLines={1} style={textStyle}>
              {text}
            </LKText>
          </View>
        ))}
      </Animated.View>
    </View>
  );
}

/**
 * The line clips the row, which is twice as wide, to one text's width.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  row: { flexDirection: 'row' },
});
