// A list to pick users from: recently picked users, the viewer's friends, and a search among all users. A
// screen passes `kind`, the titles and its own row, and calls `rememberPicks` with the picked users.

import { type ReactElement, type ReactNode, useEffect, useRef } from 'react';
import { Keyboard, Platform, View } from 'react-native';
import EffectBackgroundView, {
  type EffectBackgroundHandle,
} from 'src/Common/components/EffectBackgroundView';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { type HostProps, readFlag, readId } from 'src/Common/hostProps';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedSectionList from 'src/Core/Components/PagedSectionList';
import SearchBar, { type SearchBarHandle } from 'src/Core/Components/SearchBar/SearchBar';
import SearchStatusView from 'src/Core/Components/SearchStatusView';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import type { NativeChanges } from 'src/Core/hooks/useNativeChangedEvent';
import type { RecentUsersKind } from 'src/Core/Network/userApi';
import { type PickerRowProps, SectionHeader } from './rows';
import { useFriends } from './useFriends';
import { useUserSearch } from './useUserSearch';

/**
 * `UserPicker` passes these on unchanged and adds the loaded friends, so `PickerPage` receives
 * both.
 */
interface Props {
  hostProps: HostProps;
  /** From the screen's `useNativeChangedEvent`. */
  changes: NativeChanges;
  /**
   * Selects the stored list of recent users that is read. `rememberPicks` must be called with the
   * same kind, or its picks do not appear in this picker.
   */
  kind: RecentUsersKind;
  recentTitle: string;
  /** The number of friends is appended. */
  friendsTitle: string;
  /** Rendered above the sections, except during a search. */
  header?: ReactElement;
  /**
   * Called for recent users, friends and found users alike. A row can recognise a found user by
   * its non-empty `keyword`, but cannot tell a recent user from a friend.
   */
  renderRow(row: PickerRowProps): ReactElement;
  /** Default: the bottom inset. */
  paddingBottom?: number;
  /** Rendered above the list. */
  children?: ReactNode;
}

const SEARCH_BAR_TOP = 3;
/**
 * Also counted in `contentTop`, so the list's padding and the background follow when this changes.
 */
const SEARCH_BAR_HEIGHT = 56;

/**
 * Shows one of three contents below the search bar: the status of a search, the found users, or
 * the recent users and friends. The friends are loaded by the parent, so a search never touches
 * them, and clearing the keyword brings them back without a request from here.
 */
function PickerPage({
  hostProps,
  changes,
  friends,
  ...props
}: Props & { friends: ReturnType<typeof useFriends> }) {
  const { darkMode, dimensionInfo } = changes;
  const styles = useEStyleSheetFix(sheet);
  const search = useUserSearch();
  const searchBar = useRef<SearchBarHandle>(null);
  const background = useRef<EffectBackgroundHandle>(null);
  // Empty means that no search is shown. The sections, the header and the source of further pages
  // all depend on this one value.
  const { keyword } = search;
  const isSearching = search.status === 'loading';
  const rnDebug = readFlag(hostProps.rnDebug);
  const searchBarTop = dimensionInfo.statusBarHeight + dimensionInfo.navigationBarHeight + SEARCH_BAR_TOP;
  // The list starts where the search bar ends. With a status bar of 44 and a navigation bar of 44,
  // the search bar is at 91 and the first content at 147.
  const contentTop = searchBarTop + SEARCH_BAR_HEIGHT;

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new list starts at the top
  useEffect(() => background.current?.updateVisible(false), [keyword, isSearching]);

  // Called as a function instead of being rendered as a component. A component defined in here
  // would be a new type in each render, so the list would be mounted again and lose its scroll
  // position.
  function renderList() {
    // A keyword without users ends here too, so the list below is never built for an empty search
    // result.
    if (isSearching || (keyword && search.users.length === 0)) {
      return <SearchStatusView status={search.status} onRetry={search.retry} />;
    }
    // Both sources offer `hasMore`, `isLoadingMore` and `loadMore`, so the footer and the paging
    // below need no further distinction.
    const shown = keyword ? search : friends;
    // Sections without users are dropped, so no title stands above nothing: with no recent picks
    // and 12 friends, only the friends section remains. Its number is `totalCount`, not the number
    // of rows loaded so far. The empty title of the found users suppresses their section header.
    const sections = keyword
      ? [{ key: 'found', title: '', data: search.users }]
      : [
          { key: 'recent', title: props.recentTitle, data: friends.recentUsers },
          { key: 'friends', title: `${props.friendsTitle} · ${friends.totalCount}`, data: friends.users },
        ].filter(({ data }) => data.length > 0);
    // iOS closes the keyboard as soon as a drag begins, other platforms when it ends. The list's
    // key is the keyword, so another keyword mounts a new list that starts at the top.
    const isIOS = Platform.OS === 'ios';
    return (
      <PagedSectionList
        key={keyword}
        contentContainerStyle={{
          paddingTop: contentTop,
          paddingBottom: props.paddingBottom ?? dimensionInfo.insetBottom,
        }}
        sections={sections}
        keyExtractor={(user, index) => `${user.vid}_${index}`}
        renderItem={({ item, index }) =>
          props.renderRow({ user: item, itemIndex: index, keyword, rnDebug, darkMode })
        }
        renderSectionHeader={({ section }) =>
          section.title ? <SectionHeader title={section.title} /> : null
        }
        ListHeaderComponent={keyword ? null : props.header}
        ListFooterComponent={shown.hasMore ? <LoadMoreFooterView isLoading={shown.isLoadingMore} /> : null}
        stickySectionHeadersEnabled={false}
        initialNumToRender={20}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={isIOS ? 'on-drag' : 'none'}
        onScrollEndDrag={isIOS ? undefined : Keyboard.dismiss}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          background.current?.updateVisibleWithOffset(nativeEvent.contentOffset.y)
        }
        onEndReached={shown.loadMore}
      />
    );
  }

  // Later siblings are drawn over earlier ones, so the list has to come first to scroll beneath
  // the background and the search bar.
  return (
    <View style={styles.page}>
      {renderList()}
      <EffectBackgroundView cRef={background} darkMode={darkMode} style={{ height: contentTop }} />
      <SearchBar
        cRef={searchBar}
        searchType={1}
        placeholder="搜索"
        useServerTips={false}
        ignoreMarkedTextChange
        rnAppId={readId(hostProps.rnAppId)}
        darkMode={darkMode}
        width={dimensionInfo.width}
        height={SEARCH_BAR_HEIGHT}
        style={{ top: searchBarTop }}
        onChangeText={search.onChangeText}
        onSubmitEditing={({ nativeEvent }) => {
          searchBar.current?.blurTextField();
          // The text comes from the event, so the search does not depend on a state value from an
          // earlier render.
          search.submit(nativeEvent.text);
        }}
      />
      {props.children}
    </View>
  );
}

/**
 * Wrapped once at module level. Wrapping during a render would create a new component type each
 * time and discard the search and its text.
 */
const Page = withEmptyViewWrapper(PickerPage);

/**
 * Loads the friends outside the wrapper, because the wrapper needs their status to choose between
 * the page and its loading, failure or empty view.
 */
export default function UserPicker(props: Props) {
  const friends = useFriends(readId(props.hostProps.vid), props.kind);
  return (
    <Page
      {...props}
      friends={friends}
      emptyViewLoadingStatus={friends.status}
      emptyViewIsEmpty={friends.isEmpty}
      emptyViewRetry={friends.load}
    />
  );
}

const sheet = EStyleSheet.create({
  page: { flex: 1, overflow: 'hidden', backgroundColor: BaseColorsFunc(Colour.bar) },
});
