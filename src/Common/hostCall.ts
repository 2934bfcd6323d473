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

/** The account that is logged in, as an object that is compared by identity. */
let account = {};

/** Call when another account has logged in. */
export function changeAccount(): void {
  account = {};
}

/** Returns a function that returns true until another account logs in. */
export function watchAccount(): () => boolean {
  const before = account;
  return () => account === before;
}

/**
 * For a module-level value that the next account must not get. The returned function returns the value, and a
 * new one after another account has logged in.
 */
export function createForEachAccount<Value>(create: () => Value): () => Value {
  let owner = account;
  let value = create();
  return () => {
    if (owner !== account) {
      owner = account;
      value = create();
    }
    return value;
  };
}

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

/**
 * Calls a host method that returns something. `Answer` is not checked at run time.
 *
 * Rejects if another account has logged in before the answer: it belongs to the previous account, and would be
 * shown and stored for the next one.
 */
export function callHost<Answer = unknown>(method: string, params: unknown): Promise<Answer> {
  if (!host.LKRCTManager?.callNativeMethodWithCallback) {
    console.error('method callNativeMethodWithCallback not exists!!!');
    return ignoreUnhandled(Promise.reject());
  }
  const isSameAccount = watchAccount();
  const answer = Promise.resolve(host.LKRCTManager.callNativeMethodWithCallback(method, params));
  return ignoreUnhandled(
    answer.then((value) => {
      if (!isSameAccount()) {
        throw new Error(`Another account has logged in since "${method}" was called.`);
      }
      return value as Answer;
    }),
  );
}

export function openPage(url: string): void {
  if (!host.LKRCTNavigator?.navigateToURL) {
    console.error('method navigateToURL not exists!!!');
    return;
  }
  host.LKRCTNavigator.navigateToURL(url);
}
