/*
 * Follows people's profiles from the player to their timelines and podcasts, and checks that
 * actions in one place show in another. Some journeys act, reload and look again, to tell saved
 * state from the state on the screen. The last one takes a row of screens through the same cycle:
 * a failed first load, a retry, and a second opening from storage.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import {
  boxOf,
  goBack,
  openScreen,
  press,
  requestsTo,
  screenOf,
  scrollTo,
  shown,
  untilIdle,
  write,
} from './steps';

const PLAYER = '?screen=RNTrackPlayer&props={"albumId":"a1","trackId":"t1008"}';
const CARD = 'ViewID_ProfileTimelineCard';

/**
 * Matches by prefix, because a card's id ends with its album, as in `_a8`.
 */
const cards = (page: Page) => page.getByTestId(new RegExp(`^${CARD}`));

/**
 * Waits for idle first, so that a follow just made is included. `parseInt` reads the number at the
 * start of the button's text, and the filter passes over profiles hidden under another page.
 */
async function followers(page: Page): Promise<number> {
  await untilIdle(page);
  const count = page.getByRole('button', { name: /关注[他她]的$/ }).filter({ visible: true });
  return Number.parseInt(await count.first().innerText(), 10);
}

journey("a reviewer's name leads to their profile, their timeline and a follow", PLAYER, async ({ page }) => {
  await watchRedraws(page);
  await press(page, '打分');
  await shown(page, '通勤两小时').click();
  await shown(page, 'TA的动态').waitFor();
  const before = await followers(page);
  await shown(page, '关 注').click();
  await page.getByText(/^(已关注|互相关注)$/).waitFor();
  expect(await followers(page)).toBe(before + 1);

  await page.reload();
  await openScreen(page, 'RNProfileList', { userVid: '1058' });
  expect(await followers(page)).toBe(before + 1);
  // The follow has survived the reload, so the same button now leads to taking it back, and the
  // count must return to `before`.
  await page.getByText(/^(已关注|互相关注)$/).click();
  await shown(page, '取消关注').click();
  await shown(page, '关 注').waitFor();
  expect(await followers(page)).toBe(before);

  await cards(page).nth(9).waitFor({ state: 'attached' });
  // Remembers the texts of the first page. Scrolling on to the twelfth card must draw new texts of
  // this kind but none of these.
  const firstPage = await page.getByText(/^在听《/).allTextContents();
  const drawn = await redraws(page, () => scrollTo(page, cards(page).nth(11)));
  expect(drawn.filter((name) => firstPage.includes(name))).toEqual([]);
  expect(drawn.some((name) => name.startsWith('在听《'))).toBe(true);
  const longName = '春'.repeat(40);
  // A name of 40 characters is too long for the bar. Its left edge must still not reach over the
  // back button.
  await page.evaluate((name) => phone.entities.put('user', [{ vid: 1058, name }]), longName);
  const nameInBar = shown(page, '个人主页').locator('xpath=preceding-sibling::*');
  await nameInBar.filter({ hasText: longName }).waitFor();
  const back = await boxOf(page.getByLabel('返回').filter({ visible: true }).last());
  expect(await boxOf(nameInBar).then(({ x }) => x)).toBeGreaterThanOrEqual(back.x + back.width);
  // Compares the whole list, so there must be exactly two requests: one from the start with
  // `lastRank` 0, and one that goes on from a later rank.
  expect((await requestsTo(page, '/review/albumunion')).map(({ lastRank }) => lastRank === '0')).toEqual([
    true,
    false,
  ]);
});

journey(
  "a podcaster's profile leads to all podcasts and to a whole timeline",
  '?os=android&empty=1',
  async ({ page }) => {
    await watchRedraws(page);
    await openScreen(page, 'RNProfileList', { userVid: '1041' });
    await page.getByText(/^节目录制中 · \d+人围观$/).waitFor();
    await scrollTo(page, shown(page, '查看全部 · 6'));
    await shown(page, '查看全部 · 6').click();
    await shown(page, '6张专辑').waitFor();
    const all = screenOf(page, 'RNProfilePodcastDetailList');
    expect(await all.getByTestId('ViewID_ProfilePodcastItem').count()).toBe(6);
    await goBack(page);

    const seeAll = shown(page.getByTestId(`${CARD}_a8`), '查看全部');
    await scrollTo(page, seeAll);
    await seeAll.click();
    const timeline = screenOf(page, 'RNProfileTimelineDetail');
    await shown(timeline, '查看更多点赞动态').waitFor();
    await untilIdle(page);
    const drawn = await redraws(page, () => scrollTo(page, shown(timeline, '开始收听')));
    // The button at the end shows that redraws were recorded at all, which gives the check for the
    // older entry its meaning.
    expect(drawn).toContain('开始收听');
    expect(drawn).not.toContain('Vol.14 渡船工，干了三十年');
    expect(await requestsTo(page, '/review/list')).toHaveLength(2);
    expect(await timeline.getByTestId('ViewID_TimelineReviewItem').count()).toBeGreaterThan(14);
  },
);

