import { Colour } from 'src/Common/utils/ThemeManager';
import { fullMinutes, splitMinutes } from 'src/Core/BusinessUtils/times';

/**
 * Where a part of a timeline is shown: on the timeline page, or in a card of the profile. `TimelineDetail` is
 * the same as `Normal`.
 */
export const TimelineReviewFrom = {
  Normal: 'Normal',
  TimelineDetail: 'Normal',
  ProfileList: 'ProfileList',
} as const;

export type TimelineReviewFrom = (typeof TimelineReviewFrom)[keyof typeof TimelineReviewFrom];

/** Background colour behind the timeline. */
export const surfaceOf = (from: TimelineReviewFrom) =>
  from === TimelineReviewFrom.Normal ? Colour.bar : Colour.card;

export function listenTimeString(seconds: number): string {
  const { hours, minutes } = splitMinutes(fullMinutes(seconds));
  return `已收听${hours > 0 ? `${hours}小时` : ''}${minutes}分钟`;
}
