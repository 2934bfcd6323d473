// The host's native modules. They are looked up at each use, so the host can be installed later.

import { DeviceEventEmitter, NativeModules as ownModules } from 'react-native-web';

type Modules = Record<string, object | undefined>;

/**
 * A module of the host takes precedence over the kit's own module of the same name.
 */
const module = (name: string): object | undefined =>
  globalThis.orviaHost?.modules[name] ?? (ownModules as Modules)[name];

/**
 * The target stays empty and each read looks the module up anew. Listing the keys therefore finds
 * none, and symbols give undefined.
 */
export const NativeModules: Modules = new Proxy({} as Modules, {
  get: (_target, name) => (typeof name === 'string' ? module(name) : undefined),
  has: (_target, name) => typeof name === 'string' && module(name) !== undefined,
});

/**
 * `get` suits optional modules, as it returns null for a missing one, while `getEnforcing` throws.
 */
export const TurboModuleRegistry = {
  get: (name: string): object | null => module(name) ?? null,
  getEnforcing(name: string): object {
    const found = module(name);
    if (!found) {
      throw new Error(`The host has no module "${name}".`);
    }
    return found;
  },
};

interface ListeningModule {
  addListener?(event: string): void;
  removeListeners?(count: number): void;
}

let connected = false;

/** Forwards the host's events to the kit's emitter, from the first listener on. */
function connect(): void {
  // Without a host, the flag stays false and the next listener tries again. Connecting twice would
  // deliver each event twice.
  if (!connected && globalThis.orviaHost) {
    connected = true;
    globalThis.orviaHost.onEvent((name, body) => DeviceEventEmitter.emit(name, body));
  }
}

/**
 * All instances share one emitter, so an event reaches the listeners of every instance, and
 * `listenerCount` counts them all.
 */
export class NativeEventEmitter {
  constructor(private readonly nativeModule?: ListeningModule | null) {}

  addListener(event: string, listener: (...args: unknown[]) => void, context?: object) {
    connect();
    this.nativeModule?.addListener?.(event);
    const subscription = DeviceEventEmitter.addListener(event, listener, context);
    // Makes a second `remove` harmless. Otherwise the native module would be told of two removed
    // listeners for one added.
    let listening = true;
    return {
      remove: () => {
        if (listening) {
          listening = false;
          this.nativeModule?.removeListeners?.(1);
          subscription.remove();
        }
      },
    };
  }

  emit(event: string, ...args: unknown[]): void {
    DeviceEventEmitter.emit(event, ...args);
  }

  removeAllListeners(event: string): void {
    // The count must be read before the listeners are removed, as it would be zero afterwards.
    this.nativeModule?.removeListeners?.(this.listenerCount(event));
    DeviceEventEmitter.removeAllListeners(event);
  }

  listenerCount(event: string): number {
    return DeviceEventEmitter.listenerCount(event);
  }
}
