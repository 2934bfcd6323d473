// Journeys through the phone in a real browser.
//
//   journey('a listener opens an album', '?screen=RNPlayerAlbumDetail', async ({ page }) => {
//     await page.getByText('播放').click();
//     expect(await page.evaluate(() => phone.calls('navigateToURL'))).toHaveLength(1);
//   });
//
// - Each journey has a phone of its own, as new. Inside `page.evaluate` the handle is `phone`.
// - Wait for what a person sees, or for `phone.idle()`; never for a time. `ORVIA_SLOWER=10 npm run journeys -- NAME` slows
//   the page's processor ten times, and so finds what depends on time.
// - The phone moves less: pages and sheets come and go at once. A journey about a movement gives the option `moving`.
// - A click on something that still moves is tried again, and each try scrolls it to another place in its list. Where
//   scrolling changes the screen, wait for the movement to end and click with `{ scroll: 'none' }`.
// - An error on the page's console fails the journey, unless `expectError` has said what it will look like.

import path from 'node:path';
import type {} from 'phone/host/control';
import {
  type Browser,
  type BrowserContextOptions,
  chromium,
  errors as failures,
  type Locator,
  type Page,
} from 'playwright-core';

interface Journey {
  page: Page;
  /** An error that belongs to this journey; it must appear. */
  expectError(pattern: RegExp): void;
}

type Run = (journey: Journey) => Promise<void>;

const GLASS: BrowserContextOptions = { viewport: { width: 375, height: 812 }, reducedMotion: 'reduce' };

/** For journeys about what moves. */
export const moving: BrowserContextOptions = { reducedMotion: 'no-preference' };

// These end what hangs, and nothing else: a machine may be as slow as it likes. A step that never ends says so itself; a
// journey that never ends is torn down, and its error then names the line that it had reached.
export const STEP_LIMIT = 10 * 60_000;
const JOURNEY_LIMIT = 30 * 60_000;
jest.setTimeout(2 * JOURNEY_LIMIT);

let browser: Browser;

beforeAll(async () => {
  browser = await chromium.connect(process.env.ORVIA_BROWSER ?? '');
});

afterAll(() => browser.close());

declare global {
  /** The words of the host's passing tips, oldest first. */
  var tipsSeen: string[];
}

/** A tip goes by itself after two seconds, which a busy machine may take to look for it. */
function noteTips(): void {
  globalThis.tipsSeen = [];
  new MutationObserver((changes) => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      if (node instanceof HTMLElement && node.matches('.tip')) tipsSeen.push(node.textContent ?? '');
    }
  }).observe(document, { childList: true, subtree: true });
}

let clicksWait = false;

/**
 * When Playwright finds the target of a click still moving, as on a page that slides in, it scrolls the page and tries
 * again. That would change what the journey sees next, by chance. So every click first waits until its target stands still.
 */
function makeClicksWait(page: Page): void {
  if (clicksWait) {
    return;
  }
  clicksWait = true;
  const everyLocator: Locator = Object.getPrototypeOf(page.locator('html'));
  const { click } = everyLocator;
  everyLocator.click = async function (options) {
    if (options?.scroll !== 'none') {
      await this.scrollIntoViewIfNeeded().catch((error) => {
        // Otherwise the target was drawn anew meanwhile, and the click looks for it again.
        if (error instanceof failures.TimeoutError) {
          throw error;
        }
      });
    }
    return click.call(this, options);
  };
}

/**
 * Playwright's wheel returns before the page has heard of it. Turned again too soon, the list leaps past what the journey
 * is looking for. So each turn waits until the page has scrolled. Frames of a page, such as the glass, are not heard.
 */
function makeWheelWait(page: Page): void {
  const { mouse } = page;
  const wheel = mouse.wheel.bind(mouse);
  const LONGEST = 20;
  mouse.wheel = async (x, y) => {
    await page.evaluate((longest) => {
      const heard = new Promise<void>((resolve) => {
        document.addEventListener('wheel', () => resolve(), { capture: true, once: true, passive: true });
      });
      const frames = async (count: number) => {
        for (let frame = 0; frame < count; frame++) {
          await new Promise(requestAnimationFrame);
        }
      };
      Object.assign(globalThis, {
        wheelTurned: Promise.race([heard.then(() => frames(2)), frames(longest)]),
      });
    }, LONGEST);
    await wheel(x, y);
    await page.evaluate(() => (globalThis as { wheelTurned?: Promise<void> }).wheelTurned);
  };
}

/** What helps to find out why a journey ended early: the page's errors, and a picture of what it showed. */
async function explain(error: unknown, page: Page, name: string, errors: string[]): Promise<void> {
  const picture = path.join('.cache/journeys', `${name.replaceAll(/[^\p{L}\d]+/gu, '-')}.png`);
  const taken = await page.screenshot({ path: picture }).catch(() => null);
  if (error instanceof Error) {
    const lines = [
      ...errors.map((text) => `On the console: ${text}`),
      ...(taken ? [`Picture: ${picture}`] : []),
    ];
    error.stack = `${lines.join('\n')}\n\n${error.stack}`;
  }
}

async function travel(
  name: string,
  address: string,
  run: Run,
  options: BrowserContextOptions,
): Promise<void> {
  const context = await browser.newContext({ ...GLASS, ...options });
  const page = await context.newPage();
  const errors: string[] = [];
  const expected: RegExp[] = [];
  page.setDefaultTimeout(STEP_LIMIT);
  makeClicksWait(page);
  makeWheelWait(page);
  await page.addInitScript(noteTips);
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') {
      errors.push(message.text());
    }
  });
  if (process.env.ORVIA_SLOWER) {
    const browserOfPage = await context.newCDPSession(page);
    await browserOfPage.send('Emulation.setCPUThrottlingRate', { rate: Number(process.env.ORVIA_SLOWER) });
  }
  const limit = setTimeout(() => context.close({ reason: `"${name}" hangs.` }), JOURNEY_LIMIT);
  try {
    await page.goto(`${process.env.ORVIA_ADDRESS}/${address.startsWith('?') ? `glass/${address}` : address}`);
    await run({ page, expectError: (pattern) => expected.push(pattern) });
  } catch (error) {
    await explain(error, page, name, errors);
    throw error;
  } finally {
    clearTimeout(limit);
    await context.close();
  }
  expect(errors.filter((error) => !expected.some((pattern) => pattern.test(error)))).toEqual([]);
  expect(expected.filter((pattern) => !errors.some((error) => pattern.test(error)))).toEqual([]);
}

/** `address` is the glass's query, or a path of the site. */
export function journey(name: string, address: string, run: Run, options: BrowserContextOptions = {}): void {
  test(name, () => travel(name, address, run, options));
}
