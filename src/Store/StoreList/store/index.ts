/*
 * Binds the store list's reducer to the shared screen store and derives its type.
 */
import { createScreenStore } from 'src/Core/utils/createScreenStore';
import reducer from './reducers';

export default function createStoreListStore() {
  return createScreenStore(reducer);
}

export type StoreListStore = ReturnType<typeof createStoreListStore>;
