// The phone's own input for comments and reviews. What is written shows at once under a local id; screens follow how it
// is sent by "SendStateChange".

import type { Id } from 'src/Common/hostRecords';
import type { Server } from '../server';
import type { Channel } from './channel';
import type { Clock } from './clock';
import type { Entity, EntityStore } from './entityStore';
import type { Write } from './pen';
import type { HostSurface } from './surface';
import type { Web } from './web';

const CREATED = -1;
const SENT = 0;
const SENDING = 2;
const FAILED = 3;

const ALBUM_RATING = 7;

/** Good, fair and poor, as a link names them, in the scores of reviews. */
const SCORES: Record<string, number> = { 1: 100, 2: 60, 3: 20 };

/** What a screen says about the text it asks for. */
export interface Occasion {
  albumId?: Id;
  trackId?: Id;
  reviewType?: number;
  /** Local ids of what is answered. */
  toReviewId?: Id;
  toCommentId?: Id;
  toChatSessionVid?: Id;
}

interface Parts {
  entities: EntityStore;
  server: Server;
  web: Web;
  channel: Channel;
  surface: HostSurface;
  write: Write;
  clock: Clock;
  viewer(): number;
  profile(): Entity;
  /** True when a guest was asked to log in. */
  asksForLogin(): boolean;
}

const idOrNone = (id: Id | undefined) => (id === undefined || id === '' ? undefined : String(id));

export class Composer {
  constructor(private readonly parts: Parts) {}

  async write(occasion: Occasion): Promise<void> {
    if (this.parts.asksForLogin()) return;
    const { albumId, trackId, toReviewId, toCommentId } = occasion;
    const author = this.answeredAuthor(occasion);
    await this.parts.write({
      subject: ['comment', toCommentId || toReviewId || trackId || albumId].join('/'),
      hint: author ? `回复 ${author.name}` : '写下你的想法',
      send: (text) => (idOrNone(toReviewId) ? this.comment(occasion, text) : this.review(occasion, text)),
    });
  }

  /** Rates an album, with or without words. */
  async rate({ albumId, ratingLevel }: { albumId: string; ratingLevel?: string }): Promise<void> {
    if (this.parts.asksForLogin()) return;
    await this.parts.write({
      subject: `rating/${albumId}`,
      hint: '说说你的理由（选填）',
      mayBeEmpty: true,
      send: (text) =>
        this.review({ albumId, reviewType: ALBUM_RATING }, text, SCORES[ratingLevel ?? ''] ?? SCORES[1]),
    });
  }

  /** Who wrote the comment or the review that is answered. */
  private answeredAuthor({ toReviewId, toCommentId }: Occasion): Entity | undefined {
    const { entities } = this.parts;
    const comment = entities.get('comment', idOrNone(toCommentId) ?? '');
    const review = entities.get('review', idOrNone(toReviewId) ?? '')?.review as Entity | undefined;
    return (comment ?? review)?.author as Entity | undefined;
  }

  private comment({ toReviewId = '', toCommentId, albumId, trackId }: Occasion, text: string) {
    const { entities, server, viewer } = this.parts;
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
        const held = (reviewComment ?? {}) as Entity;
        return { reviewComment: { ...held, commentsCount: (Number(held.commentsCount) || 0) + 1 } };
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

  private review({ reviewType = 0, albumId = '', trackId }: Occasion, text: string, rating = 0) {
    const { entities, server, viewer } = this.parts;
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
      // The new rating has taken their place.
      entities.remove('review', earlier);
      // The album's score or the track's number of comments.
      const [subject, id] =
        trackId === undefined
          ? (['albumInfoExtra', albumId] as const)
          : (['trackInfoExtra', trackId] as const);
      entities.update(subject, id, () => server.world.entity(subject, id, viewer()) as Entity);
      return server.world.entity('review', reviewId, viewer()) as Entity;
    });
  }

  private begun(text: string) {
    const { entities, clock, profile } = this.parts;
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
    const { entities, web, channel, surface } = this.parts;
    const { _localId } = record;
    const tell = (state: number) =>
      channel.send({ subevent: 'SendStateChange', type, _localId, state, ...about });
    entities.put(type, [record]);
    tell(CREATED);
    tell(SENDING);
    try {
      await web.reach();
      entities.put(type, [{ _localId, ...deliver() }]);
      tell(SENT);
      return true;
    } catch (error) {
      console.warn('[phone] What was written could not be sent.', error);
      tell(FAILED);
      // Rows show no sending state: left in its list, the text would look sent.
      entities.remove(type, [_localId]);
      surface.showTip({ type: 'error', message: '发送失败，请稍后再试' });
      return false;
    }
  }
}
