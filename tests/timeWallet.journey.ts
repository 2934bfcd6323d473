/*
 * Follows the free listening time through the wallet, bonus and history pages. The first journey
 * earns it step by step, so each expected total builds on the claims before it: 90 minutes, 120
 * after the advertisement, 150 after one share and 180 after another. The second checks what
 * guests and members see instead.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { goBack, openScreen, requestsTo, screenOf, shown, untilIdle } from './steps';

/**
 * Pages below the top one can hold the same label, so only visible ones count.
 */
const circle = (page: Page, minutes: number) =>
  page.getByLabel(`剩余 ${minutes} 分钟`).filter({ visible: true });
const claimed = (page: Page, moduleName: string) => screenOf(page, moduleName).getByText('已领取');
const confirmShare = (page: Page) =>
  page.locator('dialog').getByRole('button', { name: '分享', exact: true }).click();

journey('a listener earns free time in three ways, and every page tells of it', '?', async ({ page }) => {
  await page.locator('nav.tabs').getByRole('button', { name: '我的' }).click();
  await shown(page, '邀请好友一起听').click();
  await circle(page, 90).waitFor();
  await untilIdle(page);

  await shown(page, '领取').click();
  await shown(page, '看广告领取').click();
  await shown(page, '看完广告').click();
  await circle(page, 120).waitFor();
  await claimed(page, 'RNMemberBonusShareToGet').waitFor();
  await untilIdle(page);

  await shown(page, '领取').click();
  await shown(page, '收听满 3 小时奖励').waitFor();
  await shown(page, '分享领取').click();
  await shown(page, '分享给朋友').click();
  await confirmShare(page);
  await shown(page, '好友点击你分享的链接后即可获得奖励').waitFor();
  await shown(page, '今日已获得150分钟 · 未开始收听').waitFor();
  // One claim is from the advertisement, the other from the share. The wallet later waits for a
  // third, at index 2.
  expect(await claimed(page, 'RNMemberBonusShareToGet').count()).toBe(2);
  await goBack(page);

  await shown(page, '免费时长').click();
  await shown(page, '分享领取').click();
  await confirmShare(page);
  await claimed(page, 'RNTimeWallet').nth(2).waitFor();
  await circle(page, 180).waitFor();

  await page.reload();
  await openScreen(page, 'RNPlayHistory');
  await shown(page, '今日已获得180分钟 · 未开始收听').waitFor();
  // The player counts in seconds: 180 minutes are 10800. The reload before it shows that the time
  // outlasts the page.
  expect(await page.evaluate(() => orviaGlass?.player.status().remainSeconds)).toBe(180 * 60);
  await page.evaluate(() => phone.useUpFreeTime());
  await shown(page, '今日免费时长已用完').waitFor();
  await circle(page, 0).waitFor();

  await shown(page, '时间钱包').click();
  await shown(page, '今天').waitFor();
  expect(await page.getByText(/^收听满 \d 小时奖励$/).count()).toBe(3);
  // The wheel acts on what is under the pointer, so it is placed over the list first.
  await page.mouse.move(187, 520);
  // Scrolls until a request carries a truthy `maxIdx`, which the first load alone doesn't satisfy.
  while (!(await requestsTo(page, '/timewallet/get')).some(({ maxIdx }) => maxIdx)) {
    await page.mouse.wheel(0, 600);
    await untilIdle(page);
  }
});

journey(
  'a guest is asked to log in, and a member needs no free time',
  '?account=guest&os=android&theme=dark&empty=1',
  async ({ page }) => {
    // Takes a tap that is already under way, declines the login and waits for the dialog to go, so
    // that it can't cover the next tap.
    const meetsLogin = async (tap: Promise<void>) => {
      await tap;
      await shown(page, '暂不登录').click();
      await page.locator('dialog').waitFor({ state: 'detached' });
    };
    // An hour of listening earns the first offer.
    await page.evaluate(() => orviaGlass?.server.world.spendTime(1000, { heard: 3600, used: 0 }));
    await openScreen(page, 'RNMemberBonusShareToGet');
    await shown(page, '登录可获得90分钟').waitFor();
    await meetsLogin(shown(page, '领取').click());
    await openScreen(page, 'RNTimeWallet');
    await shown(page, '每天均可获得 10 分钟免费时长').waitFor();
    await meetsLogin(shown(page, '分享领取').click());
    await openScreen(page, 'RNMyListenInfoList');
    await meetsLogin(screenOf(page, 'RNMyListenInfoList').getByLabel('分享').click());
    await openScreen(page, 'RNProfileList', { userVid: '1041' });
    await meetsLogin(shown(page, '关 注').click());
    await meetsLogin(shown(page, '私信').click());

    // The account changes in the running page, and each screen opened afterwards must show the
    // member's text.
    await page.evaluate(() => phone.device({ account: 'member' }));
    for (const moduleName of ['RNMemberBonusShareToGet', 'RNTimeWallet', 'RNPlayHistory']) {
      await openScreen(page, moduleName);
      await shown(screenOf(page, moduleName), '你是会员 · 拥有无限时长').waitFor();
    }
  },
);
