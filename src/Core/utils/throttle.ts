/** Calls at once, then at most once per interval. Calls within an interval result in one call at its end. */
export function throttle(act: () => void, interval: number): () => void {
  let isWaiting = false;
  let isMissed = false;
  const call = () => {
    if (isWaiting) {
      isMissed = true;
      return;
    }
    isWaiting = true;
    setTimeout(() => {
      isWaiting = false;
      if (isMissed) {
        isMissed = false;
        call();
      }
    }, interval);
    act();
  };
  return call;
}
