// First loads that fail while nothing is stored. Each list or page shows the failure in place of its content,
// and loads again after a tap on retry.

import type { Page } from 'playwright-core';
import { journey } from './journey';
import { openScreen, repeatUntil, shown, text, untilIdle } from './steps';

/**
 * Describes one run: where to go, what to break, and what must appear after recovery.
 */
interface Place {
  screen: string;
  props?: object;
  /** The only server path that fails. By default the whole network is off. */
  path?: string;
  /** Label or text of the control that leads from the screen to the tested list. */
  by?: string;
  /** Text to type into the screen's search field. */
  keyword?: string;
  /**
   * Must not occur anywhere on the screen while the load fails, because the journey expects no
   * match until the retry succeeds.
   */
  content: string | RegExp;
  /** Error that the failure logs. */
  error?: RegExp;
}

const player = { albumId: 'a1', trackId: 't1008' };
const podcast = { albumId: 'a58', authorVid: '1001' };

/**
 * The keys become the names of the journeys. A screen may appear several times, with a different
 * `content` or `path` for each of its lists. Where only one path fails, the rest of the screen
 * loads, which keeps the controls named in `by` within reach.
 */
const places: Record<string, Place> = {
  'the album picker': { screen: 'RNAlbumSelectList', content: '守山人与白鹿' },
  'the track picker': { screen: 'RNTrackSelectList', props: { albumId: 'a34' }, content: /^第 2 首/ },
  "an album's page with its reviews": {
    screen: 'RNPlayerAlbumDetail',
    props: { albumId: 'a169' },
    content: '周野',
  },
  "an album's page with its related albums": {
    screen: 'RNPlayerAlbumDetail',
    props: { albumId: 'a169' },
    content: '相关专辑',
  },
  "an album's ratings": { screen: 'RNAlbumRatingList', props: { albumId: 'a169' }, content: '周野' },
  'a review': { screen: 'RNReviewDetail', props: { reviewId: 'r169-1' }, content: '周野' },
  "a review's comments": {
    screen: 'RNReviewDetail',
    props: { reviewId: 'r169-1' },
    path: '/review/getcomment',
    content: '收藏了，周末补。',
  },
  "a podcast's subscribers": { screen: 'RNPodcastFansList', props: podcast, content: '赵青禾' },
  "a podcast's likes": {
    screen: 'RNPodcastLike',
    props: podcast,
    content: /^第 \d+ 夜/,
    error: /RN-AudioAccount/,
  },
  "a podcast's comments": { screen: 'RNPodcastComment', props: podcast, content: /发表于/ },
  "one's own podcasts": {
    screen: 'RNMyPodcastDetailList',
    props: { userVid: '1001' },
    content: '睡前十分钟',
  },
  "a user's podcasts": {
    screen: 'RNProfilePodcastDetailList',
    props: { userVid: '1041' },
    content: '6张专辑',
  },
  'a conversation': { screen: 'RNChatSession', props: { sessionVid: '1015' }, content: /^周末去了趟山里/ },
  'the player': {
    screen: 'RNTrackPlayer',
    props: player,
    content: /末班地铁的广播员/,
    error: /report browse/,
  },
  "the player's comments": {
    screen: 'RNTrackPlayer',
    props: player,
    path: '/review/list',
    by: '评论',
    content: '通勤两小时',
  },
  "the player's ratings": {
    screen: 'RNTrackPlayer',
    props: player,
    path: '/review/list',
    by: '打分',
    content: '通勤两小时',
  },
  "the player's recommendations": {
    screen: 'RNTrackPlayer',
    props: player,
    path: '/album/relaterecommend',
    by: '推荐',
    content: '雾港来信',
  },
  'the comments beside the lyrics': {
    screen: 'RNLyricsCommentListModal',
    props: player,
    content: '通勤两小时',
  },
  'the offers beside the lyrics': {
    screen: 'RNLyricsAfterTimeLimit',
    props: { albumId: 'a44', trackId: 't44004' },
    content: '成为会员',
  },
  'the card of a podcast': {
    screen: 'RNProfileCard',
    props: { albumId: 'a58', userInfo: { vid: 1001 } },
    content: '睡前十分钟',
  },
  'the card of a user': { screen: 'RNPodcastFollowCard', props: { userVid: '1041' }, content: '阿尔斯楞' },
};

/**
 * The three searches for people share the request, the result and the logged error, and differ
 * only in their screen.
 */
const friendSearch = { path: '/store/searchuser', keyword: '雨', content: '江南旧雨', error: /no network/ };

/**
 * Here only the search request fails, so the screen itself opens normally and its field can be
 * filled.
 */
const searches: Record<string, Place> = {
  'the album search': {
    screen: 'RNAlbumSelectList',
    path: '/store/tssearch',
    keyword: '雾港',
    content: /^主播: 陈砚秋/,
  },
  'the topic search': {
    screen: 'RNAddToTopicUtil',
    props: { albumId: 'a169' },
    path: '/api/v1/topic/list',
    keyword: '雨',
    content: '添加',
  },
  'the search for a friend to share with': { screen: 'RNShareSelectFriendList', ...friendSearch },
  'the search for a speaker': { screen: 'RNRecordSpeakerInviteList', ...friendSearch },
  'the search for listeners': { screen: 'RNRecordWatchingInviteList', ...friendSearch },
};

/**
 * Breaks or repairs either one path or the whole network. Repairing needs the same `path` as
 * breaking. The rejecting function is created inside the page, because functions cannot be passed
 * to `evaluate` as arguments.
 */
const setFailing = (page: Page, path: string | undefined, isFailing: boolean) =>
  page.evaluate(
    ([failing, is]) => {
      if (failing) {
        phone.serve(failing, is ? () => Promise.reject(new Error('no network')) : null);
      } else {
        phone.device({ network: is ? 'none' : 'good' });
      }
    },
    [path, isFailing] as const,
  );

// Spreading merges both tables by key, so a name used in both would silently drop the first entry.
for (const [name, place] of Object.entries({ ...places, ...searches })) {
  const { screen, props, path, by, keyword, content, error } = place;
  journey(`${name}: a failed first load can be repeated`, '?empty=1', async ({ page, expectError }) => {
    if (error) {
      // Announced before anything is broken, so the error is already expected when it is logged.
      expectError(error);
    }
    await untilIdle(page);
    // Set before the screen opens, so that its very first load meets the failure.
    await setFailing(page, path, true);
    await openScreen(page, screen, props);
    if (by) {
      // The control may be known by its label or its text, and hidden copies may exist. The last
      // visible match is taken.
      const control = page.getByLabel(by, { exact: true }).or(text(page, by));
      await control.filter({ visible: true }).last().click();
    }
    if (keyword) {
      await page.getByRole('textbox').fill(keyword);
    }
    const retry = shown(page, '加载失败 · 重试');
    // This first tap happens while the load still fails. The retry must come back, and no content
    // may appear.
    await retry.click();
    await untilIdle(page);
    await retry.waitFor();
    expect(await shown(page, content).count()).toBe(0);
    await setFailing(page, path, false);
    // A conversation also loads again by itself, on a slow machine before the tap.
    const tapRetry = () => retry.click({ timeout: 1000 }).catch(() => {});
    // The tap may find the retry already gone, because the content has loaded meanwhile. Its
    // timeout is therefore ignored, and the content decides.
    await repeatUntil(page, () => shown(page, content).count(), tapRetry);
    expect(await retry.count()).toBe(0);
  });
}
