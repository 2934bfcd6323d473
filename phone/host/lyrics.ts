// Data and events for the host's lyrics page and for the two screens inside it.

import type { Server } from '../server';
import type { Access } from './access';
import type { Channel, HostEvent } from './channel';
import type { Entity, EntityStore } from './entityStore';
import type { PageStack } from './pageStack';
import type { Track } from './player/player';

export const COMMENT_PANEL = 'RNLyricsCommentListModal';
export const OFFER_PANEL = 'RNLyricsAfterTimeLimit';

interface Dependencies {
  entities: EntityStore;
  server: Server;
  channel: Channel;
  pages: PageStack;
  access: Access;
  viewer(): number;
}

export class Lyrics {
  private readonly opened = new Set<number>();

  constructor(private readonly deps: Dependencies) {
    deps.channel.listen((_, event) => this.openStandalonePanel(event as HostEvent));
  }

  /** Returns the album, the track and its counts. Undefined if the track has been deleted. */
  records({ albumId, trackId }: Track) {
    try {
      return {
        albumInfo: this.record('albumInfo', albumId),
        trackInfo: this.record('trackInfo', trackId),
        trackInfoExtra: this.record('trackInfoExtra', trackId),
      };
    } catch {
      return undefined;
    }
  }

  showComments(rnAppId: number, track: Track): void {
    this.deps.channel.send({ subevent: 'ShowCommentList', rnAppId, ...this.records(track) });
  }

  /** Returns `isPayTypeMember` for the offer panel. Undefined if the viewer may listen. */
  limitOf(track: Track): 0 | 1 | undefined {
    const limit = this.deps.access.limitOf(track.trackId);
    return limit && (limit === 'members' ? 1 : 0);
  }

  /** Stores the entity when it is first needed, so that later likes and comments change it. */
  private record(type: 'albumInfo' | 'trackInfo' | 'trackInfoExtra', id: string): Entity {
    const { entities, server, viewer } = this.deps;
    if (!entities.has(type, id)) {
      entities.put(type, [server.world.entity(type, id, viewer()) as Entity]);
    }
    return entities.get(type, id) as Entity;
  }

  /**
   * A comment panel that is opened alone has no button to open its list, so the list is opened once for the
   * track in the panel's props, and again after a login, which restarts the panel.
   */
  private openStandalonePanel(event: HostEvent): void {
    if (event.subevent === 'Logout') {
      this.opened.clear();
    }
    const page =
      event.subevent === 'ViewDidAppear' &&
      event.moduleName === COMMENT_PANEL &&
      this.deps.pages.topmost(COMMENT_PANEL);
    if (!page || this.opened.has(page.rnAppId)) {
      return;
    }
    this.opened.add(page.rnAppId);
    const { albumId, trackId } = page.props as Partial<Track>;
    if (albumId && trackId) {
      this.showComments(page.rnAppId, { albumId, trackId });
    }
  }
}
