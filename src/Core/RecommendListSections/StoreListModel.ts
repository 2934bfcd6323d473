// Finds sections in the data of the store's lists, and inserts a section that the server sends later.

import { AlbumDisplayType, WebProtoType } from 'src/Core/Interface/iRecommendEntity';
import recommendApi from 'src/Core/Recommend/api/api';
import recommendTrackApi from 'src/Core/Recommend/api/trackApi';
import { type JoinedTracks, modelHelper as networkModel } from 'src/Core/Recommend/domain/networkModel';
import type {
  AlbumBatchPages,
  AlbumPage,
  ExploreListAnswer,
  TrackBatchPages,
} from 'src/Core/Recommend/domain/records';
import type { program, StoreListData } from './records';

export { type ContinueListenData, ItemViewTypes, type StoreListSection } from './sections';

type Data = StoreListData | null | undefined;

const sectionsOf = (data: Data): program[] => (data?.program ?? []).filter((section) => section != null);

function isEmpty(data: Data): boolean {
  return !data?.program?.length && !data?.subList?.length;
}

/** The sections that need a page state, separately for albums and tracks. */
function pickBatchItemsFromList(data: Data) {
  const batches = sectionsOf(data).filter(
    ({ id, param, webType }) => id && param && webType === WebProtoType.kChangeBatch,
  );
  return {
    recAlbumsItems: batches.filter(({ displayType }) => displayType === AlbumDisplayType.kAlbum),
    recTracksItems: batches.filter(({ displayType }) => displayType === AlbumDisplayType.kProgram),
  };
}

const pickLiveItemsFromList = (data: Data): program[] =>
  sectionsOf(data).filter(({ displayType }) => displayType === AlbumDisplayType.kLive);

function pickFirst(data: Data, displayType: AlbumDisplayType): { item: program; index: number } | null {
  const sections = data?.program ?? [];
  const index = sections.findIndex((section) => section?.displayType === displayType);
  const item = sections[index];
  return item ? { item, index } : null;
}

const pickNewUserItemFromList = (data: Data) => pickFirst(data, AlbumDisplayType.kUserWelfare);
const pickContinueListenItemFromList = (data: Data) => pickFirst(data, AlbumDisplayType.kContinueListen);

/**
 * Inserts the section of the answer after the one that led to it. Returns the data unchanged if that one has
 * been removed.
 */
function insertAfter(data: StoreListData, preSectionId: string, answer: ExploreListAnswer): StoreListData {
  const sections = data.program ?? [];
  const index = sections.findIndex((section) => section?.id === preSectionId);
  if (!answer.recommendData || index < 0) {
    return data;
  }
  return {
    ...data,
    program: [...sections.slice(0, index + 1), answer.recommendData, ...sections.slice(index + 1)],
    // The answer's records come first, because the first record with an id is used.
    users: [...(answer.users ?? []), ...(data.users ?? [])],
    albums: [...(answer.albums ?? []), ...(data.albums ?? [])],
  };
}

interface RelationMerge {
  newData: StoreListData;
  /** New page states, by section id. */
  recAlbumsItems: Record<string, Required<Pick<AlbumPage, 'albumList'>>>;
  recTracksItems: Record<string, JoinedTracks>;
}

/**
 * Inserts a related section into the list and stores its first page. Returns null if there is nothing to
 * insert.
 */
function mergeRelationRecommendToData(
  data: Data,
  _recommends: AlbumBatchPages | undefined,
  _recommendTracks: TrackBatchPages | undefined,
  preSectionId: string | null | undefined,
  answer: ExploreListAnswer | null | undefined,
): RelationMerge | null {
  if (!data?.program?.length || !preSectionId || !answer || Object.keys(answer).length === 0) {
    return null;
  }
  const newData = insertAfter(data, preSectionId, answer);
  const merge: RelationMerge = { newData, recAlbumsItems: {}, recTracksItems: {} };
  const relatedId = answer.recommendData?.id;
  const { recAlbumsItems, recTracksItems } = pickBatchItemsFromList(newData);
  for (const { id = '', recommendAlbumList } of recAlbumsItems) {
    if (id === relatedId) {
      merge.recAlbumsItems[id] = { albumList: recommendAlbumList ?? [] };
      recommendApi.save(merge.recAlbumsItems[id], id);
    }
  }
  for (const { id = '', recommendTrackList } of recTracksItems) {
    if (id === relatedId) {
      merge.recTracksItems[id] = networkModel.combineTrackAndOtherDomain(
        [],
        recommendTrackList ?? [],
        answer.albums ?? [],
        answer.users ?? [],
        '',
      );
      recommendTrackApi.save(merge.recTracksItems[id], id);
    }
  }
  return merge;
}

export const modelHelper = {
  isEmpty,
  pickBatchItemsFromList,
  pickLiveItemsFromList,
  pickNewUserItemFromList,
  pickContinueListenItemFromList,
  mergeRelationRecommendToData,
};
