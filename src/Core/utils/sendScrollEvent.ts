import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';

/** Tells the host how a list has scrolled. A pull beyond the top is not told. */
export function sendScrollEvent(
  rnAppId: Id,
  moduleName: string,
  event: NativeSyntheticEvent<NativeScrollEvent>,
): void {
  const { contentInset, contentOffset, contentSize } = event.nativeEvent;
  if (contentOffset.y >= 0) {
    const data = { contentInset, contentOffset, contentSize };
    BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RNOnScrollEvent', data });
  }
}
