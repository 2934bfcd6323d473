// For unit tests of screens, and of the components and hooks in them. They run on the stand-in host, which
// `tests/setUp.ts` installs as `phone`. A file that imports this module runs on jest's fake timers: `pass` moves them.

import { act, fireEvent, render, screen } from '@testing-library/react-native';
import type { HostEvent } from 'phone/host/control';
import { decodeReport } from 'phone/host/reports';
import type { ComponentType } from 'react';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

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

/** Holds back the path's answers to the requests that fit. Returns the function that lets them go. */
// biome-ignore lint/suspicious/noExplicitAny: each path has its own parameters.
export function holdBack(path: string, fits: (params: any) => unknown = () => true): () => Promise<void> {
  let release = () => {};
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  phone.serve(path, async (params, own) => {
    const answer = await own();
    if (fits(params)) {
      await released;
    }
    return answer;
  });
  return async () => {
    release();
    await pass();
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
