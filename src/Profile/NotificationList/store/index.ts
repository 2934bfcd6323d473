/*
 * Builds the Redux store behind one mounted notification list, and hooks that carry this store's
 * dispatch and state types.
 */
import { useDispatch, useSelector } from 'react-redux';
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import { createPaging } from 'src/Core/utils/paging';
import type { ListMemory } from './actions';
import { type NotificationState, reducer } from './reducer';

/** Each mounted list has its own store. They all share one cache. */
export default function createNotificationStore() {
  // Created per store: in a module constant, two lists open at once would share paging and deleted
  // ids.
  const extraArgument: ListMemory = { paging: createPaging(), deleted: new Set() };
  return createScreenStore(reducer, extraArgument);
}

type NotificationStore = ReturnType<typeof createNotificationStore>;

export const useNotificationDispatch = useDispatch.withTypes<NotificationStore['dispatch']>();
export const useNotificationState = useSelector.withTypes<NotificationState>();
