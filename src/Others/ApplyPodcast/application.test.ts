/*
 * Tests the logic of the application form without its screen: loading the status, the agreement,
 * the form with its uploads, the phone check and the countdown. The hooks run through `renderHook`
 * against a simulated host whose answers are set per test. Expectations are made on the hook's
 * state and on the host calls that were recorded, so the order of uploads and requests counts as
 * well.
 */
import { act, pass, renderHook, step } from 'tests/screenTest';
import { calcRemainTime } from './countdown';
import { completeApplyData } from './formData';
import { useAgreement } from './hooks/useAgreement';
import { useApplyPodcastData } from './hooks/useApplyPodcastData';
import { useApplyPodcastForm } from './hooks/useApplyPodcastForm';
import { usePhoneValidate } from './hooks/usePhoneValidate';
import type { IApplyPodcastData } from './interface';

// A numeric status given on opening wins over the answer's: '3' beats 1, whereas 'x' is not a
// number and leaves 1 in force. A `tel` in the answer means that the phone is already validated.
// Broken JSON in `certifications` and an empty answer both end in 'fail'.
test.each([
  [undefined, { status: 2 }, { applyStatus: 2, alreadyValidate: false, loadStatus: 'idle' }],
  ['3', { status: 1, tel: '1' }, { applyStatus: 3, alreadyValidate: true }],
  [
    'x',
    { status: 1, data: { title: '名' } },
    { applyStatus: 1, applyData: completeApplyData({ title: '名' }) },
  ],
  ['0', {}, { applyStatus: 0 }],
  [undefined, { status: 1, data: { certifications: '{' } }, { loadStatus: 'fail' }],
  [undefined, null, { loadStatus: 'fail' }],
])('the state after opening with status %s and the answer %j', async (status, answer, state) => {
  phone.serve('/podcastreg/get', () => answer);
  const { result } = await renderHook(() => useApplyPodcastData(7, status));
  await step(result.current.fetchApplyPodcastData);
  expect(result.current).toMatchObject(state);
});

// The expected triple is the stored agreement, the number of times the screen was left, and the
// number of failures. Declining leaves the screen, but a dialog that could not be shown reports a
// failure and stays.
test.each([
  ['accepted', () => ({ actionId: 'accept' }), [true, 0, 0]],
  ['declined', () => ({ actionId: 'cancel' }), [null, 1, 0]],
  ['not shown', () => Promise.reject(new Error('no dialog')), [null, 0, 1]],
])('the agreement dialog is %s', async (_, reply, storedClosedFailed) => {
  phone.answer('showWebviewDialog', reply);
  const onFailure = jest.fn();
  await renderHook(() => useAgreement(onFailure));
  await pass();
  const stored = phone.storage.get('applyPodcast/agreement');
  expect([stored, phone.calls('navigateBack').length, onFailure.mock.calls.length]).toEqual(
    storedClosedFailed,
  );
});

