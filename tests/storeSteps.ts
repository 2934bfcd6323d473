// What the journeys through the discover tab and the store have in common.

import type { Locator, Page } from 'playwright-core';

export const rest = (page: Page) => page.evaluate(() => phone.idle());

export const text = (within: Page | Locator, words: string) => within.getByText(words, { exact: true });

export const screenNamed = (page: Page, name: string) => page.locator(`[data-screen="${name}"]`);

/** The parameters of every request for this path, oldest first. */
export const requests = (page: Page, path: string) =>
  page.evaluate(
    (wanted) =>
      phone
        .calls('getCGI')
        .filter(({ params }) => params.path === wanted)
        .map(({ params }) => params.params),
    path,
  );

export const links = (page: Page) =>
  page.evaluate(() => phone.calls('navigateToURL').map(({ params }) => decodeURIComponent(params.url)));

/** Waits until the answer is truthy. */
export async function until(
  page: Page,
  isSo: () => Promise<unknown>,
  meanwhile?: () => Promise<unknown>,
): Promise<void> {
  const limit = Date.now() + 15_000;
  while (!(await isSo())) {
    if (Date.now() > limit) throw new Error(`It never came to be: ${isSo}`);
    await meanwhile?.();
    await rest(page);
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
}

export async function wheel(page: Page, distance: number): Promise<void> {
  await page.mouse.move(190, 400);
  await page.mouse.wheel(0, distance);
}

/** Scrolls down until the list has drawn the element, and brings it to the middle. */
export async function scrollTo(page: Page, target: Locator): Promise<void> {
  await until(
    page,
    () => target.count(),
    () => wheel(page, 400),
  );
  await target.first().evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await rest(page);
}

export const topOf = async (target: Locator) => (await target.first().boundingBox())?.y ?? Number.NaN;

/** Goes back from the screen or host page on top, once it has opened. */
export async function leave(page: Page, opened: Locator): Promise<void> {
  await opened.waitFor();
  await rest(page);
  await page.keyboard.press('Escape');
  await opened.waitFor({ state: 'detached' });
  await rest(page);
}
