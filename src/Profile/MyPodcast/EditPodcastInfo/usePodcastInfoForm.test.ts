/*
 * Drives the podcast form hook with scripted host answers and checks the resulting host calls,
 * tips and form state. Each test starts with the shared helper, which mounts the hook, lets the
 * album load and then forgets the calls made so far, so that the assertions see just what the test
 * itself causes. The cases cover an unchanged form, double taps, a cover that arrives late, failed
 * writes, and leaving or unmounting during a save.
 */
import { act, pass, renderHook, step, tips } from 'tests/screenTest';
import { usePodcastInfoForm } from './usePodcastInfoForm';

/**
 * The name is typed only after the load has finished, because an arriving album replaces all the
 * fields.
 */
async function open(name?: string) {
  phone.answer('navigateBack', () => {});
  const { result: form, unmountAsync } = await renderHook(() => usePodcastInfoForm(7, 'a58'));
  await pass();
  if (name !== undefined) {
    await step(() => form.current.setName(name));
  }
  phone.clearCalls();
  return { form, unmountAsync };
}

test('without a change the page closes and nothing is sent', async () => {
  const { form } = await open();
  // With 21 characters the text is one over the limit of 20, so the setter refuses it and the
  // loaded name stays. The save then finds no change.
  await step(() => form.current.setName('长'.repeat(21)));
  await step(form.current.savePodcastInfo);
  expect(tips()).toEqual(['最多输入20字']);
  expect(phone.calls().map(({ method }) => method)).toEqual(['showTips', 'navigateBack']);
});

test('two taps save once: upload the cover, write, load again, store, close, tell the host', async () => {
  const { form } = await open(' 新名字 ');
  phone.answer('pickImages', () => '/photos/sea-900x1200.jpg');
  await step(form.current.pickCover);
  // Forgets the `pickImages` call, so that the list below starts with the upload.
  phone.clearCalls();
  // Both taps fall into one step, before a render could show `isSaving`. The second has to be
  // dropped by `useOneAtATime`, so a single `postCGI` is expected.
  await step(() => [form.current.savePodcastInfo(), form.current.savePodcastInfo()]);
  const calls = phone.calls();
  expect(calls.map(({ method }) => method).join(' ')).toBe(
    'updatePictureToByrn postCGI getCGI setItem saveModels navigateBack showTips onJSEvent',
  );
  expect(calls[0].params).toEqual({ url: 'file:///photos/sea-900x1200.jpg', mode: 6 });
  // The spaces around the name are sent as typed, since the form trims only for its checks.
  expect(calls[1].params.params.updateAlbumInfo).toMatchObject({
    title: ' 新名字 ',
    cover: expect.stringMatching(/^https.+sea/),
  });
});

test('a picked cover that arrives only after "保存" has been tapped is saved, too', async () => {
  const { form } = await open();
  let arrive = () => {};
  // The picker stays open until `arrive` is called, so the save starts while the picture is still
  // unknown.
  phone.answer(
    'pickImages',
    () => new Promise((resolve) => (arrive = () => resolve('/photos/sea-900x1200.jpg'))),
  );
  await step(() => [void form.current.pickCover(), void form.current.savePodcastInfo()]);
  await step(() => arrive());
  expect(phone.calls('postCGI')[0]?.params.params.updateAlbumInfo.cover).toMatch(/^https.+sea/);
});

// Each row holds the name, the server's reply and the expected tip. The blank name fails before a
// request, so its successful reply plays no part. The code -2961 leads to the monthly tip when the
// request rejects, be it in the message or as a string `code`, but not when it comes in a resolved
// reply.
test.each<[string, () => unknown, string]>([
  ['  ', () => ({ succ: 1 }), '专辑名不能为空'],
  ['新', () => ({ succ: 0, code: -2961 }), '保存失败，请重试'],
  ['新', () => Promise.reject(new Error('refused (-2961)')), '每月修改次数已达上限'],
  [
    '新',
    () => Promise.reject(Object.assign(new Error('refused'), { code: '-2961' })),
    '每月修改次数已达上限',
  ],
])('after a failed save of "%s", the form stays open (%#)', async (name, reply, tip) => {
  const { form } = await open(name);
  phone.serve('/album/edit', reply);
  await step(form.current.savePodcastInfo);
  expect([tips(), phone.calls('navigateBack')]).toEqual([[tip], []]);
  expect(form.current).toMatchObject({ name, isSaving: false });
});

test('a confirmed write is a success even if loading again fails, and closes no page after the editor has unmounted', async () => {
  const { form, unmountAsync } = await open('新名字');
  let fail = () => {};
  // Holds the second load open, so that the unmount falls between the confirmed write and the
  // failure.
  phone.serve('/album/info', () => new Promise((_, reject) => (fail = () => reject(new Error('lost')))));
  await act(async () => void form.current.savePodcastInfo());
  await unmountAsync();
  await step(fail);
  expect([tips(), phone.calls('navigateBack')]).toEqual([['保存成功'], []]);
  expect(phone.storage.get('/common/album/info_a58')).toMatchObject({
    albumInfo: { albumId: 'a58', name: '新名字' },
  });
});

test('a page that is sliding away neither saves again nor closes the page below', async () => {
  const { form } = await open('新名字');
  // `cancel` closes the page while the save is running. The save still finishes with its tip, but
  // its own `close` does nothing, and the lock stays shut for the tap that follows.
  await step(() => [form.current.savePodcastInfo(), form.current.cancel()]);
  await step(form.current.savePodcastInfo);
  expect([phone.calls('postCGI').length, phone.calls('navigateBack').length, tips()]).toEqual([
    1,
    1,
    ['保存成功'],
  ]);
});
