/*
 * Plays through the free listening time as the wallet pages see it: requests and shared links go
 * through the host's dispatcher, and the results are compared with the wallet and the player. Each
 * test starts its own host with a clock that it moves by hand.
 */
import { steppedClock } from './clock';
import { Host } from './host';
import { headless } from './surface';

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

function start() {
  const clock = steppedClock();
  // Every question to the user is answered with share at once, so no call waits for a choice.
  const host = new Host({ clock, surface: { ...headless(), ask: async () => 'share' } });
  const call = (method: string, params: object): Promise<Answer> => host.dispatcher.call(method, params);
  return {
    host,
    clock,
    wallet: () => call('getCGI', { path: '/timewallet/info' }),
    post: (path: string, params: object) => call('postCGI', { path, params }),
    share: (webpageUrl: string) => call('shareMivoWebpage', { webpageUrl }),
  };
}

test('an exchange only prepares a gift; each of the three ways grants it once', async () => {
  const { host, wallet, post, share } = start();
  const claimed = async () => (await wallet()).items.map((item: Answer) => item.alreadyHas);
  const first = await post('/timewallet/exchange', { idx: 0 });
  const second = await post('/timewallet/exchange', { idx: 1 });
  // Asking again before the gift is taken returns the same gift, not another one.
  expect((await post('/timewallet/exchange', { idx: 0 })).giftId).toBe(first.giftId);
  expect(await claimed()).toEqual([false, false, false]);

  expect(await post('/gift/get', { giftId: first.giftId })).toMatchObject({ succ: 1 });
  expect(await post('/gift/get', { giftId: first.giftId })).toMatchObject({ succ: 0 });
  await share(`https://site/album-share/index?albumId=a1&giftId=${second.giftId}`);
  expect(await claimed()).toEqual([true, true, false]);
  // This link names no gift. The exchange after it is granted without a further step.
  await share('https://site/page/welfare?source=exchange');
  await post('/timewallet/exchange', { idx: 2 });
  expect(await claimed()).toEqual([true, true, true]);
  // Three gifts of 1800 seconds on top of 5400 make 10800. The refused second request for the
  // first gift added nothing.
  expect(host.player.status().remainSeconds).toBe(5400 + 3 * 1800);
});

test('the wallet shows what the player has used, and a guest gets no gifts', async () => {
  const { host, clock, wallet, post } = start();
  await host.player.play({ playListType: 'album', playListId: 'a1', albumId: 'a1', trackId: 't1001' });
  // The clock counts milliseconds, so this is 90 seconds of listening, and 5400 - 90 leaves 5310.
  clock.advance(90_000);
  host.player.pause();
  expect(await wallet()).toMatchObject({
    todayListenSeconds: 90,
    todayConsumeFreeTime: 90,
    remainSeconds: 5310,
  });
  host.changeDevice({ account: 'guest' });
  expect(await post('/timewallet/exchange', { idx: 0 })).toMatchObject({ succ: 0 });
});
