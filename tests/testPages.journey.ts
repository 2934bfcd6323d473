/*
 * Tests the screen that replaces a crashed one, then a modal whose swipe settings are typed into
 * text fields.
 */
import { journey, moving } from './journey';
import { byMouse } from './pointer';

journey(
  'a crashed screen shows the id of its report, and restarts after a tap',
  '?screen=RNTestPages',
  async ({ page, expectError }) => {
    // Announced before the tap, since the crash is intended here.
    expectError(/DevFatalErrorPleaseIgnore/);
    const fail = page.getByText('制造Fatal Error');
    await fail.click();
    await page.getByText('系统出错，请重试').waitFor();
    const { tags, reports } = await page.evaluate(() => phone.crash());
    expect(tags).toMatchObject({ moduleName: 'RNTestPages', moduleVersion: expect.any(String) });
    expect(reports).toHaveLength(1);
    await page.getByText(/^ErrorTraceId: .+/).waitFor();
    await page.getByRole('button', { name: '重试' }).click();
    await fail.waitFor();
  },
);

describe.each(['ios', 'android'])('on %s', (os) => {
  journey(
    'the modal container applies the typed settings',
    `?screen=RNTestPagesModal&os=${os}`,
    async ({ page }) => {
      const panel = page.getByText('测试 Panel');
      const show = async () => {
        await page.getByText('显示Modal').click();
        await page.evaluate(() => phone.idle());
      };
      await show();
      // Before any setting is typed, a drag downwards closes the panel.
      await byMouse(page, [60, 516], [60, 808]);
      await panel.waitFor({ state: 'detached' });

      await page.getByPlaceholder('swipeMoveDirection').fill('leftToRight');
      await show();
      // With `leftToRight` the same drag must leave the panel open, so that the sideways drag
      // after it has something to close.
      await byMouse(page, [60, 516], [60, 808]);
      await page.evaluate(() => phone.idle());
      await byMouse(page, [60, 530], [350, 530]);
      await panel.waitFor({ state: 'detached' });

      await page.getByPlaceholder('canSwipeBack').fill('0');
      await show();
      await byMouse(page, [60, 530], [350, 530]);
      // Lets a closing animation finish first; otherwise the panel could still be counted while on
      // its way out. The click at the end shows that it can still be closed without a swipe.
      await page.evaluate(() => phone.idle());
      expect(await panel.count()).toBe(1);
      await page.mouse.click(180, 150);
      await panel.waitFor({ state: 'detached' });
    },
    moving,
  );
});
