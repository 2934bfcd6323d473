// The props of the host's cover view `OVAlbumCover`.

import { withHash } from 'src/Common/utils/colour';

export interface CoverColour {
  /** Says where in the cover the colour is, such as "2/8". */
  key: string;
  hex: string;
}

export interface CoverBoxInfo {
  colors?: CoverColour[] | null;
  blurhash?: string;
  custom_cover?: string;
  dominate_color?: { hex?: string } | null;
}

export interface CoverData {
  albumId?: string;
  coverUrl?: string;
  coverBoxInfo?: CoverBoxInfo | null;
  payType?: number;
  touchable?: boolean;
  coverType?: 'small' | 'middle' | 'large';
  /** Side of the cover in points. */
  coverSize?: number;
  hideShadow?: boolean;
  cornerRadius?: number;
  useCornerRadius?: boolean;
  hideBorder?: boolean;
  useCache?: boolean;
  fadeDuration?: number;
  shadowPathSizeRatio?: number;
  coverContainerViewTag?: number;
  maskColor?: string;
  blurhash?: string;
  blurhashAlpha?: number;
  punch?: number;
}

export interface CoverAlbum {
  albumId?: string;
  cover?: string;
  coverBoxInfo?: CoverBoxInfo | null;
  payType?: number;
}

const DEFAULT_RADIUS = 4;
const BADGE_COLOUR_KEY = '6/4';
const BADGE_COLOUR = '#CAC7C9';

/**
 * Returns a new object, so the caller's `coverData` is never changed.
 */
export function assembleCover(coverData: CoverData, album?: CoverAlbum | null): CoverData {
  const ofAlbum: CoverData = album
    ? {
        albumId: album.albumId,
        coverUrl: album.cover,
        coverBoxInfo: album.coverBoxInfo,
        payType: album.payType,
      }
    : {};
  // Later spreads win: album fields first, then the default for `touchable`, then the caller. A
  // key that the caller sets to undefined explicitly still overrides, so `{ coverUrl: undefined }`
  // hides the album's cover.
  const merged: CoverData = { ...ofAlbum, touchable: false, ...coverData };
  // The flag and a radius other than 0 are both needed. With the flag 12 stays 12; without it, or
  // with a radius of 0, the result is 4.
  merged.cornerRadius = (merged.useCornerRadius && merged.cornerRadius) || DEFAULT_RADIUS;
  return merged;
}

export function playBadgeColour(coverData: CoverData, album?: CoverAlbum | null): string {
  // Here the album comes first, the reverse of `assembleCover`. The choice is made for the whole
  // box: if the album has one without colours, the caller's colours are not consulted and the
  // default applies.
  const colours = (album?.coverBoxInfo ?? coverData.coverBoxInfo)?.colors;
  // `||` rather than `??` lets an empty text fall back to the default too.
  return withHash(colours?.find((colour) => colour?.key === BADGE_COLOUR_KEY)?.hex) || BADGE_COLOUR;
}
