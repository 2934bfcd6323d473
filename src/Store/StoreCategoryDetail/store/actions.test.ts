/*
 * Runs the two actions against a real store, with the phone's storage and server replaced.
 */
import { fail } from 'tests/screenTest';
import { createSections } from '../domain/sections';
import { reloadMainData, syncMainData } from './actions';
import createStore from './index';

const KEY = 'store/categoryDetail_c';

test('every answer is shown, but stored only with a new synckey; after a failure the page stays', async () => {
  const stored = {
    synckey: 1,
    title: 'old',
    datas: [{ type: 'a' }, { type: 'b', recommendAlbumList: [{}] }],
  };
  phone.storage.set(KEY, stored);
  const { dispatch, getState } = createStore();
  const first = dispatch(reloadMainData('c'));
  // The first call has already set "loading" before its first await, so the second is rejected.
  await expect(dispatch(reloadMainData('c'))).rejects.toBe('loading');
  await first;
  for (const answer of [() => ({ synckey: 1, title: 'new' }), fail]) {
    phone.serve('/store/categoryDetail', answer);
    await dispatch(syncMainData('c'));
  }
  expect(getState()).toMatchObject({ mainLoadingStatus: 'idle', data: { title: 'new' } });
  // The new answer has no datas, so the stored ones remain; program a has no albums and gets no
  // row.
  expect(createSections(getState().data).map(({ id }) => id)).toEqual(['ProgramRow_b_0']);
  // Both synckeys are 1, so the new title was not stored.
  expect(phone.storage.get(KEY)).toEqual(stored);
});
