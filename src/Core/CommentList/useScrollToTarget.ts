import { useCallback, useEffect, useRef } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

/** Milliseconds before the first try, and between tries while the row is not laid out. */
const WAIT = 300;
const RETRY = 500;

interface Scrolling {
  /** May report through `onScrollToIndexFailed` that the row is not laid out. */
  toRow(index: number): void;
  toOffset(offset: number): void;
}

/**
 * Scrolls a list once to the row that its screen was opened at; `index` is -1 while there is none. Spread the result
 * on the list.
 */
export function useScrollToTarget(index: number, scrolling: Scrolling) {
  const latest = useLatestRef({ index, scrolling });
  const state = useRef<{ isMade?: boolean; estimate?: number; retry?: ReturnType<typeof setTimeout> }>(
    {},
  ).current;

  useEffect(() => {
    if (index < 0 || state.isMade) {
      return undefined;
    }
    const timer = setTimeout(() => {
      state.isMade = true;
      latest.current.scrolling.toRow(index);
    }, WAIT);
    return () => clearTimeout(timer);
  }, [index, state]);
  useEffect(() => () => clearTimeout(state.retry), [state]);

  // A list lays rows out only near its visible part, and can be scrolled only as far as it has laid out.
  const approach = useCallback(() => {
    if (state.estimate !== undefined) {
      latest.current.scrolling.toOffset(state.estimate);
    }
  }, [state]);

  const onScrollToIndexFailed = useCallback(
    (failure: { index: number; highestMeasuredFrameIndex: number; averageItemLength: number }) => {
      state.estimate = failure.index * failure.averageItemLength;
      approach();
      clearTimeout(state.retry);
      state.retry = setTimeout(() => {
        state.estimate = undefined;
        // The row may have moved or gone meanwhile.
        if (latest.current.index >= 0) {
          latest.current.scrolling.toRow(latest.current.index);
        }
      }, RETRY);
    },
    [approach, state],
  );

  return { onScrollToIndexFailed, onContentSizeChange: approach };
}
