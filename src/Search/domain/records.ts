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

/** One hit, or one matching subscription. Its kind follows from the fields that are present. */
export interface SearchResultRecord {
  albumInfo?: SearchAlbumInfo | null;
  trackInfo?: TrackInfo | null;
  userInfo?: User | null;
  userInfoExtra?: { authorScheme?: string; utm?: string } | null;
  tagInfo?: TagInfo | null;
  topicInfo?: SearchTopicInfo | null;
  trackListInfo?: { tracklistId?: string; name?: string } | null;
  /** A list of albums; for the card of a track list, the one album whose cover it shows. */
  attachAlbumInfo?: List<SearchResultRecord> | SearchAlbumInfo;
  attachTrackInfo?: List<SearchResultRecord & { title?: string }>;
  attachTagInfo?: List<SearchResultRecord>;
  /** The tab that the hit belongs to, and how many hits that tab has. */
  scope?: number;
  scopeCount?: number;
  /** The text and the link of the footer, for scopes 10 and 11. */
  scopeTips?: string;
  scopeScheme?: string;
  /** The position in the server's list: the paging cursor, and the index in reports. */
  searchIdx?: number;
  listenCount?: number;
  albumCount?: number;
  totalListeningCount?: number;
  desc?: string;
  resultTag?: string;
  resultTagTintColor?: string;
  /** 1, the default, allows the line about the rights holder. */
  showCpPublisher?: number;
  /** Opened in place of the player. */
  itemScheme?: string;
  /** Of a topic: the content that matched the keyword. */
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
  /** The albums of the page's track hits. */
  albums?: List<SearchResultRecord>;
  tabs?: List<SearchScopeTab>;
  sessionId?: string;
  /** Only in the substitute for a failed request. */
  keyword?: string;
}

export type SearchStatus = 'searching' | 'idle' | 'fail';

/** Album records by album id. */
export type AlbumMap = Record<string, SearchResultRecord | undefined>;

/** One result tab. */
export interface SearchScopeState {
  albums: AlbumMap;
  isLoadingMore: boolean;
  /** Of the tab's latest search. Answers for another keyword are discarded. */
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
  /** Of the latest initiating search: one that was typed or submitted, not started by choosing a tab. */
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
