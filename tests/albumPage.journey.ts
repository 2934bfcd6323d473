/*
 * Plays whole visits to the album page and the screens around it in a browser, on a simulated
 * phone that the page offers as the global phone. Each journey starts from a query string, acts
 * through the shared steps, and then checks texts, host calls, requests or stored values.
 * Functions given to page.evaluate run inside the page, so they can use phone but no variable of
 * this module. Where timers matter, the clock is installed first and later moved on with runFor;
 * likewise watchRedraws has to run before redraws can count anything.
 */
import { decodeReport } from 'phone/host/reports';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import {
  boxOf,
  goBack,
  lastLink,
  openScreen,
  repeatUntil,
  requestsTo,
  screenOf,
  scrollTo,
  shown,
  untilIdle,
  write,
} from './steps';

/**
 * The second argument adds query parameters: '&account=podcaster', for example, opens the album
 * with the podcaster's account.
 */
const album = (albumId: string, more = '') =>
  `?screen=RNPlayerAlbumDetail&props={"albumId":"${albumId}"}${more}`;
const ALBUM = album('a169');

/**
 * Several album pages can be in the document at once, and the last match belongs to the one opened
 * last.
 */
const part = (page: Page, name: string) => page.getByTestId(`ViewID_PlayerDetail${name}`).last();
const rows = (page: Page, screen: string) => screenOf(page, screen).getByTestId('ViewID_AlbumReviewRow');

/** Returns the elements that the album's pages have reported as seen. */
async function exposures(page: Page): Promise<string[]> {
  // The raw calls are copied out of the page first, because decodeReport exists only on this side.
  const calls = await page.evaluate(() => phone.calls('osslog'));
  // Shortens each report to its action without the common prefix and its context, such as "author
  // albumId=a169&trackId=".
  return calls
    .map(({ params }) => decodeReport(params.logId, params.content))
    .filter(({ scene }) => scene === 'player_list')
    .map(({ action, actionContext }) => `${action} ${actionContext}`.replace('player_action_exposure_', ''));
}

journey(
  'from the player to the album: its introduction, its book, and the page down to its end',
  '?screen=RNTrackPlayer&props={"albumId":"a169","trackId":"t169012"}',
  async ({ page }) => {
    // Has to precede the tap that opens the album, so that the timers of that page run on the
    // clock that is moved on further down.
    await page.clock.install();
    await watchRedraws(page);
    await page.getByTestId('ViewID_PlayerAlbumNameButton').click();
    await shown(page, '128.6 万次收听 · 3.2 万人订阅').waitFor();
    await part(page, 'Intro').click();
    await page.getByText('专辑集数').waitFor();
    await shown(page, '鹿鸣剧社').waitFor();

    await part(page, 'NavBarEBookItem').click();
    await page.getByText('打开Lektra app 阅读本书').click();
    expect(await page.evaluate(() => phone.calls('launch3rdApplication'))).toMatchObject([
      { params: { scheme: 'lektra://book?id=b169' } },
    ]);
    // A click beside the book's panel closes it. The wait makes sure that it no longer covers the
    // page when the scrolling starts.
    await page.mouse.click(187, 200);
    await page.getByText('推荐值').waitFor({ state: 'detached' });

    const barOpacity = () => part(page, 'NavBarGround').evaluate((view) => getComputedStyle(view).opacity);
    // The ground of the bar is transparent at the top of the page, and turns opaque as the page
    // scrolls.
    expect(await barOpacity()).toBe('0');
    await shown(page, '相关专辑').waitFor();
    // The wheel acts on whatever lies under the pointer, so the pointer is put on the page first.
    await page.mouse.move(15, 500);
    const drawn = await redraws(page, async () => {
      await page.mouse.wheel(0, 5000);
      await repeatUntil(page, async () => (await barOpacity()) === '1');
    });
    // The ground of the bar is exempt, as its opacity follows the scrolling. No other part of the
    // page and no review may render again.
    expect(drawn.filter((name) => /ViewID_(PlayerDetail(?!NavBarGround)|AlbumReviewRow)/.test(name))).toEqual(
      [],
    );
    expect(await rows(page, 'RNPlayerAlbumDetail').count()).toBe(3);
    expect((await shown(page, '查看更多').boundingBox())?.y).toBeGreaterThan(680);
    // These are beginnings of reports, compared with startsWith. The indexes count from 0, so
    // index=2 stands for the third review and the third related album, which shows that the ends
    // of both were reached.
    const expected = [
      'bookauthor albumId=a169&trackId=',
      'author albumId=a169&trackId=',
      // The rest of this report depends on whether the reviews have loaded yet.
      'review_block albumId=a169&trackId=',
      'review albumId=a169&trackId=&reviewId=r169-3&index=2',
      'related_album_block albumId=a169&trackId=',
      'related_album_album albumId=a169&related_albumId=a21&index=2',
    ];
    // The related albums report a second after their layout.
    await repeatUntil(
      page,
      async () => {
        const reported = await exposures(page);
        return expected.every((line) => reported.some((one) => one.startsWith(line)));
      },
      () => page.clock.runFor(100),
    );
    await shown(page, '查看更多').click();
    expect(await lastLink(page)).toContain('moduleName=RNStoreTopicList&topicId=related_a169');
  },
);

