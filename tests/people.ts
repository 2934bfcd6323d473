// Steps that the journeys through the me tab, the relation lists and the messages share.

import type { DeviceChange } from 'phone/host/control';
import type { Locator, Page } from 'playwright-core';

export const screenOf = (page: Page, name: string) => page.locator(`[data-screen="${name}"]`);

export const button = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true });

export const idle = (page: Page) => page.evaluate(() => phone.ready.then(() => phone.idle()));

export async function device(page: Page, change: DeviceChange): Promise<void> {
  await idle(page);
  await page.evaluate((wanted) => phone.device(wanted), change);
}

export const lastLink = (page: Page) =>
  page.evaluate(() => decodeURIComponent(phone.calls('navigateToURL').at(-1)?.params.url ?? ''));

/** Answers the host's dialog, and waits until it has gone. */
export async function choose(page: Page, name: string): Promise<void> {
  await button(page.locator('dialog'), name).click();
  await page.locator('dialog').waitFor({ state: 'detached' });
}

/** Closes the uppermost page. */
export async function goBack(page: Page): Promise<void> {
  await idle(page);
  await page.keyboard.press('Escape');
  await idle(page);
}

/** Holds a row down until the host's dialog comes. */
export async function longPress(page: Page, row: Locator): Promise<void> {
  await row.hover();
  await page.mouse.down();
  await page.locator('dialog').waitFor();
  await page.mouse.up();
}

export async function openMeTab(page: Page): Promise<void> {
  await button(page, '我的').click();
  await page.getByTestId('ViewID_MineItem_Follow').waitFor();
  await idle(page);
}

/** Loads the page anew without a network: only what the phone has stored can show. */
export async function reloadOffline(page: Page): Promise<void> {
  await idle(page);
  await page.goto(`${page.url()}&network=none`);
}

/** Turns the wheel over the middle of the glass until the text is in view. A negative step scrolls up. */
export async function wheelTo(page: Page, text: Locator, step: number): Promise<void> {
  await page.mouse.move(180, 450);
  for (let turn = 0; turn < 400; turn++) {
    const box = (await text.count()) > 0 ? await text.boundingBox() : null;
    if (box && box.y > 0 && box.y < 812) return;
    await page.mouse.wheel(0, step);
    await page.evaluate(() => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, 30))));
  }
  throw new Error(`${text} never came into view.`);
}
