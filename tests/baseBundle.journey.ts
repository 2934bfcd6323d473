/*
 * Opens the test screen of the base bundle and checks that it shows its version, loads a packaged
 * picture and files crash reports with the right context.
 */
import { VERSION } from 'src/Common/version';
import { journey } from './journey';

journey(
  'the base bundle starts: registry, crash reports, packaged pictures',
  '?empty=1',
  async ({ page }) => {
    const shown = page.waitForResponse(/icon_play(@[23]x)?\.png$/);
    await page.evaluate(() => phone.open('TestBaseBundle'));
    await page.getByText(`platform ${VERSION}`).waitFor();
    expect((await shown).ok()).toBe(true);

    await page.evaluate(() => {
      // Two errors are raised but one report is expected, so this browser notice must be left out.
      const message = 'ResizeObserver loop completed with undelivered notifications.';
      dispatchEvent(new ErrorEvent('error', { message }));
      dispatchEvent(new ErrorEvent('error', { message: 'Uncaught', error: new TypeError('a real one') }));
    });
    const { tags, extras, reports } = await page.evaluate(() => phone.crash());
    expect(reports).toMatchObject([{ name: 'TypeError', message: 'a real one' }]);
    expect(tags).toMatchObject({ environment: 'production' });
    expect(extras).toMatchObject({ 'RN Environment': 'production', vid: 1001, user: { vid: 1001 } });
  },
);
