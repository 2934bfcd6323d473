// The message centre: notifications and private messages.

import type { Locator, Page } from 'playwright-core';
import { journey } from './journey';
import { byFinger, byMouse, byWheel } from './pointer';
import { redraws, watchRedraws } from './redraws';
import {
  button,
  choose,
  device,
  goBack,
  lastLink,
  longPress,
  openMeTab,
  reloadOffline,
  screenOf,
  topOf,
  untilIdle,
  wheelTo,
  write,
} from './steps';

/**
 * Props travel in the address as JSON, so the message centre opens straight on the conversations.
 * The address already has its question mark, so more settings are joined with an ampersand, as the
 * gift journey does with os=android.
 */
const CHATS = '?screen=RNMessageWrapper&props={"tab":"chatList"}';
/**
 * The id goes into the JSON in quotes, because the screen gets sessionVid as a string here, just
 * as in the phone.open calls below. For 1144 the props read {"sessionVid":"1144"}.
 */
const sessionWith = (vid: number) => `?screen=RNChatSession&props={"sessionVid":"${vid}"}`;

const notices = (page: Page) => page.getByTestId('ViewID_NotificationItem');
const chats = (page: Page) => page.getByTestId('ViewID_ChatListItem');
/**
 * The filter looks at the whole text of a row, so the last message finds a conversation as well as
 * the partner's name does. The sending journey relies on this when it looks for '地铁里没信号'.
 */
const chatWith = (page: Page, name: string) => chats(page).filter({ hasText: name });
const badgeOf = (row: Locator) => row.getByTestId('ViewID_ChatListItem_Unread');
const session = (page: Page) => screenOf(page, 'RNChatSession');
/**
 * The name only has to be part of the tab's text, so a tab is still found while it also carries an
 * unread count, such as 私信 with its 5.
 */
const tab = (page: Page, name: string) =>
  page.getByTestId('ViewID_SegmentedControlItem').filter({ hasText: name });

/**
 * An exact 0 means that the list has come to rest at the left edge, not merely that it has started
 * to move in. Until the list is mounted the comparison is with undefined, so the wait goes on.
 */
const chatsInView = (page: Page) =>
  page.waitForFunction(
    () => document.querySelector('[data-testid="chatList"]')?.getBoundingClientRect().x === 0,
  );

/** Waits until the background of the screen's own bar is visible or hidden. */
const barBackground = (page: Page, screen: string, opacity: '0' | '1') =>
  page.waitForFunction(
    ([name, wanted]) =>
      [...document.querySelectorAll(`[data-screen="${name}"] [data-host-view="OVVisualEffectView"]`)].some(
        (blur) => blur.getBoundingClientRect().y === 0 && blur.parentElement?.style.opacity === wanted,
      ),
    [screen, opacity],
  );

/**
 * This waits until the text shows in the conversation, not until it is delivered. That is why it
 * also works without a network, where the caller goes on to wait for the button 重新发送.
 */
async function sendMessage(page: Page, text: string): Promise<void> {
  await button(page, '写私信').click();
  await write(page, text);
  await session(page).getByText(text).waitFor();
}

