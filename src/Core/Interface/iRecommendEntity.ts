/** Layout of the items in a store section. */
export enum StoreListItemStyle {
  single = 1,
  column2 = 2,
  column3 = 3,
  row = 4,
  tagList = 5,
  category = 6,
}

/** Type of recommendation in a store section. The server also sends numbers that are not listed here. */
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
  /** The section loads its items with a separate request and shows them page by page. */
  kChangeBatch = 0,
  /** The server's answer contains all items, and the section shows all of them. */
  kCheckAll = 1,
}

/** Type of a recommended item. */
export enum AlbumDisplayType {
  /** A track. */
  kProgram = 0,
  kAlbum = 1,
  kUserWelfare = 2,
  kContinueListen = 3,
  kLive = 4,
  kTagProgram = 5,
}
