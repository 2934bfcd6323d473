/*
 * Checks the comments of a track in the player and in the lyrics: reading, paging, writing,
 * liking, managing and opening at a given comment. Rows are addressed by id, where a reply's id is
 * its comment's id followed by `c` and a number, so order and identity can be compared directly.
 * Several journeys record redraws, for which `watchRedraws` runs before the comments open. Others
 * reload the page, to tell what was stored from what was merely on the screen.
 */
import { decodeReport } from 'phone/host/reports';
import type { Page } from 'playwright-core';
import {
  confirmDeletion,
  likeButton,
  markedRow,
  openComments,
  player,
  rowIds,
  rowOf,
  rows,
  rowWith,
} from './commentSteps';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import {
  choose,
  goBack,
  openScreen,
  press,
  repeatUntil,
  requestsTo,
  scrollTo,
  shown,
  untilIdle,
  write,
} from './steps';

const PLAYER = player('a1', 't1008');
const [PINNED, HOT] = ['m1008-120', 'm1008-301'];

const header = (page: Page) => page.getByTestId('CommentPanelHeader');
/** Rows are identified by their footer, because the list renders its own cells at every change. */
const redrawn = async (page: Page, during: () => Promise<void>) =>
  (await redraws(page, during)).filter((name) => /^Comment(Footer|Panel)/.test(name));

journey(
  'a listener reads the comments, unfolds replies, and finds them again without a network',
  PLAYER,
  async ({ page }) => {
    await openComments(page);
    expect((await rowIds(page)).slice(0, 5)).toEqual([PINNED, `${PINNED}c1`, `${PINNED}c2`, HOT, `${HOT}c1`]);
    // HOT first shows one reply and offers 31 more. The clicks unfold 4, 10, 10 and 7 replies, and
    // 1 + 4 + 10 + 10 + 7 = 32, so its last reply is `c32`.
    for (const left of [31, 27, 17, 7]) {
      const fold = page.getByText(`查看更多${left}个回复`);
      await scrollTo(page, fold);
      await fold.click();
    }
    await scrollTo(page, rowOf(page, `${HOT}c32`));
    await scrollTo(page, rowOf(page, 'm1008-417'));
    await rowOf(page, 'm1008-417').getByText('展开').click();
    await rowOf(page, 'm1008-417').getByText('花得值').last().waitFor();
    // Unfolding a long text must not count as a click on the comment, which would open a dialog
    // for a reply.
    expect(await page.locator('dialog').count()).toBe(0);

    await page.reload();
    // The request never settles, so after the reload the rows can only come from what was stored.
    await page.evaluate(() => phone.serve('/review/list', () => new Promise(() => {})));
    await page.getByTestId('ViewID_PlayerCommentButton').getByText('418').click();
    await rowOf(page, PINNED).waitFor();

    await page.evaluate(() => phone.device({ network: 'none' }));
    // `void` keeps the promise of `open` from being returned, so `evaluate` does not wait for it.
    await page.evaluate(
      () => void phone.open('RNLyricsCommentListModal', { albumId: 'a1', trackId: 't1009' }),
    );
    await shown(page, '加载失败 · 重试').waitFor();
  },
);

// Uses Android, whose sheet has no blur. Without a graphics card the blur takes most of each frame.
journey(
  'the list pages to its very end, with each comment once and few rows alive',
  `${PLAYER}&os=android`,
  async ({ page }) => {
    await openComments(page);
    // Scrolls inside the page in every frame, so the list is at its end whenever a page arrives.
    const { reviews, mostAlive, repeats } = await rows(page)
      .first()
      .evaluate(async (row) => {
        // Climbs from a row to the element that scrolls. A row must have such an ancestor, since
        // the loop has no other end.
        let list = row as Element;
        while (getComputedStyle(list).overflowY !== 'auto') {
          list = list.parentElement as Element;
        }
        const seen = new Set<string>();
        const found = { mostAlive: 0, repeats: 0 };
        // Records what is in the list at one moment. The difference between ids and distinct ids
        // counts doubles, so the ids a, b, b add 1 to `repeats`. A row that leaves and comes back
        // later is not a repeat.
        const note = () => {
          const alive = [...list.querySelectorAll<HTMLElement>('[data-testid^="CommentRow_"]')];
          const ids = alive.map(({ dataset }) => dataset.testid ?? '');
          for (const id of ids) {
            seen.add(id);
          }
          found.mostAlive = Math.max(found.mostAlive, ids.length);
          found.repeats += ids.length - new Set(ids).size;
        };
        // The observer reports changes from now on, so the rows that are already there have to be
        // noted by hand.
        note();
        new MutationObserver(note).observe(list, { childList: true, subtree: true });
        while (!seen.has('CommentRow_m1008-1')) {
          // The browser limits `scrollTop` to the end of the list. The wait for a frame lets the
          // page load and render, and the observer run, before the next jump.
          list.scrollTop += 4000;
          await new Promise(requestAnimationFrame);
        }
        // Counts comments without their replies: `CommentRow_m1008-120` ends in a hyphen and
        // digits, while `CommentRow_m1008-120c1` does not.
        return { ...found, reviews: [...seen].filter((id) => /-\d+$/.test(id)).length };
      });
    expect({ reviews, repeats }).toEqual({ reviews: 418, repeats: 0 });
    expect(mostAlive).toBeLessThanOrEqual(80);
    // The number is exact, so a page that is requested twice, or a request after the last page,
    // fails here.
    expect(await requestsTo(page, '/review/list')).toHaveLength(21);
  },
);

