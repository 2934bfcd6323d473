/*
 * Drives the search screen from the first letter to the opened result, and reports a missing book
 * at the end. `field` and `isTyping` are shared by the journeys and look at the topmost search
 * screen and at the focus of the document. What is visible tells when a step is done, and the
 * recorded requests tell what was really asked for. Words follow each other in the same field, so
 * each journey depends on the order of its steps.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import { compose, device, goBack, openScreen, requestsTo, screenOf, shown, untilIdle } from './steps';

const SEARCH = '?screen=RNSearch&props={"keyword":""}';
const ROW = 'ViewID_SearchResultRow';
const field = (page: Page) => screenOf(page, 'RNSearch').getByRole('textbox').first();
/**
 * Polls until an INPUT has the focus, or until none has, as `expected` says. A single reading
 * could come before the focus has moved.
 */
const isTyping = (page: Page, expected: boolean) =>
  page.waitForFunction((wanted) => (document.activeElement?.tagName === 'INPUT') === wanted, expected);

journey(
  'a search finds each kind of result, and each one opens its page',
  '?screen=RNStoreTopList&props={"id":"overview_novel"}',
  async ({ page }) => {
    await page.getByLabel('搜索框').click();
    const screen = screenOf(page, 'RNSearch');
    await shown(screen, '热门搜索').waitFor();
    await isTyping(page, true);
    await page.keyboard.type('悬疑');
    await shown(screen, '查看全部').click();
    await shown(page, '小说热听榜').waitFor();
    await isTyping(page, false);
    await goBack(page);

    await field(page).fill('温迟');
    await screen.getByText('8个作品').waitFor();
    // The drag goes 280 pixels to the left. Waiting for a request with scope 2 shows that the drag
    // itself changed the list, before a tap on a tab could do so.
    await byMouse(page, [320, 650], [40, 650]);
    await page.waitForFunction(() => phone.calls('getCGI').some(({ params }) => params.params.scope === 2));
    await shown(screen, '主播').click();
    await shown(screen, '晚风电台主持人。说话很慢，请多包涵。').waitFor();
    // Back to the tab for everything, so that the next word is searched with scope 0, as the last
    // check expects.
    await shown(screen, '全部').click();

    await field(page).fill('下雨天');
    await shown(screen, '下雨天循环').waitFor();
    await screen.getByText('查看全部 · 7张').waitFor();
    await screen.getByText(/^更多 下雨天 相关节目/).click();
    const tracks = screen.getByTestId('ViewID_SearchResultList').nth(1);
    await tracks.getByTestId(ROW).first().click();
    await screenOf(page, 'RNTrackPlayer').waitFor();
    await page.waitForFunction(() => phone.calls('triggerAutoPlay').length > 0);
    // The record also holds the requests for the earlier words, so they are filtered out. Typing
    // the word asks with scope 0 and the tap on 更多 with scope 3; a repeated request would make the
    // array longer and fail.
    const scopes = (await requestsTo(page, '/store/tssearch')).filter(({ keyword }) => keyword === '下雨天');
    expect(scopes.map(({ scope }) => scope)).toEqual([0, 3]);
  },
);

