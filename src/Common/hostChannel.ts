import { type EmitterSubscription, NativeEventEmitter, NativeModules } from 'react-native';
import { crashReporter } from 'src/Common/crashReporter';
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
    // The emitter still calls a handler that was removed while the event was on its way.
    if (!event || subscriptions.get(handler) !== subscription) {
      return;
    }
    // In the emitter a failing handler would keep the event from those after it: one screen's fault would stop the
    // player, the theme and the entities in all others.
    try {
      handler(event);
    } catch (error) {
      console.error('[NativeBridge] a listener failed on', event.subevent, error);
      crashReporter.capture(error).catch(() => {});
    }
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
