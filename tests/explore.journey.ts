/*
 * Exercises the two-column feed: scrolling in step, refreshing, playing cards, failures, and the
 * cost of a long list. The columns are separate scroll containers, so their offsets and heights
 * are read together and compared. Requests to the feed's path show whether a gesture has loaded
 * anything, and `redraws` with a controlled clock shows what renders or keeps running. Most steps
 * wait for the page to be idle first, because content still moves after a gesture ends.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { byFinger, byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import { goBack, openScreen, repeatUntil, requestsTo, screenOf, shown, text, tip, untilIdle } from './steps';

const FEED = '?screen=RNSampleExplore';

const column = (page: Page, side: 1 | 2) => page.getByTestId(`ViewID_WaterfallExploreColumn${side}`);
/**
 * Needs only `getByTestId`, so it accepts the whole page as well as a single column.
 */
const cards = (within: Pick<Page, 'getByTestId'>) => within.getByTestId('ViewID_WaterfallExploreListItem');
const asked = (page: Page) => requestsTo(page, '/waterfall/explore');
/**
 * A request for 16 cards is taken as a load from the start. A result of 2 therefore means the
 * first load and one refresh.
 */
const firstPages = async (page: Page) => (await asked(page)).filter(({ count }) => count === 16).length;

/** Measures the left and the right column in the same frame. */
const measure = (page: Page, name: 'scrollTop' | 'scrollHeight') =>
  page
    .getByTestId(/^ViewID_WaterfallExploreColumn/)
    .evaluateAll((lists, key) => lists.map((list) => list[key]), name);

/**
 * Returns the offset once two readings in a row agree: 120, 180, 180 gives 180. Starting at -1
 * forces at least two readings. Each one also demands equal columns, so a lag on the way fails
 * too.
 */
async function untilStill(page: Page): Promise<number> {
  for (let before = -1; ; await untilIdle(page)) {
    const [left, right] = await measure(page, 'scrollTop');
    expect(right).toBe(left);
    if (left === before) {
      return left;
    }
    before = left;
  }
}

for (const os of ['ios', 'android']) {
  journey(
    `on ${os} the columns move as one, refresh by a pull and end level`,
    `${FEED}&os=${os}`,
    async ({ page }) => {
      await shown(page, '#本周精选').waitFor();
      await untilIdle(page);
      // The first line of the card serves as its identity. After the pull another card must stand
      // in its place.
      const first = await cards(page).first().innerText();
      await byMouse(page, [90, 260], [90, 640]);
      await cards(page)
        .first()
        .filter({ hasNotText: first.split('\n')[0] })
        .waitFor();
      expect(await firstPages(page)).toBe(2);
      // The content moves back up after the spinner has disappeared.
      await repeatUntil(
        page,
        async () => ((await page.getByLabel('历史', { exact: true }).boundingBox())?.y ?? 0) < 110,
      );

      const entry = async () => (await column(page, 2).getByText('女生小说').boundingBox())?.x ?? 0;
      const entryBefore = await entry();
      await byMouse(page, [320, 130], [140, 130]);
      // The drag is 180 pixels long, so the row of buttons must follow it by more than 150.
      await repeatUntil(page, async () => (await entry()) < entryBefore - 150);
      // The buttons are drawn in both columns and must look like one row, so the copies have to
      // share the same horizontal position after the swipe.
      const halves = await page
        .getByText('女生小说')
        .evaluateAll((all) => all.map((one) => one.getBoundingClientRect().x));
      expect(halves[0]).toBeCloseTo(halves[1]);

      let offset = 0;
      const moves = [
        // This drag starts on the buttons that cover both columns.
        () => byFinger(page, [200, 170], [200, 20]),
        () => byMouse(page, [280, 600], [280, 400]),
        () => byFinger(page, [90, 600], [90, 400]),
        () => page.mouse.wheel(0, 300),
      ];
      // Touch, mouse and wheel each have to scroll by more than 100 pixels beyond the previous
      // resting place, whichever column they start on.
      for (const move of moves) {
        await move();
        await untilIdle(page);
        const now = await untilStill(page);
        expect(now).toBeGreaterThan(offset + 100);
        offset = now;
      }

      await page.evaluate(() => phone.device({ network: 'none' }));
      const footer = column(page, 1).locator('[data-host-view="OVActivityIndicator"]');
      // The message is awaited while the scrolling goes on, since it could be gone again by the
      // time the footer is reached.
      await Promise.all([
        tip(page, '数据加载失败'),
        repeatUntil(
          page,
          async () => ((await footer.boundingBox())?.y ?? 0) < 780,
          () => page.mouse.wheel(0, 600),
        ),
      ]);
      // The columns hold different cards, yet must end level, with one pixel allowed for rounding.
      await repeatUntil(page, async () => {
        const [left, right] = await measure(page, 'scrollHeight');
        return Math.abs(left - right) <= 1;
      });

      await page.evaluate(() => phone.device({ network: 'good' }));
      const askedBefore = (await asked(page)).length;
      // A drag of 40 pixels near the end is enough to ask again. The number of requests must grow
      // without a tap on any retry.
      await byFinger(page, [90, 400], [90, 440]);
      await repeatUntil(page, async () => (await asked(page)).length > askedBefore);
    },
    { hasTouch: true },
  );
}

