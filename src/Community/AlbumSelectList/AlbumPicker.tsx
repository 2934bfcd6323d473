/*
 * Shows the viewer's subscriptions under a search bar and sends the chosen albums to the host.
 * `useAlbumSearch` supplies the keyword, the status and the matches, `createSearchList` joins them
 * with the subscriptions into rows, and `useProviders` gives these to the list. A tap either
 * toggles a row or sends it at once, depending on `multiSelect`. Both ways end in `sendSelection`,
 * which stores the album records first and then fires the event with their ids.
 */
import { useCallback, useEffect, useMemo, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { DataProvider, LayoutProvider } from 'recyclerlistview';
import BridgeManager from 'src/Common/BridgeManager';
import EffectBackgroundView, {
  type EffectBackgroundHandle,
} from 'src/Common/components/EffectBackgroundView';
import LKRecyclerListView from 'src/Common/components/LKRecyclerListView';
import type { Id } from 'src/Common/hostRecords';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import SearchBar, { type SearchBarHandle } from 'src/Core/Components/SearchBar/SearchBar';
import SearchStatusView from 'src/Core/Components/SearchStatusView';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { sendScrollEventUnlessPulled } from 'src/Core/utils/sendScrollEvent';
import ConfirmBar, { useConfirmBarHeight } from '../Common/ConfirmBar';
import { selectedRows, useSelection } from '../Common/useSelection';
import { AlbumRow, HeaderRow } from './AlbumRow';
import {
  AlbumSelectListItemHeight,
  AlbumSelectSectionHeaderHeight,
  SearchBarGap,
  SearchBarHeight,
} from './styles';
import { useAlbumSearch } from './useAlbumSearch';
import { type AlbumItem, albumIdOf, CellType, createSearchList, type Row } from './utils';

interface AlbumPickerProps {
  subscriptions: AlbumItem[];
  sessionId: Id;
  /**
   * True collects albums until the confirm bar is pressed, false sends the first album tapped.
   */
  multiSelect: boolean;
}

const moduleName = ModuleName.albumSelectList;
/**
 * Rows are compared by identity, so changed content needs a new row object to count as a change.
 */
const NO_ROWS = new DataProvider((one: Row, other: Row) => one !== other);

function useProviders(rows: Row[], width: number) {
  // The type callback closes over `rows`, so both providers are replaced together. A layout
  // provider left from earlier rows could give an album the height of a header.
  return useMemo(() => {
    const layoutProvider = new LayoutProvider(
      (index) => (rows[index]?.header ? CellType.SectionHeader : CellType.Normal),
      (kind, size) => {
        // The list takes the size from the object passed in. These heights must equal those in the
        // row styles, or rows would overlap or leave gaps.
        size.width = width;
        size.height =
          kind === CellType.SectionHeader ? AlbumSelectSectionHeaderHeight : AlbumSelectListItemHeight;
      },
    );
    // Each change of `rows` brings a new layout provider. With this flag off, the list does not
    // reposition itself around its first visible row.
    layoutProvider.shouldRefreshWithAnchoring = false;
    return { dataProvider: NO_ROWS.cloneWithRows(rows), layoutProvider };
  }, [rows, width]);
}

/** A search bar with the viewer's subscriptions or the search results. The host closes the picker. */
export default function AlbumPicker({ subscriptions, sessionId, multiSelect }: AlbumPickerProps) {
  const { rnAppId, darkMode, width, height, insetTop, insetBottom } = useNativeProps();
  const search = useAlbumSearch(subscriptions);
  const { keyword, results, localMatches, segWords } = search;
  const isSearching = search.status === 'loading';
  // Kept between renders, because a new array makes `useProviders` rebuild both providers. Ticking
  // a checkbox therefore causes no new layout.
  const rows = useMemo(
    () => createSearchList(subscriptions, results, localMatches),
    [subscriptions, results, localMatches],
  );
  const providers = useProviders(rows, width);
  const [selected, toggle] = useSelection(albumIdOf);
  const confirmBarHeight = useConfirmBarHeight();
  const searchBar = useRef<SearchBarHandle>(null);
  const backdrop = useRef<EffectBackgroundHandle>(null);
  // Serves both as the height of the backdrop and as the space before the first row, so the list
  // starts just below the bar but can scroll under it.
  const headerHeight = insetTop + SearchBarGap + SearchBarHeight;

  // A new key remounts the list, so that each search starts at the top.
  const listKey = `${isSearching} ${keyword}`;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list sends no scroll event
  useEffect(() => backdrop.current?.updateVisibleWithOffset(0), [listKey]);

  // Only once, because the host sends the albums to the chat partner.
  const sendSelection = useOneAtATime(async (records: Row[], albumIds: string[]) => {
    try {
      // Without `albumInfoExtra`, because a stored list may hold the album's state before a subscription.
      const albums = records.map(({ albumInfo }) => ({ albumInfo }));
      await BridgeManager.saveModels('albumInfo', albums);
    } catch (error) {
      console.log('[AlbumSelectList] saveModels failed', error);
      return false;
    }
    // Reached only after `saveModels` has resolved, so a failed save sends no event to the host.
    const data = { sessionId, albumIds };
    BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RNSelectedAlbum', data });
    return true;
  });
  // Keeps its identity while `sendSelection` does, so that the memoised rows are not drawn again
  // for a new handler. A row without an album id sends nothing.
  const sendAlbum = useCallback(
    (row: Row) => row.albumInfo?.albumId && sendSelection([row], [row.albumInfo.albumId]),
    [sendSelection],
  );

  const renderRow = (kind: string | number, row: Row) =>
    kind === CellType.SectionHeader ? (
      <HeaderRow title={row.title} />
    ) : (
      <AlbumRow
        row={row}
        isSelected={multiSelect ? selected.has(albumIdOf(row) ?? '') : undefined}
        keyword={keyword}
        segWords={segWords}
        onPress={multiSelect ? toggle : sendAlbum}
      />
    );

  const renderContent = () => {
    // Without a keyword, empty results are normal and the subscriptions stay in view. With one,
    // they bring up the status view.
    if (isSearching || (keyword && results.length === 0)) {
      return <SearchStatusView status={search.status} onRetry={search.retry} />;
    }
    // Selection and search words are not part of the row objects, so they go through
    // `extendedState`, whose change redraws the visible rows. The end threshold is 200 points as a
    // share of the height, for example 0.25 at a height of 800.
    return (
      <LKRecyclerListView<Row>
        key={listKey}
        {...providers}
        style={styles.fill}
        layoutSize={{ width, height }}
        rowRenderer={renderRow}
        extendedState={{ selected, keyword, segWords }}
        spaceBefore={headerHeight}
        spaceAfter={multiSelect ? confirmBarHeight : insetBottom}
        showsVerticalScrollIndicator={false}
        keyboardDismissMode="on-drag"
        keyboardShouldPersistTaps="handled"
        renderFooter={() => (keyword && search.isLoadingMore ? <LoadMoreFooterView /> : null)}
        onEndReachedThreshold={200 / height}
        onEndReached={search.loadMore}
        onScroll={(event) => {
          backdrop.current?.updateVisibleWithOffset(event.nativeEvent.contentOffset.y);
          sendScrollEventUnlessPulled(rnAppId, moduleName, event);
        }}
      />
    );
  };

  // Later siblings are drawn on top: the backdrop covers the scrolled rows, and the search bar
  // lies over the backdrop.
  return (
    <View style={styles.fill}>
      {renderContent()}
      <EffectBackgroundView cRef={backdrop} darkMode={darkMode} style={{ height: headerHeight }} />
      <SearchBar
        cRef={searchBar}
        searchType={1}
        placeholder="搜索"
        width={width}
        height={SearchBarHeight}
        darkMode={darkMode}
        rnAppId={rnAppId}
        style={{ top: insetTop + SearchBarGap }}
        useServerTips={false}
        ignoreMarkedTextChange
        onChangeText={search.onChangeText}
        onSubmitEditing={({ nativeEvent }) => {
          searchBar.current?.blurTextField();
          search.submit(nativeEvent.text);
        }}
      />
      {multiSelect && (
        <ConfirmBar
          count={selected.size}
          onConfirm={() => sendSelection(selectedRows(selected, rows, albumIdOf), [...selected.keys()])}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
