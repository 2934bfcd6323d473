/*
 * Supplies a podcast's records in two steps: a quick read of the host's store, then a request to
 * the server whose answer is saved and read back. The whole round runs when a record is missing,
 * when the page is exposed and on retry, while the bus event only reads the store again. The
 * caller's records win over loaded ones, each on its own.
 */
import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { LoadingStatus } from 'src/Common/components/EmptyView/EmptyViewWrapper';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { UtmSource } from 'src/Core/Constant';
import { useBusEvent } from 'src/Core/hooks/useAppEvent';
import { useLatestRequest } from 'src/Core/utils/async';
import { shareStructure } from 'src/Core/utils/structuralSharing';
import ProfileApi from '../api/api';
import type { PodcastEntry } from '../api/records';

/**
 * The album of the statistics card: the caller's records, or else the host's. The server's answer goes through
 * the host's store, which keeps what the answer leaves out.
 */
export function useAlbum(albumId: Id | undefined, rnAppId: Id, { albumInfo, albumInfoExtra }: PodcastEntry) {
  const [loaded, setLoaded] = useState<PodcastEntry>({});
  const [status, setStatus] = useState<LoadingStatus>('idle');
  const requests = useLatestRequest();

  async function load(): Promise<void> {
    // Reads can overlap, for example after an exposure and a bus event. A reply that is no longer
    // the latest is dropped, so it can't replace newer records.
    const isLatest = requests.begin();
    try {
      const [stored] = await BridgeManager.getModels<PodcastEntry>('albumInfo', [albumId ?? '']);
      if (stored && isLatest()) {
        setLoaded((previous) => shareStructure(previous, stored));
      }
    } catch (error) {
      console.log('[ProfileCard] getModels failed', error);
    }
  }

  async function loadAndRefresh(): Promise<void> {
    if (!albumId) {
      return;
    }
    // Shows what the store has before the slower request to the server begins.
    await load();
    const answer = await ProfileApi.syncAlbumInfo({ albumId, utm_source: UtmSource.podcasterHomepage });
    if (answer?.albumInfo) {
      const model = { albumInfo: answer.albumInfo, albumInfoExtra: answer.albumInfoExtra ?? {} };
      try {
        await BridgeManager.saveModels('albumInfo', [model]);
        // Must follow the save, since it picks up the merged record. If saving fails, the bare
        // answer is shown instead.
        await load();
      } catch (error) {
        console.error('[ProfileCard] saveModels failed', error);
        setLoaded(model);
      }
    }
    setStatus(answer?.albumInfo ? 'idle' : 'fail');
  }

  function retry(): void {
    setStatus('loading');
    loadAndRefresh();
  }

  // biome-ignore lint/correctness/useExhaustiveDependencies: loading depends only on the album's id
  useEffect(() => {
    // One missing record is enough to load both.
    if (!albumInfo || !albumInfoExtra) {
      loadAndRefresh();
    }
  }, [albumId, albumInfo, albumInfoExtra]);
  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => isExposed && loadAndRefresh());
  useBusEvent('updateAlbumInfoAfterSync', () => load());

  return {
    albumInfo: albumInfo ?? loaded.albumInfo,
    albumInfoExtra: albumInfoExtra ?? loaded.albumInfoExtra,
    status,
    retry,
  };
}
