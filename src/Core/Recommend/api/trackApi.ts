/*
 * Requests a section's next albums and tracks, joins the tracks with their authors and albums, and
 * keeps pages on the phone for the next start. `sync` does not store its answer; the caller passes
 * the page to `save`. Stored pages come back by section id, as `{}` where there is none.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { parseQueryString } from 'src/Common/URLUtil';
import { logFailure } from 'src/Core/utils/async';
import { type JoinedTracks, modelHelper } from '../domain/networkModel';
import type { ExploreListAnswer, TrackPage } from '../domain/records';
import { readBatch, readStored } from './storedPages';

interface BatchRequest {
  /** Query string with the section's own parameters, which override the others. */
  networkParam?: string;
  albumCount: number;
  trackCount: number;
  utm_source: string;
}

const PATH = '/recommend/explorelist';
const pageKey = (id: string) => `recommend/trackList_${id}`;

/** Loads further albums and tracks for sections with several pages. */
const recommendTrackApi = {
  save(page: TrackPage | null | undefined, id: string): void {
    if (page) {
      logFailure(LKStorage.setObject(pageKey(id), page), '[recommendTrack] save fail:');
    }
  },

  async sync(request: BatchRequest): Promise<JoinedTracks> {
    const { networkParam, albumCount, trackCount, utm_source } = request;
    if (!networkParam) {
      // Only logged: the request is still sent, with just the counts and `utm_source`.
      console.error(`[recommendTrack] no networkParam: ${JSON.stringify(request)}`);
    }
    // The spread must stay last, so that the section's parameters win. They arrive as strings:
    // `albumCount=6` replaces the number 24 with '6'.
    const query = { albumCount, trackCount, utm_source, ...parseQueryString(networkParam) };
    const { recommendData, albums, users } = await BridgeManager.getCGI<ExploreListAnswer>(PATH, query);
    // The result can hold fewer tracks than the answer, because those lacking an author or album
    // are dropped.
    return modelHelper.combineTrackAndOtherDomain(
      recommendData?.recommendAlbumList ?? [],
      recommendData?.recommendTrackList ?? [],
      albums ?? [],
      users ?? [],
      `${PATH}, params:${JSON.stringify(query)}`,
    );
  },

  reloadBatch: (ids: readonly string[]): Promise<Record<string, TrackPage>> =>
    readBatch(ids, (id) => readStored<TrackPage>(pageKey(id), '[recommendTrack] reloadMainData fail:')),
};

export default recommendTrackApi;
