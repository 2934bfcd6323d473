// The handle on the phone for tests, for pictures and for the curious: `window.phone` on the glass, `phone` in tests.

import type { Id } from 'src/Common/hostRecords';
import type { HostEvent } from './channel';
import type { Recorded } from './crashRecorder';
import type { DeviceChange } from './device';
import type { Call, Reply } from './dispatcher';
import type { Host } from './host';
import { pageConfigOf } from './pages';
import { jsonStorage } from './storage';

export type { HostEvent } from './channel';
export type { DeviceChange } from './device';
export type { Call } from './dispatcher';

export interface Phone {
  /** The base bundle is up. */
  ready: Promise<void>;
  /** No bundle, host answer or picture is under way. */
  idle(): Promise<void>;
  /** Loads the bundle, mounts the screen on top, gives its `rnAppId`. */
  open(moduleName: string, props?: object): Promise<number>;
  /** Unmounts it as the host would. */
  close(rnAppId: number): void;
  /** To every listener of the channel. */
  emit(event: HostEvent): void;
  /** All that reached the host, oldest first, by host method name; links as "navigateToURL" with their `url`. */
  calls(method?: string): Call[];
  clearCalls(): void;
  /** Takes over one host method; null gives it back. */
  answer(method: string, reply: Reply | null): void;
  /** Takes over one server path ("*": every path); null gives it back. */
  serve(path: string, reply: Reply | null): void;
  /** Changes the device and sends the host's events for it. */
  device(change: DeviceChange): void;
  /** Nothing is left of today's free listening time. */
  useUpFreeTime(): void;
  /** Storage, entities and world as new. */
  reset(): void;
  /** Every screen that can be opened, with sample properties. */
  screens(): { moduleName: string; sample: object }[];
  /** The key-value store, as JSON values. */
  storage: { get(key: string): unknown; set(key: string, value: unknown): void };
  /** The host's entity store; `put` and `remove` send "NativeModelUpdate". */
  entities: {
    put(type: string, records: object[]): void;
    get(type: string, id: Id): unknown;
    remove(type: string, ids: Id[]): void;
  };
  /** What the crash reporter was given. */
  crash(): Recorded;
}

declare global {
  /** Only where the stand-in host is: on the glass and in tests. */
  var phone: Phone;
}

export function phoneOf(host: Host, ready: Promise<void> = Promise.resolve()): Phone {
  /** Whoever holds the handle sees the effect at once. */
  const atOnce = (change: () => void) => {
    change();
    host.channel.flush();
  };
  return {
    ready,
    idle: () => host.idle(),
    open: (moduleName, props) => host.pages.open(moduleName, props),
    close: (rnAppId) => host.pages.close(rnAppId),
    emit: (event) => host.channel.emit(event),
    calls: (method) => host.dispatcher.calls(method),
    clearCalls: () => host.dispatcher.clearCalls(),
    answer: (method, reply) => host.dispatcher.answer(method, reply),
    serve: (path, reply) => host.connection.serve(path, reply),
    device: (change) => atOnce(() => host.changeDevice(change)),
    useUpFreeTime: () => atOnce(() => host.useUpFreeTime()),
    reset: () => host.reset(),
    screens: () =>
      host.surface
        .screens()
        .map((moduleName) => ({ moduleName, sample: pageConfigOf(moduleName).sample ?? {} })),
    storage: jsonStorage(host.storage),
    entities: {
      put: (type, records) => atOnce(() => host.entities.put(type, records)),
      get: (type, id) => host.entities.get(type, id) ?? null,
      remove: (type, ids) => atOnce(() => host.entities.remove(type, ids)),
    },
    crash: () => host.crashRecorder.read(),
  };
}
