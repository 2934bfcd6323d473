// What a user does on one screen appears on all others, and for other users. These journeys start at the
// first tab and only tap, type and reload.

import type { Locator, Page } from 'playwright-core';
import { journey } from './journey';

/** Space for the phone at full size, and for the settings beside it. */
const DESK = { viewport: { width: 1280, height: 900 } };

/** The first album of the feed. Its author is the account "Podcaster". */
const ALBUM = '骆驼祥子';
/**
 * The names that the accounts "Listener" and "Podcaster" show to each other.
 */
const [LISTENER, AUTHOR] = ['林小满', '陈砚秋'];
const COMMENT = '买车那一段听了两遍。';
const RATING = '京味儿很足。';

/** Steps on the glass inside the workshop. */
function stepsOf(page: Page) {
  // The phone runs in a frame of the page. Everything on the glass is looked up from here, while
  // the account switches stand outside the frame and are reached through page.
  const glass = page.frameLocator('#glass').locator('body');
  // Screens further back stay in the document, so a text or label can occur several times. Only
  // what is visible counts as a target.
  const seen = (all: Locator) => all.filter({ visible: true });
  const rest = () => glass.evaluate(() => phone.ready.then(() => phone.idle()));
  const dialog = glass.locator('dialog');

  // Each tap waits until the phone is idle, so the next step meets the finished screen and the
  // journeys need no waits of their own.
  async function tap(target: Locator): Promise<void> {
    await target.click();
    await rest();
  }
  const text = (words: string | RegExp, within = glass) =>
    seen(within.getByText(words, { exact: true })).first();
  // Stacked screens repeat labels such as 返回, and the uppermost screen comes last in the document,
  // so the last match is the one a user can reach.
  const labelled = (label: string) => seen(glass.getByLabel(label, { exact: true })).last();
  const id = (name: string) => seen(glass.getByTestId(`ViewID_${name}`));
  const openTab = (name: string) => tap(glass.locator('nav.tabs').getByRole('button', { name }));

  // The dialog must be gone before the phone is asked whether it is idle, so that the next step
  // cannot hit the old dialog.
  async function choose(name: string): Promise<void> {
    await dialog.getByRole('button', { name, exact: true }).click();
    await dialog.waitFor({ state: 'detached' });
    await rest();
  }

  return {
    glass,
    tap,
    text,
    /**
     * Finds a text that a user has written. The first match is an invisible copy that measures the lines, so
     * this takes the last one.
     */
    said: (words: string, within: Locator) => seen(within.getByText(words, { exact: true })).last(),
    labelled,
    id,
    openTab,
    choose,
    screen: (name: string) => glass.locator(`[data-screen="${name}"]`).last(),
    back: () => tap(labelled('返回')),
    async write(words: string) {
      await dialog.locator('textarea').fill(words);
      await choose('发送');
    },
    /** Taps the dimmed area above a sheet. */
    async closeSheet() {
      // The point lies near the upper edge, in the middle of the width, where a sheet leaves the
      // screen behind it uncovered.
      await glass.click({ position: { x: 187, y: 50 } });
      await glass.locator('[data-modal]').waitFor({ state: 'detached' });
    },
    async reload() {
      // What the last step set off has to finish first, or the reload could cut it short before it
      // is stored. Afterwards the feed's first row shows that the frame has loaded and can be
      // asked again.
      await rest();
      await page.reload();
      await id('WaterfallExploreListItem').first().waitFor();
      await rest();
    },
    // The switch changes the account in the running phone without a reload. Journeys that want to
    // start again at the first tab call reload as well.
    async become(account: string) {
      await page.getByRole('radio', { name: account }).check();
      await rest();
    },
  };
}

type Person = ReturnType<typeof stepsOf>;

/**
 * Starts at the feed and goes through the album's page, so afterwards two screens lie on top of
 * the tabs: the player and the album. Two steps back lead to the tabs again.
 */
async function playFromFeed({ tap, text, id, screen }: Person): Promise<void> {
  await tap(text(ALBUM, screen('RNStoreList')));
  await tap(id('PlayerDetailPlayButton'));
  await text(ALBUM, screen('RNTrackPlayer')).waitFor();
}

async function comment({ glass, tap, text, id, write, closeSheet }: Person): Promise<void> {
  // If a track has no comments, the input opens by itself.
  await tap(id('PlayerCommentButton'));
  await write(COMMENT);
  // The search stays inside the sheet, so the comment has to appear in the list there. The sheet
  // is closed last, which leaves the player in front for the next step.
  await text(COMMENT, glass.locator('[data-modal]')).waitFor();
  await closeSheet();
}

