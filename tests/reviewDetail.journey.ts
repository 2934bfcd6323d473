/*
 * Plays through the page of a single review: reading, answering, liking, deleting, reporting, and
 * opening it at a given comment or liker. Some journeys arrive from a card in the rating modal
 * through `openFromCard`, others open the screen directly with its props. Actions on the page are
 * then checked where else they must show, such as on the card, on a page further back or in the
 * requests sent. Checks that do not wait, such as `count`, follow a step that does.
 */
import type { Page } from 'playwright-core';
import { confirmDeletion, likeButton, markedRow, player, rowOf, rows, rowWith } from './commentSteps';
import { journey } from './journey';
import {
  goBack,
  openScreen,
  press,
  requestsTo,
  screenOf,
  scrollTo,
  shown,
  shownOnTop,
  tapBack,
  untilIdle,
  write,
} from './steps';

/**
 * The given props are spread last, so they can replace the default review.
 */
const detail = (props: object) =>
  `?screen=RNReviewDetail&props=${JSON.stringify({ reviewId: 'r169-1', ...props })}`;
const reviewPage = (page: Page) => screenOf(page, 'RNReviewDetail');
const card = (page: Page, text: string) => page.locator('[data-modal]').getByText(text).last();

/**
 * Needs a page that offers 打分. It returns once the review has rendered and the page is idle, so
 * the caller can act on it at once.
 */
async function openFromCard(page: Page, text: string): Promise<void> {
  await press(page, '打分');
  await card(page, text).click();
  await reviewPage(page).getByText('发表于').waitFor();
  await untilIdle(page);
}

journey(
  'a review is read, answered and liked, and its card follows',
  player('a169', 't169012'),
  async ({ page }) => {
    await openFromCard(page, '下班路上');
    await shown(reviewPage(page), '发表评论...').click();
    await write(page, '我也站了很久。');
    await rows(page).first().getByText('我也站了很久。').last().waitFor();
    await reviewPage(page).getByLabel('赞', { exact: true }).click();

    await scrollTo(page, rowOf(page, 'r169-1c3'));
    await rowOf(page, 'r169-1c3').getByText('回复').last().click();
    await write(page, '说得对。');
    await rowWith(page, '说得对。').waitFor();
    // The replies arrive in steps: with 13 left, the first click loads ten and leaves 3, and the
    // second loads those. Each text exists only after the step before it.
    for (const left of [13, 3]) {
      const more = page.getByText(`查看更多${left}个回复`);
      await scrollTo(page, more);
      await more.click();
    }
    await likeButton(rowOf(page, 'r169-1c20')).click();
    // First waits for the host's own record of the like, then for the picture in the row, so both
    // have to change.
    await page.waitForFunction(
      () => (phone.entities.get('comment', 'r169-1c20') as { isLike: boolean }).isLike,
    );
    await rowOf(page, 'r169-1c20').locator('img[src*="like_selected"]').waitFor({ state: 'attached' });
    // Loading more replies must not add one that is already in the list a second time.
    expect(await rowOf(page, 'r169-1c9').count()).toBe(1);
    await scrollTo(page, rowOf(page, 'r169-1c60'));

    // Both numbers have to be on the card right after the return and again after a reload, so they
    // cannot come from the open page alone.
    const counts = async () => {
      await shown(page.locator('[data-modal]'), '64').waitFor();
      await shown(page.locator('[data-modal]'), '127').waitFor();
    };
    await press(page, '返回');
    await counts();
    await page.reload();
    await press(page, '打分');
    await counts();

    await untilIdle(page);
    await page.evaluate(() => phone.device({ network: 'none' }));
    await card(page, '下班路上').click();
    await rowOf(page, 'r169-1c1').waitFor();
  },
);

