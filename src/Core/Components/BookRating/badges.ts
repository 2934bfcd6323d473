import { Image } from 'react-native';

/** From the best to the lowest; a book gets the first whose rating it reaches. */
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
 * The badge for a rating in per mille, with the width in points that its picture has at the given height. There is none
 * without a rating, or when the picture reports no size.
 */
export function ratingBadge(rating: number, height: number): { picture: number; width: number } | undefined {
  const badge = rating > 0 ? badges.find(({ from }) => rating >= from) : undefined;
  const size = badge && Image.resolveAssetSource(badge.picture);
  if (!badge || !size?.width || !size.height) {
    return undefined;
  }
  return { picture: badge.picture, width: Math.ceil((height / size.height) * size.width) };
}
