// Every screen of `bundles.json` opens in the browser with its sample properties, and shows something of its own.

import bundles from '../bundles.json';
import { journey } from './journey';
import { openScreen, repeatUntil, rest, screenOf } from './steps';

/** What a screen says when it has crashed, has no answer, or has read a field that is not there. */
const BROKEN = /系统出错|加载失败|undefined|NaN|\[object /;

/** What it says when its answer has no rows. */
const EMPTY = /暂无(内容|数据|收听)/;

for (const { name, screens } of bundles.filter((bundle) => !bundle.tests && bundle.screens.length > 0)) {
  journey(`each screen of the bundle ${name} opens`, '?empty=1', async ({ page }) => {
    await rest(page);
    const known = await page.evaluate(() => phone.screens());
    // RNSamples shows failure views on purpose, and has a journey of its own.
    for (const moduleName of screens.filter((screen) => screen !== 'RNSamples')) {
      const sample = known.find((screen) => screen.moduleName === moduleName)?.sample;
      const rnAppId = await openScreen(page, moduleName, sample);
      const screen = screenOf(page, moduleName);
      // A screen may be only a sheet, which the host draws outside it, or at first only a search field.
      const words = async () =>
        (await screen.or(page.locator('[data-modal]')).allInnerTexts()).join('').trim();
      await repeatUntil(page, async () => {
        const shown = await words();
        return shown ? !EMPTY.test(shown) : screen.getByRole('textbox').count();
      });
      await rest(page);
      expect(`${moduleName}: ${await words()}`).not.toMatch(BROKEN);
      await page.evaluate((id) => phone.close(id), rnAppId);
      await screen.waitFor({ state: 'detached' });
    }
  });
}
