// The API with which tests and tools control the phone: `window.phone` on the glass, `phone` in unit tests.

import type { Id } from 'src/Common/hostRecords';
import type { HostEvent } from './channel';
import type { Recorded } from './crashRecorder';
import type { DeviceChange } from './device';
import type { Call, Reply } from './dispatcher';
import type { Host } from './host';
import { samplePropsOf } from './pages';
import { jsonStorage } from './storage';

export type { HostEvent } from './channel';
export type { DeviceChange } from './device';
export type { Call } from './dispatcher';

export interface Phone {
  /** Resolves when the base bundle has run. */
  ready: Promise<void>;
  /** Resolves when no bundle, host call or picture is loading. */
  idle(): Promise<void>;
  /** Loads the screen's bundle and opens the screen on top. Resolves to its `rnAppId`. */
  open(moduleName: string, props?: object): Promise<number>;
  /** Closes the screen, as the host would. */
  close(rnAppId: number): void;
  /** Sends a host event to all screens. */
  emit(event: HostEvent): void;
  /** All calls to the host, or those of one method, oldest first. Opened links are "navigateToURL". */
  calls(method?: string): Call[];
  clearCalls(): void;
  /** Replaces the response of one host method; null restores it. */
  answer(method: string, reply: Reply | null): void;
  /** Replaces the response of one server path ("*" for every path); null restores it. */
  serve(path: string, reply: Reply | null): void;
  /** Changes the device and sends the host events that belong to the change. */
  device(change: DeviceChange): void;
  /** Uses up today's free listening time. */
  useUpFreeTime(): void;
  /** Resets the key-value store, the entities and the sample world. */
  reset(): void;
  /** All screens that can be opened, with their sample props. */
  screens(): { moduleName: string; sample: object }[];
  /** The key-value store, as JSON values. */
  storage: { get(key: string): unknown; set(key: string, value: unknown): void };
  /** The host's entity store; `put` and `remove` send "NativeModelUpdate". */
  entities: {
    put(type: string, records: object[]): void;
    get(type: string, id: Id): unknown;
    remove(type: string, ids: Id[]): void;
  };
  /** What the crash reporter has recorded. */
  crash(): Recorded;
}

declare global {
  /** Exists only with the stand-in host: on the glass and in tests. */
  var phone: Phone;
}

export function phoneOf(host: Host, ready: Promise<void> = Promise.resolve()): Phone {
  /** Delivers the events of a change at once, so that the caller sees its effect. */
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
      host.surface.screens().map((moduleName) => ({
        moduleName,
        sample: samplePropsOf(moduleName, host.device.current.account),
      })),
    storage: jsonStorage(host.storage),
    entities: {
      put: (type, records) => atOnce(() => host.entities.put(type, records)),
      get: (type, id) => host.entities.get(type, id) ?? null,
      remove: (type, ids) => atOnce(() => host.entities.remove(type, ids)),
    },
    crash: () => host.crashRecorder.read(),
  };
}
