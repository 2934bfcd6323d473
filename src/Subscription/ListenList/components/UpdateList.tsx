/*
 * Renders the update flow as a scrolling list of cards with pull to refresh and loading of further
 * pages. It sits between the data hook and the cards: the flow supplies the items, and dislikes
 * and clicks go back through the functions in `data`. Callbacks and the player status keep their
 * identity between renders, which the memoised cards depend on. Each scroll event rechecks
 * exposure, stores the offset and is forwarded to the host.
 */
import { type Ref, type RefObject, useCallback, useEffect, useMemo } from 'react';
import {
  DeviceEventEmitter,
  type FlatList,
  type ListRenderItem,
  Platform,
  StyleSheet,
  View,
  type ViewToken,
} from 'react-native';
import OVPullRefreshControl from 'src/Common/components/NativeView/OVPullRefreshControl';
import { calcPaddingHorizontal20 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import { ModuleName } from 'src/Core/Constant';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { usePlayerBaseStatus } from 'src/Core/context/PlayerStatusContext';
import { useExposureRecheck } from 'src/Core/hooks/useExposureRecheck';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';
import type { FlowItem, UpdateFlow } from '../api';
import { ListenListItemLongPressDidTrigger, ListenListScrollScope } from '../constants';
import { albumIdOf } from '../domain/domainHelper';
import type { ListenListData } from '../domain/useListenListData';
import ListenListItem from './ListenListItem';

interface Props {
  listRef: Ref<FlatList<FlowItem>>;
  data: ListenListData;
  /** Must contain at least one item. */
  flow: UpdateFlow;
  /**
   * Also handed to the cards, which use it to decide whether they are hidden under a bar.
   */
  insetTop: number;
  insetBottom: number;
  exposed: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  /** The list stores its scroll offset here, in points. */
  scrollOffset: RefObject<number>;
}

/**
 * Kept outside the component, like the handler below, because `FlatList` does not allow either to
 * change after mounting. A card counts as viewable with 95 percent of it in sight, and not before
 * the first interaction.
 */
const viewabilityConfig = { itemVisiblePercentThreshold: 95, waitForInteraction: true };

function onViewableItemsChanged({ changed }: { changed: ViewToken<FlowItem>[] }): void {
  for (const { item, isViewable } of changed) {
    if (!isViewable && albumIdOf(item)) {
      DeviceEventEmitter.emit(ListenListItemLongPressDidTrigger, albumIdOf(item));
    }
  }
}

/**
 * The index keeps the keys distinct when an album occurs twice, as in `A1_0` and `A1_4`.
 */
const keyOf = (item: FlowItem, index: number) => `${albumIdOf(item)}_${index}`;

export default function UpdateList(props: Props) {
  const { data, flow, insetTop, insetBottom, exposed, refreshing, onRefresh, scrollOffset } = props;
  const { clickedAlbumKeys, addNegativeFeedbackData, updateClickedAlbumKeys } = data;
  const { rnAppId, width } = useNativeProps();
  const { playListId, trackId } = usePlayerBaseStatus();
  // A new object only when one of the ids changes. Otherwise every render of the list would render
  // all its cards.
  const playerStatus = useMemo(() => ({ playListId, trackId }), [playListId, trackId]);
  const recheckExposure = useExposureRecheck(ListenListScrollScope);
  const itemSize = width - 2 * calcPaddingHorizontal20(width);

  // A newly mounted list starts at the top, while the ref belongs to the parent and may hold the
  // offset of an earlier list.
  useEffect(() => {
    scrollOffset.current = 0;
  }, [scrollOffset]);

  // Does nothing for an item without an album id. Otherwise the result of the call is returned, so
  // that the card can wait for it.
  const dislike = useCallback(
    (item: FlowItem) => albumIdOf(item) && addNegativeFeedbackData(albumIdOf(item)),
    [addNegativeFeedbackData],
  );

  const renderItem: ListRenderItem<FlowItem> = ({ item, index }) => {
    // A placeholder keeps its place in the list, and so the indexes of the cards after it, but
    // takes up only one point of height.
    if (item.type === 'placeholder') {
      return <View style={{ width: itemSize, height: 1 }} />;
    }
    // Only the card below the heading gets its props, so that the other cards do not render again.
    const hasHeading = index === flow.earlierUpdateIdx;
    // With `earlierUpdateIdx` 3, card 3 gets 3 and the text, and the others get 0 and an empty
    // string. When the index moves to 5, these two props change for cards 3 and 5 only.
    return (
      <ListenListItem
        itemSize={itemSize}
        itemData={item}
        itemIndex={index}
        clickedAlbumKeys={clickedAlbumKeys}
        onClickNegativeFeedback={dislike}
        onClickAlbum={updateClickedAlbumKeys}
        exposed={exposed}
        contentInsetTop={insetTop}
        contentInsetBottom={insetBottom}
        earlierUpdateIdx={hasHeading && index > 0 ? index : 0}
        earlierUpdateText={hasHeading && index > 0 ? (flow.earlierUpdateText ?? '') : ''}
        playerStatus={playerStatus}
      />
    );
  };

  // Shared by the wrapper and the iOS control, so that both show the same refresh state.
  const pull = { refreshing, onRefresh, targetRefreshOffset: 64 };
  return (
    <OVPullRefreshControl isWrapper style={styles.fill} insetTop={insetTop} {...pull}>
      <PagedFlatList
        ref={props.listRef}
        data={flow.updateAlbumList}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListFooterComponent={flow.hasMore ? LoadMoreFooterView : null}
        refreshControl={
          Platform.OS === 'ios' ? (
            <OVPullRefreshControl isWrapper={false} insetTop={insetTop - 20} topOffset={34} {...pull} />
          ) : undefined
        }
        contentContainerStyle={{ paddingTop: insetTop + 8, paddingBottom: insetBottom, alignItems: 'center' }}
        showsVerticalScrollIndicator={false}
        initialNumToRender={6}
        viewabilityConfig={viewabilityConfig}
        onViewableItemsChanged={onViewableItemsChanged}
        onEndReached={() => flow.hasMore && data.syncUpdateFlow(false, true)}
        scrollEventThrottle={16}
        onScroll={(event) => {
          recheckExposure();
          // Written to a ref, so that scrolling does not cause renders.
          scrollOffset.current = event.nativeEvent.contentOffset.y;
          sendScrollEvent(rnAppId, ModuleName.listenList, event);
        }}
      />
    </OVPullRefreshControl>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
