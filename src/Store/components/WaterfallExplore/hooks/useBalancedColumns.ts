import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { debounce } from 'src/Core/utils/debounce';
import { type BySide, distributeItems, LEFT, RIGHT, type Side, spacerHeights } from '../distributeItems';
import type { ExploreItem } from '../interface';
import { useWaterfallWatchdog } from '../useWaterfallWatchdog';

const BALANCE_DELAY = 80;

const both = (value: number): BySide<number> => ({ [LEFT]: value, [RIGHT]: value });

/** Measured heights in points. They are no React state, because they change with every layout. */
class Heights {
  content = both(0);
  spacer = both(0);
  /** True after the heights have kept changing. Balancing then pauses for a while. */
  isSuspended = false;

  get items(): BySide<number> {
    const of = (side: Side) => this.content[side] - this.spacer[side];
    return { [LEFT]: of(LEFT), [RIGHT]: of(RIGHT) };
  }
}

/** Distributes the items to the columns. A spacer makes the lower column as high as the other. */
export function useBalancedColumns(items: readonly ExploreItem[], visible: boolean) {
  const [heights] = useState(() => new Heights());
  const [spacers, setSpacers] = useState(both(0));
  const distributed = useMemo(() => distributeItems(items, heights.items), [items, heights]);
  const isVisible = useLatestRef(visible);

  const updateWatchdog = useWaterfallWatchdog(
    () => {
      heights.isSuspended = true;
    },
    // On a slow phone cards may grow after balancing, and the end of a higher column is out of reach.
    () => {
      if (heights.isSuspended) {
        resume();
      }
    },
  );
  const balanceSoon = useMemo(
    () =>
      debounce(() => {
        if (isVisible.current && !heights.isSuspended) {
          updateWatchdog();
          const next = spacerHeights(heights.items);
          setSpacers((previous) =>
            previous[LEFT] === next[LEFT] && previous[RIGHT] === next[RIGHT] ? previous : next,
          );
        }
      }, BALANCE_DELAY),
    [heights, updateWatchdog],
  );
  useEffect(() => balanceSoon.cancel, [balanceSoon]);
  // Balances at once: changes were ignored while suspended, and there may be no further change.
  const resume = useCallback(() => {
    heights.isSuspended = false;
    balanceSoon();
  }, [heights, balanceSoon]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: with new items the spacers are measured again
  useLayoutEffect(() => {
    heights.spacer = both(0);
    resume();
  }, [distributed, heights, resume]);
  // A stored page is laid out before the feed is visible. Offline no later change would balance it.
  useEffect(() => {
    if (visible) {
      balanceSoon();
    }
  }, [visible, balanceSoon]);

  const onContentHeight = useCallback(
    (side: Side, height: number) => {
      heights.content[side] = height;
      balanceSoon();
    },
    [heights, balanceSoon],
  );
  const onSpacerHeight = useCallback(
    (side: Side, height: number) => {
      heights.spacer[side] = height;
      resume();
    },
    [heights, resume],
  );
  return { dealt: distributed, spacers, onContentHeight, onSpacerHeight };
}
