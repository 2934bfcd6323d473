/*
 * Runs the mounted application screen against a simulated host and server. Requests and picture
 * picks are held open, so that a test can tap, type or go back while they are pending and then
 * settle them in an order of its choice. The checks are on what the viewer can still edit and on
 * what is finally sent.
 */
import {
  fireEvent,
  holdRequests,
  mountScreen,
  pass,
  requestsTo,
  screen,
  step,
  tap,
  tapAtOnce,
} from 'tests/screenTest';
import { ComponentContainer } from '.';

const data = {
  title: '雾港来信',
  intro: '夜里的信',
  cover: 'https://x/c',
  certifications: '{"text":"校园广播"}',
};

const field = (label: string) => screen.getByLabelText(label);

/** `tap` would wait for the answer. */
async function send(label: string) {
  await tapAtOnce([screen.getByText(label)]);
  await pass(100);
}

// The same key and value that accepting the agreement dialog stores.
beforeEach(() => phone.storage.set('applyPodcast/agreement', true));

test('while the form is being submitted nothing can be changed; after a failure it can', async () => {
  phone.serve('/podcastreg/get', () => ({ status: 1, data }));
  await mountScreen(ComponentContainer);
  const updates = holdRequests('/podcastreg/update');
  await send('下一步');
  const canEdit = () =>
    ['音频号名称', '音频号简介', '介绍你自己'].map((label) => field(label).props.editable);
  // Tapping the picture fields during the submission must not open the picker, hence the empty
  // list of `pickImages` calls.
  await tapAtOnce([field('更换音频号封面'), field('添加图片')]);
  expect([canEdit(), phone.calls('pickImages')]).toEqual([[false, false, false], []]);

  await updates[0].answer({ succ: 0 });
  expect(canEdit()).toEqual([true, true, true]);
});

test('the form is sent with the pictures that were chosen last, even if the host returns them later', async () => {
  phone.serve('/podcastreg/get', () => ({ status: 1, data }));
  phone.answer('updatePictureToByrn', ({ url }) => ({ location: `https://x${url}` }));
  const picks: ((picture: unknown) => void)[] = [];
  phone.answer('pickImages', () => new Promise((resolve) => picks.push(resolve)));
  await mountScreen(ComponentContainer);
  const cover = field('更换音频号封面');
  // Opens four picks: 0 to 2 for the cover, 3 for the added picture.
  await tapAtOnce([cover, cover, cover, field('添加图片')]);
  await send('下一步');
  await step(() => picks[3]('/more'));
  await step(() => picks[1]('/new'));
  // Pick 0 returns after pick 1 but was opened earlier, so `/old` must not replace `/new`.
  await step(() => picks[0]('/old'));
  expect(requestsTo('/podcastreg/update')).toEqual([]);
  // The submission has been waiting for this last cover pick. When it is cancelled, the cover
  // falls back to `/new` and the form is sent.
  await step(() => picks[2](Promise.reject(new Error('cancelled'))));
  expect(requestsTo('/podcastreg/update')).toMatchObject([
    { data: { cover: 'https://x/new', certifications: '{"text":"校园广播","images":["https://x/more"]}' } },
  ]);
});

test('a phone number that is accepted after "返回上一步" leaves the form open, and is not asked for again', async () => {
  phone.serve('/podcastreg/get', () => ({ status: 2, data }));
  await mountScreen(ComponentContainer);
  await fireEvent.changeText(field('手机号'), '13912345678');
  await fireEvent.changeText(field('验证码'), '123456');
  // Both requests are held, so the phone check can be answered after the viewer has gone back and
  // submitted the form again.
  const [checks, updates] = [holdRequests('/phone/verify'), holdRequests('/podcastreg/update')];
  await send('提 交');
  await tap('返回上一步');
  await fireEvent.changeText(field('音频号名称'), '借耳朵');
  await send('下一步');
  await checks[0].answer({ succ: 1 });
  expect(field('音频号名称').props.value).toBe('借耳朵');
  await updates[0].answer({ succ: 1 });
  screen.getByText('已提交申请 · 正在审核');
});
