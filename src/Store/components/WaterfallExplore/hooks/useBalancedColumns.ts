import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { debounce } from 'src/Core/utils/debounce';
import { type BySide, dealItems, LEFT, RIGHT, type Side, spacerHeights } from '../dealing';
import type { ExploreItem } from '../interface';
import { useWaterfallWatchdog } from '../useWaterfallWatchdog';

const BALANCE_DELAY = 80;

const both = (value: number): BySide<number> => ({ [LEFT]: value, [RIGHT]: value });

/** Measurements in points. They change with every layout, and none of them causes a render. */
class Heights {
  content = both(0);
  spacer = both(0);
  /** A column changed its height while the feed was hidden. */
  isUnbalanced = false;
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
  const dealt = useMemo(() => dealItems(items, heights.items), [items, heights]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: a feed with other items may settle
  useLayoutEffect(() => {
    heights.isSuspended = false;
  }, [dealt, heights]);

  const updateWatchdog = useWaterfallWatchdog(
    () => {
      heights.isSuspended = true;
    },
    // On a slow phone cards still grow after the last pass, and a column that is left longer has no reachable end.
    () => {
      if (heights.isSuspended) {
        heights.isSuspended = false;
        requestBalance();
      }
    },
  );
  const balanceSoon = useMemo(
    () =>
      debounce(() => {
        if (!heights.isSuspended) {
          updateWatchdog();
          const next = spacerHeights(heights.items);
          setSpacers((held) => (held[LEFT] === next[LEFT] && held[RIGHT] === next[RIGHT] ? held : next));
        }
      }, BALANCE_DELAY),
    [heights, updateWatchdog],
  );
  useEffect(() => balanceSoon.cancel, [balanceSoon]);

  const isVisible = useLatestRef(visible);
  const requestBalance = useCallback(() => {
    heights.isUnbalanced = !isVisible.current;
    if (isVisible.current) {
      balanceSoon();
    }
  }, [heights, balanceSoon]);
  // A cached page is laid out before the host says that the feed is shown, and offline nothing changes after that.
  useEffect(() => {
    if (visible && heights.isUnbalanced) {
      requestBalance();
    }
  }, [visible, heights, requestBalance]);

  const onContentHeight = useCallback(
    (side: Side, height: number) => {
      heights.content[side] = height;
      requestBalance();
    },
    [heights, requestBalance],
  );
  const onSpacerHeight = useCallback(
    (side: Side, height: number) => {
      heights.isSuspended = false;
      if (heights.spacer[side] !== height) {
        heights.spacer[side] = height;
        requestBalance();
      }
    },
    [heights, requestBalance],
  );
  return { dealt, spacers, onContentHeight, onSpacerHeight };
}