journey(
  'what a listener does in the player stands on their profile, until it is deleted',
  PLAYER,
  async ({ page }) => {
    const rating = '后半段更好听。';
    await press(page, '点赞');
    await press(page, '评论');
    await shown(page, '发表评论…').click();
    await write(page, '这一站我坐过。');
    await untilIdle(page);
    await goBack(page);
    // The comment panel has to be gone before the next press, or it could still lie over the
    // player's buttons.
    await shown(page, '发表评论…').waitFor({ state: 'hidden' });
    await press(page, '打分');
    await press(page, '一般');
    await write(page, rating);
    await untilIdle(page);
    await shown(page, rating).waitFor();

    await openScreen(page, 'RNProfileList', { userVid: '1001' });
    const card = page.getByTestId(`${CARD}_a1`);
    // The like, the comment, the rating's text and its grade all have to be on the one card for
    // this album.
    for (const text of ['点赞', '这一站我坐过。', rating, '认为一般']) {
      await shown(card, text).waitFor();
    }
    await openScreen(page, 'RNProfileTimelineDetail', { userVid: '1001', albumId: 'a1' });
    const entry = screenOf(page, 'RNProfileTimelineDetail')
      .getByTestId('ViewID_TimelineReviewItem')
      .filter({ hasText: rating });
    await shown(entry, '删除').click();
    // The text with a space belongs to the confirmation, and the one without to the entry, so the
    // two clicks cannot be confused.
    await shown(page, '删 除').click();
    await page.getByText(rating).first().waitFor({ state: 'detached' });
    // Deleting the rating must leave the comment. The card lies under the detail screen, so it is
    // enough that it is attached.
    await card.getByText('这一站我坐过。').first().waitFor({ state: 'attached' });
  },
);

journey('the cards that the host embeds', '?screen=RNProfilePodcastList', async ({ page }) => {
  await shown(page, '我的音频号 · 2').click();
  await page.getByTestId('ViewID_ProfileCard').nth(1).waitFor();
  await shown(page, '+2').waitFor();

  await page.evaluate(() =>
    phone.serve('/mine', async (_, own) => {
      const mine = await own();
      // With one album left and a sum of 1000, the number is beyond three digits and must be shown
      // as 999+.
      return { ...mine, albumListInfo: mine.albumListInfo.slice(0, 1), albumListNewSum: 1000 };
    }),
  );
  await openScreen(page, 'RNProfilePodcastList');
  await shown(page, '999+').waitFor();
  await shown(page, '开麦录节目').waitFor();

  await openScreen(page, 'RNProfileCard', { albumId: 'a58' });
  await page.getByText(/^最近更新：/).waitFor();

  const actions = [{ actionId: 7, nameText: '邀请', data: { seat: 2 } }];
  await openScreen(page, 'RNPodcastFollowCard', { userVid: '1058', podcaster: '1', actions });
  await shown(page, '邀请').click();
  const events = await page.evaluate(() => phone.calls('onJSEvent'));
  // The host gets the action's id together with its `data`, unchanged, so it can tell which button
  // was pressed and for what.
  expect(events.at(-1)?.params).toMatchObject({ data: { actionId: 7, data: { seat: 2 } } });
  await shown(page, '关注音频号主播').click();
  await page.getByText(/^(已关注|互相关注)$/).waitFor();
  await shown(page, '通勤两小时').click();
  await screenOf(page, 'RNProfileList')
    .getByText(/^(已关注|互相关注)$/)
    .waitFor();
});

journey(
  'without a network a screen shows what it has stored, or offers to try again',
  '?empty=1',
  async ({ page, expectError }) => {
    expectError(/RN-TimeWallet =>/);
    const screens = [
      ['RNListenList', {}, '月球背面的电台'],
      ['RNPlayHistory', {}, '浏览记录'],
      ['RNMyListenInfoList', {}, '浏览记录'],
      ['RNMemberBonusShareToGet', {}, '今日免费时长'],
      ['RNTimeWallet', {}, '本周已收听'],
      ['RNTimeWalletDetail', {}, '昨天'],
      ['RNProfileList', { userVid: '1058' }, 'TA的动态'],
      ['RNProfileTimelineDetail', { userVid: '1041', albumId: 'a8' }, '查看更多点赞动态'],
    ] as const;
    const network = (state: 'good' | 'none') => page.evaluate((network) => phone.device({ network }), state);
    for (const [moduleName, props, text] of screens) {
      const screen = screenOf(page, moduleName);
      // Some of these screens share stored data.
      await page.evaluate(async () => {
        // The reset waits until the phone is ready, and it empties the storage so that the first
        // opening without a network has to fail.
        await phone.ready;
        phone.reset();
      });
      await network('none');
      const failed = await openScreen(page, moduleName, props);
      await shown(screen, '加载失败 · 重试').waitFor();
      await network('good');
      await shown(screen, '加载失败 · 重试').click();
      await shown(screen, text).waitFor();
      await untilIdle(page);
      // Closes the screen that was just filled, and waits until it is detached. Otherwise the text
      // found next could belong to the old screen and not to the one opened from storage.
      await page.evaluate((rnAppId) => phone.close(rnAppId), failed);
      await screen.waitFor({ state: 'detached' });

      await network('none');
      await openScreen(page, moduleName, props);
      await shown(screen, text).waitFor();
      // A stored screen must show neither an empty notice nor a retry beside its text.
      expect(await screen.getByText(/暂无|重试/).count()).toBe(0);
    }
    await network('good');
    await openScreen(page, 'RNProfileList', { userVid: '1051' });
    await shown(page, '用户已注销').waitFor();
  },
);
