// People who have followed an album closely, so that their timelines are long.

interface Regular {
  vid: number;
  /** They wrote the first comment under each of so many tracks, from the album's first on. */
  comments: number;
  /** They liked so many tracks in one go. The phone's own accounts like nothing at first. */
  likes?: number;
}

/** By album id. */
export const REGULARS: Record<string, Regular> = {
  a1: { vid: 1058, comments: 18, likes: 4 },
  a8: { vid: 1041, comments: 16, likes: 5 },
  a9: { vid: 1041, comments: 2 },
  a76: { vid: 1001, comments: 5 },
  a7: { vid: 1002, comments: 4 },
  a102: { vid: 1002, comments: 1 },
};

/** Has closed their account. */
export const DEREGISTERED = 1051;
