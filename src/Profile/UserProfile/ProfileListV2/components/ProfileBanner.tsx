import { memo } from 'react';
import type { Animated } from 'react-native';
import settings from 'src/settings';
import ProfileHeaderImage from './ProfileHeaderImage';

export const defaultCoverUrl = () => `${settings.fileServer}/app/image/default_user_backgruond_cover.png`;

const placeholder = require('assets/img_profile_cover.png');
const atTop = { position: 'absolute', top: 0, left: 0, right: 0 } as const;

interface Props {
  /** The user's own background picture. */
  cover?: string;
  height: number;
}

/**
 * Background picture behind the list. It scrolls up with the list, and stretches when the list is pulled
 * down.
 */
export const StretchingBanner = memo(({ cover, height, offset }: Props & { offset: Animated.Value }) => {
  const inputRange = [-height, 0, height];
  const transform = [
    { translateY: offset.interpolate({ inputRange, outputRange: [height / 2, 0, -height] }) },
    { scale: offset.interpolate({ inputRange, outputRange: [2, 1, 1] }) },
  ];
  return (
    <ProfileHeaderImage
      hasAnimated
      style={[atTop, { height, transform }]}
      source={{ uri: cover || defaultCoverUrl() }}
      imageKey={cover || 'profileAnimatedImageDefault'}
      defaultSource={cover ? undefined : placeholder}
    />
  );
});

/** Background picture as the first item of the list. Its height is 0, so the header card covers it. */
export const ListBanner = memo(({ cover, height }: Props) => (
  <ProfileHeaderImage
    style={[atTop, { height }]}
    source={{ uri: cover }}
    imageKey={cover ?? ''}
    defaultSource={placeholder}
  />
));
