/*
 * Holds the requests and the device storage of the store list. In the list's own path, `reload`
 * reads the stored answer, `sync` asks the server and `save` writes the new answer under the key
 * that `reload` uses. A second group fetches, stores and loads the `Feature` that selects the
 * list's version, and keeps a version mark next to it. These methods share no state in memory; the
 * key builders below tie each write to its read.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import LKStorage from 'src/Common/LKStorage';
import { UtmSource } from 'src/Core/Constant';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { readStored } from 'src/Core/Recommend/api/storedPages';
import type { StoreListData } from 'src/Core/RecommendListSections/records';
import { logFailure } from 'src/Core/utils/async';
import { requestRelatedSection } from 'src/Store/SectionList/relatedRequest';
import { currentSynckey, type SectionListState } from 'src/Store/SectionList/state';

/** The screen that embeds the list. Undefined when the list is a page of its own. */
export type ParentPage = 'StoreSimpleList' | 'Search' | undefined;

/** What the list shows when no other screen embeds it. */
export enum ExploreVersion {
  /**
   * `Sections` is 0 and therefore falsy, so test for a missing version with `undefined` or null,
   * not by truthiness.
   */
  Sections = 0,
  SingleColumn = 1,
  TwoColumns = 2,
}

interface Feature {
  exploreVersion?: ExploreVersion | null;
}

/** The newest feed that the app supported when it stored the `Feature`. */
interface VersionMark {
  maxSupportVersion?: ExploreVersion;
}

/**
 * Each parent page has its own stored answer: "Search" gives `/store/list/Search`, and no parent
 * gives `/store/list/`.
 */
const listKey = (parentPage: ParentPage) => `/store/list/${parentPage ?? ''}`;
const featureKey = (vid: Id) => `/explore/rn/feature_${vid}`;
const markKey = (vid: Id) => `/explore/rn/feature/maxVersion_${vid}`;
const store = (key: string, value: unknown) =>
  logFailure(LKStorage.setObject(key, value), '[StoreList] save fail:');

export default {
  reload: (parentPage: ParentPage): Promise<StoreListData> =>
    readStored<StoreListData>(listKey(parentPage), '[StoreList] reload fail:'),

  /** Resolves with null if the request fails. */
  sync: (params: object): Promise<StoreListData | null> =>
    BridgeManager.getCGI<StoreListData | null>('/store/list', params).then(keepSynckeyIfSound, (error) => {
      // A failed request becomes null, which `save` ignores, so callers can pass the result on
      // without a check.
      console.log('[StoreList] sync fail:', error);
      return null;
    }),

  save(answer: StoreListData | null, parentPage: ParentPage): void {
    // Skipping null keeps the previously stored list after a failed `sync`.
    if (answer) {
      store(listKey(parentPage), answer);
    }
  },

  // An empty `utm` falls back to `UtmSource.explore` just like a missing one, because of `||`.
  calcCGIParams: (state: SectionListState, albumCount: number, utm?: string) => ({
    synckey: currentSynckey(state),
    utm_source: utm || UtmSource.explore,
    albumCount,
    trackCount: 10,
  }),

  syncNewRelationRecommend: requestRelatedSection,

  // Unlike `sync`, a failed request rejects here, so the caller has to handle it, and the cost is
  // then not logged.
  async syncFeature(): Promise<Feature | null> {
    const started = Date.now();
    const feature = await BridgeManager.getCGI<Feature | null>('/rn/feature', {
      explore: 2,
      ovcgi_priority: 2,
    });
    console.log(`[StoreList] syncFeature cost=${Date.now() - started}ms`);
    return feature;
  },
  saveFeature: (vid: Id, feature: Feature | null) => store(featureKey(vid), feature),
  loadFeature: (vid: Id) => LKStorage.getAnswer<Feature>(featureKey(vid)),
  saveMaxSupportVersion: (vid: Id, mark: VersionMark) => store(markKey(vid), mark),
  loadMaxSupportVersion: (vid: Id) => LKStorage.getObject<VersionMark>(markKey(vid)),
};
