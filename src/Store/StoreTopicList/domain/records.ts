import type { Id } from 'src/Common/hostRecords';
import type { TrackEntry, User } from 'src/Common/NativeModelManager/records';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { TopicInfo as TopicCardInfo } from 'src/Core/TopicCard/coverAlbums';

type List<Entry> = (Entry | null)[] | null;

export enum ContentType {
  album = 1,
  track = 2,
}

export enum QuestionStatus {
  none = 0,
  notStarted = 1,
  started = 2,
  answered = 3,
}

export interface TopicInfo extends TopicCardInfo {
  description?: string;
  icon?: string;
  contentCount?: number;
  questionStatus?: QuestionStatus;
  /** The topic's albums and tracks in display order. */
  contents?: List<{ id?: string; type?: ContentType }>;
  /** Only for a related person: greater than 0 for a user. Other persons have a topic of their own. */
  vid?: number;
  albumCount?: number;
}

export interface RelatedPerson {
  topicInfo?: TopicInfo | null;
  topicInfoExtra?: { followingCnt?: number } | null;
}

export interface SingleTopic {
  topicInfo?: TopicInfo | null;
  userInfo?: User | null;
  /** The topic's albums, the albums of its tracks, and the albums on the cards of related topics. */
  albumList?: List<recommendItem>;
  trackList?: List<TrackEntry>;
  characterTopicRelation?: List<RelatedPerson>;
  otherTopicRelation?: List<{ topicInfo?: TopicInfo | null }>;
  sessionId?: string;
}

/** A topic with ids instead of the user and album records. */
export interface StoredTopic extends Omit<SingleTopic, 'userInfo' | 'albumList'> {
  userInfo?: Id | null;
  albumList?: List<{ albumInfo?: Id; albumInfoExtra?: Id }>;
  topicVer?: number;
}
