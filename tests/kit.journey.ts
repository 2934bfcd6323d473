// The UI kit in a browser must behave as on a phone.

import type { Page } from 'playwright-core';
import { journey, moving } from './journey';
import { byFinger, byMouse, byWheel } from './pointer';
import type {} from './screens/kit/notes';
import { compose } from './steps';

/**
 * The mouse journeys use these options too. `moving` replaces the reduced motion of the default
 * options, so lists, pages and sheets are tested with their animations.
 */
const touch = { hasTouch: true, ...moving };

/** Waits until the list has measured its rows, which it needs for scrolling to one. */
async function laidOut(page: Page): Promise<void> {
  await page.getByText('F4').waitFor();
  for (let frame = 0; frame < 4; frame++) {
    await page.evaluate(() => new Promise(requestAnimationFrame));
  }
}

/** Waits for the note `last`, then returns all notes of the screen and clears them. */
async function notes(page: Page, last: string): Promise<string[]> {
  // `notes` may not exist yet when the wait begins, hence the `?.`. `splice(0)` empties the array
  // in place, so each call returns only what was noted since the call before. Notes that follow
  // `last` closely may be included.
  await page.waitForFunction((text) => globalThis.notes?.includes(text), last);
  return page.evaluate(() => globalThis.notes?.splice(0) ?? []);
}

describe.each([
  ['a mouse', byMouse],
  ['a finger', byFinger],
])('by %s', (_, drag) => {
  journey(
    'a list reports a drag, but does not scroll when a view inside it handles the pan',
    '?screen=TestList',
    async ({ page }) => {
      const { y = 0 } = (await page.getByTestId('handle').boundingBox()) ?? {};
      // The drag starts inside the handle, 50 pixels below its top, and goes up by 45. If the list
      // had also reacted, "drag" or "scrolls" would stand beside "handle".
      await drag(page, [100, y + 50], [100, y + 5]);
      expect(await notes(page, 'handle')).toEqual(['handle']);
      await drag(page, [100, 600], [100, 400]);
      // Only the order up to "let go" is fixed; `slice` drops what the list may note afterwards.
      expect((await notes(page, 'let go')).slice(0, 3)).toEqual(['drag', 'scrolls', 'let go']);
    },
    touch,
  );

  journey(
    'a long pull refreshes once, and on iOS the list moves down',
    '?screen=TestList',
    async ({ page }) => {
      await page.getByText('第 9 行').waitFor();
      await drag(page, [100, 300], [100, 600]);
      // Waits for "rest" and not for "refresh", so that a second refresh during the same pull
      // would be among the notes and fail the count below.
      const heard = await notes(page, 'rest');
      expect(heard).toContain('gives');
      expect(heard.filter((note) => note === 'refresh')).toHaveLength(1);
    },
    touch,
  );

  journey(
    'on Android the control comes down over the list',
    '?screen=TestList&os=android',
    async ({ page }) => {
      await page.getByText('第 9 行').waitFor();
      await drag(page, [100, 300], [100, 600]);
      const heard = await notes(page, 'refresh');
      // "gives" is the note that the iOS journey above requires. Here it must be missing, because
      // the list itself stays in place under the control.
      expect(heard.filter((note) => note === 'gives' || note === 'refresh')).toEqual(['refresh']);
    },
    touch,
  );

  journey(
    'a swipe changes the page, unless a view inside has claimed the touch',
    '?screen=TestPager',
    async ({ page }) => {
      await page.getByText('第一页', { exact: true }).waitFor();
      // Takes the note of the first page away, so that the comparisons below contain only what the
      // swipes cause.
      await notes(page, 'page 0');
      const slider = await page.getByTestId('slider').boundingBox();
      const y = (slider?.y ?? 0) + 30;
      await drag(page, [300, y], [100, y]);
      expect(await notes(page, 'slider')).toEqual(['slider']);
      // Well past the middle, so that the page changes regardless of the swipe's speed.
      await drag(page, [330, 600], [50, 600]);
      // The full order matters: the new page is reported after the pager starts settling and
      // before it is idle. The button below changes the page without a finger, so its notes lack
      // "dragging".
      expect(await notes(page, 'idle')).toEqual(['dragging', 'settling', 'page 1', 'idle']);
      await page.getByText('回到第一页').click();
      expect(await notes(page, 'idle')).toEqual(['settling', 'page 0', 'idle']);
    },
    touch,
  );

  journey(
    'a sheet goes when it is pulled down at the top of its body',
    '?screen=TestSheet',
    async ({ page }) => {
      await page.getByText('打开').click();
      await notes(page, 'shown');
      await drag(page, [100, 480], [100, 800]);
      // The sheet must report its closing exactly once. Its body is awaited separately, as it may
      // still be in the page when the note arrives.
      expect(await notes(page, 'close')).toEqual(['close']);
      await page.getByTestId('body').waitFor({ state: 'detached' });
    },
    touch,
  );
});

