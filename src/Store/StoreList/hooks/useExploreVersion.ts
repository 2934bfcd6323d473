import { useEffect, useState } from 'react';
import type { Id } from 'src/Common/hostRecords';
import storeListApi, { ExploreVersion, type ParentPage } from '../api/api';

const NEWEST = ExploreVersion.TwoColumns;

/** The stored choice if it is usable, else the server's. An answer that comes after a usable one counts next time. */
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

/** What the list shows; undefined until that is known. Under a parent it always shows its sections. */
export function useExploreVersion(parentPage: ParentPage, vid: Id): ExploreVersion | undefined {
  const [chosen, setChosen] = useState<ExploreVersion>();
  useEffect(() => {
    if (parentPage) {
      return;
    }
    // A feed that this app does not know is shown as the sections.
    chooseFeed(vid).then((version) =>
      setChosen(version in ExploreVersion ? version : ExploreVersion.Sections),
    );
  }, [parentPage, vid]);
  return parentPage ? ExploreVersion.Sections : chosen;
}