journey('a fourth related album is reached by scrolling their row', '?empty=1', async ({ page }) => {
  await page.evaluate(() =>
    phone.serve('/album/relaterecommend', async (_, own) => {
      // Starts from the usual answer and appends one album, so the others stay as they are.
      const answer = await own();
      answer.subList[0].items.push({ albumInfo: { albumId: 'a1', name: '第四张' } });
      return answer;
    }),
  );
  await openScreen(page, 'RNPlayerAlbumDetail', { albumId: 'a169' });
  const fourth = shown(page, '第四张');
  await scrollTo(page, fourth);
  // The pointer must be at the height of the row, or the sideways wheel would not reach it.
  await page.mouse.move(187, (await boxOf(fourth)).y);
  await page.mouse.wheel(500, 0);
  await repeatUntil(page, async () => (await boxOf(fourth)).x < 260);
});

journey(
  'playing, subscribing and opening the catalogue change the page, also after a reload',
  ALBUM,
  async ({ page }) => {
    // Reads the flag from the page's stored album, as opposed to what is drawn.
    const dot = () =>
      page.evaluate(() => (phone.entities.get('albumInfo', 'a169') as { isUpdate: boolean }).isUpdate);
    await page.clock.install();
    await watchRedraws(page);
    await part(page, 'SubscribeButton').click();
    await shown(page, '已订阅').waitFor();
    expect(await dot()).toBe(true);
    await part(page, 'CatalogButton').click();
    await shown(page, '取消').click();

    // The player must show the icon for subscribed albums, so a subscription made on the album
    // page has to reach the player's screen too.
    await part(page, 'PlayButton').click();
    await page
      .getByTestId('ViewID_PlayerToolBarSubscribe')
      .locator('[style*=icon_player_subscribed]')
      .waitFor();
    await goBack(page);
    await shown(page, '暂停播放').waitFor();
    await part(page, 'NowListen').waitFor();
    // Lets the return from the player settle, so that the count below contains only what the
    // playing itself draws.
    await page.clock.runFor(3000);
    await untilIdle(page);
    const drawn = await redraws(page, () => page.clock.runFor(60_000));
    // Proves that the time display is running. Without this check, a page that draws nothing would
    // pass the next one.
    expect(drawn.length).toBeGreaterThan(50);
    // During a minute of playing, only the position and length, in the form 12:34 / 56:07, may be
    // drawn again.
    expect(drawn.filter((text) => !/^\d\d:\d\d \/ \d\d:\d\d$/.test(text))).toEqual([]);

    // The button reads 暂停播放 at this point, so this tap pauses. After the reload it must offer to
    // go on listening, which requires the progress to have been stored.
    await part(page, 'PlayButton').click();
    await page.reload();
    await shown(page, '继续收听').waitFor();
    await shown(page, '已订阅').waitFor();
    await untilIdle(page);
    // The subscription had set the flag, and listening to the album has cleared it.
    expect(await dot()).toBe(false);
  },
);

journey(
  'a new review stands first and once, everywhere, and the list pages to the last',
  ALBUM,
  async ({ page }) => {
    const WORDS = '口琴声一响就走不动了。';
    // Counts only when the page is idle, because an answer that arrives late could add the same
    // review a second time.
    const standsFirst = async (screen: string) => {
      await rows(page, screen).first().getByText(WORDS).last().waitFor();
      await untilIdle(page);
      expect(await rows(page, screen).filter({ hasText: WORDS }).count()).toBe(1);
    };
    const openList = async () => {
      await scrollTo(page, shown(page, '查看更多点评'));
      await shown(page, '查看更多点评').click();
      await standsFirst('RNAlbumRatingList');
    };
    // The list stores its paging position for each album under this key.
    const lastRank = () => page.evaluate(() => phone.storage.get('player/album_rating_list_lastRank_a169'));
    const pageToTheEnd = async () => {
      const spinner = screenOf(page, 'RNAlbumRatingList').locator('[data-host-view="OVActivityIndicator"]');
      await page.mouse.move(15, 500);
      // The stored rank alone is not enough, since the spinner may still be there, so the wheel
      // goes on until both conditions hold.
      await repeatUntil(
        page,
        async () => (await lastRank()) === 10 && (await spinner.count()) === 0,
        () => page.mouse.wheel(0, 900),
      );
    };

    // Without exact, getByLabel would also accept labels that merely contain the word.
    await page.getByLabel('一般', { exact: true }).click();
    await write(page, WORDS);
    await untilIdle(page);
    await standsFirst('RNPlayerAlbumDetail');
    await openList();
    // After a reload nothing is left in the page's memory, so the review has to come back from
    // storage or the server, still first and without a double.
    await page.reload();
    await standsFirst('RNPlayerAlbumDetail');
    await openList();
    await pageToTheEnd();
    // The second visit starts with the rank stored by the first one. The new review must stand on
    // top again all the same, and the list must reach its end.
    await goBack(page);
    await openList();
    await pageToTheEnd();

    await openScreen(page, 'RNTrackPlayer', { albumId: 'a169', trackId: 't169012' });
    await page.getByLabel('打分', { exact: true }).click();
    // The panel can hold a copy of the words that is hidden from screen readers, so the second
    // locator admits only elements without aria-hidden.
    const inPanel = page.locator('[data-modal]').getByText(WORDS).and(page.locator(':not([aria-hidden])'));
    await inPanel.waitFor();
    const next = await page.locator('[data-modal]').getByText('周野').boundingBox();
    // A smaller y is higher on the screen: the viewer's own review has to stand above the next
    // one.
    expect((await inPanel.boundingBox())?.y).toBeLessThan(next?.y ?? 0);
  },
);

