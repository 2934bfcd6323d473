/*
 * Measures the joined texts in an invisible copy and compares their width with the line. Texts
 * that fit stand still; longer ones move by a linear loop over `progress`. The first render has no
 * width yet, so scrolling begins after the layout event has set `measured`, which renders again
 * and restarts the effect.
 */
import { Fragment, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { type LineProps, START_DELAY } from './line';
import { scrollRun } from './motion';

/** Maximum width of the texts, as a multiple of the line's width. */
const MAX_WIDTHS = 5;

/** Centres texts that fit. Longer ones scroll endlessly. */
export default function ScrollingLine(props: LineProps) {
  const { ref, texts, width, textStyle, separator, isEndToEnd, delay, iterations, useNativeDriver } = props;
  const [progress] = useState(() => new Animated.Value(0));
  const [measured, setMeasured] = useState(0);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  // End to end, a separator also follows the last text, to keep it apart from the copy. Three
  // texts measuring 500 with a separator of 20 give 560 that way, and 540 otherwise.
  const viewWidth = measured + (texts.length - (isEndToEnd ? 0 : 1)) * separator;
  const scrolls = measured > 0 && viewWidth > width;
  const { from, to, time } = scrollRun({ ...props, viewWidth });

  // Both waits, the one before `start` and the one before the loop, use the same timer, so this
  // cancels either.
  const stop = () => {
    clearTimeout(timer.current);
    progress.stopAnimation();
  };
  const reset = () => {
    stop();
    progress.setValue(0);
  };
  // Resetting first means that a repeated call leaves one loop and not two.
  const start = async () => {
    reset();
    if (scrolls) {
      const run = Animated.timing(progress, {
        toValue: 1,
        duration: time,
        easing: Easing.linear,
        isInteraction: false,
        useNativeDriver,
      });
      // The delay is outside the loop. Inside the timing it would be repeated in every round.
      timer.current = setTimeout(() => Animated.loop(run, { iterations }).start(), delay);
    }
  };
  useImperativeHandle(ref, () => ({ start, stop, reset }));

  const startSoon = useEffectEvent(() => {
    reset();
    timer.current = setTimeout(start, START_DELAY);
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new text restarts
  useEffect(() => {
    // Runs again once the measured width arrives. The cleanup stops the old run before a new one
    // and on unmount.
    startSoon();
    return stop;
  }, [texts, width, viewWidth]);

  const row = texts.map((text, index) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: texts may repeat, so they are identified by position.
    <Fragment key={index}>
      <LKText numberOfLines={1} style={textStyle}>
        {text}
      </LKText>
      <View style={{ width: separator }} />
    </Fragment>
  ));
  // End to end, the copy stands where the row began when a round to the left ends, so the jump
  // back to the start is not seen.
  const translateX = progress.interpolate({ inputRange: [0, 1], outputRange: [from, to] });
  return (
    <View style={[styles.line, { width }]}>
      {scrolls ? (
        <Animated.View style={[styles.row, { transform: [{ translateX }] }]}>
          <View style={[styles.row, { width: viewWidth }]}>{row}</View>
          {isEndToEnd && (
            <View aria-hidden style={[styles.copy, { width }]}>
              <View style={[styles.row, { width: viewWidth }]}>{row}</View>
            </View>
          )}
        </Animated.View>
      ) : (
        <View style={[styles.still, { width, columnGap: separator }]}>
          {texts.map((text, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: see above.
            <LKText key={index} numberOfLines={1} style={textStyle}>
              {text}
            </LKText>
          ))}
        </View>
      )}
      <View aria-hidden style={[styles.measurer, { width: MAX_WIDTHS * width }]}>
        <LKText
          numberOfLines={1}
          style={textStyle}
          onLayout={(event) => setMeasured(event.nativeEvent.layout.width)}
        >
          {texts.join('')}
        </LKText>
      </View>
    </View>
  );
}

/**
 * The measurer is absolute, with no height or opacity, so it is laid out without affecting the
 * line.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  row: { flexDirection: 'row' },
  copy: { overflow: 'hidden' },
  still: { flexDirection: 'row', justifyContent: 'center', overflow: 'hidden' },
  measurer: { position: 'absolute', left: 0, top: 0, height: 0, flexDirection: 'row', opacity: 0 },
});
