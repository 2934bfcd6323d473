// Likes, follows and what people write. Each deed reaches the world first, so that the next answer shows it, then the
// entities on the phone, so that every open screen does. What the network does not carry has not happened.

import type { Id } from 'src/Common/hostRecords';
import type { Server } from '../server';
import type { Methods } from './dispatcher';
import type { Entity, EntityStore } from './entityStore';
import type { Web } from './web';

interface Parts {
  entities: EntityStore;
  server: Server;
  web: Web;
  viewer(): number;
  /** The viewer's own user record. */
  profile(): Entity;
}

const count = (value: unknown, step: number) => Math.max(0, (Number(value) || 0) + step);
const flag = (held: unknown, on: boolean) => (typeof held === 'number' ? Number(on) : on);

export function opinionMethods({ entities, server, web, viewer, profile }: Parts): Methods {
  function likeReview(id: Id, isLike: boolean): void {
    const change = (review: Entity): Entity => {
      const reviewLike = (review.reviewLike ?? {}) as Entity;
      if (Boolean(reviewLike.isLike) === isLike) return {};
      const others = ((reviewLike.likes ?? []) as Entity[]).filter(({ vid }) => vid !== viewer());
      return {
        reviewLike: {
          ...reviewLike,
          isLike: flag(reviewLike.isLike, isLike),
          likesCount: count(reviewLike.likesCount, isLike ? 1 : -1),
          likes: isLike ? [profile(), ...others] : others,
        },
      };
    };
    entities.update('review', id, change, { action: 'like' });
  }

  /** Comments and tracks carry their likes at the top, each under a name of its own. */
  function likeRecord(type: string, id: Id, isLike: boolean, counter: string, albumId?: unknown): void {
    const change = (record: Entity): Entity =>
      Boolean(record.isLike) === isLike
        ? {}
        : { isLike: flag(record.isLike, isLike), [counter]: count(record[counter], isLike ? 1 : -1) };
    entities.update(type, id, change, { action: 'like', ...(albumId !== undefined && { albumId }) });
  }

  /** A comment takes its replies with it; its review, and the comment it stood under, count as many less. */
  function deleteComment(commentId: string): void {
    const { parentId, replyIds } = server.world.threadOf(commentId);
    server.world.remove(commentId);
    const reviewId = entities.get('comment', commentId)?.reviewId as Id | undefined;
    const change = ({ reviewComment }: Entity): Entity => {
      const held = (reviewComment ?? {}) as Entity;
      return { reviewComment: { ...held, commentsCount: count(held.commentsCount, -1 - replyIds.length) } };
    };
    if (reviewId !== undefined) entities.update('review', reviewId, change);
    if (parentId) {
      entities.update('comment', parentId, (held) => ({
        subCommentsCount: count(held.subCommentsCount, -1),
      }));
    }
    entities.remove('comment', replyIds);
  }

  /** A track that loses a comment counts one less. */
  function deleteRecord(id: Id, remoteId: string): void {
    server.world.remove(remoteId);
    const { trackInfo } = (entities.get('review', id)?.review ?? {}) as { trackInfo?: { trackId: Id } };
    const change = ({ reviewCount }: Entity): Entity => ({ reviewCount: count(reviewCount, -1) });
    if (trackInfo) entities.update('trackInfoExtra', trackInfo.trackId, change);
  }

  return {
    async likeModel({ type, id, isLike }: { type: string; id: Id; isLike: unknown }) {
      await web.reach();
      const on = Boolean(isLike);
      server.world.like(viewer(), entities.remoteId(type, id) ?? String(id), on);
      if (type === 'review') likeReview(id, on);
      else if (type === 'comment') likeRecord('comment', id, on, 'likesCount');
      else likeRecord('trackInfoExtra', id, on, 'likeCount', entities.get('trackInfo', id)?.albumId);
    },
    async followFriends({ userVids, operType }: { userVids: number[]; operType: number }) {
      await web.reach();
      const isFollow = operType === 1;
      server.world.follow(viewer(), userVids, isFollow);
      // A list of followers shows the viewer from now on, and reads that row from the store.
      entities.put('user', [profile()]);
      const note = { action: 'follow', operType };
      for (const vid of userVids) entities.update('user', vid, () => ({ isFollow: Number(isFollow) }), note);
    },
    async deleteModel({ type, id }: { type: string; id: Id }) {
      await web.reach();
      const remoteId = entities.remoteId(type, id);
      // What was never sent has never been counted.
      if (remoteId !== undefined && type === 'comment') deleteComment(remoteId);
      else if (remoteId !== undefined) deleteRecord(id, remoteId);
      entities.remove(type, [id]);
    },
  };
}
