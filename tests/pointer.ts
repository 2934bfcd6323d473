// Drags by mouse and by finger, and wheel events that scroll by the same distance. The first move is sent
// before the page has handled the touch. Otherwise a busy machine would detect a long press.

import type { Page } from 'playwright-core';

type Point = [x: number, y: number];
type Drag = (page: Page, from: Point, to: Point) => Promise<void>;

const STEPS = 8;

export const byMouse: Drag = async (page, from, to) => {
  await page.mouse.move(...from);
  await Promise.all([page.mouse.down(), page.mouse.move(...to, { steps: STEPS })]);
  await page.mouse.up();
};

export const byWheel: Drag = async (page, from, to) => {
  await page.mouse.move(...from);
  await page.mouse.wheel(from[0] - to[0], from[1] - to[1]);
};

/** Needs a context with `hasTouch`. */
export const byFinger: Drag = async (page, from, to) => {
  const browser = await page.context().newCDPSession(page);
  const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', points: Point[]) =>
    browser.send('Input.dispatchTouchEvent', { type, touchPoints: points.map(([x, y]) => ({ x, y })) });
  const moveTo = (share: number) =>
    send('touchMove', [[from[0] + (to[0] - from[0]) * share, from[1] + (to[1] - from[1]) * share]]);
  await Promise.all([send('touchStart', [from]), moveTo(1 / STEPS)]);
  for (let step = 2; step <= STEPS; step++) {
    await moveTo(step / STEPS);
  }
  await send('touchEnd', []);
  await browser.detach();
};
