// Saves the content of a radio card in the host's entity store, so that the card can subscribe to its
// entities and the player knows the list. All cards share the record of saved ids, because a feed remounts
// cards while scrolling.

import BridgeManager from 'src/Common/BridgeManager';
import { createForEachAccount } from 'src/Common/hostCall';
import type { AlbumInfo, TrackInfo, TrackList } from 'src/Common/NativeModelManager/records';
import { albumInfoSchema, trackInfoSchema, trackListSchema } from 'src/Core/dataSchema';
import { logFailure } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

/** A radio: a list of tracks from several albums, with the tracks and albums themselves. */
export interface FMCardContent {
  trackList?: TrackList | null;
  albums?: AlbumInfo[] | null;
  tracks?: TrackInfo[] | null;
}

export const trackListSaveTemplate = {
  trackList: [trackListSchema],
  albumInfo: [albumInfoSchema],
  trackInfo: [trackInfoSchema],
};

type Keys = Set<unknown>;

// The host has an entity store for each account.
const savedLists = createForEachAccount<Keys>(() => new Set());
const savedAlbums = createForEachAccount<Keys>(() => new Set());
const savedTracks = createForEachAccount<Keys>(() => new Set());

function selectUnsaved<Entity>(entities: Entity[], saved: Keys, keyOf: (entity: Entity) => unknown) {
  const fresh = entities.filter((entity) => !saved.has(keyOf(entity)));
  const keys = fresh.map(keyOf);
  for (const key of keys) {
    saved.add(key);
  }
  return { fresh, keys };
}

/** Saves each album and track once, and a list again whenever its version or synckey has changed. */
export function saveContent({ trackList, albums, tracks }: FMCardContent): void {
  const lists = selectUnsaved(
    trackList ? [trackList] : [],
    savedLists(),
    ({ tracklistId, version, synckey }) => `${tracklistId}_${version}_${synckey}`,
  );
  const newAlbums = selectUnsaved(withoutNulls(albums), savedAlbums(), ({ albumId }) => albumId);
  const newTracks = selectUnsaved(withoutNulls(tracks), savedTracks(), ({ trackId }) => trackId);
  if (lists.fresh.length + newAlbums.fresh.length + newTracks.fresh.length === 0) {
    return;
  }
  const data = { trackList: lists.fresh, albumInfo: newAlbums.fresh, trackInfo: newTracks.fresh };
  logFailure(BridgeManager.upsertObjects(data, trackListSaveTemplate), '[FMCard] content not saved');
  console.log('[FMCard] Saved tracklist data', lists.keys);
  console.log('[FMCard] Saved albumInfo data', newAlbums.keys);
  console.log('[FMCard] Saved trackInfo data', newTracks.keys);
}
