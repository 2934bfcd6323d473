/*
 * Runs one channel of the store from its first load to its display. Each mounted channel has its
 * own store, which is filled from the device first and then from the server. The sections are
 * derived from that state, and they decide together with the loading status whether a status view
 * or the list is rendered. The same load function serves the first display and the retry.
 */
import { useCallback, useLayoutEffect, useMemo, useState, useSyncExternalStore } from 'react';
import { View } from 'react-native';
import type { HostProps } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import StatusView from 'src/Core/Components/StatusView';
import { ModuleName } from 'src/Core/Constant';
import { createSections } from 'src/Core/RecommendListSections/StoreListSections';
import { loadThenSync } from 'src/Core/utils/createScreenStore';
import { useScreen } from 'src/Store/common/useScreen';
import { sharedRowKindOf } from 'src/Store/SectionList/rowKinds';
import StoreLiteList from './components/StoreLiteList';
import { modelHelper } from './domain/networkModel';
import createLiteListStore from './store';
import { reloadMainData, syncMainData } from './store/actions';

export const moduleName = ModuleName.storeLiteList;

/** A channel of the store, such as novels or podcasts. */
function Channel(props: HostProps & { id?: string }) {
  const { id } = props;
  const screen = useScreen(props);
  // The function itself is passed, not its result, so the store is created on the first render and
  // kept for later ones.
  const [store] = useState(createLiteListStore);
  const state = useSyncExternalStore(store.subscribe, store.getState);
  const { data, recommends, recommendTracks, mainLoadingStatus } = state;
  // `data` stands for its program, users and albums here: reducers replace it rather than change
  // it, so a new list is noticed by its identity.
  const sections = useMemo(
    () => createSections(data.program, [], data.users, data.albums, recommends, recommendTracks),
    [data, recommends, recommendTracks],
  );

  // Without an id nothing is dispatched, as the storage keys cannot be built. Otherwise the reload
  // is dispatched at once, while the sync is handed over as a function for `loadThenSync` to
  // start. A changed id gives a new callback, which makes the effect below load again.
  const load = useCallback(() => {
    const listId = { id };
    if (!modelHelper.isListIdValid(listId)) {
      return console.error(`StoreLiteList initProps error: listId=${JSON.stringify(listId)}`);
    }
    loadThenSync(store.dispatch(reloadMainData(listId)), () => store.dispatch(syncMainData(listId, false)));
  }, [store, id]);
  // A layout effect, because the empty text would otherwise be visible for a frame.
  useLayoutEffect(load, [load]);

  // The id is checked first, because the state knows nothing of that error. The list is mounted
  // only if the status is idle and at least one section has a row kind; an idle channel without
  // such a section gets the status view. Mounting it earlier would set the navigation bar before
  // the title is known.
  return (
    <View style={{ flex: 1, backgroundColor: themeColors(getTheme(screen.darkMode), Colour.bar) }}>
      {!id ? (
        <StatusView status="fail" failTitle="初始化参数错误" onRetry={load} />
      ) : mainLoadingStatus !== 'idle' || !sections.some(sharedRowKindOf) ? (
        <StatusView status={mainLoadingStatus} onRetry={load} />
      ) : (
        <StoreLiteList screen={screen} id={id} state={state} sections={sections} dispatch={store.dispatch} />
      )}
    </View>
  );
}

export const ComponentContainer = registerScreen(moduleName, Channel);
