/*
 * Checks the rules of the weekly offers: state, texts, the local record of a claim, and which
 * exchange answers count as a success.
 */
import {
  hasOffers,
  isExchanged,
  missingTimeText,
  offerState,
  offerSubtitle,
  offersOf,
  offerTitle,
  withClaimed,
} from './offers';

// Any index other than 0 and 1 means 5 hours, and a missing `needSeconds` counts as reached. The
// title follows the listening time, not the claim, so the claimed offer with 61 seconds left still
// says `收听满`.
test.each([
  [{ itemIdx: 0, needSeconds: 59 }, 'pending', '收听满 1 小时', '可获得 30 分钟免费时长'],
  [{ itemIdx: 1, needSeconds: 0 }, 'claimable', '已收听 3 小时', '可领取 30 分钟免费时长'],
  [{ itemIdx: 7 }, 'claimable', '已收听 5 小时', '可领取 30 分钟免费时长'],
  [{ itemIdx: 2, needSeconds: 61, alreadyHas: 1 }, 'claimed', '收听满 5 小时', '免费时长已增加 30 分钟'],
  [{ itemIdx: 0, title: '听一会儿', subtitle: '送半小时' }, 'claimable', '听一会儿', '送半小时'],
])('the offer %j is %s', (item, state, title, subtitle) => {
  expect([offerState(item), offerTitle(item), offerSubtitle(item, '可领取')]).toEqual([
    state,
    title,
    subtitle,
  ]);
});

test('a claimed offer says so, whatever the server has written about it before', () => {
  const items = [{ itemIdx: 0, subtitle: '可领取半小时' }, { itemIdx: 1 }];
  // `offerSubtitle` is wrapped because `map` would otherwise pass the index as its verb.
  expect(offersOf(withClaimed({ items }, items[0])).map((item) => offerSubtitle(item))).toEqual([
    '免费时长已增加 30 分钟',
    '可获得 30 分钟免费时长',
  ]);
});

test('missing minutes are rounded up', () => {
  expect([59, 61].map((needSeconds) => missingTimeText({ needSeconds }))).toEqual(['还差1分钟', '还差2分钟']);
});

test('a wallet without offers is not usable', () => {
  expect([{ totalListenSeconds: 9, items: [] }, { items: [null] }, null].some(hasOffers)).toBe(false);
});

test.each([
  [{ succ: 1 }, true],
  [{ succ: true }, true],
  [{ giftId: 'g' }, true],
  [{ succ: 0, giftId: '' }, false],
  [{}, false],
  [null, false],
])('the exchange answer %j is a success: %s', (answer, counts) => {
  expect(isExchanged(answer)).toBe(counts);
});
