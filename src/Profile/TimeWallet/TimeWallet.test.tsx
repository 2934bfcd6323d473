/*
 * Mounts the wallet page and its journal on a simulated phone, and checks exchanges, stored
 * answers and the texts for times and dates. Most wallet tests follow one path: a tap on an offer
 * opens the share dialog, a completed share sends the exchange, and the wallet is then loaded
 * again. Answers that are held back create the races between these steps.
 */
import { expectError } from 'tests/expectError';
import {
  fail,
  holdBack,
  holdRequests,
  mountScreen,
  requestsTo,
  screen,
  screenEvents,
  tap,
  tapTwice,
  tips,
} from 'tests/screenTest';
import { ComponentContainer as Wallet } from './index';
import { componentContainer as Journal } from './TimeWalletDetail';
import { dayTitle } from './TimeWalletDetail/dayTitle';

// By default a share counts as completed, without which no exchange is sent.
beforeEach(() => {
  phone.answer('shareMivoWebpage', () => true);
});

test.each([
  [{ succ: 0 }, '兑换时长失败', 0],
  [{ giftId: 'g' }, '兑换时长成功', 1],
])('a double tap exchanges once, and the answer %j shows the tip "%s"', async (answer, tip, successes) => {
  phone.serve('/timewallet/exchange', () => answer);
  await mountScreen(Wallet);
  // The 1 picks the second button with this text, which is why the request carries `idx` 1.
  await tapTwice('分享领取', 1);
  expect(phone.calls('shareMivoWebpage')).toHaveLength(1);
  expect(requestsTo('/timewallet/exchange')).toEqual([{ source: 'weeklyexchange', idx: 1 }]);
  expect(tips()).toEqual([tip]);
  expect(screenEvents('SyncTimeWalletInfo')).toHaveLength(successes);
  expect(screenEvents('CommentOrviaApp')).toHaveLength(successes);
  // A refused offer may have been claimed before.
  expect(requestsTo('/timewallet/info')).toHaveLength(2);
});

test('after a refusal, the offer can be tapped again while the wallet still reloads', async () => {
  phone.serve('/timewallet/exchange', () => ({ succ: 0 }));
  await mountScreen(Wallet);
  // Held only after mounting, so that the offers are there but the reload after the refusal stays
  // pending. The second share dialog shows that this reload does not block the button.
  holdRequests('/timewallet/info');
  await tap('分享领取', 1);
  await tap('分享领取', 1);
  expect(phone.calls('shareMivoWebpage')).toHaveLength(2);
});

test('a claimed offer is not offered again, even if the wallet cannot be loaded after the claim', async () => {
  expectError(/fetchTimeWalletList error/);
  await mountScreen(Wallet);
  const offers = () => screen.queryAllByText('分享领取').length;
  const before = offers();
  // The reload fails, so the offer can only disappear because the page itself removes it after the
  // claim.
  phone.serve('/timewallet/info', fail);
  await tap('分享领取');
  expect([tips(), offers()]).toEqual([['兑换时长成功'], before - 1]);
});

test.each([
  ['"0"', () => ({ share_to_mivo_friend: '0' }), 1],
  ['"2"', () => ({ share_to_mivo_friend: '2' }), 0],
  ['missing', () => ({}), 0],
  ['failing', () => Promise.reject(new Error('no')), 1],
])(
  'with the switch %s the share has its scene; called off, it exchanges nothing',
  async (_, features, scene) => {
    phone.answer('getFeatures', features);
    phone.answer('shareMivoWebpage', () => false);
    await mountScreen(Wallet);
    await tap('分享领取');
    expect(phone.calls('shareMivoWebpage')[0].params).toMatchObject({
      scene,
      webpageUrl: 'https://www.orvia.example/page/welfare?source=exchange&shareUserVid=1001',
    });
    expect([requestsTo('/timewallet/exchange'), tips()]).toEqual([[], []]);
  },
);

test('an answer without offers is an empty page, unless a usable one is stored; minutes are rounded down', async () => {
  phone.serve('/timewallet/info', () => ({ totalListenSeconds: 9, items: [] }));
  await mountScreen(Wallet);
  expect(screen.getByText('暂无内容')).toBeTruthy();
  await screen.unmountAsync();
  // The server still answers without offers, so what the second mount shows must come from this
  // record. Its 3599 seconds are one short of an hour and appear as 59 minutes.
  phone.storage.set('RN_TimeWallet', {
    totalListenSeconds: 3599,
    weeklyListenSeconds: 59,
    items: [{ needSeconds: 59 }],
  });
  await mountScreen(Wallet);
  expect(['0 时 59 分', '每周换免费时长', '还差1分钟'].filter((text) => !screen.queryByText(text))).toEqual(
    [],
  );
});

test('an answer from before an exchange is not stored over the newer one', async () => {
  await mountScreen(Wallet);
  await screen.unmountAsync();
  // The first mount has stored a wallet, so the second can show offers while its own answer is
  // held. That answer is released after the exchange and is outdated by then.
  const release = holdBack('/timewallet/info', () => requestsTo('/timewallet/exchange').length === 0);
  await mountScreen(Wallet);
  phone.useUpFreeTime();
  await tap('分享领取', 1);
  const newest = phone.storage.get('RN_TimeWallet');
  await release();
  expect(phone.storage.get('RN_TimeWallet')).toEqual(newest);
});

test.each([
  [new Date(2025, 0, 1, 3), 0, '今天'],
  [new Date(2024, 11, 31, 23), 1, '昨天'],
  [new Date(2024, 11, 31, 23), 2, '2024/12/31'],
  [new Date(2025, 0, 1, 3), 2, '1/1'],
])('on New Year, %s as day %i of the journal is "%s"', (day, index, title) => {
  expect(dayTitle(String(day.getTime() / 1000), index, new Date(2025, 0, 1, 12))).toBe(title);
});

test('the journal gives each amount in minutes and seconds', async () => {
  // 90 and 60 are above 50 and count as gains. Parts that are zero are left out, so an amount of 0
  // leaves just the sign.
  const items = [90, 60, 45, 0].map((seconds) => ({ seconds, isIncre: seconds > 50 }));
  phone.serve('/timewallet/get', () => ({ journals: [{ items }] }));
  await mountScreen(Journal);
  const entries = screen.getAllByTestId('ViewID_JournalEntry');
  for (const [index, text] of ['+1分钟30秒', '+1分钟', '-45秒', '-'].entries()) {
    expect(entries[index]).toHaveTextContent(text);
  }
  expect(screen.getByText('无标题')).toBeTruthy();
});

test('a stored record that crashes the screen is replaced by the next answer', async () => {
  expectError(/Objects are not valid as a React child/);
  const broken = { journals: [{ items: [{ message: [[{}]] }] }] };
  phone.storage.set('RN_TimeWalletList', broken);
  // Holding the answer back makes sure that the stored record is what gets drawn first. React
  // cannot render the plain object in its message. If the record stayed in the storage, the next
  // visit would crash as well.
  const release = holdBack('/timewallet/get');
  await mountScreen(Journal);
  expect(screen.getByText('系统出错，请重试')).toBeTruthy();
  await release();
  expect(phone.storage.get('RN_TimeWalletList')).not.toEqual(broken);
});
