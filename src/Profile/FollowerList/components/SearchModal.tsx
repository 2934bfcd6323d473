import { type ReactNode, useState } from 'react';
import {
  Animated,
  DeviceEventEmitter,
  type GestureResponderEvent,
  PanResponder,
  Pressable,
  StyleSheet,
} from 'react-native';
import OVModalView from 'src/Common/components/OVModalView';
import type { Id } from 'src/Common/hostRecords';
import { SHOW_USER_SEARCH_MODAL } from '../constants';

/** Distance in points from the left edge within which a closing swipe must start. */
const EDGE_WIDTH = 40;
/** Distance in points up to which a touch counts as a tap. */
const TAP_TOLERANCE = 4;
/**
 * A swipe closes the modal if it is released beyond this distance (points) or above this speed (points per
 * millisecond).
 */
const CLOSE_DISTANCE = 100;
const CLOSE_SPEED = 0.5;

interface Props {
  rnAppId: Id;
  /** Called when the modal has faded out and can be unmounted. */
  onClosed: () => void;
  children: (close: () => void) => ReactNode;
}

/** Modal over the relation screen for the search page. It is open from its mount until `onClosed`. */
export default function SearchModal({ rnAppId, onClosed, children }: Props) {
  const [isClosing, setClosing] = useState(false);
  const close = () => setClosing(true);
  const [shift] = useState(() => new Animated.Value(0));

  const [swipe] = useState(() => {
    let start = { x: Number.POSITIVE_INFINITY, y: 0 };
    /** Distance in points that the touch has moved to the right. 0 if it is no swipe from the edge. */
    const swipeDistance = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
      start.x <= EDGE_WIDTH && pageX - start.x > Math.abs(pageY - start.y) ? pageX - start.x : 0;
    const slideBack = () =>
      Animated.timing(shift, { toValue: 0, duration: 150, useNativeDriver: false }).start();
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ nativeEvent }) => {
        start = { x: nativeEvent.pageX, y: nativeEvent.pageY };
        return false;
      },
      // Must claim the touch here. Otherwise the host's container claims it, and this view does not get the
      // swipe.
      onStartShouldSetPanResponder: () => start.x <= EDGE_WIDTH,
      onMoveShouldSetPanResponderCapture: (event) => swipeDistance(event) > TAP_TOLERANCE,
      onShouldBlockNativeResponder: () => false,
      onPanResponderMove: (event) => shift.setValue(swipeDistance(event)),
      onPanResponderRelease: (event, { vx }) =>
        swipeDistance(event) > (vx > CLOSE_SPEED ? TAP_TOLERANCE : CLOSE_DISTANCE)
          ? setClosing(true)
          : slideBack(),
      onPanResponderTerminate: slideBack,
    });
  });

  return (
    <OVModalView
      visible
      animationType="fade"
      mask={false}
      canSwipeBack={false}
      animateHide={isClosing}
      onShow={() => DeviceEventEmitter.emit(SHOW_USER_SEARCH_MODAL, { rnAppId })}
      onRequestClose={onClosed}
    >
      <Pressable style={styles.backdrop} accessible={false} focusable={false} onPress={close} />
      <Animated.View style={[styles.page, { transform: [{ translateX: shift }] }]} {...swipe.panHandlers}>
        {children(close)}
      </Animated.View>
    </OVModalView>
  );
}

const styles = StyleSheet.create({
  backdrop: { ...StyleSheet.absoluteFill, backgroundColor: 'rgba(0, 0, 0, 0.2)' },
  page: { flex: 1 },
});
