import { configureStore } from '@reduxjs/toolkit';
import { useDispatch, useSelector } from 'react-redux';
import { createPaging } from 'src/Core/utils/paging';
import type { ListMemory } from './actions';
import { type NotificationState, reducer } from './reducer';

/** Each mounted list has a store of its own over the one cache. */
export default function createNotificationStore() {
  const extraArgument: ListMemory = { paging: createPaging(), deleted: new Set() };
  return configureStore({
    reducer,
    devTools: false,
    middleware: (standard) =>
      standard({ thunk: { extraArgument }, immutableCheck: false, serializableCheck: false }),
  });
}

type NotificationStore = ReturnType<typeof createNotificationStore>;

export const useNotificationDispatch = useDispatch.withTypes<NotificationStore['dispatch']>();
export const useNotificationState = useSelector.withTypes<NotificationState>();
