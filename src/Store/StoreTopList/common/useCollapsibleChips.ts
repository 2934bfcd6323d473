import { useMemo, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { AlignedList } from 'src/Store/common/useAlignedPager';

/**
 * Scrolls the header of the classify page with its list: the chips move under the bar, the filter row stays
 * below it. React renders only when the offset passes the chips' height.
 */
export function useCollapsibleChips(chipsHeight: number) {
  const list = useRef<AlignedList>(null);
  const offset = useRef(0);
  const [animatedOffset] = useState(() => new Animated.Value(0));
  const [isPastChips, setIsPastChips] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  // Includes the separator below the chips.
  const travel = chipsHeight > 0 ? chipsHeight + 1 : 0;

  const follow = useLatestRef((y: number) => {
    offset.current = y;
    setIsPastChips(chipsHeight > 0 && y > chipsHeight);
    if (y < chipsHeight) {
      setIsOpen(false);
    }
  });
  const onScroll = useMemo(
    () =>
      Animated.event([{ nativeEvent: { contentOffset: { y: animatedOffset } } }], {
        useNativeDriver: true,
        listener: (event: ScrollEvent) => follow.current(event.nativeEvent.contentOffset?.y ?? 0),
      }),
    [animatedOffset],
  );
  const translateY = useMemo(
    () =>
      animatedOffset.interpolate({
        inputRange: [0, travel || 1],
        outputRange: [0, -travel],
        extrapolateRight: 'clamp',
      }),
    [animatedOffset, travel],
  );

  /** Call this when the list has unmounted, because it then reports no offset. */
  const resetOffset = () => {
    animatedOffset.setValue(0);
    follow.current(0);
  };

  return {
    list,
    onScroll,
    translateY,
    /**
     * Add this to the header's `top`. It is not part of `translateY`, because iOS ignores a new interpolation
     * until the list scrolls again.
     */
    drop: isOpen ? travel : 0,
    isPastChips,
    isOpen,
    resetOffset,
    close: () => setIsOpen(false),
    toggle() {
      if (chipsHeight > 0 && offset.current >= chipsHeight) {
        setIsOpen(!isOpen);
      }
    },
    /** Scrolls to the first row after a new selection. */
    scrollToTop() {
      if (offset.current > chipsHeight + 1) {
        list.current?.scrollTo(0, false);
      }
    },
  };
}
