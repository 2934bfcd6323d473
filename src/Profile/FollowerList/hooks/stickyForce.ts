/** Remembers `force` until a load has been answered, so that retries are forced too. */
export function createStickyForce() {
  let isForced = false;
  return {
    /** Returns the `force` value to send with the request. */
    begin(force?: number): number {
      isForced ||= force === 1;
      return Number(isForced);
    },
    answered(): void {
      isForced = false;
    },
  };
}
