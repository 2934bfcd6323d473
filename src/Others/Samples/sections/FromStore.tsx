import { type ReactNode, useEffect, useState } from 'react';
import { useWindowDimensions } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { joinerOf } from 'src/Core/RecommendListSections/joinTracks';
import type { program, recommendItem, StoreListData } from 'src/Core/RecommendListSections/records';
import { logFailure } from 'src/Core/utils/async';

interface StoreSample {
  page: StoreListData;
  programs: program[];
  albums: recommendItem[];
  /** Includes the author and the album of each track. */
  tracks: recommendItem[];
  /** Width of the window in points. */
  width: number;
}

let request: Promise<StoreListData> | undefined;

/** Renders a sample with the data of the store page. All samples share one request. */
export default function FromStore({ children }: { children: (sample: StoreSample) => ReactNode }) {
  const { width } = useWindowDimensions();
  const [page, setPage] = useState<StoreListData>();
  useEffect(() => {
    request ??= BridgeManager.getCGI<StoreListData>('/store/list');
    logFailure(request.then(setPage), 'no store to take samples from');
  }, []);
  if (!page) {
    return null;
  }
  const programs = (page.program ?? []).filter((section) => section !== null);
  const albums = programs.flatMap((section) => section.recommendAlbumList ?? []);
  const join = joinerOf(page.users ?? [], page.albums ?? []);
  const tracks = programs.flatMap((section) => join(section.recommendTrackList ?? [], 'samples'));
  return children({ page, programs, albums, tracks, width });
}
