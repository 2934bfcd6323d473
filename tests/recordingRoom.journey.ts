/*
 * Takes the recording room through its invitations, its list of friends and its choice of a
 * category, and then visits the room of somebody else. The host's answers are replaced where a
 * journey needs a list of known length or a very long name. Choices must come back to the room's
 * own page, and some are checked again after a reload without a network, so they have to be stored
 * by then. People are found by their id, as the same name can stand in more than one list.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import {
  boxOf,
  device,
  eventsNamed,
  goBack,
  openScreen,
  repeatUntil,
  screenOf,
  scrollUntil,
  shownOnTop,
  tap,
  tapBack,
  tip,
  topPage,
  untilIdle,
  wheel,
} from './steps';

/**
 * Looks only in the screen on top, because the pages under it can stay in the document with rows
 * of the same id.
 */
const row = (page: Page, vid: number) => topPage(page).getByTestId(`ViewID_PickerRow_${vid}`);

async function enterRoom(page: Page): Promise<void> {
  await page.evaluate(() => orviaGlass?.dispatcher.notify('navigateToURL', { url: 'orvia://recorderOpen' }));
  await shownOnTop(page, '录音室').waitFor();
}

journey('speakers and listeners are invited, and stay so after a reload', '?empty=1', async ({ page }) => {
  await watchRedraws(page);
  await enterRoom(page);
  await tap(page, '邀请主讲人');
  // Waits for this row and for idleness, so that the first rendering of the list is over before
  // the recording starts.
  await row(page, 1144).waitFor();
  await untilIdle(page);
  const drawn = await redraws(page, async () => {
    await row(page, 1015).click();
    await page.getByLabel('移除林溪').waitFor();
  });
  const names = await topPage(page).getByRole('checkbox').allInnerTexts();
  // Of the names that belong to rows, only the ticked one may be drawn again. Other texts, such as
  // those of the summary, are filtered out first.
  expect(drawn.filter((name) => names.includes(name))).toEqual(['林溪']);
  await row(page, 1018).click();
  // Takes the second person off through the summary instead of the row. The name must then be
  // missing from the invitation below.
  await page.getByLabel('移除三月的雨').click();
  // Somebody found by a search joins the person ticked before it, and the choice must outlive the
  // clearing of the search.
  await page.getByPlaceholder('搜索').fill('青柠');
  await row(page, 1100).click();
  await page.getByPlaceholder('搜索').fill('');
  await tap(page, '发起邀请');
  await shownOnTop(page, '林溪、青柠').waitFor();

  await tap(page, '邀请听众');
  await tap(page, '去Vimmel邀请');
  await tip(page, 'Vimmel');
  // This person is already invited as a speaker and so cannot be invited as a listener too.
  expect(await row(page, 1015).getByRole('button').isDisabled()).toBe(true);
  for (const vid of [1004, 1018]) {
    await row(page, vid).getByText('邀 请').click();
    await row(page, vid).getByText('已邀请').waitFor();
  }
  await tapBack(page);
  await shownOnTop(page, '温迟、三月的雨').waitFor();

  await page.reload();
  await device(page, { network: 'none' });
  await enterRoom(page);
  await tap(page, '邀请主讲人');
  await shownOnTop(page, '最近邀请').waitFor();
  // 林溪 stands in two places, among the recent invitations and in the list below, and must be
  // ticked and locked in both.
  expect(
    await topPage(page).getByRole('checkbox', { checked: true, disabled: true }).allInnerTexts(),
  ).toEqual(['林溪', '青柠', '林溪']);
  await tapBack(page);
  await tap(page, '邀请听众');
  await shownOnTop(page, '最近邀请').waitFor();
  const invited = topPage(page).getByText('已邀请');
  expect(await invited.count()).toBe(4);
  // Without a network the invitation fails. The button has to return to its first state, and the
  // number of invited rows has to stay at four.
  await row(page, 1144).getByText('邀 请').click();
  await tip(page, '邀请失败');
  await row(page, 1144).getByText('邀 请').first().waitFor();
  expect(await invited.count()).toBe(4);
});

