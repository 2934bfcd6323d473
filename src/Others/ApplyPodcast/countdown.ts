/** Seconds until another verification code can be asked for. */
export const RESEND_WAIT = 60;

/** The whole seconds that are left of `length` seconds. `start` and `now` are in milliseconds. */
export function calcRemainTime(length: number, start?: number | null, now?: number): number {
  if (!start || !now || now < start) {
    return 0;
  }
  return Math.max(0, Math.floor(length - (now - start) / 1000)) || 0;
}
