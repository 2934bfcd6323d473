// Notifications about likes, comments and replies. Every change increases the version of the receiver's
// inbox, so a phone can request only the changes after the version that it has.

import { BOOKS } from '../data/books';
import { ownOpinions, remarks } from '../data/opinions';
import { SERVICE_ACCOUNT } from '../data/people';
import type { NewComment, NewReview, WorldActions } from './actions';
import { findAlbum } from './albumFacts';
import { albumComments } from './audience';
import { commentsOf, reviewOfComment } from './comments';
import { DAY } from './days';
import { ACCOUNTS, hasPast } from './people';
import { albumReviews, findReview, isReviewId, listeners } from './reviewFacts';
import { liveAlbums } from './rooms';
import { savedState } from './savedState';
import type { State } from './state';
import { readTrackId } from './trackIds';
import { albumLikes } from './trackLikes';
import { findTrack, trackInfo } from './tracks';
import type { CommentFacts, ReviewFacts } from './written';

const SERVICE = SERVICE_ACCOUNT.vid;
/** Maximum number of each type of notification in the initial inbox. */
const MOST_OF_A_KIND = 12;
const [LIKE, PLAIN, COMMENT_LIKE, COMMENT, REPLY, OPEN_MIC, UNKNOWN] = [1, 2, 3, 4, 5, 6, 7];

interface NoticeFacts {
  type: number;
  /** Vid of the sender. */
  vid: number;
  content: { title: string; subtitle: string; scheme: string; utm?: string };
  /**
   * Ids of the review, comment or album in question. If one of them is deleted, the notification is marked.
   */
  about: string[];
}

export interface Notice extends NoticeFacts {
  notifId: number;
  createTime: number;
  isRead: number;
  /** Versions at which it was added, marked because its subject was deleted, and removed by its receiver. */
  added: number;
  marked?: number;
  removed?: number;
  /** The subject has been deleted, but the notification is not marked yet. */
  isGone?: boolean;
}

interface Inbox {
  version: number;
  /** Oldest first. */
  notices: Notice[];
}

const reviewLink = (reviewId: string) => `orvia://reviewDetail?reviewId=${reviewId}`;

/** Opens the review at one of its comments. */
const commentLink = ({ reviewId, id, parentId }: CommentFacts) =>
  `${reviewLink(reviewId)}&targetCommentId=${id}${parentId ? `&targetParentCommentId=${parentId}` : ''}`;

function trackLiked(state: State, vid: number, trackId: string): NoticeFacts {
  const { albumId, title } = trackInfo(state, trackId);
  const scheme = `orvia://audioPlayer?albumId=${albumId}&trackId=${trackId}`;
  return { type: LIKE, vid, content: { title: '赞了你的节目', subtitle: title, scheme }, about: [trackId] };
}

function reviewed(state: State, { id, author, text, albumId, trackId }: ReviewFacts): NoticeFacts {
  const subtitle = trackId ? trackInfo(state, trackId).title : findAlbum(state, albumId).name;
  const content = { title: text ? `评论：${text}` : '点评了你的专辑', subtitle, scheme: reviewLink(id) };
  return { type: COMMENT, vid: author, content, about: [id] };
}

/** `answered` is the comment that this one replies to. Undefined for a comment on the review itself. */
function commented(review: ReviewFacts, comment: CommentFacts, answered?: CommentFacts): NoticeFacts {
  const { id, author, text } = comment;
  const title = `${answered ? '回复' : '评论'}：${text}`;
  const content = { title, subtitle: (answered ?? review).text, scheme: commentLink(comment) };
  return { type: answered ? REPLY : COMMENT, vid: author, content, about: [review.id, id] };
}

/** `liked` is the review, or a comment on it. */
function opinionLiked(vid: number, review: ReviewFacts, liked: ReviewFacts | CommentFacts): NoticeFacts {
  const [type, title, scheme] =
    'reviewId' in liked
      ? [COMMENT_LIKE, '赞了你的评论', commentLink(liked)]
      : [LIKE, '赞了你的想法', reviewLink(review.id)];
  const content = { title, subtitle: liked.text, scheme };
  return { type, vid, content, about: [review.id, liked.id] };
}

