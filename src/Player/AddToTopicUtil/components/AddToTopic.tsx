/*
 * Connects the topic search hook with a search bar and a paged list. Typed and submitted text goes
 * from the bar to the hook, whose keyword, items and status decide between the list and a status
 * view. Reaching the end of the list asks the hook for the next page. Scroll offsets take the
 * opposite way, from the list to the bar, through a ref instead of state, so scrolling does not
 * render this component.
 */
import { useEffect, useRef } from 'react';
import { Keyboard, Platform, View } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import SearchBar, { type SearchBarHandle } from 'src/Core/Components/SearchBar/SearchBar';
import SearchStatusView from 'src/Core/Components/SearchStatusView';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useTopicSearch } from '../useTopicSearch';
import AddToTopicItem from './AddToTopicItem';

const SEARCH_BAR_HEIGHT = 56;

/** Editor tool that searches the topics and adds the album to one of them. */
export default function AddToTopic({ albumId }: { albumId: Id }) {
  const styles = useEStyleSheetFix(sheet);
  const darkMode = useTheme() === 'dark';
  const { rnAppId, width, navigationBarHeight } = useNativeProps();
  const search = useTopicSearch();
  const { keyword, items, status, hasMore, isLoadingMore, onChangeText, submit, loadMore } = search;
  const searchBar = useRef<SearchBarHandle>(null);
  // Used for the spacer above the body and for the search bar, so the two move together: a
  // `navigationBarHeight` of 47 gives 91.
  const top = navigationBarHeight + 44;
  const isIOS = Platform.OS === 'ios';

  // Each keyword mounts a new list, which starts at its top without a scroll event. So the search bar gets
  // the offset here.
  // biome-ignore lint/correctness/useExhaustiveDependencies: runs once for each keyword
  useEffect(() => searchBar.current?.updateEffectVisibleWithOffset(0), [keyword]);

  // A new search hides the old items while it loads, but loading a further page does not, since
  // `isLoadingMore` is separate from `status`. Without a keyword the empty list is shown, not a
  // status. If a topic with id 7 is at positions 0 and 5, its keys are "7" and "7_5", so the first
  // one keeps its key when pages are added. Taps work while the keyboard is open. iOS hides it
  // when a drag starts, other platforms when it ends.
  const body =
    status === 'loading' || (keyword && items.length === 0) ? (
      <SearchStatusView status={status} onRetry={search.retry} />
    ) : (
      <PagedFlatList
        contentContainerStyle={styles.list}
        data={items}
        // The same topic can be on several pages.
        keyExtractor={({ id }, index) =>
          items.findIndex((item) => item.id === id) === index ? `${id}` : `${id}_${index}`
        }
        renderItem={({ item }) => <AddToTopicItem topicTestInfo={item} albumId={albumId} />}
        ListFooterComponent={hasMore ? <LoadMoreFooterView isLoading={isLoadingMore} /> : null}
        initialNumToRender={20}
        keyboardShouldPersistTaps="always"
        keyboardDismissMode={isIOS ? 'on-drag' : 'none'}
        onScrollEndDrag={isIOS ? undefined : () => Keyboard.dismiss()}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          searchBar.current?.updateEffectVisibleWithOffset(nativeEvent.contentOffset.y)
        }
        onEndReached={loadMore}
      />
    );

  // The search bar comes after the body, so it is drawn on top where they overlap.
  return (
    <View style={styles.page}>
      <View style={{ height: top }} />
      <View style={styles.body}>{body}</View>
      <SearchBar
        cRef={searchBar}
        style={{ top }}
        rnAppId={rnAppId}
        searchType={1}
        placeholder="搜索主题"
        width={width}
        height={SEARCH_BAR_HEIGHT}
        darkMode={darkMode}
        useServerTips={false}
        ignoreMarkedTextChange
        onChangeText={onChangeText}
        onSubmitEditing={({ nativeEvent }) => {
          // The text comes from the event, so the search does not depend on the delayed one that
          // typing starts.
          searchBar.current?.blurTextField();
          submit(nativeEvent.text);
        }}
      />
    </View>
  );
}

/**
 * The paddings of `list` belong to the scrolled content, so they move along with the rows.
 */
const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.bar) },
  body: { flex: 1 },
  list: { paddingTop: 40, paddingBottom: 104 },
});
