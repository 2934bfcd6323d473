// In a browser the stand-in host stores the crash reports. Tests and developers can read them there.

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

/** Browsers report this harmless error when a view changes its size inside a ResizeObserver callback. */
const isResizeObserverError = (message: string) => message.startsWith('ResizeObserver loop');

export function startCrashService(release: string): CrashService {
  globalThis.addEventListener?.('error', ({ error, message }) => {
    if (!isResizeObserverError(message)) {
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
