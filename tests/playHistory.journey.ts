/*
 * Follows the play history from the moment a track is played to the deletion of its row, and
 * measures how the list behaves when it is long. The first journey plays, deletes and reloads in
 * one go, so each step needs the state left by the one before. The other two start from an empty
 * phone and look at rows that are reused: one after a deletion of everything selected, the other
 * while a thousand albums scroll past.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import { goBack, openScreen, requestsTo, screenOf, scrollTo, shown, untilIdle } from './steps';

const ROW = 'ViewID_PlayHistoryItem';
const PLAYED = '夜行车：一个人的末班地铁';

async function openHistoryTab(page: Page): Promise<void> {
  await page.locator('nav.tabs').getByRole('button', { name: '在听' }).click();
  await shown(page, '听过').click();
  await shown(page, '浏览记录').waitFor();
  await untilIdle(page);
}

journey(
  'what was played stands first in the history, and what is deleted stays away',
  '?',
  async ({ page }) => {
    const tabs = page.locator('nav.tabs');
    const played = page.getByTestId(ROW).filter({ hasText: PLAYED, visible: true });
    await openHistoryTab(page);
    await openScreen(page, 'RNTrackPlayer', { albumId: 'a1', trackId: 't1008', autoPlay: 1 });
    // Playing is enough to enter the history. The pause comes before going back, so the track does
    // not play on through the rest of the journey.
    await page.evaluate(() => orviaGlass?.player.pause());
    await goBack(page);
    await played.waitFor();
    await page.waitForFunction(
      ([id, name]) => {
        // Sorts the rows by their place on the screen, because their order in the document need
        // not be the order the listener sees.
        const rows = [...document.querySelectorAll(`[data-testid="${id}"]`)];
        const top = (row: Element) => row.getBoundingClientRect().top;
        return rows.sort((one, other) => top(one) - top(other))[0].textContent?.includes(name);
      },
      [ROW, PLAYED],
    );

    await shown(page, '管理').click();
    await tabs.waitFor({ state: 'hidden' });
    expect(await page.locator('.mini').isVisible()).toBe(false);
    await shown(page, '更新').click();
    await tabs.waitFor();
    await shown(page, '听过').click();

    await shown(page, '管理').click();
    await played.click();
    // The first attempt to delete has to fail. The row is not tapped again before the second
    // attempt, so the selection must survive the failure.
    await page.evaluate(() => phone.device({ network: 'none' }));
    await shown(page, '删 除').click();
    await shown(page, '删除失败，请检测网络后重试').waitFor();
    await page.evaluate(() => phone.device({ network: 'good' }));
    await shown(page, '删 除').click();
    await played.waitFor({ state: 'hidden' });
    await tabs.waitFor();

    await screenOf(page, 'RNMyListenInfoList').getByLabel('分享').click();
    const events = await page.evaluate(() => phone.calls('onJSEvent'));
    expect(events.find(({ params }) => params.eventName === 'SharePageAsImage')?.params.data).toMatchObject({
      moduleName: 'RNShareWeeklyInfoAsImage',
      shareInitialProperties: { userInfo: { name: '林小满' } },
    });

    // The reload drops what the page holds in memory. The deleted row must stay away even when the
    // history is loaded anew.
    await page.reload();
    await openScreen(page, 'RNPlayHistory');
    await shown(page, '本周').waitFor();
    expect(await played.count()).toBe(0);
    await page.mouse.move(187, 520);
    // The request for the first page has no `maxIdx` or a zero one, so a truthy value shows that a
    // further page was asked for.
    while (!(await requestsTo(page, '/history/list')).some(({ maxIdx }) => maxIdx)) {
      await page.mouse.wheel(0, 400);
      await untilIdle(page);
    }
    expect((await page.getByText('浏览记录').last().boundingBox())?.y).toBeGreaterThan(80);
  },
);

journey(
  'rows that come after all others have been deleted have no selection circles',
  '?empty=1',
  async ({ page }) => {
    await openScreen(page, 'RNMyListenInfoList');
    await shown(page, '管理').click();
    await shown(page, '全选').click();
    // Remembers the text of a row that is about to be deleted, so that the row found later can be
    // proved to be a different one.
    const deleted = await page.getByTestId(ROW).first().textContent();
    await shown(page, '删 除').click();
    await shown(page, '管理').waitFor();
    const row = page.getByTestId(ROW).filter({ visible: true }).first();
    await row.waitFor();
    expect(await row.textContent()).not.toBe(deleted);
    // Polls the computed opacity of the row's first child, as the circle may still be fading when
    // the new row appears.
    await page.waitForFunction(
      (circle) => circle && getComputedStyle(circle).opacity === '0',
      await row.locator('> *').first().elementHandle(),
    );
  },
);

journey(
  'a history of a thousand albums keeps few rows, and scrolling leaves them alone',
  '?empty=1',
  async ({ page }) => {
    await watchRedraws(page);
    await page.evaluate(async () => {
      await phone.ready;
      // The answer ignores the parameters of the request and holds all thousand albums at once.
      // The names carry the index, so a drawn text tells which row it came from.
      const items = Array.from({ length: 1000 }, (_, idx) => ({
        idx,
        albumInfo: { albumId: `h${idx}`, name: `第 ${idx} 本` },
        trackInfo: { title: `第 ${idx} 集` },
      }));
      phone.serve('/history/list', () => ({ items }));
    });
    await openScreen(page, 'RNPlayHistory');
    await scrollTo(page, shown(page, '第 60 本'));
    expect(await page.getByTestId(ROW).count()).toBeLessThanOrEqual(25);

    // Scrolls within the height of one row, so that no row is recycled for another album.
    const nudge = async (by: number) => {
      await page.mouse.wheel(0, by);
      await untilIdle(page);
    };
    // Makes the same two movements once before recording, so that rendering caused by the first
    // small scroll is not counted.
    await nudge(20);
    await nudge(-20);
    const drawn = await redraws(page, async () => {
      await nudge(20);
      await nudge(-20);
    });
    // Matches albums 56 to 62, the rows around album 60 that was scrolled to. Other texts may be
    // drawn without failing the journey.
    expect(drawn.filter((name) => /^第 (5[6-9]|6[0-2]) 本/.test(name))).toEqual([]);
    expect(await requestsTo(page, '/history/list')).not.toContainEqual(
      expect.objectContaining({ count: 20 }),
    );
  },
);
