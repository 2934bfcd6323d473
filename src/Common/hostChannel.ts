import { type EmitterSubscription, NativeEventEmitter, NativeModules } from 'react-native';
import { callListener } from 'src/Common/callListener';
import { changeAccount } from 'src/Common/hostCall';
import { type HostEvent, type HostEventHandler, LKRCTNativeEvent } from 'src/Common/hostEvents';

const subscriptions = new Map<HostEventHandler, EmitterSubscription>();
let emitter: NativeEventEmitter | undefined;

export function addEventListener(name: string, handler: HostEventHandler): void {
  if (name !== LKRCTNativeEvent) {
    return;
  }
  if (!NativeModules.LKRCTManager) {
    console.error('LKRCTManager not exists!!!');
    return;
  }
  subscriptions.get(handler)?.remove();
  emitter ??= new NativeEventEmitter(NativeModules.LKRCTManager);
  const subscription = emitter.addListener(LKRCTNativeEvent, (event: HostEvent | null | undefined) => {
    // The emitter also calls handlers that another handler of the same event has just removed.
    if (!event || subscriptions.get(handler) !== subscription) {
      return;
    }
    callListener(handler, event, event.subevent);
  });
  subscriptions.set(handler, subscription);
}

export function removeEventListener(name: string, handler: HostEventHandler): void {
  if (name !== LKRCTNativeEvent) {
    return;
  }
  subscriptions.get(handler)?.remove();
  subscriptions.delete(handler);
}

// The first listener of all: what a screen requests when it receives "Logout" belongs to the next account.
addEventListener(LKRCTNativeEvent, ({ subevent }) => {
  if (subevent === 'Logout') {
    changeAccount();
  }
});
