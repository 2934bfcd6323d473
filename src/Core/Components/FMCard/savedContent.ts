// What radio cards bring along is written to the host's store, so that their entities can be followed and the player
// knows the list. All cards keep count together: a feed mounts the same card again whenever it scrolls by.

import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo, TrackInfo, TrackList } from 'src/Common/NativeModelManager/records';
import { albumInfoSchema, trackInfoSchema, trackListSchema } from 'src/Core/dataSchema';
import { forget } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

/** A list of tracks from several albums that plays like a radio, with the albums and tracks it names. */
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

const savedLists: Keys = new Set();
const savedAlbums: Keys = new Set();
const savedTracks: Keys = new Set();

function takeNew<Entity>(entities: Entity[], saved: Keys, keyOf: (entity: Entity) => unknown) {
  const fresh = entities.filter((entity) => !saved.has(keyOf(entity)));
  const keys = fresh.map(keyOf);
  for (const key of keys) {
    saved.add(key);
  }
  return { fresh, keys };
}

/** A list counts as another one when its version has changed, an album or a track never. */
export function saveContent({ trackList, albums, tracks }: FMCardContent): void {
  const lists = takeNew(
    trackList ? [trackList] : [],
    savedLists,
    ({ tracklistId, version, synckey }) => `${tracklistId}_${version}_${synckey}`,
  );
  const newAlbums = takeNew(withoutNulls(albums), savedAlbums, ({ albumId }) => albumId);
  const newTracks = takeNew(withoutNulls(tracks), savedTracks, ({ trackId }) => trackId);
  if (lists.fresh.length + newAlbums.fresh.length + newTracks.fresh.length === 0) {
    return;
  }
  const data = { trackList: lists.fresh, albumInfo: newAlbums.fresh, trackInfo: newTracks.fresh };
  forget(BridgeManager.upsertObjects(data, trackListSaveTemplate), '[FMCard] content not saved');
  console.log('[FMCard] Saved tracklist data', lists.keys);
  console.log('[FMCard] Saved albumInfo data', newAlbums.keys);
  console.log('[FMCard] Saved trackInfo data', newTracks.keys);
}
