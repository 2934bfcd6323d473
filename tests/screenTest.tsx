// For unit tests of screens, and of the components and hooks in them. They run on the stand-in host, which
// `tests/setUp.ts` installs as `phone`. A file that imports this module runs on jest's fake timers: `pass` moves them.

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

// The library's functions that wait for React, under their short names.
export { fireEvent, renderHook, screen, waitFor, within };

// What has no duration runs by itself, as it would.
beforeEach(() => jest.useFakeTimers({ doNotFake: ['nextTick', 'queueMicrotask', 'setImmediate'] }));

const Root = ({ children }: PropsWithChildren) => children;

/** The root stays when the page is rendered again, for the library looks for everything below the first one. */
export const render = (page: ReactElement) => renderAsync(page, { wrapper: Root });

/** Runs a step, and waits until React has rendered what came of it. */
export async function act<Result>(step: () => Result | Promise<Result>): Promise<Result> {
  return actAtOnce(async () => step());
}

export const RN_APP_ID = 7;

/** What the host gives every screen. */
export const hostProps = {
  vid: 1001,
  rnAppId: RN_APP_ID,
  appVersion: '5.2.0',
  width: 375,
  height: 812,
  statusBarHeight: 44,
  navigationBarHeight: 44,
};

/** Lets the host answer, and so many milliseconds pass. */
export async function pass(time = 0): Promise<void> {
  await act(() => jest.advanceTimersByTimeAsync(time));
  // Effects of the render that followed may have asked the host again.
  await act(() => jest.advanceTimersByTimeAsync(0));
}

/** Runs a step, such as a call of a hook's function; then the host answers, and so many milliseconds pass. */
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

/** An event of the host; it names the mounted screen unless it says otherwise. */
export async function emit(event: HostEvent): Promise<void> {
  await act(() => phone.emit({ rnAppId: RN_APP_ID, ...event }));
  await pass();
}

export const expose = (isExposed = true) => emit({ subevent: 'ExposedPage', isExposed });

export async function tap(text: string | RegExp, index = 0): Promise<void> {
  await fireEvent.press(screen.getAllByText(text)[index]);
  await pass();
}

/** Taps all of them before anybody has answered the first tap. */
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

/** The host's views of this type, or with such properties, on the screen or below one view; parents come first. */
export const hostViews = (
  wanted: string | ((props: ReactTestInstance['props']) => unknown),
  under = screen.UNSAFE_root,
): ReactTestInstance[] =>
  under.findAll(({ type, props }) =>
    typeof wanted === 'string' ? type === wanted : typeof type === 'string' && Boolean(wanted(props)),
  );

/** The host's view around this one. */
export function parentView({ parent }: ReactTestInstance): ReactTestInstance | null {
  return parent && typeof parent.type !== 'string' ? parentView(parent) : parent;
}

/** The parameters of every request for this path, oldest first. */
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

/** The telemetry reports, oldest first, with enum values by name; all of them, or those with one log id. */
export const reports = (logId?: string) =>
  phone
    .calls('osslog')
    .filter(({ params }) => !logId || params.logId === logId)
    .map(({ params }) => decodeReport(params.logId, params.content));

interface HeldRequest {
  // biome-ignore lint/suspicious/noExplicitAny: each path has its own parameters.
  params: any;
  /** With nothing given, the server's own answer; a promise that rejects is a failure. */
  answer(reply?: unknown): Promise<void>;
}

/** From now on the path's requests that fit wait until the test answers them, one by one and in any order. */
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

/** Holds the path's requests that fit back until the returned function lets them go, and all later ones. */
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

/** An answer for `phone.serve` and `phone.answer`: the server or the host cannot be reached. */
export const fail = () => {
  throw new Error('no network');
};

/** An album as the store's lists hold it, named like its id. */
export const album = (id: string) => ({ albumInfo: { albumId: id, name: id, cover: `cover/${id}` } });

/** An album for each letter. */
export const albums = (ids: string) => [...ids].map(album);
