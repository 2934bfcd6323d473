/*
 * Plays through the discover screen as a user would, from its tabs and ranking chips to the lists
 * and cards that open further screens. A step acts with mouse, finger or wheel, then polls until
 * the page has settled, and only then compares positions, requests, links or the names of what
 * rendered. `phone` and `orviaGlass` are globals inside the page, so they are reached through
 * `page.evaluate`. Network state and served answers outlast a single step, so a step that changes
 * them for a while also sets them back before later steps need them.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { byFinger, byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import {
  leave,
  links,
  repeatUntil,
  requestsTo,
  screenOf,
  scrollToMiddle,
  text,
  topOf,
  untilIdle,
  wheel,
} from './steps';

const home = '?os=ios';
const tab = (page: Page, title: string) =>
  page.getByTestId('ViewID_SegmentedControlItem').filter({ hasText: title });
/**
 * The dot is recognised only by its width: a direct child of the tab exactly 5 pixels wide. If its
 * size changes, the check for `true` below fails first.
 */
const hasDot = (page: Page, title: string) =>
  tab(page, title).evaluate(({ children }) => [...children].some(({ clientWidth }) => clientWidth === 5));
const pageOf = (page: Page, title: string) => page.getByTestId(`page ${title}`);
const topics = (page: Page) => page.getByTestId('ViewID_DiscoverTopicCard');

/** The hints in the search field. They change every five seconds, regardless of the journey. */
const hints = (page: Page) =>
  page.evaluate(() => {
    // Asks the page's own server for the tips, so the words need no copy here. Only the first
    // result group is read.
    const answer = orviaGlass?.server.answer({ path: '/store/searchtips', viewer: 1001 });
    return (answer as { results: { tips: { word: string }[] }[] }).results[0].tips.map(({ word }) => word);
  });

/**
 * Resolves only when the tab shows `sign` and has stopped sliding, so that a following tap or
 * wheel does not hit a moving page.
 */
async function openTab(page: Page, title: string, sign: string): Promise<void> {
  await tab(page, title).click();
  await text(pageOf(page, title), sign).first().waitFor();
  // A page without a box yields `undefined`, which is not 0, so polling goes on until its left
  // edge is exactly at the screen's edge.
  await repeatUntil(page, async () => (await pageOf(page, title).boundingBox())?.x === 0);
}

journey(
  'tabs change by tap and swipe, keep their place, and lose their dot for good',
  home,
  async ({ page }) => {
    await watchRedraws(page);
    await text(page, '睡前半小时').first().waitFor();
    await untilIdle(page);
    expect(await hasDot(page, '专题')).toBe(true);
    // Neighbouring tabs must not load before they are visited. Both request lists are joined so
    // that a failure prints the stray requests.
    expect([
      ...(await requestsTo(page, '/topic/tab')),
      ...(await requestsTo(page, '/store/toplist')),
    ]).toEqual([]);

    // The cards render once more when the feed starts to send reports, shortly after it is shown.
    await page.waitForFunction(() => JSON.stringify(phone.calls()).includes('ov_explore_recommend'));

    // The line under the title moves with the pointer, and nothing else renders.
    const bar = tab(page, '推荐').locator('xpath=../*[last()]');
    const barLeft = async () => (await bar.boundingBox())?.x ?? 0;
    const before = await barLeft();
    // The first 20 pixels of the drag stay outside the measurement, so whatever renders when the
    // drag begins is not counted. The next 260 pixels are measured with the button still down.
    await page.mouse.move(340, 420);
    await page.mouse.down();
    await page.mouse.move(320, 420, { steps: 3 });
    const drawn = await redraws(page, async () => {
      await page.mouse.move(60, 420, { steps: 6 });
      // Waiting inside the measured action keeps `redraws` listening until the line has really
      // moved by more than 10 pixels.
      await repeatUntil(page, async () => (await barLeft()) > before + 10);
    });
    // Names that may render during the drag: the tab titles, and the hints, because their timer
    // can fire at any moment.
    const header = ['推荐', '专题', '分类', '排行榜', '新上架', ...(await hints(page))];
    expect(drawn.filter((name) => !header.includes(name))).toEqual([]);
    // The release completes the swipe. Only then is the topic page visited and its dot gone.
    await page.mouse.up();
    await topics(page).first().waitFor();
    expect(await hasDot(page, '专题')).toBe(false);

    await untilIdle(page);
    const first = text(pageOf(page, '专题'), '# 下雨天，把窗开一条缝');
    // Near the end of the list the next page loads, and its rows render.
    await wheel(page, 60, 190, 400);
    // Scrolls back to the start, so `top` is the card's position at offset 0 and the rows of the
    // next page have already rendered before the measurement.
    await wheel(page, -60, 190, 400);
    const top = await topOf(first);
    const scrolled = await redraws(page, async () => {
      await wheel(page, 60, 190, 400);
      // A wheel step of 60 must move the card by exactly 60, which proves that the scroll took
      // place while renders were recorded.
      await repeatUntil(page, async () => (await topOf(first)) === top - 60);
    });
    expect(scrolled).not.toContain('ViewID_DiscoverTopicCard');
    // Visits another tab and returns. The card must still be 60 pixels above its starting
    // position.
    await openTab(page, '分类', '会员精选');
    await openTab(page, '专题', '# 下雨天，把窗开一条缝');
    expect(await topOf(first)).toBe(top - 60);
    // A tap on the button of the current section scrolls the list back to its start.
    await page.getByRole('button', { name: '发现' }).click();
    await repeatUntil(page, async () => (await topOf(first)) === top);

    // The dot must stay away after a reload too, so its state cannot live in the page's memory
    // alone.
    await page.reload();
    await text(page, '睡前半小时').first().waitFor();
    await untilIdle(page);
    expect(await hasDot(page, '专题')).toBe(false);
    await page.evaluate(() => phone.device({ recommend: 'off' }));
    await tab(page, '热门').waitFor();
  },
);

