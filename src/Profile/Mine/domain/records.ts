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
  /** New likes, reviews and subscribers of all of them. */
  albumListNewSum?: number;
  /** The offer to open a podcast. Any `podcastRegStatus` but 0 means that an application is under review. */
  podcast?: { name?: string; scheme?: string; desc?: string; podcastRegStatus?: number } | null;
  subscriptionInfo?: { buttonText?: string; desc?: string } | null;
  activities?: (Activity | null)[] | null;
  totalFollowingCount?: number;
  totalFollowerCount?: number;
  totalMvFriendCount?: number;
}

/** The same record with ids in place of the user and the albums. This is what is stored. */
export interface NormalizedMineInfo extends Omit<MineInfo, 'userInfo' | 'albumListInfo'> {
  userInfo?: Id;
  albumListInfo?: { albumInfo?: Id; albumInfoExtra?: Id }[];
}

export interface MemberInfo {
  isMember?: Flag;
  /** The end of the membership, in seconds since the epoch. */
  localEndTime?: number;
  isAutoRenewable?: Flag;
  /** Hundredths of a yuan for one period. */
  subscriptionPrice?: number;
  /** Months. */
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
  /** Belongs to the first activity. */
  timeWalletRedPoint?: Flag;
  /** The relation tab that the follow card opens while it has its red point. */
  followJumpTab?: number;
  activitiesRedPoint?: { activityId?: Id }[];
}

export interface Features {
  featureDisableApplyPodcast: boolean;
  /** When it is not empty, the offer to open a podcast leads to the creator's home. */
  featurePodcastProfileAuthorVid: string;
}
