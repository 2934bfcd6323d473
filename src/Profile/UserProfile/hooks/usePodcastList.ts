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
  /** Runs once, at mount. It may show several records, one after another. */
  read(show: (stored: PodcastListInfo | undefined) => void): Promise<void>;
  /** Resolves to nothing for an answer that must not be shown. */
  ask(shown: PodcastListInfo): Promise<PodcastListInfo | null | undefined>;
  /** Called with each answer that is shown, and with the record that `ask` was given for it. */
  onAnswer?(answer: PodcastListInfo, before: PodcastListInfo): void;
}

/**
 * A list of podcasts, from the storage and from the server at the same time. It is asked for again when the screen is
 * exposed and when a creator page has changed the new counts. A stored record that is read after an answer is dropped.
 * The status is "fail" only while there is no list.
 */
export function usePodcastList(source: Source) {
  const [record, setRecord] = useState<PodcastListInfo>({});
  const [status, setStatus] = useState<LoadingStatus>('loading');
  const reading = useRef<Promise<void>>(undefined);
  const latest = useLatestRef({ ...source, record });
  const requests = useRef({ asked: 0, shown: 0 }).current;

  async function refresh(): Promise<void> {
    const mine = ++requests.asked;
    const before = latest.current.record;
    let end: LoadingStatus = 'fail';
    setStatus('loading');
    try {
      const answer = await latest.current.ask(before);
      if (answer) {
        end = 'idle';
      }
      if (answer && mine > requests.shown) {
        requests.shown = mine;
        setRecord((previous) => shareStructure(previous, answer));
        latest.current.onAnswer?.(answer, before);
      }
    } catch (error) {
      console.log('[UserProfile] the podcast list failed', error);
    }
    await reading.current;
    if (mine === requests.asked) {
      setStatus(end);
    }
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: only the mount reads the storage.
  useEffect(() => {
    reading.current = latest.current.read((stored) => stored && requests.shown === 0 && setRecord(stored));
    refresh();
  }, []);
  useHostEvent('ExposedPage', source.rnAppId, ({ isExposed }) => isExposed && refresh());
  useBusEvent('updateLikeListUnreadCount', () => refresh());

  return { record, status: record.albumListInfo ? 'idle' : status, refresh };
}
