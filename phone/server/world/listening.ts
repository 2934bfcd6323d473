import { type AlbumFacts, SAMPLE_PODCASTS } from '../data/albums';
import type { Listened } from './changes';
import { DAY } from './days';
import { ACCOUNTS } from './people';
import type { State } from './state';
import { isTrackThere, readTrackId, trackId } from './trackIds';

/** People subscribe to a few albums and are somewhere in the middle of each. The covers shown first are left for later. */
function subscribedFromStart(state: State, vid: number, album: AlbumFacts): number {
  const { dice, start } = state;
  const key = `subscribe/${vid}/${album.id}`;
  if (!state.person(vid) || album.reader === vid || album.isTopic) return 0;
  const usual = state.first.includes(album) ? 0 : 0.14;
  const chance = SAMPLE_PODCASTS.includes(album.id) && !ACCOUNTS.includes(vid) ? 0.55 : usual;
  return dice.chance(key, chance) ? start - dice.whole(`${key}/time`, 1, 400) * DAY : 0;
}

/** When the album was subscribed to, in seconds; 0 if it is not. */
export const subscribedAt = (state: State, vid: number, album: AlbumFacts): number =>
  state.changes.subscriptions[album.id]?.[vid] ?? subscribedFromStart(state, vid, album);

/** Subscriptions taken out less those given up since the world was made. */
export const newSubscribers = (state: State, album: AlbumFacts): number =>
  Object.entries(state.changes.subscriptions[album.id] ?? {}).reduce(
    (sum, [vid, time]) => sum + Number(time > 0) - Number(subscribedFromStart(state, Number(vid), album) > 0),
    0,
  );

interface Place extends Listened {
  trackId: string;
}

function placeFromStart(state: State, vid: number, album: AlbumFacts): Place | undefined {
  const { dice, start } = state;
  const key = `listen/${vid}/${album.id}`;
  if (!subscribedFromStart(state, vid, album)) return undefined;
  let index = dice.whole(`${key}/track`, 1, album.tracks);
  while (index > 1 && !isTrackThere(state, album, index)) index--;
  return {
    trackId: trackId(album.id, index),
    progress: dice.whole(`${key}/progress`, 3, 100),
    time: start - dice.whole(`${key}/time`, 0, 40 * DAY),
  };
}

/** How far the viewer has heard a track; nothing if they never did. */
export function listened(state: State, vid: number, id: string): Listened | undefined {
  const changed = state.changes.listened[id]?.[vid];
  if (changed) return changed;
  const track = readTrackId(id);
  const album = track && state.album(track.albumId);
  const place = album && placeFromStart(state, vid, album);
  const last = place && readTrackId(place.trackId);
  if (!track || !place || !last || track.index > last.index) return undefined;
  const { progress, time } = place;
  return track.index === last.index ? { progress, time } : { progress: 100, time: time - DAY };
}

/** The track of an album that the viewer heard last. */
export function lastListened(state: State, vid: number, album: AlbumFacts): Place | undefined {
  let last = placeFromStart(state, vid, album);
  for (const [id, byViewer] of Object.entries(state.changes.listened)) {
    const heard = byViewer[vid];
    const track = readTrackId(id);
    if (!heard || track?.albumId !== album.id || !isTrackThere(state, album, track.index)) continue;
    if (!last || heard.time >= last.time) last = { ...heard, trackId: id };
  }
  return last;
}