journey('notifications are opened, deleted and no longer new', '?', async ({ page }) => {
  await openMeTab(page);
  // The badge adds up both halves of the message centre: seven new notifications and five unread
  // messages make 12. Once the notifications have been seen, the reload further down must leave 5.
  await button(page, '消息').getByText('12').click();
  const divider = page.getByText('以下是更早的通知');
  await divider.waitFor();
  // Rows count from 0, so row 6 above the divider and row 7 below it mean exactly seven new
  // notifications.
  expect(await topOf(notices(page).nth(6))).toBeLessThan(await topOf(divider));
  expect(await topOf(notices(page).nth(7))).toBeGreaterThan(await topOf(divider));
  await page.getByText('暂不支持该内容，请升级版本').waitFor();
  await notices(page).getByText('该评论已删除').waitFor();

  const commented = notices(page).filter({ hasText: '评论：' }).first();
  // The first four characters after the colon are kept, to recognise the same comment on the
  // detail page. The text must be read before the click, while the list is still in front.
  const [, comment] = (await commented.innerText()).match(/评论：(.{4})/) ?? [];
  await commented.click();
  await screenOf(page, 'RNReviewDetail').getByText(comment).first().waitFor();
  await goBack(page);
  expect(await lastLink(page)).toMatch(/^orvia:\/\/reviewDetail\?reviewId=\w+-\d+$/);
  const recommendation = page.getByText('为你推荐').first();
  const [, albumName] = (await recommendation.innerText()).match(/《(.+)》/) ?? [];
  await recommendation.click();
  await screenOf(page, 'RNPlayerAlbumDetail').getByText(albumName).first().waitFor({ state: 'attached' });
  await goBack(page);
  const albumLink = await lastLink(page);
  expect(albumLink).toMatch(/^orvia:\/\/playerList\?albumId=a\d+&utm_source=notification$/);
  // This notification is about a deleted comment, so the tap must show the notice a second time,
  // next to the row's own text, and open nothing. The last link therefore has to be the one of the
  // album tapped before.
  await notices(page).nth(6).click();
  await page.getByText('该评论已删除').nth(1).waitFor();
  expect(await lastLink(page)).toBe(albumLink);

  // The second row's album is noted before the deletion. If the first row then names that album,
  // the right row went and the others moved up; the same check after the reload proves that the
  // deletion was stored.
  const [, next] = (await notices(page).nth(1).innerText()).match(/《(.+)》/) ?? [];
  await longPress(page, notices(page).first());
  await choose(page, '删 除');
  await notices(page).first().getByText(next).waitFor();
  await goBack(page);

  await page.reload();
  await openMeTab(page);
  // Without exact, a count such as 15 would match too, since a plain text search accepts part of a
  // text.
  await button(page, '消息').getByText('5', { exact: true }).click();
  // With nothing new among the notifications, the centre opens on the conversations this time, so
  // the tab 通知 has to be tapped to get back to them.
  await chatsInView(page);
  await tab(page, '通知').click();
  await notices(page).first().getByText(next).waitFor();
  expect(await divider.count()).toBe(0);
});

journey(
  'a conversation shows every kind of message, and is read afterwards',
  '?screen=RNMessageWrapper',
  async ({ page }) => {
    await tab(page, '私信').getByText('5').waitFor();
    await byMouse(page, [340, 400], [60, 400]);
    await chatsInView(page);
    // An unread count comes first in the text of its row. The three rows are joined by commas, so
    // 周野 directly after a comma means a row without a count. The s flag lets the dots run across
    // the line breaks inside a row.
    expect((await chats(page).allInnerTexts()).slice(0, 3).join()).toMatch(/^3\s林溪.*,1\s温迟.*,周野/s);

    await chatWith(page, '林溪').click();
    // The newest message is the first in the document, although it stands lowest on the glass. A
    // message without a box would give 0 and fail the comparison.
    const newest = await session(page).getByTestId('ViewID_ChatMessage').first().boundingBox();
    // 20 points above the input bar, which is 52 high and stands on the home indicator's 28.
    expect((newest?.y ?? 0) + (newest?.height ?? 0)).toBe(812 - 100);
    for (const text of ['该专辑已删除', '暂不支持该内容，请升级版本', '你们已经互相关注']) {
      await session(page).getByText(text).waitFor();
    }
    await untilIdle(page);
    await session(page).getByText('末班地铁的广播员').click();
    await screenOf(page, 'RNTrackPlayer').waitFor();
    expect(await lastLink(page)).toMatch(/^orvia:\/\/audioPlayer\?.*trackId=t1008.*albumId=a1$/);
    await goBack(page);
    await button(page, '查看图片').first().click();
    await page.locator('dialog img').click();
    await page.locator('dialog').waitFor({ state: 'detached' });
    // The calls are read while the conversation is still open, and the last one counts, since the
    // event may be sent more than once. Its height is that of the whole glass, 812.
    const tags = await page.evaluate(() =>
      phone.calls('onJSEvent').filter(({ params }) => params.eventName === 'ChatsSessionDidGetNativeTag'),
    );
    expect(tags.at(-1)?.params.data).toMatchObject({ sessionVid: 1015, layoutHeight: 812 });

    await goBack(page);
    // Reading the three messages of 林溪 takes the count on the tab from 5 to 2, and her row loses
    // its badge.
    await tab(page, '私信').getByText('2').waitFor();
    expect(await badgeOf(chatWith(page, '林溪')).count()).toBe(0);
  },
);

