// In a browser the stand-in host keeps the reports, so that tests and developers can read them.

import { NativeModules } from 'react-native';
import { type CrashService, crashReporter } from './index';

interface CrashRecorder {
  setTag(name: string, value: string): void;
  setExtra(name: string, value: unknown): void;
  capture(report: CrashReport): Promise<string>;
}

interface CrashReport {
  release: string;
  name: string;
  message: string;
  stack: string;
}

const recorder = (): CrashRecorder | undefined => NativeModules.OrviaCrashRecorder;

function describe(error: unknown): Omit<CrashReport, 'release'> {
  const { name, message, stack } = (error ?? {}) as Partial<Error>;
  return { name: name ?? 'Error', message: message ?? String(error), stack: stack ?? '' };
}

/** A view that resizes during a ResizeObserver callback is notified a frame later. Browsers report that as an error. */
const isLateSize = (message: string) => message.startsWith('ResizeObserver loop');

export function startCrashService(release: string): CrashService {
  globalThis.addEventListener?.('error', ({ error, message }) => {
    if (!isLateSize(message)) {
      crashReporter.capture(error);
    }
  });
  globalThis.addEventListener?.('unhandledrejection', ({ reason }) => crashReporter.capture(reason));
  return {
    setTag: (name, value) => recorder()?.setTag(name, value),
    setExtra: (name, value) => recorder()?.setExtra(name, value),
    capture: async (error) => (await recorder()?.capture({ release, ...describe(error) })) ?? '',
  };
}
