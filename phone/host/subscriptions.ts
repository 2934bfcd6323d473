/*
 * Changes album subscriptions in the server's world and then brings the entities held for the
 * screens into line with it. `createSubscribe` builds the one function that does this, and
 * `subscriptionMethods` receives it, so that every caller gets the same updates and events. The
 * remaining methods read from the server directly or clear an album's update mark.
 */
import type { Server } from '../server';
import type { Channel } from './channel';
import type { Methods } from './dispatcher';
import type { Entity, EntityStore } from './entityStore';
import type { ServerConnection } from './serverConnection';

interface Dependencies {
  entities: EntityStore;
  server: Server;
  connection: ServerConnection;
  channel: Channel;
  viewer(): number;
}

type Subscribe = (albumId: string, on: boolean) => Promise<void>;

/** Subscribes to an album, for both the screens' own method and the player's command. */
export function createSubscribe({ entities, server, connection, channel, viewer }: Dependencies): Subscribe {
  return async (albumId, on) => {
    // If this rejects, neither the world nor the entities have changed.
    await connection.connectAsViewer();
    server.world.subscribe(viewer(), albumId, on);
    // An entity already in the wanted state is left alone, so a repeated call does not count
    // twice. Otherwise 5 becomes 6 or 4, and 0 stays 0 on unsubscribing. `isSubscribed` keeps its
    // form: a boolean stays one, anything else becomes 1 or 0.
    const change = ({ isSubscribed, subscribeCnt }: Entity): Entity =>
      Boolean(isSubscribed) === on
        ? {}
        : {
            isSubscribed: typeof isSubscribed === 'boolean' ? on : Number(on),
            subscribeCnt: Math.max(0, (Number(subscribeCnt) || 0) + (on ? 1 : -1)),
          };
    entities.update('albumInfoExtra', albumId, change, { action: 'subscribe' });
    channel.send({ subevent: 'UpdateAlbumSubscribe' });
    channel.send({ subevent: 'UpdateSubscribeStatus' });
  };
}

export function subscriptionMethods(
  { entities, server, viewer }: Dependencies,
  subscribe: Subscribe,
): Methods {
  const isUpdated = (albumId: string) =>
    Number(Boolean((server.world.entity('albumInfo', albumId, viewer()) as Entity).isUpdate));
  return {
    subscribeAlbum: ({ albumId, subscribe: on }: { albumId: string; subscribe: number }) =>
      subscribe(String(albumId), on === 1),
    allSubscribedAlbums() {
      const answer = server.answer({ path: '/subscribe/list', params: { type: 1 }, viewer: viewer() });
      return { albums: (answer as { items: Entity[] }).items };
    },
    getSubscribeAlbumsUpdateStatus: ({ albumIds }: { albumIds: string[] }) =>
      Object.fromEntries(albumIds.map((albumId) => [albumId, isUpdated(albumId)])),
    cleanTracksUpdateFlagInAlbum({ albumId }: { albumId: string }) {
      // Both copies are changed: the server's for later answers, the entity for open screens.
      server.world.seeUpdates(viewer(), albumId);
      entities.update('albumInfo', albumId, () => ({ isUpdate: false }));
    },
  };
}
