/** Whether a failed request names the server's code. Hosts put it into `code`, the message or some other field. */
export function hasErrorCode(error: unknown, code: number): boolean {
  // An error's message is not part of its JSON text.
  const { code: own, message } = (error ?? {}) as { code?: unknown; message?: unknown };
  return `${own} ${message} ${JSON.stringify(error)}`.includes(String(code));
}
