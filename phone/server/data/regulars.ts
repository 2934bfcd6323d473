// People who have followed one album closely, and so have long timelines.

interface Regular {
  vid: number;
  /** Number of tracks, from the album's first on, whose first comment is theirs. */
  comments: number;
  /** Number of tracks that they liked at once. The phone's own accounts start without likes. */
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

/** Vid of a person who has closed their account. */
export const DEREGISTERED = 1051;
