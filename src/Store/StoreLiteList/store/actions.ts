/*
 * Loads and renews the state of one store channel. A reload restores the stored list, its batches
 * and the categories, while a sync requests the list and the categories side by side and puts both
 * in the state with one action. The two requests fail differently: without a list the sync throws,
 * but without categories it carries on and keeps the current ones. Changes of albums or tracks and
 * new related sections are handed to the shared list thunks with this channel's parameters.
 */
import { createAction } from '@reduxjs/toolkit';
import BridgeManager from 'src/Common/BridgeManager';
import type { AppInfo } from 'src/Common/hostRecords';
import { UtmSource } from 'src/Core/Constant';
import recommendApi from 'src/Core/Recommend/api/api';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';
import { extractBatches, readStoredBatches } from 'src/Store/SectionList/batches';
import { createListActions, type ListReplacement } from 'src/Store/SectionList/state';
import { createListThunks } from 'src/Store/SectionList/thunks';
import api from '../api/api';
import type { ChannelCategories, ListId, LiteListData } from '../domain/networkModel';
import type { LiteListState } from './state';

const PREFIX = 'storeLiteList';
const TAG = '[StoreLiteList]';
const ITEM_COUNT = 24;

export const listActions = createListActions(PREFIX);
export const {
  setMainLoadingStatus,
  replaceRecommendAction,
  replaceRecommendTracksAction,
  insertNewRelationRecommend,
} = listActions;

/** Without `categories` or `appInfo` the current ones are kept. */
export const replaceListData = createAction<
  ListReplacement<LiteListData> & { categories?: ChannelCategories; appInfo?: AppInfo }
>(`${PREFIX}/REPLACE_LIST_DATA`);

const thunks = createListThunks<LiteListState>(TAG, listActions);

/**
 * Needs a valid id, because building the storage key throws without one; the screen checks this
 * before it dispatches.
 */
export const reloadMainData = (listId: ListId) =>
  thunks.reload(async () => {
    const [data, categories, appInfo, updateTime] = await Promise.all([
      api.reload(listId),
      api.reloadCategories(listId),
      BridgeManager.getAppInfo(),
      recommendApi.reloadUpdateTime(listId.id ?? ''),
    ]);
    // This action carries no loading status, so unlike the one below it does not declare the
    // screen idle.
    if (modelHelper.isEmpty(data)) {
      // Sets only the app information, which the screen needs even if there is no stored list.
      return replaceListData({ data: {}, recommends: {}, recommendTracks: {}, appInfo, updateTime });
    }
    // Waits for the list, since the batches to read are those of its sections.
    const batches = await readStoredBatches(data);
    return replaceListData({ data, ...batches, categories, appInfo, updateTime, mainLoadingStatus: 'idle' });
  });

/** Resolves with undefined if the categories are unchanged or the request has failed. */
async function newCategories(
  listId: ListId,
  previous: ChannelCategories,
): Promise<ChannelCategories | undefined> {
  // Sends 0 if the state has no categories, even if it has a synckey. With synckey 5 and an empty
  // list, sending 5 could bring back 5, which would count as unchanged and leave the pills
  // missing.
  const synckey = previous.categoryList?.length ? (previous.synckey ?? 0) : 0;
  try {
    const answer = await api.syncCategories({
      id: listId.id,
      synckey,
      utm_source: UtmSource.subStore,
    });
    // A missing or zero synckey in the answer never counts as unchanged, so 0 sent and 0 received
    // still gives new categories.
    if (!answer || (answer.synckey && answer.synckey === synckey)) {
      return undefined;
    }
    api.saveCategories(answer, listId);
    return answer;
  } catch (error) {
    console.log(`${TAG} syncMainData fail:`, error);
    return undefined;
  }
}

export const syncMainData = (listId: ListId, force: boolean) =>
  thunks.sync({
    force,
    isThrottled: true,
    timeKey: listId.id ?? '',
    async fetch(getState, updateTime) {
      // Asks for 24 albums and 24 tracks; without the last argument the track count would be 10.
      const params = api.calcCGIParams(listId, getState(), ITEM_COUNT, ITEM_COUNT);
      const [answer, categories] = await Promise.all([
        api.sync(params),
        newCategories(listId, getState().categories),
      ]);
      // Stops before the list is saved or an action is built. New categories may already be stored
      // by now, because `newCategories` saves them itself.
      if (!answer) {
        throw new Error('The server sent no list.');
      }
      // An unchanged list must not replace the current one, which may have a new related section by now.
      const data = answer.synckey === params.synckey ? {} : answer;
      // Called after both requests have ended, so `getState` gives the list as it is then, with
      // whatever was inserted meanwhile.
      return () => {
        const batches = extractBatches(
          { ...getState().data, ...data },
          `/store/litelist, params:${JSON.stringify(params)}`,
        );
        // Compares identity: `data` is the answer object itself only if the list is new. Copying
        // the answer above would make this test fail and end the saving.
        if (data === answer) {
          api.save(answer, listId);
        }
        return replaceListData({ data, ...batches, categories, updateTime, mainLoadingStatus: 'idle' });
      };
    },
  });

export const changeRecommend = (sectionId: string, networkParam: string, pageSize: number, width: number) =>
  thunks.changeAlbums({ sectionId, networkParam, pageSize, width, utm: UtmSource.explore });

export const changeRecommendTrack = (
  sectionId: string,
  networkParam: string,
  pageSize: number,
  width: number,
) => thunks.changeTracks({ sectionId, networkParam, pageSize, width, utm: UtmSource.subStore });

/**
 * Passes the request as a function, so it starts when `insertRelated` calls it and not when the
 * thunk is created.
 */
export const syncNewRelationRecommend = (
  sectionId: string,
  albumId: string,
  trackId: string,
  networkParam: string,
  width: number,
  tracksPerPage: number,
) =>
  thunks.insertRelated(sectionId, () =>
    api.syncNewRelationRecommend(albumId, trackId, networkParam, width, tracksPerPage),
  );
