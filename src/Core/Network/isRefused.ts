/** The server may refuse a write in a proper answer. An answer that says nothing of it, or none at all, is no refusal. */
export function isRefused(answer: unknown): boolean {
  const { succ, errmsg } = (answer ?? {}) as { succ?: unknown; errmsg?: unknown };
  return Boolean(errmsg) || (succ !== undefined && succ !== 1 && succ !== true);
}
