/** Seconds until the viewer can request another verification code. */
export const RESEND_WAIT = 60;

/** Returns how many of `length` seconds remain. `start` and `now` are in milliseconds. */
export function calcRemainTime(length: number, start?: number | null, now?: number): number {
  if (!start || !now || now < start) {
    return 0;
  }
  return Math.max(0, Math.floor(length - (now - start) / 1000)) || 0;
}
