/** How a store section lays out its items. */
export enum StoreListItemStyle {
  single = 1,
  column2 = 2,
  column3 = 3,
  row = 4,
  tagList = 5,
  category = 6,
}

/** The recommendation kind of a store section. The server also sends numbers that have no member here. */
export enum AlbumRecType {
  kAllExplore = 0,
  kAllPublic = 1,
  kAllNovel = 2,
  kAllPodcast = 3,
  kAllPlayer = 4,
  kTag = 5,
  kSimAlbum = 6,
  kProgramRec = 7,
  kCompilation = 8,
  kAlbumRec = 9,
  kSoaring = 10,
  kNew = 11,
  kHot = 12,
  kUpdate = 13,
  kTagRankList = 14,
  kAuthorRankList = 15,
  kContinueListen = 16,
  kWelfare = 17,
  kSimTrack = 22,
  kDailySelect = 23,
  kNearBy = 24,
  kMainAlbumRec = 28,
  kMultiTagTrackRec = 29,
}

export enum WebProtoType {
  /** The items come from a request of their own and are shown one batch at a time. */
  kChangeBatch = 0,
  /** The section carries its items and shows them all. */
  kCheckAll = 1,
}

/** What a recommended programme item is. */
export enum AlbumDisplayType {
  /** A track. */
  kProgram = 0,
  kAlbum = 1,
  kUserWelfare = 2,
  kContinueListen = 3,
  kLive = 4,
  kTagProgram = 5,
}
