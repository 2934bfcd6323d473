// Milestones that a listener reaches with a play list, and the rules for when the player shows them.

export enum MilestoneType {
  Progress = 'progress',
  /** A gift for sharing the play list. All other types are milestones that the listener has reached. */
  Reflow = 'reflow',
  TrackCount = 'trackCount',
  Duration = 'duration',
  None = 'none',
}

/** The event that triggers the request. */
export enum MilestoneScene {
  Play = 'play',
  Next = 'next',
  Prev = 'prev',
  Stop = 'stop',
  Catalog = 'catalog',
}

/** The server's record. It is stored and sent back unchanged; only these fields are used here. */
export interface Milestone {
  type?: MilestoneType;
  /** Percentage of the play list that has been heard. */
  progress?: number;
  trackCount?: number;
  /** Hours. */
  duration?: number;
  giftId?: string;
  /** Whether the gift has been claimed. */
  received?: boolean | number;
}

/** The value that distinguishes two milestones of the same type. Null for a gift. */
function reached({ type, progress, trackCount, duration }: Milestone): number | undefined | null {
  switch (type) {
    case MilestoneType.Progress:
      return progress;
    case MilestoneType.TrackCount:
      return trackCount;
    case MilestoneType.Duration:
      return duration;
    default:
      return null;
  }
}

export function isMilestone(answer: Milestone | null | undefined): answer is Milestone {
  return answer?.type === MilestoneType.Reflow || (answer != null && reached(answer) !== null);
}

/**
 * Compares only with the last milestone shown. An older one is shown again if another one came in between.
 */
export function isNewMilestone(answer: Milestone, history: readonly Milestone[]): boolean {
  const last = history.at(-1);
  return !last || last.type !== answer.type || reached(last) !== reached(answer);
}

/** Name of the milestone in reports. */
export function coverTypeOf(milestone: Milestone): string {
  return `${milestone.type}${reached(milestone) ?? ''}`;
}

export function milestoneButtonText({ type, received }: Milestone): string {
  if (type !== MilestoneType.Reflow) {
    return '邀请好友收听';
  }
  return received ? '已领取' : '分享领取';
}

export interface MilestoneState {
  /** Null while the cover is shown. */
  current: Milestone | null;
  /** The last milestone that the listener dismissed. */
  dismissed: Milestone | null;
}

/** The state after a tap on the cover: the tap dismisses the milestone, or shows the last one again. */
export function afterTap(
  { current, dismissed }: MilestoneState,
  history: readonly Milestone[],
): MilestoneState {
  return current
    ? { current: null, dismissed: current }
    : { current: dismissed ?? history.at(-1) ?? null, dismissed };
}
