import { type AlbumFacts, SAMPLE_PODCASTS } from '../data/albums';
import { lastOpenTrack } from './albumFacts';
import { type Listened, setByViewer } from './changes';
import { DAY, weekStart } from './days';
import { ACCOUNTS } from './people';
import { savedState } from './savedState';
import type { State } from './state';
import { readTrackId, trackExists, trackId, trackIdsOf } from './trackIds';
import { durationOf } from './tracks';

const WEEK = 7 * DAY;

/** Seconds that the users have played since the world was created, by track id and vid. */
const played = savedState('played', (): Record<string, Record<number, number>> => ({}));

export function addPlayed(state: State, vid: number, trackId: string, seconds: number): void {
  const before = played(state)[trackId]?.[vid] ?? 0;
  setByViewer(played(state), trackId, vid, before + seconds);
}

/**
 * Initial subscriptions: everybody has a few albums and is somewhere in the middle of each. Albums on the
 * first pages are left out.
 */
export function subscribedFromStart(state: State, vid: number, album: AlbumFacts): number {
  const { dice, start } = state;
  const key = `subscribe/${vid}/${album.id}`;
  const person = state.person(vid);
  if (!person || person.isNew || album.reader === vid || album.isTopic) {
    return 0;
  }
  // The podcasts of the phone's accounts are growing: some subscribers have come in the last days.
  const isGrowing = SAMPLE_PODCASTS.includes(album.id) && !ACCOUNTS.includes(vid);
  const chance = isGrowing ? 0.55 : state.first.includes(album) ? 0 : 0.14;
  if (!dice.chance(key, chance)) {
    return 0;
  }
  const age = isGrowing
    ? Math.round(400 * dice.share(`${key}/time`) ** 2.5)
    : dice.whole(`${key}/time`, 1, 400);
  return start - age * DAY;
}

/** Returns when the user subscribed to the album, in seconds, or 0 if they have not. */
export const subscribedAt = (state: State, vid: number, album: AlbumFacts): number =>
  state.changes.subscriptions[album.id]?.[vid] ?? subscribedFromStart(state, vid, album);

/** Number of new subscriptions since the world was created, minus the cancelled ones. */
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
  if (!subscribedFromStart(state, vid, album)) {
    return undefined;
  }
  let index = dice.whole(`${key}/track`, 1, lastOpenTrack(album));
  while (index > 1 && !trackExists(state, album, index)) {
    index--;
  }
  const age = dice.whole(`${key}/time`, 0, 40 * DAY);
  return {
    trackId: trackId(album.id, index),
    progress: dice.whole(`${key}/progress`, 3, 100),
    // Every account has heard something this week, even on a Monday. The order stays the same.
    time:
      age < WEEK ? Math.max(start - age, weekStart(state) + 60 - Math.floor((60 * age) / WEEK)) : start - age,
  };
}

function listenedFromStart(state: State, vid: number, id: string): Listened | undefined {
  const track = readTrackId(id);
  const album = track && state.album(track.albumId);
  const place = album && placeFromStart(state, vid, album);
  const last = place && readTrackId(place.trackId);
  if (!track || !place || !last || track.index > last.index) {
    return undefined;
  }
  const { progress, time } = place;
  return track.index === last.index ? { progress, time } : { progress: 100, time: time - DAY };
}

/** Returns how far a user has heard a track. Undefined if they never played it. */
export const listened = (state: State, vid: number, id: string): Listened | undefined =>
  state.changes.listened[id]?.[vid] ?? listenedFromStart(state, vid, id);

/** Returns how much of the album a user has heard, in percent. */
export function heardShare(state: State, vid: number, album: AlbumFacts): number {
  const ids = trackIdsOf(state, album);
  const heard = ids.reduce((sum, id) => sum + (listened(state, vid, id)?.progress ?? 0), 0);
  return ids.length > 0 ? heard / ids.length : 0;
}

const secondsFromStart = (state: State, vid: number, album: AlbumFacts, id: string) =>
  ((listenedFromStart(state, vid, id)?.progress ?? 0) * durationOf(state, album, id)) / 100_000;

/** Unlike the progress, this leaves out what was jumped over. */
const secondsHeard = (state: State, vid: number, album: AlbumFacts, id: string) =>
  secondsFromStart(state, vid, album, id) + (played(state)[id]?.[vid] ?? 0);

/** Returns how many seconds of the album a user has heard, and since when. Undefined if none. */
export function heardOfAlbum(state: State, vid: number, album: AlbumFacts, secondsOf = secondsHeard) {
  const places = trackIdsOf(state, album).flatMap((id) => {
    const seconds = secondsOf(state, vid, album, id);
    const time = seconds > 0 && listened(state, vid, id)?.time;
    return time ? [{ time, seconds }] : [];
  });
  if (places.length === 0) {
    return undefined;
  }
  return {
    seconds: Math.floor(places.reduce((sum, { seconds }) => sum + seconds, 0)),
    since: Math.min(...places.map(({ time }) => time)),
  };
}

/** How long a user had listened to all albums when the world was created. In seconds, rounded to minutes. */
export const heardFromStart = (state: State, vid: number): number =>
  state.remember(`heard/${vid}`, () => {
    const seconds = state.albums
      .filter((album) => placeFromStart(state, vid, album))
      .map((album) => heardOfAlbum(state, vid, album, secondsFromStart)?.seconds ?? 0);
    return Math.floor(seconds.reduce((sum, each) => sum + each, 0) / 60) * 60;
  });

/** Returns the track of an album that a user heard last. */
export function lastListened(state: State, vid: number, album: AlbumFacts): Place | undefined {
  let last = placeFromStart(state, vid, album);
  for (const [id, byViewer] of Object.entries(state.changes.listened)) {
    const heard = byViewer[vid];
    const track = readTrackId(id);
    if (!heard || track?.albumId !== album.id || !trackExists(state, album, track.index)) {
      continue;
    }
    if (!last || heard.time >= last.time) {
      last = { ...heard, trackId: id };
    }
  }
  return last;
}
