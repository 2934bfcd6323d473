// Sends crash reports. Calls before `startCrashReporter` do nothing.

export interface CrashService {
  setTag(name: string, value: string): void;
  setExtra(name: string, value: unknown): void;
  /** Resolves with the report's id. */
  capture(error: unknown): Promise<string>;
}

/** An error whose message contains one of these is a network problem of the viewer, and is not reported. */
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
  /** Resolves with the report's id, or with an empty text if nothing was reported. */
  capture: async (error) => (service && !isIgnored(error) ? service.capture(error) : ''),
};
