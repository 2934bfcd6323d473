// The asynchronous actions of a list of store sections. The store list and the channels use them with their
// own requests, storage keys and `utm_source`.

import type { UnknownAction } from '@reduxjs/toolkit';
import { watchAccount } from 'src/Common/hostCall';
import { calcRequestAlbumCount, calcRequestTracksCount } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import recommendApi from 'src/Core/Recommend/api/api';
import recommendTrackApi from 'src/Core/Recommend/api/trackApi';
import { addAlbums, showNextAlbums, showNextTracks } from 'src/Core/Recommend/domain/changeBatch';
import { modelHelper as networkModel } from 'src/Core/Recommend/domain/networkModel';
import type { ExploreListAnswer } from 'src/Core/Recommend/domain/records';
import { nowInSeconds } from 'src/Core/utils/clock';
import type { Thunk } from 'src/Core/utils/createScreenStore';
import { showError } from 'src/Core/utils/showError';
import type { ListActions, SectionListState } from './state';

const THROTTLE_SECONDS = 300;
/** Minimum duration of a forced sync in milliseconds, so that its spinner is visible. */
const FORCED_SYNC_TIME = 1000;

interface SyncOptions<State> {
  /** True after a pull or a tap on the tab: the sync is not throttled, and a failure shows a message. */
  force: boolean;
  isThrottled: boolean;
  /** Storage key for the time of the last sync. */
  timeKey: string;
  /**
   * Sends the requests. The returned function stores the answers and creates the action that shows them. It
   * is called at the end of the sync, so that it uses the state at that time. `now` is the start of the sync
   * in seconds.
   */
  fetch(getState: () => State, now: number): Promise<() => UnknownAction>;
}

interface BatchRequest {
  sectionId: string;
  networkParam: string;
  pageSize: number;
  width: number;
  utm: string;
}

function isFresh({ recommends, recommendTracks, updateTime }: SectionListState, now: number): boolean {
  const hasBatches = Object.keys(recommends).length + Object.keys(recommendTracks).length > 0;
  return hasBatches && typeof updateTime === 'number' && Math.abs(now - updateTime) <= THROTTLE_SECONDS;
}

const requestMore = ({ networkParam, pageSize, width, utm }: BatchRequest) =>
  recommendTrackApi.sync({
    networkParam,
    albumCount: calcRequestAlbumCount(width),
    trackCount: calcRequestTracksCount(pageSize),
    utm_source: utm,
  });

/** `tag` is the prefix of the list's log lines. */
export function createListThunks<State extends SectionListState>(tag: string, actions: ListActions) {
  /** `read` returns the action that shows the stored list. Without one the status stays "loading". */
  const reload =
    (read: () => Promise<UnknownAction | undefined>): Thunk<State> =>
    async (dispatch, getState) => {
      if (getState().mainLoadingStatus === 'loading') {
        return Promise.reject('loading');
      }
      dispatch(actions.setMainLoadingStatus('loading'));
      try {
        const showAction = await read();
        if (showAction) {
          dispatch(showAction);
        }
      } catch (error) {
        console.log(`${tag} reloadMainData fail:`, error);
      }
    };

  const sync =
    ({
      force,
      isThrottled,
      timeKey,
      fetch,
    }: SyncOptions<State>): Thunk<State, Promise<{ throttle: 1 } | undefined>> =>
    async (dispatch, getState) => {
      const now = nowInSeconds();
      if (!force && isThrottled && isFresh(getState(), now)) {
        return { throttle: 1 };
      }
      const isSameAccount = watchAccount();
      recommendApi.saveUpdateTime(now, timeKey);
      const [fetched] = await Promise.allSettled([
        fetch(getState, now),
        force && new Promise<void>((resolve) => setTimeout(resolve, FORCED_SYNC_TIME)),
      ]);
      try {
        if (fetched.status === 'rejected') {
          throw fetched.reason;
        }
        if (!isSameAccount()) {
          throw new Error('Another account has logged in since the sync began.');
        }
        dispatch(fetched.value());
      } catch (error) {
        console.log(`${tag} syncMainData fail:`, error);
        if (force && isSameAccount()) {
          showError('加载失败');
        }
        if (getState().mainLoadingStatus !== 'idle') {
          dispatch(actions.setMainLoadingStatus('fail'));
        }
      }
    };

  const changeAlbums =
    (request: BatchRequest): Thunk<State> =>
    async (dispatch, getState) => {
      const { sectionId } = request;
      const page = getState().recommends[sectionId];
      if (!page) {
        return;
      }
      const { needsMore, changes } = showNextAlbums(page, request.width);
      console.log(
        `${tag} changeRecommend id:`,
        sectionId,
        page.currentPageIndex,
        page.albumList.length,
        needsMore,
      );
      if (changes) {
        dispatch(actions.replaceRecommendAction({ [sectionId]: changes }));
      }
      if (!needsMore) {
        return;
      }
      try {
        const { recommendAlbumList: albumList } = await requestMore(request);
        // A sync may have removed the section during the request.
        const currentPage = getState().recommends[sectionId];
        const pageToChange = changes ? undefined : page.currentPageIndex;
        const extended = currentPage && addAlbums(currentPage, { albumList }, request.width, pageToChange);
        if (!extended) {
          return console.log(`${tag} changeRecommend fetch succ but no data:`, sectionId);
        }
        recommendApi.save({ albumList }, sectionId);
        dispatch(actions.replaceRecommendAction({ [sectionId]: extended }));
      } catch (error) {
        console.log(`${tag} changeRecommend fetch fail:`, error);
      }
    };

  const changeTracks =
    (request: BatchRequest): Thunk<State> =>
    async (dispatch, getState) => {
      const { sectionId } = request;
      const page = getState().recommendTracks[sectionId];
      if (!page) {
        return;
      }
      const { needsMore, changes } = showNextTracks(page, request.pageSize);
      console.log(`${tag} changeRecommendTracks id:`, sectionId, page.currentPageIndex, needsMore);
      if (changes) {
        dispatch(actions.replaceRecommendTracksAction({ [sectionId]: changes }));
      }
      if (!needsMore) {
        return;
      }
      try {
        const answer = await requestMore(request);
        const currentPage = getState().recommendTracks[sectionId];
        // If an empty batch replaced the stored one, the section would be missing after a restart.
        if (!currentPage || answer.recommendTrackList.length === 0) {
          return;
        }
        recommendTrackApi.save({ recommendTrackList: answer.recommendTrackList, users: [] }, sectionId);
        dispatch(
          actions.replaceRecommendTracksAction({
            [sectionId]: networkModel.mergeRecommendTracks(currentPage, answer),
          }),
        );
      } catch (error) {
        console.log(`${tag} changeRecommend fetch fail:`, error);
      }
    };

  const insertRelated =
    (sectionId: string, fetchRelated: () => Promise<ExploreListAnswer | null>): Thunk<State> =>
    async (dispatch) => {
      try {
        const answer = await fetchRelated();
        const section = answer?.recommendData;
        if (answer && (section?.recommendAlbumList?.length || section?.recommendTrackList?.length)) {
          dispatch(actions.insertNewRelationRecommend(answer, sectionId));
        }
      } catch (error) {
        console.log(`${tag} syncNewRelationRecommend fail:`, error);
      }
    };

  return { reload, sync, changeAlbums, changeTracks, insertRelated };
}
