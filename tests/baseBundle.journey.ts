import { journey } from './journey';

journey(
  'the base bundle starts: registry, crash reports, packaged pictures',
  '?empty=1',
  async ({ page }) => {
    const shown = page.waitForResponse(/icon_play(@[23]x)?\.png$/);
    await page.evaluate(() => phone.open('TestBaseBundle'));
    await page.getByText('platform 1.0.51_12').waitFor();
    expect((await shown).ok()).toBe(true);

    const { tags, extras } = await page.evaluate(() => phone.crash());
    expect(tags).toMatchObject({ environment: 'production' });
    expect(extras).toMatchObject({ 'RN Environment': 'production', vid: 1001, user: { vid: 1001 } });
  },
);
