// What the program tells the crash reporter. Until start-up has handed over the service nothing is kept.

export interface CrashService {
  setTag(name: string, value: string): void;
  setExtra(name: string, value: unknown): void;
  /** Answers the event's id; an empty text when the error is of a kind that is not reported. */
  capture(error: unknown): Promise<string>;
}

let service: CrashService | undefined;

export function startCrashReporter(next: CrashService): void {
  service = next;
}

export const crashReporter: CrashService = {
  setTag: (name, value) => service?.setTag(name, value),
  setExtra: (name, value) => service?.setExtra(name, value),
  capture: (error) => service?.capture(error) ?? Promise.resolve(''),
};
