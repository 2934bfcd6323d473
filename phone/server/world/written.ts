// Texts and photos by users: reviews, and the comments on them.

export interface Photo {
  url: string;
  width: number;
  height: number;
}

export interface ReviewFacts {
  id: string;
  type: number;
  author: number;
  albumId: string;
  trackId?: string;
  text: string;
  /** 100, 60 or 20, or 0 without a rating. */
  score: number;
  pictures: Photo[];
  createTime: number;
  likes: number;
  comments: number;
  /** Position in the list. Entries with a higher rank are nearer the top. */
  rank: number;
  /** Text of the first comment, if the album's author wrote it. */
  authorsAnswer?: string;
}

export interface CommentFacts {
  id: string;
  reviewId: string;
  author: number;
  text: string;
  createTime: number;
  likes: number;
  /** For a reply, the id of the comment above it. */
  parentId?: string;
  replyTo?: number;
}
