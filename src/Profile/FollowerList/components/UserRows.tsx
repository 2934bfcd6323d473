import { type ListRenderItem, StyleSheet, View } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import UserFriendListItem from 'src/Core/ProfileLayout/UserFriendListItem';
import { sameId } from 'src/Core/utils/ids';
import { type FriendListKey, WINDOW_SIZE } from '../constants';
import type { ScrollHooks } from '../hooks/useCollapsingHeader';
import { DIVIDER_TEXTS } from '../texts';
import { Divider, EmptyText, LimitNote } from './listParts';

/** Maximum number of users that the server lists for another user. A note below the list says so. */
const MAX_LENGTH = 100;

/** Props that the relation screen passes to each of its lists. */
export interface SharedListProps extends ScrollHooks {
  listType: FriendListKey;
  selfVid: number;
  emptyViewMessage: string;
  footerMessage?: string;
  width: number;
  /** Height of the expanded header, in points. */
  insetTop: number;
  insetBottom?: number;
  /** Minimum height of the content, so that a short list can collapse the header too. */
  contentContainerHeight: number;
  darkMode: boolean;
  rnDebug?: boolean;
}

interface Props extends SharedListProps {
  rows: readonly User[];
  isOwnPage: boolean;
  lastNewVid: Id;
  hasMore: boolean;
  hasNextPageFailed: boolean;
  loadMoreData: () => void;
}

const keyOf = ({ vid }: User) => String(vid);

function Footer({ rows, isOwnPage, footerMessage, width, hasMore, hasNextPageFailed }: Props) {
  if (!isOwnPage && rows.length >= MAX_LENGTH && footerMessage) {
    return <LimitNote text={footerMessage} width={width} />;
  }
  return hasMore ? <LoadMoreFooterView isLoading={!hasNextPageFailed} /> : null;
}

export default function UserRows(props: Props) {
  const { rows, selfVid, darkMode, rnDebug, insetTop, loadMoreData } = props;
  if (rows.length === 0) {
    return <EmptyText text={props.emptyViewMessage} width={props.width} top={insetTop} />;
  }

  const dividerText = props.isOwnPage && DIVIDER_TEXTS[props.listType];
  const renderItem: ListRenderItem<User> = ({ item, index }) => (
    <>
      <UserFriendListItem
        user={item}
        selfVid={selfVid}
        darkMode={darkMode}
        isPs={false}
        rnDebug={rnDebug}
        // Only used in debug mode. Otherwise it is left out, because a new first row would change it in all
        // rows and render them.
        itemIndex={rnDebug ? index : undefined}
      />
      {dividerText && sameId(item.vid, props.lastNewVid) ? <Divider text={dividerText} /> : null}
    </>
  );

  return (
    <View style={styles.page} onLayout={props.onLayout}>
      <PagedFlatList
        ref={props.listViewRef}
        testID={`friendList_${props.listType}`}
        data={rows}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListFooterComponent={<Footer {...props} />}
        contentContainerStyle={{
          paddingTop: insetTop,
          paddingBottom: props.insetBottom ?? 0,
          minHeight: props.contentContainerHeight,
        }}
        showsVerticalScrollIndicator={false}
        initialNumToRender={12}
        windowSize={WINDOW_SIZE}
        onEndReached={() => void loadMoreData()}
        scrollEventThrottle={16}
        onScroll={props.onScroll}
        onScrollEndDrag={props.onScrollEndDrag}
        onMomentumScrollEnd={props.onMomentumScrollEnd}
      />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
