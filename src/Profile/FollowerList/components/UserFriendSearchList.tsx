// Search for users by name. On Android this is a separate screen. On iOS the relation screen shows it in a
// modal, inside its own providers.

import { useEffect, useRef } from 'react';
import { DeviceEventEmitter, Keyboard, Platform, View } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostProps, isSameScreen, readId, readLength } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import type { User } from 'src/Common/NativeModelManager/records';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import SearchBar, {
  SearchBarExtraHeight,
  type SearchBarHandle,
  SearchRightButton,
} from 'src/Core/Components/SearchBar/SearchBar';
import SearchStatusView from 'src/Core/Components/SearchStatusView';
import { ModuleName } from 'src/Core/Constant';
import { supportedTemplates } from 'src/Core/dataSchema';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { useNativeChangedEvent } from 'src/Core/hooks/useNativeChangedEvent';
import { FollowUserProvider } from 'src/Core/ProfileLayout/hooks/useFollowUser';
import UserFriendListItem, { UserFriendListAvatarType } from 'src/Core/ProfileLayout/UserFriendListItem';
import { SHOW_USER_SEARCH_MODAL, WINDOW_SIZE } from '../constants';
import { useUserSearch } from '../hooks/useUserSearch';

/** Milliseconds after mounting until the input gets the focus, on Android. */
const FOCUS_DELAY = 100;

interface Props {
  rnAppId: Id;
  width: number;
  /** Height in points of the status bar and the navigation bar. */
  insetTop: number;
  darkMode: boolean;
  selfVid: Id;
  /** Closes the modal. Without it, "取消" closes the screen. */
  onClickCancel?: () => void;
}

const keyOf = ({ vid }: User) => String(vid);

export default function UserFriendSearchList({
  rnAppId,
  width,
  insetTop,
  darkMode,
  selfVid,
  onClickCancel,
}: Props) {
  const styles = useEStyleSheetFix(sheet);
  const search = useUserSearch();
  const { keyword, rows, isSearching } = search;
  const bar = useRef<SearchBarHandle>(null);
  const onAndroid = Platform.OS === 'android';

  useEffect(() => {
    const focus = () => bar.current?.focusTextField();
    const timer = onAndroid ? setTimeout(focus, FOCUS_DELAY) : undefined;
    const shown = DeviceEventEmitter.addListener(SHOW_USER_SEARCH_MODAL, (event?: { rnAppId?: Id }) => {
      if (isSameScreen(event?.rnAppId, rnAppId)) {
        focus();
      }
    });
    return () => {
      clearTimeout(timer);
      shown.remove();
    };
  }, [onAndroid, rnAppId]);

  // The scrolled list has been unmounted, so the bar no longer needs its background.
  useEffect(() => {
    if (isSearching || keyword === '') {
      bar.current?.updateEffectVisibleWithOffset(0);
    }
  }, [isSearching, keyword]);

  const cancel = () => {
    bar.current?.blurTextField();
    if (onClickCancel) {
      onClickCancel();
    } else {
      BridgeManager.navigateBack(true);
    }
  };

  const renderBody = () => {
    if (isSearching || (keyword !== '' && rows.length === 0)) {
      return <SearchStatusView status={isSearching ? 'loading' : search.status} onRetry={search.retry} />;
    }
    return (
      <PagedFlatList
        testID="friendSearchList"
        data={rows}
        keyExtractor={keyOf}
        renderItem={({ item, index }) => (
          <UserFriendListItem
            user={item}
            selfVid={selfVid}
            itemIndex={index}
            darkMode={darkMode}
            avatarType={UserFriendListAvatarType.small}
            itemHeight={60}
            searchKeyword={keyword || undefined}
          />
        )}
        ListFooterComponent={search.hasMore ? <LoadMoreFooterView isLoading={search.isLoadingMore} /> : null}
        contentContainerStyle={{ paddingTop: insetTop + 13, paddingBottom: 24 }}
        initialNumToRender={20}
        windowSize={WINDOW_SIZE}
        onEndReached={search.loadMore}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode={onAndroid ? 'none' : 'on-drag'}
        onScrollEndDrag={onAndroid ? Keyboard.dismiss : undefined}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          bar.current?.updateEffectVisibleWithOffset(nativeEvent.contentOffset.y)
        }
      />
    );
  };

  return (
    <View style={styles.page}>
      {renderBody()}
      <SearchBar
        cRef={bar}
        rnAppId={rnAppId}
        searchType={1}
        width={width}
        height={insetTop + SearchBarExtraHeight}
        darkMode={darkMode}
        placeholder="搜索朋友"
        ignoreMarkedTextChange
        onChangeText={search.onChangeText}
        onSubmitEditing={({ nativeEvent }) => {
          bar.current?.blurTextField();
          search.submit(nativeEvent.text);
        }}
        rightButtonComponent={<SearchRightButton text="取消" action={cancel} />}
      />
    </View>
  );
}

/** The values come from a link, so they can be strings. */
interface ScreenProps extends HostProps {
  insetTop?: number | string;
  selfVid?: number | string;
}

export const ComponentContainer = registerScreen(ModuleName.followerListSearch, (props: ScreenProps) => {
  const rnAppId = readId(props.rnAppId);
  const { darkMode, dimensionInfo } = useNativeChangedEvent(props);
  const { width, statusBarHeight, navigationBarHeight } = dimensionInfo;
  useMountEvent(rnAppId, ModuleName.followerListSearch);
  return (
    <NativeModelProvider templates={supportedTemplates} rnAppId={rnAppId}>
      <FollowUserProvider rnAppId={rnAppId}>
        <UserFriendSearchList
          rnAppId={rnAppId}
          width={width}
          insetTop={readLength(props.insetTop) ?? statusBarHeight + navigationBarHeight}
          darkMode={darkMode}
          selfVid={readId(props.selfVid ?? props.vid)}
        />
      </FollowUserProvider>
    </NativeModelProvider>
  );
});

const sheet = EStyleSheet.create({
  page: { flex: 1, backgroundColor: BaseColorsFunc(Colour.bar) },
});
