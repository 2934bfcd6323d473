import { type ReactNode, useLayoutEffect, useState } from 'react';
import { Provider } from 'react-redux';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import ChatStore from './index';

/** Provides the chat store for a viewer. What it holds of another account is dropped before the children mount. */
export default function ChatStoreProvider({ vid, children }: { vid: Id; children: ReactNode }) {
  const [claimedFor, setClaimedFor] = useState(() => ChatStore.getState().owner.vid);
  useLayoutEffect(() => {
    ChatStore.dispatch({ type: 'SET_CHAT_OWNER', vid });
    setClaimedFor(vid);
  }, [vid]);
  useHostEvent('Logout', () => ChatStore.dispatch({ type: 'SET_CHAT_OWNER' }));
  return <Provider store={ChatStore}>{claimedFor === vid && children}</Provider>;
}
