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
 * Shows the host's bar background once a list has been scrolled by the trigger distance. Give the record to the list
 * as `externalData`, with which iOS does it by itself, and the handler each vertical offset, with which Android does.
 */
export function useTopBarBackgroundEvent(
  rnAppId: Id,
  moduleName: string,
  triggerDistance: number,
): [externalData: TopBarExternalData, onScrollOffset: (offset: number) => void] {
  const onAndroid = Platform.OS === 'android';
  // A list at rest has offset 0, which must not count as scrolled.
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
