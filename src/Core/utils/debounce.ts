/** Milliseconds after the last keystroke until a search field's text is searched. */
export const TYPING_PAUSE = 400;

interface Debounced<Args extends unknown[]> {
  (...args: Args): void;
  /** Drops the pending call: on submit, and when the screen unmounts. */
  cancel(): void;
}

/**
 * Returns a function that calls `callback` when `wait` milliseconds have passed since its last call, with
 * that call's arguments.
 */
export function debounce<Args extends unknown[]>(
  callback: (...args: Args) => void,
  wait: number,
): Debounced<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  const call = (...args: Args) => {
    cancel();
    timer = setTimeout(() => callback(...args), wait);
  };
  return Object.assign(call, { cancel });
}
