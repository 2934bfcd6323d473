// The server behind the stand-in host: one small world of albums, people and reviews, asked by web path.
//
// It knows no screen. The host passes it each web request and the vid of who asks, and tells it what people do through
// `world`; the next answer shows the change.

import { albumInfo, findAlbum } from './albums';
import { type Changes, noChanges, setByViewer } from './changes';
import { ServerError } from './errors';
import { user } from './people';
import { createState } from './state';
import { findTrack, trackIdsOf, trackInfo, trackInfoExtra } from './tracks';

export { ServerError } from './errors';
export { drawPicture } from './pictures';

export interface ServerRequest {
  method?: 'GET' | 'POST';
  path: string;
  params?: Record<string, unknown>;
  body?: Record<string, unknown>;
  /** The vid of who asks; 0 for nobody. */
  viewer: number;
}

export interface Server {
  /** Throws a ServerError for what does not exist, and an Error that names an unknown path. */
  answer(request: ServerRequest): unknown;
  world: {
    like(viewer: number, id: string, isLike: boolean): void;
    follow(viewer: number, vids: number[], isFollow: boolean): void;
    /** Ids of an album's tracks in the order they play. */
    trackIds(albumId: string): string[];
  };
  /** What was changed since the world was made, as a JSON value. */
  save(): Changes;
  load(saved: Changes): void;
  reset(): void;
}

export function createServer({
  seed = 1,
  now = Date.now,
}: {
  seed?: number;
  now?: () => number;
} = {}): Server {
  const state = createState(seed, now);
  return {
    answer({ path, params = {}, viewer }) {
      if (path === '/album/info') {
        const info = albumInfo(state, params.albumId);
        return {
          albumInfo: info,
          albumInfoExtra: { albumId: info.albumId },
          users: [user(state, info.authorVid, viewer)],
        };
      }
      if (path === '/album/list') {
        const album = findAlbum(state, params.albumId);
        return {
          albumId: album.id,
          synckey: 1,
          trackList: trackIdsOf(state, album).map((id) => ({
            trackInfo: trackInfo(state, id),
            trackInfoExtra: trackInfoExtra(state, id, viewer),
          })),
          users: [user(state, album.reader, viewer)],
        };
      }
      if (path === '/track/info') {
        return {
          trackInfo: trackInfo(state, params.trackId),
          trackInfoExtra: trackInfoExtra(state, params.trackId, viewer),
        };
      }
      if (path === '/profile/user') {
        const vid = Number(params.userVid);
        const own = state.albums.filter((album) => album.reader === vid);
        return {
          userInfo: user(state, vid, viewer),
          userInfoExtra: {},
          publishPodcast: own.map((album) => ({ albumInfo: albumInfo(state, album.id), albumInfoExtra: {} })),
        };
      }
      throw new ServerError(-404, `unknown path: ${path}`);
    },
    world: {
      like: (viewer, id, isLike) => setByViewer(state.changes.likes, id, viewer, isLike),
      follow(viewer, vids, isFollow) {
        for (const vid of vids) setByViewer(state.changes.follows, vid, viewer, isFollow);
      },
      trackIds: (albumId) =>
        trackIdsOf(state, findAlbum(state, albumId)).sort(
          (a, b) => findTrack(state, a).index - findTrack(state, b).index,
        ),
    },
    save: () => JSON.parse(JSON.stringify(state.changes)),
    load(saved) {
      state.changes = { ...noChanges(), ...saved };
    },
    reset() {
      state.changes = noChanges();
    },
  };
}
