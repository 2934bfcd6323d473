// The asynchronous actions of a list of store sections. The store list and a channel's list each wrap these with their
// own requests, storage keys and `utm_source`.

import type { UnknownAction } from '@reduxjs/toolkit';
import { calcRequestAlbumCount, calcRequestTracksCount } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import recommendApi from 'src/Core/Recommend/api/api';
import recommendTrackApi from 'src/Core/Recommend/api/trackApi';
import { addAlbums, turnAlbums, turnTracks } from 'src/Core/Recommend/domain/changeBatch';
import { modelHelper as networkModel } from 'src/Core/Recommend/domain/networkModel';
import type { ExploreListAnswer } from 'src/Core/Recommend/domain/records';
import { nowInSeconds } from 'src/Core/utils/clock';
import type { Thunk } from 'src/Core/utils/createScreenStore';
import { showError } from 'src/Core/utils/showError';
import type { ListActions, SectionListState } from './state';

const THROTTLE_SECONDS = 300;
/** A forced sync lasts at least this many milliseconds, so that its spinner is seen. */
const FORCED_SYNC_TIME = 1000;

interface SyncPlan<State> {
  /** A pull or a tap on the tab: never throttled, and a failure is told. */
  force: boolean;
  isThrottled: boolean;
  /** Names the stored time of the last sync. */
  timeKey: string;
  /**
   * Asks the server. The result stores the answers, and returns the action that shows them; it is called when the sync
   * ends, so that it builds on what is held by then. `now` is the sync's start in seconds.
   */
  fetch(getState: () => State, now: number): Promise<() => UnknownAction>;
}

interface BatchTap {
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

const requestMore = ({ networkParam, pageSize, width, utm }: BatchTap) =>
  recommendTrackApi.sync({
    networkParam,
    albumCount: calcRequestAlbumCount(width),
    trackCount: calcRequestTracksCount(pageSize),
    utm_source: utm,
  });

/** `tag` opens the list's log lines. */
export function createListEngine<State extends SectionListState>(tag: string, actions: ListActions) {
  /** `read` returns the action that shows the stored list. Without one the status stays "loading" for the sync. */
  const reload =
    (read: () => Promise<UnknownAction | undefined>): Thunk<State> =>
    async (dispatch, getState) => {
      if (getState().mainLoadingStatus === 'loading') {
        return Promise.reject('loading');
      }
      dispatch(actions.setMainLoadingStatus('loading'));
      try {
        const show = await read();
        if (show) {
          dispatch(show);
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
    }: SyncPlan<State>): Thunk<State, Promise<{ throttle: 1 } | undefined>> =>
    async (dispatch, getState) => {
      const now = nowInSeconds();
      if (!force && isThrottled && isFresh(getState(), now)) {
        return { throttle: 1 };
      }
      recommendApi.saveUpdateTime(now, timeKey);
      const [take] = await Promise.allSettled([
        fetch(getState, now),
        force && new Promise<void>((resolve) => setTimeout(resolve, FORCED_SYNC_TIME)),
      ]);
      try {
        if (take.status === 'rejected') {
          throw take.reason;
        }
        dispatch(take.value());
      } catch (error) {
        console.log(`${tag} syncMainData fail:`, error);
        if (force) {
          showError('加载失败');
        }
        if (getState().mainLoadingStatus !== 'idle') {
          dispatch(actions.setMainLoadingStatus('fail'));
        }
      }
    };

  const changeAlbums =
    (tap: BatchTap): Thunk<State> =>
    async (dispatch, getState) => {
      const { sectionId } = tap;
      const page = getState().recommends[sectionId];
      if (!page) {
        return;
      }
      const { needsMore, changes } = turnAlbums(page, tap.width);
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
        const { recommendAlbumList: albumList } = await requestMore(tap);
        // A sync may have taken the section away meanwhile.
        const currentPage = getState().recommends[sectionId];
        const toTurn = changes ? undefined : page.currentPageIndex;
        const grown = currentPage && addAlbums(currentPage, { albumList }, tap.width, toTurn);
        if (!grown) {
          return console.log(`${tag} changeRecommend fetch succ but no data:`, sectionId);
        }
        recommendApi.save({ albumList }, sectionId);
        dispatch(actions.replaceRecommendAction({ [sectionId]: grown }));
      } catch (error) {
        console.log(`${tag} changeRecommend fetch fail:`, error);
      }
    };

  const changeTracks =
    (tap: BatchTap): Thunk<State> =>
    async (dispatch, getState) => {
      const { sectionId } = tap;
      const page = getState().recommendTracks[sectionId];
      if (!page) {
        return;
      }
      const { needsMore, changes } = turnTracks(page, tap.pageSize);
      console.log(`${tag} changeRecommendTracks id:`, sectionId, page.currentPageIndex, needsMore);
      if (changes) {
        dispatch(actions.replaceRecommendTracksAction({ [sectionId]: changes }));
      }
      if (!needsMore) {
        return;
      }
      try {
        const answer = await requestMore(tap);
        const currentPage = getState().recommendTracks[sectionId];
        // An empty batch must not take the place of the stored one, or the section would be missing at the next start.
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
    (sectionId: string, ask: () => Promise<ExploreListAnswer | null>): Thunk<State> =>
    async (dispatch) => {
      try {
        const answer = await ask();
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
