/*
 * Keeps what one list shows: the loaded notifications, whether older ones remain, and the loading
 * status. Data comes in either as a replacement for the whole list or as older items to append.
 * Both carry the status with them, so that no render shows new items beside an outdated status.
 */
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { ListData } from '../domain/model';
import { continues } from '../domain/pages';

export interface NotificationState {
  data: ListData;
  mainLoadingStatus: LoadingStatus;
}

export const NO_ITEMS: ListData = { items: [], hasMore: false };

const initialState: NotificationState = { data: NO_ITEMS, mainLoadingStatus: 'idle' };

export const setMainLoadingStatus = (mainLoadingStatus: LoadingStatus) =>
  ({ type: 'notificationList/SET_MAIN_LOADING_STATUS', mainLoadingStatus }) as const;

export const replaceListData = (data: ListData, mainLoadingStatus: LoadingStatus) =>
  ({ type: 'notificationList/REPLACE_LIST_DATA', data, mainLoadingStatus }) as const;

export const appendListData = (data: ListData, mainLoadingStatus: LoadingStatus) =>
  ({ type: 'notificationList/LOAD_MORE_LIST_DATA', data, mainLoadingStatus }) as const;

export type NotificationAction = ReturnType<
  typeof setMainLoadingStatus | typeof replaceListData | typeof appendListData
>;

export function reducer(state = initialState, action: NotificationAction): NotificationState {
  switch (action.type) {
    case 'notificationList/SET_MAIN_LOADING_STATUS':
      return { ...state, mainLoadingStatus: action.mainLoadingStatus };
    case 'notificationList/REPLACE_LIST_DATA':
      return { data: action.data, mainLoadingStatus: action.mainLoadingStatus };
    case 'notificationList/LOAD_MORE_LIST_DATA': {
      const { items, hasMore } = action.data;
      if (!continues(state.data.items, items)) {
        // Items that `continues` rejects change nothing, not even the status or `hasMore`.
        // Returning the same object also spares the subscribers a render.
        return state;
      }
      return {
        data: { items: [...state.data.items, ...items], hasMore },
        mainLoadingStatus: action.mainLoadingStatus,
      };
    }
    default:
      return state;
  }
}
