/*
 * Keeps the continue-listening albums in local storage and updates them from the server. `reload`
 * reads the stored copy, and `syncAndMerge` sends the synckey of the caller's data. Only an answer
 * with a different synckey is merged, stored and returned as changed.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { readStored } from 'src/Core/Recommend/api/storedPages';
import type { recommendItem } from 'src/Core/RecommendListSections/records';
import type { ContinueListenData } from 'src/Core/RecommendListSections/sections';
import { logFailure } from 'src/Core/utils/async';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

const STORAGE_KEY = 'continueListen';

/** The server's albums, filled up to `count` with older ones. */
function fillUp(served: recommendItem[], older: recommendItem[], count: number): recommendItem[] {
  // Copies the served albums, which keep their order and are never cut. With a count of 3, served
  // A, B and older B, C, D give A, B, C.
  const list = [...served];
  for (const album of older) {
    const isListed = list.some(({ albumInfo }) => albumInfo?.albumId === album.albumInfo?.albumId);
    if (list.length < count && !isListed) {
      list.push(album);
    }
  }
  return list;
}

export default {
  reload: (): Promise<ContinueListenData> =>
    readStored<ContinueListenData>(STORAGE_KEY, '[ContinueListen] reload fail:'),

  /** Never rejects. After a failure it resolves with `current`. */
  async syncAndMerge(
    current: ContinueListenData,
    count: number,
  ): Promise<{ changed: boolean; data: ContinueListenData }> {
    const answer = await BridgeManager.getCGI<ContinueListenData | null>('/continue/listen', {
      synckey: current.synckey ?? 0,
      count,
    }).then(keepSynckeyIfSound, (error) => console.log('[ContinueListen] sync continueListen fail:', error));
    // The error handler returns undefined, so a failed request ends here too, along with an answer
    // that has no synckey or the same one.
    if (!answer?.synckey || answer.synckey === current.synckey) {
      return { changed: false, data: current };
    }
    const recommendAlbumList = fillUp(
      withoutNulls(answer.recommendAlbumList),
      withoutNulls(current.recommendAlbumList),
      count,
    );
    const data = { ...answer, recommendAlbumList };
    // Not awaited: the caller gets the merged data even if storing it fails.
    logFailure(LKStorage.setObject(STORAGE_KEY, data), '[ContinueListen] save fail:');
    return { changed: true, data };
  },
};
