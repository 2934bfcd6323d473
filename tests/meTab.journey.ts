// The "我的" tab.

import type { Page } from 'playwright-core';
import { journey } from './journey';
import {
  button,
  choose,
  device,
  goBack,
  lastLink,
  openMeTab,
  reloadOffline,
  screenOf,
  untilIdle,
} from './steps';

/**
 * A string is matched as the whole test id, so `timeWallet` does not also find
 * `timeWallet_RedPoint`.
 */
const card = (page: Page, name: string) => page.getByTestId(`ViewID_MineItem_${name}`);
const header = (page: Page) => page.getByTestId('ViewID_MineHeader_Profile');

journey('every card of the me tab opens its page', '?screen=RNMine', async ({ page }) => {
  // `innerText` below reads the cards as they are at that moment, so the loaded profile is awaited
  // first.
  await header(page).getByText('林小满').waitFor();
  expect(await card(page, 'Podcast').innerText()).toMatch(/^我的音频号·2\s+\d+\s+睡前十分钟 · 小城旧事$/);
  await card(page, 'Member').getByText('15.00').waitFor();
  expect(await card(page, 'Follow').innerText()).toMatch(/已关注 \d+ 人 · \d+ 人关注我$/);
  // The point must be there before the cards are opened. Otherwise its absence at the end of the
  // journey would say nothing about the visit to the time wallet.
  await card(page, 'timeWallet_RedPoint').waitFor();

  const links = [];
  // Each entry holds what is tapped, the screen that must open and a text on it. The order is also
  // that of the expected links below.
  for (const [entry, screen, text] of [
    [card(page, 'Podcast'), 'RNMyPodcastDetailList', '小城旧事'],
    // Opens a page that the host draws itself.
    [card(page, 'Member')],
    [card(page, 'timeWallet'), 'RNTimeWallet', '分钟'],
    [card(page, 'memberBonusShareToGet'), 'RNMemberBonusShareToGet', '领取'],
    [card(page, 'playHistory'), 'RNPlayHistory', '基督山伯爵'],
    [card(page, 'Follow'), 'RNFollowerList', '青柠'],
    [header(page), 'RNProfileList', '林小满'],
  ] as const) {
    await entry.click();
    if (screen) {
      // The text only has to be in the page: "attached" also accepts a match that is not visible,
      // which the first of several may well be.
      await screenOf(page, screen).getByText(text).first().waitFor({ state: 'attached' });
    }
    await goBack(page);
    // One link is collected per tap, so a card that opened nothing would repeat the link before it
    // and fail the comparison.
    links.push(await lastLink(page));
  }
  expect(links).toEqual([
    'orvia://commonPage?bundleName=userProfile&moduleName=RNMyPodcastDetailList&userVid=1001&title=我的音频号',
    'orvia://member',
    'orvia://timeWallet',
    'orvia://memberBonusShareToGet',
    'orvia://playHistory',
    'orvia://friendList?tab=follower',
    'orvia://userProfile?userVid=1001',
  ]);
  expect(await card(page, 'timeWallet_RedPoint').count()).toBe(0);
});

journey(
  'a member sees the days left and the trial cards’ point once, and a second tap on the tab scrolls up',
  '?account=member',
  async ({ page }) => {
    await openMeTab(page);
    await page.getByText(/会员 · 剩余\s128\s天/).waitFor();
    await page.getByText('7天会员体验卡 · 3张').waitFor();
    await card(page, 'Member_RedPoint').waitFor();
    await page.getByText('续费').click();
    await goBack(page);
    await page.reload();
    await openMeTab(page);
    // This text shows that the member card has been filled after the reload. Only then does a
    // count of 0 mean that the point has been seen and stays away.
    await page.getByText('全部专辑随心听').waitFor();
    expect(await card(page, 'Member_RedPoint').count()).toBe(0);

    // The wheel acts on whatever lies under the mouse, so the mouse has to be over the list first.
    await page.mouse.move(160, 300);
    await page.mouse.wheel(0, 300);
    const list = await page.getByTestId('mineList').elementHandle();
    // The list must really have left its top, or the wait for 0 after the tap would succeed
    // without any scrolling.
    await page.waitForFunction((element) => (element?.scrollTop ?? 0) > 100, list);
    await button(page, '我的').click();
    await page.waitForFunction((element) => element?.scrollTop === 0, list);
  },
  { viewport: { width: 320, height: 568 } },
);

