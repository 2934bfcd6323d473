/*
 * Sets up the notification screen: it creates the store, connects it to the list and registers the
 * screen. `ConnectedList` passes state down and wraps the store's thunks as callbacks. First load,
 * retry and the host's refresh event share `fetch`, which reads the cache before asking the
 * server.
 */
import { memo, useCallback, useState } from 'react';
import { Provider } from 'react-redux';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import { registerScreen } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { ModuleName } from 'src/Core/Constant';
import type { MessagePageProps, ThemedPageProps } from '../MessageWrapper/pageProps';
import NotificationList from './components/NotificationList';
import createNotificationStore, { useNotificationDispatch, useNotificationState } from './store';
import { deleteNotifyById, loadMoreData, reloadAndSync } from './store/actions';

export const moduleName = ModuleName.notificationList;

/**
 * Created once at module level; a new component type on each render would remount the list.
 */
const ListOrEmptyView = withEmptyViewWrapper(NotificationList);

// The theme wrapper is outside the empty view. If it mounted with the list, it would miss the host's size
// event.
const ConnectedList = withThemeEventWrapper((props: ThemedPageProps) => {
  const dispatch = useNotificationDispatch();
  const data = useNotificationState((state) => state.data);
  const status = useNotificationState((state) => state.mainLoadingStatus);
  // A call during the loading of an empty list has no effect: `reloadMainData` rejects and
  // `reloadAndSync` only logs that.
  const fetch = useCallback(() => dispatch(reloadAndSync()), [dispatch]);
  const loadMore = useCallback(() => dispatch(loadMoreData()), [dispatch]);
  const deleteNotify = useCallback((notifId: number) => dispatch(deleteNotifyById(notifId)), [dispatch]);
  // Not in the list, because that is not mounted while there are no notifications.
  useHostEvent('PageRefresh', ({ type }) => type === 'notifications' && fetch());

  return (
    <ListOrEmptyView
      {...props}
      data={data}
      emptyViewIsEmpty={data.items.length === 0}
      emptyViewLoadingStatus={status}
      emptyViewFetch={fetch}
      emptyViewRetry={fetch}
      loadMore={loadMore}
      deleteNotify={deleteNotify}
    />
  );
});

function NotificationListScreen(props: MessagePageProps) {
  // The function itself is passed, so React creates the store on the first render and keeps it
  // until the screen unmounts. Each mounted screen has its own.
  const [store] = useState(createNotificationStore);
  return (
    <Provider store={store}>
      <ConnectedList {...props} />
    </Provider>
  );
}

export default memo(NotificationListScreen);

export const ComponentContainer = registerScreen(moduleName, NotificationListScreen);
