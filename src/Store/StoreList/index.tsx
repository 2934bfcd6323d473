import { useState } from 'react';
import { Provider } from 'react-redux';
import StoreList, { type StoreListProps } from './components/StoreList';
import createStoreListStore from './store';

/** The store list with a Redux store of its own, which exists while the list is mounted. */
export default function StoreListRoot(props: StoreListProps) {
  const [store] = useState(createStoreListStore);
  return (
    <Provider store={store}>
      <StoreList {...props} />
    </Provider>
  );
}
