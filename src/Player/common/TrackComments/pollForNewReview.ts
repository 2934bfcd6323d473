const INTERVAL = 400;
const MOST_ATTEMPTS = 11;

/**
 * The server lists a new comment a moment after it was written: asks every 400 ms, never twice at once, until
 * `attempt` says that it has found something or `isWanted` that nobody waits for it any more.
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
      if ((await attempt()) || attempts >= MOST_ATTEMPTS) {
        clearInterval(timer);
      }
    } catch (error) {
      console.log('commentlist repeat get new err', error);
      clearInterval(timer);
    }
    isInFlight = false;
  }, INTERVAL);
}
