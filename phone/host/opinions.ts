// Likes, follows and deletions. Each change goes to the world first, so that the next response contains it,
// and then to the stored entities, so that every open screen shows it. If the network fails, nothing changes.
// Only a like is shown at once and undone if it cannot be sent.

import type { Id } from 'src/Common/hostRecords';
import type { EntityType, Server } from '../server';
import type { Methods } from './dispatcher';
import type { Entity, EntityStore } from './entityStore';
import { tryGet } from './lazyServer';
import { connectOrTell, type ServerConnection } from './serverConnection';
import type { HostSurface } from './surface';

interface Dependencies {
  entities: EntityStore;
  server: Server;
  connection: ServerConnection;
  surface: HostSurface;
  viewer(): number;
  /** The viewer's own user record. */
  profile(): Entity;
}

/** Stores the figures of a track or an album again after a review of it has been written or deleted. */
export function renewFigures(
  { entities, server, viewer }: Pick<Dependencies, 'entities' | 'server' | 'viewer'>,
  albumId: Id,
  trackId?: Id,
): void {
  const [type, id] =
    trackId === undefined ? (['albumInfoExtra', albumId] as const) : (['trackInfoExtra', trackId] as const);
  entities.update(type, id, () => server.world.entity(type, id, viewer()) as Entity);
}

const count = (value: unknown, step: number) => Math.max(0, (Number(value) || 0) + step);
const flag = (current: unknown, on: boolean) => (typeof current === 'number' ? Number(on) : on);

export function opinionMethods(deps: Dependencies): Methods {
  const { entities, server, connection, surface, viewer, profile } = deps;

  function likeReview(id: Id, isLike: boolean): void {
    const change = (review: Entity): Entity => {
      const reviewLike = (review.reviewLike ?? {}) as Entity;
      if (Boolean(reviewLike.isLike) === isLike) {
        return {};
      }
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

  /** Comments and tracks have `isLike` on the record itself. The name of the counter differs. */
  function likeRecord(type: string, id: Id, isLike: boolean, counter: string, albumId?: unknown): void {
    const change = (record: Entity): Entity =>
      Boolean(record.isLike) === isLike
        ? {}
        : { isLike: flag(record.isLike, isLike), [counter]: count(record[counter], isLike ? 1 : -1) };
    entities.update(type, id, change, { action: 'like', ...(albumId !== undefined && { albumId }) });
  }

  function showLike(type: string, id: Id, isLike: boolean): void {
    if (type === 'review') {
      likeReview(id, isLike);
    } else if (type === 'comment') {
      likeRecord('comment', id, isLike, 'likesCount');
    } else {
      likeRecord('trackInfoExtra', id, isLike, 'likeCount', entities.get('trackInfo', id)?.albumId);
    }
  }

  /** Whether the server has the like, whatever the phone shows. Undefined for unknown entities. */
  function isLiked(type: string, remoteId: string): boolean | undefined {
    const entityType = type === 'trackInfo' ? 'trackInfoExtra' : (type as EntityType);
    const record = tryGet(() => server.world.entity(entityType, remoteId, viewer()) as Entity);
    return record && Boolean(((record.reviewLike as Entity) ?? record).isLike);
  }

  /** Deletes a comment with its replies, and lowers the counts of its review and its parent comment. */
  function deleteComment(commentId: string): void {
    const { parentId, replyIds } = server.world.threadOf(commentId);
    server.world.remove(commentId);
    const reviewId = entities.get('comment', commentId)?.reviewId as Id | undefined;
    const change = ({ reviewComment }: Entity): Entity => {
      const current = (reviewComment ?? {}) as Entity;
      return {
        reviewComment: { ...current, commentsCount: count(current.commentsCount, -1 - replyIds.length) },
      };
    };
    if (reviewId !== undefined) {
      entities.update('review', reviewId, change);
    }
    if (parentId) {
      entities.update('comment', parentId, (current) => ({
        subCommentsCount: count(current.subCommentsCount, -1),
      }));
    }
    entities.remove('comment', replyIds);
  }

  function deleteReview(id: Id, remoteId: string): void {
    server.world.remove(remoteId);
    const { albumInfo, trackInfo } = (entities.get('review', id)?.review ?? {}) as {
      albumInfo?: { albumId: Id };
      trackInfo?: { trackId: Id };
    };
    if (albumInfo) {
      renewFigures(deps, albumInfo.albumId, trackInfo?.trackId);
    }
  }

  /** The last like or unlike of each record, by remote id. */
  const sent = new Map<string, Promise<void>>();

  /** Sends likes of the same record one after the other, so that the last one counts on any network. */
  async function sendLike(remoteId: string, isLike: boolean, earlier?: Promise<void>): Promise<void> {
    await earlier?.catch(() => {});
    await connection.connectAsViewer();
    server.world.like(viewer(), remoteId, isLike);
  }

  return {
    async likeModel({ type, id, isLike }: { type: string; id: Id; isLike: unknown }) {
      const remoteId = entities.remoteId(type, id) ?? String(id);
      showLike(type, id, Boolean(isLike));
      const sending = sendLike(remoteId, Boolean(isLike), sent.get(remoteId));
      sent.set(remoteId, sending);
      try {
        await sending;
        // An answer to a request that was sent after the tap may still have come without the like.
        if (sent.get(remoteId) === sending) {
          showLike(type, id, Boolean(isLike));
        }
      } catch (error) {
        // Like buttons react only to a change of what they have rendered.
        await surface.afterRender?.();
        const isStillLiked = isLiked(type, remoteId) ?? !isLike;
        // After quick taps only the last one matters, and only if the server does not have what it asked for.
        if (sent.get(remoteId) === sending && isStillLiked !== Boolean(isLike)) {
          showLike(type, id, isStillLiked);
          surface.showTip({ type: 'error', message: `${isLike ? '点赞' : '取消点赞'}失败，请稍后再试` });
        }
        throw error;
      }
    },
    async followFriends({ userVids, operType }: { userVids: number[]; operType: number }) {
      await connection.connectAsViewer();
      const isFollow = operType === 1;
      server.world.follow(viewer(), userVids, isFollow);
      // Lists of followers now contain the viewer, and read that row from the store.
      entities.put('user', [profile()]);
      const note = { action: 'follow', operType };
      for (const vid of userVids) {
        entities.update('user', vid, () => ({ isFollow: Number(isFollow) }), note);
      }
    },
    async deleteModel({ type, id }: { type: string; id: Id }) {
      await connectOrTell(deps, '删除失败，请稍后再试');
      const remoteId = entities.remoteId(type, id);
      // Comments that were never sent are not in any count.
      if (remoteId !== undefined && type === 'comment') {
        deleteComment(remoteId);
      } else if (remoteId !== undefined) {
        deleteReview(id, remoteId);
      }
      entities.remove(type, [id]);
    },
  };
}
