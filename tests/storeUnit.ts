// For the unit tests of the store's screens.

import { act } from '@testing-library/react-native';
import { decodeReport } from 'phone/host/reports';

export const hostProps = {
  rnAppId: 7,
  vid: 1001,
  appVersion: '5.2.0',
  width: 375,
  height: 812,
  statusBarHeight: 44,
  navigationBarHeight: 44,
};

export const settle = () => act(() => phone.idle());

export async function emit(event: { subevent: string; [field: string]: unknown }): Promise<void> {
  await act(async () => phone.emit(event));
  await settle();
}

export const expose = (isExposed = true) =>
  emit({ subevent: 'ExposedPage', rnAppId: hostProps.rnAppId, isExposed });

/** The parameters of every request for this path, oldest first. */
export const requests = (path: string) =>
  phone
    .calls('getCGI')
    .filter(({ params }) => params.path === path)
    .map(({ params }) => params.params);

export const links = () => phone.calls('navigateToURL').map(({ params }) => params.url);

export const album = (id: string) => ({ albumInfo: { albumId: id, name: id, cover: `cover/${id}` } });

export const albums = (ids: string) => [...ids].map(album);

export const fail = () => {
  throw new Error('no network');
};

/** The telemetry records with this log id, oldest first, with enum values by name. */
export const reports = (logId: string) =>
  phone
    .calls('osslog')
    .filter(({ params }) => params.logId === logId)
    .map(({ params }) => decodeReport(logId, params.content));