journey(
  "one's own review is deleted, and its link then says so",
  player('a75', 't75001'),
  async ({ page }) => {
    await openFromCard(page, '去年在老家');
    await shown(reviewPage(page), '删除').click();
    await confirmDeletion(page);
    await reviewPage(page).waitFor({ state: 'detached' });
    await card(page, '去年在老家').waitFor({ state: 'detached' });
    // The page closes by itself after the deletion, and exactly once. A second call would also
    // close what is below it.
    expect(await page.evaluate(() => phone.calls('navigateBack'))).toHaveLength(1);
    await openScreen(page, 'RNReviewDetail', { reviewId: 'r75-1' });
    await shown(page, '该想法已删除').waitFor();
    await goBack(page);
  },
);

// Follows one review through three screens: its page, the author's profile, and a second page of
// the same review. Deleting it on the second page returns to the profile, and going back from
// there must also close the first page, which leaves one screen.
journey(
  'after a review was deleted on its second page, its first page closes when the viewer returns to it',
  player('a75', 't75001'),
  async ({ page }) => {
    await openFromCard(page, '去年在老家');
    await reviewPage(page).getByText('林小满').first().click();
    const profile = screenOf(page, 'RNProfileList');
    const card = profile.getByText('去年在老家').last();
    await scrollTo(page, card);
    await card.click();
    await shownOnTop(page, '删除').click();
    await confirmDeletion(page);
    await untilIdle(page);
    await card.waitFor({ state: 'detached' });
    await tapBack(page);
    await reviewPage(page).waitFor({ state: 'detached' });
    expect(await page.locator('[data-screen]').count()).toBe(1);
  },
);

journey(
  'a review is reported, and an editor hides it and shows it again',
  `${detail({})}&editor=1`,
  async ({ page }) => {
    await page.getByText('下班路上').hover();
    // The button stays down until the menu appears, because the menu opens on a long press.
    await page.mouse.down();
    await shown(page, '举报').waitFor();
    await page.mouse.up();
    await shown(page, '举报').click();
    await shown(page, '营销广告').click();
    await shown(page, '已举报').waitFor();

    await page.evaluate(() => phone.serve('/review/admin', () => ({ succ: 0, errmsg: '没有权限' })));
    await shown(page, '管理').click();
    await shown(page, '想法不可见').click();
    await shown(page, '操作失败没有权限').waitFor();
    await page.evaluate(() => phone.serve('/review/admin', null));
    // The refusal leaves the menu open, so this entry is clicked again without opening 管理 first.
    await shown(page, '想法不可见').click();
    await shown(page, '已设为不可见').waitFor();
    await shown(page, '管理').click();
    await shown(page, '取消不可见').click();
    await shown(page, '已取消不可见').waitFor();
    // The refused attempt was sent too: 1 for each of the two attempts to hide the review, then 2
    // for showing it again.
    expect((await requestsTo(page, '/review/admin')).map(({ op_private }) => op_private)).toEqual([1, 1, 2]);
  },
);

journey('the page opens at a comment, a reply or a liker', '?empty=1', async ({ page }) => {
  // A reply that is not loaded yet, a comment at the end of the first page, and one on the next page.
  for (const targetCommentId of ['r169-1c15', 'r169-1c42', 'r169-1c62']) {
    const rnAppId = await openScreen(page, 'RNReviewDetail', { reviewId: 'r169-1', targetCommentId });
    expect(await (await markedRow(page)).getAttribute('data-testid')).toBe(`CommentRow_${targetCommentId}`);
    await page.evaluate((id) => phone.close(id), rnAppId);
    // The old page has to be gone before the next one opens, or `markedRow` could find the row
    // marked in the old one.
    await reviewPage(page).waitFor({ state: 'detached' });
  }
  const liker = await page.evaluate(
    () =>
      (phone.entities.get('review', 'r169-1') as { reviewLike: { likes: { vid: number; name: string }[] } })
        .reviewLike.likes[36],
  );
  await openScreen(page, 'RNReviewDetail', { reviewId: 'r169-1', targetVid: String(liker.vid) });
  expect(await (await markedRow(page)).innerText()).toBe(liker.name);
});
