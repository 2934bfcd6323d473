import { Image } from 'react-native';

/** From best to worst. A book gets the first badge whose `from` it reaches. */
const badges = [
  { from: 900, picture: require('assets/rating_gold_large.png') },
  { from: 850, picture: require('assets/rating_red_large.png') },
  { from: 800, picture: require('assets/icon_rating_85.png') },
  { from: 700, picture: require('assets/icon_rating_80.png') },
  { from: 600, picture: require('assets/icon_rating_70.png') },
  { from: 400, picture: require('assets/icon_rating_60.png') },
  { from: 0, picture: require('assets/icon_rating_40.png') },
];

/**
 * Returns the badge for a rating in per mille, and its width in points at the given height. Returns undefined
 * without a rating, or if the picture has no size.
 */
export function ratingBadge(rating: number, height: number): { picture: number; width: number } | undefined {
  const badge = rating > 0 ? badges.find(({ from }) => rating >= from) : undefined;
  const size = badge && Image.resolveAssetSource(badge.picture);
  if (!badge || !size?.width || !size.height) {
    return undefined;
  }
  return { picture: badge.picture, width: Math.ceil((height / size.height) * size.width) };
}
