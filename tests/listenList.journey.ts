/*
 * Follows a listener through the "在听" tab: playing an update, paging, refreshing, removing an
 * album and subscribing to a new one. Cards are recognised by the prefix of their test id, which
 * also picks them out of the names that `redraws` returns. Besides what is visible, the journeys
 * check which cards are drawn again and which requests reach `/subscribe/explore`. The recorded
 * calls are cleared before a step whose requests are counted, so the order of the steps matters.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import { goBack, openScreen, requestsTo, screenOf, scrollTo, shown, untilIdle } from './steps';

const CARD = 'ViewID_ListenListItem';

const tab = (page: Page, name: string) => page.locator('nav.tabs').getByRole('button', { name });
const cards = (page: Page) => page.getByTestId(new RegExp(`^${CARD}`));
const flowRequests = (page: Page) => requestsTo(page, '/subscribe/explore');
const cardsAmong = (names: string[]) => names.filter((name) => name.startsWith(CARD));

async function openTab(page: Page, name: string): Promise<void> {
  await tab(page, name).click();
  await untilIdle(page);
}

journey(
  'a listener plays an update, loads further pages, refreshes and removes an album',
  '?',
  async ({ page }) => {
    await watchRedraws(page);
    await openTab(page, '在听');
    const firstId = (await cards(page).first().getAttribute('data-testid')) ?? '';
    // Holds on to the album by its id. `cards(page).first()` is evaluated anew at each use and
    // would find another album once the order changes or this one is removed.
    const first = page.getByTestId(firstId);
    await first.getByLabel('有更新').waitFor();

    await first.getByText(/^更新了/).click();
    await screenOf(page, 'RNTrackPlayer').waitFor();
    await page.evaluate(async () => {
      await phone.idle();
      orviaGlass?.player.seek(400);
    });
    await page.waitForFunction(() => (orviaGlass?.player.status().elapse ?? 0) > 400);
    await goBack(page);
    // After the jump to 400 seconds the position is at least 06:40, which the pattern `0\d:\d\d`
    // accepts up to 09:59.
    await first.getByText(/^收听到 0\d:\d\d \/ /).waitFor();
    expect(await first.getByLabel('有更新').count()).toBe(0);
    await untilIdle(page);

    const whilePlaying = await redraws(page, async () => {
      const elapse = await page.evaluate(() => orviaGlass?.player.status().elapse ?? 0);
      // Lets more than one second of playback pass, so that the player's progress has had a chance
      // to redraw the cards.
      await page.waitForFunction((from) => (orviaGlass?.player.status().elapse ?? 0) > from + 1, elapse);
    });
    expect(cardsAmong(whilePlaying)).toEqual([]);
    await page.getByLabel('暂停').click();

    const firstPage = await cards(page).evaluateAll((all) => all.map((card) => card.dataset.testid));
    const whilePaging = await redraws(page, () => scrollTo(page, cards(page).nth(20)));
    // Cards that paging adds have to be drawn. Only those that were there before must not be drawn
    // again.
    expect(cardsAmong(whilePaging).filter((name) => firstPage.includes(name))).toEqual([]);
    expect((await flowRequests(page)).at(-1)).toMatchObject({ loadmore: '1', count: '30' });

    await page.evaluate(() => phone.clearCalls());
    await openTab(page, '在听');
    // Looks at the latest reported scroll offset, not at any earlier one: the second tap on the
    // open tab has to bring the list back to its top.
    await page.waitForFunction(
      () =>
        phone.calls('onJSEvent').findLast(({ params }) => params.data?.contentOffset)?.params.data
          .contentOffset.y === 0,
    );
    // The tap scrolls but must not load. Only the pull below may request, and exactly once, since
    // `toMatchObject` also compares the length of the array.
    expect(await flowRequests(page)).toEqual([]);
    await byMouse(page, [187, 250], [187, 600]);
    await page.waitForFunction(() => phone.calls('httpGet').length > 0);
    await untilIdle(page);
    expect(await flowRequests(page)).toMatchObject([{ initiative: '1', loadmore: '0' }]);

    // Holding for 900 milliseconds makes this a long press, which opens the menu instead of the
    // player.
    await first.getByText(/^更新了/).click({ delay: 900 });
    await shown(page, '不想听').click();
    await first.waitFor({ state: 'detached' });
    await page.reload();
    await page.evaluate(() => phone.device({ network: 'none' }));
    await openTab(page, '在听');
    // Without a network the cards come from what the phone has stored. One has to be visible
    // before the count, because on a list that is still empty a count of 0 would prove nothing.
    await cards(page).first().waitFor();
    expect(await first.count()).toBe(0);
  },
);

for (const [account, os] of [
  ['listener', 'android'],
  ['guest', 'ios'],
]) {
  journey(
    `a new subscription marks the tab and shows on return (${account}, ${os})`,
    `?os=${os}&account=${account}`,
    async ({ page }) => {
      const mark = page.locator('nav.tabs .has-news');
      await openTab(page, '在听');
      await (account === 'guest' ? shown(page, '暂无收听') : cards(page).first()).waitFor();
      if (os === 'android') {
        const strip = await page.locator('.strip').first().boundingBox();
        const card = await cards(page).first().boundingBox();
        // The first card must begin at or below the lower edge of the strip, which is the strip's
        // `y` plus its height.
        expect(card?.y).toBeGreaterThanOrEqual((strip?.y ?? 0) + (strip?.height ?? 0));
      }
      await openTab(page, '发现');
      if (account === 'guest') {
        // The player would ask a guest to log in, so the subscription is made directly in the world.
        await page.evaluate(() => orviaGlass?.server.world.subscribe(1000, 'a1', true));
      } else {
        await openScreen(page, 'RNTrackPlayer', { albumId: 'a1', trackId: 't1008' });
        await screenOf(page, 'RNTrackPlayer').getByLabel('订阅', { exact: true }).click();
        await goBack(page);
      }
      await openTab(page, '我的');
      // The mark has to appear while another tab is open, and it goes only when "在听" is opened
      // again.
      await mark.waitFor();

      await page.evaluate(() => phone.clearCalls());
      await openTab(page, '在听');
      await page.getByTestId(`${CARD}_a1`).waitFor();
      await mark.waitFor({ state: 'detached' });
      // Further pages may be requested as well, so only first pages are compared: there must be
      // exactly one, and it names the new album.
      const firstPages = (await flowRequests(page)).filter(({ loadmore }) => loadmore === '0');
      expect(firstPages).toMatchObject([{ initiative: '1', albumId: 'a1' }]);
    },
  );
}
