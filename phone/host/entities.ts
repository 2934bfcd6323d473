// The host's methods over entities. What a person changes reaches the world too, so that the next answer shows it.

import type { Server } from '../server';
import { isRecord } from './copy';
import type { DeviceHolder } from './device';
import type { Methods } from './dispatcher';
import type { Entity, EntityStore, Id } from './entityStore';
import type { Template } from './entityStore/templates';
import type { Web } from './web';

interface Parts {
  entities: EntityStore;
  server: Server;
  /** The viewer's own user record. */
  profile(): Entity;
  /** The world was changed. */
  touchWorld(): void;
  web: Web;
  device: DeviceHolder;
}

/** Models that travel as records of several entities. */
const models: Record<string, string[]> = {
  albumInfo: ['albumInfo', 'albumInfoExtra'],
  trackInfo: ['trackInfo', 'trackInfoExtra'],
};

function readModels(entities: EntityStore, name: string, ids: Id[]): unknown[] {
  const types = models[name];
  return ids.map((id) => {
    if (!types) return entities.get(name, id);
    if (!entities.has(types[0], id)) return null;
    return Object.fromEntries(types.map((type) => [type, entities.get(type, id)]));
  });
}

function saveModels(entities: EntityStore, name: string, records: Entity[]): void {
  const types = models[name];
  if (!types) entities.put(name, records);
  for (const type of types ?? []) entities.put(type, records.map((model) => model[type]).filter(isRecord));
}

const count = (value: unknown, step: number) => Math.max(0, (Number(value) || 0) + step);
const flag = (held: unknown, on: boolean) => (typeof held === 'number' ? Number(on) : on);

export function entityMethods({ entities, server, web, device, profile, touchWorld }: Parts): Methods {
  const viewer = () => device.account.vid;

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

  /** Comments and tracks carry their likes at the top, under names of their own. */
  function likeRecord(type: string, id: Id, isLike: boolean, counter: string, albumId?: unknown): void {
    entities.update(
      type,
      id,
      (record) =>
        Boolean(record.isLike) === isLike
          ? {}
          : { isLike: flag(record.isLike, isLike), [counter]: count(record[counter], isLike ? 1 : -1) },
      { action: 'like', ...(albumId !== undefined && { albumId }) },
    );
  }

  return {
    selectObjects: ({ type, ids, standard }: { type: string; ids: Id[]; standard?: Template }) =>
      Object.fromEntries(
        ids.map((id) => [id, standard ? entities.read(id, standard) : entities.get(type, id)]),
      ),
    selectMultiObjects: ({ origin, standard }: { origin: unknown; standard?: Template }) =>
      entities.read(origin, standard),
    getModels: ({ name, ids }: { name: string; ids: Id[] }) => readModels(entities, name, ids),
    saveModels({ name, models: records }: { name: string; models?: Entity[] }) {
      saveModels(entities, name, records ?? []);
    },
    upsertObjects({ data, standard }: { data: string; standard: string }) {
      entities.keep(JSON.parse(data), JSON.parse(standard));
    },
    updateObjectLocalExtra({ extras }: { extras: { type: string; id: Id; extra: unknown }[] }) {
      for (const { type, id, extra } of extras) {
        entities.update(type, id, () => ({ _local_extra_data: extra }));
      }
    },
    async likeModel({ type, id, isLike }: { type: string; id: Id; isLike: unknown }) {
      await web.reach();
      const on = Boolean(isLike);
      const remoteId = entities.remoteId(type, id) ?? String(id);
      server.world.like(viewer(), remoteId, on);
      touchWorld();
      if (type === 'review') likeReview(id, on);
      else if (type === 'comment') likeRecord('comment', id, on, 'likesCount');
      else likeRecord('trackInfoExtra', id, on, 'likeCount', entities.get('trackInfo', id)?.albumId);
    },
    async followFriends({ userVids, operType }: { userVids: number[]; operType: number }) {
      await web.reach();
      const isFollow = operType === 1;
      server.world.follow(viewer(), userVids, isFollow);
      touchWorld();
      for (const vid of userVids) {
        const change = () => ({ isFollow: Number(isFollow) });
        entities.update('user', vid, change, { action: 'follow', operType });
      }
    },
  };
}
