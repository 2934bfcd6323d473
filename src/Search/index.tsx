/*
 * Registers the search screen with the host. The host's props reach `SearchList` directly and also
 * fill the native props context, and the list is rendered inside the player status and store
 * providers.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { PlayerStatusProvider } from 'src/Core/context/PlayerStatusContext';
import SearchList, { type SearchListProps } from './components/SearchList';
import createSearchStore from './store';

export const moduleName = ModuleName.search;
export const bundleName = BundleName.search;

function Root(props: HostProps & SearchListProps) {
  // React calls the initializer only on mount, so new host props cause a render but keep the store
  // and its searches.
  const [store] = useState(createSearchStore);
  return (
    <NativePropsProvider nativeProps={props}>
      <PlayerStatusProvider>
        <Provider store={store}>
          <SearchList {...props} />
        </Provider>
      </PlayerStatusProvider>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, Root);