journey(
  'a long conversation scrolls into the past',
  sessionWith(1144),
  async ({ page }) => {
    const newest = page.getByTestId('ViewID_ChatMessage').first();
    await barBackground(page, 'RNChatSession', '1');
    // The starting position is measured anew for each kind of input, so wheel, mouse and finger
    // must each scroll by themselves. Each moves 200 points down and has to carry the row more
    // than 100: a row at 600 must pass 700.
    for (const drag of [byWheel, byMouse, byFinger]) {
      const before = await topOf(newest);
      await drag(page, [330, 250], [330, 450]);
      // The handle pins one element, so the wait follows that row even if another message becomes
      // the first in the document meanwhile.
      const element = await newest.elementHandle();
      await page.waitForFunction(([row, y]) => (row?.getBoundingClientRect().y ?? 0) > y + 100, [
        element,
        before,
      ] as const);
    }
    // At the oldest message the bar is clear. The list grows while rows mount, so this scrolls repeatedly.
    await page
      .getByTestId('chatSession')
      .evaluate((list) => setInterval(() => Object.assign(list, { scrollTop: list.scrollHeight }), 100));
    await barBackground(page, 'RNChatSession', '0');
  },
  { hasTouch: true },
);

journey('a picture that fails says so, and loads at the next read', sessionWith(1002), async ({ page }) => {
  await untilIdle(page);
  // The failure has to be in place before the picture is sent, because the conversation loads it
  // as soon as it appears.
  await page.evaluate(() => phone.answer('loadImage', () => Promise.reject(new Error('no picture'))));
  await button(page, '图片').click();
  await choose(page, '海');
  await untilIdle(page);
  await page.getByText('加载失败').click();
  await barBackground(page, 'RNChatSession', '0');

  // The failing answer must be taken away before the event goes out. The event makes the
  // conversation read again, and that read has to find pictures loading.
  await page.evaluate(() => {
    phone.answer('loadImage', null);
    phone.emit({ subevent: 'ChatUnreadCountChange' });
  });
  await button(page, '查看图片').locator('img').waitFor();
});

journey('an older page of notifications draws only its own rows', '?empty=1', async ({ page }) => {
  await watchRedraws(page);
  await untilIdle(page);
  await page.evaluate(() => {
    // Two stored pages of 20 hold the ids 40 to 21 and 20 to 1, newest first. The title is 41
    // minus the id, so the first page shows 第1条 to 第20条 and the older one 第21条 to 第40条.
    const pages = [21, 1].map((id) => ({ id, minNotifyId: id, maxNotifyId: id + 19, count: 20 }));
    phone.storage.set('RN_NotificationList_Index', { pages });
    for (const { id, maxNotifyId } of pages) {
      const ids = Array.from({ length: 20 }, (_, i) => maxNotifyId - i);
      const items = ids.map((notifId) => ({ notifId, type: 2, content: { title: `第${41 - notifId}条` } }));
      phone.storage.set(`RN_NotificationList_Index-${id}`, { items, users: [] });
    }
    // The server has no notifications to add, so the rows can come only from the stored pages.
    // Both must be in place before the screen opens and reads them.
    phone.serve('/notifications/list', () => ({ synckey: 0 }));
    return phone.open('RNMessageWrapper');
  });
  await page.getByText('第20条').waitFor();
  await untilIdle(page);
  expect(await notices(page).count()).toBe(20);
  await barBackground(page, 'RNMessageWrapper', '0');

  const drawn = await redraws(page, () => wheelTo(page, page.getByText('第22条'), 150));
  expect(drawn).toContain('第21条');
  // The pattern covers 0 to 19 and 20, which is the whole first page. None of its rows may be
  // drawn again when the older page is joined on.
  expect(drawn.filter((name) => /^第(1?\d|20)条$/.test(name))).toEqual([]);
  await barBackground(page, 'RNMessageWrapper', '1');
});

