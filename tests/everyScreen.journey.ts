// Every screen in `bundles.json` opens in the browser with its sample props and shows content.

import bundles from '../bundles.json';
import { journey } from './journey';
import { openScreen, repeatUntil, screenOf, untilIdle } from './steps';

/** Texts of a screen that has crashed, has not loaded, or has read a missing field. */
const BROKEN = /系统出错|加载失败|undefined|NaN|\[object /;

/** Texts of a screen whose response has no rows. */
const EMPTY = /暂无(内容|数据|收听)/;

for (const { name, screens } of bundles.filter((bundle) => !bundle.tests && bundle.screens.length > 0)) {
  journey(`each screen of the bundle ${name} opens`, '?empty=1', async ({ page }) => {
    await untilIdle(page);
    const known = await page.evaluate(() => phone.screens());
    // RNSamples shows error views on purpose, and has its own journey.
    for (const moduleName of screens.filter((screen) => screen !== 'RNSamples')) {
      const sample = known.find((screen) => screen.moduleName === moduleName)?.sample;
      const rnAppId = await openScreen(page, moduleName, sample);
      const screen = screenOf(page, moduleName);
      // Some screens are only a sheet, which is rendered outside of them, or start with only a search field.
      const words = async () =>
        (await screen.or(page.locator('[data-modal]')).allInnerTexts()).join('').trim();
      await repeatUntil(page, async () => {
        const shown = await words();
        return shown ? !EMPTY.test(shown) : screen.getByRole('textbox').count();
      });
      await untilIdle(page);
      expect(`${moduleName}: ${await words()}`).not.toMatch(BROKEN);
      await page.evaluate((id) => phone.close(id), rnAppId);
      await screen.waitFor({ state: 'detached' });
    }
  });
}