journey(
  'a long rating list keeps few cards, and renders only those that change',
  '?empty=1',
  async ({ page }) => {
    await watchRedraws(page);
    await page.evaluate(async () => {
      // The answers can be replaced once the phone is ready, and this must happen before the
      // screen opens and sends its first request.
      await phone.ready;
      phone.answer('likeModel', () => {});
      phone.serve('/review/list', ({ lastRank }) => {
        // Ranks count down from 500. Without a lastRank, top is 501 and the answer holds 25
        // reviews, 500 to 476. The next request, with lastRank 476, gets the remaining 475 down to
        // rank 1, and hasMore becomes false.
        const top = Number(lastRank) || 501;
        const ranks = Array.from({ length: top > 500 ? 25 : top - 1 }, (_, i) => top - 1 - i);
        const reviews = ranks.map((rank) => ({
          reviewId: `x${rank}`,
          albumRatingRank: rank,
          review: { author: { vid: rank, name: `第${rank}条` }, content: { text: '好听', rating: 100 } },
        }));
        return { reviews, synckey: 1, hasMore: top > 500 };
      });
    });
    await openScreen(page, 'RNAlbumRatingList', { albumId: 'a169' });
    await shown(page, '第500条').waitFor();
    await page.mouse.move(15, 500);
    const texts = (names: string[]) => names.filter((name) => /^第\d+条$/.test(name));
    // Changes one stored review from outside the list, so that only its card has a reason to
    // render.
    const liked = await redraws(page, async () => {
      await page.evaluate(() =>
        phone.entities.put('review', [{ reviewId: 'x499', reviewLike: { likesCount: 7 } }]),
      );
      await shown(page, '7').waitFor();
    });
    // Shows that the redraw was noticed at all, which gives the check for other cards its meaning.
    expect(liked).toContain('ViewID_AlbumReviewRow');
    expect(texts(liked).filter((text) => text !== '第499条')).toEqual([]);

    let most = 0;
    const paged = await redraws(page, async () => {
      await repeatUntil(
        page,
        async () => {
          // Takes the highest count seen at any look, because the number of mounted rows varies
          // while the list scrolls.
          most = Math.max(most, await rows(page, 'RNAlbumRatingList').count());
          // A card with a rank from 300 to 399 lies more than a hundred cards below the top, so
          // the list must have replaced cards by then.
          return (await page.getByText(/^第3\d\d条$/).count()) > 0;
        },
        () => page.mouse.wheel(0, 3000),
      );
    });
    expect(most).toBeLessThanOrEqual(50);
    // The first twenty rows stay mounted while the other 475 are loaded.
    expect(paged).toContain('第475条');
    // Rank 490 is among the first twenty cards, 500 to 481, so the arrival of the second page must
    // not draw it again.
    expect(paged).not.toContain('第490条');
  },
);

