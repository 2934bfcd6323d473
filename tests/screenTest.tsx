// Helpers for unit tests of screens and of their components and hooks. They use the stand-in host, which
// `tests/setUp.ts` installs as `phone`. Importing this module switches a test file to Jest's fake timers;
// `pass` advances them.

import {
  act as actAtOnce,
  fireEvent as fireAtOnce,
  fireEventAsync as fireEvent,
  renderAsync,
  renderHookAsync as renderHook,
  screen,
  waitFor,
  within,
} from '@testing-library/react-native';
import type { HostEvent } from 'phone/host/control';
import { decodeReport } from 'phone/host/reports';
import type { ComponentType, PropsWithChildren, ReactElement } from 'react';
import type { ReactTestInstance } from 'react-test-renderer';

// The library's asynchronous functions, under their short names.
export { fireEvent, renderHook, screen, waitFor, within };

// Tasks without a delay still run by themselves.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] }));

const Root = ({ children }: PropsWithChildren) => children;

/**
 * Renders below a root that stays the same when the page is rendered again, because the library searches
 * below the first root.
 */
export const render = (page: ReactElement) => renderAsync(page, { wrapper: Root });

/** Runs a step, and waits until React has rendered the result. */
export async function act<Result>(step: () => Result | Promise<Result>): Promise<Result> {
  return actAtOnce(async () => step());
}

export const RN_APP_ID = 7;

/** Props that the host passes to every screen. */
export const hostProps = {
  vid: 1001,
  rnAppId: RN_APP_ID,
  appVersion: '5.2.0',
  width: 375,
  height: 812,
  statusBarHeight: 44,
  navigationBarHeight: 44,
};

/** Lets the host respond, and advances the time by some milliseconds. */
export async function pass(time = 0): Promise<void> {
  await act(() => jest.advanceTimersByTimeAsync(time));
  // The effects of that render may have called the host again.
  await act(() => jest.advanceTimersByTimeAsync(0));
}

/** Runs a step, such as a call of a hook's function. Then lets the host respond and advances the time. */
export async function step(run: () => unknown, time = 0): Promise<void> {
  await act(() => {
    run();
  });
  await pass(time);
}

export async function mountScreen(Screen: ComponentType<object>, props: object = {}): Promise<void> {
  await render(<Screen {...hostProps} {...props} />);
  await pass();
}

/** Sends a host event to the mounted screen. The event can contain another `rnAppId`. */
export async function emit(event: HostEvent): Promise<void> {
  await act(() => phone.emit({ rnAppId: RN_APP_ID, ...event }));
  await pass();
}

export const expose = (isExposed = true) => emit({ subevent: 'ExposedPage', isExposed });

export async function tap(text: string | RegExp, index = 0): Promise<void> {
  await fireEvent.press(screen.getAllByText(text)[index]);
  await pass();
}

/** Taps all targets before the response to the first tap. */
export async function tapAtOnce(targets: readonly ReactTestInstance[]): Promise<void> {
  await act(() => {
    for (const target of targets) {
      fireAtOnce.press(target);
    }
  });
  await pass();
}

export async function tapTwice(text: string | RegExp, index = 0): Promise<void> {
  const target = screen.getAllByText(text)[index];
  await tapAtOnce([target, target]);
}

/** Returns the native views below `under` with this type or matching props, parents first. */
export const hostViews = (
  wanted: string | ((props: ReactTestInstance['props']) => unknown),
  under = screen.UNSAFE_root,
): ReactTestInstance[] =>
  under.findAll(({ type, props }) =>
    typeof wanted === 'string' ? type === wanted : typeof type === 'string' && Boolean(wanted(props)),
  );

/** Returns the native view around this one. */
export function parentView({ parent }: ReactTestInstance): ReactTestInstance | null {
  return parent && typeof parent.type !== 'string' ? parentView(parent) : parent;
}

/**
 * Returns what Android's screen reader says for each touchable view, parents first: its label, or else the
 * texts in it that are not in another touchable view.
 */
export function touchablesOnAndroid(): string[] {
  const isTouchable = ({ type, props }: ReactTestInstance) =>
    String(type) === 'View' && Boolean(props.accessible || props.focusable);
  const spoken = (view: ReactTestInstance): string =>
    (typeof view.type === 'string' && view.props.accessibilityLabel) ||
    view.children
      .map((child) => (typeof child === 'string' ? child : isTouchable(child) ? '' : spoken(child)))
      .join('');
  return screen.UNSAFE_root.findAll(isTouchable).map(spoken);
}

/** Returns the parameters of every request for this path, oldest first. */
export const requestsTo = (path: string) =>
  phone
    .calls()
    .filter(({ params }) => params?.path === path)
    .map(({ params }) => params.queries ?? params.params);

export const tips = () => phone.calls('showTips').map(({ params }) => params.message);

export const links = () => phone.calls('navigateToURL').map(({ params }) => params.url);

export const screenEvents = (eventName: string) =>
  phone
    .calls('onJSEvent')
    .filter(({ params }) => params.eventName === eventName)
    .map(({ params }) => params.data);

/** Returns the telemetry reports with readable enum values, oldest first. `logId` limits them to one type. */
export const reports = (logId?: string) =>
  phone
    .calls('osslog')
    .filter(({ params }) => !logId || params.logId === logId)
    .map(({ params }) => decodeReport(params.logId, params.content));

interface HeldRequest {
  // biome-ignore lint/suspicious/noExplicitAny: each path has its own parameters.
  params: any;
  /** Sends a response, by default the server's own. A rejected promise makes the request fail. */
  answer(reply?: unknown): Promise<void>;
}

/** Holds back the path's matching requests. The test answers them one by one, in any order. */
export function holdRequests(
  path: string,
  fits = (_: HeldRequest['params']): unknown => true,
): HeldRequest[] {
  const requests: HeldRequest[] = [];
  phone.serve(path, (params, own) => {
    const usual = own();
    return fits(params)
      ? new Promise((resolve) =>
          requests.push({ params, answer: (reply = usual) => step(() => resolve(reply)) }),
        )
      : usual;
  });
  return requests;
}

/** Holds back the path's matching requests until the returned function is called. */
export function holdBack(
  path: string,
  fits?: (params: HeldRequest['params']) => unknown,
): () => Promise<void> {
  const requests = holdRequests(path, fits);
  return async () => {
    phone.serve(path, null);
    for (const { answer } of requests) {
      await answer();
    }
  };
}

/** Response for `phone.serve` and `phone.answer` if the server or the host cannot be reached. */
export const fail = () => {
  throw new Error('no network');
};

/** An album as in the store's lists. Its name is its id. */
export const album = (id: string) => ({ albumInfo: { albumId: id, name: id, cover: `cover/${id}` } });

/** One album for each letter. */
export const albums = (ids: string) => [...ids].map(album);
