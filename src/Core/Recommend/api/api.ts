/*
 * Fetches albums through the app's bridge and keeps each list's last page and sync time in phone
 * storage, under separate keys per list. Writes return nothing, so a caller cannot wait for them
 * and a failure is not reported to it. Reads resolve to an empty object when nothing is stored or
 * reading fails.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { logFailure } from 'src/Core/utils/async';
import type { AlbumPage } from '../domain/records';
import { readBatch, readStored } from './storedPages';

const pageKey = (id: string) => `recommend/list_${id}`;
const timeKey = (key: string) => `recommend/updateTime/list_${key}`;

const reload = (id: string): Promise<AlbumPage> =>
  readStored<AlbumPage>(pageKey(id), '[recommend] reloadMainData fail:');

/** Requests recommended albums, and caches the last answers on the phone. */
const recommendApi = {
  sync: <Answer extends AlbumPage = AlbumPage>(params: object): Promise<Answer> =>
    BridgeManager.getCGI<Answer>('/recommend/list', params),

  save(page: AlbumPage | null | undefined, id: string): void {
    if (page) {
      logFailure(LKStorage.setObject(pageKey(id), page), '[recommend] save fail:');
    }
  },

  reload,

  reloadBatch: (ids: readonly string[]): Promise<Record<string, AlbumPage>> => readBatch(ids, reload),

  /** Stores the time of a list's last sync, in seconds since 1970. */
  saveUpdateTime(time: number, key: string): void {
    logFailure(LKStorage.setObject(timeKey(key), time), '[recommend] saveUpdateTime fail:');
  },

  // Check the type before calculating with the result: a list without a stored time gives `{}`,
  // not 0.
  reloadUpdateTime: (key: string): Promise<number | Record<string, never>> =>
    readStored<number>(timeKey(key), '[recommend] reloadUpdateTime fail:'),
};

export default recommendApi;
