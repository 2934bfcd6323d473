// State and actions that the store list and the channels share. Each screen adds its own fields.

import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { AppInfo } from 'src/Common/hostRecords';
import type {
  AlbumBatchPage,
  AlbumBatchPages,
  ExploreListAnswer,
  TrackBatchPage,
  TrackBatchPages,
} from 'src/Core/Recommend/domain/records';
import {
  reduceRecommendsState,
  reduceRecommendTracksState,
  type Updates,
} from 'src/Core/Recommend/store/reducers';
import type { program, StoreListData } from 'src/Core/RecommendListSections/records';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';
import { createSections } from 'src/Core/RecommendListSections/StoreListSections';

export interface SectionListState<Data extends StoreListData = StoreListData> {
  data: Data;
  /** The albums of the sections that change batches, by section id. `recommendTracks` has the tracks. */
  recommends: AlbumBatchPages;
  recommendTracks: TrackBatchPages;
  appInfo: AppInfo;
  mainLoadingStatus: LoadingStatus;
  /** Start of the last sync, in seconds. If it is not a number, there was no sync. */
  updateTime: unknown;
}

/** The first batches of the sections that change batches, by section id. */
export interface Batches {
  recommends: Updates<AlbumBatchPage>;
  recommendTracks: Updates<TrackBatchPage>;
}

export interface ListReplacement<Data> extends Batches {
  data: Data;
  updateTime: unknown;
  mainLoadingStatus?: LoadingStatus;
}

export const emptyListState = {
  recommends: {},
  recommendTracks: {},
  appInfo: {},
  mainLoadingStatus: 'idle',
  updateTime: 0,
} as const;

/**
 * The synckey for the next request. If there are no sections to show, it is 0 to request the whole list. With
 * the old synckey the server would only answer that nothing has changed.
 */
export function currentSynckey({ data, recommends, recommendTracks }: SectionListState): number {
  const sections = createSections(data.program, [], data.users, data.albums, recommends, recommendTracks);
  return sections.length > 0 ? (data.synckey ?? 0) : 0;
}

/** `prefix` is the screen's prefix for the action types. */
export const createListActions = (prefix: string) => ({
  setMainLoadingStatus: createAction(
    `${prefix}/SET_MAIN_LOADING_STATUS`,
    (mainLoadingStatus: LoadingStatus) => ({
      payload: { mainLoadingStatus },
    }),
  ),
  replaceRecommendAction: createAction(
    `${prefix}/REPLACE_RECOMMEND`,
    (recommends: Batches['recommends']) => ({
      payload: { recommends },
    }),
  ),
  replaceRecommendTracksAction: createAction(
    `${prefix}/REPLACE_RECOMMEND_TRACKS`,
    (recommendTracks: Batches['recommendTracks']) => ({ payload: { recommendTracks } }),
  ),
  insertNewRelationRecommend: createAction(
    `${prefix}/INSERT_RELATION_RECOMMEND`,
    (newRecommend: ExploreListAnswer, preSectionId: string) => ({ payload: { newRecommend, preSectionId } }),
  ),
});

export type ListActions = ReturnType<typeof createListActions>;

/** Merges the new list into the current one, field by field. All batches go back to their first page. */
export function replaceList<State extends SectionListState>(
  state: State,
  list: ListReplacement<State['data']>,
): State {
  return {
    ...state,
    data: { ...state.data, ...list.data },
    recommends: reduceRecommendsState(state.recommends, list.recommends, true),
    recommendTracks: reduceRecommendTracksState(state.recommendTracks, list.recommendTracks, true),
    updateTime: list.updateTime,
    mainLoadingStatus: list.mainLoadingStatus || state.mainLoadingStatus,
  };
}

/** Inserts the related section after `preSectionId`, and removes an older section with the same id. */
function insertRelated<State extends SectionListState>(
  state: State,
  answer: ExploreListAnswer,
  preSectionId: string,
): State {
  const { data, recommends, recommendTracks } = state;
  if (!data.program?.some((section) => section?.id === preSectionId)) {
    return state;
  }
  const related = answer.recommendData;
  const isOlder = (section: program | null) =>
    Boolean(related?.id) && section?.id === related?.id && section !== related;
  // `preSectionId` marks the position, so that section is removed only afterwards if it is the older one.
  const others = {
    ...data,
    program: data.program.filter((section) => section?.id === preSectionId || !isOlder(section)),
  };
  const merge = modelHelper.mergeRelationRecommendToData(
    others,
    recommends,
    recommendTracks,
    preSectionId,
    answer,
  );
  if (!merge) {
    return state;
  }
  return {
    ...state,
    data: { ...merge.newData, program: merge.newData.program?.filter((section) => !isOlder(section)) },
    recommends: { ...recommends, ...reduceRecommendsState({}, merge.recAlbumsItems) },
    recommendTracks: { ...recommendTracks, ...reduceRecommendTracksState({}, merge.recTracksItems) },
  };
}

export function reduceList<State extends SectionListState>(
  actions: ListActions,
  state: State,
  action: UnknownAction,
): State {
  if (actions.setMainLoadingStatus.match(action)) {
    return { ...state, ...action.payload };
  }
  if (actions.replaceRecommendAction.match(action)) {
    return { ...state, recommends: reduceRecommendsState(state.recommends, action.payload.recommends) };
  }
  if (actions.replaceRecommendTracksAction.match(action)) {
    const { recommendTracks } = action.payload;
    return { ...state, recommendTracks: reduceRecommendTracksState(state.recommendTracks, recommendTracks) };
  }
  if (actions.insertNewRelationRecommend.match(action)) {
    return insertRelated(state, action.payload.newRecommend, action.payload.preSectionId);
  }
  return state;
}
