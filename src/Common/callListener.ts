import { crashReporter } from 'src/Common/crashReporter';

/**
 * Calls one of several listeners. Its failure is logged and reported, and the others still hear: a fault in one screen
 * must not cut all others off from the player, the theme or the entities.
 */
export function callListener<Event>(listener: (event: Event) => void, event: Event, name: string): void {
  try {
    listener(event);
  } catch (error) {
    console.error('a listener failed on', name, error);
    crashReporter.capture(error).catch(() => {});
  }
}
