import { useCallback, useEffect, useRef } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';

/** Milliseconds before the first attempt, and between attempts while the row has not been laid out. */
const WAIT = 300;
const RETRY = 500;

interface Scrolling {
  /** Calls `onScrollToIndexFailed` if the row has not been laid out. */
  toRow(index: number): void;
  toOffset(offset: number): void;
}

/**
 * Scrolls a list once to the row for which its screen was opened. `index` is -1 while that row is unknown.
 * Spread the result into the list's props.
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

  // A list only lays out rows near its visible part, and cannot scroll beyond them. So it scrolls towards the
  // estimated offset whenever its content has grown.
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
        // The row may have moved or been removed meanwhile.
        if (latest.current.index >= 0) {
          latest.current.scrolling.toRow(latest.current.index);
        }
      }, RETRY);
    },
    [approach, state],
  );

  return { onScrollToIndexFailed, onContentSizeChange: approach };
}
