import { createAction } from '@reduxjs/toolkit';
import BridgeManager from 'src/Common/BridgeManager';
import type { AppInfo } from 'src/Common/hostRecords';
import { UtmSource } from 'src/Core/Constant';
import recommendApi from 'src/Core/Recommend/api/api';
import type { program, StoreListData } from 'src/Core/RecommendListSections/records';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';
import type { ContinueListenData } from 'src/Core/RecommendListSections/sections';
import type { Thunk } from 'src/Core/utils/createScreenStore';
import continueListenApi from 'src/Store/ContinueListen/api/api';
import liveApi, { type LiveItems } from 'src/Store/LiveEntrance/api/liveApi';
import newUserWelfareApi from 'src/Store/NewUserWelfare/api/newUserWelfareApi';
import { extractBatches, readStoredBatches } from 'src/Store/SectionList/batches';
import { createListEngine } from 'src/Store/SectionList/engine';
import { createListActions, type ListReplacement } from 'src/Store/SectionList/state';
import storeListApi, { type ParentPage } from '../api/api';
import * as types from './actionTypes';
import type { StoreListState } from './state';
import { withWelfare } from './welfare';

const ALBUM_COUNT = 24;
const CONTINUE_LISTEN_COUNT = 8;

export const listActions = createListActions(types.PREFIX);
export const {
  setMainLoadingStatus,
  replaceRecommendAction,
  replaceRecommendTracksAction,
  insertNewRelationRecommend,
} = listActions;

export const replaceListData = createAction<
  ListReplacement<StoreListData> & {
    liveItems: LiveItems;
    continueListen: ContinueListenData;
    appInfo: AppInfo;
  }
>(types.REPLACE_LIST_DATA);
export const replaceNewUserWelfare = createAction<program>(types.REPLACE_NEW_USER_WELFARE);
export const replaceContinueListen = createAction<ContinueListenData>(types.REPLACE_CONTINUE_LISTEN);
export const replaceLiveItems = createAction<LiveItems>(types.REPLACE_LIVE_ITEMS);

const engine = createListEngine<StoreListState>('[StoreList]', listActions);

const utmOf = (parentPage: ParentPage) => parentPage || UtmSource.explore;
const timeKeyOf = (parentPage: ParentPage) => `StoreList_${parentPage ?? ''}`;

export const reloadMainData = (parentPage: ParentPage) =>
  engine.reload(async () => {
    const stored = await storeListApi.reload(parentPage);
    if (modelHelper.isEmpty(stored)) {
      return undefined;
    }
    const [batches, welfare, continueListen, appInfo, updateTime, liveItems] = await Promise.all([
      readStoredBatches(stored),
      modelHelper.pickNewUserItemFromList(stored) ? newUserWelfareApi.reload() : {},
      modelHelper.pickContinueListenItemFromList(stored) ? continueListenApi.reload() : {},
      BridgeManager.getAppInfo(),
      recommendApi.reloadUpdateTime(timeKeyOf(parentPage)),
      liveApi.reload(),
    ]);
    const data = withWelfare(stored, welfare);
    return replaceListData({
      data,
      ...batches,
      liveItems,
      continueListen,
      appInfo,
      updateTime,
      mainLoadingStatus: 'idle',
    });
  });

export const syncMainData = (force: boolean, parentPage: ParentPage) =>
  engine.sync({
    force,
    isThrottled: Boolean(parentPage),
    timeKey: timeKeyOf(parentPage),
    async fetch(getState, updateTime) {
      const params = {
        ...storeListApi.calcCGIParams(getState(), ALBUM_COUNT, utmOf(parentPage)),
        ...(parentPage && { version: 2 }),
      };
      const answer = await storeListApi.sync(params);
      if (!answer) {
        throw new Error('The server sent no list.');
      }
      // An unchanged list replaces no field, so what is put into the held one meanwhile stays.
      const isNew = answer.synckey !== params.synckey;
      const data = isNew ? answer : {};
      if (isNew) {
        newUserWelfareApi.save(modelHelper.pickNewUserItemFromList(answer)?.item);
      }
      const state = getState();
      const list = { ...state.data, ...data };
      const [heard, appInfo, liveItems] = await Promise.all([
        modelHelper.pickContinueListenItemFromList(list) &&
          continueListenApi.syncAndMerge(state.continueListen, CONTINUE_LISTEN_COUNT),
        BridgeManager.getAppInfo(),
        liveApi.syncAndMerge(state.liveItems),
      ]);
      return () => {
        const batches = extractBatches(
          { ...getState().data, ...data },
          `/store/list, params:${JSON.stringify(params)}`,
        );
        // Together with its batches: left between the two, the list would come back without those sections.
        if (isNew) {
          storeListApi.save(answer, parentPage);
        }
        return replaceListData({
          data,
          ...batches,
          liveItems,
          continueListen: heard?.data ?? {},
          appInfo,
          updateTime,
          mainLoadingStatus: 'idle',
        });
      };
    },
  });

export const changeRecommend = (
  sectionId: string,
  networkParam: string,
  pageSize: number,
  width: number,
  parentPage: ParentPage,
) => engine.changeAlbums({ sectionId, networkParam, pageSize, width, utm: utmOf(parentPage) });

export const changeRecommendTrack = (
  sectionId: string,
  networkParam: string,
  pageSize: number,
  width: number,
  parentPage: ParentPage,
) => engine.changeTracks({ sectionId, networkParam, pageSize, width, utm: utmOf(parentPage) });

export const syncNewRelationRecommend = (
  sectionId: string,
  albumId: string,
  trackId: string,
  param: string,
  width: number,
  trackPageSize: number,
  parentPage: ParentPage,
) =>
  engine.insertRelated(sectionId, () =>
    storeListApi.syncNewRelationRecommend(albumId, trackId, param, width, trackPageSize, utmOf(parentPage)),
  );

export const syncNewUserWelfare = (): Thunk<StoreListState> => async (dispatch) => {
  try {
    const record = await newUserWelfareApi.sync(newUserWelfareApi.calcCGIParams());
    if (!record) {
      return;
    }
    newUserWelfareApi.save(record);
    dispatch(replaceNewUserWelfare(record));
  } catch (error) {
    console.log('[StoreList] syncNewUserWelfare fail:', error);
  }
};

export const syncContinueListen =
  (): Thunk<StoreListState, Promise<ContinueListenData>> => async (dispatch, getState) => {
    const { changed, data } = await continueListenApi.syncAndMerge(
      getState().continueListen,
      CONTINUE_LISTEN_COUNT,
    );
    if (changed) {
      dispatch(replaceContinueListen(data));
    }
    return data;
  };

export const syncLiveItemsInfo = (): Thunk<StoreListState> => async (dispatch, getState) => {
  dispatch(replaceLiveItems(await liveApi.syncAndMerge(getState().liveItems)));
};
