import { useState } from 'react';
import { type HostProps, readId, readLength } from 'src/Common/hostProps';
import { registerScreen } from 'src/Common/screens';
import StoreListRoot from 'src/Store/StoreList';
import storeListApi, { ExploreVersion } from 'src/Store/StoreList/api/api';

export const moduleName = 'RNSampleStoreHome';

/**
 * The store list without a parent, which no screen of the app mounts. With `feed` (0, 1 or 2) it stores that choice
 * first; without it the server chooses.
 */
function StoreHome({ feed, ...props }: HostProps & { feed?: number | string }) {
  // While rendering: the host takes calls in order, so the list's first read comes after these writes.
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