journey('without a network, as a guest, and on an album that was taken down', ALBUM, async ({ page }) => {
  // This visit with a network has to finish first: it leaves behind the data that the page shows
  // afterwards without one.
  await rows(page, 'RNPlayerAlbumDetail').first().waitFor();
  await untilIdle(page);
  await page.goto(`${page.url()}&network=none`);
  await rows(page, 'RNPlayerAlbumDetail').nth(2).waitFor();
  await part(page, 'NavBarEBookItem').waitFor();
  await part(page, 'SubscribeButton').click();
  await page.getByText('订阅失败').waitFor();
  // The failed subscription must be undone, so the button offers it again.
  expect(await part(page, 'SubscribeButton').innerText()).toBe('订阅');

  // Nothing of this album has been loaded yet, so without a network the page can offer only the
  // retry.
  await openScreen(page, 'RNPlayerAlbumDetail', { albumId: 'a8' });
  await page.evaluate(() => phone.device({ network: 'good', account: 'guest' }));
  await shown(page, '加载失败 · 重试').click();
  // Subscribing and rating both need an account. After the guest declines to log in, neither may
  // leave a trace.
  for (const button of [
    part(page, 'SubscribeButton'),
    screenOf(page, 'RNPlayerAlbumDetail').getByLabel('好听', { exact: true }),
  ]) {
    await button.click();
    await shown(page, '暂不登录').click();
    await untilIdle(page);
  }
  expect(await part(page, 'SubscribeButton').innerText()).toBe('订阅');

  await openScreen(page, 'RNPlayerAlbumDetail', { albumId: 'a180' });
  await shown(page, '专辑已下架').waitFor();
  // A single button may remain, so an album that was taken down offers neither playing nor
  // subscribing.
  expect(await screenOf(page, 'RNPlayerAlbumDetail').getByRole('button').count()).toBe(1);
});

journey('the podcaster on albums of their own', album('a169', '&account=podcaster'), async ({ page }) => {
  await part(page, 'Stat_Like').getByText(/\+\d+/).waitFor();
  expect(await page.getByTestId(/^ViewID_PlayerDetailStat_/).count()).toBe(4);
  await shown(page, '开麦录节目').waitFor();
  await part(page, 'UploadButton').click();
  await write(page, '番外：灯塔的钥匙');
  await untilIdle(page);
  // The new episode must be in the catalogue without a reload of the page.
  await shown(page, '129 集').click();
  await page.locator('dialog').getByText('番外：灯塔的钥匙').waitFor();
  await shown(page, '取消').click();

  await part(page, 'NavBarMoreItem').click();
  // The wording depends on how much time has passed since the upload, so both forms are accepted.
  await page.getByText(/^共129集 · 更新于(刚刚|\d+ ?分钟前)$/).waitFor();
  await shown(page, '调整节目顺序').click();
  await screenOf(page, 'RNEditPodcastTrackList').waitFor();
  await goBack(page);
  expect(await page.getByText('编辑专辑信息').count()).toBe(0);

  await openScreen(page, 'RNPlayerAlbumDetail', { albumId: 'a167' });
  await shown(page, '正在开麦').click();
  // The link has to carry the room of the running recording, so that the podcaster joins it.
  expect(await lastLink(page)).toBe('orvia://recorder?ps=1&roomId=room-a167');
});

journey('an editor adds the album to a topic', album('a169', '&editor=1'), async ({ page }) => {
  const search = (keyword: string) => page.getByPlaceholder('搜索主题').fill(keyword);
  // Leaves the last step's result open, because the same steps are used for a success and for a
  // refusal.
  const add = async () => {
    await shown(page, '添加').click();
    await page.locator('dialog').getByText('相关专辑').click();
    await shown(page, '确认添加').click();
  };
  await part(page, 'AlbumCoverButton').click();
  await page.getByLabel('标签：悬疑').waitFor();
  await shown(page, '添加到主题').click();
  await search('量子力学');
  await shown(page, '没有搜到相关内容').waitFor();
  // A very broad keyword gives a long list, in which p12 is reached only by scrolling. The
  // narrower search after it must replace those results, not add to them.
  await search('。');
  await scrollTo(page, shown(page, 'id p12'));
  await search('末班车');
  await shown(page, 'id p12').waitFor({ state: 'hidden' });
  await shown(page, 'id p2').waitFor();
  await add();
  await page.getByText('添加成功').waitFor();
  // The choice of 相关专辑 in the dialog is sent as the relation "related", and the topic goes out
  // both as a path and as a bare id.
  expect((await requestsTo(page, 'https://topics.orvia.example/api/v1/topic/albums/create'))[0]).toEqual({
    albumIds: 'a169',
    topic: 'editorial/p2',
    id: 'p2',
    relation: 'related',
  });
  // The same album a second time is refused with the reason, while a lost network has a message of
  // its own.
  await add();
  await page.getByText('添加失败：专辑已在该主题中').waitFor();
  await page.evaluate(() => phone.device({ network: 'none' }));
  // This tap alone brings up the network message, so the dialog for the relation is not needed
  // here.
  await shown(page, '添加').click();
  await page.getByText('网络失败，请重试').waitFor();

  // Looks at the topic's own list after a reload, so the addition must have been stored and not
  // merely announced.
  await page.reload();
  await openScreen(page, 'RNStoreTopicList', { topicId: 'p2' });
  await scrollTo(page, screenOf(page, 'RNStoreTopicList').getByText('雾港来信'));
});
