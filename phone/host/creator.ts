// Host methods and events for people who make podcasts, or apply to make one.

import type { Server } from '../server';
import type { Clock } from './clock';
import type { Entity, EntityStore } from './entityStore';
import type { ScreenEvents } from './pageMethods';
import type { ServerConnection } from './serverConnection';
import type { HostSurface } from './surface';

interface Dependencies {
  entities: EntityStore;
  server: Server;
  connection: ServerConnection;
  viewer(): number;
}

const TEXT_MESSAGE_DELAY = 1500;

/** Stores an album again after it has been edited, so that every open screen shows the change. */
export function albumEditEvents({ entities, server, viewer }: Dependencies): ScreenEvents {
  async function renew({ albumId }: { albumId: string }): Promise<void> {
    for (const type of ['albumInfo', 'albumInfoExtra'] as const) {
      entities.put(type, [server.world.entity(type, albumId, viewer()) as Entity]);
    }
  }

  return {
    AlbumInfoDidChangeNotify: renew,

    async TrackListDidChangeNotify({ albumId }: { albumId: string }) {
      await renew({ albumId });
      const params = { albumId, count: 0 };
      entities.put('album', [server.answer({ path: '/album/list', params, viewer: viewer() }) as Entity]);
    },
  };
}

/** Shows verification codes as text messages. */
export function deliverVerifyCodes(
  { server, connection, viewer }: Dependencies,
  surface: HostSurface,
  clock: Clock,
): void {
  connection.watch('/phone/verify', (body, answer) => {
    if (body?.cmd !== 'get' || !(answer as { succ?: number }).succ) {
      return;
    }
    const message = `短信：你的验证码是 ${server.world.verifyCode(viewer())}，请勿告诉他人`;
    clock.after(TEXT_MESSAGE_DELAY, () => surface.notify?.(message));
  });
}
