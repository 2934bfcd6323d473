import { useEffect, useState } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { useLatestRequest } from 'src/Core/utils/async';

/** The e-book of an album, in the reading app. */
export interface RelatedBook {
  /** Link that opens the book in the reading app. */
  lkScheme?: string;
  /** `newRating` is in per mille. */
  lkBookInfo?: { cover?: string; title?: string; author?: string; newRating?: number } | null;
}

/**
 * Prefers a stored book, so that the bar does not change while the listener is about to tap it. The server's
 * answer is stored for the next visit.
 */
async function loadRelatedBook(albumId: string): Promise<RelatedBook | null> {
  const key = `/player/podcasterHomepage/albumrelated_${albumId}`;
  const fetched = BridgeManager.getCGI<RelatedBook | null>('/album/related', { albumId }).then(
    (answer) => {
      LKStorage.setObject(key, answer);
      return answer;
    },
    () => null,
  );
  const stored = await LKStorage.getAnswer<RelatedBook>(key).catch(() => null);
  return stored && Object.keys(stored).length > 0 ? stored : fetched;
}

export function useAlbumRelated(albumId: string | undefined): [RelatedBook | undefined] {
  const [found, setFound] = useState<{ albumId?: string; book?: RelatedBook }>({});
  const requests = useLatestRequest();
  useEffect(() => {
    const isLatest = requests.begin();
    if (albumId) {
      void loadRelatedBook(albumId).then((book) => book && isLatest() && setFound({ albumId, book }));
    }
  }, [albumId, requests]);
  return [found.albumId === albumId ? found.book : undefined];
}
