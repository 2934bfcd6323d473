// Lists of followers and friends, and the search in them.

import type { Locator, Page } from 'playwright-core';
import { journey } from './journey';
import { byFinger, byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import {
  afterDoubleTap,
  button,
  choose,
  device,
  goBack,
  lastLink,
  openMeTab,
  reloadOffline,
  screenOf,
  untilIdle,
  wheelTo,
} from './steps';

const ROW = 'ViewID_FollowUserListItem';
const list = (page: Page, type: string) => page.getByTestId(`friendList_${type}`);
/**
 * The name can be any part of the row's text. '听友3号' still doesn't match '听友13号', because the 3
 * has to follow 听友 directly.
 */
const rowOf = (within: Locator, name: string) => within.getByTestId(ROW).filter({ hasText: name });
const tab = (page: Page, name: string) =>
  page.getByTestId('ViewID_SegmentedControlItem').filter({ hasText: name });
/**
 * A tab reads like "我关注·12", and the part after the dot becomes 12. Since the dot is part of the
 * filter, `innerText` waits until the tab shows a count.
 */
const countOn = async (page: Page, name: string) =>
  Number((await tab(page, `${name}·`).innerText()).split('·')[1]);
/**
 * An element without a box gives NaN rather than 0. Comparisons with NaN fail, so a row that is
 * not laid out cannot pass as one at the top.
 */
const top = async (element: Locator) => Math.round((await element.boundingBox())?.y ?? Number.NaN);
const address = (props: object, more = '') => `?screen=RNFollowerList&props=${JSON.stringify(props)}${more}`;

/** Opens the tab and waits until its list is visible. */
async function openTab(page: Page, name: string, type: string): Promise<void> {
  await tab(page, name).click();
  // The lists of several tabs can be in the document at once, so being there is not enough. The
  // tab has arrived when the left edge of its list is within half a pixel of the window's edge. A
  // null element counts as 1 and keeps the wait going.
  const shown = await list(page, type).elementHandle();
  await page.waitForFunction((element) => Math.abs(element?.getBoundingClientRect().x ?? 1) < 0.5, shown);
}

journey('new followers are seen once, and follows agree everywhere', '?', async ({ page }) => {
  await openMeTab(page);
  await page.getByTestId('ViewID_MineItem_Follow_RedPoint').click();
  // Locators search only when they are used, so `following` can be created before its tab is
  // opened.
  const [followers, following] = [list(page, 'follower'), list(page, 'following')];
  const divider = page.getByText('以下是更早关注你的听友');
  await divider.waitFor();
  // A smaller value is higher on the page: the new follower is above the divider, and the earlier
  // one is below it.
  expect(await top(rowOf(followers, '巷口修表的'))).toBeLessThan(await top(divider));
  expect(await top(rowOf(followers, '陈砚秋'))).toBeGreaterThan(await top(divider));
  // Starting point for the later counts. With 10 here, the tab has to show 9 after one person is
  // unfollowed and 11 after two others are followed.
  const before = await countOn(page, '我关注');

  // The other list appears under the collapsed header, with its first row right below the header.
  const [expanded, firstRow] = [
    await top(tab(page, '关注我')),
    await top(followers.getByTestId(ROW).first()),
  ];
  await wheelTo(page, rowOf(followers, '徐慢慢'), 200);
  const collapse = expanded - (await top(tab(page, '关注我')));
  expect(collapse).toBe(60);
  await openTab(page, '我关注', 'following');
  // If the first row was at 200 under the full header, it has to be at 140 here, because the
  // header has lost 60. A list that kept its old offset would leave a gap or hide its first row.
  expect(await top(following.getByTestId(ROW).first())).toBe(firstRow - collapse);

  await rowOf(following, '温迟').getByText('互相关注').click();
  await choose(page, '取消关注');
  await tab(page, `我关注·${before - 1}`).waitFor();
  // `count` does not wait, so the new number on the tab has to be awaited first. Otherwise the row
  // could be counted before it is removed.
  expect(await rowOf(following, '温迟').count()).toBe(0);
  await openTab(page, '关注我', 'follower');
  // The change was made in the other list. This row has to follow it without a reload.
  await rowOf(followers, '温迟').getByText('关 注').waitFor();
  for (const name of ['青柠', '陆上行舟']) {
    await rowOf(followers, name).getByText('关 注').click();
    await rowOf(followers, name).getByText('互相关注').waitFor();
  }
  await tab(page, `我关注·${before + 1}`).waitFor();

  await goBack(page);
  await page.getByText(`已关注 ${before + 1} 人`).waitFor();
  expect(await page.getByTestId('ViewID_MineItem_Follow_RedPoint').count()).toBe(0);
  await page.reload();
  await openMeTab(page);
  await page.getByText(`已关注 ${before + 1} 人`).click();
  await tab(page, `我关注·${before + 1}`).waitFor();
  // 陆上行舟 was followed last in the loop above, so the reloaded list has to begin with that row.
  await following.getByTestId(ROW).first().getByText('陆上行舟').waitFor();
  expect(await rowOf(following, '温迟').count()).toBe(0);
});

journey(
  'Mivo friends show once the permission is granted',
  address({ tab: 'mvFriend' }),
  async ({ page }) => {
    const gate = page.getByText('去Mivo授权好友关系');
    await gate.click();
    // A refusal must leave the gate usable: the next click on it has to ask again.
    await choose(page, '拒绝');
    await gate.click();
    await choose(page, '允许');
    await rowOf(list(page, 'mvFriend'), '林溪').waitFor();
    expect(await countOn(page, 'Mivo朋友')).toBeGreaterThan(5);
    // The friends have to come back without a network, so the list cannot depend on a fresh answer
    // here.
    await reloadOffline(page);
    await rowOf(list(page, 'mvFriend'), '林溪').waitFor();
  },
);

describe.each(['ios', 'android'])('on %s', (os) => {
  journey('somebody is found by name and followed', address({}, `&os=${os}`), async ({ page }) => {
    await list(page, 'following').waitFor();
    await page.getByText('搜 索').click();
    await page.locator('input:focus').waitFor();
    // On Android the search is a screen of its own, while on iOS no such screen may exist. The
    // remaining steps are the same for both.
    expect(await screenOf(page, 'RNFollowerListSearch').count()).toBe(os === 'android' ? 1 : 0);
    await page.keyboard.type('半糖');
    const found = rowOf(page.getByTestId('friendSearchList'), '半糖去冰');
    const colourOf = (text: string) =>
      found
        .getByText(text)
        .last()
        .evaluate((run) => getComputedStyle(run).color);
    // The typed 半糖 is highlighted within 半糖去冰, so its colour has to differ from that of the
    // remaining 去冰.
    expect(await colourOf('半糖')).not.toBe(await colourOf('去冰'));
    await found.getByText('关 注').click();
    await found.getByText(/已关注|互相关注/).waitFor();
    await button(page, '取消').click();
    await found.waitFor({ state: 'detached' });
    await list(page, 'following').getByTestId(ROW).first().getByText('半糖去冰').waitFor();
    // Exactly one call, so neither closing the search nor updating the list behind it may send the
    // follow again.
    expect(await page.evaluate(() => phone.calls('followFriends').length)).toBe(1);
  });
});

journey(
  'only a swipe from the left edge closes the search modal',
  address({}),
  async ({ page }) => {
    const field = page.locator('input');
    // The modal is opened afresh for each kind of pointer. The finger needs the `hasTouch` option
    // below.
    for (const drag of [byMouse, byFinger]) {
      await page.getByText('搜 索').click();
      await page.locator('input:focus').waitFor();
      // This swipe is long enough but starts at x = 120, away from the edge. The wait after it
      // matters, because `count` would still find a field that is just closing.
      await drag(page, [120, 400], [340, 400]);
      await untilIdle(page);
      expect(await field.count()).toBe(1);
      await drag(page, [34, 400], [300, 400]);
      await field.waitFor({ state: 'detached' });
      await untilIdle(page);
      await list(page, 'following').waitFor();
    }
  },
  { hasTouch: true },
);

journey(
  'the header of another user’s page follows them',
  address({ userVid: '1022', tab: 'follower' }),
  async ({ page, expectError }) => {
    // The follow without a working network further down logs this error, which has to be announced
    // beforehand.
    expectError(/follow user failed/);
    const follow = page.getByTestId('ViewID_FollowerList_Follow');
    await page.getByText('考研第二年，靠一个学习频道活着。').waitFor();
    await list(page, 'follower').waitFor();
    // The count once the viewer no longer follows this person. With 8 at first, it is 7 after the
    // unfollow, still 7 after the failed follow, and 8 after the successful one.
    const before = (await countOn(page, '关注他')) - 1;
    await follow.click();
    await choose(page, '取消关注');
    await tab(page, `关注他·${before}`).waitFor();
    await follow.getByText('关 注').waitFor();
    // 林小满 is the viewer, whose row leaves this person's followers with the unfollow. The last
    // steps expect it back as the first row.
    expect(await rowOf(list(page, 'follower'), '林小满').count()).toBe(0);

    await untilIdle(page);
    await device(page, { network: 'failing' });
    await afterDoubleTap(page);
    await follow.click();
    await page.getByText('关注失败，请重试').waitFor();
    // After the failure the button and the tab must agree again on the state before the click.
    expect([await follow.innerText(), await countOn(page, '关注他')]).toEqual(['关 注', before]);

    await untilIdle(page);
    await device(page, { network: 'good' });
    await afterDoubleTap(page);
    await follow.click();
    await tab(page, `关注他·${before + 1}`).waitFor();
    await follow.getByText('已关注').waitFor();
    await list(page, 'follower').getByTestId(ROW).first().getByText('林小满').click();
    expect(await lastLink(page)).toBe('orvia://userProfile?userVid=1001&ps=0');
  },
);

journey(
  'a profile leads to the followers and to a chat, which leads back to the profile',
  '?screen=RNProfileList&props={"userVid":"1015"}',
  async ({ page }) => {
    await page
      .getByRole('button', { name: /关注[他她]的$/ })
      .filter({ visible: true })
      .first()
      .click();
    await list(page, 'follower').getByTestId(ROW).first().waitFor();
    await screenOf(page, 'RNFollowerList').getByText('林溪').first().waitFor();
    await goBack(page);
    await page.getByText('私信', { exact: true }).filter({ visible: true }).first().click();
    await screenOf(page, 'RNChatSession').getByText('这一集我听了三遍').waitFor();
    await button(page, '个人主页').click();
    // `nth(1)` is the second profile screen in the document, so the chat has opened a new one
    // while the first is still there. It only needs to be attached, not visible.
    await page
      .locator('[data-screen="RNProfileList"]')
      .nth(1)
      .getByText('林溪')
      .first()
      .waitFor({ state: 'attached' });
  },
);

journey(
  'each relation tab fails without a network, and is empty with an empty answer',
  address({}, '&network=none'),
  async ({ page }) => {
    const retry = page.getByText('加载失败 · 重试');
    await untilIdle(page);
    for (const [index, name] of ['我关注', '关注我', 'Mivo朋友'].entries()) {
      await tab(page, name).click();
      // A failed tab keeps its retry text while others are open, so the texts add up: index 2
      // exists only once all three tabs have failed.
      await retry.nth(index).waitFor();
    }
    await untilIdle(page);
    await device(page, { network: 'good' });
    await page.evaluate(() => {
      phone.serve('/user/friend', () => ({ friendList: [] }));
      phone.serve('/mv/scope', () => ({ fris: 1 }));
    });
    // The tabs are handled from last to first because `last()` picks the retry text to click. Each
    // success removes one text, so the last one left then belongs to the next tab in this list.
    for (const [name, text] of [
      ['Mivo朋友', '我还没有Mivo朋友'],
      ['关注我', '还没有人关注我'],
      ['我关注', '我还没有关注'],
    ]) {
      await tab(page, name).click();
      await retry.last().click();
      await page.getByText(text).waitFor();
    }
  },
);

journey(
  'a thousand followers keep few rows alive, and only what changed is drawn',
  '?empty=1',
  async ({ page }) => {
    // This reloads the page, so it has to come before `phone.serve`: a function set in the page
    // would not survive the reload.
    await watchRedraws(page);
    await untilIdle(page);
    await page.evaluate(() => {
      phone.serve('/user/friend', ({ type, maxIdx }, own) => {
        if (type === 'GetMeta') {
          return own();
        }
        // The first answer has rows 0 to 19, with `maxIdx` 20 and more to come. The second starts
        // at 20 and has 980 rows, up to 999, which makes a thousand and ends the list.
        const from = Number(maxIdx);
        const friendList = Array.from({ length: from ? 980 : 20 }, (_, i) => ({
          user: { vid: 5000 + from + i, name: `听友${from + i}号` },
        }));
        return { friendList, maxIdx: from + friendList.length, hasMore: !from };
      });
      return phone.open('RNFollowerList', { userVid: '1041', tab: 'follower' });
    });
    const followers = list(page, 'follower');
    // Keeps only the names 听友0号 to 听友19号, the rows of the first answer. Newly loaded rows have to
    // be drawn and would only blur the result.
    const names = async (during: () => Promise<void>) =>
      (await redraws(page, during)).filter((name) => /^听友1?\d号$/.test(name));
    await rowOf(followers, '听友19号').waitFor();

    const onFollow = await names(async () => {
      await rowOf(followers, '听友3号').getByText('关 注').click();
      await rowOf(followers, '听友3号').getByText('已关注').waitFor();
    });
    expect(onFollow).toEqual(['听友3号']);
    // Row 22 comes from the second answer. Scrolling to it must not render any of the first twenty
    // rows again.
    expect(await names(() => wheelTo(page, rowOf(followers, '听友22号'), 150))).toEqual([]);

    await wheelTo(page, rowOf(followers, '听友300号'), 600);
    // Counts the rows in the document, whether visible or not. The limit has to hold in the middle
    // of the list and, below, at its end.
    expect(await followers.getByTestId(ROW).count()).toBeLessThanOrEqual(100);
    await wheelTo(page, page.getByText('最多展示 100 名关注用户'), 5000);
    expect(await followers.getByTestId(ROW).count()).toBeLessThanOrEqual(100);
  },
);
