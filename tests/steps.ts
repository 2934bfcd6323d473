// Steps of many journeys. Those for lists of comments are in `commentSteps.ts`, drags are in `pointer.ts`.

import type { DeviceChange } from 'phone/host/control';
import type { Locator, Page } from 'playwright-core';
import { DOUBLE_TAP_TIME } from 'src/Core/hooks/useOneAtATime';
import { STEP_LIMIT } from './journey';

// Finding things

/** The topmost screen of that name. */
export const screenOf = (page: Page, moduleName: string) =>
  page.locator(`[data-screen="${moduleName}"]`).last();

/** The top page. Those below it are still in the document. */
export const topPage = (page: Page) => page.locator('.layer:not(.covered)').last();

/** All elements with exactly this text, including hidden ones. */
export const text = (within: Page | Locator, words: string | RegExp) =>
  within.getByText(words, { exact: true });

/** The first visible element with exactly this text. */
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

export const untilIdle = (page: Page) => page.evaluate(() => phone.ready.then(() => phone.idle()));

const nextFrame = (page: Page) => page.evaluate(() => new Promise(requestAnimationFrame));

/** Repeats a step until `holds` returns something truthy. Waits for `phone.idle()` after each step. */
export async function repeatUntil(
  page: Page,
  holds: () => Promise<unknown>,
  step?: () => Promise<unknown>,
): Promise<void> {
  const deadline = Date.now() + STEP_LIMIT;
  for (let turn = 0; !(await holds()); turn++) {
    // A long list needs many steps, a slow animation needs time.
    if (turn >= 400 && Date.now() > deadline) {
      throw new Error(`This never holds: ${holds}`);
    }
    await step?.();
    await untilIdle(page);
    await nextFrame(page);
  }
}

/** Waits until the host has shown this short message. It may have disappeared again. */
export const tip = (page: Page, words: string) =>
  page.waitForFunction((wanted) => {
    const place = tipsSeen.findIndex((seen) => seen.includes(wanted));
    // Each message counts once, so a later one with the same text is found separately.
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
  await untilIdle(page);
  return rnAppId;
}

export async function openMeTab(page: Page): Promise<void> {
  await button(page, '我的').click();
  await page.getByTestId('ViewID_MineItem_Follow').waitFor();
  await untilIdle(page);
}

/** Goes back, as with the phone's back button. */
export async function goBack(page: Page): Promise<void> {
  await untilIdle(page);
  await page.keyboard.press('Escape');
  await untilIdle(page);
}

/** Goes back with the button in the page's bar. */
export async function tapBack(page: Page): Promise<void> {
  await untilIdle(page);
  await topPage(page)
    .getByLabel(/^(返回|收起|关闭)$/)
    .filter({ visible: true })
    .first()
    .click();
  await untilIdle(page);
}

/** Waits until a screen or host page is open, goes back, and waits until it has closed. */
export async function leave(page: Page, opened: Locator): Promise<void> {
  await opened.waitFor();
  await goBack(page);
  await opened.waitFor({ state: 'detached' });
  await untilIdle(page);
}

/** Reloads the page without a network, so that only stored data is shown. */
export async function reloadOffline(page: Page): Promise<void> {
  await untilIdle(page);
  await page.goto(`${page.url()}&network=none`);
}

// Taps and typing

/** Taps a text on the top page. */
export async function tap(page: Page, words: string | RegExp): Promise<void> {
  await untilIdle(page);
  await shownOnTop(page, words).click();
}

/** Waits until the next tap cannot be the second one of a double tap, which follow buttons ignore. */
export const afterDoubleTap = (page: Page) => page.waitForTimeout(DOUBLE_TAP_TIME);

/** Taps the topmost control with this accessibility label. */
export const press = (page: Page, label: string) =>
  page.getByLabel(label, { exact: true }).filter({ visible: true }).last().click();

/** Holds a row until the host's dialog opens. */
export async function longPress(page: Page, row: Locator): Promise<void> {
  await row.hover();
  await page.mouse.down();
  await page.locator('dialog').waitFor();
  await page.mouse.up();
}

/** Chooses an option in the host's dialog, and waits until it has closed. */
export async function choose(page: Page, name: string): Promise<void> {
  await button(page.locator('dialog'), name).click();
  await page.locator('dialog').waitFor({ state: 'detached' });
}

/** Writes a text in the host's input and sends it. */
export async function write(page: Page, words: string): Promise<void> {
  await page.locator('dialog textarea').fill(words);
  await choose(page, '发送');
}

/** Types letters with an input method that is still composing. `keyboard.insertText` ends it. */
export async function compose(page: Page, letters: string): Promise<void> {
  const keyboard = await page.context().newCDPSession(page);
  const selection = { selectionStart: letters.length, selectionEnd: letters.length };
  await keyboard.send('Input.imeSetComposition', { text: letters, ...selection });
}

// Scrolling

/**
 * Turns the mouse wheel; a negative distance scrolls up. By default the pointer is beside the cards, because
 * cards render again under a pointer.
 */
export async function wheel(page: Page, distance: number, x = 15, y = 520): Promise<void> {
  await page.mouse.move(x, y);
  await page.mouse.wheel(0, distance);
  await untilIdle(page);
}

export const scrollUntil = (page: Page, holds: () => Promise<unknown>, step = 1500) =>
  repeatUntil(page, holds, () => wheel(page, step));

const placeOf = async (target: Locator) => ((await target.count()) > 0 ? topOf(target) : Number.NaN);

/** Scrolls down until the target is in the upper part of the glass, or visible at the end of the list. */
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

/** Scrolls in steps until the top of the target is visible. A negative `step` scrolls up. */
export const wheelTo = (page: Page, target: Locator, step: number) =>
  scrollUntil(page, () => placeOf(target).then((y) => y > 0 && y < 812), step);

/** Scrolls down until the list has rendered the target, and moves it to the middle. */
export async function scrollToMiddle(page: Page, target: Locator): Promise<void> {
  await scrollUntil(page, () => target.count(), 400);
  await target.first().evaluate((element) => element.scrollIntoView({ block: 'center' }));
  await untilIdle(page);
}

// What reached the host

/** Returns the parameters of each request for the path, oldest first. */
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

/** Returns the decoded links that screens have opened, oldest first. */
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
