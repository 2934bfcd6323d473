// Journeys: tests of the phone in a real browser.
//
//   journey('a listener opens an album', '?screen=RNPlayerAlbumDetail', async ({ page }) => {
//     await page.getByText('播放').click();
//     expect(await page.evaluate(() => phone.calls('navigateToURL'))).toHaveLength(1);
//   });
//
// - Each journey has a phone of its own, in its initial state. Inside `page.evaluate` it is available as
//   `phone`.
// - Wait for something visible or for `phone.idle()`, never for a fixed time.
//   `ORVIA_SLOWER=10 npm run journeys -- NAME` slows the page's processor ten times, to find what depends on
//   time.
// - Animations are reduced: pages and sheets appear at once. For a journey about an animation, pass the
//   option `moving`.
// - Playwright repeats a click on a moving element, and scrolls it to another position each time. If
//   scrolling changes the screen, wait for the end of the animation and click with `{ scroll: 'none' }`.
// - An error in the page's log fails the journey, unless the journey has announced it with `expectError`.

import path from 'node:path';
import type {} from 'phone/host/control';
import {
  type Browser,
  type BrowserContextOptions,
  type CDPSession,
  chromium,
  errors as failures,
  type Locator,
  type Page,
} from 'playwright-core';

interface Journey {
  page: Page;
  /** Announces an error of this journey. The journey fails if the error does not occur. */
  expectError(pattern: RegExp): void;
}

type Run = (journey: Journey) => Promise<void>;

const GLASS: BrowserContextOptions = { viewport: { width: 375, height: 812 }, reducedMotion: 'reduce' };

/** Options for journeys about animations. */
export const moving: BrowserContextOptions = { reducedMotion: 'no-preference' };

// These limits only end what hangs, so they allow for slow machines, and in `npm test` for very slow ones. A step
// that hangs reports itself. A journey that hangs is closed, and its error names the current line.
export const STEP_LIMIT = Number(process.env.ORVIA_WAIT_MINUTES ?? 2) * 60_000;
const JOURNEY_LIMIT = 30 * 60_000;
jest.setTimeout(2 * JOURNEY_LIMIT);

let browser: Browser;

beforeAll(async () => {
  browser = await chromium.connect(process.env.ORVIA_BROWSER ?? '');
});

afterAll(() => browser.close());

declare global {
  /** Texts of the host's short messages (tips) and notifications, oldest first. */
  var tipsSeen: string[];
}

/** Records all short messages, because they disappear after seconds, before a busy machine may look for them. */
function noteTips(): void {
  globalThis.tipsSeen = [];
  new MutationObserver((changes) => {
    for (const node of changes.flatMap(({ addedNodes }) => [...addedNodes])) {
      if (node instanceof HTMLElement && node.matches('.tip, .notification')) {
        tipsSeen.push(node.textContent ?? '');
      }
    }
  }).observe(document, { childList: true, subtree: true });
}

/**
 * Makes the page transparent. The browser then lays it out and reacts as always, but draws nothing except open
 * dialogs: that saves a third of a journey's processor time.
 */
function drawNothing(): void {
  if (window === top) {
    const sheet = new CSSStyleSheet();
    sheet.replaceSync('html { opacity: 0 }');
    document.adoptedStyleSheets = [sheet];
  }
}

/** Takes a screenshot. `page.screenshot` alone would show an empty page. */
export async function takePicture(page: Page, file?: string): Promise<Buffer> {
  await page.evaluate(() => {
    document.adoptedStyleSheets = [];
  });
  return page.screenshot({ path: file });
}

let clicksWait = false;

/**
 * Makes every click wait until its target has stopped moving. Otherwise Playwright scrolls the page and tries
 * again, for example while a page slides in, and the journey continues at a random scroll position.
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
      await this.scrollIntoViewIfNeeded({ timeout: options?.timeout }).catch((error) => {
        // Any other error means that the target has been rendered again. The click finds the new one.
        if (error instanceof failures.TimeoutError) {
          throw error;
        }
      });
    }
    return click.call(this, options);
  };
}

/**
 * Makes every wheel event wait until the page has scrolled. Playwright returns earlier, and with several
 * events in a row the list would jump past the row that the journey looks for. This does not work for
 * iframes, such as the glass inside the workshop.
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

/** Adds the page's errors and a screenshot to the error of a failed journey. */
async function explain(error: unknown, page: Page, name: string, errors: string[]): Promise<void> {
  const picture = path.join('.cache/journeys', `${name.replaceAll(/[^\p{L}\d]+/gu, '-')}.png`);
  const taken = await takePicture(page, picture).catch(() => null);
  if (error instanceof Error) {
    const lines = [
      ...errors.map((text) => `On the console: ${text}`),
      ...(taken ? [`Picture: ${picture}`] : []),
    ];
    error.stack = `${lines.join('\n')}\n\n${error.stack}`;
  }
}

