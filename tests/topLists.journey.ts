/*
 * Walks through the store's ranking, tabbed list and topic screens as a listener would, and checks
 * both content and layout. A journey gets a page opened with a query, acts on it through shared
 * steps, and waits for a text or for an element's position before it goes on. `phone.serve`
 * changes the answer to a request and `device` changes the network, so both have to run before the
 * step that sends the request.
 */
import type { Locator } from 'playwright-core';
import { journey } from './journey';
import { byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import { device, goBack, openScreen, requestsTo, screenOf, scrollTo, shown, untilIdle, wheel } from './steps';

const ROW = 'ViewID_AlbumInfoLinearItem';
const topList = (id: string) => `?screen=RNStoreTopList&props={"id":"${id}"}`;

/**
 * Resolves once the left or top edge of the target lies within both bounds, which are inclusive,
 * so `[0, 0]` asks for an exact position. The element is looked up once and then polled, so the
 * target must not be replaced by a new node while it moves.
 */
async function waitForPlace(
  target: Locator,
  axis: 'x' | 'y',
  fits: [least: number, most: number],
): Promise<void> {
  const element = await target.elementHandle();
  await target.page().waitForFunction(
    ({ element, axis, fits }) => {
      // NaN fails both comparisons, so a missing element keeps the wait going instead of passing
      // it.
      const place = element?.getBoundingClientRect()[axis] ?? Number.NaN;
      return place >= fits[0] && place <= fits[1];
    },
    { element, axis, fits },
  );
}

journey(
  'a ranking opens from the store, leads to the next, and is there without network',
  '?screen=RNStoreSimpleList',
  async ({ page }) => {
    await scrollTo(page, page.getByTestId('section s18'));
    await page.getByTestId('section s18').getByText('查看全部').click();
    const screen = screenOf(page, 'RNStoreTopList');
    await page.getByRole('heading', { name: '热听榜' }).waitFor();
    await untilIdle(page);

    await byMouse(page, [320, 500], [40, 500]);
    const tracks = screen.getByTestId('ViewID_TopListRows').nth(1);
    await waitForPlace(tracks, 'x', [0, 0]);
    await page.getByRole('heading', { name: '节目榜' }).waitFor();
    // Ranks are gathered over several wheel turns, because the rows present at one moment need not
    // cover the whole list. `parseInt` takes the number that a row's text starts with. A skipped
    // rank would leave the set below 50, and a row without a number would add NaN and push it
    // above.
    const ranks = new Set<number>();
    while (!ranks.has(50)) {
      for (const text of await tracks.getByTestId(ROW).allInnerTexts()) {
        ranks.add(Number.parseInt(text, 10));
      }
      await wheel(page, 500);
    }
    expect(ranks.size).toBe(50);
    // Without `exact`, the text 50 would also match inside longer texts, such as a play count.
    await tracks.getByText('50', { exact: true }).click();
    await screenOf(page, 'RNTrackPlayer').waitFor();
    await untilIdle(page);

    // The reload comes before the network is cut, because the page itself has to load. s18 was
    // opened earlier and must come from storage, while s6 was not and has to offer a retry.
    // `screen` still works after the reload because a locator is looked up anew at each use.
    await page.reload();
    await device(page, { network: 'none' });
    await openScreen(page, 'RNStoreTopList', { id: 's18' });
    await shown(screen, '夜行车：一个人的末班地铁').waitFor();
    await openScreen(page, 'RNStoreTopList', { id: 's6' });
    await device(page, { network: 'good' });
    await screen.getByText('加载失败 · 重试').click();
    await page.getByRole('heading', { name: '飙升榜' }).waitFor();
  },
);

journey(
  'the overview leads to a tag pager, whose header collapses over each of its lists',
  topList('overview_novel'),
  async ({ page }) => {
    await shown(page, '热听榜').waitFor();
    await shown(page, '为你精选').waitFor();
    await shown(page, '排行').click();
    const screen = screenOf(page, 'RNStoreTopList');
    const title = screen.getByTestId('ViewID_GradientListHeaderTitle');
    await waitForPlace(title, 'x', [18, 18]);
    await wheel(page, 500);
    await waitForPlace(title, 'y', [44, 70]);
    await screen.getByRole('button', { name: '科幻', exact: true }).click();
    const first = screen.getByTestId('ViewID_TopListRows').nth(1).getByTestId(ROW).first();
    // The second list must start with its first row at 140 although the first list was scrolled.
    // The check of the title after it shows that changing tabs did not unfold the header.
    await waitForPlace(first, 'y', [140, 140]);
    expect(await first.getAttribute('aria-label')).toBe('星图之外');
    await waitForPlace(title, 'y', [44, 70]);
  },
);

journey(
  'category, filters and sort choose the albums, and only the last choice counts',
  topList('classify_novel'),
  async ({ page }) => {
    // `cell` is the text the filter shows at that moment, not a fixed name. Once 连载中 is chosen,
    // the cell for 完结状态 is called 连载中, and the next choice has to address it that way.
    const choose = async (cell: string, option: string) => {
      await page.getByRole('button', { name: cell, exact: true }).click();
      await page.getByTestId('ViewID_FilterOption').getByText(option).click();
    };
    // The range fits the first place below the filters, so this checks that the album leads the
    // list and that the list is back at its top.
    const top = async (name: string) =>
      waitForPlace(page.getByRole('button', { name, exact: true }), 'y', [230, 260]);
    await top('夜行车：一个人的末班地铁');
    await wheel(page, 600);
    await waitForPlace(page.getByRole('button', { name: '完结状态' }), 'y', [86, 90]);
    await choose('综合排序', '最多收听');
    await untilIdle(page);

    // On a slow network the choices follow each other before the earlier answers need to have
    // come. After the page is idle, albums that belong to an overtaken choice must not be in the
    // list.
    await device(page, { network: 'slow' });
    await shown(page, '科幻').click();
    await shown(page, '悬疑').click();
    await choose('完结状态', '连载中');
    await untilIdle(page);
    await top('雾港来信');
    expect(await page.getByText(/星图之外|古寺钟声/).count()).toBe(0);

    await device(page, { network: 'good' });
    await shown(page, '历史小说').click();
    await choose('连载中', '已完结');
    await choose('付费类型', '会员');
    await shown(page, '无内容，去看看其他分类吧').waitFor();
  },
);

for (const id of ['s1', 'tags_novel', 'classify_novel']) {
  journey(
    `the list ${id} keeps few of 200 rows, and scrolling renders none anew`,
    '?empty=1',
    async ({ page }) => {
      await watchRedraws(page);
      await page.evaluate(() =>
        phone.serve('/store/toplist', async (_params, own) => {
          const answer = await own();
          // The three ids are answered in three shapes: the list is the first entry of `data`, the
          // first entry of `itemList`, or the answer itself.
          const list = answer.data?.[0] ?? answer.itemList?.[0] ?? answer;
          // Repeats the first 20 albums ten times: place 20 gets album 0 again, and place 199 gets
          // album 19. The answer must hold at least 20 albums, or some places would be undefined.
          list.albumList = Array.from({ length: 200 }, (_, place) => list.albumList[place % 20]);
          return answer;
        }),
      );
      await openScreen(page, 'RNStoreTopList', { id });
      await page.getByTestId(ROW).first().waitFor();
      await wheel(page, 2);
      await page.evaluate(() => document.fonts.ready);
      // Scrolls down and up again, so that the rows that come into view exist already.
      await wheel(page, 130);
      await wheel(page, -130);
      expect(await redraws(page, () => wheel(page, 130))).not.toContain(ROW);
      // Eight turns of 2000 pixels check the row count far down the list as well as near its top.
      for (let turn = 0; turn < 8; turn++) {
        await wheel(page, 2000);
        expect(await page.getByTestId(ROW).count()).toBeLessThanOrEqual(25);
      }
    },
  );
}

journey(
  'a tabbed list pages on, opens its cards, and survives a tab that fails',
  '?empty=1',
  async ({ page }) => {
    await openScreen(page, 'RNStoreTopListV2', { id: '悬疑' });
    const screen = screenOf(page, 'RNStoreTopListV2');
    await shown(screen, '古寺钟声').waitFor();
    await device(page, { network: 'none' });
    // This tab is opened for the first time without a network, so it has nothing to show but the
    // retry. The tab opened before it must still have its cards afterwards.
    await shown(screen, '科幻').click();
    await shown(screen, '加载失败 · 重试').waitFor();
    await device(page, { network: 'good' });
    await shown(screen, '悬疑').click();
    const mystery = screen.getByTestId('ViewID_TopListCards');
    await waitForPlace(mystery, 'x', [0, 0]);
    await shown(mystery, '下雨天，把窗开一条缝').click();
    await shown(screenOf(page, 'RNStoreTopicList'), '开始答题').waitFor();

    await openScreen(page, 'RNStoreTopListV2', { id: 's1' });
    await shown(screen, '今日挑选').waitFor();
    // `maxIdx` is compared as a string. The loop ends when a request carries 100, which shows that
    // paging went on, and the button count then shows that earlier cards were not all kept alive.
    while (!(await requestsTo(page, '/toplist/recommend')).some(({ maxIdx }) => maxIdx === '100')) {
      await wheel(page, 1500);
    }
    expect(await screen.getByRole('button').count()).toBeLessThan(80);
  },
);

journey(
  'a tab with only a few cards starts right below the collapsed header',
  '?empty=1',
  async ({ page }) => {
    await page.evaluate(() =>
      phone.serve('/toplist/recommend', async ({ id, maxIdx }, own) => {
        const answer = (await own()) as { items: object[] };
        // The other tabs get two cards and then empty pages that still claim `hasMore`. Their
        // lists therefore stay too short to scroll the header away by themselves.
        return id === '悬疑'
          ? answer
          : { ...answer, items: maxIdx ? [] : answer.items.slice(0, 2), hasMore: true };
      }),
    );
    await openScreen(page, 'RNStoreTopListV2', { id: '悬疑' });
    await wheel(page, 300);
    await shown(page, '科幻').click();
    const cards = page.getByTestId('ViewID_TopListCards').nth(1);
    await waitForPlace(cards.getByRole('button').first(), 'y', [148, 152]);
  },
);

journey(
  'a topic unfolds, leads on and back, is shared, and is there without network',
  '?screen=RNStoreTopicList&props={"topicId":"p1"}',
  async ({ page }) => {
    // A person in the topic leads to a second screen of the same name, so `first` keeps this
    // locator on the one opened at the start.
    const topic = page.locator('[data-screen="RNStoreTopicList"]').first();
    await shown(topic, '更多').click();
    await shown(topic, '更多').waitFor({ state: 'detached' });
    await shown(topic, '开始答题').click();
    await page.getByText('/quiz-game/index?topicId=p1&darkMode=false').waitFor();
    await goBack(page);

    const person = shown(topic, '老渔樵');
    await scrollTo(page, person);
    // `hover` waits until the list has stopped. Once another page covers the list, it cannot be measured.
    await person.hover();
    const place = (await person.boundingBox())?.y as number;
    // Playwright would otherwise scroll the row into view before the click, and `place` would no
    // longer be the position to return to.
    await person.click({ scroll: 'none' });
    await screenOf(page, 'RNStoreTopicList')
      .getByText(/^共 4 张专辑 .*次收听/)
      .waitFor();
    await goBack(page);
    await waitForPlace(person, 'y', [place, place]);

    await topic.getByLabel('分享').click();
    await shown(page, '分享到微博').click();
    await page.waitForFunction(() =>
      phone.calls('shareWeiboWebpage')[0]?.params.webpageUrl.endsWith('topicId=p1'),
    );

    // Loads the page without a screen in the query, so that the network can be cut before the
    // topic is opened.
    await page.goto(page.url().replace(/\?.*/, '?empty=1'));
    await device(page, { network: 'none' });
    await openScreen(page, 'RNStoreTopicList', { topicId: 'p1' });
    await shown(topic, '整夜雨声').waitFor();

    await page.evaluate(() => phone.device({ account: 'guest', network: 'good' }));
    await openScreen(page, 'RNStoreTopicList', { topicId: 'p2' });
    await screenOf(page, 'RNStoreTopicList').getByLabel('分享').click();
    // The dialog must be open before the count, because zero matches would also be found while it
    // is still closed.
    await page.getByRole('dialog').waitFor();
    expect(await page.getByText('分享到微博').count()).toBe(0);
  },
);
