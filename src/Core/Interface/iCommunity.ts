export enum IReviewType {
  Unknown = 0,
  Normal = 1,
  /** A post. */
  Group = 2,
  TrackComment = 3,
  trackPublish = 4,
  trackLike = 5,
  topicPublish = 6,
  AlbumRating = 7,
}

/** The page from which a review was opened. A link without a source counts as `Normal`. */
export enum IReviewDetailSource {
  Normal = '',
  Club = 'club',
  albumTimeline = 'albumTimeline',
}
