import { useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import LKStorage from 'src/Common/LKStorage';
import { useLatestRef } from 'src/Common/useLatestRef';
import { forget, latestRequest, useLatestRequest } from 'src/Core/utils/async';
import { logError } from './log';

interface Source<Value> {
  key: string;
  fetch: () => Promise<Value | null>;
  isUsable: (value: Value | null) => value is Value;
  show: (value: Value, isAnswer: boolean) => void;
  /** Runs beside the read of the storage; nothing is shown before it is done. */
  prepare?: () => Promise<void>;
}

/**
 * Loads a page from its stored record, then from the server. Only a usable record is shown or stored. Returns the
 * props of the empty-view wrapper, which starts the first load.
 */
export function useStoredRecord<Value>(source: Source<Value>) {
  const [emptyViewLoadingStatus, setStatus] = useState<LoadingStatus>('idle');
  const [emptyViewIsEmpty, setIsEmpty] = useState(false);
  const latest = useLatestRef(source);
  const requests = useLatestRequest();
  const [savedRequests] = useState(latestRequest);

  async function load(): Promise<void> {
    const { key, fetch, isUsable, show, prepare } = latest.current;
    const isLatest = requests.begin();
    const isNewest = savedRequests.begin();
    let hasShown = false;
    const take = (value: Value, isAnswer: boolean) => {
      hasShown = true;
      show(value, isAnswer);
      setIsEmpty(false);
      setStatus('idle');
    };
    setStatus('loading');
    try {
      const [stored] = await Promise.all([LKStorage.getObject<Value>(key), prepare?.()]);
      if (isUsable(stored) && isLatest()) {
        take(stored, false);
      }
      const answer = await fetch();
      if (isUsable(answer) && isNewest()) {
        // Also when the page has gone: a stored record that broke it would break it at every opening.
        forget(LKStorage.setObject(key, answer), 'RN-TimeWallet => saving failed');
      }
      if (!isLatest()) {
        return;
      }
      if (isUsable(answer)) {
        take(answer, true);
      } else {
        setIsEmpty(!hasShown);
        setStatus('idle');
      }
    } catch (error) {
      logError('fetchTimeWalletList error =', error);
      if (!hasShown && isLatest()) {
        setStatus('fail');
      }
    }
  }

  return { emptyViewLoadingStatus, emptyViewIsEmpty, emptyViewFetch: load, emptyViewRetry: load };
}
