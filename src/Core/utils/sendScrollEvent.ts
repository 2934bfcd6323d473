import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';

export type ScrollEvent = NativeSyntheticEvent<NativeScrollEvent>;

/** Sends a list's scroll position to the host. */
export function sendScrollEvent(rnAppId: Id, moduleName: string, event: ScrollEvent): void {
  const { contentInset, contentOffset, contentSize } = event.nativeEvent;
  const data = { contentInset, contentOffset, contentSize };
  BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RNOnScrollEvent', data });
}

/** Sends nothing while the list is pulled down beyond its top. */
export function sendScrollEventUnlessPulled(rnAppId: Id, moduleName: string, event: ScrollEvent): void {
  if (event.nativeEvent.contentOffset.y >= 0) {
    sendScrollEvent(rnAppId, moduleName, event);
  }
}