describe('the form', () => {
  // `id` stands for a field that the form does not know but must send back.
  const filled = {
    title: '名',
    intro: '简介',
    cover: '/c',
    certifications: { text: '我', images: ['/1', '/2', '/3'] },
    id: 9,
  };
  // Written as path and mode: the cover is uploaded with mode 6, the other pictures with mode 7.
  const uploads = () =>
    phone.calls('updatePictureToByrn').map(({ params }) => `${params.url}:${params.mode}`);
  const sent = () => phone.calls('postCGI').map(({ params }) => params.params.data);

  async function open(initialData?: IApplyPodcastData) {
    phone.serve('/podcastreg/update', () => ({ succ: 1 }));
    const options = {
      initialData,
      alreadyValidate: false,
      onChangeStatus: jest.fn(),
      onApplyDataChange: jest.fn(),
    };
    const { result } = await renderHook(() => useApplyPodcastForm(options));
    return { form: result, ...options };
  }

  test('opening the form stores nothing, and the stored form is ignored if the viewer has already typed', async () => {
    // Replaced by the resolver once the hook reads the storage, so the stored form can arrive
    // after the typing.
    let read = (_text: string) => {};
    phone.answer('getItem', () => new Promise((resolve) => (read = resolve)));
    const { form } = await open();
    expect(phone.calls('setItem')).toEqual([]);
    await act(() => form.current.handleFormDataChange('title')('新'));
    await step(() => read(JSON.stringify(filled)));
    expect(form.current.formData).toEqual(completeApplyData({ title: '新' }));
  });

  test('after a failed upload only the remaining pictures are uploaded, and unknown fields are sent back', async () => {
    const { form, onChangeStatus } = await open(filled);
    phone.answer('updatePictureToByrn', ({ url }) => ({ location: url === '/2' ? '' : `https://x${url}` }));
    // Two submissions in the same step must produce one series of uploads.
    await step(() => [form.current.handleSubmitForm(), form.current.handleSubmitForm()]);
    // An empty `location` counts as a failed upload. The series stops at `/2`, so `/3` is not
    // tried and the form is not sent.
    expect([uploads(), sent()]).toEqual([['/c:6', '/1:7', '/2:7'], []]);
    expect(phone.calls('showTips').at(-1)?.params.message).toBe('图片上传失败，请重试');

    phone.clearCalls();
    phone.answer('updatePictureToByrn', ({ url }) => ({ location: `https://x${url}` }));
    await step(form.current.handleSubmitForm);
    const certifications = JSON.stringify({
      text: '我',
      images: ['https://x/1', 'https://x/2', 'https://x/3'],
    });
    // The cover and `/1` kept their uploaded addresses from the first attempt, so the second one
    // starts at `/2`.
    expect([uploads(), sent()]).toEqual([
      ['/2:7', '/3:7'],
      [{ ...filled, cover: 'https://x/c', certifications }],
    ]);
    // The phone is not validated yet, so the accepted form leads to status 2, where the screen
    // asks for the number.
    expect(onChangeStatus).toHaveBeenCalledWith(2);
  });

  test('changes during an upload are kept', async () => {
    const { form } = await open(filled);
    phone.answer('updatePictureToByrn', ({ url }) => {
      // Edits the form in the middle of the series, when the cover is done and `/1` is being
      // uploaded. Since `/1` and `/2` are then no longer in the list, neither may be sent.
      if (url === '/1') {
        form.current.handleFormDataChange('title')('改过');
        form.current.handleFormCertificationsChange('images')(['/3']);
      }
      return { location: `https://x${url}` };
    });
    await step(form.current.handleSubmitForm);
    expect(sent()).toMatchObject([
      { title: '改过', certifications: '{"text":"我","images":["https://x/3"]}' },
    ]);
  });

  // The cover is already uploaded and there are no other pictures, so the submission goes straight
  // to the request. A text without `succ` gives the general message, a rejection its own.
  test.each([
    ['an error page', () => '<html>502', '申请失败，请重试'],
    ['a failure', () => Promise.reject(new Error('请求超时')), '请求超时'],
  ])('%s instead of an answer shows a readable message', async (_, reply, message) => {
    const { form } = await open({
      ...filled,
      cover: 'https://x/c',
      certifications: { text: '我', images: [] },
    });
    phone.serve('/podcastreg/update', reply);
    await step(form.current.handleSubmitForm);
    expect(phone.calls('showTips').at(-1)?.params.message).toBe(message);
  });
});

test('each new code moves the focus to its field again', async () => {
  let answer = () => {};
  phone.serve('/phone/verify', () => new Promise((resolve) => (answer = () => resolve({ succ: 1 }))));
  const options = { didAppear: true, onValidate: jest.fn() };
  const { result } = await renderHook(() => usePhoneValidate(options));
  const focusStates: boolean[] = [];
  for (let code = 0; code < 2; code++) {
    // `void` keeps `act` from waiting for the request, which stays open until `answer` is called
    // below.
    await act(async () => void result.current.handleSendVerifyCode());
    focusStates.push(result.current.isVerifyInputFocus);
    await step(() => answer());
    focusStates.push(result.current.isVerifyInputFocus);
  }
  // The focus state has to drop to false while a code is requested. If it stayed true, the second
  // code would cause no change and the field would not be focused again.
  expect(focusStates).toEqual([false, true, false, true]);
});

test('a pasted phone number keeps its digits only, and a full field takes no further digit', async () => {
  const { result } = await renderHook(() => usePhoneValidate({ didAppear: true, onValidate: jest.fn() }));
  const type = async (text: string) => {
    await act(() => result.current.handlePhoneNumberChange(text));
    return result.current.phoneNumber;
  };
  expect(await type('138 0013 8000')).toBe('13800138000');
  // Twelve digits, as if a 9 had been typed into the full number. The old number stays; cutting
  // the text to eleven digits would give 13980013800, a different number.
  expect(await type('139800138000')).toBe('13800138000');
  // The country code is dropped as well, although the text has thirteen digits with it.
  expect(await type('+86 139-1234-5678')).toBe('13912345678');
});

// Remaining seconds are rounded down: from 1000 to 31200 ms, 30.2 s have passed and 29.8 s become
// 29. A start of 0 or one later than now gives 0, not a running countdown.
test.each([
  [1000, 1000, 60],
  [1000, 31_200, 29],
  [1000, 60_500, 0],
  [2000, 1000, 0],
  [0, 1000, 0],
])('from %i to %i ms, %i seconds remain', (start, now, seconds) => {
  expect(calcRemainTime(60, start, now)).toBe(seconds);
});
