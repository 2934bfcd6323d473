/*
 * Drives the host around the screens: how it reports a wrong address, which links it follows, and
 * what it keeps over a reload. The journeys call the host's own modules inside the page through
 * `orviaHost`, and prepare or inspect the phone's state through `phone`. What they expect is then
 * read from alerts, tips and texts on the page, or from the values that the calls return.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { tip } from './steps';

/** The parts of the host that a screen can use. */
interface Glass {
  modules: {
    LKRCTNavigator: { navigateToURL(url: string): void };
    LKRCTManager: { callNativeMethodWithCallback(method: string, params: object): Promise<unknown> };
  };
}

/**
 * Reads the alerts of this moment without waiting, so a caller first has to wait for the last one
 * that it expects.
 */
const say = (page: Page) => page.getByRole('alert').allTextContents();

journey(
  'mistakes in the address are reported',
  '?screen=RNNowhere&props={albumId',
  async ({ page, expectError }) => {
    expectError(/"props" is a JSON record/);
    expectError(/No bundle brings a screen "RNNowhere"/);
    await page.getByText('No bundle brings a screen "RNNowhere".').waitFor();
    expect(await say(page)).toHaveLength(2);
  },
);

journey('a link with a script is refused, a link of the app opens', '?empty=1', async ({ page }) => {
  const follow = (url: string) =>
    page.evaluate((link) => {
      (orviaHost as unknown as Glass).modules.LKRCTNavigator.navigateToURL(link);
    }, url);
  // If this script ran, it would change the title. The tip is awaited first, so the title is
  // compared only after the host has dealt with the link.
  await follow('javascript:document.title="taken"');
  await tip(page, 'javascript:');
  expect(await page.title()).toBe('Orvia');
  await follow('orvia://member?from=mine');
  await page.getByText('from: mine').waitFor();
});

journey('what the phone keeps survives a reload', '?empty=1', async ({ page }) => {
  const trackInfo = () =>
    page.evaluate(async () => {
      const { callNativeMethodWithCallback: call } = (orviaHost as unknown as Glass).modules.LKRCTManager;
      const track = await call('getCGI', { path: '/track/info', params: { trackId: 't1008' } });
      // The like is read before the next call sets it. So the first round returns false although
      // it likes the track, and only a round after a reload can return true.
      const { isLike } = (track as { trackInfoExtra: { isLike: boolean } }).trackInfoExtra;
      await call('likeModel', { type: 'trackInfo', id: 't1008', isLike: true });
      return {
        isLike,
        stored: phone.storage.get('k'),
        user: phone.entities.get('user', 7),
      };
    });
  expect(await trackInfo()).toEqual({ isLike: false, stored: null, user: null });
  await page.evaluate(() => {
    phone.storage.set('k', [1.5]);
    phone.entities.put('user', [{ vid: 7, name: '老王' }]);
  });
  await page.reload();
  expect(await trackInfo()).toEqual({
    isLike: true,
    stored: [1.5],
    user: expect.objectContaining({ name: '老王' }),
  });
  // The reset empties storage and entities and also takes back the like, so the third round equals
  // the first.
  await page.evaluate(() => phone.reset());
  await page.reload();
  expect(await trackInfo()).toEqual({ isLike: false, stored: null, user: null });
});