journey('a list of 120 friends pages to its end', '?empty=1', async ({ page }) => {
  await page.evaluate(() =>
    phone.serve('/user/friend', ({ maxIdx, count }) => {
      const all = Array.from({ length: 120 }, (_, at) => ({
        idx: at + 1,
        user: { vid: at + 1, name: `朋友${at + 1}` },
      }));
      return {
        friendList: all.slice(maxIdx, maxIdx + count),
        hasMore: maxIdx + count < 120,
        totalCount: 120,
      };
    }),
  );
  await openScreen(page, 'RNShareSelectFriendList');
  await shownOnTop(page, '朋友 · 120').waitFor();
  await scrollUntil(page, () => row(page, 120).count());
  // Three requests are enough for 120 friends. A fourth would mean that the list ignores
  // `hasMore`.
  expect(await page.evaluate(() => phone.calls('getCGI').map(({ params }) => params.params.maxIdx))).toEqual([
    0, 50, 100,
  ]);
});

journey(
  'bar and grid of the categories follow one another, and the room names the choice',
  '?empty=1',
  async ({ page }) => {
    await page.evaluate(() =>
      phone.serve('/track/tagoptions', async (_, own) => {
        // Takes the host's own answer and changes one name in it, so the rest of the categories
        // stays as it is.
        const answer = await own();
        answer.options[0].sub_categories[0] = '很长很长的世界名著';
        return answer;
      }),
    );
    await enterRoom(page);
    await tap(page, '节目分类');
    const long = await shownOnTop(page, '很长很长的世界名著').elementHandle();
    // Text that does not fit makes `scrollWidth` exceed `clientWidth`, so this waits until the
    // long name fits its chip.
    await page.waitForFunction((chip) => chip && chip.scrollWidth <= chip.clientWidth, long);

    const highlighted = page.getByRole('tab', { selected: true });
    // Measured before the tap, while the grid is still at its top. Idleness is awaited so that the
    // tap does not meet a layout in motion.
    const gridTop = (await boxOf(page.getByRole('heading', { name: '有声书' }))).y;
    await untilIdle(page);
    await page.getByRole('tab', { name: '音乐' }).click();
    const heading = await page.getByRole('heading', { name: '音乐' }).elementHandle();
    const listTop = (await boxOf(page.getByRole('tab', { name: '有声书' }))).y;
    // Waits for the smooth scroll to end with the tapped heading at the top of the grid. The
    // smaller of the two measured positions is the higher one on the screen.
    await page.waitForFunction(([title, y]) => title?.getBoundingClientRect().y === y, [
      heading,
      Math.min(gridTop, listTop),
    ] as const);
    expect(await highlighted.innerText()).toBe('音乐');

    await byMouse(page, [250, 700], [250, 400]);
    // The opposite direction: now the grid is moved by hand, and the highlighted tab has to follow
    // it.
    await highlighted.filter({ hasNotText: '音乐' }).waitFor();
    const scrollGrid = () => wheel(page, 1500, 200);
    // Scrolls step by step, because a single long movement might pass the sections wanted. It
    // stops once one of the three tabs is highlighted.
    await repeatUntil(page, () => highlighted.filter({ hasText: /时事|艺术|体育/ }).count(), scrollGrid);
    await scrollGrid();
    await tap(page, '方言');
    await shownOnTop(page, '其他 · 方言').waitFor();
    expect((await eventsNamed(page, 'OnSelectedCategory'))[0]).not.toHaveProperty('moduleName');

    await device(page, { network: 'none' });
    await tap(page, '节目分类');
    // With the network off, the categories must open again from what the first visit has stored.
    await shownOnTop(page, '选择分类').waitFor();
  },
);

journey(
  'somebody else’s room leads to their card and to their album',
  '?screen=RNStoreSimpleList',
  async ({ page }) => {
    await page.getByText('温迟正在录制节目').click();
    await page.getByRole('button', { name: /^主播/ }).click();
    await screenOf(page, 'RNPodcastFollowCard').getByText('温迟').waitFor();
    // Returns to the room first, as the album button belongs to the room and not to the card.
    await goBack(page);
    await page.getByRole('button', { name: /^专辑/ }).click();
    // Asks only that the text is in the document, so the album page passes even if that text is
    // not visible.
    await screenOf(page, 'RNPlayerAlbumDetail').getByText('晚风电台').first().waitFor({ state: 'attached' });
  },
);
