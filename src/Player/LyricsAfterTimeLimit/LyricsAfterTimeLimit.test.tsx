/*
 * Tests the panel with offers that follows the free listening time, and the sharing of a free
 * album. Most tests serve a list of offers, render the panel and tap a card, then check the texts
 * and the calls that reached the host. Sharing is tested without the panel.
 */
import { act, fail, fireEvent, pass, render, requestsTo, screen, tap, tapTwice } from 'tests/screenTest';
import { ComponentContainer } from '.';
import { shareFreeAlbum } from './shareFreeAlbum';

/**
 * The extra props come last, so a test can replace the album or the track.
 */
const panel = (props: object = {}) => (
  <ComponentContainer rnAppId={5} vid={1001} albumId="a44" trackId="t44004" {...props} />
);
const album = {
  source: 2,
  recvType: 1,
  recvSource: 'x',
  giftId: 'g',
  albumInfo: { albumId: 'a9', name: '书' },
};

/**
 * The offers must be served before the panel is rendered, because rendering it starts the request.
 */
async function show(welfares: unknown[], props?: object) {
  phone.serve('/welfare/aftertimelimit', () => ({ welfares }));
  await render(panel(props));
  await pass();
}

test('only offers that can be claimed get a card', async () => {
  // The price of 1800 is shown as 18.00.
  const member = { source: 1, membercard: { price: 1800, promoPrice: 0 } };
  // Only the last of the four offers gets a card. The others are a membership without its card, an
  // unsupported source and an album with a `recvType` of 3.
  await show([{ source: 1 }, { source: 4 }, { ...album, recvType: 3 }, member], { isPayTypeMember: '0' });
  screen.getByText('开通会员，收听完整专辑');
  screen.getByText('18.00');
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test('without a network, the retry button is below the title', async () => {
  phone.device({ network: 'none' });
  await show([album], { isPayTypeMember: 0 });
  screen.getByText('今日免费收听时长已用完');
  phone.device({ network: 'good' });
  await fireEvent.press(screen.getByText('加载失败 · 重试'));
  await pass();
  screen.getByText('免费领取');
  expect(screen.getAllByRole('button')).toHaveLength(1);
});

test('offers for an earlier track are dropped', async () => {
  // Holds the open requests by track, so that the test can answer them in reverse order.
  const waiting: Record<string, (answer: object) => void> = {};
  phone.serve(
    '/welfare/aftertimelimit',
    ({ trackId }) =>
      new Promise((resolve) => {
        waiting[trackId] = resolve;
      }),
  );
  await render(panel());
  await screen.rerenderAsync(panel({ trackId: 't44005' }));
  await act(async () => waiting.t44005({ welfares: [{ source: 3, freeTime: 5 }] }));
  // The answer for the earlier track arrives last and must not replace the newer offer.
  await act(async () => waiting.t44004({ welfares: [album] }));
  await pass();
  screen.getByText('+5');
});

// Having received one album must not block the button for the next one, hence two requests.
test('for the next track, another album can be received, and no offer stays if the new ones cannot be loaded', async () => {
  phone.serve('/album/free_recv', () => ({}));
  await show([album]);
  await tap('免费领取');
  await screen.rerenderAsync(panel({ albumId: 'a45' }));
  await pass();
  await tap('免费领取');
  expect(requestsTo('/album/free_recv')).toHaveLength(2);
  phone.serve('/welfare/aftertimelimit', fail);
  await screen.rerenderAsync(panel({ albumId: 'a45', trackId: 't45002' }));
  await pass();
  expect(screen.queryByText('免费领取')).toBeNull();
  screen.getByText('加载失败 · 重试');
});

// A missing `succ` counts as success, while an `errmsg` means failure even with a `succ` of 1.
// Only a success sends an event.
test.each([
  [{}, '领取专辑成功', 1],
  [{ succ: 0 }, '领取专辑失败', 0],
  [{ succ: 1, errmsg: '没有了' }, '领取专辑失败', 0],
])('the receipt %j says "%s"', async (answer, message, events) => {
  phone.serve('/album/free_recv', () => answer);
  await show([album]);
  // Two quick taps must give a single message: `toMatchObject` also compares the length of the
  // array.
  await tapTwice('免费领取');
  // The request's `source` is the offer's `recvSource`, not its numeric `source`.
  expect(phone.calls('postCGI')[0].params.params).toEqual({
    recvType: 1,
    giftId: 'g',
    wholeRecv: true,
    source: 'x',
    albumId: 'a9',
  });
  expect(phone.calls('showTips')).toMatchObject([{ params: { message } }]);
  expect(phone.calls('onJSEvent')).toHaveLength(events);
});

// Only the string '0' and a failed lookup give scene 1; the number 0 and a missing value give 0.
// In the second row the category decides the title, although `isPodcast` is set.
test.each<[unknown, object, number, string]>([
  ['0', { majorCategoryType: 0, isPodcast: 1 }, 1, '书 · 音频号'],
  [0, { majorCategoryType: 2, isPodcast: 1 }, 0, '《书》有声书'],
  ['1', { majorCategoryType: 3 }, 0, '《书》有声小说'],
  [undefined, {}, 0, '书'],
  [new Error('no features'), {}, 1, '书'],
])('sharing with the feature at %j and the album %j', async (value, kind, scene, title) => {
  // An `Error` in the table makes the lookup itself reject, and sharing has to go on regardless.
  phone.answer('getFeatures', () =>
    value instanceof Error ? Promise.reject(value) : { share_to_mivo_friend: value },
  );
  await shareFreeAlbum({ ...album, albumInfo: { ...album.albumInfo, ...kind } }, 1001);
  expect(phone.calls('shareMivoWebpage')[0].params).toMatchObject({ scene, title });
});
