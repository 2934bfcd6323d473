/*
 * Gives useCachedData the steps for one podcast in one sort order: the first request, the request
 * for a further page, and the way a page joins the rows on screen. The number of rows shown is the
 * offset of the next page, so no separate page counter is kept.
 */
import BridgeManager from 'src/Common/BridgeManager';
import { useCachedData } from 'src/Core/hooks/useCachedData';
import { type AudioAccountReply, fetchAudioAccountList, type TrackOrder } from './api/api';
import { logError, logInfo } from './log';

const PAGE = 20;

function saveNativeModel({ albumInfo, albumInfoExtra }: AudioAccountReply): void {
  // The save is not awaited and its failure is only logged, so the list does not depend on it.
  if (albumInfo) {
    BridgeManager.saveModels('albumInfo', [{ albumInfo, albumInfoExtra: albumInfoExtra ?? {} }]).catch(
      (error) => logError('saveModels albumInfos error =', error),
    );
  }
  logInfo('saveNativeModel');
}

const countOf = ({ trackList }: AudioAccountReply) => trackList?.length ?? 0;

/** Loads the viewer's podcast and its published tracks. Nothing is stored between visits. */
export function usePodcastHome(sortBy: TrackOrder) {
  return useCachedData<AudioAccountReply>(
    () => ({
      read: async () => null,
      // After a return, all rows that are on screen are requested again.
      fetch: (shown) =>
        fetchAudioAccountList({ sortBy, count: Math.max(PAGE, countOf(shown ?? {})), offset: 0 }),
      save: saveNativeModel,
      isUsable: ({ albumInfo }) => Boolean(albumInfo),
      onError: (error, step) =>
        step === 'loadMore' ? logError('fetchAudioAccount load more err =', error) : logInfo('error', error),
      nextPage: {
        // An empty list has no next page even if hasMore is set, because its offset of 0 would
        // request the start again.
        exists: (shown) => Boolean(shown.hasMore) && countOf(shown) > 0,
        async fetch(shown) {
          logInfo('sortby', sortBy);
          logInfo('startLoadmore');
          logInfo('loadmorecount', countOf(shown));
          const page = await fetchAudioAccountList({ sortBy, count: PAGE, offset: countOf(shown) });
          if (page?.trackList) {
            saveNativeModel(page);
          }
          return page;
        },
        // A reply without trackList changes neither the rows nor hasMore.
        append: (shown, { trackList, hasMore }) =>
          trackList ? { ...shown, trackList: [...(shown.trackList ?? []), ...trackList], hasMore } : shown,
      },
    }),
    [sortBy],
  );
}
