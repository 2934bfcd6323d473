import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { debounce } from 'src/Core/utils/debounce';
import { type BySide, distributeItems, LEFT, RIGHT, type Side, spacerHeights } from '../distributeItems';
import type { ExploreItem } from '../interface';
import { useWaterfallWatchdog } from '../useWaterfallWatchdog';

const BALANCE_DELAY = 80;

const both = (value: number): BySide<number> => ({ [LEFT]: value, [RIGHT]: value });

/** Measurements in points. They change with every layout, and none of them causes a render. */
class Heights {
  content = both(0);
  spacer = both(0);
  /** The feed does not settle: no pass runs until a spacer is laid out, the items change or some time has gone by. */
  isSuspended = false;

  get items(): BySide<number> {
    const of = (side: Side) => this.content[side] - this.spacer[side];
    return { [LEFT]: of(LEFT), [RIGHT]: of(RIGHT) };
  }
}

/** Deals the items whenever they change, and sizes the spacer that makes the shorter column as long as the other. */
export function useBalancedColumns(items: readonly ExploreItem[], visible: boolean) {
  const [heights] = useState(() => new Heights());
  const [spacers, setSpacers] = useState(both(0));
  const distributed = useMemo(() => distributeItems(items, heights.items), [items, heights]);
  const isVisible = useLatestRef(visible);

  const updateWatchdog = useWaterfallWatchdog(
    () => {
      heights.isSuspended = true;
    },
    // On a slow phone cards still grow after the last pass, and a column that is left longer has no reachable end.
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
  // A pass may have been left out meanwhile, and perhaps no height changes any more.
  const resume = useCallback(() => {
    heights.isSuspended = false;
    balanceSoon();
  }, [heights, balanceSoon]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: behind new items a spacer may not be drawn, and one that is drawn is measured again
  useLayoutEffect(() => {
    heights.spacer = both(0);
    resume();
  }, [distributed, heights, resume]);
  // A cached page is laid out before the host says that the feed is shown, and offline nothing changes after that.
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
