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
  /** With their authors and albums. */
  tracks: recommendItem[];
  /** The window's. */
  width: number;
}

let asked: Promise<StoreListData> | undefined;

/** Draws a sample from the store's own answer, so that it looks as the store will. */
export default function FromStore({ children }: { children: (sample: StoreSample) => ReactNode }) {
  const { width } = useWindowDimensions();
  const [page, setPage] = useState<StoreListData>();
  useEffect(() => {
    asked ??= BridgeManager.getCGI<StoreListData>('/store/list');
    logFailure(asked.then(setPage), 'no store to take samples from');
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
