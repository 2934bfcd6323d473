export enum AlbumType {
  Unknown = -1,
  Normal = 0,
  /** Read by text-to-speech. */
  TTS = 1,
  Combine = 2,
}

/** Programme type of a top list. */
export enum IAlbumProgramType {
  SOARING = 'soaring',
  NEW = 'new',
  HOT = 'hot',
  HOT_MALE = 'hot_male',
  HOT_FEMALE = 'hot_female',
  UPDATE = 'update',
  PODCAST = 'podcast',
  NORMAL = 'normal',
}

/** Whether a top list contains albums or tracks. */
export enum ItemDataType {
  album = 0,
  track = 1,
}

export enum TrackListType {
  Default = 0,
  FM = 1,
}
