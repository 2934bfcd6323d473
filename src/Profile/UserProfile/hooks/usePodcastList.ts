import { useEffect, useRef, useState } from 'react';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import { useBusEvent } from 'src/Core/hooks/useAppEvent';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import type { PodcastListInfo } from '../api/records';

interface Source {
  rnAppId: Id;
  /** Called once, on mount. It can show several records, one after another. */
  read(show: (stored: PodcastListInfo | undefined) => void): Promise<void>;
  /** Resolves with null or undefined if the answer must not be shown. */
  fetch(shown: PodcastListInfo): Promise<PodcastListInfo | null | undefined>;
  /** Called with each answer that is shown, and with the record that `fetch` got for it. */
  onAnswer?(answer: PodcastListInfo, before: PodcastListInfo): void;
}

/**
 * A list of podcasts, loaded from the storage and from the server at the same time. It is requested again
 * when the screen is shown, and when a creator page has changed the new counts. If the server answers first,
 * the stored record is ignored. The status is only "fail" while there is no list.
 */
export function usePodcastList(source: Source) {
  const [record, setRecord] = useState<PodcastListInfo>({});
  const [status, setStatus] = useState<LoadingStatus>('loading');
  const reading = useRef<Promise<void>>(undefined);
  const latest = useLatestRef({ ...source, record });
  const requests = useRef({ sent: 0, shown: 0 }).current;

  async function refresh(): Promise<void> {
    const requestNumber = ++requests.sent;
    const before = latest.current.record;
    let nextStatus: LoadingStatus = 'fail';
    setStatus('loading');
    try {
      const answer = await latest.current.fetch(before);
      if (answer) {
        nextStatus = 'idle';
      }
      if (answer && requestNumber > requests.shown) {
        requests.shown = requestNumber;
        setRecord((previous) => shareStructure(previous, answer));
        latest.current.onAnswer?.(answer, before);
      }
    } catch (error) {
      console.log('[UserProfile] the podcast list failed', error);
    }
    await reading.current;
    if (requestNumber === requests.sent) {
      setStatus(nextStatus);
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: reads the storage only on mount
  useEffect(() => {
    reading.current = latest.current.read((stored) => stored && requests.shown === 0 && setRecord(stored));
    refresh();
  }, []);
  useHostEvent('ExposedPage', source.rnAppId, ({ isExposed }) => isExposed && refresh());
  useBusEvent('updateLikeListUnreadCount', () => refresh());

  return { record, status: record.albumListInfo ? 'idle' : status, refresh };
}
