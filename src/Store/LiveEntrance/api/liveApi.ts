/*
 * Requests live records by album and keeps a map of them under one storage key. The map can be
 * read back, or refreshed as a whole and written again. A failed request or save is logged and
 * does not reach the caller.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { readStored } from 'src/Core/Recommend/api/storedPages';
import { logFailure } from 'src/Core/utils/async';

interface LiveRecord {
  albumId?: string;
}

/** Live records by section id. */
export type LiveItems = Record<string, LiveRecord | null>;

const STORAGE_KEY = '/storelist/liveinfo';

/** Resolves with an empty record if the request fails. */
const sync = (params: { albumId: string }): Promise<LiveRecord | null> =>
  BridgeManager.getCGI<LiveRecord | null>('/live/info', params).catch((error) => {
    console.log('[Live] sync fail:', error);
    return {};
  });

/**
 * A missing map leaves the stored one as it is. The write is not awaited.
 */
function save(items: LiveItems | null | undefined): void {
  if (items) {
    logFailure(LKStorage.setObject(STORAGE_KEY, items), '[Live] save fail:');
  }
}

export default {
  sync,
  save,
  reload: (): Promise<LiveItems> => readStored<LiveItems>(STORAGE_KEY, '[Live] reload fail:'),

  /** Requests every record with an album again, and stores the result. */
  async syncAndMerge(items: LiveItems): Promise<LiveItems> {
    // The requests run in parallel, and `sync` catches its own failures, so one of them cannot
    // reject the whole refresh. Records without an album stay unchanged: `{ a: { albumId: '7' },
    // b: null }` sends one request and keeps `b` null.
    const entries = await Promise.all(
      Object.entries(items).map(async ([id, record]) => [
        id,
        record?.albumId ? await sync({ albumId: record.albumId }) : record,
      ]),
    );
    const refreshed: LiveItems = Object.fromEntries(entries);
    save(refreshed);
    return refreshed;
  },
};