type Past = NoticeFacts & { createTime: number };

const latestFirst = (notices: Past[]) => notices.sort((one, other) => other.createTime - one.createTime);

/** Initial notifications: comments on the receiver's podcasts, replies to their own texts, and likes. */
function pastOpinions(state: State, receiver: number): Past[] {
  const { dice, start, albums } = state;
  const { deleted } = state.changes;
  const own = albums.filter(({ id, reader }) => reader === receiver && !deleted[id]);
  const onTracks = own.flatMap((album) => albumComments(state, album));
  const reviews = [...own.flatMap((album) => albumReviews(state, album)), ...onTracks].filter(
    ({ author, text }) => text && author !== receiver,
  );
  const elsewhere = albums
    .filter(({ id }) => ownOpinions(id).some(({ vid }) => vid === receiver))
    .flatMap((album) => albumReviews(state, album).filter(({ author }) => author === receiver));

  const [answers, likes]: Past[][] = [[], []];
  for (const review of [...onTracks, ...elsewhere]) {
    const comments = commentsOf(state, review);
    for (const comment of comments) {
      const { id, author, parentId, replyTo, createTime } = comment;
      if (author === receiver && comment.likes > 0) {
        const { vid } = dice.pick(`${id}/liker`, listeners(state));
        const time = Math.round(createTime + (start - createTime) * dice.share(`${id}/liked`));
        likes.push({ ...opinionLiked(vid, review, comment), createTime: time });
      } else if (author !== receiver && (replyTo ?? review.author) === receiver) {
        const answered = comments.find((other) => other.id === parentId);
        answers.push({ ...commented(review, comment, answered), createTime });
      }
    }
  }
  return [
    reviews.map((review) => ({ ...reviewed(state, review), createTime: review.createTime })),
    own
      .flatMap((album) => albumLikes(state, album))
      .map(({ vid, trackId, time }) => ({ ...trackLiked(state, vid, trackId), createTime: time })),
    answers,
    likes,
  ].flatMap((notices) =>
    // Later events are added one by one, when they happen.
    latestFirst(notices.filter(({ createTime }) => createTime <= start)).slice(0, MOST_OF_A_KIND),
  );
}

/**
 * Initial notifications from the app itself: open recording rooms, an album, books without an album, and a
 * type that this version of the app does not know.
 */
function pastNews(state: State, receiver: number): Past[] {
  const { dice, start, first } = state;
  const daysAgo = (days: number) => start - Math.round(days * DAY);
  const appNotice = (
    type: number,
    vid: number,
    title: string,
    subtitle: string,
    link: string,
    createTime: number,
  ) => ({
    type,
    vid,
    content: { title, subtitle, scheme: link, utm: 'utm_source=notification' },
    about: [],
    createTime,
  });
  const albumLink = (id: string) => `orvia://playerList?albumId=${id}`;
  const album = dice.pick('notice/album', first);
  return [
    ...liveAlbums(state)
      .filter(({ album }) => album.reader !== receiver)
      .map(({ album: { name, reader }, room }) =>
        appNotice(
          OPEN_MIC,
          reader,
          `《${name}》正在开麦`,
          `${state.person(reader)?.name}邀请你来围观`,
          `orvia://liveRoom?roomId=${room.roomid}`,
          room.create_time,
        ),
      ),
    appNotice(PLAIN, SERVICE, `为你推荐《${album.name}》`, album.intro, albumLink(album.id), daysAgo(0.45)),
    ...BOOKS.map(({ id, title, intro }, i) =>
      appNotice(
        PLAIN,
        SERVICE,
        `《${title}》还没有有声版，想听吗？`,
        intro,
        `orvia://unreleasedAlbumPage?bookId=${id}`,
        daysAgo(3.3 + 4 * i),
      ),
    ),
    appNotice(UNKNOWN, SERVICE, '你获得了一枚勋章', '', '', daysAgo(0.55)),
  ];
}