journey('chips change the ranking, and rows and tiles lead on', home, async ({ page }) => {
  await openTab(page, '排行榜', '热听榜');
  const ranks = pageOf(page, '排行榜');
  await text(ranks, '恐龙不上幼儿园').waitFor();
  // On a slow network the answers to the earlier chips can still be under way when the next chip
  // is tapped. The last chip must win.
  await page.evaluate(() => phone.device({ network: 'slow' }));
  for (const chip of ['飙升榜', '更新榜', '悬疑']) {
    await text(ranks, chip).first().click();
  }
  // Both titles may be present, and `waitFor` rejects a locator with several matches, hence
  // `first`.
  await text(ranks, '岛上无人应答').or(text(ranks, '雾港来信')).first().waitFor();
  await untilIdle(page);
  // Checked after the page is idle, so a late answer to an earlier request would have had its
  // chance to bring the old row back.
  expect(await text(ranks, '恐龙不上幼儿园').count()).toBe(0);
  await page.evaluate(() => phone.device({ network: 'good' }));
  await text(ranks, '热听榜').click();
  await repeatUntil(
    page,
    async () => (await requestsTo(page, '/store/toplist')).some(({ maxIdx }) => maxIdx === 40),
    () => wheel(page, 2000),
  );
  await page.getByRole('button', { name: '发现' }).click();
  await text(ranks, '恐龙不上幼儿园').click();
  await repeatUntil(page, async () => (await links(page)).length === 1);
  // The row may open any screen whose name starts with RN, so only the list underneath is
  // excluded.
  await leave(page, page.locator('[data-screen^="RN"]:not([data-screen="RNStoreList"])'));

  await openTab(page, '分类', '会员精选');
  await page.getByRole('button', { name: '会员精选' }).click();
  await leave(page, screenOf(page, 'RNStoreTopListV2'));
  expect((await links(page)).at(-1)).toBe(
    'orvia://storeTopListV2?id=member&utm_source=category&hideNavigationBar=true',
  );
});

journey('a new hint and a further page render no existing card again', home, async ({ page }) => {
  // Installed before the tab opens, so that timers started from then on obey `runFor`.
  await page.clock.install();
  await watchRedraws(page);
  await openTab(page, '排行榜', '恐龙不上幼儿园');
  // 5400 milliseconds cover at least one full interval of the hints.
  const turned = await redraws(page, () => page.clock.runFor(5400));
  // Without this check, an empty list would satisfy the next one and prove nothing.
  expect(turned).not.toEqual([]);
  // Reads in reverse: each name that rendered must be among the hints, while not every hint has to
  // render.
  expect(await hints(page)).toEqual(expect.arrayContaining(turned));

  const paged = await redraws(page, () =>
    repeatUntil(
      page,
      async () => (await requestsTo(page, '/store/toplist')).some(({ maxIdx }) => maxIdx === 40),
      () => wheel(page, 700),
    ),
  );
  expect(paged).not.toEqual([]);
  expect(paged).not.toContain('恐龙不上幼儿园');
});

