// What an album's share picture says, and in which colours.

import type { CoverColour } from 'src/Common/components/AlbumCover/coverData';
import type { HostProps } from 'src/Common/hostProps';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo, User } from 'src/Common/NativeModelManager/records';
import { albumShareLink } from 'src/Core/SharePicture';
import { toText } from 'src/Core/utils/toText';

export interface ShareAlbumProps extends HostProps {
  /** Its own `colors` take the place of those in `coverBoxInfo`. */
  albumInfo?: AlbumInfo & { colors?: (Partial<CoverColour> | null)[] | null };
  albumExtra?: AlbumInfoExtra;
  trackInfo?: TrackInfo & { extra?: { shareIntro?: string; intro?: string } | null };
  /** "album" unless given; "track", "mypodcast" for the sharer's own podcast, or "text" for a passage. */
  contentType?: string;
  /** The passage. */
  content?: string;
  /** "image" unless given. With any other the foot carries only the product's name. */
  shareContext?: string;
  /** A QR code that the host has made, to be shown in place of ours. */
  qrcodeFilePath?: string;
  showAvatar?: boolean | number | string;
  /** The sharer. */
  userInfo?: User;
}

const PLAIN_TINT = '#DDDDDD';
const LONGEST_QUOTE = 350;
/** The lines that a track's title and introduction have between them. */
const TRACK_LINES = 8;

export const contentTypeOf = (props: ShareAlbumProps) => props.contentType || 'album';

export function tintOf({ albumInfo }: ShareAlbumProps): string {
  const colors = albumInfo?.colors ?? albumInfo?.coverBoxInfo?.colors ?? [];
  const hex = toText(colors.find((colour) => colour?.key === '6/4')?.hex) || undefined;
  return hex?.length === 7 && hex.startsWith('#') ? `${hex}99` : (hex ?? PLAIN_TINT);
}

/** From top to bottom, behind the head of a passage. */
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
  // The cut may fall between the two halves of an emoji.
  return text.length > LONGEST_QUOTE
    ? `${text.slice(0, LONGEST_QUOTE).replace(/[\ud800-\udbff]$/, '')}...`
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