journey('texts, pictures and albums are sent, answered and kept', CHATS, async ({ page }) => {
  const row = chatWith(page, '林溪');
  await row.click();
  await sendMessage(page, '晚上一起听');
  await session(page).getByText('收到，晚上听完告诉你').waitFor();
  await goBack(page);

  await chatWith(page, '陈砚秋').click();
  await button(page, '图片').click();
  await choose(page, '海');
  await button(page, '查看图片').locator('img').waitFor();
  // The list is still mounted behind the open conversation, so being attached is enough. The
  // conversation just written to has moved to the first row.
  await chats(page).first().getByText('[图片]').waitFor({ state: 'attached' });
  await button(page, '专辑').click();
  const offered = page.getByTestId('AlbumSelectRow').first();
  // The row's text begins with the album's name on a line of its own; the lines after it would not
  // be found in the message.
  const [albumName] = (await offered.innerText()).split('\n');
  await offered.click();
  await screenOf(page, 'RNAlbumSelectList').waitFor({ state: 'detached' });
  await session(page).getByTestId('ViewID_ChatMessage').first().getByText(albumName).waitFor();
  await chats(page).first().getByText('[专辑]').waitFor({ state: 'attached' });

  await untilIdle(page);
  // The network goes only after the picture and the album have been sent, so the text alone fails
  // and remains to be sent again after the reload.
  await device(page, { network: 'none' });
  await sendMessage(page, '地铁里没信号');
  await button(page, '重新发送').waitFor();
  await page.reload();
  await chats(page).first().getByLabel('发送失败').waitFor();
  await row.getByText('收到，晚上听完告诉你').waitFor();
  await chatWith(page, '地铁里没信号').click();
  await button(page, '重新发送').click();
  await choose(page, '重发');
  // A count does not wait, so the resend has to finish first; otherwise the button could still be
  // there.
  await untilIdle(page);
  expect(await button(page, '重新发送').count()).toBe(0);
  await goBack(page);

  await untilIdle(page);
  await device(page, { account: 'podcaster' });
  await page.evaluate(() => phone.open('RNChatList'));
  const theirs = screenOf(page, 'RNChatList').getByTestId('ViewID_ChatListItem');
  await theirs.waitFor();
  // Seen from the partner's account there is one conversation with 3 unread messages: the picture,
  // the album and the text, which arrived once in spite of the resend.
  expect(await theirs.allInnerTexts()).toEqual([expect.stringMatching(/^3\s林小满.*地铁里没信号/s)]);
});

journey(
  'a guest who wants to write logs in first',
  `${sessionWith(10000)}&account=guest`,
  async ({ page }) => {
    await button(page, '写私信').click();
    await choose(page, '登录');
    // The login may replace the screen, and while two conversations are in the document the button
    // that sendMessage clicks would match twice and the click would fail.
    await page.waitForFunction(
      () =>
        document.querySelectorAll('[data-screen="RNChatSession"]').length === 1 &&
        document.body.textContent.includes('欢迎来到'),
    );
    await untilIdle(page);
    await sendMessage(page, '有个建议');
    const reply = page.getByText('已经收到你的留言');
    await reply.waitFor();
    // 180 is about the middle of the glass, so the message stands on the right, the side of the
    // viewer's own words.
    expect((await page.getByText('有个建议').boundingBox())?.x).toBeGreaterThan(180);
  },
);

journey('one gift is claimed, and the second meets the limit', `${CHATS}&os=android`, async ({ page }) => {
  await chatWith(page, '温迟').click();
  await untilIdle(page);
  await device(page, { network: 'failing' });
  await button(page, '立即领取').click();
  await page.getByText('领取失败').waitFor();
  await untilIdle(page);
  await device(page, { network: 'good' });
  await button(page, '立即领取').click();
  await button(page, '马上收听').waitFor();

  await page.reload();
  await chatWith(page, '严听松').click();
  await button(page, '立即领取').click();
  await page.getByText('已达专辑领取上限').click();
  await screenOf(page, 'RNTrackPlayer').waitFor();
  expect(await lastLink(page)).toMatch(/albumId=a102$/);
  // The first step closes the player and the second the conversation, which brings back the list
  // with 温迟 in it.
  await goBack(page);
  await goBack(page);
  await chatWith(page, '温迟').click();
  await button(page, '马上收听').click();
  expect(await lastLink(page)).toMatch(/^orvia:\/\/audioPlayer.*albumId=a174$/);
});

journey('a partner is reported, and conversations are deleted for good', '?empty=1', async ({ page }) => {
  await untilIdle(page);
  await page.evaluate(() => phone.open('RNChatSession', { sessionVid: '1034' }));
  await button(page, '更多').click();
  await button(page, '举报').click();
  await button(page, '营销广告').click();
  await page.getByText('已举报').waitFor();
  await untilIdle(page);
  await button(page, '更多').click();
  await button(page, '删除会话').click();
  await choose(page, '删 除');
  await session(page).waitFor({ state: 'detached' });

  await page.evaluate(() => phone.open('RNChatList'));
  await untilIdle(page);
  await longPress(page, chatWith(page, '周野'));
  await choose(page, '删 除');
  await page.reload();
  await untilIdle(page);
  await page.evaluate(() => phone.open('RNChatList'));
  await untilIdle(page);
  // One conversation was deleted from its own menu and the other from the list. The reload shows
  // that both stay away and that the other six are untouched.
  expect(await chats(page).count()).toBe(6);
  expect(
    await chats(page)
      .filter({ hasText: /周野|豆浆不加糖/ })
      .count(),
  ).toBe(0);

  await chatWith(page, 'Orvia 团队').click();
  // Waiting for this button makes sure that the bar is drawn; before that, a count of 0 for 更多
  // would prove nothing.
  await button(page, '个人主页').waitFor();
  expect(await button(page, '更多').count()).toBe(0);
});

