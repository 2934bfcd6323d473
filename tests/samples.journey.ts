/*
 * Renders the gallery of shared components and uses the community samples as a small working app.
 * The first journey checks that whole families fit into one very tall window, and the others check
 * that samples react to the host: likes, follows and the picture viewer.
 */
import { journey } from './journey';
import { afterDoubleTap } from './steps';

/** Height in points for a whole family of samples. Anything below the window would not render. */
const HEIGHT = 24_000;

journey(
  'every shared component can be looked at, in both themes and on any screen',
  '?screen=RNSamples',
  async ({ page }) => {
    const samples = page.getByTestId('sample');
    for (const [theme, width] of [
      ['white', 320],
      ['dark', 768],
    ] as const) {
      await page.setViewportSize({ width, height: HEIGHT });
      await page.evaluate((value) => phone.device({ theme: value }), theme);
      for (const family of ['kit', 'general', 'sections', 'community']) {
        await page.getByText(family, { exact: true }).click();
        await page.evaluate(() => phone.idle());
        await samples.nth(5).waitFor();
        const { bottom, end } = await samples.last().evaluate((sample) => ({
          bottom: sample.getBoundingClientRect().bottom,
          end: window.innerHeight,
        }));
        // Proves that the window was tall enough. If a family outgrows HEIGHT, this fails instead
        // of leaving samples unrendered unnoticed.
        expect(bottom).toBeLessThan(end);
      }
    }
  },
);

journey(
  'a post shows its like, and a row the person followed, once the host has changed them',
  '?screen=RNSamples&props={"family":"community"}',
  async ({ page }) => {
    const world = page.getByTestId('sample').first();
    const like = world.getByLabel('赞').nth(1);
    const before = Number(await like.innerText());
    await like.click();
    await like.getByText(`${before + 1}`).waitFor();
    const people = world.getByTestId('ViewID_FollowUserListItem');
    // The row is remembered by its label, because its button text changes with the follow. A
    // locator filtered by 关 注 would then move on to another person.
    const name = await people.filter({ hasText: '关 注' }).first().getAttribute('aria-label');
    const person = people.and(world.getByLabel(name ?? ''));
    await person.getByText('关 注').click();
    await afterDoubleTap(page);
    await person.getByText(/已关注|互相关注/).click();
    await page.getByRole('button', { name: '取消关注' }).click();
    await person.getByText('关 注').waitFor();
  },
);

journey(
  "a post's picture opens in the host's viewer, which knows the thumbnails",
  '?screen=RNSamples&props={"family":"community"}',
  async ({ page }) => {
    await page.getByLabel('图片 2').first().click();
    const [{ params }] = await page.evaluate(() => phone.calls('previewImages'));
    // Each thumbnail has to be passed as the tag of an existing native view, so 0 or a missing tag
    // fails.
    expect(params.reactTags.every((tag: number) => tag > 0)).toBe(true);
    // The second picture was tapped, so the viewer has to open at 2 of 5 and not at the first.
    await page.getByText('2 / 5').waitFor();
  },
  { viewport: { width: 375, height: 3000 } },
);