journey('topics page to their end, which stays clear of the mini player', home, async ({ page }) => {
  await tab(page, '专题').waitFor();
  // Starting a track and leaving the player brings up the mini player, which covers the lower end
  // of the list.
  await page.evaluate(() => phone.open('RNTrackPlayer', { albumId: 'a1', trackId: 't1008', autoPlay: 1 }));
  await leave(page, screenOf(page, 'RNTrackPlayer'));
  await openTab(page, '专题', '# 下雨天，把窗开一条缝');
  const last = topics(page).filter({ hasText: '四十岁的江湖' });
  await scrollToMiddle(page, last);
  const player = await topOf(page.locator('.mini'));
  // The card's top plus 218 must not pass the player's top. With the player at 700, the card has
  // to reach 482 or higher.
  await repeatUntil(
    page,
    async () => (await topOf(last)) + 218 <= player,
    () => wheel(page, 400),
  );
  // Exactly three requests in this order. A repeated page or a request after the end would make
  // the list differ.
  expect((await requestsTo(page, '/topic/tab')).map(({ sessionId }) => sessionId)).toEqual([
    undefined,
    '5',
    '10',
  ]);
  await last.click();
  await screenOf(page, 'RNStoreTopicList').getByText('刀慢了，酒还热着。').first().waitFor();
});

journey(
  'cards of the first page lead to the weekly selection, the ranking screen and the store list',
  home,
  async ({ page }) => {
    await scrollToMiddle(page, text(page, '#本周精选'));
    await text(page, '#本周精选').click();
    const weekly = page.getByTestId('ViewID_WeeklyCard').first();
    await weekly.getByText('后座的人以为隔音很好', { exact: false }).waitFor();
    await weekly.click();
    // The player lies over the weekly selection, so it has to be left first.
    await leave(page, screenOf(page, 'RNTrackPlayer'));
    await leave(page, screenOf(page, 'RNWeeklyCollection'));

    await scrollToMiddle(page, text(page, '大家都在听'));
    await text(page, '大家都在听').first().click();
    const ranking = screenOf(page, 'RNRankingCategory');
    const cards = ranking.getByTestId('ViewID_RankingCategoryItem');
    await cards.first().waitFor();
    await untilIdle(page);
    const titleTop = await topOf(text(ranking, '热听榜'));
    // `count` returns 0 until rank 200 is mounted, and 0 keeps the wheel turning.
    await repeatUntil(
      page,
      () => text(cards, '200').count(),
      () => wheel(page, 3000),
    );
    expect(await topOf(text(ranking, '热听榜'))).toBeLessThan(titleTop - 30);
    // With rank 200 on show, at most 40 cards may be mounted, so the list must drop those far
    // away.
    expect(await cards.count()).toBeLessThanOrEqual(40);
    await cards.filter({ has: text(page, '200') }).click();
    await leave(page, screenOf(page, 'RNTrackPlayer'));
    await leave(page, ranking);

    await scrollToMiddle(page, text(page, '编辑每天换一批'));
    await text(page, '编辑每天换一批').click();
    await screenOf(page, 'RNStoreSimpleList').getByTestId('section s1').waitFor();
  },
);

const swipedRanks = (page: Page) => page.getByTestId('ViewID_SwipeSection');
/**
 * Rounded because `scrollLeft` can be fractional, while the callers compare with whole pixels.
 */
const offsetOf = (page: Page) => swipedRanks(page).evaluate(({ scrollLeft }) => Math.round(scrollLeft));