journey(
  'in the first tab a card plays, brings a related one, and a second tap refreshes',
  '?',
  async ({ page }) => {
    const radio = page.getByTestId('ViewID_FMCardPlay').first();
    await radio.click();
    await page.getByLabel('暂停', { exact: true }).first().waitFor();
    const opened = () => page.evaluate(() => phone.calls('navigateToURL').map(({ params }) => params.url));
    // Playing from the card must not open the player.
    expect(await opened()).toEqual([]);
    // The player's page goes on in the radio, not in the album of the track.
    await page.getByLabel('打开播放器').click();
    await untilIdle(page);
    expect(await opened()).toEqual([expect.stringContaining('playListType=trackList')]);
    await goBack(page);

    await cards(column(page, 2)).first().click();
    await screenOf(page, 'RNTrackPlayer').locator('[style*=icon_player_suspend]').waitFor();
    await goBack(page);
    // The related card takes the second place in the column, right after the card that was played.
    await cards(column(page, 2)).nth(1).getByText('的人也在听').waitFor();

    // The first tab is already selected, so this tap refreshes the feed, which also removes the
    // related card.
    await page.locator('.tabs button').first().click();
    await page.getByText('的人也在听').waitFor({ state: 'detached' });
    expect(await firstPages(page)).toBe(2);
  },
);

journey(
  'without a network, with nothing stored, and with an empty answer',
  `${FEED}&network=none`,
  async ({ page }) => {
    await shown(page, '加载失败 · 重试').waitFor();
    // The network returns together with an empty list, so the retry succeeds but brings no cards.
    await page.evaluate(() => {
      phone.device({ network: 'good' });
      phone.serve('/waterfall/explore', () => ({ itemList: [] }));
    });
    await shown(page, '加载失败 · 重试').click();
    await shown(page, '暂无推荐内容').waitFor();
    // Gives every card the same listen count by rewriting the server's own answer as text. 4938000
    // is shown as 493.8 万, a long number for the narrow screen tested below.
    await page.evaluate(() => {
      phone.serve('/waterfall/explore', async (_, own) =>
        JSON.parse(JSON.stringify(await own()).replace(/"totalListenCnt":\d+/g, '"totalListenCnt":4938000')),
      );
      // Both indexes are 0, as when the selected tab is tapped again, and the feed loads anew.
      phone.emit({ subevent: 'TabBarDidSelected', curTabIndex: 0, preTabIndex: 0 });
    });
    await shown(page, '#本周精选').waitFor();
    await untilIdle(page);

    // The address still switches the network off, so the cards now come from storage. The failed
    // pull must leave them in place.
    await page.reload();
    await shown(page, '#本周精选').waitFor();
    await byMouse(page, [280, 260], [280, 640]);
    await page.getByText('数据加载失败').waitFor();
    await shown(page, '#本周精选').waitFor();

    await page.setViewportSize({ width: 360, height: 780 });
    const count = text(page, /^493\.8\s*万$/).first();
    await count.waitFor();
    await untilIdle(page);
    // Number and unit are parts of one line. Equal tops mean that the unit has not wrapped below
    // the number.
    const [top, topOfUnit] = await count
      .locator('..')
      .evaluate((line) => Array.from(line.children, (part) => part.getBoundingClientRect().top));
    expect(topOfUnit).toBeCloseTo(top);
  },
);

journey(
  'a long feed mounts few cards, renders none twice, and is idle afterwards',
  '?empty=1',
  async ({ page }) => {
    await page.clock.install();
    await watchRedraws(page);
    const rnAppId = await openScreen(page, 'RNSampleExplore');
    await page.getByTestId('ViewID_FMCardPlay').first().click();
    await page.clock.runFor(5000);
    // These cards stay mounted, like the first twelve of each column.
    const title = (await cards(page).first().innerText()).split('\n')[0];
    const kept = ['新手福利', '试试你的手气', '翻一翻免费领专辑'];

    let most = 0;
    // Places the pointer over the left column, since wheel events go to whatever lies under it.
    await page.mouse.move(15, 500);
    const firstPage = await redraws(page, async () => {
      await repeatUntil(
        page,
        async () => (await asked(page)).length >= 3,
        () => page.mouse.wheel(0, 700),
      );
    });
    // Proves that renders were recorded at all. Otherwise the check for repeated ones could pass
    // on an empty list.
    expect(firstPage).toContain('点击抽奖');
    expect(firstPage.filter((name) => [title, ...kept].includes(name))).toEqual([]);
    // A single response contains the remaining cards of the 300.
    await page.evaluate(() =>
      phone.serve('/waterfall/explore', async (_params, own) => {
        // Calls the server's own answer 13 times and merges the cards and their users into one
        // response.
        const pages = await Promise.all(Array.from({ length: 13 }, own));
        return {
          itemList: pages.flatMap(({ itemList }) => itemList),
          users: pages.flatMap(({ users }) => users),
        };
      }),
    );
    // About 120 cards further down.
    await repeatUntil(
      page,
      async () => {
        // Sampled before each wheel step, so a peak on the way counts and not just the final
        // number.
        most = Math.max(most, await cards(page).count());
        return (await measure(page, 'scrollTop'))[0] > 16_000;
      },
      () => page.mouse.wheel(0, 2400),
    );
    expect(most).toBeLessThanOrEqual(80);

    // Lets pending work finish for five seconds, clears the recorded calls, then returns whatever
    // renders or calls the host during `time`. An empty list means that both were silent.
    const quietFor = async (time: number) => {
      await page.clock.runFor(5000);
      await untilIdle(page);
      await page.evaluate(() => phone.clearCalls());
      const drawn = await redraws(page, () => page.clock.runFor(time));
      return [...drawn, ...(await page.evaluate(() => phone.calls()))];
    };
    expect(await quietFor(5000)).toEqual([]);

    // A closed feed must leave no timer, host call or animation behind.
    await page.evaluate((id) => phone.close(id), rnAppId);
    await column(page, 1).waitFor({ state: 'detached' });
    expect(await quietFor(5000)).toEqual([]);
    expect(await page.evaluate(() => document.getAnimations().length)).toBe(0);
  },
);
