// What people are told of others' likes, comments and replies. Every change gets the next version of its receiver's
// inbox, so a phone that names a version can be sent only what has happened since.

import { BOOKS } from '../data/books';
import { findAlbum } from './albumFacts';
import { commentsOf, reviewOfComment } from './comments';
import type { Deeds, NewComment, NewReview } from './deeds';
import { albumReviews, findReview, isReviewId, listeners, trackComments } from './reviewFacts';
import { savedState } from './savedState';
import type { State } from './state';
import { readTrackId, trackIdsOf } from './trackIds';
import { findTrack, trackInfo } from './tracks';
import type { ReviewFacts } from './written';

const OWNER = 1001;
const [LIKE, PLAIN, COMMENT_LIKE, COMMENT, REPLY, OPEN_MIC, UNKNOWN] = [1, 2, 3, 4, 5, 6, 7];

interface Told {
  type: number;
  /** The sender. */
  vid: number;
  content: { title: string; subtitle: string; scheme: string; utm?: string };
  /** Ids of what it is about. Once one of them has been deleted, the notification is marked. */
  about: string[];
}

export interface Notice extends Told {
  notifId: number;
  createTime: number;
  isRead: number;
  /** The versions at which it came, was marked as being about something deleted, and was removed by its receiver. */
  added: number;
  marked?: number;
  removed?: number;
  /** Its target has gone without the inbox having been told. */
  isGone?: boolean;
}

interface Inbox {
  version: number;
  /** Oldest first. */
  notices: Notice[];
}

const reviewLink = (reviewId: string) => `orvia://reviewDetail?reviewId=${reviewId}`;

function trackLiked(state: State, vid: number, trackId: string): Told {
  const { albumId, title } = trackInfo(state, trackId);
  const scheme = `orvia://audioPlayer?albumId=${albumId}&trackId=${trackId}`;
  return { type: LIKE, vid, content: { title: '赞了你的节目', subtitle: title, scheme }, about: [trackId] };
}

function reviewed(state: State, { id, author, text, albumId, trackId }: ReviewFacts): Told {
  const subtitle = trackId ? trackInfo(state, trackId).title : findAlbum(state, albumId).name;
  const content = { title: text ? `评论：${text}` : '点评了你的专辑', subtitle, scheme: reviewLink(id) };
  return { type: COMMENT, vid: author, content, about: [id] };
}

/** Fifty notifications about the owner's own podcasts, newest first. */
function firstTold(state: State): Told[] {
  const { dice } = state;
  const own = state.albums.filter(({ id, reader }) => reader === OWNER && !state.changes.deleted[id]);
  const tracks = own.flatMap((album) => trackIdsOf(state, album).slice(0, 6));
  const reviews = [
    ...own.flatMap((album) => albumReviews(state, album)),
    ...tracks.flatMap((id) => trackComments(state, id)),
  ].filter(({ text, author }) => text && author !== OWNER);

  return Array.from({ length: 50 }, (_, i): Told => {
    const { vid } = dice.pick(`notice/${i}/sender`, listeners(state));
    const review = reviews[i % reviews.length];
    const kind =
      i === 8 ? UNKNOWN : [COMMENT, LIKE, REPLY, OPEN_MIC, COMMENT_LIKE, PLAIN, COMMENT, LIKE][i % 8];
    const told = (sender: number, title: string, subtitle: string, scheme: string): Told => ({
      type: kind,
      vid: sender,
      content: { title, subtitle, scheme, utm: 'utm_source=notification' },
      about: [],
    });
    const album = dice.pick(`notice/${i}/album`, state.first);
    const albumLink = `orvia://playerList?albumId=${album.id}`;
    if (kind === OPEN_MIC) {
      const name = state.person(album.reader)?.name;
      return told(album.reader, `《${album.name}》正在开麦`, `${name}邀请你来围观`, albumLink);
    }
    // The first recommendation is an album; the next ones are the books that have no album yet.
    const book = BOOKS[Math.floor(i / 8) - 1];
    if (kind === PLAIN && book) {
      const bookLink = `orvia://unreleasedAlbumPage?bookId=${book.id}`;
      return told(10000, `《${book.title}》还没有有声版，想听吗？`, book.intro, bookLink);
    }
    if (kind === PLAIN) return told(10000, `为你推荐《${album.name}》`, album.intro, albumLink);
    if (kind === UNKNOWN) return told(10000, '你获得了一枚勋章', '', albumLink);
    if (kind === LIKE || !review) return trackLiked(state, vid, dice.pick(`notice/${i}/track`, tracks));
    if (kind === COMMENT) return reviewed(state, review);
    const answer = '谢谢你来听，下期见[微笑]';
    const title = kind === REPLY ? '回复：一定来，已经定好闹钟了[大笑]' : '赞了你的评论';
    return { ...told(review.author, title, answer, reviewLink(review.id)), about: [review.id] };
  });
}

