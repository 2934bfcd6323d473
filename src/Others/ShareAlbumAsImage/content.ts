// The texts and colours of an album's share picture.

import type { CoverColour } from 'src/Common/components/AlbumCover/coverData';
import type { HostProps } from 'src/Common/hostProps';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import { albumShareLink } from 'src/Core/SharePicture';
import { toText } from 'src/Core/utils/toText';

export interface ShareAlbumProps extends HostProps {
  /** `colors` overrides the colours in `coverBoxInfo`. */
  albumInfo?: AlbumInfo & { colors?: (Partial<CoverColour> | null)[] | null };
  albumExtra?: AlbumInfoExtra;
  trackInfo?: TrackInfo & { extra?: { shareIntro?: string; intro?: string } | null };
  /** "album" (the default), "track", "mypodcast" for the sharer's own podcast, or "text" for an excerpt. */
  contentType?: string;
  /** The text of the excerpt. */
  content?: string;
  /** The default is "image". With any other value, the footer only contains the app's name. */
  shareContext?: string;
  /** Path of a QR code from the host. It replaces the one that this screen would generate. */
  qrcodeFilePath?: string;
  showAvatar?: boolean | number | string;
  /** The person who shares the album. */
  userInfo?: User;
}

const PLAIN_TINT = '#DDDDDD';
/** Characters. */
const MAX_QUOTE_LENGTH = 350;
/** Number of lines for a track's title and introduction together. */
const TRACK_LINES = 8;

export const contentTypeOf = (props: ShareAlbumProps) => props.contentType || 'album';

export function tintOf({ albumInfo }: ShareAlbumProps): string {
  const colors = albumInfo?.colors ?? albumInfo?.coverBoxInfo?.colors ?? [];
  const hex = toText(colors.find((colour) => colour?.key === '6/4')?.hex) || undefined;
  return hex?.length === 7 && hex.startsWith('#') ? `${hex}99` : (hex ?? PLAIN_TINT);
}

/** Returns the colours of the gradient behind an excerpt's header, from top to bottom. */
export function textGradientOf({ albumInfo }: ShareAlbumProps): string[] {
  const hex = toText(albumInfo?.coverBoxInfo?.dominate_color?.hex);
  const colour = hex.slice(0, 7);
  return hex.length >= 7 && hex.startsWith('#') ? [`${colour}33`, `${colour}00`] : ['#ffffff', '#ffffff'];
}

export const shareLinkOf = (props: ShareAlbumProps) =>
  albumShareLink({
    senderVid: props.userInfo?.vid,
    albumId: props.albumInfo?.albumId,
    trackId: contentTypeOf(props) === 'album' ? '' : props.trackInfo?.trackId,
  });

export function quoteOf({ content }: ShareAlbumProps): string {
  const text = content ?? '';
  // If the cut is inside an emoji, the remaining half is removed.
  return text.length > MAX_QUOTE_LENGTH
    ? `${text.slice(0, MAX_QUOTE_LENGTH).replace(/[\ud800-\udbff]$/, '')}...`
    : text;
}

export const trackIntroOf = ({ trackInfo }: ShareAlbumProps) =>
  toText(trackInfo?.extra?.shareIntro || trackInfo?.extra?.intro).trim();

export const introLinesBeside = (titleLines: number) => Math.max(1, TRACK_LINES - titleLines);

export function sharerLineOf(props: ShareAlbumProps): string {
  const { userInfo, albumInfo } = props;
  const type = contentTypeOf(props);
  const isAuthor = Boolean(userInfo?.vid) && userInfo?.vid === albumInfo?.authorVid;
  return type === 'mypodcast' || (type === 'album' && isAuthor)
    ? '这是我的音频号，分享给你一起听'
    : `${userInfo?.name ?? ''}推荐`;
}
