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
  /** The topic's items in display order. */
  contents?: List<{ id?: string; type?: ContentType }>;
  /** Of a related person: above 0 for a user, else the person has a topic of their own. */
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
  /** The topic's albums, those of its tracks, and those on the covers of related topics. */
  albumList?: List<recommendItem>;
  trackList?: List<TrackEntry>;
  characterTopicRelation?: List<RelatedPerson>;
  otherTopicRelation?: List<{ topicInfo?: TopicInfo | null }>;
  sessionId?: string;
}

/** An answer with ids in place of its user and its albums. */
export interface StoredTopic extends Omit<SingleTopic, 'userInfo' | 'albumList'> {
  userInfo?: Id | null;
  albumList?: List<{ albumInfo?: Id; albumInfoExtra?: Id }>;
  topicVer?: number;
}
