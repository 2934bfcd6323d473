/**
 * The supporter badge in several sizes, in ascending order. Scaling a large star down would blur its points.
 */
export const SUPPORTED_ICONS: readonly { size: number; icon: number }[] = [
  { size: 12, icon: require('assets/icon_avatar_support_12.png') },
  { size: 13, icon: require('assets/icon_avatar_support_13.png') },
  { size: 14, icon: require('assets/icon_avatar_support_14.png') },
  { size: 16, icon: require('assets/icon_avatar_support_16.png') },
];

/**
 * Returns the picture with the nearest size, or the larger one of two equally near sizes. Without a size,
 * returns the largest.
 */
export function getSuitableIconWithSize(size = Number.POSITIVE_INFINITY): number {
  const distance = (icon: { size: number }) => Math.abs(icon.size - size);
  return SUPPORTED_ICONS.reduce((best, icon) => (distance(icon) <= distance(best) ? icon : best)).icon;
}
