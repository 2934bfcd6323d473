import type { Page } from 'playwright-core';
import { journey } from './journey';
import { button, repeatUntil, scrollToMiddle, untilIdle } from './steps';

const store = '?screen=RNStoreSimpleList';

/** Returns the top and bottom of each section's visible content, in order. */
const extents = (page: Page) =>
  page.getByTestId(/^section /).evaluateAll((sections) =>
    sections
      .map((section) => {
        const drawn = [...section.querySelectorAll('*')]
          .filter(({ childElementCount }) => childElementCount === 0)
          .map((element) => element.getBoundingClientRect())
          .filter(({ height }) => height > 1);
        return {
          name: section.getAttribute('data-testid'),
          top: Math.min(...drawn.map(({ top }) => top)),
          bottom: Math.max(...drawn.map(({ bottom }) => bottom)),
        };
      })
      .sort((one, other) => one.top - other.top),
  );

journey('the sections of the store do not overlap at any width', store, async ({ page }) => {
  for (const width of [320, 375, 414, 768, 1024]) {
    // High enough to show all sections at once.
    await page.setViewportSize({ width, height: 8000 });
    await untilIdle(page);
    await page.getByText('热听榜').waitFor();
    // After a change of width, the list first places its rows by estimated heights.
    await repeatUntil(page, async () => {
      const sections = await extents(page);
      return sections.every(({ bottom }, i) => bottom <= (sections[i + 1]?.top ?? Infinity));
    });
    expect(await extents(page)).toHaveLength(18);
  }
});

journey('batches change one after another, and a tap opens the visible album', store, async ({ page }) => {
  const section = page.getByTestId('section s4');
  const change = button(section, '换一批');
  await scrollToMiddle(page, change);
  const albums = async () => (await section.getByRole('button').allInnerTexts()).slice(0, -1);
  /**
   * Taps twice at once. The button ignores taps until all albums have changed, so at most one of them counts.
   * That one is reported.
   */
  const tap = () =>
    change.evaluate((element) => {
      const reports = () => phone.calls('osslog').length;
      const before = reports();
      for (let taps = 0; taps < 2; taps++) {
        (element as HTMLElement).click();
      }
      return reports() > before;
    });
  const turn = async () => {
    const before = await albums();
    await repeatUntil(page, tap);
    await repeatUntil(page, async () => !(await albums()).some((name) => before.includes(name)));
  };

  const shown = new Set(await albums());
  for (let turns = 0; turns < 4; turns++) {
    await turn();
    for (const name of await albums()) {
      shown.add(name);
    }
  }
  expect(shown.size).toBe(30);

  const [name] = await albums();
  await section.getByText(name).click();
  const saved = await page.evaluate(() => phone.calls('saveModels').at(-1)?.params.models[0].albumInfo);
  expect(saved.name).toBe(name);
  expect(await page.evaluate(() => phone.calls('navigateToURL').at(-1)?.params.url)).toContain(
    `albumId=${saved.albumId}`,
  );
});
