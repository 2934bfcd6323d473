import type { AlbumFacts } from '../data/albums';
import type { Collection } from '../data/collections';
import type { RequestContext } from '../requestContext';
import { heardOf } from '../world/albumFacts';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { usersOf } from '../world/people';
import { trackInfo, trackInfoExtra } from '../world/tracks';

/** An album in a list. `source` names the list in reports and in the link to the player. */
export const albumItem = ({ state, viewer }: RequestContext, album: AlbumFacts, source: string) => ({
  albumInfo: albumInfo(state, album.id, viewer),
  albumInfoExtra: albumInfoExtra(state, album.id, viewer),
  hints: source,
  utm: `utm_source=${source}`,
});

/** A track in a list. Its album and author are sent beside the list. */
export function trackItem({ state, viewer }: RequestContext, id: string, source: string) {
  const info = trackInfo(state, id);
  return {
    trackInfo: info,
    trackInfoExtra: trackInfoExtra(state, id, viewer),
    albumId: info.albumId,
    hints: source,
    utm: `utm_source=${source}&trackId=${id}`,
  };
}

/** The albums and authors of the tracks in a response. */
export function referred({ state, viewer }: RequestContext, trackIds: string[]) {
  const tracks = trackIds.map((id) => trackInfo(state, id));
  const albumIds = [...new Set(tracks.map((track) => track.albumId))];
  return {
    users: usersOf(
      state,
      tracks.map((track) => track.authorVid),
      viewer,
    ),
    albums: albumIds.map((id) => albumInfo(state, id, viewer)),
  };
}

export function topicItem(context: RequestContext, topic: Collection, source: string) {
  const { state } = context;
  const albums = topic.members.map((id) => state.album(id)).filter((album) => album !== undefined);
  return {
    topicInfo: {
      topicId: topic.id,
      title: topic.title,
      name: topic.title,
      intro: topic.intro,
      contentTotalListen: albums.reduce((sum, album) => sum + heardOf(state, album), 0),
      albumIds: topic.members,
      albumShowCover: topic.members.slice(0, 3),
    },
    albumList: albums.map((album) => albumItem(context, album, source)),
    hints: source,
  };
}
