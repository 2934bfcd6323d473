import { createScreenStore } from 'src/Store/common/createScreenStore';
import reducer from './reducers';

export default function createStoreListStore() {
  return createScreenStore(reducer);
}

export type StoreListStore = ReturnType<typeof createStoreListStore>;