const UNREAD = 7;
const [MARKED, GONE] = [10, 6];

const inboxes = savedState('inboxes', (state): Record<number, Inbox> => {
  const notices = firstTold(state).map(
    (told, i): Notice => ({
      ...told,
      notifId: 50 - i,
      createTime: state.now() - (4 + i * i * 19) * 60,
      isRead: Number(i >= UNREAD),
      added: 1,
      ...(i === MARKED && { marked: 1 }),
      ...(i === GONE && { isGone: true }),
    }),
  );
  return { [OWNER]: { version: 1, notices: notices.reverse() } };
});

/** Somebody's inbox, with the notifications marked whose subject has been deleted since it was last looked at. */
export function inboxOf(state: State, vid: number): Inbox {
  inboxes(state)[vid] ??= { version: 1, notices: [] };
  const inbox = inboxes(state)[vid];
  for (const notice of inbox.notices) {
    if (!notice.marked && notice.about.some((id) => state.changes.deleted[id]))
      notice.marked = ++inbox.version;
  }
  return inbox;
}

function tell(state: State, receiver: number, told: Told): void {
  if (receiver === told.vid) return;
  const inbox = inboxOf(state, receiver);
  const notifId = inbox.notices.length + 1;
  inbox.notices.push({ ...told, notifId, createTime: state.now(), isRead: 0, added: ++inbox.version });
}

function tellOfLike(state: State, vid: number, id: string): void {
  if (readTrackId(id)) {
    tell(state, findTrack(state, id).album.reader, trackLiked(state, vid, id));
    return;
  }
  const review = isReviewId(id) ? findReview(state, id) : reviewOfComment(state, id);
  const liked =
    review?.id === id ? review : review && commentsOf(state, review).find((other) => other.id === id);
  if (!review || !liked) return;
  const [type, title] = liked === review ? [LIKE, '赞了你的想法'] : [COMMENT_LIKE, '赞了你的评论'];
  const content = { title, subtitle: liked.text, scheme: reviewLink(review.id) };
  tell(state, liked.author, { type, vid, content, about: [review.id, id] });
}

/** The plain deeds, each followed by a notification for whom it concerns. */
export const notifyingDeeds = (state: State, plain: Deeds) => ({
  like(viewer: number, id: string, isLike: boolean): void {
    const wasLiked = state.changes.likes[id]?.[viewer] !== undefined;
    plain.like(viewer, id, isLike);
    if (isLike && !wasLiked) tellOfLike(state, viewer, id);
  },

  addReview(viewer: number, review: NewReview): string {
    const id = plain.addReview(viewer, review);
    tell(state, findAlbum(state, review.albumId).reader, reviewed(state, findReview(state, id)));
    return id;
  },

  addComment(viewer: number, comment: NewComment): string {
    const id = plain.addComment(viewer, comment);
    const review = findReview(state, comment.reviewId);
    const answered = commentsOf(state, review).find((other) => other.id === comment.toCommentId);
    const { author, text } = answered ?? review;
    const title = `${answered ? '回复' : '评论'}：${comment.text}`;
    const content = { title, subtitle: text, scheme: reviewLink(review.id) };
    tell(state, author, { type: answered ? REPLY : COMMENT, vid: viewer, content, about: [review.id, id] });
    return id;
  },

  unreadNotifications: (viewer: number) =>
    inboxOf(state, viewer).notices.filter(({ isRead, removed }) => !isRead && !removed).length,
});
