import type { HostEventKind, HostEventOf } from 'src/Common/hostEvents';
import { copy } from './copy';

/** Any of the events in `src/Common/hostEvents.ts`. Of its fields, only the names are checked. */
export type HostEvent = {
  [Kind in HostEventKind]: { subevent: Kind } & { [Field in keyof HostEventOf<Kind>]?: unknown };
}[HostEventKind];

type EventListener = (name: string, event: unknown) => void;

const CHANNEL = 'LKRCTNativeEvent';

/** Number of microtasks after which a method's response has reached the code of the calling screen. */
const RESPONSE_MICROTASKS = 10;

/** Sends the host's events to all screens, over the one event name that they listen to. */
export class Channel {
  private listeners = new Set<EventListener>();
  private waiting: HostEvent[] = [];

  listen(listener: EventListener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /**
   * Sends an event that a host method causes. As on a phone, screens receive it after the method's response.
   */
  send(event: HostEvent): void {
    this.waiting.push(copy(event));
    if (this.waiting.length === 1) {
      void this.flushSoon();
    }
  }

  /** Sends an event at once, after the events that are still waiting. */
  emit(event: HostEvent): void {
    this.flush();
    this.deliver(copy(event));
  }

  flush(): void {
    while (this.waiting.length > 0) {
      this.deliver(this.waiting.shift() as HostEvent);
    }
  }

  /** Drops the events that have not been delivered yet. */
  clear(): void {
    this.waiting = [];
  }

  private async flushSoon(): Promise<void> {
    for (let count = 0; count < RESPONSE_MICROTASKS; count++) {
      await null;
    }
    this.flush();
  }

  private deliver(event: HostEvent): void {
    for (const listener of [...this.listeners]) {
      try {
        listener(CHANNEL, event);
      } catch (error) {
        console.error(`A listener failed on the host event "${event.subevent}".`, error);
      }
    }
  }
}
