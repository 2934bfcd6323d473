/*
 * Drives the store's list screens in a browser page: changing batches, album offers, the room tip,
 * pull to refresh, the pills and the single-column feed. A journey opens at `store`, with extra
 * parameters where needed, or at the address that `home` builds from props. Its steps tap or
 * scroll, then poll for the result, because answers and animations arrive later. Where the page
 * alone can't prove a point, they read the recorded requests and links. Those records pile up
 * during a journey, so an expected count includes what earlier steps caused, and moving a step can
 * change it.
 */
import type { Locator, Page } from 'playwright-core';
import { journey } from './journey';
import { byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import {
  boxOf,
  button,
  leave,
  links,
  repeatUntil,
  requestsTo,
  screenOf,
  scrollToMiddle,
  text,
  topOf,
  untilIdle,
  wheel,
} from './steps';

const store = '?screen=RNStoreSimpleList';
const section = (page: Page, id: string) => page.getByTestId(`section ${id}`);
const takeAlbum = (page: Page) => page.getByRole('button', { name: '领取一张专辑' });
const roomTip = (page: Page) => page.getByTestId('ViewID_RoomTip');
const pull = (page: Page) => byMouse(page, [190, 220], [190, 620]);

/** The visible texts of a section. Cells can also contain hidden ones. */
const shownIn = (target: Locator) => target.ariaSnapshot();

async function expectRowsToTouch(page: Page): Promise<void> {
  // Measures the distance between neighbouring sections that are at least partly on screen. They
  // are sorted by position, as the order in the document need not be the order on screen. With
  // fewer than two rows there are no gaps and the check holds.
  const gaps = () =>
    page.getByTestId(/^section /).evaluateAll((rows) => {
      const boxes = rows
        .map((row) => row.getBoundingClientRect())
        .filter(({ top, bottom }) => bottom > 0 && top < innerHeight)
        .sort((one, other) => one.top - other.top);
      // `slice(1)` shifts the index by one, so each row is compared with the row above it. A
      // bottom at 300 and a next top at 300.5 give 0.5, which passes. An overlap with a top at 296
      // gives 4 and fails like a gap.
      return boxes.slice(1).map(({ top }, index) => Math.abs(top - boxes[index].bottom));
    });
  await repeatUntil(page, async () => (await gaps()).every((gap) => gap <= 1));
}

journey(
  'each kind of section shows its next batch, and only that section renders again',
  store,
  async ({ page }) => {
    await watchRedraws(page);
    // The animation of the tip never ends, so the phone is not idle until the tip has disappeared.
    await roomTip(page).waitFor();
    // Closing one tip can bring up the next, so this goes on until none is left.
    while (await roomTip(page).count()) {
      await button(roomTip(page), '关闭').click();
    }
    for (const id of ['s4', 's19', 's8', 's11']) {
      const turn = button(section(page, id), '换一批');
      await scrollToMiddle(page, turn);
      await expectRowsToTouch(page);
      const before = await shownIn(section(page, id));
      // The wait belongs inside the measured callback: it makes the renders caused by the new
      // batch count, not just those of the tap. Scrolling is done beforehand to keep its renders
      // out.
      const drawn = await redraws(page, async () => {
        await turn.click();
        await repeatUntil(page, async () => (await shownIn(section(page, id))) !== before);
      });
      // For `s4`, the name `section s4` is dropped, while `section s8` would remain and fail the
      // test. Names of other components are ignored.
      expect(drawn.filter((name) => name.startsWith('section ') && name !== `section ${id}`)).toEqual([]);
    }
    // The order is that of the loop above. `s19` and `s8` also changed their batch, but without a
    // request to this path.
    expect((await requestsTo(page, '/recommend/explorelist')).map(({ section: id }) => id)).toEqual([
      's4',
      's11',
    ]);

    await scrollToMiddle(page, button(section(page, 's17'), '查看全部'));
    await button(section(page, 's17'), '查看全部').click();
    await screenOf(page, 'RNStoreTopListV2').waitFor();
  },
);

journey(
  'after an album was played, a related section appears, and the album is first in "continue listening"',
  store,
  async ({ page }) => {
    await text(section(page, 's1'), '古寺钟声').click();
    const player = screenOf(page, 'RNTrackPlayer');
    await button(player, '播放').last().click();
    // Waits until the simulated server names the album for this viewer, so that the list can find
    // it when it loads the progress again. The JSON text starts with a bracket or quote, so a
    // match can't be at index 0.
    await repeatUntil(page, () =>
      page.evaluate(() => {
        const heard = orviaGlass?.server.answer({ path: '/continue/listen', viewer: 1001 });
        return JSON.stringify(heard).indexOf('a102') > 0;
      }),
    );
    // The list loads the listening progress at most once per second after it has mounted.
    await page.evaluate(() => {
      // The original function is kept before it is replaced, otherwise the new one would call
      // itself endlessly. Adding 1001 ms moves the clock just past the limit of one second.
      const { now } = Date;
      Date.now = () => now() + 1001;
    });
    await leave(page, player);
    const related = section(page, 'related-a102');
    await related.waitFor();
    await expectRowsToTouch(page);
    expect(await topOf(related)).toBeGreaterThan(await topOf(section(page, 's1')));
    await scrollToMiddle(page, section(page, 's2'));
    await expectRowsToTouch(page);
    // Together with the comparison to `s1`, this places the new section between `s1` and `s2`.
    // `s2` is scrolled into view first so that it has a position to compare.
    expect(await topOf(related)).toBeLessThan(await topOf(section(page, 's2')));

    // The second round reloads the page, so the order must also hold without the state kept in the
    // page.
    for (const isReloaded of [false, true]) {
      if (isReloaded) {
        await page.reload();
      }
      await scrollToMiddle(page, section(page, 's3'));
      await expectRowsToTouch(page);
      expect(await section(page, 's3').getByRole('button').first().textContent()).toBe('古寺钟声');
    }
  },
);

for (const os of ['ios', 'android']) {
  journey(
    `a pull refreshes on ${os}, and a failed one says so and keeps the list`,
    `${store}&os=${os}`,
    async ({ page }) => {
      const title = text(page, '今日挑选');
      await title.waitFor();
      await untilIdle(page);
      const top = await topOf(title);
      const spinner = page.locator('[data-host-view="OVRCTRefreshControl"] > div').last();
      // A pull is over when the spinner is transparent and the title is back at its resting place.
      // That place must be measured before the first pull.
      const hasEnded = async () =>
        (await spinner.evaluate((element) => (element as HTMLElement).style.opacity)) === '0' &&
        (await topOf(title)) === top;
      await pull(page);
      // Opening the screen made the first request and this pull makes the second. The failed pull
      // below is recorded too, hence three at the end.
      await repeatUntil(page, async () => (await requestsTo(page, '/store/list')).length === 2);
      await repeatUntil(page, hasEnded);
      await page.evaluate(() => phone.device({ network: 'none' }));
      await pull(page);
      await text(page, '加载失败').waitFor();
      await repeatUntil(page, hasEnded);
      expect(await requestsTo(page, '/store/list')).toHaveLength(3);
    },
  );
}

journey('a listener takes a free album, and a guest is asked to log in', store, async ({ page }) => {
  await scrollToMiddle(page, text(page, '免费领3张专辑'));
  await page.evaluate(() => phone.device({ account: 'guest' }));
  await text(page, '免费领3张专辑').click();
  await button(page, '暂不登录').click();
  // Declining the login must not have opened anything.
  expect(await links(page)).toEqual([]);

  await page.evaluate(() => phone.device({ account: 'listener' }));
  await text(page, '免费领3张专辑').click();
  await takeAlbum(page).click();
  await page.getByText('已领取').waitFor();
  await leave(page, takeAlbum(page));
  await text(page, '免费领2张专辑').waitFor();
  await page.reload();
  await scrollToMiddle(page, text(page, '免费领2张专辑'));
});

journey(
  'the room tip ripples, opens its room, and never comes back once dismissed',
  store,
  async ({ page }) => {
    const ring = page.getByTestId('ViewID_CoverRipple').first();
    // The count comes first because `boundingBox` would wait for a ring that isn't there yet. A
    // ring without a box counts as 0 wide, so polling goes on until it is wider than 30.
    await repeatUntil(
      page,
      async () => (await ring.count()) && ((await ring.boundingBox())?.width ?? 0) > 30,
    );
    await text(page, '温迟正在录制节目：今晚聊聊失眠').click();
    await leave(page, page.locator('.host-page'));
    expect(await links(page)).toEqual(['orvia://liveRoom?roomId=live1&ps=1&utm_source=roomTip']);
    await text(page, '许半间邀请你一起录节目：年末书单').waitFor();
    await button(roomTip(page), '关闭').click();
    await roomTip(page).getByText('邀请你一起围观').waitFor();
    await untilIdle(page);
    await page.reload();
    await roomTip(page).getByText('邀请你一起围观').waitFor();
  },
);

journey('the last row can be scrolled clear of the room tip', '?os=ios', async ({ page }) => {
  // The player's page covers the mini player, so the tip leaves no room for it.
  await text(page, '睡前半小时').first().waitFor();
  await page.evaluate(() => phone.open('RNTrackPlayer', { albumId: 'a1', trackId: 't1008', autoPlay: 1 }));
  await leave(page, screenOf(page, 'RNTrackPlayer'));
  await page.locator('.mini').waitFor();
  await page.evaluate(() => phone.open('RNStoreSimpleList', {}));
  await roomTip(page).waitFor();
  await untilIdle(page);
  const tip = await boxOf(roomTip(page));
  // The tip's lower edge must be 46 pixels above the bottom: with a top at 706 and a height of 60,
  // 812 - 706 - 60 = 46.
  expect(Math.round(812 - tip.y - tip.height)).toBe(34 + 12);

  const last = button(section(page, 's18'), '查看全部');
  // Wheels down until the button exists and its top plus 44 is no lower than the tip's top. With
  // the tip at 706, the button must be at 662 or higher.
  await repeatUntil(
    page,
    async () => (await last.count()) && (await topOf(last)) + 44 <= (await topOf(roomTip(page))),
    () => wheel(page, 1500),
  );
});

journey(
  'the pills lead to a channel, to all categories and to a category',
  `${store}&account=newcomer`,
  async ({ page }) => {
    await button(page, '播客').click();
    await button(page, '开通音频号').click();
    await repeatUntil(page, async () => (await links(page)).includes('orvia://applyPodcast'));
    await leave(page, screenOf(page, 'RNApplyPodcast').or(page.locator('.host-page')));
    await page.evaluate(() => phone.device({ account: 'guest' }));
    await button(page, '开通音频号').click();
    await button(page, '暂不登录').click();
    await button(page, '全部分类').click();
    await leave(page, screenOf(page, 'RNStoreCategoryList'));
    await leave(page, screenOf(page, 'RNStoreLiteList'));
    // The podcaster link of the newcomer's tap is the only one: the guest's declined tap added
    // none.
    expect((await links(page)).filter((link) => link.includes('applyPodcast'))).toHaveLength(1);

    await page.evaluate(() => phone.device({ account: 'podcaster' }));
    await button(page, '播客').click();
    // Waiting for this pill first proves that the pills are drawn, so the count of 0 below means
    // absent rather than not there yet.
    await button(page, '全部分类').waitFor();
    await untilIdle(page);
    expect(await button(page, '开通音频号').count()).toBe(0);
    await leave(page, screenOf(page, 'RNStoreLiteList'));

    await button(page, '分类').click();
    await button(screenOf(page, 'RNClassificationHomePage'), '悬疑').click();
    const title = screenOf(page, 'RNStoreCategoryDetail').getByTestId('ViewID_GradientListHeaderTitle');
    await title.waitFor();
    await untilIdle(page);
    const top = await topOf(title);
    await wheel(page, 300);
    await repeatUntil(page, async () => (await topOf(title)) < top - 30);
  },
);

/**
 * `home({ feed: 1 })` ends in `props={"feed":1}`. The JSON is not escaped, so it suits props
 * without characters such as `&` or `#`.
 */
const home = (props: object) => `?screen=RNSampleStoreHome&props=${JSON.stringify(props)}`;

journey(
  'the single-column feed pages, refreshes, adds related cards and loses its benefit',
  home({ feed: 1 }),
  async ({ page }) => {
    const tracks = page.getByTestId('ViewID_ExploreTrackCard');
    const albums = page.getByTestId('ViewID_ExploreAlbumCard');
    await page.getByTestId('ViewID_ExploreRecordCard').waitFor();
    await text(tracks, '正在听').waitFor();
    expect(await albums.count()).toBe(2);

    const covers = await shownIn(albums.first());
    await button(albums.first(), '换一批').click();
    await repeatUntil(page, async () => (await shownIn(albums.first())) !== covers);

    const count = await tracks.count();
    await tracks.first().getByRole('button').nth(1).click();
    await leave(page, screenOf(page, 'RNTrackPlayer'));
    // Playing a track must add exactly two cards, so the count is taken before the tap.
    await repeatUntil(page, async () => (await tracks.count()) === count + 2);
    const novice = page.getByTestId('ViewID_ExploreNoviceCard');
    expect(await topOf(tracks.nth(2))).toBeLessThan(await topOf(novice));

    await scrollToMiddle(page, novice);
    await novice.click();
    await takeAlbum(page).click();
    await page.getByText('已领取').waitFor();
    await leave(page, takeAlbum(page));
    await novice.waitFor({ state: 'detached' });
    await repeatUntil(
      page,
      async () => (await albums.count()) > 2,
      () => wheel(page, 500),
    );

    // A second tap on the tab scrolls to the top and loads other cards.
    const first = await shownIn(albums.first());
    // Equal current and previous indexes stand for a tap on the tab that is already open.
    await page.evaluate(() => phone.emit({ subevent: 'TabBarDidSelected', curTabIndex: 0, preTabIndex: 0 }));
    await repeatUntil(
      page,
      async () => (await shownIn(albums.first())) !== first && (await topOf(albums)) > 100,
    );
  },
);

journey(
  'the store list shows its sections or, as the server says, two columns',
  home({ feed: 0 }),
  async ({ page }) => {
    await text(page, '今日挑选').waitFor();
    await text(page, '睡前听点慢的').first().click();
    await screenOf(page, 'RNSearch').waitFor();
    expect((await links(page))[0]).toContain('from=StoreList&defaultKeyword=');
    // Without `feed` in the props, the choice of layout is left to the server.
    await page.evaluate(() => phone.open('RNSampleStoreHome', {}));
    await text(page, '精品小说').first().waitFor();
  },
);
