// Store of the statistics screen: both dashboards, and every series that has been loaded. The selected range
// and metric of a tab are marked by `selected` in its dashboard.

import { createSlice, type PayloadAction, type ThunkAction, type UnknownAction } from '@reduxjs/toolkit';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import { showError } from 'src/Core/utils/showError';
import { kFansType, kListenType, podcastDetailApi } from '../api/api';
import type { DashboardOption } from '../api/records';
import { type DashboardReply, type DashboardSeries, readDashboard } from './dashboard';

export const kRangeDate = 'rangeDate';
export const kRangeIndex = 'rangeIndex';
export type RangeType = typeof kRangeDate | typeof kRangeIndex;

export interface PodcastSummaryState {
  /** The listen dashboard, then the subscribe dashboard. Empty until the first load has succeeded. */
  childList: DashboardReply[];
  dataCache: Record<string, DashboardSeries>;
  /** The choice whose series each tab shows. While a request runs, the chips already show the next choice. */
  shownChoices: Choice[];
  mainLoadingStatus: LoadingStatus;
}

interface Choice {
  tabIndex: number;
  range: number;
  index: number;
}

const typeOf = (tabIndex: number) => (tabIndex === 0 ? kListenType : kFansType);
const keyOf = ({ tabIndex, range, index }: Choice) => `${typeOf(tabIndex)}_${range}_${index}`;

export function rangesDataFromState(state: PodcastSummaryState, tabIndex: number, rangeType: RangeType) {
  return state.childList[tabIndex]?.detail[rangeType === kRangeDate ? 'range' : 'index'] ?? [];
}

export function currentIndexFromState(state: PodcastSummaryState, tabIndex: number, rangeType: RangeType) {
  return rangesDataFromState(state, tabIndex, rangeType).find(({ selected }) => selected)?.id ?? 0;
}

const choiceOf = (state: PodcastSummaryState, tabIndex: number): Choice => ({
  tabIndex,
  range: currentIndexFromState(state, tabIndex, kRangeDate),
  index: currentIndexFromState(state, tabIndex, kRangeIndex),
});

function select(state: PodcastSummaryState, tabIndex: number, rangeType: RangeType, id: unknown): void {
  for (const option of rangesDataFromState(state, tabIndex, rangeType)) {
    option.selected = Number(option.id === id);
  }
}

const initialState: PodcastSummaryState = {
  childList: [],
  dataCache: {},
  shownChoices: [],
  mainLoadingStatus: 'idle',
};

const { reducer, actions } = createSlice({
  name: 'PodcastSummary',
  initialState,
  reducers: {
    SET_MAIN_LOADING_STATUS(state, { payload }: PayloadAction<{ mainLoadingStatus: LoadingStatus }>) {
      state.mainLoadingStatus = payload.mainLoadingStatus;
    },

    REPLACE_MAIN_LIST_DATA(
      _state,
      { payload }: PayloadAction<{ data: DashboardReply[]; mainLoadingStatus: LoadingStatus }>,
    ) {
      const choices = payload.data.map((_, tabIndex) => ({ tabIndex, range: 0, index: 0 }));
      return {
        childList: payload.data,
        dataCache: Object.fromEntries(
          choices.map((choice, tabIndex) => [keyOf(choice), payload.data[tabIndex].detail.data]),
        ),
        shownChoices: choices,
        mainLoadingStatus: payload.mainLoadingStatus,
      };
    },

    /**
     * If another choice has been made in the meantime, the answer is only cached. No component reads the
     * cache.
     */
    REPLACE_CHILD_LIST_DATA(state, { payload }: PayloadAction<Choice & { data: DashboardReply }>) {
      state.dataCache[keyOf(payload)] = payload.data.detail.data;
      if (keyOf(payload) === keyOf(choiceOf(state, payload.tabIndex))) {
        const { data, ...choice } = payload;
        state.childList[payload.tabIndex] = data;
        state.shownChoices[payload.tabIndex] = choice;
      }
    },

    UPDATE_SELECTED_RANGE(
      state,
      { payload }: PayloadAction<{ tabIndex: number; rangeType: RangeType; item: DashboardOption }>,
    ) {
      select(state, payload.tabIndex, payload.rangeType, payload.item.id);
    },

    SELECT_SHOWN_CHOICE(state, { payload: { tabIndex } }: PayloadAction<{ tabIndex: number }>) {
      const { range, index } = state.shownChoices[tabIndex];
      select(state, tabIndex, kRangeDate, range);
      select(state, tabIndex, kRangeIndex, index);
    },
  },
});

type Thunk = ThunkAction<Promise<void>, PodcastSummaryState, undefined, UnknownAction>;

const requestDashboard = (params: object) => podcastDetailApi.syncSummary(params).then(readDashboard);

/**
 * The first load. It succeeds only if both dashboards have loaded. Rejects with "loading" while another one
 * runs.
 */
export const syncMainData =
  (albumId?: string): Thunk =>
  async (dispatch, getState) => {
    if (getState().mainLoadingStatus === 'loading') {
      return Promise.reject('loading');
    }
    dispatch(actions.SET_MAIN_LOADING_STATUS({ mainLoadingStatus: 'loading' }));
    try {
      const data = await Promise.all(
        [kListenType, kFansType].map((type) => requestDashboard({ albumId, type })),
      );
      dispatch(actions.REPLACE_MAIN_LIST_DATA({ data, mainLoadingStatus: 'idle' }));
    } catch (error) {
      console.log('[PodcastSummary] syncMainData fail:', error);
      dispatch(actions.SET_MAIN_LOADING_STATUS({ mainLoadingStatus: 'fail' }));
    }
  };

/**
 * For a tap on a chip. The chip is selected at once. If the request fails, the chips return to the choice
 * whose series is shown.
 */
export const fetchDetailData =
  (albumId: string | undefined, tabIndex: number, rangeType: RangeType, item: DashboardOption): Thunk =>
  async (dispatch, getState) => {
    dispatch(actions.UPDATE_SELECTED_RANGE({ tabIndex, rangeType, item }));
    const state = getState();
    const choice = choiceOf(state, tabIndex);
    const cached = state.dataCache[keyOf(choice)];
    if (cached) {
      const shown = state.childList[tabIndex];
      const data = { ...shown, detail: { ...shown.detail, data: cached } };
      dispatch(actions.REPLACE_CHILD_LIST_DATA({ ...choice, data }));
      return;
    }
    try {
      const data = await requestDashboard({
        albumId,
        type: typeOf(tabIndex),
        range: choice.range,
        index: choice.index,
      });
      dispatch(actions.REPLACE_CHILD_LIST_DATA({ ...choice, data }));
    } catch (error) {
      console.log('[PodcastSummary] fetchDetailData fail:', error);
      if (keyOf(choice) === keyOf(choiceOf(getState(), tabIndex))) {
        dispatch(actions.SELECT_SHOWN_CHOICE({ tabIndex }));
        showError('加载失败');
      }
    }
  };

export const PodcastSummaryStore = () => createScreenStore(reducer);

export type SummaryDispatch = ReturnType<typeof PodcastSummaryStore>['dispatch'];