journey('a like, a page and scrolling redraw only the rows that change', PLAYER, async ({ page }) => {
  await watchRedraws(page);
  await openComments(page);
  // Waits for idle inside the measured step, so redraws that follow the answer are counted too.
  const like = async () => {
    await likeButton(rowOf(page, `${PINNED}c1`)).click();
    await untilIdle(page);
  };
  expect(await redrawn(page, like)).toEqual([`CommentFooter_${PINNED}c1`]);

  // Holds the next page back until `letPageCome` is called. The function appears when the request
  // arrives, so its presence also tells that the list has asked for the page. This is set up after
  // the comments were opened, which leaves the first page untouched.
  await page.evaluate(() =>
    phone.serve(
      '/review/list',
      (_, own) =>
        new Promise((resolve) => {
          Object.assign(globalThis, { letPageCome: () => resolve(own()) });
        }),
    ),
  );
  // The wheel acts on whatever is under the pointer, so the pointer has to be over the list first.
  await page.mouse.move(8, 500);
  const scrolled = await redrawn(page, async () => {
    await page.mouse.wheel(0, 60);
    await untilIdle(page);
  });
  // Other rows may be drawn as they come into view, so this looks at the pinned comment, its
  // replies and the panel, which were there before.
  expect(scrolled.filter((name) => name.includes(PINNED) || name.includes('Panel'))).toEqual([]);

  // The phone is not idle while the page is held back.
  while (!(await page.evaluate(() => 'letPageCome' in globalThis))) {
    await page.mouse.wheel(0, 400);
  }
  await redraws(page, async () => {});
  const before = await rowIds(page);
  const paged = await redrawn(page, async () => {
    // Passed as a string, because TypeScript does not know this global. The call returns at once,
    // and the wait for the row m1008-398 shows that the page has come.
    await page.evaluate('letPageCome()');
    await rowOf(page, 'm1008-398').waitFor();
  });
  // Drops the footers of rows that are new with this page. What remains are redraws of the panel
  // and of rows that existed before, and of these the former last row alone is allowed.
  const again = paged.filter(
    (name) => !name.startsWith('CommentFooter') || before.includes(name.replace('CommentFooter_', '')),
  );
  expect(again).toEqual([`CommentFooter_${before.at(-1)}`]);
});

journey('a playing track redraws nothing of the comments', PLAYER, async ({ page }) => {
  // The clock is replaced before playback starts, so that `runFor` can run five seconds of the
  // player's timers without waiting for them.
  await page.clock.install();
  await watchRedraws(page);
  await page.getByRole('button', { name: '播放', exact: true }).click();
  await openComments(page);
  const drawn = await redraws(page, () => page.clock.runFor(5000));
  // Shows that playback did redraw something. Otherwise the empty list of comment redraws would
  // prove nothing.
  expect(drawn.length).toBeGreaterThan(2);
  expect(drawn.filter((name) => name.startsWith('Comment'))).toEqual([]);
});

