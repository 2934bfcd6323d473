/*
 * Checks the search bar and the row of tabs in the sample screens. The text 去找“…” tells which word
 * a search was started with, so two journeys compare it with what was typed or seen. The third one
 * measures the position of a tab.
 */
import { journey } from './journey';
import { compose } from './steps';

const SHEET = '?screen=RNSamples&props={"family":"general"}';

journey(
  'a listener types, clears the field and goes on typing, and an empty field is searched for its tip',
  SHEET,
  async ({ page }) => {
    const field = page.getByPlaceholder('鲁迅');
    await field.click();
    await page.keyboard.press('Enter');
    await page.getByText('去找“鲁迅”').waitFor();

    await field.pressSequentially('雾港');
    // This composition is still open when the field is cleared. If its letters survived, the
    // search at the end would not be for exactly 来信.
    await compose(page, 'lai');
    await page.getByLabel('清除', { exact: true }).click();
    expect(await field.inputValue()).toBe('');
    await page.keyboard.type('来信');
    await page.keyboard.press('Enter');
    await page.getByText('去找“来信”').waitFor();
  },
);

journey('a tap on the search bar searches for the tip that is seen', '?empty=1', async ({ page }) => {
  // The clock is replaced before the screen opens, so that the timers of the bar belong to the one
  // that `runFor` moves ahead.
  await page.clock.install();
  await page.evaluate(() => phone.open('RNSamples', { family: 'general' }));
  const bar = page.getByTestId('ViewID_GlobalSearchBar').first();
  await bar.getByText('睡前听点慢的').first().waitFor();
  await page.clock.runFor(5000);
  await page.clock.runFor(400);
  const tip = bar.getByText('悬疑 不吓人');
  // The tip must be fully visible before the tap, as a tip that is still hidden would not be what
  // the listener sees.
  expect(await tip.evaluate((text) => getComputedStyle(text.parentElement as Element).opacity)).toBe('1');
  await bar.click();
  await page.getByText('去找“悬疑 不吓人”').waitFor();
});

journey(
  'a chosen tab comes to the middle of its row',
  SHEET,
  async ({ page }) => {
    for (const name of ['悬疑榜', '历史人文榜']) {
      const tab = page.getByRole('button', { name });
      await tab.click();
      await tab.evaluate(
        (element) =>
          new Promise<void>((resolve) => {
            const look = () => {
              const { left, right } = element.getBoundingClientRect();
              // Looks again in each frame, since the row may still be moving. In a window of 375
              // the middle is 187.5, so a tab from 150 to 225 passes.
              return Math.abs((left + right) / 2 - innerWidth / 2) < 1
                ? resolve()
                : requestAnimationFrame(look);
            };
            look();
          }),
      );
    }
  },
  { viewport: { width: 375, height: 3000 } },
);
