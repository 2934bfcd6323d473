// Steps that many journeys take. What only comment lists need is in `commentSteps.ts`, drags are in `pointer.ts`.

import type { DeviceChange } from 'phone/host/control';
import type { Locator, Page } from 'playwright-core';
import { STEP_LIMIT } from './journey';

// Finding things

/** The topmost screen of that name. */
export const screenOf = (page: Page, moduleName: string) =>
  page.locator(`[data-screen="${moduleName}"]`).last();

/** The page on top. Those below it are still in the document. */
export const topPage = (page: Page) => page.locator('.layer:not(.covered)').last();

/** Every text that is exactly this, hidden ones too. */
export const text = (within: Page | Locator, words: string | RegExp) =>
  within.getByText(words, { exact: true });

/** The first text that can be seen and is exactly this. */
export const shown = (within: Page | Locator, words: string | RegExp) =>
  text(within, words).filter({ visible: true }).first();

export const shownOnTop = (page: Page, words: string | RegExp) => shown(topPage(page), words);

export const button = (within: Page | Locator, name: string) =>
  within.getByRole('button', { name, exact: true });

export const topOf = async (target: Locator) => (await target.first().boundingBox())?.y ?? Number.NaN;

export async function boxOf(target: Locator) {
  const box = await target.boundingBox();
  if (!box) {
    throw new Error(`${target} is not on the page.`);
  }
  return box;
}

// Waiting

export const rest = (page: Page) => page.evaluate(() => phone.ready.then(() => phone.idle()));

const nextFrame = (page: Page) => page.evaluate(() => new Promise(requestAnimationFrame));

/** Takes the step, lets the phone come to rest, and repeats until the answer is truthy. */
export async function repeatUntil(
  page: Page,
  holds: () => Promise<unknown>,
  step?: () => Promise<unknown>,
): Promise<void> {
  const deadline = Date.now() + STEP_LIMIT;
  for (let turn = 0; !(await holds()); turn++) {
    // A long list needs the turns, a slow animation needs the time.
    if (turn >= 400 && Date.now() > deadline) {
      throw new Error(`This never holds: ${holds}`);
    }
    await step?.();
    await rest(page);
    await nextFrame(page);
  }
}

/** Waits until one of the host's passing tips has been shown; it may have gone again. */
export const tip = (page: Page, words: string) =>
  page.waitForFunction((wanted) => {
    const place = tipsSeen.findIndex((seen) => seen.includes(wanted));
    // A later tip with the same words is another one.
    return place >= 0 && tipsSeen.splice(0, place + 1);
  }, words);

// The phone and its pages

export async function device(page: Page, change: DeviceChange): Promise<void> {
  await page.evaluate((wanted) => phone.device(wanted), change);
}

export async function openScreen(page: Page, moduleName: string, props: object = {}): Promise<number> {
  const rnAppId = await page.evaluate(([name, given]) => phone.open(name, given), [
    moduleName,
    props,
  ] as const);
  await rest(page);
  return rnAppId;
}

export async function openMeTab(page: Page): Promise<void> {
  await button(page, '我的').click();
  await page.getByTestId('ViewID_MineItem_Follow').waitFor();
  await rest(page);
}

/** Leaves the top page, as the phone's back action does. */
export async function goBack(page: Page): Promise<void> {
  await rest(page);
  await page.keyboard.press('Escape');
  await rest(page);
}

/** Leaves the top page by the button in its bar. */
export async function tapBack(page: Page): Promise<void> {
  await rest(page);
  await topPage(page)
    .getByLabel(/^(返回|收起|关闭)$/)
    .filter({ visible: true })
    .first()
    .click();
  await rest(page);
}

/** Waits for a screen or host page to open, goes back, and waits until it has gone. */
export async function leave(page: Page, opened: Locator): Promise<void> {
  await opened.waitFor();
  await goBack(page);
  await opened.waitFor({ state: 'detached' });
  await rest(page);
}

/** Loads the page anew without a network: only what the phone has stored can show. */
export async function reloadOffline(page: Page): Promise<void> {
  await rest(page);
  await page.goto(`${page.url()}&network=none`);
}

// Taps and typing

/** Taps a text on the top page. */
export async function tap(page: Page, words: string | RegExp): Promise<void> {
  await rest(page);
  await shownOnTop(page, words).click();
}

/** Taps the topmost control with this accessibility label. */
export const press = (page: Page, label: string) =>
  page.getByLabel(label, { exact: true }).filter({ visible: true }).last().click();

/** Holds a row down until the host's dialog comes. */
export async function longPress(page: Page, row: Locator): Promise<void> {
  await row.hover();
  await page.mouse.down();
  await page.locator('dialog').waitFor();
  await page.mouse.up();
}

/** Answers the host's dialog, and waits until it has gone. */
export async function choose(page: Page, name: string): Promise<void> {
  await button(page.locator('dialog'), name).click();
  await page.locator('dialog').waitFor({ state: 'detached' });
}

/** Fills the host's input, once it has opened, and sends the text. */
export async function write(page: Page, words: string): Promise<void> {
  await page.locator('dialog textarea').fill(words);
  await choose(page, '发送');
}

// Scrolling

/**
 * Turns the wheel; a negative distance scrolls up.
 * By default the pointer stays beside the cards, which would render again under it.
 */
export async function wheel(page: Page, distance: number, x = 15, y = 520): Promise<void> {
  await page.mouse.move(x, y);
  await page.mouse.wheel(0, distance);
  await rest(page);
}

export const scrollUntil = (page: Page, holds: () => Promise<unknown>, step = 1500) =>
  repeatUntil(page, holds, () => wheel(page, step));

const placeOf = async (target: Locator) => ((await target.count()) > 0 ? topOf(target) : Number.NaN);

/** Scrolls down until the target stands in the upper part of the glass, or the list can go no further with it in view. */
export async function scrollTo(page: Page, target: Locator): Promise<void> {
  let y = Number.NaN;
  await scrollUntil(
    page,
    async () => {
      const before = y;
      y = await placeOf(target);
      return y < 600 || (y === before && y < 800);
    },
    400,
  );
}

/** Scrolls by `step` at a time until the target's top is on the glass. A negative step scrolls up. */
export const wheelTo = (page: Page, target: Locator, step: number) =>
  scrollUntil(page, () => placeOf(target).then((y) => y > 0 && y < 812), step);

/** Scrolls down until the list has drawn the target, and brings it to the middle. */
export async function scrollToMiddle(page: Page, target: Locator): Promise<void> {
  await scrollUntil(page, () => target.count(), 400);
  await target.first().evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await rest(page);
}

// What reached the host

/** The parameters of each request for the path, oldest first. */
export async function requestsTo(page: Page, path: string): Promise<Record<string, unknown>[]> {
  return page.evaluate(
    (wanted) =>
      phone
        .calls()
        .filter(({ params }) => params?.path === wanted)
        .map(({ params }) => params.queries ?? params.params),
    path,
  );
}

/** The links that screens have opened, decoded, oldest first. */
export const links = (page: Page) =>
  page.evaluate(() => phone.calls('navigateToURL').map(({ params }) => decodeURIComponent(params.url)));

export const lastLink = async (page: Page) => (await links(page)).at(-1) ?? '';

export const eventsNamed = (page: Page, eventName: string) =>
  page.evaluate(
    (name) =>
      phone
        .calls('onJSEvent')
        .map(({ params }) => params)
        .filter((event) => event.eventName === name),
    eventName,
  );
