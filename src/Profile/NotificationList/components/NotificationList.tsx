/*
 * Turns the notifications of the store into rows with a divider and shows them in a paged list. A
 * tap goes through `useOpenNotification`, a long press through a confirmation to `deleteNotify`,
 * and reaching the end to `loadMore`. While the page is visible, `useReadState` reports the items
 * as read. Scrolling goes to the wrapper if there is one, otherwise to the host's top bar.
 */
import { useCallback, useEffect, useMemo, useRef } from 'react';
import type { ListRenderItem } from 'react-native';
import { watchAccount } from 'src/Common/hostCall';
import { readFlag, readId } from 'src/Common/hostProps';
import { useMountEvent } from 'src/Common/screens';
import { useLatestRef } from 'src/Common/useLatestRef';
import PagedFlatList from 'src/Core/Components/PagedFlatList';
import { ModuleName } from 'src/Core/Constant';
import { useTopBarBackgroundEvent } from 'src/Core/hooks/useTopBarBackgroundEvent';
import { logFailure } from 'src/Core/utils/async';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { confirmDelete } from '../../MessageWrapper/confirmDelete';
import { listInsetTop, type ThemedPageProps, WINDOW_SIZE } from '../../MessageWrapper/pageProps';
import { buildListData, DIVIDER, type ListData, type ListRow } from '../domain/model';
import { logInfo } from '../log';
import { saveReadHistory, sendReadAck } from '../store/actions';
import NotificationHeaderItem from './NotificationHeaderItem';
import NotificationItem from './NotificationItem';
import { useOpenNotification } from './useOpenNotification';

/**
 * Sets how many rows the first render draws: a height of 800 gives 800 / 77 = 10.4, rounded up to
 * 11.
 */
const ESTIMATED_ROW_HEIGHT = 77;
const moduleName = ModuleName.notificationList;

interface Props extends ThemedPageProps {
  data: ListData;
  loadMore: () => void;
  deleteNotify: (notifId: number) => void;
}

/** Marks visible notifications as read: on the server at once, on the phone when the list unmounts. */
function useReadState(items: ListData['items'], isVisible: boolean): void {
  // The cleanup below belongs to the first render and would otherwise see only that render's
  // items.
  const latestItems = useLatestRef(items);
  const isVisibleBefore = useRef(false);

  // Without a dependency list this runs after every render. Repeats are cheap: `sendReadAck` drops
  // the ids up to the stored `ackNotifyId` and sends nothing if none is left.
  useEffect(() => {
    if (isVisible) {
      isVisibleBefore.current = true;
      logFailure(sendReadAck(items), '[NotificationList] not reported as read:');
    }
  });

  // The empty dependency list makes the cleanup run at unmount. It saves nothing if the page was
  // never visible, the list is empty or the account has changed since mounting. The items are
  // newest first, so a single id covers them all.
  useEffect(() => {
    const isSameAccount = watchAccount();
    return () => {
      const newest = latestItems.current.at(0);
      if (isVisibleBefore.current && newest && isSameAccount()) {
        saveReadHistory(newest.notifId);
      }
    };
  }, []);
}

/**
 * The divider occurs at most once, and its text can't equal a numeric id, so the keys stay
 * distinct.
 */
const keyOf = (row: ListRow) => (row === DIVIDER ? row : String(row.notifId));

export default function NotificationList(props: Props) {
  const { data, isInWrapper, height, deleteNotify } = props;
  const rnAppId = readId(props.rnAppId);
  useMountEvent(rnAppId, moduleName);
  useReadState(data.items, readFlag(props.isVisible));

  const handleClickItem = useOpenNotification(data.items, rnAppId);
  // Kept stable, like the tap handler, because it is among the props that the rows' `memo`
  // compares.
  const handleLongClickItem = useCallback(
    (notifId: number) =>
      confirmDelete({ rnAppId, id: notifId, desc: '确定删除该通知？' }, () => {
        logInfo('[NotificationList] onDelete', notifId);
        deleteNotify(notifId);
      }),
    [rnAppId, deleteNotify],
  );

  // If the first two of three items are unread, the divider is at index 2 and the row at index 1
  // is the last of its section. If none or the very first is read, there is no divider.
  const rows = useMemo(() => buildListData(data.items), [data.items]);
  // `hasMore` is checked here, so reaching the end of the last page dispatches nothing.
  const loadMore = () => data.hasMore && props.loadMore();
  const renderItem: ListRenderItem<ListRow> = ({ item, index }) =>
    item === DIVIDER ? (
      <NotificationHeaderItem />
    ) : (
      <NotificationItem
        item={item}
        isLastOfSection={rows[index + 1] === DIVIDER}
        onPress={handleClickItem}
        onLongPress={handleLongClickItem}
      />
    );

  const externalData = useMemo(
    () => ({ rnAppId, moduleName, scrollAnimator: { triggerDistance: 0 } }),
    [rnAppId],
  );
  const [, moveHostBar] = useTopBarBackgroundEvent(rnAppId, moduleName, 0);
  const onScroll = (event: ScrollEvent) => {
    if (isInWrapper) {
      props.onScroll?.(event);
    } else {
      // Rounded up, so that any offset above 0 counts as scrolled.
      moveHostBar(Math.ceil(event.nativeEvent.contentOffset.y));
    }
  };

  return (
    <PagedFlatList
      testID="notificationList"
      data={rows}
      keyExtractor={keyOf}
      renderItem={renderItem}
      contentContainerStyle={{ paddingTop: listInsetTop(props), paddingBottom: data.hasMore ? 0 : 24 }}
      showsVerticalScrollIndicator={false}
      initialNumToRender={Math.ceil(height / ESTIMATED_ROW_HEIGHT)}
      windowSize={WINDOW_SIZE}
      onEndReached={loadMore}
      onScroll={onScroll}
      scrollEventThrottle={16}
      externalData={externalData}
    />
  );
}