/** A page that one journey after another can use. */
interface SharedPage {
  page: Page;
  /** The options that it was made with, as text. */
  key: string;
  devTools: CDPSession;
  /**
   * True if no other journey may use it: one has failed half way, or has changed something that outlasts the
   * phone, such as the browser's clock.
   */
  isSpoilt: boolean;
}

/** The page of the last journey. */
let spare: SharedPage | null = null;

function noticeChanges(shared: SharedPage): void {
  const notice = <Owner extends object>(owner: Owner, ...names: (keyof Owner)[]) => {
    for (const name of names) {
      const method = owner[name] as (...args: unknown[]) => unknown;
      Object.assign(owner, {
        [name](...args: unknown[]) {
          shared.isSpoilt = true;
          return method.apply(owner, args);
        },
      });
    }
  };
  const { page } = shared;
  notice(page, 'addInitScript', 'emulateMedia', 'exposeFunction', 'route');
  notice(page.clock, 'install', 'setFixedTime');
  notice(page.context(), 'grantPermissions', 'newCDPSession', 'setOffline');
}

async function newPage(options: BrowserContextOptions, key: string): Promise<SharedPage> {
  const context = await browser.newContext(options);
  const page = await context.newPage();
  page.setDefaultTimeout(STEP_LIMIT);
  makeClicksWait(page);
  makeWheelWait(page);
  await page.addInitScript(noteTips);
  await page.addInitScript(drawNothing);
  const devTools = await context.newCDPSession(page);
  if (process.env.ORVIA_SLOWER) {
    await devTools.send('Emulation.setCPUThrottlingRate', { rate: Number(process.env.ORVIA_SLOWER) });
  }
  const shared = { page, key, devTools, isSpoilt: false };
  noticeChanges(shared);
  return shared;
}

/**
 * A page that has been used before starts the phone with a third of the work, because its scripts are compiled
 * and its fonts decoded. So the next journey with the same options gets it, with an empty storage.
 */
async function pageFor(options: BrowserContextOptions): Promise<SharedPage> {
  const key = JSON.stringify(options);
  const last = spare;
  spare = null;
  if (last?.key !== key) {
    await last?.page.context().close();
    return newPage(options, key);
  }
  const { page, devTools } = last;
  // Playwright's `setStorageState` would also delete the compiled scripts.
  await devTools.send('Storage.clearDataForOrigin', {
    origin: process.env.ORVIA_ADDRESS ?? '',
    storageTypes: 'all',
  });
  if (options.viewport) {
    await page.setViewportSize(options.viewport);
  }
  await page.mouse.move(0, 0);
  return last;
}

async function travel(
  name: string,
  address: string,
  run: Run,
  options: BrowserContextOptions,
): Promise<void> {
  const shared = await pageFor({ ...GLASS, ...options });
  const { page } = shared;
  const context = page.context();
  const errors: string[] = [];
  const expected: RegExp[] = [];
  page.on('pageerror', (error) => errors.push(error.message));
  page.on('console', (message) => {
    if (message.type() === 'error') {
      errors.push(message.text());
    }
  });
  const limit = setTimeout(() => context.close({ reason: `"${name}" hangs.` }), JOURNEY_LIMIT);
  try {
    await page.goto(`${process.env.ORVIA_ADDRESS}/${address.startsWith('?') ? `glass/${address}` : address}`);
    await run({ page, expectError: (pattern) => expected.push(pattern) });
    // Ends the phone: what it still writes must not reach the next one.
    await page.goto('about:blank');
  } catch (error) {
    await explain(error, page, name, errors);
    shared.isSpoilt = true;
    throw error;
  } finally {
    clearTimeout(limit);
    page.removeAllListeners('pageerror').removeAllListeners('console');
    if (shared.isSpoilt) {
      await context.close();
    } else {
      spare = shared;
    }
  }
  expect(errors.filter((error) => !expected.some((pattern) => pattern.test(error)))).toEqual([]);
  expect(expected.filter((pattern) => !errors.some((error) => pattern.test(error)))).toEqual([]);
}

/** `address` is the query of the glass, or a path of the site. */
export function journey(name: string, address: string, run: Run, options: BrowserContextOptions = {}): void {
  test(name, () => travel(name, address, run, options));
}
