import { useState } from 'react';
import { type HostProps, readId, readLength } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import StoreListRoot from 'src/Store/StoreList';
import storeListApi, { ExploreVersion } from 'src/Store/StoreList/api/api';

export const moduleName = 'RNSampleStoreHome';

/**
 * The store list as a screen of its own, which the app itself never shows. `feed` (0, 1 or 2) sets the
 * version of the explore feed. Without it the server decides.
 */
function StoreHome({ feed, ...props }: HostProps & { feed?: number | string }) {
  // Stored during the first render, so that the list reads these values when it mounts.
  useState(() => {
    const exploreVersion = readLength(feed);
    if (exploreVersion === undefined) {
      return;
    }
    const vid = readId(props.vid);
    storeListApi.saveFeature(vid, { exploreVersion });
    storeListApi.saveMaxSupportVersion(vid, { maxSupportVersion: ExploreVersion.TwoColumns });
  });
  return <StoreListRoot {...props} />;
}

registerScreen(moduleName, StoreHome);
