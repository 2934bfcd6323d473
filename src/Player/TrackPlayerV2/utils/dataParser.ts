import PayTypeParser from 'src/Core/PayTypeParser';

export enum CanPlayStatus {
  /** The track is not known yet. */
  Unknown = 0,
  CanPlay = 1,
  /** The free listening time is used up. */
  RestrictedByTimeLimit = 2,
  RestrictedByMember = 3,
}

export interface PlayRights {
  /** The track's pay type. */
  payType?: number;
  isMember?: boolean;
  /** Remaining free listening time in seconds. Undefined until the host has reported it. */
  remainSeconds?: number;
  /** The viewer has bought the track. */
  isPaid?: boolean;
  /** The viewer is the album's author. */
  isAuthor?: boolean;
}

export function getCanPlayStatus({
  payType = 0,
  isMember,
  remainSeconds,
  isPaid,
  isAuthor,
}: PlayRights): CanPlayStatus {
  if (isMember || isPaid || isAuthor) {
    return CanPlayStatus.CanPlay;
  }
  if (PayTypeParser.isMemberOnly(payType) && !PayTypeParser.isFreeTrial(payType)) {
    return CanPlayStatus.RestrictedByMember;
  }
  return remainSeconds !== undefined && remainSeconds <= 0
    ? CanPlayStatus.RestrictedByTimeLimit
    : CanPlayStatus.CanPlay;
}

/** Formats as minutes and seconds, even from an hour on. */
export function formatPlayTime(seconds: number): string {
  return [seconds / 60, seconds % 60].map((part) => String(Math.floor(part) || 0).padStart(2, '0')).join(':');
}
