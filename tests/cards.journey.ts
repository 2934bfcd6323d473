/*
 * Checks two behaviours of cards in lists. Radio cards must agree with the player about what is
 * playing, even when the track is changed elsewhere, and a growing list must leave its existing
 * cards alone and fit its columns to the width of the window.
 */
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import { boxOf, repeatUntil, scrollToMiddle, scrollUntil, untilIdle } from './steps';

const samples = '?screen=RNSamples&props={"family":"sections"}';

journey(
  'a radio card follows the player from track to track, until another radio plays',
  samples,
  async ({ page }) => {
    // These locators search again at each use, so they stay valid when a card is drawn anew.
    const [morning, rain] = ['周末早餐电台', '下雨天循环'].map((name) =>
      page.getByTestId('radio').filter({ hasText: name }),
    );
    await scrollToMiddle(page, rain);
    await morning.getByRole('button', { name: '播放' }).click();
    await morning.getByRole('button', { name: '暂停' }).waitFor();
    await morning.getByText('周末早餐电台').click();
    await page.getByRole('button', { name: '下一首' }).click();
    await untilIdle(page);
    await page.keyboard.press('Escape');
    // The expected title comes from the phone's own data: the second entry of list l3, which is
    // where one press of 下一首 leads from the first.
    const next = await page.evaluate(() => {
      const { trackItems } = phone.entities.get('trackList', 'l3') as { trackItems: { trackId: string }[] };
      return (phone.entities.get('trackInfo', trackItems[1].trackId) as { title: string }).title;
    });
    await morning.getByText(next).waitFor();

    await rain.getByRole('button', { name: '播放' }).click();
    await rain.getByRole('button', { name: '暂停' }).waitFor();
    // Only one radio plays at a time, so the first card goes back to its play button, yet it keeps
    // the title of the track it had reached.
    await morning.getByRole('button', { name: '播放' }).waitFor();
    await morning.getByText(next).waitFor();
  },
);

journey(
  'a list of cards adds cards without rendering the others again, and adapts its columns to the window',
  '?screen=RNStoreList',
  async ({ page }) => {
    await watchRedraws(page);
    await page.getByTestId('ViewID_SegmentedControlItem').filter({ hasText: '排行榜' }).click();
    const ranks = page.getByTestId('page 排行榜');
    const cards = ranks.getByRole('button').filter({ hasText: '收听' });
    await cards.first().waitFor();
    // The chosen tab slides in from the side, and x is 0 once it has arrived.
    await repeatUntil(page, async () => (await boxOf(ranks)).x === 0);
    await untilIdle(page);
    // The first line of a card's text is its title. It serves as the name to look for among the
    // redraws while more than 20 cards are loaded.
    const [title] = (await cards.first().innerText()).split('\n');
    const drawn = await redraws(page, () => scrollUntil(page, async () => (await cards.count()) > 20, 600));
    expect(drawn).not.toContain(title);

    const columns = async () => {
      // Cards in one row share their top edge, so counting those level with the first gives the
      // columns: tops of 100, 100, 260 and 260 mean two.
      const tops = await cards.evaluateAll((all) => all.map((card) => card.getBoundingClientRect().top));
      return tops.filter((top) => top === tops[0]).length;
    };
    expect(await columns()).toBe(2);
    await page.setViewportSize({ width: 768, height: 812 });
    await untilIdle(page);
    expect(await columns()).toBe(3);
  },
);
