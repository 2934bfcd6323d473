/** The supporter's badge in several sizes, ascending: a star that the phone scales down loses its points. */
export const SUPPORTED_ICONS: readonly { size: number; icon: number }[] = [
  { size: 12, icon: require('assets/icon_avatar_support_12.png') },
  { size: 13, icon: require('assets/icon_avatar_support_13.png') },
  { size: 14, icon: require('assets/icon_avatar_support_14.png') },
  { size: 16, icon: require('assets/icon_avatar_support_16.png') },
];

/** The picture whose size is nearest, the larger of two that are equally near; the largest when no size is given. */
export function getSuitableIconWithSize(size = Number.POSITIVE_INFINITY): number {
  const distance = (icon: { size: number }) => Math.abs(icon.size - size);
  return SUPPORTED_ICONS.reduce((best, icon) => (distance(icon) <= distance(best) ? icon : best)).icon;
}
