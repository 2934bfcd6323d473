// Steps that the journeys of the creator tools and the share pages have in common.

import type { DeviceChange } from 'phone/host/control';
import type { Locator, Page } from 'playwright-core';

export const rest = (page: Page) => page.evaluate(() => phone.idle());

/**
 * The change is passed as an argument because the function runs in the browser, where the test's
 * variables do not exist.
 */
export const device = (page: Page, change: DeviceChange) =>
  page.evaluate((given) => phone.device(given), change);

/** The page on top. Those below it are still in the document. */
export const top = (page: Page) => page.locator('.layer:not(.covered)').last();

/**
 * A string must match the whole text, while a pattern may match a part. Hidden copies are skipped.
 */
export const text = (page: Page, words: string | RegExp) =>
  top(page).getByText(words, { exact: true }).filter({ visible: true }).first();

export async function tap(page: Page, words: string | RegExp): Promise<void> {
  // Clicking only after the phone is idle keeps the tap from landing on a page that is still
  // moving.
  await rest(page);
  await text(page, words).click();
}

/** A choice in one of the phone's own questions. */
export async function choose(page: Page, name: string): Promise<void> {
  await page.locator('dialog').getByRole('button', { name, exact: true }).click();
  await page.locator('dialog').waitFor({ state: 'detached' });
}

export const tip = (page: Page, words: string | RegExp) =>
  page.locator('.tip').getByText(words).first().waitFor();

export async function open(page: Page, screen: string, props: object = {}): Promise<void> {
  await page.evaluate(([name, given]) => phone.open(name, given), [screen, props] as const);
  await rest(page);
}

export async function back(page: Page): Promise<void> {
  await rest(page);
  // Screens name their way out differently, so the first visible of three labels is taken.
  await top(page)
    .getByLabel(/^(返回|收起|关闭)$/)
    .filter({ visible: true })
    .first()
    .click();
  await rest(page);
}

/**
 * Unwraps the params of each recorded call and keeps the events of one name, in the order they
 * were recorded.
 */
export const eventsNamed = (page: Page, eventName: string) =>
  page.evaluate(
    (name) =>
      phone
        .calls('onJSEvent')
        .map(({ params }) => params)
        .filter((event) => event.eventName === name),
    eventName,
  );

export async function wheel(page: Page, by: number, x = 200): Promise<void> {
  // The wheel acts on what lies under the pointer, so x selects the area to scroll.
  await page.mouse.move(x, 500);
  await page.mouse.wheel(0, by);
  await rest(page);
}

export async function scrollUntil(page: Page, isThere: () => Promise<unknown>): Promise<void> {
  // The condition is tested before each turn, so nothing scrolls if it already holds. After 200
  // turns the step fails instead of running on forever.
  for (let turn = 0; !(await isThere()); turn++) {
    expect(turn).toBeLessThan(200);
    await wheel(page, 1500);
  }
}

export async function boxOf(locator: Locator) {
  const box = await locator.boundingBox();
  // An element that is not visible has no box. Throwing names the locator and spares callers a
  // check for null.
  if (!box) {
    throw new Error(`${locator} is not on the page.`);
  }
  return box;
}
