import type { Locator, Page } from 'playwright-core';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';

const samples = '?screen=RNSamples&props={"family":"sections"}';

const rest = (page: Page) => page.evaluate(() => phone.idle());

async function scrollTo(page: Page, place: Locator): Promise<void> {
  await page.mouse.move(100, 400);
  for (let turns = 0; turns < 100 && (await place.count()) === 0; turns++) {
    await page.mouse.wheel(0, 600);
    await rest(page);
  }
  await place.first().scrollIntoViewIfNeeded();
  await rest(page);
}

journey(
  'a radio card goes with the player from track to track, until another radio plays',
  samples,
  async ({ page }) => {
    const [morning, rain] = ['周末早餐电台', '下雨天循环'].map((name) =>
      page.getByTestId('radio').filter({ hasText: name }),
    );
    await scrollTo(page, rain);
    await morning.getByRole('button', { name: '播放' }).click();
    await morning.getByRole('button', { name: '暂停' }).waitFor();
    await morning.getByText('周末早餐电台').click();
    await page.getByRole('button', { name: '下一首' }).click();
    await rest(page);
    await page.keyboard.press('Escape');
    const next = await page.evaluate(() => {
      const { trackItems } = phone.entities.get('trackList', 'l3') as { trackItems: { trackId: string }[] };
      return (phone.entities.get('trackInfo', trackItems[1].trackId) as { title: string }).title;
    });
    await morning.getByText(next).waitFor();

    await rain.getByRole('button', { name: '播放' }).click();
    await rain.getByRole('button', { name: '暂停' }).waitFor();
    await morning.getByRole('button', { name: '播放' }).waitFor();
    await morning.getByText(next).waitFor();
  },
);

journey(
  'a list of cards grows without drawing again what is there, and fits its columns to the window',
  '?screen=RNSampleCardList',
  async ({ page }) => {
    await watchRedraws(page);
    const cards = page.getByRole('button').filter({ hasText: '收听' });
    await cards.first().hover();
    await rest(page);
    const [title] = (await cards.first().innerText()).split('\n');
    const drawn = await redraws(page, async () => {
      while ((await cards.count()) <= 20) {
        await page.mouse.wheel(0, 600);
        await rest(page);
      }
    });
    expect(drawn).not.toContain(title);

    const columns = async () => {
      const tops = await cards.evaluateAll((all) => all.map((card) => card.getBoundingClientRect().top));
      return tops.filter((top) => top === tops[0]).length;
    };
    expect(await columns()).toBe(2);
    await page.setViewportSize({ width: 768, height: 812 });
    await rest(page);
    expect(await columns()).toBe(3);
  },
);
