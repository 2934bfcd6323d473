// What a listener reaches with a play list, as the server tells it, and when the player shows it.

export enum MilestoneType {
  Progress = 'progress',
  /** A gift for sharing; everything else is a mark that was reached. */
  Reflow = 'reflow',
  TrackCount = 'trackCount',
  Duration = 'duration',
  None = 'none',
}

/** On what occasion the server is asked. */
export enum MilestoneScene {
  Play = 'play',
  Next = 'next',
  Prev = 'prev',
  Stop = 'stop',
  Catalog = 'catalog',
}

/** Kept and sent back whole; these are the fields that the player reads. */
export interface Milestone {
  type?: MilestoneType;
  /** Percent of the play list. */
  progress?: number;
  trackCount?: number;
  /** Hours. */
  duration?: number;
  giftId?: string;
  /** The gift has been claimed. */
  received?: boolean | number;
}

/** The value by which two milestones of a type differ; null for a gift. */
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

/** Only what was shown last counts: a mark that comes back after another one is shown again. */
export function isNewMilestone(answer: Milestone, history: readonly Milestone[]): boolean {
  const last = history.at(-1);
  return !last || last.type !== answer.type || reached(last) !== reached(answer);
}

/** The name in reports. */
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
  /** Null while the cover shows. */
  current: Milestone | null;
  /** The last milestone that the listener dismissed. */
  dismissed: Milestone | null;
}

/** A tap on the cover dismisses the milestone, or shows the last one again. */
export function afterTap(
  { current, dismissed }: MilestoneState,
  history: readonly Milestone[],
): MilestoneState {
  return current
    ? { current: null, dismissed: current }
    : { current: dismissed ?? history.at(-1) ?? null, dismissed };
}
