/*
 * Exercises the tools of a podcast's owner: her home, statistics, both editors and the way to them
 * from the album page. The journeys act through the screens, then compare what is shown with the
 * calls, events and entities that the phone has recorded. Some replace the phone's answers or
 * change its network to hold, empty or fail a request at a chosen moment. Saved changes are often
 * checked again after a reload, to tell stored data from what a screen merely remembers.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import {
  boxOf,
  button,
  choose,
  compose,
  device,
  eventsNamed,
  openScreen,
  shownOnTop,
  tap,
  tapBack,
  tip,
  topPage,
  untilIdle,
  wheel,
} from './steps';

const trackRows = (page: Page) => page.getByTestId(/^ViewID_PublishedTrack_/);

journey(
  'the creator home pages to its last track, which opens the player',
  '?screen=RNMyPodcast',
  async ({ page }) => {
    await watchRedraws(page);
    await shownOnTop(page, '已发布').waitFor();
    // The first page has been loaded by now, so this holds back the later ones until the release
    // event. That separates the redraws caused by scrolling from those caused by new rows.
    await page.evaluate(() =>
      phone.serve('/mine/podcasts', async (_, own) => {
        await new Promise((resolve) => addEventListener('release', resolve));
        return own();
      }),
    );
    await trackRows(page).nth(19).waitFor();
    // The list renders its own cells at each change, so rows are identified by a text inside them.
    const rowsIn = (drawn: string[]) => drawn.filter((name) => /^发布于|^本周收听|^分享我的/.test(name));
    const scrolled = await redraws(page, async () => {
      await page.mouse.move(200, 500);
      await page.mouse.wheel(0, 3000);
      // The second request has gone out but its answer is held, so any row drawn up to here was
      // drawn by scrolling alone.
      await page.waitForFunction(() => phone.calls('getCGI').length === 2);
    });
    expect(rowsIn(scrolled)).toEqual([]);
    const paged = await redraws(page, async () => {
      await page.evaluate(() => dispatchEvent(new Event('release')));
      // Index 25 is the 26th row: 20 from the first page and 6 from the second.
      await trackRows(page).nth(25).waitFor();
    });
    // Six new rows, and the row that was the last one before.
    expect(rowsIn(paged)).toHaveLength(7);

    await trackRows(page).last().click();
    await page.getByTestId('ViewID_PlayerToolBarPlay').waitFor();
    const [link] = await page.evaluate(() => phone.calls('navigateToURL'));
    expect(link.params.url).toMatch(
      /^orvia:\/\/audioPlayer\?.*utm_source=myPodcast&trackId=t58001.*albumId=a58/,
    );
  },
);

journey('the statistics show each day, and the last choice wins', '?screen=RNMyPodcast', async ({ page }) => {
  await watchRedraws(page);
  // A narrow window brings the first and last days close to the edges, where the tooltip could
  // stick out.
  await page.setViewportSize({ width: 320, height: 640 });
  await tap(page, '查看详情');
  await shownOnTop(page, '总收听').waitFor();
  await untilIdle(page);
  expect(await eventsNamed(page, 'RNComponentDidMountEvent')).toHaveLength(3);
  // The chart has one such dot for each day, so their number tells which range is shown.
  const dots = topPage(page).locator('circle[r="1"]');
  const tooltip = page.getByTestId('ViewID_ChartTooltip');

  async function tapDay(index: number) {
    // The click goes to a point on the page, so it reaches whatever lies over the small dot, as a
    // finger would.
    const { x, y, width, height } = await boxOf(dots.nth(index));
    await page.mouse.click(x + width / 2, y + height / 2);
  }

  for (const days of [7, 30, 90]) {
    await tap(page, `近${days}天`);
    await dots.nth(days - 1).waitFor();
    for (const index of [0, 3, days - 1]) {
      await tapDay(index);
      // The range ends yesterday: with 7 days, index 6 gives today - 7 + 6, one day back. The
      // added half day means noon in UTC, which keeps the same calendar date in nearly all time
      // zones.
      const noon = new Date((Math.floor(Date.now() / 86_400_000) - days + index + 0.5) * 86_400_000);
      await shownOnTop(page, new RegExp(`/${noon.getMonth() + 1}/${noon.getDate()} 周`)).waitFor();
      const { x, width } = await boxOf(tooltip);
      expect([x >= 0, x + width <= 320]).toEqual([true, true]);
    }
    // The last day was the one tapped last in the loop, so this second tap on it closes the
    // tooltip.
    await tapDay(days - 1);
    await tooltip.waitFor({ state: 'detached' });
  }
  const drawn = await redraws(page, () => wheel(page, 40));
  expect(drawn.filter((name) => /ViewID_SummaryChart|总收听|数据范围/.test(name))).toEqual([]);

  await tap(page, '订阅统计');
  await device(page, { network: 'slow' });
  // The three choices follow each other without waiting for the slow answers. A late answer for 90
  // days must not replace the 30 days chosen last.
  for (const chip of ['近90天', '取消订阅', '近30天']) {
    await shownOnTop(page, chip).click();
  }
  await untilIdle(page);
  expect(await dots.count()).toBe(30);
  expect(await topPage(page).getByRole('radio', { checked: true }).allTextContents()).toEqual([
    '近30天',
    '取消订阅',
  ]);
  await tapDay(10);
  await topPage(page).locator('svg').getByText('取消订阅').waitFor();
});

journey(
  'another cover and name show everywhere; the third change is refused',
  '?screen=RNTrackPlayer&props={"albumId":"a58","trackId":"t58026"}',
  async ({ page }) => {
    // Opens the editor and fills in the name but does not save, so each caller decides when and
    // under which network that happens.
    async function rename(name: string) {
      await openScreen(page, 'RNEditPodcastInfo', { albumId: 'a58' });
      await topPage(page).getByLabel('音频号名称').fill(name);
    }
    await rename('枕边五分钟');
    await page.getByLabel('更换封面').click();
    await choose(page, '海');
    // The upload fails first. The form must keep the picture and the name, because the second save
    // sends them without choosing again.
    await device(page, { network: 'none' });
    await tap(page, '保存');
    await tip(page, '图片上传失败,请重试');
    await device(page, { network: 'good' });
    await tap(page, '保存');
    await tip(page, '保存成功');
    await untilIdle(page);
    await shownOnTop(page, /枕边五分钟/).waitFor();

    await page.reload();
    await untilIdle(page);
    await rename('枕边三分钟');
    await tap(page, '保存');
    await tip(page, '保存成功');
    await untilIdle(page);
    // This is the third change of name, and the earlier ones still count although the page was
    // reloaded after the first.
    await rename('枕边一分钟');
    await tap(page, '保存');
    await tip(page, '每月修改次数已达上限');
    // The refused name stays in the field, while the home page below shows 枕边三分钟, the last one
    // accepted.
    expect(await page.getByLabel('音频号名称').inputValue()).toBe('枕边一分钟');
    await tap(page, '取消');
    await openScreen(page, 'RNMyPodcast');
    await shownOnTop(page, '枕边三分钟').waitFor();
    // The second save touched only the name, so the cover from the first one must still be there.
    expect(await page.evaluate(() => phone.entities.get('albumInfo', 'a58'))).toMatchObject({
      cover: expect.stringContaining('sea'),
    });
  },
);

journey(
  'the letters of a character that is being composed do not count as text, but are saved',
  '?screen=RNEditPodcastInfo&props={"albumId":"a58"}',
  async ({ page }) => {
    const name = page.getByLabel('音频号名称');
    await name.fill('枕边的十六个字枕边的十六个字枕边');
    // The field holds 16 characters. Each composition replaces the one before, and 中 then takes
    // the place of the letters, which makes 17 characters with no trace of zhong.
    await compose(page, 'zhon');
    await compose(page, 'zhong');
    await page.keyboard.insertText('中');
    expect(await name.inputValue()).toBe('枕边的十六个字枕边的十六个字枕边中');
    // These two letters are left uncommitted on purpose, as the save must send them along.
    await compose(page, 'ye');
    // A screen reader presses a button without touching it, so the field keeps the focus.
    await button(page, '保存').evaluate((save: HTMLElement) => save.click());
    await tip(page, '保存成功');
    const [edit] = await page.evaluate(() => phone.calls('postCGI'));
    expect(edit.params.params.updateAlbumInfo.title).toBe('枕边的十六个字枕边的十六个字枕边中ye');
  },
);

journey(
  'each screen that failed to load does so once the network is back',
  '?empty=1&network=none',
  async ({ page, expectError }) => {
    expectError(/RN-AudioAccount/);
    // Each pair names a screen and something that appears only when its content has loaded.
    const screens = [
      ['RNMyPodcast', '已发布'],
      ['RNPodcastSummary', '总收听'],
      ['RNEditPodcastInfo', '音频号名称'],
      ['RNEditPodcastTrackList', /第 26 夜/],
      ['RNPodcastLike', '点赞 · 378'],
      ['RNRecordSpeakerInviteList', '去Mivo邀请'],
      ['RNTagSelectedList', '选择分类'],
      ['RNApplyPodcast', '复制'],
      ['RNUnreleasedAlbumPage', '上架通知我'],
    ] as const;
    for (const [screen, content] of screens) {
      // The network is cut before the screen opens and restored before the retry, so the content
      // can come only from the retry.
      await device(page, { network: 'none' });
      await openScreen(page, screen, { albumId: 'a58', bookId: 'b1' });
      await device(page, { network: 'good' });
      await tap(page, '加载失败 · 重试');
      await shownOnTop(page, content).waitFor();
    }
    await device(page, { account: 'guest' });
    await openScreen(page, 'RNMyPodcast');
    await shownOnTop(page, '暂无内容').waitFor();
  },
);

journey('empty answers give each screen its own words', '?empty=1&os=android', async ({ page }) => {
  const screens = [
    ['RNPodcastFansList', '暂无订阅者'],
    ['RNPodcastLike', '暂无点赞'],
    ['RNPodcastComment', '暂无评论'],
    ['RNEditPodcastTrackList', '暂无内容'],
    ['RNRecordWatchingInviteList', '暂无内容'],
    ['RNTagSelectedList', '暂无内容'],
    ['RNUnreleasedAlbumPage', '暂无内容'],
  ];
  // Each request is answered with an empty object, so the screens must cope with missing fields as
  // well as empty lists.
  await page.evaluate(() => phone.serve('*', () => ({})));
  for (const [screen, words] of screens) {
    await openScreen(page, screen, { albumId: 'a58' });
    await shownOnTop(page, words).waitFor();
  }

  // The regular answer is kept except for its tracks, so the album still has its name and can be
  // tapped.
  await page.evaluate(() => phone.serve('*', async (_, own) => ({ ...(await own()), trackList: [] })));
  await openScreen(page, 'RNMyPodcast');
  await shownOnTop(page, '还没有发布节目').waitFor();
  await tap(page, '睡前十分钟');
  const [preload] = await eventsNamed(page, 'PreloadAlbums');
  const [link] = await page.evaluate(() => phone.calls('navigateToURL'));
  // The preload still names t58026, while the link to the player carries an empty trackId.
  expect([preload.data.albums[0].trackId, link.params.url]).toEqual([
    't58026',
    expect.stringContaining('&trackId=&'),
  ]);
});

journey(
  'from her album page the listener reaches her home, her lists and both editors',
  '?screen=RNPlayerAlbumDetail&props={"albumId":"a58"}',
  async ({ page }) => {
    const stat = (label: string) =>
      topPage(page)
        .getByTestId(/^ViewID_PlayerDetailStat_/)
        .filter({ hasText: label });
    async function chooseAction(label: string) {
      await untilIdle(page);
      // The menu belongs to the page on top, but its entries are looked up in the whole document.
      await topPage(page).getByLabel('更多', { exact: true }).click();
      await page.getByText(label).click();
      await shownOnTop(page, '保存').waitFor();
      await untilIdle(page);
    }

    for (const label of ['订阅', '赞', '评论']) {
      // A plus sign marks news. Opening the list and coming back must clear it, which the last
      // line of the loop waits for.
      await stat(label).filter({ hasText: '+' }).click();
      await shownOnTop(page, /^(订阅|点赞|评论) · /).waitFor();
      await tapBack(page);
      await stat(label).filter({ hasNotText: '+' }).waitFor();
    }

    await chooseAction('编辑专辑信息');
    await topPage(page).getByLabel('音频号名称').fill('枕边五分钟');
    await topPage(page).getByLabel('音频号简介').fill('比从前更短一点。');
    await tap(page, '保存');
    await tip(page, '保存成功');
    await untilIdle(page);
    await shownOnTop(page, '枕边五分钟').waitFor();
    await shownOnTop(page, /比从前更短一点。/).waitFor();

    await chooseAction('调整节目顺序');
    // The drag uses fixed points on the screen. The move must wait for the floating row, since the
    // drag has not begun before that; 52 pixels down then leave 第 25 夜 on top.
    await page.mouse.move(347, 114);
    await page.mouse.down();
    await page.getByTestId('ViewID_FloatingRow').waitFor();
    await page.mouse.move(347, 166);
    await page.mouse.up();
    await tap(page, '保存');
    await untilIdle(page);
    // Run before and after the reload, this shows that the new order both reaches the open page
    // and was stored. Cancelling closes the dialog, which would otherwise cover the next step.
    async function expectNewOrder() {
      await untilIdle(page);
      await topPage(page).getByLabel('目录，共26集').click();
      await page.locator('dialog .row').first().filter({ hasText: '第 25 夜' }).waitFor();
      await choose(page, '取消');
    }
    await expectNewOrder();
    await page.reload();
    await expectNewOrder();

    await stat('人收听').click();
    await shownOnTop(page, '已发布').waitFor();
    await shownOnTop(page, '枕边五分钟').waitFor();
  },
);
