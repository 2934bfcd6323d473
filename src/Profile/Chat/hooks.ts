// Data and events of a session screen.

import { useCallback, useEffect, useRef, useState } from 'react';
import { DeviceEventEmitter } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { AppInfo, Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useReturn } from 'src/Core/hooks/useReturn';
import { useIsMounted, useLatestRequest } from 'src/Core/utils/async';
import { sameId } from 'src/Core/utils/ids';
import { syncUserInfo } from './api';
import { RECEIVE_ALBUM_SUCCEED } from './constants';
import {
  GiftStatus,
  type MessageRow,
  type UpdateWelcomeDataStatus,
  type WelcomeDataStatus,
} from './domain/model';
import { useChatDispatch, useChatState, useChatStore } from './store';
import { reloadData as reloadChatList } from './store/actions/chatList';
import { markChatSessionRead, reloadAndFetch, reloadData, resendChatMsg } from './store/actions/chatSession';
import WelcomeNewUserStore from './store/WelcomeNewUserStore';

/** Milliseconds after mounting until the conversation is fetched a second time. */
const REFETCH_DELAY = 3000;

const log = (...details: unknown[]) => console.log('[ChatSession]', ...details);

/**
 * Calls `run` once, `delay` milliseconds after mounting, unless the component has unmounted. Without a delay,
 * it is never called.
 */
export function useTimer(delay: number | undefined, run: () => void): void {
  const latest = useLatestRef(run);
  useEffect(() => {
    const timer = delay ? setTimeout(() => latest.current(), delay) : undefined;
    return () => clearTimeout(timer);
  }, [delay]);
}

/** The conversation. It is kept up to date and marked as read. */
export function useConversation(sessionVid: number, reloadDelay: number | undefined) {
  const { dispatch, getState } = useChatStore();
  const isMounted = useIsMounted();
  const session = useChatState((state) => state.chatSessionMap[sessionVid]?.data);
  const status = useChatState((state) => state.chatSessionMap[sessionVid]?.mainLoadingStatus);

  // Only the first load shows the loading view.
  const [isLoading, setLoading] = useState(true);
  if (isLoading && (status === 'idle' || status === 'fail')) {
    setLoading(false);
  }

  // Status shown instead of the messages. It changes only at the end of a fetch, so that repeated fetches do
  // not make it flicker.
  const [emptyStatus, setEmptyStatus] = useState<LoadingStatus>('idle');

  const fetch = useCallback(async () => {
    await dispatch(reloadAndFetch(sessionVid));
    setEmptyStatus(getState().chatSessionMap[sessionVid]?.mainLoadingStatus ?? 'idle');
    // Messages that arrive after the page has closed have not been seen.
    if (isMounted()) {
      dispatch(markChatSessionRead(sessionVid));
    }
    dispatch(reloadChatList());
  }, [dispatch, getState, isMounted, sessionVid]);

  useEffect(() => {
    fetch();
    const claims = DeviceEventEmitter.addListener(RECEIVE_ALBUM_SUCCEED, (event?: { senderVid?: Id }) => {
      if (sameId(event?.senderVid, sessionVid)) {
        fetch();
      }
    });
    return () => {
      claims.remove();
      dispatch(markChatSessionRead(sessionVid));
    };
  }, [dispatch, fetch, sessionVid]);
  useTimer(REFETCH_DELAY, fetch);
  useTimer(reloadDelay, fetch);

  useHostEvent('PageRefresh', ({ type }) => type === 'chatList' && fetch());
  useHostEvent(['SendStateChange', 'ChatUnreadCountChange'], (event) => {
    const vid = 'vid' in event ? event.vid : undefined;
    const hasNoTarget = event.subevent === 'ChatUnreadCountChange' && event.type == null && vid == null;
    if (event.type === 'chat' || sameId(vid, sessionVid) || hasNoTarget) {
      dispatch(reloadData(sessionVid));
    }
  });

  function retry(): void {
    setEmptyStatus('loading');
    fetch();
  }

  return { session, isLoading, emptyStatus, retry };
}

/** Current record of the other user. Undefined until the server has sent it. */
export function usePartner(sessionVid: number): User | undefined {
  const [user, setUser] = useState<User>();
  const requests = useLatestRequest();
  useEffect(() => {
    const isLatest = requests.begin();
    syncUserInfo(sessionVid).then((answer) => isLatest() && setUser(answer));
  }, [requests, sessionVid]);
  return user;
}

export function useAppInfo(): AppInfo | undefined {
  const [appInfo, setAppInfo] = useState<AppInfo>();
  useEffect(() => {
    BridgeManager.getAppInfo().then(setAppInfo, (error) => log('getAppInfo failed', error));
  }, []);
  return appInfo;
}

/** Once claimed, a gift stays claimed: a second request for it returns that the limit has been reached. */
const mergeClaims = (stored: WelcomeDataStatus, shown: WelcomeDataStatus): WelcomeDataStatus => ({
  ...stored,
  ...shown,
  ...Object.fromEntries(Object.entries(stored).filter(([, status]) => status === GiftStatus.Claimed)),
});

/** Which gifts the viewer has claimed. The conversation can be open twice, so both pages follow the storage. */
export function useWelcomeStatus(sessionVid: number, rnAppId: Id) {
  const [welcomeDataStatus, setStatus] = useState<WelcomeDataStatus>({});
  // Two claims can be answered before the next render.
  const latestStatus = useRef(welcomeDataStatus);
  const update = useCallback((map: WelcomeDataStatus) => {
    latestStatus.current = map;
    setStatus(map);
  }, []);

  const readStored = useCallback(
    () =>
      WelcomeNewUserStore.loadData(sessionVid).then(
        (stored) => stored && update(mergeClaims(stored, latestStatus.current)),
        (error) => log('reading the claimed gifts failed', error),
      ),
    [update, sessionVid],
  );
  useEffect(() => {
    readStored();
  }, [readStored]);
  useReturn(rnAppId, { refresh: readStored });

  const updateWelcomeDataStatus = useCallback<UpdateWelcomeDataStatus>(
    async (uuid, status) => {
      if (uuid && status && latestStatus.current[uuid] !== GiftStatus.Claimed) {
        update({ ...latestStatus.current, [uuid]: status });
        await readStored();
        WelcomeNewUserStore.saveData(sessionVid, latestStatus.current);
      }
    },
    [update, readStored, sessionVid],
  );

  return { welcomeDataStatus, updateWelcomeDataStatus };
}

/** Returns a function that asks whether to send a failed message again. */
export function useResend(rnAppId: Id): (row: MessageRow) => void {
  const dispatch = useChatDispatch();
  const pendingId = useRef<Id>(undefined);

  useHostEvent('AlertSelectionEvent', rnAppId, ({ actionId, alertId }) => {
    const localId = pendingId.current;
    if (localId !== undefined && actionId === 'resend' && alertId === `resend_${localId}`) {
      pendingId.current = undefined;
      dispatch(resendChatMsg(localId));
    }
  });

  return useCallback(
    ({ data }) => {
      pendingId.current = data._localId;
      BridgeManager.showAlert({
        rnAppId,
        desc: '重新发送？',
        actions: [
          { name: '取消', style: 0, actionId: 'cancel' },
          { name: '重发', style: 0, actionId: 'resend' },
        ],
        alertId: `resend_${data._localId}`,
      });
    },
    [rnAppId],
  );
}
