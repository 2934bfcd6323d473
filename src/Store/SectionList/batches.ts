// The first batches of the sections that change batches, from the list itself or from storage.

import recommendApi from 'src/Core/Recommend/api/api';
import recommendTrackApi from 'src/Core/Recommend/api/trackApi';
import { modelHelper as networkModel } from 'src/Core/Recommend/domain/networkModel';
import type { program, StoreListData } from 'src/Core/RecommendListSections/records';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { Batches } from './state';

const idsOf = (sections: program[]) => sections.map(({ id = '' }) => id);

export async function readStoredBatches(data: StoreListData): Promise<Batches> {
  const { recAlbumsItems, recTracksItems } = modelHelper.pickBatchItemsFromList(data);
  const [recommends, recommendTracks] = await Promise.all([
    recommendApi.reloadBatch(idsOf(recAlbumsItems)),
    recommendTrackApi.reloadBatch(idsOf(recTracksItems)),
  ]);
  return { recommends, recommendTracks };
}

/** Returns the first batch of each section in the list, and stores it. `requestName` is for error logs. */
export function extractBatches(data: StoreListData, requestName: string): Batches {
  const { recAlbumsItems, recTracksItems } = modelHelper.pickBatchItemsFromList(data);
  const batches: Batches = { recommends: {}, recommendTracks: {} };
  for (const { id = '', recommendAlbumList } of recAlbumsItems) {
    batches.recommends[id] = { albumList: withoutNulls(recommendAlbumList) };
    recommendApi.save(batches.recommends[id], id);
  }
  for (const { id = '', recommendTrackList } of recTracksItems) {
    // Copied, because the next call changes the tracks in place, and the list may be a shared stored answer.
    const tracks = withoutNulls(recommendTrackList).map((track) => ({ ...track }));
    const page = networkModel.combineTrackAndOtherDomain(
      [],
      tracks,
      data.albums ?? [],
      data.users ?? [],
      requestName,
    );
    batches.recommendTracks[id] = page;
    recommendTrackApi.save(page, id);
  }
  return batches;
}
