import { useSyncExternalStore } from 'react';
import EStyleSheet from 'src/Common/styleSheet';

const currentWidth = () => EStyleSheet.value('$containerWidth');

/**
 * Container width of the style sheet in points, for shared components without a width prop. The component
 * renders again when it changes.
 */
export function useContainerWidth(): number {
  return useSyncExternalStore(EStyleSheet.onBuild, currentWidth);
}
