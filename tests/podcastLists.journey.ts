/*
 * Follows what a listener does to the lists that the podcaster sees, within one browser page that
 * changes its account halfway. The listener's traces must stand at the top of the fans, likes and
 * comments, and must still be there without a network. The other journeys page each list to its
 * end and check offsets, counts and stored data, so they also show when paging stops and whether a
 * deletion lasts.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import { boxOf, choose, device, openScreen, scrollUntil, shownOnTop, tap, topPage, untilIdle } from './steps';

const OWN = { albumId: 'a58', authorVid: '1001' };
const PODCASTERS = { albumId: 'a169', authorVid: '1002' };
const COMMENT = '雾里听见口琴了。';

/** Writes a comment in the host's input, as the player would open it. */
async function comment(page: Page): Promise<void> {
  await page.evaluate(() => {
    const data = { reviewType: 3, albumId: 'a169', trackId: 't169002' };
    // Sends the event straight to the host's dispatcher, so no player button is needed to open the
    // input.
    orviaGlass?.dispatcher.notify('onJSEvent', { eventName: 'ShowInputLayout', data });
  });
  await page.getByRole('textbox').fill(COMMENT);
  await choose(page, '发送');
  await untilIdle(page);
}

journey(
  "a listener's subscription, like and comment stand first in the podcaster's lists",
  '?screen=RNTrackPlayer&props={"albumId":"a169","trackId":"t169002"}',
  async ({ page, expectError }) => {
    await watchRedraws(page);
    await untilIdle(page);
    await page.getByLabel('订阅', { exact: true }).click();
    await page.getByLabel('点赞', { exact: true }).click();
    await comment(page);

    // The lists belong to the podcaster, so the account changes only after the listener has
    // subscribed, liked and commented.
    await device(page, { account: 'podcaster' });
    expectError(/RN-AudioAccount/);
    // Each pattern is anchored at the start of the page's text, so her row must be the first. The
    // `s` flag lets a dot match the line breaks between the parts of a row.
    const lists = [
      ['RNPodcastFansList', /^林小满.+以下是更早订阅的粉丝/s],
      ['RNPodcastLike', /^林小满\s+· 点赞\s+· (刚刚|\d+ 分钟前)/],
      ['RNPodcastComment', /^林小满.{0,30}雾里听见口琴了。/s],
    ] as const;
    for (const [screen, start] of lists) {
      // Each round ends without a network, so the next one has to switch it on again.
      await device(page, { network: 'good' });
      const opened = await redraws(page, async () => {
        await openScreen(page, screen, PODCASTERS);
        await shownOnTop(page, '林小满').waitFor();
      });
      expect(await topPage(page).innerText()).toMatch(start);

      // Neither scrolling nor another page renders her row again.
      await page.evaluate(() => phone.clearCalls());
      // The calls were just cleared, so the first one with a path shows that scrolling has asked
      // for more.
      const paged = await redraws(page, () =>
        scrollUntil(page, () => page.evaluate(() => phone.calls().some(({ params }) => params?.path))),
      );
      // The first value proves that the recording can see her name at all. Without it, the second
      // would also hold if nothing had been recorded.
      expect([opened.includes('林小满'), paged.includes('林小满')]).toEqual([true, false]);

      await device(page, { network: 'none' });
      await openScreen(page, screen, PODCASTERS);
      await shownOnTop(page, '林小满').waitFor();
    }
  },
);

journey(
  'the author follows a subscriber, and pages to the end under the collapsing header',
  '?screen=RNPodcastFansList',
  async ({ page }) => {
    const stranger = topPage(page)
      .getByTestId('ViewID_FollowUserListItem')
      .filter({ hasText: '关 注' })
      .first();
    // Keeps the name, because the row no longer matches `stranger` once it is followed: the
    // locator would move on to the next row with that button.
    const name = (await stranger.getAttribute('aria-label')) ?? '';
    await stranger.getByText('关 注').click();
    await topPage(page)
      .getByLabel(name, { exact: true })
      .getByText(/已关注|互相关注/)
      .waitFor();
    await scrollUntil(page, () =>
      topPage(page)
        .getByText(/个游客已订阅/)
        .count(),
    );
    expect((await boxOf(shownOnTop(page, '订阅 · 268'))).y).toBeLessThan(88);
    await tap(page, '订阅统计');
    await shownOnTop(page, '总订阅').waitFor();
  },
);

journey('likes and comments page to their ends', '?screen=RNPodcastLike', async ({ page }) => {
  // Calls without an offset are dropped. `??` keeps the 0 of the first page, which `||` would
  // lose.
  const offsets = () =>
    page.evaluate(() => phone.calls('getCGI').flatMap(({ params }) => params.params.offset ?? []));
  await scrollUntil(page, async () => (await offsets()).length >= 4);
  // The steps of 20 without gaps or repeats show that no page was skipped or asked for twice.
  expect(await offsets()).toEqual([0, 20, 40, 60]);

  await openScreen(page, 'RNPodcastComment', OWN);
  const stored = () =>
    page.evaluate(() => phone.storage.get('/mypodcast/podcast/comment_a58_1001') as { reviews: unknown[] });
  await shownOnTop(page, '评论 · 64').waitFor();
  // The list is complete when the stored copy holds as many reviews as the heading counts.
  await scrollUntil(page, async () => (await stored()).reviews.length === 64);
});

journey(
  "a deleted comment of one's own lowers the count, and stays away after a reload",
  '?empty=1',
  async ({ page }) => {
    // Writes the comment first, so that there is one of the listener's own to delete.
    await comment(page);
    await openScreen(page, 'RNPodcastComment', PODCASTERS);
    // The text before the number has five characters, spaces included, so `slice(5)` turns 评论 · 64
    // into 64.
    const count = Number((await shownOnTop(page, /^评论 · /).innerText()).slice(5));
    await tap(page, '删除');
    await choose(page, '删 除');
    await shownOnTop(page, `评论 · ${count - 1}`).waitFor();
    await page.reload();
    await openScreen(page, 'RNPodcastComment', PODCASTERS);
    await shownOnTop(page, `评论 · ${count - 1}`).waitFor();
    expect(await topPage(page).getByText(COMMENT).count()).toBe(0);
  },
);
