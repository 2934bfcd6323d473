/*
 * Registers the top list as a screen under its module name. The root puts the screen's store and
 * its native props into contexts, and also passes the same props to the page directly.
 */
import { useState } from 'react';
import { Provider } from 'react-redux';
import { registerScreen } from 'src/Common/screens';
import { ModuleName } from 'src/Core/Constant';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import StoreTopList, { type StoreTopListProps } from './components/StoreTopList';
import createTopListStore from './store';

export const moduleName = ModuleName.storeTopList;

function Root(props: StoreTopListProps) {
  // The creator is passed without being called, so React runs it for the first render and later
  // renders keep the same store.
  const [store] = useState(createTopListStore);
  return (
    <NativePropsProvider nativeProps={props}>
      <Provider store={store}>
        <StoreTopList {...props} />
      </Provider>
    </NativePropsProvider>
  );
}

export const ComponentContainer = registerScreen(moduleName, Root);
