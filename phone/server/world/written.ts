// What people write: reviews, their photos, and the comments under them.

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
  /** 100, 60 or 20; 0 for none. */
  score: number;
  pictures: Photo[];
  createTime: number;
  likes: number;
  comments: number;
  /** Its place in its list: the larger, the nearer the top. */
  rank: number;
  /** The text of the first comment, when that is by the album's author. */
  authorsAnswer?: string;
}

export interface CommentFacts {
  id: string;
  reviewId: string;
  author: number;
  text: string;
  createTime: number;
  likes: number;
  /** The comment it stands under, for a reply. */
  parentId?: string;
  replyTo?: number;
}
