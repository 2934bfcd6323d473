/*
 * Scrolls and taps the recommendations behind the player and compares the links opened and the
 * reports logged with what was on screen. The reports are found among the host's log calls by
 * their log id and then told apart by action, so exposures and clicks are counted separately. Each
 * helper works on the full record of calls since the page opened, which is why the totals cover a
 * whole journey.
 */
import { decodeReport, type Report } from 'phone/host/reports';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { untilIdle } from './steps';

const PLAYER = '?screen=RNTrackPlayer&props={"albumId":"a1","trackId":"t1008"}';

/** Returns the reports of the recommendations page, oldest first. */
async function reports(page: Page, action: 'exposure' | 'click'): Promise<Report[]> {
  const calls = await page.evaluate(() =>
    phone.calls('osslog').filter(({ params }) => params.logId === 'ov_common_recommend'),
  );
  return calls
    .map(({ params }) => decodeReport(params.logId, params.content))
    .filter((report) => report.action === `comm_action_${action}`);
}

/**
 * Counts only requests with a session id, as those belong to the paging of one list. A request for
 * the same path without it is ignored.
 */
const pagesAsked = (page: Page) =>
  page.evaluate(
    () =>
      phone
        .calls('getCGI')
        .filter(({ params }) => params.path === '/album/relaterecommend' && params.params.sessionId).length,
  );

async function scroll(page: Page, distance: number): Promise<void> {
  await page.mouse.move(187, 500);
  await page.mouse.wheel(0, distance);
  await untilIdle(page);
}

/**
 * Waits for the first report rather than for a text, because cards can be in the document before
 * they count as seen.
 */
const seesCards = (page: Page) =>
  page.waitForFunction(() =>
    phone.calls('osslog').some(({ params }) => params.logId === 'ov_common_recommend'),
  );

journey(
  'the second page keeps loading recommendations, and reports each card once',
  PLAYER,
  async ({ page }) => {
    await page.getByText('夜行车：一个人的末班地铁').waitFor();
    await page.getByText('推荐', { exact: true }).click();
    await seesCards(page);
    const top = page.getByText('小满搬家公司');
    await top.waitFor();
    while ((await pagesAsked(page)) < 2) {
      await scroll(page, 700);
    }
    // The first card has left the document by now. The way back therefore renders it a second
    // time, which gives a chance for a second report.
    expect(await top.count()).toBe(0);
    while ((await top.count()) === 0) {
      await scroll(page, -700);
    }
    const seen = await reports(page, 'exposure');
    expect(seen.length).toBeGreaterThan(20);
    // Compares the number of different items with the number of reports: a card seen on the way
    // down and again on the way up must count once.
    expect(new Set(seen.map(({ itemid }) => itemid)).size).toBe(seen.length);
    expect(seen[0]).toMatchObject({ scene: 'recom_player_recommend', rowid: 'a1', indexOfPage: 0 });
  },
);

journey('what is recommended opens at a tap, and a track plays', PLAYER, async ({ page }) => {
  await page.getByText('推荐', { exact: true }).click();
  await page.getByText('小满搬家公司').click();
  // Opens a second player above the first. From here on `last` picks the upper one, since both
  // screens can hold the same texts.
  await page.evaluate(() => phone.open('RNTrackPlayer', { albumId: 'a1', trackId: 't1008' }));
  await page.getByText('推荐', { exact: true }).last().click();
  await page.getByText('第 1 集 楼下的钥匙').filter({ visible: true }).last().click();
  const links = await page.evaluate(() => phone.calls('navigateToURL').map(({ params }) => params.url));
  // Each tap gives one link, in the order of the taps: the album card leads to the play list, the
  // track card to the player.
  expect(links).toEqual([
    expect.stringMatching(/^orvia:\/\/playerList\?albumId=a\d+$/),
    expect.stringMatching(/^orvia:\/\/trackPlayer\?albumId=a\d+&trackId=t\d+&ps=1&alreadyAutoPlay=1$/),
  ]);
  expect(await reports(page, 'click')).toHaveLength(2);
  await page.getByLabel('播放', { exact: true }).last().waitFor();
  await page
    .getByText(/^\d\d:\d\d \/ /)
    .filter({ visible: true })
    .last()
    .waitFor();
});
