/*
 * Props shared by the row and its buttons; records may be missing or null until they have loaded.
 */
import type {
  AlbumInfo,
  AlbumInfoExtra,
  TrackInfo,
  TrackInfoExtra,
} from 'src/Common/NativeModelManager/records';

export interface MainPlayerInteractProps {
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: AlbumInfoExtra | null;
  trackInfo?: TrackInfo | null;
  trackInfoExtra?: TrackInfoExtra | null;
  playListId?: string;
  paddingHorizontal: number;
}
