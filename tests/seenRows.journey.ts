/*
 * Scrolls a list in two layouts and reads the reports from the rows themselves.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';

/** Waits until the ten rows show how often each has been reported as seen. */
async function waitForRows(page: Page, reports: string): Promise<void> {
  // The last frame is the embedded phone if there is one, otherwise the page itself.
  await page
    .frames()
    .at(-1)
    ?.waitForFunction((expected) => {
      const rows = [...document.querySelectorAll('[data-testid="row"]')];
      return rows.map((row) => row.textContent).join('') === expected;
    }, reports);
}

describe.each([
  ['of the glass alone', '?screen=TestSeenRows', 375, 812],
  ['of a phone drawn smaller, on a page that is scrolled', './?screen=TestSeenRows', 1100, 560],
])('a list %s', (_, address, width, height) => {
  journey(
    'reports which of its rows are seen, once each',
    address,
    async ({ page }) => {
      // Only a page with `#desk` gets the margin, so there the phone is not at the window's
      // origin.
      await page.addStyleTag({
        content: 'html:has(#desk) { overflow: auto } body:has(#desk) { margin-top: 300px }',
      });
      await page.evaluate(() => window.scrollTo(0, 200));
      // One digit stands for each row: seven have been reported once, three not yet. A second
      // report would show as 2 and never match.
      await waitForRows(page, '1111111000');
      await page.mouse.move(width / 2, height / 2);
      await page.mouse.wheel(0, 130);
      await waitForRows(page, '1111111100');
      await page.mouse.wheel(0, 1000);
      await waitForRows(page, '1111111111');
    },
    { viewport: { width, height } },
  );
});
