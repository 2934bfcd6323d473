import { PixelRatio, Platform } from 'react-native';

/** The system font scale; 1 is normal. */
export function fontScale(): number {
  return PixelRatio.getFontScale();
}

/** The thinnest line the screen can draw. */
export function hairline(): number {
  return 1 / PixelRatio.get();
}

/** The value for an animation's `useNativeDriver`. */
export function nativeDriver(): boolean {
  return Platform.OS !== 'web';
}
