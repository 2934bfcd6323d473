/**
 * Returns the result of closeJourneys, so the caller can await it; the function must already be
 * set.
 */
export default () => globalThis.closeJourneys();
