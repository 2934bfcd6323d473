/*
 * Hands the album of a page down to its components through a context. The provider bundles the id
 * with both records, and the hook reads the nearest bundle, or the default where there is no
 * provider, without throwing.
 */
import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { AlbumInfo, AlbumInfoExtra } from 'src/Common/NativeModelManager/records';

interface ShownAlbum {
  albumId: string;
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
}

export const AlbumInfoContext = createContext<ShownAlbum>({ albumId: '' });

/** Provides the album of a page to all its components. */
export function AlbumInfoProvider({
  albumId = '',
  albumInfo,
  albumInfoExtra,
  children,
}: Partial<ShownAlbum> & { children?: ReactNode }) {
  // Keeps one identity until a part changes, so a render of the page alone does not render the
  // readers.
  const album = useMemo(() => ({ albumId, albumInfo, albumInfoExtra }), [albumId, albumInfo, albumInfoExtra]);
  return <AlbumInfoContext.Provider value={album}>{children}</AlbumInfoContext.Provider>;
}

export function useContextAlbumInfo(): ShownAlbum {
  return useContext(AlbumInfoContext);
}
