// Drags: by mouse, by finger, and the turn of a wheel that moves the content as far. The first step is on its way before
// the page has answered the touch, or a busy machine would make a long press of it.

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

/** The glass must have been opened with `hasTouch`. */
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