journey(
  'without a network both lists offer a retry, or show what is stored',
  '?screen=RNMessageWrapper&network=none',
  async ({ page }) => {
    const retry = page.getByText('加载失败 · 重试');
    // A second match means that both lists have failed, although only one is in view. After the
    // first retry succeeds a single one is left, so the later click needs no index.
    await retry.nth(1).waitFor();
    await untilIdle(page);
    await device(page, { network: 'good' });
    await retry.first().click();
    await notices(page).first().waitFor();
    await tab(page, '私信').click();
    await retry.click();
    await chats(page).first().waitFor();

    await reloadOffline(page);
    await notices(page).first().waitFor();
    await tab(page, '私信').click();
    await chatWith(page, '林溪').click();
    // This conversation was not opened before in this journey, so its messages must have been
    // stored along with the list.
    await session(page).getByText('这一集我听了三遍').waitFor();
  },
);

journey(
  'a thousand notifications or messages keep few rows alive, and only what changed is drawn',
  '?empty=1',
  async ({ page }) => {
    await watchRedraws(page);
    await untilIdle(page);
    await page.evaluate(() => {
      const ids = Array.from({ length: 1000 }, (_, i) => i + 1);
      // The highest id is the newest and gets the lowest number: id 1000 is 第1条 and id 1 is
      // 第1000条. The messages are numbered in the same way.
      const notifyMsgs = ids.map((id) => ({ notifId: id, type: 2, content: { title: `第${1001 - id}条` } }));
      phone.serve('/notifications/list', () => ({ synckey: 1, notifyMsgs }));
      const message = (id: number) => ({
        _localId: id,
        isRead: true,
        content: { type: 9, createtime: 1e9, content: { text: `第${1001 - id}句` } },
      });
      // The messages are built from ids at each call, so an id pushed later is in the next answer:
      // 1001 becomes 第0句. The notifications were built once and do not change.
      phone.answer('getChatSession', () => ({ user: { vid: 1015 }, msgs: ids.map(message) }));
      Object.assign(globalThis, { arrive: () => ids.push(1001) });
      return phone.open('RNMessageWrapper');
    });
    // Only the rows with one digit and the conversation of 林溪 are watched. Rows further on may
    // well be drawn, because scrolling mounts them.
    const firstRows = async (during: () => Promise<void>) =>
      (await redraws(page, during)).filter((name) => /^第\d[条句]$|^林溪$/.test(name));

    await page.getByText('第20条').waitFor();
    const onMoving = await firstRows(async () => {
      await wheelTo(page, page.getByText('第15条'), 100);
      await byMouse(page, [340, 400], [60, 400]);
      await chatsInView(page);
      await tab(page, '通知').click();
    });
    expect(onMoving).toEqual([]);
    await wheelTo(page, page.getByText('第300条'), 600);
    expect(await notices(page).count()).toBeLessThanOrEqual(100);

    await page.evaluate(() => phone.open('RNChatSession', { sessionVid: '1015' }));
    await page.getByText('第20句').waitFor();
    await untilIdle(page);
    const onArrival = await firstRows(async () => {
      await page.evaluate(() => {
        // The new message must exist before the event, since the event makes the conversation read
        // its messages again.
        (globalThis as unknown as { arrive(): void }).arrive();
        phone.emit({ subevent: 'ChatUnreadCountChange' });
      });
      await page.getByText('第0句').waitFor();
    });
    // The arrival draws its own row once and leaves 第1句 to 第9句 alone.
    expect(onArrival).toEqual(['第0句']);
    await wheelTo(page, page.getByText('第300句'), -600);
    expect(await page.getByTestId('ViewID_ChatMessage').count()).toBeLessThanOrEqual(100);
  },
);