describe.each([
  ['a wheel', byWheel],
  ['a mouse', byMouse],
  ['a finger', byFinger],
])('by %s', (_, drag) => {
  journey(
    'a list of sections scrolls to a header, and reports visible rows after the first drag',
    '?screen=TestSections',
    async ({ page }) => {
      await laidOut(page);
      await page.getByText('to header B').click();
      // The comparison is exact: scrolling by a call must not report visible rows. Only the drag
      // that follows may bring "seen A".
      expect(await notes(page, 'rest 440')).toEqual(['rest 440']);
      await drag(page, [100, 100], [100, 700]);
      await notes(page, 'seen A');
    },
    touch,
  );

  journey(
    'an inverted list starts at the bottom and is pulled down to its end',
    '?screen=TestInvertedList',
    async ({ page }) => {
      await page.getByText('第 19 条').waitFor();
      // The glass is 812 pixels high, so the newest row has its top at 752 and fills the last 60
      // pixels.
      expect((await page.getByText('第 0 条').boundingBox())?.y).toBe(812 - 60);
      await drag(page, [100, 200], [100, 700]);
      expect(await notes(page, 'oldest')).toEqual(['oldest']);
    },
    touch,
  );
});

// On iOS the list rests at 540, which is 40 less than the 580 on Android. The row therefore stands
// 40 pixels lower on the glass, which leaves the sticky header its room.
describe.each([
  ['ios', 'below the sticky header', 540],
  ['android', 'at the top', 580],
])('on %s', (os, where, offset) => {
  journey(`a row that is scrolled to stands ${where}`, `?screen=TestSections&os=${os}`, async ({ page }) => {
    await laidOut(page);
    await page.getByText('to row B2').click();
    // The wait is the whole check: another resting offset never produces this note, and the step
    // ends at its time limit.
    await notes(page, `rest ${offset}`);
  });
});

journey(
  'a swipe changes the page even if a busy browser reports it in one step',
  '?screen=TestPager',
  async ({ page }) => {
    await page.getByText('第一页', { exact: true }).waitFor();
    await notes(page, 'page 0');
    await page.mouse.move(300, 600);
    await page.mouse.down();
    // Without a `steps` option Playwright sends a single move, here of 240 pixels, so the pager
    // gets no intermediate positions from which to work out a speed.
    await page.mouse.move(60, 600);
    await page.mouse.up();
    expect(await notes(page, 'idle')).toContain('page 1');
  },
);

journey(
  'a sheet slides out before it reports that it has closed',
  '?screen=TestSheet',
  async ({ page }) => {
    await page.getByText('打开').click();
    expect(await notes(page, 'shown')).toEqual(['shown']);
    // Tapping a row must not close the sheet. If it did, the exact comparison below would find
    // more than one "close".
    await page.getByText('第 3 行').click();
    await page.getByText('收起').click();
    expect(await notes(page, 'close')).toEqual(['close']);
  },
  moving,
);

journey('texts are cut, counted and touched as on a phone', '?screen=TestText', async ({ page }) => {
  // The pattern demands text between the ellipsis and the closing 》, so the title has to be
  // shortened inside its brackets and not at its end.
  await page
    .getByTestId('title')
    .filter({ hasText: /^包含《.*….+》$/ })
    .waitFor();
  // The picture counts as one character.
  expect(await notes(page, '5+5+5')).toContain('5+5+5');
  expect((await page.getByTestId('line').boundingBox())?.height).toBe(20);
  const button = await page.getByTestId('wider').boundingBox();
  // Clicks 15 pixels to the left of the button's drawn box. The full title appears only if the
  // button's touch area extends that far.
  await page.mouse.click((button?.x ?? 0) - 15, (button?.y ?? 0) + 5);
  await page.getByText('包含《第一回甄士隐梦幻识通灵》').waitFor();
});

journey('a view is measured although the callback before threw', '?screen=TestText', async (test) => {
  test.expectError(/^not this one$/);
  const width = await test.page.getByTestId('wider').evaluate((element) => {
    const view = element as unknown as {
      measure(answer: (x: number, y: number, width: number) => void): void;
    };
    // The first callback throws on purpose. The second `measure` must still answer, or the promise
    // below would never resolve.
    view.measure(() => {
      throw new Error('not this one');
    });
    return new Promise((resolve) => view.measure((_x, _y, width) => resolve(width)));
  });
  expect(width).toBe(60);
});

journey(
  'a text field reports no change while an input method composes',
  '?screen=TestText',
  async ({ page }) => {
    await page.getByPlaceholder('搜索').click();
    for (const letters of ['h', 'ho', 'hong']) {
      await compose(page, letters);
    }
    await page.keyboard.insertText('红');
    // Notes that begin with a digit, such as "5+5+5", come from another part of this screen. After
    // they are removed, any "h", "ho" or "hong" would show that the field reported unfinished
    // input.
    expect((await notes(page, '红')).filter((note) => !/^\d/.test(note))).toEqual(['红']);
  },
);

journey(
  'the phone is idle only when the effects of a slow screen have run',
  '?screen=TestSteps',
  async ({ page }) => {
    await page.evaluate(() => {
      phone.emit({ subevent: 'DidBecomeActive' });
      return phone.idle();
    });
    // The text is read once, without waiting for a value. If `idle` resolved too early, a smaller
    // step would be found here.
    expect(await page.getByTestId('step').textContent()).toBe('8');
  },
);
