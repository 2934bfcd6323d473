import { Platform } from 'react-native';
import {
  act,
  emit,
  fail,
  hostViews,
  mountScreen,
  pass,
  RN_APP_ID,
  requestsTo,
  screen,
  screenEvents,
  tap,
  tapTwice,
  tips,
} from 'tests/screenTest';
import { ComponentContainer } from './index';
import { shareDataOf } from './utils';

const EXCHANGE = '/timewallet/exchange';
const reward = { subevent: 'AdOnReward' as const, scene: 'Scene_TimeExchange' };

afterEach(() => {
  jest.restoreAllMocks();
});

test('only claimable offers are prepared, at the load and at every exposure but the first', async () => {
  phone.device({ account: 'podcaster' });
  await mountScreen(ComponentContainer);
  await emit({ subevent: 'ExposedPage', isExposed: true });
  expect(requestsTo(EXCHANGE).map(({ idx }) => idx)).toEqual([1]);
  await emit({ subevent: 'ExposedPage', isExposed: true });
  expect(requestsTo(EXCHANGE)).toHaveLength(2);
  expect(['已领取', '领取', '还差79分钟'].filter((text) => !screen.queryByText(text))).toEqual([]);
});

test("an offer whose gift could not be prepared never shares or redeems another's", async () => {
  phone.serve(EXCHANGE, ({ idx }, own) => (idx === 0 ? own() : { succ: 0 }));
  await mountScreen(ComponentContainer);
  await tap('领取', 0);
  await tap('领取', 1);
  await tap('分享领取');
  await emit(reward);
  expect(tips()).toEqual(['领取失败，请稍后重试', '分享数据错误', '兑换失败，请检查网络是否正常']);
  expect(requestsTo('/gift/get')).toEqual([]);
});

test('an advertisement alone adds no time, and neither does a refused gift', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  phone.answer('preloadAd', () => false);
  phone.serve('/gift/get', () => ({ succ: 0 }));
  await mountScreen(ComponentContainer);
  await tap('领取');
  await tap('看广告领取');
  await tap('看广告领取');
  expect(phone.calls('showAd')).toHaveLength(0);
  await pass(2000);
  expect(phone.calls('showAd')).toHaveLength(1);
  await emit({ ...reward, scene: 'other' });
  await emit({ ...reward, rnAppId: 8 });
  expect(requestsTo('/gift/get')).toEqual([]);
  await emit(reward);
  expect([tips(), screenEvents('SyncTimeWalletInfo')]).toEqual([['兑换时长失败'], []]);
  // The refused offer may have been claimed before.
  expect(requestsTo('/timewallet/info')).toHaveLength(2);
});

test('on Android, each offer waits until its own advertisement has loaded', async () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  await mountScreen(ComponentContainer);
  await tap('领取', 0);
  await tap('看广告领取');
  expect(phone.calls('showAd')).toHaveLength(1);
  // The host reports that the sheet has closed.
  await act(() => hostViews(({ animateHide }) => animateHide)[0].props.onRequestClose());
  phone.answer('preloadAd', () => new Promise(() => {}));
  await tap('领取', 1);
  await tap('看广告领取');
  expect(phone.calls('showAd')).toHaveLength(1);
  await pass(2000);
  expect(phone.calls('showAd')).toHaveLength(2);
});

test('two quick taps show one advertisement, and a reward that the host reports twice adds its time once', async () => {
  phone.serve('/gift/get', () => ({ succ: 1 }));
  await mountScreen(ComponentContainer);
  await tap('领取');
  await tapTwice('看广告领取');
  expect(phone.calls('showAd')).toHaveLength(1);
  await act(() => {
    phone.emit({ ...reward, rnAppId: RN_APP_ID });
    phone.emit({ ...reward, rnAppId: RN_APP_ID });
  });
  await emit(reward);
  expect([requestsTo('/gift/get').length, tips()]).toEqual([1, ['兑换时长成功']]);
});

test('a claimed offer is not offered again, even if the wallet cannot be loaded after the claim', async () => {
  await mountScreen(ComponentContainer);
  const offers = () => screen.queryAllByText('领取').length;
  const before = offers();
  await tap('领取');
  phone.serve('/timewallet/info', fail);
  await emit(reward);
  expect([tips(), offers()]).toEqual([['兑换时长成功'], before - 1]);
});

test('a stored wallet stays when the server fails, and its gifts are prepared once', async () => {
  phone.storage.set('RN_TimeWallet', { freeMember: {}, items: [{ itemIdx: 0, needSeconds: 0 }] });
  phone.serve('/timewallet/info', () => Promise.reject(new Error('down')));
  await mountScreen(ComponentContainer);
  await emit({ subevent: 'ExposedPage', isExposed: true });
  await emit({ subevent: 'ExposedPage', isExposed: true });
  expect(screen.getByText('新人专享')).toBeTruthy();
  expect([requestsTo('/timewallet/info').length, requestsTo(EXCHANGE).length]).toEqual([2, 1]);
});

test('the shared address encodes its ids', () => {
  const albumInfo = {
    albumId: 'a&1',
    name: '雾港',
    themeTag: '悬疑',
    bookAuthor: '沈听澜',
    intro: '海雾封港',
  };
  expect(shareDataOf({ giftId: 'g=1', shareInfo: { albumInfo } }, 7)).toMatchObject({
    title: '悬疑《雾港》',
    abstract: '原著: 沈听澜。海雾封港',
    webpageUrl: expect.stringMatching(
      /index\?senderVid=7&source=timeWalletExchange&albumId=a%261&giftId=g%3D1$/,
    ),
  });
});
