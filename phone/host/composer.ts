// The host's input for comments and reviews. A new text is shown at once under a local id, and
// "SendStateChange" events report how sending it goes.

import type { Id } from 'src/Common/hostRecords';
import type { Server } from '../server';
import type { Channel } from './channel';
import type { Clock } from './clock';
import type { Entity, EntityStore } from './entityStore';
import { renewFigures } from './opinions';
import type { ServerConnection } from './serverConnection';
import type { HostSurface } from './surface';
import type { PromptForText } from './textPrompt';

const CREATED = -1;
const SENT = 0;
const SENDING = 2;
const FAILED = 3;

const ALBUM_RATING = 7;

/** Score of a review for each rating level in a link: 1 good, 2 fair, 3 poor. */
const SCORES: Record<string, number> = { 1: 100, 2: 60, 3: 20 };

/** What a new comment is about, as the screen that opens the input says. */
export interface CommentTarget {
  albumId?: Id;
  trackId?: Id;
  reviewType?: number;
  /** Local ids of the review and the comment that are replied to. */
  toReviewId?: Id;
  toCommentId?: Id;
  toChatSessionVid?: Id;
}

interface Dependencies {
  entities: EntityStore;
  server: Server;
  connection: ServerConnection;
  channel: Channel;
  surface: HostSurface;
  promptForText: PromptForText;
  clock: Clock;
  viewer(): number;
  profile(): Entity;
  /** Returns true if the viewer is a guest, who has then been asked to log in. */
  promptGuestLogin(): boolean;
}

const idOrNone = (id: Id | undefined) => (id === undefined || id === '' ? undefined : String(id));

export class Composer {
  constructor(private readonly deps: Dependencies) {}

  async write(target: CommentTarget): Promise<void> {
    if (this.deps.promptGuestLogin()) {
      return;
    }
    const { albumId, trackId, toReviewId, toCommentId } = target;
    const author = this.answeredAuthor(target);
    await this.deps.promptForText({
      subject: ['comment', toCommentId || toReviewId || trackId || albumId].join('/'),
      hint: author ? `回复 ${author.name}` : '写下你的想法',
      send: (text) => (idOrNone(toReviewId) ? this.comment(target, text) : this.review(target, text)),
    });
  }

  /** Asks for the text of a rating, which may be empty, and sends both. */
  async rate({ albumId, ratingLevel }: { albumId: string; ratingLevel?: string }): Promise<void> {
    if (this.deps.promptGuestLogin()) {
      return;
    }
    await this.deps.promptForText({
      subject: `rating/${albumId}`,
      hint: '说说你的理由（选填）',
      text: this.earlierRating(albumId),
      mayBeEmpty: true,
      send: (text) =>
        this.review({ albumId, reviewType: ALBUM_RATING }, text, SCORES[ratingLevel ?? ''] ?? SCORES[1]),
    });
  }

  /** Returns the text of the viewer's current rating, which the new one replaces. */
  private earlierRating(albumId: string): string | undefined {
    const { server, viewer } = this.deps;
    const [reviewId] = server.world.ratingsBy(viewer(), albumId);
    const rating =
      reviewId && (server.world.entity('review', reviewId, viewer()) as { review: Entity }).review;
    return rating ? (rating.content as { text?: string }).text : undefined;
  }

  /** Returns the author of the comment or review that is replied to. */
  private answeredAuthor({ toReviewId, toCommentId }: CommentTarget): Entity | undefined {
    const { entities } = this.deps;
    const comment = entities.get('comment', idOrNone(toCommentId) ?? '');
    const review = entities.get('review', idOrNone(toReviewId) ?? '')?.review as Entity | undefined;
    return (comment ?? review)?.author as Entity | undefined;
  }

  private comment({ toReviewId = '', toCommentId, albumId, trackId }: CommentTarget, text: string) {
    const { entities, server, viewer } = this.deps;
    const reviewId = entities.remoteId('review', toReviewId) ?? String(toReviewId);
    const answered = idOrNone(toCommentId);
    const record = {
      ...this.begun(text),
      reviewId,
      localReviewId: String(toReviewId),
      ...(answered && { localToCommentId: answered, replyUser: entities.get('comment', answered)?.author }),
      likesCount: 0,
      isLike: false,
      subComments: [],
      subCommentsCount: 0,
    };
    return this.send('comment', record, { albumId, trackId }, () => {
      const commentId = server.world.addComment(viewer(), {
        reviewId,
        text,
        toCommentId: answered && entities.remoteId('comment', answered),
      });
      entities.update('review', toReviewId, ({ reviewComment }) => {
        const comments = (reviewComment ?? {}) as Entity;
        return { reviewComment: { ...comments, commentsCount: (Number(comments.commentsCount) || 0) + 1 } };
      });
      const { parentId } = server.world.threadOf(commentId);
      if (parentId) {
        entities.update('comment', parentId, ({ subCommentsCount }) => ({
          subCommentsCount: (Number(subCommentsCount) || 0) + 1,
        }));
      }
      return server.world.entity('comment', commentId, viewer()) as Entity;
    });
  }

  private review({ reviewType = 0, albumId = '', trackId }: CommentTarget, text: string, rating = 0) {
    const { entities, server, viewer } = this.deps;
    const { _localId, isDel, author, createTime, content } = this.begun(text);
    const record = {
      _localId,
      isDel,
      review: {
        reviewType,
        author,
        createTime,
        content: { ...content, rating },
        albumInfo: entities.get('albumInfo', albumId),
        trackInfo: trackId === undefined ? undefined : entities.get('trackInfo', trackId),
      },
      reviewLike: { likes: [], likesCount: 0, isLike: false },
      reviewComment: { comments: [], hotComments: [], topComments: [], commentsCount: 0 },
    };
    return this.send('review', record, { albumId, trackId, reviewType }, () => {
      const earlier = rating ? server.world.ratingsBy(viewer(), String(albumId)) : [];
      const reviewId = server.world.addReview(viewer(), {
        reviewType,
        albumId: String(albumId),
        trackId: idOrNone(trackId),
        text,
        rating,
      });
      // The new rating replaces the viewer's earlier ones.
      entities.remove('review', earlier);
      renewFigures(this.deps, albumId, trackId);
      return server.world.entity('review', reviewId, viewer()) as Entity;
    });
  }

  private begun(text: string) {
    const { entities, clock, profile } = this.deps;
    return {
      _localId: entities.newLocalId(),
      isDel: 0,
      author: profile(),
      createTime: Math.floor(clock.now() / 1000),
      content: { text, pictures: [] },
    };
  }

  private async send(
    type: string,
    record: Entity & { _localId: string },
    about: Entity,
    deliver: () => Entity,
  ): Promise<boolean> {
    const { entities, connection, channel, surface, viewer } = this.deps;
    const { _localId } = record;
    const writer = viewer();
    const sendState = (state: number) =>
      channel.send({ subevent: 'SendStateChange', type, _localId, state, ...about });
    entities.put(type, [record]);
    sendState(CREATED);
    sendState(SENDING);
    try {
      await connection.connectAsViewer();
      entities.put(type, [{ _localId, ...deliver() }]);
      sendState(SENT);
      return true;
    } catch (error) {
      console.warn('[phone] What was written could not be sent.', error);
      if (viewer() !== writer) {
        // The next account's store may have another text under this local id.
        return false;
      }
      sendState(FAILED);
      // Rows do not show a sending state, so a text that stayed in the list would look sent.
      entities.remove(type, [_localId]);
      surface.showTip({ type: 'error', message: '发送失败，请稍后再试' });
      return false;
    }
  }
}
