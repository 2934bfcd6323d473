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

/** A swipe that closes the modal begins within this many points of the left edge. */
const EDGE = 40;
/** A touch that has moved less than this many points is still a tap. */
const SLOP = 4;
/** Let go this far along, in points, or this fast, in points per millisecond, the swipe closes it. */
const FAR = 100;
const FAST = 0.5;

interface Props {
  rnAppId: Id;
  /** The modal has faded out: unmount it. */
  onClosed: () => void;
  children: (close: () => void) => ReactNode;
}

/** Covers the relation screen with the search page, from its mount until `onClosed`. */
export default function SearchModal({ rnAppId, onClosed, children }: Props) {
  const [isClosing, setClosing] = useState(false);
  const close = () => setClosing(true);
  const [shift] = useState(() => new Animated.Value(0));

  const [swipe] = useState(() => {
    let start = { x: Number.POSITIVE_INFINITY, y: 0 };
    /** How far the touch has come to the right; 0 for one that is no swipe from the edge. */
    const swiped = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) =>
      start.x <= EDGE && pageX - start.x > Math.abs(pageY - start.y) ? pageX - start.x : 0;
    const goBack = () =>
      Animated.timing(shift, { toValue: 0, duration: 150, useNativeDriver: false }).start();
    return PanResponder.create({
      onStartShouldSetPanResponderCapture: ({ nativeEvent }) => {
        start = { x: nativeEvent.pageX, y: nativeEvent.pageY };
        return false;
      },
      // The host's container claims every touch that nobody inside takes, and would then keep the swipe from this view.
      onStartShouldSetPanResponder: () => start.x <= EDGE,
      onMoveShouldSetPanResponderCapture: (event) => swiped(event) > SLOP,
      onShouldBlockNativeResponder: () => false,
      onPanResponderMove: (event) => shift.setValue(swiped(event)),
      onPanResponderRelease: (event, { vx }) =>
        swiped(event) > (vx > FAST ? SLOP : FAR) ? setClosing(true) : goBack(),
      onPanResponderTerminate: goBack,
    });
  });

  return (
    <OVModalView
      visible
      animationType="fade"
      mask={false}
      canSwipeBack={false}
      animateHide={isClosing}
      didShow={() => DeviceEventEmitter.emit(SHOW_USER_SEARCH_MODAL, { rnAppId })}
      onRequestClose={onClosed}
    >
      <Pressable style={styles.backdrop} accessible={false} onPress={close} />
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
