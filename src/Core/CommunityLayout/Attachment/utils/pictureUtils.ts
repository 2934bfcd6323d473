import { PixelRatio } from 'react-native';
import settings from 'src/settings';

/** URL of a picture, or an empty text if it is missing or not a text. */
export const addressOf = ({ url }: { url?: unknown }): string => (typeof url === 'string' ? url : '');

export const isGif = (address: string): boolean => address.endsWith('.gif');

/**
 * URL of a thumbnail for a cell of this size in points. Only our picture host provides thumbnails; other URLs
 * are returned unchanged.
 */
export function getPictureThumbnail(address: string, width: number, height: number, quality = 75): string {
  if (!settings.pictureHost || !address.includes(settings.pictureHost) || !width || !height) {
    return address;
  }
  const pixels = [width, height].map((length) => Math.ceil(length * PixelRatio.get()));
  return `${address}?imageMogr2/format/png/thumbnail/${pixels.join('x')}/quality/${quality}/auto-orient`;
}