journey(
  'what a listener does with an album is visible in the whole app',
  '',
  async ({ page }) => {
    const person = stepsOf(page);
    const { glass, tap, text, labelled, id, screen, openTab, back } = person;
    await playFromFeed(person);
    await tap(id('PlayerToolBarSubscribe'));
    await comment(person);
    await tap(labelled('打分'));
    await tap(labelled('一般'));
    await person.write(RATING);
    await text('我认为一般').waitFor();
    await person.closeSheet();
    await back();
    await text('已订阅', screen('RNPlayerAlbumDetail')).waitFor();
    await back();
    await text(ALBUM, labelled('打开播放器')).waitFor();

    // From here on the app starts afresh, so the subscription, the listening history and both
    // texts can only come from what was kept.
    await person.reload();
    await openTab('在听');
    await text(ALBUM, id('ListenListItem_a88')).waitFor();
    await tap(text('听过', glass.locator('nav.strip')));
    await text(ALBUM, screen('RNMyListenInfoList')).waitFor();

    await openTab('我的');
    await tap(id('MineItem_playHistory'));
    await text(ALBUM, screen('RNPlayHistory')).waitFor();
    await back();

    await openTab('发现');
    await tap(labelled('搜索框'));
    await screen('RNSearch').getByRole('textbox').first().fill(ALBUM);
    await text('我的订阅', screen('RNSearch')).waitFor();
    await text(ALBUM, screen('RNSearch')).waitFor();
    await back();

    await openTab('我的');
    await tap(id('MineHeader_Profile'));
    // The comment and the rating share the card of this album. The locator is evaluated at each
    // use, so it also finds the card after the rating is deleted.
    const card = id('ProfileTimelineCard_a88');
    await text(COMMENT, card).waitFor();
    await tap(person.said(RATING, card));
    await tap(text('删除', screen('RNReviewDetail')));
    await person.choose('删 除');
    await text(COMMENT, card).waitFor();
    // This search is not limited to visible text, so the invisible copy that measures the lines
    // must go too.
    await card.getByText(RATING).first().waitFor({ state: 'detached' });

    await person.reload();
    await tap(labelled('打开播放器'));
    await tap(labelled('打分'));
    // The choice is offered again, which shows that the player no longer knows a rating. Only then
    // does the count of 0 below mean something, as it does not wait.
    await labelled('一般').waitFor();
    expect(await glass.getByText(/我认为一般|京味儿很足/).count()).toBe(0);
  },
  DESK,
);

journey(
  'the author finds a listener’s comment and answers twice, and the listener finds both',
  '',
  async ({ page }) => {
    const [answer, message] = ['那一段我也录了两遍。', '谢谢你的评论，下周录《茶馆》。'];
    const person = stepsOf(page);
    const { tap, text, labelled, id, screen, openTab, back } = person;
    await playFromFeed(person);
    await comment(person);
    // Closes the player and then the album, because the tabs are needed next.
    await back();
    await back();

    await person.become('Podcaster');
    await openTab('我的');
    await tap(labelled('消息'));
    await text(LISTENER, id('NotificationItem').first()).waitFor();
    await tap(person.said(`评论：${COMMENT}`, id('NotificationItem').first()));
    await text(COMMENT, screen('RNReviewDetail')).waitFor();

    await person.reload();
    await openTab('我的');
    await tap(id('MineItem_Podcast'));
    const figures = id('ProfileCard').filter({ hasText: ALBUM });
    // The listener's single comment is today's only addition, so the album's figures show +1, and
    // the tap on them leads to that comment.
    await text('+1', figures).waitFor();
    await tap(text('评论数', figures));
    await tap(person.said(COMMENT, screen('RNPodcastComment')));
    await tap(text('发表评论...', screen('RNReviewDetail')));
    await person.write(answer);
    await text(answer, screen('RNReviewDetail')).waitFor();
    await tap(text(LISTENER, screen('RNReviewDetail')));
    await tap(text('私信', screen('RNProfileList')));
    await tap(labelled('写私信'));
    await person.write(message);
    await text(message, screen('RNChatSession')).waitFor();

    await person.become('Listener');
    // The reload brings the listener back to the first tab, away from the conversation that the
    // author had open.
    await person.reload();
    await openTab('我的');
    await tap(labelled('消息'));
    await text(AUTHOR, id('NotificationItem').first()).waitFor();
    await tap(person.said(`评论：${answer}`, id('NotificationItem').first()));
    await text(COMMENT, screen('RNReviewDetail')).waitFor();
    await text(answer, screen('RNReviewDetail')).waitFor();
    await back();
    await tap(id('SegmentedControlItem').filter({ hasText: '私信' }));
    const conversation = id('ChatListItem').filter({ hasText: AUTHOR });
    // The author wrote one private message, so the unread count is exactly 1. It has to be read
    // before the tap, since opening the conversation marks it as read.
    await text('1', conversation).waitFor();
    await tap(conversation);
    await text(message, screen('RNChatSession')).waitFor();
  },
  DESK,
);

journey(
  'a guest listens freely, meets the login at the first comment, and can then write it',
  'index.html?account=guest',
  async ({ page }) => {
    const person = stepsOf(page);
    const { glass, tap, text, id, screen, openTab } = person;
    await playFromFeed(person);
    await tap(id('PlayerCommentButton'));
    // Declining closes only the dialog. The comment sheet stays open, and tapping its input asks
    // for the login a second time.
    await person.choose('暂不登录');
    await tap(text('发表评论…'));
    await person.choose('登录');
    await tap(id('PlayerCommentButton'));
    await person.write(COMMENT);
    const sheet = glass.locator('[data-modal]');
    const row = sheet
      .getByTestId(/^CommentRow_/)
      .filter({ hasText: COMMENT })
      .first();
    await text(LISTENER, row).waitFor();
    // The open player has updated: it offers to delete the viewer's own comment.
    await text('删除', row).waitFor();
    // Logging in on the glass also moves the account switch beside the phone, so the page and the
    // phone agree on who is using it.
    await page.getByRole('radio', { name: 'Listener', checked: true }).waitFor();

    // The guest's address is loaded again, yet the listener must still be logged in and the
    // comment must be in the profile.
    await person.reload();
    await openTab('我的');
    await text(LISTENER, id('MineHeader_Profile')).waitFor();
    await tap(id('MineHeader_Profile'));
    await text(COMMENT, screen('RNProfileList')).waitFor();
  },
  DESK,
);
