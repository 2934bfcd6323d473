import type { AlbumInfo, TrackInfo, TrackList } from 'src/Common/NativeModelManager/records';
import { parseColour, withHash } from 'src/Common/utils/colour';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

/** A track of the radio, with the colours of its album's cover. */
export interface FMCardItem {
  albumInfo: AlbumInfo;
  trackInfo: TrackInfo;
  backgroundColor: string;
  textColor: string;
}

type Missing = null | undefined;

export const NO_COLOUR = '#E3E3E3';
export const TEXT_COLOUR = '#000000';
const DARK_TEXT_COLOUR = '#FFFFFF';

function coverColour({ coverBoxInfo }: AlbumInfo, key: string, otherwise: string): string {
  const hex = withHash(withoutNulls(coverBoxInfo?.colors).find((colour) => colour.key === key)?.hex ?? '');
  // An invalid colour would make the colour animation throw.
  return parseColour(hex) ? hex : otherwise;
}

/** Returns the tracks of the radio in order, without those whose track or album is unknown. */
export function cardItems(
  trackItems: TrackList['trackItems'],
  albums: readonly (AlbumInfo | Missing)[],
  tracks: readonly (TrackInfo | Missing)[],
  darkMode: boolean,
): FMCardItem[] {
  return (trackItems ?? []).flatMap(({ albumId, trackId }) => {
    const albumInfo = albums.find((album) => album?.albumId === albumId);
    const trackInfo = tracks.find((track) => track?.trackId === trackId);
    if (!albumInfo || !trackInfo) {
      return [];
    }
    return {
      albumInfo,
      trackInfo,
      backgroundColor: coverColour(albumInfo, '9/2', NO_COLOUR),
      textColor: darkMode ? DARK_TEXT_COLOUR : coverColour(albumInfo, '2/6', TEXT_COLOUR),
    };
  });
}
