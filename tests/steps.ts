// Steps that many journeys take.

import type { Locator, Page } from 'playwright-core';

export const rest = (page: Page) => page.evaluate(() => phone.idle());

/** The topmost screen of that name. */
export const screenOf = (page: Page, moduleName: string) =>
  page.locator(`[data-screen="${moduleName}"]`).last();

/** The first text that can be seen and is exactly this. */
export const shown = (within: Page | Locator, text: string) =>
  within.getByText(text, { exact: true }).filter({ visible: true }).first();

export async function openScreen(page: Page, moduleName: string, props: object = {}): Promise<number> {
  const rnAppId = await page.evaluate(([name, given]) => phone.open(name, given), [
    moduleName,
    props,
  ] as const);
  await rest(page);
  return rnAppId;
}

/** Leaves the top page, as the phone's back action does. */
export async function goBack(page: Page): Promise<void> {
  await rest(page);
  await page.keyboard.press('Escape');
  await rest(page);
}

/** Turns the wheel until the target stands in the upper part of the glass, or the list can go no further with it in view. */
export async function scrollTo(page: Page, target: Locator): Promise<void> {
  // Beside the cards, which would render again under the pointer.
  await page.mouse.move(15, 520);
  let before: number | undefined;
  for (let turn = 0; turn < 150; turn++) {
    const y = (await target.count()) > 0 ? (await target.first().boundingBox())?.y : undefined;
    if (y !== undefined && (y < 600 || (y === before && y < 800))) {
      return;
    }
    before = y;
    await page.mouse.wheel(0, 400);
    await rest(page);
  }
  throw new Error(`Scrolling does not lead to ${target}.`);
}

/** Takes the step, lets the phone come to rest, and repeats until the condition holds. */
export async function repeatUntil(
  page: Page,
  holds: () => Promise<boolean>,
  step?: () => Promise<void>,
): Promise<void> {
  for (let turn = 0; !(await holds()); turn++) {
    if (turn === 300) throw new Error(`This never holds: ${holds}`);
    await step?.();
    await rest(page);
  }
}

/** The parameters of each request for the path, oldest first. */
export async function requestsTo(page: Page, path: string): Promise<Record<string, unknown>[]> {
  const calls = await page.evaluate(() => phone.calls());
  return calls
    .filter(({ params }) => params?.path === path)
    .map(({ params }) => params.queries ?? params.params);
}
