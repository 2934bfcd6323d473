import { memo, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useEmitterEvent } from 'src/Core/hooks/useAppEvent';
import { DataLoadingState, useNetworkData } from 'src/Core/hooks/useNetworkData';
import { logFailure } from 'src/Core/utils/async';
import { FriendListType, MV_SCOPE_CHANGED } from '../constants';
import { followChange } from '../followChange';
import { useFriendListRemoteData } from '../hooks/useFriendListRemoteData';
import { SCOPE_NOT_GRANTED, SCOPE_UNKNOWN, useMvScope } from '../hooks/useMvScope';
import { PermissionButton } from './listParts';
import UserRows, { type SharedListProps } from './UserRows';

interface Props extends SharedListProps {
  /** The user whose list is shown. */
  userVid: string;
  syncFollowerListMeta: (force?: number) => Promise<void>;
}

const RowsOrEmptyView = withEmptyViewWrapper(UserRows);

/** Page of the relation screen with one of its lists. */
function UserFriendList({ userVid, syncFollowerListMeta, ...listProps }: Props) {
  const { listType, selfVid } = listProps;
  const isOwnPage = Number.parseInt(userVid, 10) === selfVid;
  const needsScope = listType === FriendListType.mvFriend;
  const list = useFriendListRemoteData(listType, userVid);
  const [load, loadState] = useNetworkData(list.initData);
  const scope = useMvScope();

  // Stays "idle" while the users of a further page are read, so that the rows stay, too.
  const [listState, setListState] = useState<LoadingStatus>('loading');
  let settled = listState;
  if (loadState === DataLoadingState.Failed || list.hasFailedWithoutRows) {
    settled = 'fail';
  } else if (loadState === DataLoadingState.Finished && !list.isModelLoading) {
    settled = 'idle';
  }
  if (settled !== listState) {
    setListState(settled);
  }

  useHostEvent('NativeModelUpdate', (event) => {
    const change = followChange(event, listType, userVid, selfVid);
    if (change) {
      const { step, vids } = change;
      list.setVidList((ids) =>
        step > 0 ? [...new Set([...vids, ...ids])] : ids.filter((id) => !vids.includes(id)),
      );
    }
  });

  useEmitterEvent(MV_SCOPE_CHANGED, async () => {
    setListState('loading');
    scope.resetScope();
    await Promise.all([syncFollowerListMeta(1), load(1)]).catch((error) =>
      console.log('[FollowerList] reload failed', error),
    );
    if (needsScope) {
      scope.checkScope();
    }
  });

  if (needsScope && scope.mvScope === SCOPE_NOT_GRANTED && settled === 'idle') {
    return <PermissionButton onPress={scope.authorize} />;
  }

  const lacksScope = needsScope && scope.mvScope === SCOPE_UNKNOWN;
  const scopeState = scope.hasCheckFailed ? 'fail' : 'loading';
  const retry = () => {
    setListState('loading');
    load();
    logFailure(syncFollowerListMeta(), '[FollowerList] retry failed');
    if (needsScope && scope.hasCheckFailed) {
      scope.checkScope();
    }
  };
  return (
    <RowsOrEmptyView
      {...listProps}
      rows={list.displayUserDataList}
      isOwnPage={isOwnPage}
      lastNewVid={list.lastNewVid}
      hasMore={list.hasMore}
      hasNextPageFailed={list.hasNextPageFailed}
      loadMoreData={list.loadMoreData}
      emptyViewLoadingStatus={lacksScope ? scopeState : settled}
      emptyViewFetch={load}
      emptyViewRetry={retry}
    />
  );
}

export default memo(UserFriendList);