journey('a single podcast is recorded from its card', '?empty=1&os=android', async ({ page }) => {
  await untilIdle(page);
  await page.evaluate(async () => {
    phone.serve('/mine', async (_, own) => {
      const mine = await own();
      // Leaves a single album, so that the card offers recording directly, and sets 1200 new
      // listens or the like, which the card has to shorten to "999+".
      return { ...mine, albumListInfo: mine.albumListInfo.slice(0, 1), albumListNewSum: 1200 };
    });
    phone.serve('/room/album', () => ({ roomid: 'room-7' }));
    // Answers the navigation with nothing, so the journey stays on this screen while `lastLink`
    // can still read what was requested.
    phone.answer('navigateToURL', () => {});
    await phone.open('RNMine');
  });
  await page.getByText('999+').waitFor();
  await page.getByText('节目录制中').click();
  expect(await lastLink(page)).toBe('orvia://recorder?ps=1&roomId=room-7');
  // Tells the screen that the room has been left. The card then offers to start a recording, and
  // its link carries the album instead of the room.
  await page.evaluate(() => phone.emit({ subevent: 'NativeModelUpdate', type: 'room', action: 'exit' }));
  await page.getByText('开麦录节目').click();
  expect(await lastLink(page)).toBe('orvia://recorderOpen?albumId=a58');
  await page.getByText('我的音频号', { exact: true }).click();
  expect(await lastLink(page)).toBe('orvia://audioPlayer?albumId=a58&ps=1');
});

journey(
  'a guest is asked to log in, and then finds the listener’s tab',
  '?account=guest',
  async ({ page }) => {
    await openMeTab(page);
    await page.getByText('立即开通').waitFor();
    for (const guarded of [
      button(page, '消息'),
      ...['Follow', 'timeWallet', 'playHistory'].map((name) => card(page, name)),
    ]) {
      // Each of these entries must ask for a login first. Declining leads nowhere, which the empty
      // last link below confirms for all four together.
      await guarded.click();
      await choose(page, '暂不登录');
    }
    expect(await lastLink(page)).toBe('');
    // This card is open to guests: it leads on without asking for a login.
    await card(page, 'memberBonusShareToGet').click();
    await goBack(page);
    expect(await lastLink(page)).toBe('orvia://memberBonusShareToGet');

    await page.getByText('立即登录').click();
    await choose(page, '登录');
    await header(page).getByText('林小满').waitFor();
    await untilIdle(page);
    // Changes the account while the tab stays open. The header and the member card must follow
    // without a reload.
    await device(page, { account: 'newcomer' });
    await header(page).getByText('小陆刚到').waitFor();
    await page.getByText('立即开通').waitFor();
  },
);

journey(
  'without a network the me tab offers a retry, or shows what it has stored',
  '?screen=RNMine&network=none',
  async ({ page }) => {
    await page.getByText('加载失败 · 重试').waitFor();
    // The failed loading has to be over before the network returns, so that it is the tap on the
    // retry that brings the content.
    await untilIdle(page);
    await device(page, { network: 'good' });
    await page.getByText('加载失败 · 重试').click();
    await page.getByText('我的音频号·2').waitFor();
    await reloadOffline(page);
    // The same text must now come from what was stored by the successful retry, since the reload
    // had no network.
    await page.getByText('我的音频号·2').waitFor();
  },
);
