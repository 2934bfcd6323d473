/*
 * Shows the subscribers of a podcast by joining two sources. useSubscribers delivers the server's
 * records, the entity cache delivers the users named in them, and a record becomes a row once its
 * user is there. CreatorList draws the result and calls loadMore at the end of the rows.
 */
import { useCallback, useEffect, useMemo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import EventBus from 'src/Common/EventBus';
import { readFlag, readId } from 'src/Common/hostProps';
import type { Id } from 'src/Common/hostRecords';
import { NativeModelProvider, useMultiNativeModel } from 'src/Common/NativeModelManager';
import { registerScreen } from 'src/Common/screens';
import LoadMoreFooterView from 'src/Core/Components/LoadMoreFooterView';
import { ModuleName, SchemeAction } from 'src/Core/Constant';
import { supportedTemplates } from 'src/Core/dataSchema';
import { FollowUserProvider } from 'src/Core/ProfileLayout/hooks/useFollowUser';
import { sameId } from 'src/Core/utils/ids';
import type { CreatorScreenProps } from '../../MyPodcast/screenProps';
import CreatorList from '../CreatorList';
import { fansVariant } from '../CreatorList/variants';
import { ClosingLine, SubscribeButton, SubscriberRow } from './parts';
import { listedOf } from './subscribers';
import { useSubscribers } from './useSubscribers';

export const moduleName = ModuleName.podcastFansList;

interface Props extends CreatorScreenProps {
  authorVid?: Id;
  /**
   * May arrive as a string; readFlag converts it before it reaches the row.
   */
  rnDebug?: boolean | string;
}

function PodcastFansList({ screen }: { screen: Props }) {
  const { albumId = '', authorVid, vid, darkMode } = screen;
  const { data, status, isEmpty, isSubscribed, load, loadMore, subscribe } = useSubscribers(
    albumId,
    authorVid ?? 0,
  );
  // Memoised together with the ids below, so that the cache lookup gets the same array until the
  // data changes.
  const listed = useMemo(() => listedOf(data), [data]);
  // Keeps one entry per record, undefined if it has no user. Dropping such entries here would
  // shift the positions by which users and records are paired below.
  const userIds = useMemo(() => listed.map(({ user }) => user?._localId), [listed]);
  const [users] = useMultiNativeModel('user', userIds);
  // Relies on the users having the order of userIds. If the second of three users is missing, the
  // first and third records still become rows, each with its own user.
  const rows = listed.flatMap((record, at) => {
    const user = users[at];
    return user ? [{ user, record }] : [];
  });

  useEffect(() => EventBus.emit('updateLikeListUnreadCount', {}), []);

  const openStatistics = useCallback(
    () =>
      BridgeManager.navigateToURL(SchemeAction.podcastSummary, {
        albumId,
        tableIndex: 1,
        showSinglePage: true,
      }),
    [albumId],
  );

  // Held back until each listed record has its user, since the line states the number of rows.
  // With 18 users for 20 records there is no line yet. While data.hasMore is set, the footer shows
  // the loading view instead.
  const closing =
    rows.length === listed.length ? (
      <ClosingLine rowCount={rows.length} guestCount={data?.guestCnt ?? 0} />
    ) : null;

  // The subscribe button is passed only in the status "idle", because it would otherwise replace
  // the retry button after a failure. The index in the key keeps a user who is listed twice from
  // producing the same key twice.
  return (
    <CreatorList
      variant={fansVariant}
      screen={screen}
      count={data?.totalCnt}
      albumName={data?.albumInfo?.name}
      rightButtonTitle={sameId(vid, authorVid) ? '订阅统计' : undefined}
      onRightButton={openStatistics}
      status={status}
      isEmpty={isEmpty}
      onRetry={load}
      emptyButton={
        status === 'idle' ? <SubscribeButton isSubscribed={isSubscribed} onPress={subscribe} /> : undefined
      }
      rows={rows}
      keyOf={({ user }, index) => `${user.vid}_${index}`}
      renderItem={({ item, index }) => (
        <SubscriberRow
          {...item}
          index={index}
          isLastNew={sameId(item.user.vid, data?.lastNewVid)}
          selfVid={readId(vid)}
          darkMode={darkMode}
          rnDebug={readFlag(screen.rnDebug)}
        />
      )}
      footer={data?.hasMore ? <LoadMoreFooterView /> : closing}
      onEndReached={loadMore}
    />
  );
}

/**
 * Both providers are placed outside PodcastFansList, which reads the user entities in its own
 * body.
 */
export const componentContainer = registerScreen(
  moduleName,
  withThemeEventWrapper((props: Props) => (
    <NativeModelProvider templates={supportedTemplates} rnAppId={props.rnAppId}>
      <FollowUserProvider rnAppId={readId(props.rnAppId)}>
        <PodcastFansList screen={props} />
      </FollowUserProvider>
    </NativeModelProvider>
  )),
);
