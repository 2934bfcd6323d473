/**
 * Whether a failed request has this error code of the server. Hosts put the code into `code`, the message or
 * another field.
 */
export function hasErrorCode(error: unknown, code: number): boolean {
  // `JSON.stringify` leaves out an error's message.
  const { code: own, message } = (error ?? {}) as { code?: unknown; message?: unknown };
  return `${own} ${message} ${JSON.stringify(error)}`.includes(String(code));
}
