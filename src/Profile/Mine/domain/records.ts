import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo, AlbumInfoExtra, User } from 'src/Common/NativeModelManager/records';

type Flag = boolean | number;

export interface Activity {
  id?: Id;
  name?: string;
  desc?: string;
  icon?: string;
  buttonDesc?: string;
  scheme?: string;
}

/** The answer of "/mine". */
export interface MineInfo {
  userInfo?: User | null;
  /** The viewer's own podcasts. */
  albumListInfo?: { albumInfo?: AlbumInfo | null; albumInfoExtra?: AlbumInfoExtra | null }[];
  /** Number of new likes, reviews and subscribers of all podcasts. */
  albumListNewSum?: number;
  /** The offer to open a podcast. If `podcastRegStatus` is not 0, an application is under review. */
  podcast?: { name?: string; scheme?: string; desc?: string; podcastRegStatus?: number } | null;
  subscriptionInfo?: { buttonText?: string; desc?: string } | null;
  activities?: (Activity | null)[] | null;
  totalFollowingCount?: number;
  totalFollowerCount?: number;
  totalMvFriendCount?: number;
}

/** The record as it is stored, with ids instead of the user and the albums. */
export interface NormalizedMineInfo extends Omit<MineInfo, 'userInfo' | 'albumListInfo'> {
  userInfo?: Id;
  albumListInfo?: { albumInfo?: Id; albumInfoExtra?: Id }[];
}

export interface MemberInfo {
  isMember?: Flag;
  /** End of the membership, in seconds since the epoch. */
  localEndTime?: number;
  isAutoRenewable?: Flag;
  /** Price of a period, in hundredths of a yuan. */
  subscriptionPrice?: number;
  /** Length of a period, in months. */
  subscriptionPeriod?: number;
  /** The membership comes from a trial card. */
  isExperienceMember?: Flag;
  experienceCard?: {
    experienceCardNum?: number;
    hasSendCardNum?: number;
    waitReceiveCardNum?: number;
  } | null;
}

export interface RedPoints {
  followRedPoint?: Flag;
  /** Red point of the first activity. */
  timeWalletRedPoint?: Flag;
  /** The tab of the relation screen that the follow card opens while it has a red point. */
  followJumpTab?: number;
  activitiesRedPoint?: { activityId?: Id }[];
}

export interface Features {
  featureDisableApplyPodcast: boolean;
  /** If not empty, the offer to open a podcast leads to the creator home. */
  featurePodcastProfileAuthorVid: string;
}
