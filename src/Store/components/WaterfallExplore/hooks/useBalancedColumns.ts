import { useCallback, useEffect, useLayoutEffect, useMemo, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { debounce } from 'src/Core/utils/debounce';
import { type BySide, dealItems, LEFT, RIGHT, type Side, spacerHeights } from '../dealing';
import type { ExploreItem } from '../interface';
import { useWaterfallWatchdog } from '../useWaterfallWatchdog';

const BALANCE_DELAY = 80;
/** As a measured spacer height: no pass runs until a spacer is laid out or the items change. */
const SUSPENDED = -1;

const both = (value: number): BySide<number> => ({ [LEFT]: value, [RIGHT]: value });

/** Measurements in points. They change with every layout, and none of them causes a render. */
class Heights {
  content = both(0);
  spacer = both(0);
  /** A column changed its height while the feed was hidden. */
  isUnbalanced = false;

  get items(): BySide<number> {
    const of = (side: Side) => this.content[side] - Math.max(0, this.spacer[side]);
    return { [LEFT]: of(LEFT), [RIGHT]: of(RIGHT) };
  }
}

/** Deals the items whenever they change, and sizes the spacer that makes the shorter column as long as the other. */
export function useBalancedColumns(items: readonly ExploreItem[], visible: boolean) {
  const [heights] = useState(() => new Heights());
  const [spacers, setSpacers] = useState(both(0));
  const dealt = useMemo(() => dealItems(items, heights.items), [items, heights]);
  // biome-ignore lint/correctness/useExhaustiveDependencies: new columns have not had their spacers measured
  useLayoutEffect(() => {
    heights.spacer = both(0);
  }, [dealt, heights]);

  const updateWatchdog = useWaterfallWatchdog(() => {
    heights.spacer = both(SUSPENDED);
  });
  const balanceSoon = useMemo(
    () =>
      debounce(() => {
        if (heights.spacer[LEFT] === 0 || heights.spacer[RIGHT] === 0) {
          updateWatchdog();
          const next = spacerHeights(heights.items);
          setSpacers((held) => (held[LEFT] === next[LEFT] && held[RIGHT] === next[RIGHT] ? held : next));
        }
      }, BALANCE_DELAY),
    [heights, updateWatchdog],
  );
  useEffect(() => balanceSoon.cancel, [balanceSoon]);
  // A cached page is laid out before the host says that the feed is shown, and offline nothing changes after that.
  useEffect(() => {
    if (visible && heights.isUnbalanced) {
      heights.isUnbalanced = false;
      balanceSoon();
    }
  }, [visible, heights, balanceSoon]);

  const isVisible = useLatestRef(visible);
  const onContentHeight = useCallback(
    (side: Side, height: number) => {
      heights.content[side] = height;
      heights.isUnbalanced = !isVisible.current;
      if (isVisible.current) {
        balanceSoon();
      }
    },
    [heights, balanceSoon],
  );
  const onSpacerHeight = useCallback(
    (side: Side, height: number) => {
      heights.spacer[side] = height;
    },
    [heights],
  );
  return { dealt, spacers, onContentHeight, onSpacerHeight };
}
