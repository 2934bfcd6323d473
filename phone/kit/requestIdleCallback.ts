/**
 * Lists use this to render further rows and to report that they are near their end. A phone runs it in the
 * next task. The browser's own idle callback may never run while a spinner animates on a busy machine, and
 * the list would stop paging.
 */
export default function requestIdleCallback(work: () => void): ReturnType<typeof setTimeout> {
  return setTimeout(work);
}
