/** Milliseconds without a keystroke after which a search field's text is searched. */
export const TYPING_PAUSE = 400;

interface Debounced<Args extends unknown[]> {
  (...args: Args): void;
  /** Drops the call that is waiting: on a submit, and when the screen goes. */
  cancel(): void;
}

/** Calls once `wait` ms have passed without a further call, with the arguments of the last. */
export function debounce<Args extends unknown[]>(
  act: (...args: Args) => void,
  wait: number,
): Debounced<Args> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  const call = (...args: Args) => {
    cancel();
    timer = setTimeout(() => act(...args), wait);
  };
  return Object.assign(call, { cancel });
}
