import { PixelRatio } from 'react-native';
import settings from 'src/settings';

/** Empty without one. A host or server may send something else than a text, which counts as none. */
export const addressOf = ({ url }: { url?: unknown }): string => (typeof url === 'string' ? url : '');

export const isGif = (address: string): boolean => address.endsWith('.gif');

/** The address of a thumbnail for a cell of this size in points. Only pictures on our picture host have thumbnails. */
export function getPictureThumbnail(address: string, width: number, height: number, quality = 75): string {
  if (!settings.pictureHost || !address.includes(settings.pictureHost) || !width || !height) {
    return address;
  }
  const pixels = [width, height].map((length) => Math.ceil(length * PixelRatio.get()));
  return `${address}?imageMogr2/format/png/thumbnail/${pixels.join('x')}/quality/${quality}/auto-orient`;
}
