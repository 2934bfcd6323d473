/*
 * Mounts the friend picker, taps a recent contact and checks both the saved user and the recent
 * list.
 */
import { mountScreen, tap } from 'tests/screenTest';
import { ComponentContainer } from '.';

test('sharing to a recent contact keeps the follow state that has changed since', async () => {
  const RECENT = '/user/friend/invite/recent/share/1001';
  const contact = { vid: 1018, name: '三月的雨', isFollow: 1, isFollowBy: 1 };
  phone.storage.set(RECENT, [contact]);
  // The two copies disagree on purpose: the recent contact says 1 for both follow flags, the
  // current record 0.
  phone.entities.put('user', [{ vid: 1018, isFollow: 0, isFollowBy: 0 }]);
  await mountScreen(ComponentContainer);
  await tap('三月的雨');
  expect(phone.entities.get('user', 1018)).toMatchObject({ name: '三月的雨', isFollow: 0, isFollowBy: 0 });
  expect(phone.storage.get(RECENT)).toEqual([contact]);
});
