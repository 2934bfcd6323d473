import { useCallback, useMemo, useRef } from 'react';
import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';

interface TopBarExternalData {
  rnAppId: Id;
  moduleName: string;
  scrollAnimator: { triggerDistance: number };
}

/**
 * Shows the background of the host's navigation bar once a list has been scrolled by `triggerDistance`
 * points. Pass `externalData` to the list, which is enough on iOS, and call `onScrollOffset` with each
 * vertical offset, which Android needs.
 */
export function useTopBarBackgroundEvent(
  rnAppId: Id,
  moduleName: string,
  triggerDistance: number,
): [externalData: TopBarExternalData, onScrollOffset: (offset: number) => void] {
  const onAndroid = Platform.OS === 'android';
  // A list that has not been scrolled has offset 0, which must not count as reached.
  const distance = onAndroid && triggerDistance === 0 ? 1 : triggerDistance;
  const wasReached = useRef(false);

  const externalData = useMemo(
    () => ({ rnAppId, moduleName, scrollAnimator: { triggerDistance: distance } }),
    [rnAppId, moduleName, distance],
  );
  const onScrollOffset = useCallback(
    (offset: number) => {
      const reached = offset >= distance;
      if (reached === wasReached.current) {
        return;
      }
      wasReached.current = reached;
      if (onAndroid) {
        BridgeManager.setNavigationProps({ rnAppId, showBgOnAndroid: reached });
      }
    },
    [rnAppId, distance, onAndroid],
  );
  return [externalData, onScrollOffset];
}
