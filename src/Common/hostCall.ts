import { NativeModules } from 'react-native';

interface HostModules {
  LKRCTManager?: {
    callNativeMethodNoCallback?: (method: string, params: unknown) => void;
    callNativeMethodWithCallback?: (method: string, params: unknown) => Promise<unknown>;
  };
  LKRCTNavigator?: {
    navigateToURL?: (url: string) => void;
  };
}

// The functions below read the modules from here at each call: the host may add them later.
const host = NativeModules as HostModules;

/**
 * Prevents an "unhandled rejection" error if nobody awaits the promise. Callers that do still get the
 * rejection.
 */
export function ignoreUnhandled<Answer>(promise: Promise<Answer>): Promise<Answer> {
  promise.catch(() => {});
  return promise;
}

/** Calls a host method that returns nothing. */
export function notifyHost(method: string, params: unknown): void {
  if (!host.LKRCTManager?.callNativeMethodNoCallback) {
    console.error('method callNativeMethodNoCallback not exists!!!');
    return;
  }
  host.LKRCTManager.callNativeMethodNoCallback(method, params);
}

/** Calls a host method that returns something. `Answer` is not checked at run time. */
export function callHost<Answer = unknown>(method: string, params: unknown): Promise<Answer> {
  if (!host.LKRCTManager?.callNativeMethodWithCallback) {
    console.error('method callNativeMethodWithCallback not exists!!!');
    return ignoreUnhandled(Promise.reject());
  }
  const answer = host.LKRCTManager.callNativeMethodWithCallback(method, params);
  return ignoreUnhandled(Promise.resolve(answer) as Promise<Answer>);
}

export function openPage(url: string): void {
  if (!host.LKRCTNavigator?.navigateToURL) {
    console.error('method navigateToURL not exists!!!');
    return;
  }
  host.LKRCTNavigator.navigateToURL(url);
}
