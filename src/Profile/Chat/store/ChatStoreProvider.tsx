import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Provider } from 'react-redux';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import ChatStore from './index';

/**
 * Provides the chat store for a viewer. Before the children mount, conversations of another account are
 * removed from it.
 */
export default function ChatStoreProvider({ vid, children }: { vid: Id; children: ReactNode }) {
  const [ownerVid, setOwnerVid] = useState(() => ChatStore.getState().owner.vid);
  useLayoutEffect(() => {
    ChatStore.dispatch({ type: 'SET_CHAT_OWNER', vid });
    setOwnerVid(vid);
  }, [vid]);
  useHostEvent('Logout', () => ChatStore.dispatch({ type: 'SET_CHAT_OWNER' }));
  return <Provider store={ChatStore}>{ownerVid === vid && children}</Provider>;
}
