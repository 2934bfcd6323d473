import { type ReactNode, useState } from 'react';
import { Provider } from 'react-redux';
import { useHostEvent } from 'src/Common/useHostEvent';
import { getChatStore } from './index';

/** Provides the chat store of the account that is logged in. */
export default function ChatStoreProvider({ children }: { children: ReactNode }) {
  const [store, setStore] = useState(getChatStore);
  useHostEvent('Logout', () => setStore(getChatStore()));
  return <Provider store={store}>{children}</Provider>;
}
