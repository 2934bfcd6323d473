/*
 * Checks how a bottom sheet closes when attempts overlap, and what happens when it is shown again
 * in the middle of closing. The screen puts its sheet on globalThis and prints how often its owner
 * was told of a close, so the journeys drive the one and read the other.
 */
import type { Page } from 'playwright-core';
import { journey, moving } from './journey';
import { byMouse } from './pointer';
import type {} from './screens/BottomSheet';
import { untilIdle } from './steps';

const show = (page: Page) => page.evaluate(() => globalThis.sheet?.show());
const hide = (page: Page) => page.evaluate(() => globalThis.sheet?.hide());

journey(
  'a bottom sheet closes in every way, and always notifies its owner',
  '?screen=TestBottomSheet',
  async ({ page }) => {
    // Gathers the promise of each hide made by program, so that the end can check that all of them
    // resolve to true.
    const hides: Promise<unknown>[] = [];
    const ways: Record<string, () => unknown> = {
      // The push returns a number, so the loop does not wait for the hide itself. Waiting could
      // block here, as the animations stand still at that moment.
      program: () => hides.push(hide(page)),
      tap: () => page.mouse.click(100, 200),
      swipe: () => byMouse(page, [100, 510], [100, 800]),
      back: () => page.keyboard.press('Escape'),
    };
    const browser = await page.context().newCDPSession(page);
    await browser.send('Animation.enable');
    // A rate of 0 freezes the slide between the two attempts, and 1 lets it run to its end.
    const setSpeed = (playbackRate: number) => browser.send('Animation.setPlaybackRate', { playbackRate });
    await page.getByText('关了 0 次').waitFor();
    let closes = 0;
    for (const first of Object.keys(ways)) {
      for (const second of Object.keys(ways)) {
        await show(page);
        await untilIdle(page);
        // The second attempt to close comes while the sheet slides out.
        await setSpeed(0);
        await ways[first]();
        await ways[second]();
        await setSpeed(1);
        await page.getByText('面板').waitFor({ state: 'detached' });
        // Two attempts count as one close, so the 16 pairs of ways end at 16.
        closes += 1;
        await page.getByText(`关了 ${closes} 次`).waitFor();
        // Hiding a closed sheet must resolve too, without notifying the owner, or the next round's
        // count would be one too high.
        hides.push(hide(page));
      }
    }
    expect(new Set(await Promise.all(hides))).toEqual(new Set([true]));
  },
  moving,
);

journey(
  'a bottom sheet that is opened again while it closes stays open',
  '?screen=TestBottomSheet',
  async ({ page }) => {
    await page.getByText('关了 0 次').waitFor();
    await show(page);
    await untilIdle(page);
    // Both calls run in one evaluation, so the sheet has no time to finish closing between them.
    // The returned promise is awaited by evaluate.
    const settled = await page.evaluate(() => {
      const hidden = globalThis.sheet?.hide();
      globalThis.sheet?.show();
      return hidden;
    });
    expect(settled).toBe(true);
    await untilIdle(page);
    await page.getByLabel('关闭').click();
    // The interrupted hide counts as the first close and the button as the second.
    await page.getByText('关了 2 次').waitFor();
    await page.getByText('面板').waitFor({ state: 'detached' });
  },
  moving,
);
