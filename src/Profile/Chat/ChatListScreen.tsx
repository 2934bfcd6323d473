/*
 * Shows the user's conversations from the store and keeps them current. Host events dispatch
 * reloads, the changed store state is sorted, and the sorted sessions go both to the list and, as
 * an unread total, to the event bus. The store provider has to enclose `ConnectedList`, because
 * that component reads the store through hooks.
 */
import { memo, useCallback, useEffect, useMemo } from 'react';
import withEmptyViewWrapper from 'src/Common/components/EmptyView/EmptyViewWrapper';
import { withThemeEventWrapper } from 'src/Common/components/ThemeEventWrapper';
import EventBus from 'src/Common/EventBus';
import { readId } from 'src/Common/hostProps';
import { registerScreen, useMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { BundleName, ModuleName } from 'src/Core/Constant';
import { listInsetTop, type MessagePageProps, type ThemedPageProps } from '../MessageWrapper/pageProps';
import ChatList from './components/ChatList';
import { newestFirst, totalUnread } from './domain/rows';
import { useChatDispatch, useChatState } from './store';
import { reloadAndFetch, reloadData } from './store/actions/chatList';
import ChatStoreProvider from './store/ChatStoreProvider';

export const moduleName = ModuleName.chatList;
export const bundleName = BundleName.notificationList;

const ListOrEmptyView = withEmptyViewWrapper(ChatList);

const ConnectedList = withThemeEventWrapper((props: ThemedPageProps) => {
  const dispatch = useChatDispatch();
  const data = useChatState((state) => state.chatList.data);
  const status = useChatState((state) => state.chatList.mainLoadingStatus);
  // Without data the list counts as empty. The memo keeps the same array between renders, so the
  // effect below emits only when `data` has changed.
  const sessions = useMemo(() => newestFirst(data ?? []), [data]);
  const fetch = useCallback(() => dispatch(reloadAndFetch()), [dispatch]);

  useEffect(
    () => EventBus.emit('updateChatListUnreadCount', { unreadCount: totalUnread(sessions) }),
    [sessions],
  );

  // The screen handles these events, because the list is not mounted while there are no conversations.
  useHostEvent('PageRefresh', ({ type }) => type === 'chatList' && fetch());
  useHostEvent('SendStateChange', ({ type }) => type === 'chat' && dispatch(reloadData()));
  useHostEvent('ChatUnreadCountChange', () => dispatch(reloadData()));

  // The real loading status is passed on only while there are no rows. With three sessions on
  // display, a running or failed reload is reported as `idle`.
  const isEmpty = sessions.length === 0;
  return (
    <ListOrEmptyView
      sessions={sessions}
      rnAppId={readId(props.rnAppId)}
      insetTop={listInsetTop(props)}
      isInWrapper={props.isInWrapper}
      emptyViewIsEmpty={isEmpty}
      emptyViewLoadingStatus={isEmpty ? status : 'idle'}
      emptyViewFetch={fetch}
      emptyViewRetry={fetch}
    />
  );
});

const ChatListScreen = memo((props: MessagePageProps) => (
  <ChatStoreProvider>
    <ConnectedList {...props} />
  </ChatStoreProvider>
));

export default ChatListScreen;

/**
 * The mount event is sent here, so a parent that renders `ChatListScreen` directly does not
 * trigger it.
 */
export const ComponentContainer = registerScreen(moduleName, (props: MessagePageProps) => {
  useMountEvent(readId(props.rnAppId), moduleName);
  return <ChatListScreen {...props} />;
});
