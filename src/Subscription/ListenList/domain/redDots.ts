// A card has a red dot if the server has marked its album, and the album has been updated since the viewer
// last opened it here. Both are stored in maps by album id.

import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';
import { type FlowItem, storageKeys } from '../api';
import { albumIdOf } from './domainHelper';

const readMap = async <Value>(key: string) => (await LKStorage.getObject<Record<string, Value>>(key)) ?? {};

export async function markRedDots(vid: Id, items: readonly FlowItem[]): Promise<void> {
  const key = storageKeys(vid).redDots;
  const marked = await readMap<boolean>(key);
  for (const item of items) {
    if (item.albumInfoExtra?.redpot) {
      marked[albumIdOf(item)] = true;
    }
  }
  await LKStorage.setObject(key, marked);
}

export async function hasRedDot(vid: Id, { albumId = '', srcMtime }: AlbumInfo): Promise<boolean> {
  const keys = storageKeys(vid);
  const [marked, openedAt] = await Promise.all([
    readMap<boolean>(keys.redDots),
    readMap<number>(keys.openedAt),
  ]);
  return Boolean(marked[albumId]) && (srcMtime ?? 0) !== (openedAt[albumId] ?? 0);
}

/** Removes the red dot. Never rejects. */
export async function removeRedDot(vid: Id, { albumId = '', srcMtime }: AlbumInfo): Promise<void> {
  const keys = storageKeys(vid);
  const remember = async () =>
    LKStorage.setObject(keys.openedAt, { ...(await readMap<number>(keys.openedAt)), [albumId]: srcMtime });
  const unmark = async () => {
    const { [albumId]: isMarked, ...others } = await readMap<boolean>(keys.redDots);
    if (isMarked) {
      await LKStorage.setObject(keys.redDots, others);
    }
  };
  const logSaveError = (error: unknown) => console.log('[ListenList] red dot not saved', error);
  await Promise.all([remember().catch(logSaveError), unmark().catch(logSaveError)]);
}
