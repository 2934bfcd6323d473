import { crashReporter } from 'src/Common/crashReporter';

/**
 * Calls one of several listeners, and logs and reports an error instead of throwing it: a fault in one screen must not
 * keep events from the others.
 */
export function callListener<Event>(listener: (event: Event) => void, event: Event, name: string): void {
  try {
    listener(event);
  } catch (error) {
    console.error('a listener failed on', name, error);
    crashReporter.capture(error).catch(() => {});
  }
}
