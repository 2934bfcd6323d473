/*
 * Fills and renews the store list's state in two stages, first from data kept on the device and
 * then from the server. A reload gathers the stored list with its batches, welfare record, live
 * items and update time, and returns one action that carries them together. A sync sends the
 * current synckey, works out whether the list has changed, and returns a function that builds the
 * final action from the state at that later moment. Smaller thunks renew one part, such as the
 * welfare record, without touching the rest. The shared list thunks run the callbacks given here.
 */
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
import { createListActions, type ListReplacement } from 'src/Store/SectionList/state';
import { createListThunks } from 'src/Store/SectionList/thunks';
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

/**
 * Carries the list together with the data that its special sections need, so that one dispatch
 * brings the reducer a matching set.
 */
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

const thunks = createListThunks<StoreListState>('[StoreList]', listActions);

/**
 * An empty parent page falls back to the explore source just as a missing one does, because `||`
 * skips both.
 */
const utmOf = (parentPage: ParentPage) => parentPage || UtmSource.explore;
/**
 * Gives every parent page its own update time. Without a parent page the key is "StoreList_", and
 * reload and sync must build the same key to find the same time.
 */
const timeKeyOf = (parentPage: ParentPage) => `StoreList_${parentPage ?? ''}`;

export const reloadMainData = (parentPage: ParentPage) =>
  thunks.reload(async () => {
    const stored = await storeListApi.reload(parentPage);
    // Returns no action for an empty stored list, and leaves before the other reads are started.
    if (modelHelper.isEmpty(stored)) {
      return undefined;
    }
    // These reads do not depend on each other, so they run in parallel, and one rejection rejects
    // them all. The welfare and continue-listen data are read only if the stored list has a
    // section for them; otherwise an empty object takes their place.
    const [batches, welfare, continueListen, appInfo, updateTime, liveItems] = await Promise.all([
      readStoredBatches(stored),
      modelHelper.pickNewUserItemFromList(stored) ? newUserWelfareApi.reload() : {},
      modelHelper.pickContinueListenItemFromList(stored) ? continueListenApi.reload() : {},
      BridgeManager.getAppInfo(),
      recommendApi.reloadUpdateTime(timeKeyOf(parentPage)),
      liveApi.reload(),
    ]);
    // The welfare record is stored apart from the list, so it has to be merged into its section
    // before the list goes into the action.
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
  thunks.sync({
    force,
    isThrottled: Boolean(parentPage),
    timeKey: timeKeyOf(parentPage),
    async fetch(getState, updateTime) {
      // Spreading a falsy parent page adds nothing, so `version` is sent only if there is a parent
      // page.
      const params = {
        ...storeListApi.calcCGIParams(getState(), ALBUM_COUNT, utmOf(parentPage)),
        ...(parentPage && { version: 2 }),
      };
      const answer = await storeListApi.sync(params);
      if (!answer) {
        throw new Error('The server sent no list.');
      }
      // An unchanged list must not replace the current one, which may have a new related section by now.
      const isNew = answer.synckey !== params.synckey;
      // If synckey 7 was sent and 7 comes back, `data` is empty and changes nothing when spread
      // over the state. If 8 comes back, `data` is the whole answer.
      const data = isNew ? answer : {};
      if (isNew) {
        newUserWelfareApi.save(modelHelper.pickNewUserItemFromList(answer)?.item);
      }
      // Read after the request, as the state may have changed while it ran. The merged list holds
      // the sections even if the answer was unchanged, so the check for a continue-listen section
      // below works in both cases.
      const state = getState();
      const list = { ...state.data, ...data };
      // Without a continue-listen section the first entry is a falsy value instead of a request,
      // which is why its result is read with `?.` further down.
      const [continueListen, appInfo, liveItems] = await Promise.all([
        modelHelper.pickContinueListenItemFromList(list) &&
          continueListenApi.syncAndMerge(state.continueListen, CONTINUE_LISTEN_COUNT),
        BridgeManager.getAppInfo(),
        liveApi.syncAndMerge(state.liveItems),
      ]);
      // Returned as a function so that the state is read when the action is built, not when the
      // requests began. A batch or related section that arrived in between is then part of what
      // `extractBatches` sees.
      return () => {
        const batches = extractBatches(
          { ...getState().data, ...data },
          `/store/list, params:${JSON.stringify(params)}`,
        );
        // Saved together with its batches, because a stored list without them would lack their sections.
        if (isNew) {
          storeListApi.save(answer, parentPage);
        }
        return replaceListData({
          data,
          ...batches,
          liveItems,
          continueListen: continueListen?.data ?? {},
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
) => thunks.changeAlbums({ sectionId, networkParam, pageSize, width, utm: utmOf(parentPage) });

export const changeRecommendTrack = (
  sectionId: string,
  networkParam: string,
  pageSize: number,
  width: number,
  parentPage: ParentPage,
) => thunks.changeTracks({ sectionId, networkParam, pageSize, width, utm: utmOf(parentPage) });

/**
 * The request is wrapped in a function, so it does not start here; `insertRelated` gets the
 * section's id and decides when to call it.
 */
export const syncNewRelationRecommend = (
  sectionId: string,
  albumId: string,
  trackId: string,
  param: string,
  width: number,
  trackPageSize: number,
  parentPage: ParentPage,
) =>
  thunks.insertRelated(sectionId, () =>
    storeListApi.syncNewRelationRecommend(albumId, trackId, param, width, trackPageSize, utmOf(parentPage)),
  );

/**
 * Fetches the welfare record without reloading the list. A missing record leaves both storage and
 * state as they are, and an error is logged rather than passed on to the caller.
 */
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

/**
 * Resolves with the merged data in either case but dispatches only if something changed, which
 * spares subscribers a needless update. Errors are not caught here, so the caller has to handle a
 * rejection.
 */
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

/**
 * Merges against the live items in the state at the time of the call. A failed request dispatches
 * nothing and rejects to the caller.
 */
export const syncLiveItemsInfo = (): Thunk<StoreListState> => async (dispatch, getState) => {
  dispatch(replaceLiveItems(await liveApi.syncAndMerge(getState().liveItems)));
};