journey(
  'what a listener writes, likes and deletes shows everywhere, and after a reload',
  PLAYER,
  async ({ page }) => {
    await openComments(page);
    await likeButton(rowOf(page, PINNED)).click();
    await shown(page, '发表评论…').click();
    await write(page, '末班车见。');
    await rowWith(page, '末班车见。').waitFor();
    await header(page).getByText('419').waitFor();
    await page.getByTestId('ViewID_PlayerCommentButton').getByText('419').waitFor();
    // Places 0 to 2 hold the pinned comment and its two replies, so the new comment stands right
    // after them and above HOT.
    expect((await rowIds(page))[3]).toBe('n1');
    // With the third reply the list would have four, and be folded.
    for (const text of ['我也在。', '同一班车。']) {
      await rowOf(page, PINNED).getByText('我就是坐').last().click();
      await write(page, text);
      await rowWith(page, text).waitFor();
    }
    // The text is kept for comparison after the reload and on the detail screen, where the same
    // count has to appear.
    const likes = await likeButton(rowOf(page, PINNED)).innerText();
    expect(likes).not.toBe('326');

    await page.reload();
    await press(page, '文稿');
    // The count is still 419 after two more replies, so replies do not add to it.
    await shown(page, '评论 419').click();
    await likeButton(rowOf(page, PINNED)).getByText(likes).waitFor();
    // The pinned comment now has 2 + 2 = 4 replies. One is shown and three are folded, so the new
    // ones have to be unfolded first.
    await shown(page, '查看更多3个回复').click();
    await rowWith(page, '我也在。').getByText('我也在。').last().click();
    await confirmDeletion(page);
    await rowWith(page, '我也在。').waitFor({ state: 'detached' });
    await rowWith(page, '末班车见。').getByText('删除').click();
    await confirmDeletion(page);
    await header(page).getByText('418').waitFor();
    expect(await rowWith(page, '末班车见。').count()).toBe(0);
    const reports = (await page.evaluate(() => phone.calls('osslog'))).map(({ params }) =>
      decodeReport(params.logId, params.content),
    );
    // `toMatchObject` also compares the length of an array, so this asks for exactly one such
    // report.
    expect(reports.filter(({ action }) => action === 'player_action_exposure_comment_block')).toMatchObject([
      { scene: 'lyrics', actionContext: 'comment=1&source=lyrics' },
    ]);
    expect(reports.find(({ action }) => action === 'player_action_exposure_comment')).toMatchObject({
      scene: 'lyrics',
      actionContext: expect.stringMatching(`^post_id=${PINNED}&authorVid=\\d+$`),
    });

    await page.reload();
    await openScreen(page, 'RNReviewDetail', { reviewId: PINNED });
    await rowWith(page, '同一班车。').waitFor();
    await page.getByLabel('赞', { exact: true }).getByText(likes).waitFor();
    // Of the four replies one was deleted, which leaves three.
    expect(await rows(page).count()).toBe(3);
  },
);

journey(
  'a guest is asked to log in, and can then like a comment; without a network nothing is sent',
  `${PLAYER}&account=guest`,
  async ({ page }) => {
    await openComments(page);
    for (const target of [likeButton(rowOf(page, PINNED)), shown(page, '发表评论…')]) {
      await target.click();
      await shown(page, '暂不登录').click();
      // The next target can be clicked only when the dialog no longer covers it.
      await page.locator('dialog').waitFor({ state: 'detached' });
    }
    expect(await likeButton(rowOf(page, PINNED)).innerText()).toBe('326');

    await page.evaluate(() => orviaGlass?.pages.openHostPage('lyrics', { albumId: 'a1', trackId: 't1008' }));
    await shown(page, '评论 418').click();
    await likeButton(rowOf(page, PINNED)).click();
    await choose(page, '登录');
    // The like is pressed again after the login, and the count must then be 327, one more than the
    // 326 a guest sees.
    await likeButton(rowOf(page, PINNED)).click();
    await openScreen(page, 'RNLyricsCommentListModal', { albumId: 'a1', trackId: 't1008' });
    await likeButton(rowOf(page, PINNED)).getByText('327').waitFor();
    await page.evaluate(() => phone.device({ network: 'none' }));
    await rowOf(page, PINNED).getByText('我就是坐').last().click();
    await write(page, '发不出去。');
    await page.getByText('发送失败').waitFor();
    // The reply may stand in the list while it is being sent, so the count waits until the failure
    // has been dealt with.
    await untilIdle(page);
    expect(await rowWith(page, '发不出去。').count()).toBe(0);
  },
);