// `as const` keeps each pair a tuple. Otherwise `drag` would have the type of a string or a
// function and could not be called.
for (const [how, drag] of [
  ['mouse', byMouse],
  ['finger', byFinger],
] as const) {
  journey(
    `ranks snap page by page by ${how}, and a pull past the last opens their list`,
    '?screen=RNStoreCategoryList',
    async ({ page }) => {
      await swipedRanks(page).waitFor();
      await untilIdle(page);
      await drag(page, [330, 330], [80, 330]);
      // The drag covers 250 pixels but the list rests at 335, so it has snapped to a page.
      await repeatUntil(page, async () => (await offsetOf(page)) === 335);
      const end = await swipedRanks(page).evaluate((list) => list.scrollWidth - list.clientWidth);
      // The browser limits 9999 to the largest possible offset, which is `end`. The assignment is
      // repeated until the list stays there.
      await repeatUntil(
        page,
        async () => (await offsetOf(page)) === end,
        () => swipedRanks(page).evaluate((list) => Object.assign(list, { scrollLeft: 9999 }).scrollLeft),
      );
      // At the end, a pull of 40 pixels must open nothing, while the pull of 300 below opens the
      // list.
      await drag(page, [330, 330], [290, 330]);
      await untilIdle(page);
      expect(await links(page)).toEqual([]);
      await drag(page, [340, 330], [40, 330]);
      await leave(page, screenOf(page, 'RNStoreTopList'));
      expect(await links(page)).toEqual(['orvia://storeTopList?id=s18&utm_source=s18']);

      expect(await text(page, '神话').count()).toBe(0);
      await page.getByRole('button', { name: '查看全部 12 个分类' }).click();
      await text(page, '神话').waitFor();
    },
    { hasTouch: how === 'finger' },
  );
}

/**
 * Each row holds the screen, its props, the server path to replace, a text of its normal content
 * and its text for an empty answer.
 */
const screens = [
  ['RNStoreList', {}, '/explore/tablist', '排行榜', '暂无数据，请检查网络'],
  ['RNRankingCategory', { id: 's18' }, '/store/toplist', '恐龙不上幼儿园', '暂无内容'],
  ['RNWeeklyCollection', { id: 'weekly' }, '/store/toplist', '编辑精选 · 每周三更新', '暂无内容'],
  ['RNClassificationHomePage', {}, '/store/categoryList', '小说与名著', '暂无内容'],
  ['RNStoreCategoryList', {}, '/store/categoryList', '热听榜', '暂无内容'],
  ['RNStoreCategoryDetail', { categoryId: '悬疑' }, '/store/categoryDetail', '最多人听', '暂无内容'],
  ['RNStoreSimpleList', {}, '/store/list', '今日挑选', '暂无内容'],
  ['RNStoreLiteList', { id: 'podcast' }, '/store/litelist', '这周都在听', '暂无内容'],
  ['RNSampleStoreHome', { feed: 1 }, '/explore', '猜你喜欢', '暂无推荐内容'],
] as const;

journey(
  'each screen shows an empty response, a missing network, or its stored data',
  '?empty=1',
  async ({ page }) => {
    await page.waitForFunction(() => globalThis.phone);
    for (const [name, props, path, content, emptyText] of screens) {
      const screen = screenOf(page, name);
      const retry = text(screen, '加载失败 · 重试');
      // Opens the screen, runs `look`, and waits until the closed screen has left the page, so
      // that the next visit cannot match the old one.
      const visit = async (look: () => Promise<unknown>) => {
        const id = await page.evaluate(([moduleName, given]) => phone.open(moduleName, given), [
          name,
          props,
        ] as const);
        await look();
        await untilIdle(page);
        await page.evaluate((rnAppId) => phone.close(rnAppId), id);
        await screen.waitFor({ state: 'detached' });
      };
      // Some rows share a path, so the calls are cleared for each. Otherwise the count below would
      // include requests of the previous screen.
      await page.evaluate((served) => {
        phone.reset();
        phone.clearCalls();
        phone.serve(served, () => ({}));
      }, path);
      await visit(() => text(screen, emptyText).waitFor());
      // The name is part of the comparison only so that a failure tells which screen it was. An
      // empty answer must not be requested again.
      expect([name, (await requestsTo(page, path)).length]).toEqual([name, 1]);

      // `null` withdraws the empty answer, so the retry below receives the server's normal
      // content.
      await page.evaluate((served) => {
        phone.serve(served, null);
        phone.device({ network: 'none' });
      }, path);
      await visit(async () => {
        await retry.waitFor();
        await page.evaluate(() => phone.device({ network: 'good' }));
        await retry.click();
        await text(screen, content).waitFor();
      });

      // The visit before has loaded the content, so now it must appear without a network. The
      // weekly selection is the exception and offers a retry.
      await page.evaluate(() => phone.device({ network: 'none' }));
      await visit(async () => {
        await untilIdle(page);
        await (name === 'RNWeeklyCollection' ? retry : text(screen, content)).waitFor();
      });
      await page.evaluate(() => phone.device({ network: 'good' }));
    }
  },
);
