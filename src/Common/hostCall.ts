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

// Looked up at each call: the host may bring its modules after this one has loaded.
const host = NativeModules as HostModules;

/**
 * Marks a promise as handled. Callers that await it still get the rejection, but ignoring it is no unhandled rejection.
 */
export function ignoreUnhandled<Answer>(promise: Promise<Answer>): Promise<Answer> {
  promise.catch(() => {});
  return promise;
}

/** Calls a host method that gives no answer. */
export function notifyHost(method: string, params: unknown): void {
  if (!host.LKRCTManager?.callNativeMethodNoCallback) {
    console.error('method callNativeMethodNoCallback not exists!!!');
    return;
  }
  host.LKRCTManager.callNativeMethodNoCallback(method, params);
}

/** Calls a host method that answers. The caller names the answer's type. */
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