journey(
  "the album's author pins, unpins and deletes",
  `${player('a169', 't169012')}&account=podcaster`,
  async ({ page }) => {
    await watchRedraws(page);
    await openComments(page);
    // Keeps comments and leaves out replies, whose ids contain a `c`.
    const [first, second, third] = (await rowIds(page)).filter((id) => !id.includes('c'));
    // Playwright repeats a click on a moving element and scrolls the list each time, which closes the panel.
    // So this waits until the panel has stopped, and clicks without scrolling.
    const openPanel = async (id: string, by: 'click' | 'tap' = 'click') => {
      await rowOf(page, id).getByLabel('管理评论')[by]({ scroll: 'none' });
      await page.waitForFunction(
        (panel) => new DOMMatrix(panel?.style.transform).isIdentity,
        await rowOf(page, id).getByTestId('ManagePanel').elementHandle(),
      );
    };
    const manage = async (id: string, action: string) => {
      await openPanel(id, 'tap');
      await shown(rowOf(page, id), action).tap({ scroll: 'none' });
    };
    const badge = (id: string) => rowOf(page, id).locator('img[src*="toppingText"]');

    await openPanel(first);
    // Opening the second panel closes the first, so both footers are drawn, and no other. The
    // comparison depends on order, hence the `sort`.
    expect(await redrawn(page, () => openPanel(second))).toEqual(
      [first, second].map((id) => `CommentFooter_${id}`).sort(),
    );
    for (const [beside, by] of [
      [header(page), 'click'],
      [rowOf(page, first), 'click'],
      [rowOf(page, first), 'tap'],
    ] as const) {
      // The corner at 6, 6 keeps the click off the contents of the row or header. Each turn opens
      // the panel again, so the next turn has something to close and the step after the loop finds
      // 置顶 ready.
      await beside[by]({ position: { x: 6, y: 6 }, scroll: 'none' });
      await shown(page, '置顶').waitFor({ state: 'detached' });
      await openPanel(second);
    }
    await shown(page, '置顶').click({ scroll: 'none' });
    await badge(second).waitFor({ state: 'attached' });
    await manage(second, '取消置顶');
    await badge(second).waitFor({ state: 'detached' });
    await manage(first, '删除');
    await rowOf(page, first).waitFor({ state: 'detached' });
    await manage(third, '置顶');
    await badge(third).waitFor({ state: 'attached' });

    // Another account must see the pin as well, with the comment in first place, but no button to
    // manage it.
    await page.evaluate(() => phone.device({ account: 'listener' }));
    await goBack(page);
    await openScreen(page, 'RNLyricsCommentListModal', { albumId: 'a169', trackId: 't169012' });
    await badge(third).waitFor({ state: 'attached' });
    expect((await rowIds(page))[0]).toBe(third);
    expect(await page.getByLabel('管理评论').count()).toBe(0);
  },
  { hasTouch: true },
);

for (const [targetReviewId, targetCommentId] of [
  ['m1008-33', ''],
  ['m1008-208', 'm1008-208c70'],
]) {
  // A reply is the target when one is given, so the second pair leads to `m1008-208c70` and not to
  // its comment.
  const target = targetCommentId || targetReviewId;
  journey(
    `the player opens at ${target}`,
    player('a1', 't1008', { targetReviewId, targetCommentId }),
    async ({ page }) => {
      expect(await (await markedRow(page)).getAttribute('data-testid')).toBe(`CommentRow_${target}`);
    },
  );
}

journey(
  'the lyrics of a track for members offer ways to listen on',
  player('a44', 't44004'),
  async ({ page }) => {
    const title = shown(page, '开通会员，收听完整专辑');
    // Reads the newest link handed to the host, or undefined when there was none.
    const lastLink = async () => (await page.evaluate(() => phone.calls('navigateToURL'))).at(-1)?.params.url;
    await press(page, '文稿');
    await shown(page, '成为会员').click();
    await untilIdle(page);
    expect(await lastLink()).toBe('orvia://member');
    await goBack(page);
    await page.evaluate(() => phone.serve('/album/free_recv', () => ({ succ: 0 })));
    await shown(page, '免费领取').click();
    await shown(page, '领取专辑失败').waitFor();
    // Null takes the replaced answer away again, so the second attempt gets the usual one and
    // succeeds.
    await page.evaluate(() => phone.serve('/album/free_recv', null));
    await shown(page, '免费领取').click();
    await shown(page, '领取专辑成功').waitFor();
    await title.waitFor({ state: 'detached' });

    await openScreen(page, 'RNTrackPlayer', { albumId: 'a1', trackId: 't1008' });
    await press(page, '文稿');
    await shown(page, '评论 418').waitFor();
    await page.evaluate(() => phone.useUpFreeTime());
    await shown(page, '今日免费收听时长已用完').waitFor();
    const offered = () => page.locator('.lyrics-offers').innerText();
    const before = await offered();
    await shown(page, '分享领取').click();
    await page
      .getByText(/album-share\/index\?senderVid=1001&source=lyrics&albumId=a\d+&origin=mivo&giftId=/)
      .waitFor();
    await shown(page, '分享').click();
    // Sharing has taken effect when the button is back and the text of the offers has changed. The
    // button alone would not tell, as it was there before.
    await repeatUntil(
      page,
      async () => (await shown(page, '分享领取').isVisible()) && (await offered()) !== before,
    );
    await shown(page, '领 取').click();
    expect(await lastLink()).toBe('orvia://memberBonusShareToGet');
    await goBack(page);
    await page.evaluate(() => phone.device({ account: 'member' }));
    await page.getByText('今日免费收听时长已用完').waitFor({ state: 'detached' });
  },
);
