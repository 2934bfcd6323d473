// The album and the track that the player page shows. Telemetry uses this module too, so it imports nothing
// from the page.

import { createContext, type ReactNode, useContext, useMemo } from 'react';
import type { PlayItem } from 'src/Common/Interface/iPlayer';

type ContextPlayItem = PlayItem & { albumId: string };

export const PlayItemContext = createContext<ContextPlayItem>({ albumId: '' });

export function PlayItemProvider({
  albumId,
  trackId,
  playListType,
  playListId,
  children,
}: ContextPlayItem & { children?: ReactNode }): ReactNode {
  const playItem = useMemo(
    () => ({ albumId, trackId, playListType, playListId }),
    [albumId, trackId, playListType, playListId],
  );
  return <PlayItemContext value={playItem}>{children}</PlayItemContext>;
}

export function useContextPlayItem(): ContextPlayItem {
  return useContext(PlayItemContext);
}
