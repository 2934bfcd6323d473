import { useEffect, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import storeListApi, { ExploreVersion, type ParentPage } from '../api/api';

const NEWEST = ExploreVersion.TwoColumns;

/** Returns the stored version if it is usable, otherwise the server's, which is stored for the next time. */
async function chooseFeed(vid: Id): Promise<ExploreVersion> {
  const stored = await Promise.all([
    storeListApi.loadFeature(vid),
    storeListApi.loadMaxSupportVersion(vid),
  ]).catch((error) => console.log('loadFeatureError', error));
  if (!stored) {
    return NEWEST;
  }
  const [feature, mark] = stored;
  const isUsable = feature?.exploreVersion !== undefined && mark?.maxSupportVersion === NEWEST;
  if (!isUsable) {
    storeListApi.saveMaxSupportVersion(vid, { maxSupportVersion: NEWEST });
  }
  const served = storeListApi.syncFeature().then(
    (answer) => {
      storeListApi.saveFeature(vid, answer);
      return answer?.exploreVersion ?? ExploreVersion.Sections;
    },
    (error) => {
      console.log('syncFeatureError', error);
      return NEWEST;
    },
  );
  return isUsable ? (feature.exploreVersion ?? ExploreVersion.Sections) : served;
}

/** What the list shows; undefined while that is loading. With a parent page it always shows the sections. */
export function useExploreVersion(parentPage: ParentPage, vid: Id): ExploreVersion | undefined {
  const [chosen, setChosen] = useState<ExploreVersion>();
  useEffect(() => {
    if (parentPage) {
      return;
    }
    // If this version of the app does not know the feed, the sections are shown.
    chooseFeed(vid).then((version) =>
      setChosen(version in ExploreVersion ? version : ExploreVersion.Sections),
    );
  }, [parentPage, vid]);
  return parentPage ? ExploreVersion.Sections : chosen;
}
