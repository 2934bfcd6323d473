/** A forced load stays forced until it has been answered, so its retry is forced too. */
export function createStickyForce() {
  let isForced = false;
  return {
    /** The value to send with a load that was asked for with `force`. */
    begin(force?: number): number {
      isForced ||= force === 1;
      return Number(isForced);
    },
    answered(): void {
      isForced = false;
    },
  };
}
