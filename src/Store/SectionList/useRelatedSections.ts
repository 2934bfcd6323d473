import { useCallback, useRef } from 'react';
import type { Id } from 'src/Common/hostRecords';
import { useHostEvent } from 'src/Common/useHostEvent';
import { useLatestRef } from 'src/Common/useLatestRef';
import type { SectionClickNotification } from 'src/Core/AlbumInfoLayout/utils/sectionLog';
import type { StoreListSection } from 'src/Core/RecommendListSections/sections';

interface OpenedAlbum {
  sectionId: string;
  albumId: string;
  /** Empty if the album itself was opened. */
  trackId: string;
  param: string;
}

/**
 * Calls `requestRelated` when the viewer comes back from an album, once for each album while the screen is
 * mounted. Returns the callback with which the sections report an opened album.
 */
export function useRelatedSections(
  rnAppId: Id,
  sections: StoreListSection[],
  requestRelated: (opened: OpenedAlbum) => void,
): SectionClickNotification {
  const latestSections = useLatestRef(sections);
  const opened = useRef<OpenedAlbum>(undefined);
  const requestedAlbumIds = useRef(new Set<string>());

  useHostEvent('ExposedPage', rnAppId, ({ isExposed }) => {
    const last = opened.current;
    if (!isExposed || !last) {
      return;
    }
    opened.current = undefined;
    if (!requestedAlbumIds.current.has(last.albumId)) {
      requestedAlbumIds.current.add(last.albumId);
      requestRelated(last);
    }
  });

  return useCallback((sectionId, albumId, trackId) => {
    const section = latestSections.current.find(({ id }) => id && id === sectionId);
    if (section && albumId) {
      opened.current = {
        sectionId,
        albumId: String(albumId),
        trackId: trackId ?? '',
        param: section.param ?? '',
      };
    }
  }, []);
}
