/**
 * Whether the server refused a write in a successful response. An answer without `succ` and `errmsg`, or no answer, is
 * no refusal.
 */
export function isRefused(answer: unknown): boolean {
  const { succ, errmsg } = (answer ?? {}) as { succ?: unknown; errmsg?: unknown };
  return Boolean(errmsg) || (succ !== undefined && succ !== 1 && succ !== true);
}
