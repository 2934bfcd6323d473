import { useSyncExternalStore } from 'react';
import EStyleSheet from 'src/Common/styleSheet';

const currentWidth = () => EStyleSheet.value('$containerWidth');

/**
 * The width that the style sheet lays screens out in. For shared components that are told no width; a mounted one is
 * drawn anew when it changes.
 */
export function useContainerWidth(): number {
  return useSyncExternalStore(EStyleSheet.onBuild, currentWidth);
}
