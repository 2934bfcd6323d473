/*
 * Checks that swipes, taps and a changed list each bring the right page of the tab pager to the
 * left edge.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';

/**
 * Looks the element up once, then polls its position until it is less than 1 pixel off. A missing
 * box gives NaN, which fails the comparison, so the wait goes on.
 */
async function waitForPlace(page: Page, text: string, axis: 'x' | 'y', place: number): Promise<void> {
  const element = await page.getByText(text).elementHandle();
  await page.waitForFunction(
    (row) => Math.abs((row.element?.getBoundingClientRect()[row.axis] ?? Number.NaN) - row.place) < 1,
    { element, axis, place },
  );
}

journey('the tab pager follows swipes, taps and a new list', '?screen=TestTabPager', async ({ page }) => {
  await waitForPlace(page, '乙 1', 'x', 0);
  // The neighbouring pages must not be drawn before they are visited.
  expect(await page.getByText(/[甲丙] 1/).count()).toBe(0);

  await page.mouse.move(300, 600);
  await page.mouse.down();
  await page.mouse.move(60, 600, { steps: 4 });
  await page.mouse.up();
  await waitForPlace(page, '丙 1', 'x', 0);

  await page.getByText('回到第一页').click();
  await waitForPlace(page, '甲 1', 'x', 0);
  await page.getByText('加一页').click();
  await waitForPlace(page, '丁 1', 'x', 0);

  // The pages are recycling lists inside the animated wrapper.
  const before = await page.getByText('丁 1').boundingBox();
  await page.getByText('下移').click();
  await waitForPlace(page, '丁 1', 'y', (before?.y ?? 0) + 40);
});