/** A comment on the receiver's podcast that its author has deleted since. */
function deletedComment(state: State, receiver: number, number: number, createTime: number): Past {
  const { vid } = state.dice.pick(`notice/gone/${number}`, listeners(state));
  const { id, name } = state.albums.find(({ reader }) => reader === receiver) ?? state.first[0];
  const content = {
    title: `评论：${remarks('track')[number]}`,
    subtitle: name,
    scheme: `orvia://playerList?albumId=${id}`,
  };
  return { type: COMMENT, vid, content, about: [], createTime };
}

const UNREAD = 7;
/**
 * Positions of two notifications about a deleted comment. The first one is not marked yet, so the receiver
 * finds out by a tap.
 */
const [GONE, MARKED] = [6, 10];

const inboxes = savedState('inboxes', (): Record<number, Inbox> => ({}));

/** The inbox when the world was created. Only the phone's accounts can read theirs, so others start empty. */
function firstInbox(state: State, vid: number): Inbox {
  if (!ACCOUNTS.includes(vid) || !hasPast(state, vid)) {
    return { version: 1, notices: [] };
  }
  const pastNotices = latestFirst([...pastOpinions(state, vid), ...pastNews(state, vid)]);
  for (const [number, place] of [GONE, MARKED].entries()) {
    pastNotices.splice(place, 0, deletedComment(state, vid, number, pastNotices[place].createTime));
  }
  const notices = pastNotices.map(
    (past, i): Notice => ({
      ...past,
      notifId: pastNotices.length - i,
      isRead: Number(i >= UNREAD),
      added: 1,
      ...(i === MARKED && { marked: 1 }),
      ...(i === GONE && { isGone: true }),
    }),
  );
  return { version: 1, notices: notices.reverse() };
}

/** Returns a user's inbox, after marking the notifications whose subject has been deleted. */
export function inboxOf(state: State, vid: number): Inbox {
  inboxes(state)[vid] ??= firstInbox(state, vid);
  const inbox = inboxes(state)[vid];
  for (const notice of inbox.notices) {
    if (!notice.marked && notice.about.some((id) => state.changes.deleted[id])) {
      notice.marked = ++inbox.version;
    }
  }
  return inbox;
}

function notify(state: State, receiver: number, facts: NoticeFacts): void {
  if (receiver === facts.vid) {
    return;
  }
  const inbox = inboxOf(state, receiver);
  const notifId = inbox.notices.length + 1;
  inbox.notices.push({ ...facts, notifId, createTime: state.now(), isRead: 0, added: ++inbox.version });
}

function notifyOfLike(state: State, vid: number, id: string): void {
  if (readTrackId(id)) {
    notify(state, findTrack(state, id).album.reader, trackLiked(state, vid, id));
    return;
  }
  const review = isReviewId(id) ? findReview(state, id) : reviewOfComment(state, id);
  const liked =
    review?.id === id ? review : review && commentsOf(state, review).find((other) => other.id === id);
  if (!review || !liked) {
    return;
  }
  notify(state, liked.author, opinionLiked(vid, review, liked));
}

/** The actions that notify another user. */
export const notifyingActions = (state: State, plain: WorldActions) => ({
  like(viewer: number, id: string, isLike: boolean): void {
    const wasLiked = state.changes.likes[id]?.[viewer] !== undefined;
    plain.like(viewer, id, isLike);
    if (isLike && !wasLiked) {
      notifyOfLike(state, viewer, id);
    }
  },

  addReview(viewer: number, review: NewReview): string {
    const id = plain.addReview(viewer, review);
    notify(state, findAlbum(state, review.albumId).reader, reviewed(state, findReview(state, id)));
    return id;
  },

  addComment(viewer: number, comment: NewComment): string {
    const id = plain.addComment(viewer, comment);
    const review = findReview(state, comment.reviewId);
    const all = commentsOf(state, review);
    const answered = all.find((other) => other.id === comment.toCommentId);
    const written = all.find((other) => other.id === id);
    if (written) {
      notify(state, (answered ?? review).author, commented(review, written, answered));
    }
    return id;
  },

  unreadNotifications: (viewer: number) =>
    inboxOf(state, viewer).notices.filter(({ isRead, removed }) => !isRead && !removed).length,
});
