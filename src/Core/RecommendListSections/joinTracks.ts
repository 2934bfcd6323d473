import type { AlbumInfo, User } from 'src/Common/NativeModelManager/records';
import type { recommendItem } from './records';

/** Adds authors and albums to tracks. `caller` is named in warnings. */
export type Join = (tracks: readonly (recommendItem | null)[], caller: string) => recommendItem[];

/**
 * Returns a function that finds entries by id, without converting its type. For repeated ids it returns the
 * first entry.
 */
function firstById<Entry>(entries: readonly (Entry | null)[], idOf: (entry: Entry) => unknown) {
  let found: Map<unknown, Entry> | undefined;
  return (id: unknown): Entry | undefined => {
    if (!found) {
      found = new Map();
      for (const entry of entries) {
        if (entry && !found.has(idOf(entry))) {
          found.set(idOf(entry), entry);
        }
      }
    }
    return found.get(id);
  };
}

/** Creates the `Join` for one store page. A track that lacks something is copied, never modified. */
export function joinerOf(users: readonly (User | null)[], albums: readonly (AlbumInfo | null)[]): Join {
  const userOf = firstById(users, ({ vid }) => vid);
  const albumOf = firstById(albums, ({ albumId }) => albumId);

  function join(track: recommendItem, caller: string): recommendItem {
    if (track.userInfo && track.albumInfo) {
      return track;
    }
    const joined = {
      ...track,
      userInfo: track.userInfo || userOf(track.trackInfo?.authorVid ?? ''),
      albumInfo: track.albumInfo || albumOf(track.albumId ?? ''),
    };
    if (!joined.userInfo || !joined.albumInfo) {
      const received = JSON.stringify(track);
      console.warn(`[StoreListSections] ${caller} error: no userInfo/albumInfo: ${received}`);
    }
    return joined;
  }

  return (tracks, caller) => tracks.filter((track) => track !== null).map((track) => join(track, caller));
}
