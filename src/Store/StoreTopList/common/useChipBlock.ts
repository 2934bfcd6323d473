import { useMemo, useRef, useState } from 'react';
import { Animated } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { AlignedList } from 'src/Store/common/useAlignedPager';

/**
 * Moves the header of the classify page with its list: the chips pass under the bar, the filter row stays below it.
 * Scrolling renders only where the offset crosses the chips' height.
 */
export function useChipBlock(chipsHeight: number) {
  const list = useRef<AlignedList>(null);
  const offset = useRef(0);
  const [animatedOffset] = useState(() => new Animated.Value(0));
  const [isPastChips, setIsPastChips] = useState(false);
  const [isDropped, setIsDropped] = useState(false);
  // The separator under the chips goes with them.
  const travel = chipsHeight > 0 ? chipsHeight + 1 : 0;

  const follow = useLatestRef((y: number) => {
    offset.current = y;
    setIsPastChips(chipsHeight > 0 && y > chipsHeight);
    if (y < chipsHeight) {
      setIsDropped(false);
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
  const translateY = useMemo(() => {
    const drop = isDropped ? travel : 0;
    return animatedOffset.interpolate({
      inputRange: [0, travel || 1],
      outputRange: [drop, drop - travel],
      extrapolateRight: 'clamp',
    });
  }, [animatedOffset, travel, isDropped]);

  /** For a list that has gone, and so reports no offset any more. */
  const resetOffset = () => {
    animatedOffset.setValue(0);
    follow.current(0);
  };

  return {
    list,
    onScroll,
    translateY,
    isPastChips,
    isDropped,
    resetOffset,
    putAway: () => setIsDropped(false),
    toggleDrop() {
      if (chipsHeight > 0 && offset.current >= chipsHeight) {
        setIsDropped(!isDropped);
      }
    },
    /** A new selection is read from its top. */
    backToTop() {
      if (offset.current > chipsHeight + 1) {
        list.current?.scrollTo(0, false);
      }
    },
  };
}
