import { crashReporter } from 'src/Common/crashReporter';

/** Calls a listener. An error is logged and reported, not thrown, so that the next listeners are called. */
export function callListener<Event>(listener: (event: Event) => void, event: Event, name: string): void {
  try {
    listener(event);
  } catch (error) {
    console.error('a listener failed on', name, error);
    crashReporter.capture(error).catch(() => {});
  }
}
