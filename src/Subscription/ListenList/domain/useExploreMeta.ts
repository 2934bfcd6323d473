// Asks the server whether there are updates. If the list is visible, it refreshes. Otherwise the host's tab
// gets an unread mark.

import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { ModuleName } from 'src/Core/Constant';
import { logFailure, useIsMounted } from 'src/Core/utils/async';
import { debounce } from 'src/Core/utils/debounce';
import { type ExploreMeta, type MetaEntry, syncSubscribeExploreMeta } from '../api';
import { targetSubscribeMeta } from './domainHelper';

/** Milliseconds. */
const DEBOUNCE = 200;

interface Owner {
  storageKey: string;
  rnAppId: Id;
  isOnScreen(): boolean;
  refresh(): void;
}

export function useExploreMeta(owner: Owner) {
  const { rnAppId } = owner;
  const latest = useLatestRef(owner);
  const isMounted = useIsMounted();
  const [updateTrackCount, setCount] = useState(0);
  const [subscribeMeta, setSubscribeMeta] = useState<MetaEntry>();

  // Created once, so that the debounce timer and the push content survive renders and the returned
  // functions keep their identity. The closures read the current owner through `latest`.
  const [meta] = useState(() => {
    const push: { content?: string } = {};
    const store = (value: ExploreMeta) =>
      logFailure(LKStorage.setObject(latest.current.storageKey, value), '[ListenList] saving failed');

    /** Refreshes the list or sets the unread mark. Returns whether it has set the mark. */
    function showUpdates(exploreMeta: ExploreMeta | null): boolean {
      const target = targetSubscribeMeta(exploreMeta, push.content);
      // Without an album in the answer there is nothing to announce, and an unread mark set
      // earlier stays as it is.
      if (!target || !isMounted()) {
        return false;
      }
      // Needed in both cases below, because the next list request sends this album's id.
      setSubscribeMeta(target);
      if (latest.current.isOnScreen()) {
        latest.current.refresh();
        return false;
      }
      // Works as a flag: 1 however many albums have updates.
      setCount(1);
      return true;
    }

    async function check(): Promise<void> {
      try {
        const exploreMeta = await syncSubscribeExploreMeta();
        // Stored only along with the mark, so that the mark can be restored at the next start.
        if (exploreMeta && showUpdates(exploreMeta)) {
          store(exploreMeta);
        }
      } catch (error) {
        console.log('[ListenList] meta failed', error);
      }
    }

    // 1 clears the mark, 0 asks the server. Both share one debounce.
    const syncUpdateFlowMeta = debounce((reset: 0 | 1) => {
      if (!isMounted()) {
        return;
      }
      if (reset === 1) {
        setCount(0);
        setSubscribeMeta(undefined);
        // Overwrites the stored meta, which would otherwise bring the mark back at the next start.
        store({});
      } else {
        check();
      }
    }, DEBOUNCE);

    return { push, showUpdates, syncUpdateFlowMeta };
  });

  // Cancels a pending call. If a check is already under way, `isMounted` makes `showUpdates`
  // ignore its answer.
  useEffect(() => meta.syncUpdateFlowMeta.cancel, [meta]);
  // Read by the next `showUpdates`, which then prefers another album to the one just opened.
  useHostEvent('PushClickEvent', ({ content }) => {
    meta.push.content = content;
  });
  // Also runs on mount, so the host first receives a count of 0.
  useEffect(() => {
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.listenList,
      eventName: 'RNSubscriptionUpdateCountEvent',
      data: { isOverOneThousand: updateTrackCount > 999, updateTrackCount },
    });
  }, [rnAppId, updateTrackCount]);

  return { subscribeMeta, showUpdates: meta.showUpdates, syncUpdateFlowMeta: meta.syncUpdateFlowMeta };
}
