/** Avatar size in points. */
export const HeaderAvatarSize = 32;
export const ReviewCardPaddingHorizontal = 16;
