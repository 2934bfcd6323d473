/**
 * Returns a function that calls `callback` at once, and then at most once per `interval` milliseconds. Calls
 * during an interval result in a single call at its end.
 */
export function throttle(callback: () => void, interval: number): () => void {
  let isWaiting = false;
  let wasCalledMeanwhile = false;
  const call = () => {
    if (isWaiting) {
      wasCalledMeanwhile = true;
      return;
    }
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
      if (wasCalledMeanwhile) {
        wasCalledMeanwhile = false;
        call();
      }
    }, interval);
    callback();
  };
  return call;
}
