import { useMemo } from 'react';
import type { LogConfig } from 'src/Common/components/LogReportWrapper';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { OvPlayerAction } from 'src/Core/protos/reports';

/** Describes the page that shows the reviews, for its reports. */
export interface ReviewPlace {
  /** Prefix of the rows' exposure keys. */
  name: string;
  scope: string;
  cardKey: string;
  cardScope: string;
  /**
   * Whether the review block and each review are reported only once while the page is mounted. If so, the
   * first visible review also reports the block.
   */
  reportsOnce: boolean;
}

/** Exposure settings: a view counts as seen when half of it is in the viewport. */
export function useHalfSeenConfig(): LogConfig {
  const { width, height, insetTop, insetBottom } = useDimensionInfo();
  return useMemo(
    () => ({ width, height, insetTop, insetBottom, intersectPercent: 0.5 }),
    [width, height, insetTop, insetBottom],
  );
}

export type ReviewReports = ReturnType<typeof useReviewReports>;

/** The result keeps its identity while the list changes, so that the cards do not render again. */
export function useReviewReports(
  report: (action: OvPlayerAction, extra?: object) => void,
  place: ReviewPlace,
  hasReviews: boolean,
) {
  const latestHasReviews = useLatestRef(hasReviews);
  return useMemo(() => {
    const reported = new Set<string | undefined>();
    const isFirst = (key: string | undefined) => !reported.has(key) && Boolean(reported.add(key));
    return {
      place,
      cardSeen() {
        if (!place.reportsOnce || (!latestHasReviews.current && isFirst('block'))) {
          report(OvPlayerAction.player_action_exposure_review_block);
        }
      },
      reviewSeen(reviewId: string | undefined, index: number) {
        if (place.reportsOnce && isFirst('block')) {
          report(OvPlayerAction.player_action_exposure_review_block, { review: 1 });
        }
        // A review that is still being sent has no id yet.
        if (reviewId && (!place.reportsOnce || isFirst(reviewId))) {
          report(OvPlayerAction.player_action_exposure_review, { reviewId, index });
        }
      },
      reviewPressed(reviewId: string | undefined, index: number | undefined, isLike: boolean) {
        if (reviewId) {
          const action = isLike
            ? OvPlayerAction.player_action_like_review
            : OvPlayerAction.player_action_click_review;
          report(action, { reviewId, index });
        }
      },
      scorePressed(score: number) {
        if (score) {
          report(OvPlayerAction.player_action_go_score, { score });
        }
      },
    };
  }, [report, place]);
}
