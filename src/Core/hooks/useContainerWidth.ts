import { useSyncExternalStore } from 'react';
import EStyleSheet from 'src/Common/styleSheet';

const currentWidth = () => EStyleSheet.value('$containerWidth');

/**
 * The style sheet's container width, for shared components that get no width prop. The component renders again when it
 * changes.
 */
export function useContainerWidth(): number {
  return useSyncExternalStore(EStyleSheet.onBuild, currentWidth);
}
