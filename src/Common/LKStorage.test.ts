/*
 * Checks when stored answers are parsed anew and which are removed.
 */
import LKStorage from './LKStorage';

test('a stored answer is parsed again only when it has changed', async () => {
  const read = () => LKStorage.getAnswer('/store/list');
  await LKStorage.setObject('/store/list', { synckey: 1 });
  const first = await read();
  // `toBe` compares identity: an unchanged text must give the same object, not an equal one.
  expect(await read()).toBe(first);
  await LKStorage.setObject('/store/list', { synckey: 2 });
  expect(await read()).toEqual({ synckey: 2 });
  await LKStorage.removeObject('/store/list');
  expect(await read()).toBeNull();
});

test('removing answers also removes one that was read many answers ago', async () => {
  await LKStorage.setObject('first', { synckey: 1 });
  // These 100 reads exceed the 50 parsed answers that are kept, but the read times have no such
  // limit.
  for (const key of ['first', ...Array.from({ length: 99 }, (_, index) => `other ${index}`)]) {
    await LKStorage.getAnswer(key);
  }
  LKStorage.removeAnswersReadSince(0);
  expect(await LKStorage.getObject('first')).toBeNull();
});
