/*
 * Checks how likes and album reviews appear on the player page, against a host whose answers the
 * journey holds back, changes or cuts off. What the listener does must show at once, and what the
 * host then says must replace it. Reports are decoded from the recorded log calls, which shows
 * which reviews the page claims to have been seen.
 */
import { decodeReport } from 'phone/host/reports';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { press, untilIdle } from './steps';

const PLAYER = '?screen=RNTrackPlayer&props={"albumId":"a1","trackId":"t1008"}';

/** Returns the contexts in which the player has reported an action. */
async function reported(page: Page, action: string): Promise<string[]> {
  const calls = await page.evaluate(() => phone.calls('osslog'));
  return calls
    .map(({ params }) => decodeReport(params.logId, params.content))
    .filter((report) => report.action === action)
    .map(({ actionContext }) => String(actionContext));
}

async function scrollDown(page: Page): Promise<void> {
  await page.mouse.move(187, 600);
  await page.mouse.wheel(0, 400);
  await untilIdle(page);
}

journey('a like shows before the host has it, and then what the host counts', PLAYER, async ({ page }) => {
  const like = page.getByLabel('点赞', { exact: true });
  await like.getByText('2306').waitFor();
  // This promise never settles, so the 2307 below can only be the page's own count: 2306 plus one.
  await page.evaluate(() => phone.answer('likeModel', () => new Promise(() => {})));
  await like.click();
  await like.getByText('2307').waitFor();
  await page.evaluate(() => {
    // The host's count wins over the page's own: 2400 is shown, not 2307 or 2401.
    phone.entities.put('trackInfoExtra', [{ trackId: 't1008', isLike: true, likeCount: 2400 }]);
  });
  await like.getByText('2400').waitFor();
});

journey("a listener reads the album's reviews and writes one", PLAYER, async ({ page }) => {
  const first = page.getByText('通勤两小时');
  await press(page, '打分');
  await first.waitFor();
  await untilIdle(page);

  await press(page, '一般');
  await page.getByRole('textbox').fill('后半段更好听。');
  await page.getByText('发送', { exact: true }).click();
  const own = page.getByText('后半段更好听。').last();
  await own.waitFor();
  await page.getByText('我认为一般').waitFor();
  const [ownBox, firstBox] = [await own.boundingBox(), await first.boundingBox()];
  // A smaller y is higher on the page, so the new review must stand above the one that was there
  // first.
  expect(ownBox?.y).toBeLessThan(firstBox?.y ?? 0);

  // A `lastRank` above 0 marks a request for a page after the first. The first page is left out.
  const pages = () =>
    page.evaluate(() => phone.calls('httpGet').filter(({ params }) => params.queries.lastRank > 0));
  while ((await pages()).length < 2) {
    await scrollDown(page);
  }
  while (await own.count()) {
    await page.mouse.wheel(0, -400);
  }
  const seen = await reported(page, 'player_action_exposure_review');
  expect(seen.length).toBeGreaterThan(10);
  // Each review has its own context, so equal sizes mean that none was reported twice.
  expect(new Set(seen).size).toBe(seen.length);

  await page.mouse.click(187, 50);
  await first.waitFor({ state: 'detached' });
  // Opened again without a network, the reviews must come from what was stored before.
  await page.evaluate(() => phone.device({ network: 'none' }));
  await press(page, '打分');
  await first.waitFor();
});
