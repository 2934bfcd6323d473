/**
 * Lists render further rows and report their end through this. A phone does that in the next turn; a browser's own idle
 * callback may not come at all while a spinner turns on a busy machine, and the list would never page.
 */
export default function requestIdleCallback(work: () => void): ReturnType<typeof setTimeout> {
  return setTimeout(work);
}
