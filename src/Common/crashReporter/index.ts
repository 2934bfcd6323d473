// The interface to the crash reporter. Calls before start-up has set the service are dropped.

export interface CrashService {
  setTag(name: string, value: string): void;
  setExtra(name: string, value: unknown): void;
  /** Answers the report's id. */
  capture(error: unknown): Promise<string>;
}

/**
 * Errors whose message contains one of these come from the viewer's network, not from a fault, and are not reported.
 */
export const ignoredTexts = [
  '请求超时',
  'SSL handshake',
  'failed to connect',
  'Unable to resolve host',
  'timeout',
  'Error on requesting img',
  'time out',
  'to connect to',
  'Request failed:',
  'invalid urlString',
];

function isIgnored(error: unknown): boolean {
  const message = String((error as Partial<Error> | null | undefined)?.message ?? error);
  return ignoredTexts.some((text) => message.includes(text));
}

let service: CrashService | undefined;

export function startCrashReporter(next: CrashService): void {
  service = next;
}

export const crashReporter: CrashService = {
  setTag: (name, value) => service?.setTag(name, value),
  setExtra: (name, value) => service?.setExtra(name, value),
  /** Answers the report's id, an empty text when nothing was reported. */
  capture: async (error) => (service && !isIgnored(error) ? service.capture(error) : ''),
};
