/*
 * Holds the merged answer and the loading status; the initial synckey 0 is sent until an answer
 * brings another.
 */
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { CategoryDetailData } from '../domain/networkModel';

export interface CategoryDetailState {
  data: CategoryDetailData;
  mainLoadingStatus: LoadingStatus;
}

export const initialState: CategoryDetailState = {
  data: { synckey: 0, title: '', subTitle: '', datas: [], categoryList: [] },
  mainLoadingStatus: 'idle',
};
