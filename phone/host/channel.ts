import { copy } from './copy';

export interface HostEvent {
  /** Its kind. */
  subevent: string;
  [field: string]: unknown;
}

type EventListener = (name: string, event: unknown) => void;

const CHANNEL = 'LKRCTNativeEvent';

/** An answer takes this many turns of the promise queue, at most, from the host's method to the screen's code. */
const TURNS_OF_AN_ANSWER = 10;

/** The one channel on which the host tells all screens what happened. */
export class Channel {
  private listeners = new Set<EventListener>();
  private waiting: HostEvent[] = [];

  listen(listener: EventListener): () => void {
    this.listeners.add(listener);
    return () => this.listeners.delete(listener);
  }

  /** For what a host method causes: screens hear of it after the method's answer, as on a phone. */
  send(event: HostEvent): void {
    this.waiting.push(copy(event));
    if (this.waiting.length === 1) {
      void this.flushSoon();
    }
  }

  /** At once, after all that waits. */
  emit(event: HostEvent): void {
    this.flush();
    this.deliver(copy(event));
  }

  flush(): void {
    while (this.waiting.length > 0) {
      this.deliver(this.waiting.shift() as HostEvent);
    }
  }

  /** Lets go what nobody has heard yet. */
  clear(): void {
    this.waiting = [];
  }

  private async flushSoon(): Promise<void> {
    for (let turn = 0; turn < TURNS_OF_AN_ANSWER; turn++) {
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
