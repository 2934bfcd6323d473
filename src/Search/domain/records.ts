import type { AlbumInfo, TrackEntry, TrackInfo, User } from 'src/Common/NativeModelManager/records';

type List<Entry> = (Entry | null)[] | null;

export interface SearchAlbumInfo extends AlbumInfo {
  /** 1: the author is a publisher that holds the rights. */
  isCpPublisher?: boolean | number;
  authorCompilationAlbumId?: string;
  firstTrackTitle?: string;
}

export interface TagInfo {
  tagId?: string;
  tagName?: string;
  tagType?: number | string;
  albumCount?: number;
  scheme?: string;
}

interface SearchTopicInfo {
  topicId?: string;
  title?: string;
  name?: string;
  totalListen?: number;
  contentCount?: number;
  contents?: List<{ id?: string; type?: number }>;
  albumList?: List<SearchResultRecord>;
  trackList?: List<TrackEntry>;
}

/** One result, or one matching subscription. Which fields are present decides its type. */
export interface SearchResultRecord {
  albumInfo?: SearchAlbumInfo | null;
  trackInfo?: TrackInfo | null;
  userInfo?: User | null;
  userInfoExtra?: { authorScheme?: string; utm?: string } | null;
  tagInfo?: TagInfo | null;
  topicInfo?: SearchTopicInfo | null;
  trackListInfo?: { tracklistId?: string; name?: string } | null;
  /** A list of albums. For a track list it is a single album, whose cover is shown. */
  attachAlbumInfo?: List<SearchResultRecord> | SearchAlbumInfo;
  attachTrackInfo?: List<SearchResultRecord & { title?: string }>;
  attachTagInfo?: List<SearchResultRecord>;
  /** The tab that contains more results like this one, and how many. */
  scope?: number;
  scopeCount?: number;
  /** Text and link of the footer, for `Scope.lists` and `Scope.linked`. */
  scopeTips?: string;
  scopeScheme?: string;
  /** Position in the server's list. Used as the cursor of the next page and as the index in reports. */
  searchIdx?: number;
  listenCount?: number;
  albumCount?: number;
  totalListeningCount?: number;
  desc?: string;
  resultTag?: string;
  resultTagTintColor?: string;
  /** 1 (the default): the rights holder is shown. */
  showCpPublisher?: number;
  /** Link that a tap opens instead of the player. */
  itemScheme?: string;
  /** For a topic: the name of its content that matches the keyword. */
  hasKeyword?: string;
  hints?: string;
  utm?: string;
}

export interface SearchScopeTab {
  name?: string;
  scope: number;
}

export interface SearchAnswer {
  results?: List<SearchResultRecord>;
  relatedResults?: List<SearchResultRecord>;
  hasMore?: boolean;
  segWords?: List<string>;
  /** The albums of the tracks in `results`. */
  albums?: List<SearchResultRecord>;
  tabs?: List<SearchScopeTab>;
  sessionId?: string;
  /** True if the request has failed, and matching subscriptions are shown instead. */
  isSubstitute?: boolean;
  /** Only present in a substitute. */
  keyword?: string;
}

export type SearchStatus = 'searching' | 'idle' | 'fail';

/** Album records by album id. */
export type AlbumMap = Record<string, SearchResultRecord | undefined>;

/** The state of one result tab. */
export interface SearchScopeState {
  albums: AlbumMap;
  isLoadingMore: boolean;
  /** Keyword of the tab's latest search. Answers for another keyword are ignored. */
  keyword: string;
  lastSearchItem?: SearchResultRecord;
  searchResult?: SearchAnswer;
  segWords: string[];
  searchStatus: SearchStatus;
  searchSubscribeResult?: SearchResultRecord[];
}

export interface HotSearch {
  title?: string;
  albumInfo?: AlbumInfo | null;
  scheme?: string;
  hint?: string;
}

export interface ExploreFeature {
  exploreVersion?: number;
}

export interface SearchState {
  subscribeAlbums: { albums?: List<SearchResultRecord> };
  /** Keyword of the latest search that was typed or submitted. Selecting a tab does not change it. */
  keyword: string;
  scope: number;
  sessionId: string;
  scopes: SearchScopeTab[];
  scopeStates: Record<number, SearchScopeState | undefined>;
  /** Newest first. */
  historyKeywords: string[];
  exploreFeature: ExploreFeature;
  recommendTagList: HotSearch[];
}
