const INTERVAL = 400;
const MAX_ATTEMPTS = 11;

/**
 * Waits until the server lists a new comment. Calls `attempt` every 400 ms, one call at a time, until it
 * resolves with true, `isWanted` returns false or `MAX_ATTEMPTS` is reached.
 */
export function pollForNewReview(attempt: () => Promise<boolean>, isWanted: () => boolean): void {
  let attempts = 0;
  let isInFlight = false;
  const timer = setInterval(async () => {
    if (!isWanted()) {
      clearInterval(timer);
      return;
    }
    if (isInFlight) {
      return;
    }
    isInFlight = true;
    attempts += 1;
    try {
      if ((await attempt()) || attempts >= MAX_ATTEMPTS) {
        clearInterval(timer);
      }
    } catch (error) {
      console.log('commentlist repeat get new err', error);
      clearInterval(timer);
    }
    isInFlight = false;
  }, INTERVAL);
}
