/**
 * Whether the server refused a change although the request succeeded. An answer without `succ` and `errmsg`,
 * or no answer, is not a refusal.
 */
export function isRefused(answer: unknown): boolean {
  const { succ, errmsg } = (answer ?? {}) as { succ?: unknown; errmsg?: unknown };
  return Boolean(errmsg) || (succ !== undefined && succ !== 1 && succ !== true);
}
