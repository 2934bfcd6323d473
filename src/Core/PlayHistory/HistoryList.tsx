// The list of both history screens: the screen's own header, then the history card with its edit mode.

import { type ComponentType, type ReactNode, type Ref, useCallback, useEffect, useMemo } from 'react';
import { Animated, Easing, StyleSheet, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKRecyclerListView, { type RecyclerListHandle } from 'src/Common/components/LKRecyclerListView';
import OVActivityIndicator from 'src/Common/components/NativeView/OVActivityIndicator';
import { nativeDriver } from 'src/Common/kit/device';
import { parseQueryString } from 'src/Common/URLUtil';
import { useLatestRef } from 'src/Common/useLatestRef';
import type { Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal, kListPaddingBottom } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { Scheme } from 'src/Core/Constant';
import { useDimensionInfo, useRNAppId } from 'src/Core/context/NativePropsContext';
import { useDataProvider } from 'src/Core/hooks/useDataProvider';
import { DOUBLE_TAP_TIME, useOneAtATime } from 'src/Core/hooks/useOneAtATime';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { albumIdOf, type PlayHistoryItem } from './api';
import { ActionHeader, SectionHeader, SectionSpace } from './CardParts';
import HistoryRow from './HistoryRow';
import { buildRows, ListItemType, PINNED_ROW, type Row, rowHasChanged } from './rows';
import { TOOLBAR_HEIGHT, Toolbar, type ToolbarFrameProps } from './Toolbar';
import { useLayoutProvider } from './useLayoutProvider';
import type { PlayHistoryData } from './usePlayHistoryData';

interface HistoryListProps {
  data: PlayHistoryData;
  moduleName: string;
  /** Must be memoised, because a new element makes the list render all rows again. */
  head: ReactNode;
  /**
   * Goes to the layout provider together with topInset; nothing here measures the head.
   */
  headHeight: number;
  /** Height in points that the host's bars cover at the top of the page. */
  topInset: number;
  /** Distance in points from the top of the page at which the card's header stays pinned. */
  pinTop: number;
  /**
   * A colour key, which each row resolves for the current theme.
   */
  titleColour: Colour;
  /**
   * Pass a component defined outside of render. React takes a new function for another component
   * type and would mount the toolbar afresh.
   */
  ToolbarFrame: ComponentType<ToolbarFrameProps>;
  /** Wraps the card's header and its pinned copy. */
  ActionHeaderFrame?: ComponentType<{ children: ReactNode }>;
  /**
   * Hides only the loading indicator; further pages are still loaded at the end of the list.
   */
  hidesFooter?: boolean;
  /**
   * Called when the edit mode is switched on, but not when it is cancelled.
   */
  onManage?: () => void;
  /**
   * Called as soon as the deletion has been started, without waiting for its result.
   */
  onDelete?: () => void;
  onScroll?: (event: ScrollEvent) => void;
  onMomentumScrollEnd?: () => void;
  listRef?: Ref<RecyclerListHandle>;
}

/**
 * Kept outside the component so that the list gets the same array at each render.
 */
const pinnedRows = [PINNED_ROW];
/**
 * One shared array for a missing record. A new [] at each render would make the memoised rows be
 * built again each time.
 */
const noItems: PlayHistoryItem[] = [];

/** Returns a value that is animated from 0 to 1 when the edit mode begins, and back when it ends. */
function useEditProgress(editing: boolean, isEmpty: boolean): Animated.Value {
  // An animation stops when the last row that uses its value unmounts. Later rows need a new value.
  // biome-ignore lint/correctness/useExhaustiveDependencies: `editing` only gives the initial value
  const progress = useMemo(() => new Animated.Value(Number(editing)), [isEmpty]);
  // After the mode changes, the new animation on the same value replaces one that is still running
  // and goes on from where that stopped. A newly created value already equals its target, so
  // nothing moves then.
  useEffect(() => {
    Animated.timing(progress, {
      toValue: Number(editing),
      duration: 250,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: nativeDriver(),
    }).start();
  }, [editing, progress]);
  return progress;
}

const renderFooter = () => (
  <View style={styles.footer}>
    <OVActivityIndicator style={styles.indicator} />
  </View>
);

/**
 * Turns the history record into rows and joins them with the edit mode. The record, the mode and
 * the selection all belong to the data prop; the list only calls its update functions and draws
 * what comes back. One progress value drives both the rows and the toolbar's frame.
 */
export default function HistoryList(props: HistoryListProps) {
  const { data, head, titleColour, ToolbarFrame, ActionHeaderFrame = View } = props;
  const { playHistoryData, editing, selectedAlbumIds } = data;
  const latest = useLatestRef(props);
  const { width, height, insetBottom } = useDimensionInfo();
  const side = calcPaddingHorizontal(width);
  const items = playHistoryData?.items ?? noItems;
  // The start of the week is taken when this runs, so entries are grouped anew only when the items
  // array is replaced.
  const rows = useMemo(() => buildRows(items), [items]);
  const dataProvider = useDataProvider(rows, rowHasChanged, (index) => rows[index].id);
  const layoutProvider = useLayoutProvider(width, props.topInset, dataProvider, props.headHeight);
  const [externalData, onScrollOffset] = useTopBarBackgroundEvent(useRNAppId(), props.moduleName, 0);
  const editProgress = useEditProgress(editing, items.length === 0);
  // A set keeps the lookup cheap, because it is done for each item below and again for each row
  // drawn.
  const selected = useMemo(() => new Set(selectedAlbumIds), [selectedAlbumIds]);
  // The length is checked because every() is true for an empty array, which would show the box as
  // ticked with no history.
  const isAllSelected = items.length > 0 && items.every((item) => selected.has(albumIdOf(item)));

  // The empty dependency list keeps this function the same for good, so that memoised rows are not
  // drawn again because of it. For that reason the current data must be read through latest; a
  // captured value would keep the mode of the first render.
  const pressRow = useCallback((item: PlayHistoryItem) => {
    const { data } = latest.current;
    // An entry without an album can be neither selected nor opened, so the press is only logged.
    if (!item.albumInfo) {
      console.error('error albumItem');
    } else if (data.editing) {
      data.updateSelectedAlbum(item);
    } else {
      // The track's id comes after the spread and so wins over a trackId in the query string.
      // Without a track it is an empty string.
      Scheme.jumpToPlayer(item, { ...parseQueryString(item.utm), trackId: item.trackInfo?.trackId ?? '' });
    }
  }, []);

  const pressManage = useOneAtATime(() => {
    BridgeManager.shake();
    data.updateEditingState(!data.editing);
    // The selection is cleared in both directions, so each edit session starts with nothing
    // selected.
    data.updateSelectAll(false);
    // data is still the object of this render, so editing holds the value from before the press:
    // false means that the mode is just beginning.
    if (!data.editing) {
      props.onManage?.();
    }
  }, DOUBLE_TAP_TIME);

  // Draws both the row inside the list and its pinned copy, so the two differ only in the line at
  // the bottom.
  const renderActionHeader = (isPinned: boolean) => (
    <ActionHeaderFrame>
      <ActionHeader side={side} editing={editing} isPinned={isPinned} onPress={pressManage} />
    </ActionHeaderFrame>
  );

  // The values used here that are not part of a row, such as the mode and the selection, are
  // invisible to rowHasChanged. They reach the list through extendedState, and a further one that
  // can change by itself belongs there too.
  const renderRow = (_kind: unknown, row: Row | undefined) => {
    switch (row?.type) {
      case ListItemType.Header:
        return head;
      case ListItemType.ActionHeader:
        return renderActionHeader(false);
      case ListItemType.SectionHeader:
        return <SectionHeader side={side} {...row.data} />;
      case ListItemType.SectionHeaderTopSpace:
        return <SectionSpace side={side} />;
      case ListItemType.AlbumItem:
        return (
          <HistoryRow
            item={row.data}
            closesCard={row.closesCard}
            side={side}
            titleColour={titleColour}
            editing={editing}
            isSelected={selected.has(albumIdOf(row.data))}
            editProgress={editProgress}
            onPress={pressRow}
          />
        );
      // The placeholder row and an index without a row end here and draw nothing.
      default:
        return null;
    }
  };

  // The space after the last row grows by the toolbar's height in edit mode, so that the toolbar
  // does not cover the end of the card. With a bottom inset of 34, it is 34 + 60 = 94 points plus
  // the usual list padding.
  return (
    <View style={styles.page}>
      <LKRecyclerListView
        ref={props.listRef}
        dataProvider={dataProvider}
        layoutProvider={layoutProvider}
        layoutSize={{ width, height }}
        rowRenderer={renderRow}
        extendedState={{ head, side, editing, selected }}
        stickyHeaderIndices={pinnedRows}
        stickyHeaderTop={props.pinTop}
        overrideRowRenderer={() => renderActionHeader(true)}
        renderFooter={playHistoryData?.hasMore && !props.hidesFooter ? renderFooter : undefined}
        spaceAfter={insetBottom + (editing ? TOOLBAR_HEIGHT : 0) + kListPaddingBottom}
        renderAheadOffset={600}
        optimizeForInsertDeleteAnimations
        showsVerticalScrollIndicator={false}
        onEndReached={() => playHistoryData?.hasMore && data.loadMoreData()}
        scrollEventThrottle={16}
        onScroll={(event: ScrollEvent) => {
          onScrollOffset(event.nativeEvent.contentOffset.y);
          // Read through latest, so that the handler of the newest render is called even if the
          // list keeps an older closure.
          latest.current.onScroll?.(event);
        }}
        onMomentumScrollEnd={props.onMomentumScrollEnd}
        externalData={externalData}
      />
      <ToolbarFrame editing={editing} editProgress={editProgress} insetBottom={insetBottom}>
        <Toolbar
          isAllSelected={isAllSelected}
          canDelete={selected.size > 0}
          onSelectAll={() => {
            BridgeManager.shake();
            // A partial selection is completed first; only a full one is cleared. With 2 of 3
            // albums selected, the first press selects all 3 and the second none.
            data.updateSelectAll(!isAllSelected);
          }}
          onDelete={() => {
            data.deleteSelectedAlbums();
            props.onDelete?.();
          }}
        />
      </ToolbarFrame>
    </View>
  );
}

/**
 * The page clips its content, which hides the toolbar's frame while it waits below the bottom
 * edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  footer: { height: 64, paddingTop: 20, alignItems: 'center', justifyContent: 'center' },
  indicator: { width: 32, height: 20 },
});