journey(
  'long results load further pages and unmount far rows; typing and playing render no row again',
  SEARCH,
  async ({ page }) => {
    await watchRedraws(page);
    await field(page).fill('雾港来信');
    await shown(page, '开始播放').click();
    await screenOf(page, 'RNTrackPlayer').waitFor();
    await goBack(page);
    await shown(page, '暂停播放').waitFor();
    // Rows can render again under a pointer, so it waits in the corner while redraws are counted.
    await page.mouse.move(5, 5);
    const drawn = await redraws(page, async () => {
      await page.evaluate(() =>
        phone.emit({
          subevent: 'PlayerStatusToRN',
          status: 'playing',
          playListType: 'album',
          playListId: 'a169',
          albumId: 'a169',
          trackId: 't169001',
          elapse: 99,
        }),
      );
      await field(page).fill('的');
    });
    // The player's event and the typed letter may draw other parts again, such as the input, but
    // no row, playlist card or play button.
    expect(drawn.filter((name) => /ViewID_(SearchResultRow|PlaylistCard)|播放/.test(name))).toEqual([]);

    await shown(page, '节目').click();
    const tracks = page.getByTestId('ViewID_SearchResultList').nth(1);
    await tracks.getByTestId(ROW).first().waitFor();
    await page.mouse.move(200, 500);
    // Waits after each step of 600 pixels, so that a request caused by it is recorded before the
    // condition is checked again.
    while (!(await requestsTo(page, '/store/tssearch')).some(({ maxIdx }) => maxIdx === 80)) {
      await page.mouse.wheel(0, 600);
      await untilIdle(page);
    }
    await page.getByText('没找到想要的内容？').waitFor();
    // The list has been scrolled to its closing text after asking for index 80, so fewer than 80
    // rows in the document means that far rows were taken out.
    expect(await tracks.getByTestId(ROW).count()).toBeLessThan(80);
  },
);

journey(
  'a new subscription is found once, also without network, and the history lasts until it is cleared',
  SEARCH,
  async ({ page }) => {
    const screen = screenOf(page, 'RNSearch');
    await field(page).fill('半间书');
    await shown(screen, '半间书房').click();
    await screenOf(page, 'RNTrackPlayer').getByRole('button', { name: '订阅', exact: true }).click();
    // Going back at the first call could be too early. The second one shows that the subscriptions
    // have been asked for again.
    await page.waitForFunction(() => phone.calls('allSubscribedAlbums').length > 1);
    await goBack(page);
    // The second keyword lacks the first character of the name, so the offline search has to match
    // inside it. A count of 1 would become 2 if the album were listed both as a subscription and
    // as a result.
    for (const [state, keyword] of [
      ['good', '半间书房'],
      ['none', '间书房'],
    ] as const) {
      await screen.getByLabel('清除').click();
      await device(page, { network: state });
      await field(page).fill(keyword);
      await shown(screen, '我的订阅').waitFor();
      expect(await screen.getByText('半间书房', { exact: true }).count()).toBe(1);
    }

    await page.reload();
    await isTyping(page, true);
    // The letters are still being composed when the earlier search is tapped. The field must then
    // hold 半间书 alone, without `shu`.
    await compose(page, 'shu');
    await shown(screen, '半间书').click();
    await shown(screen, '我的订阅').waitFor();
    expect(await field(page).inputValue()).toBe('半间书');
    await screen.getByLabel('清除').click();
    await screen.getByLabel('清空搜索历史').click();
    // The reload must not overtake the clearing of the stored history.
    await untilIdle(page);
    await page.reload();
    // Waits for the drawn page first, because a count of 0 would also hold on a blank one.
    await shown(screen, '热门搜索').waitFor();
    expect(await screen.getByText('搜索历史').count()).toBe(0);
  },
);

journey('without a network neither a search nor a report claims success', '?empty=1', async ({ page }) => {
  await device(page, { network: 'none' });
  await openScreen(page, 'RNSearch', { keyword: '量子纠缠' });
  await shown(page, '数据加载失败，请重试').waitFor();
  await device(page, { network: 'good' });
  await field(page).press('Enter');
  await shown(page, '把你想找的内容告诉我们').click();
  await isTyping(page, true);
  await page.getByLabel('作者/主播').fill('某人');

  await device(page, { network: 'none' });
  await shown(page, '提 交').click();
  await page.getByText('提交失败，请重试').waitFor();
  await device(page, { network: 'good' });
  await shown(page, '提 交').click();
  await shown(page, '信息收集').waitFor({ state: 'detached' });
  // The failed attempt may be in the record too, so the last request is compared. Its title is the
  // keyword of the search, and its author is what was typed before the failure, so the form has
  // kept it.
  expect((await requestsTo(page, '/album/notfound')).at(-1)).toEqual({ title: '量子纠缠', author: '某人' });
});
