// Which link opens what. A link whose action is named like a screen ("search" and "RNSearch") opens that screen as a
// page, so a row is only needed for what differs, and for the properties with which to try a screen.

import { avatarUrl, coverUrl } from '../server/pictures/addresses';
import type { Presentation } from './surface';

export interface BarButton {
  itemTag: string;
  itemText: string;
  itemColor?: string;
  /** The phone's own buttons may show a picture in place of the text, and a count on it. */
  icon?: 'bell';
  badge?: number;
}

/** "own": the screen draws its whole bar itself. Else what the host's bar shows before the screen has asked for more. */
export type BarConfig =
  | 'own'
  | {
      title?: string;
      right?: BarButton[];
      /** The screen begins below the bar, not beneath it. */
      isAbove?: boolean;
      /** The height in points of a title row with which the screen begins. It is laid level with the bar's button. */
      titleRow?: number;
      /** The screen draws a ground behind the bar once it has scrolled, so the bar draws none. */
      isClear?: boolean;
      /** The event that a tap on the bar sends to the screen. */
      tapEvent?: string;
    };

interface PageConfig {
  screen: string;
  /** Links that open the screen besides the one named like it. */
  actions?: string[];
  /** A page unless said otherwise. */
  as?: Presentation;
  /** A panel that is a card with four corners, and so keeps away from the edges of the glass. */
  floats?: boolean;
  /** Of a picture, unless its properties name one. */
  size?(props: { contentType?: unknown }): { width: number; height: number };
  /** From the link's name of a property to the screen's. */
  rename?: Record<string, string>;
  /** Read by truth alone: a link's text "0" or "false" must not count as yes. */
  flags?: string[];
  bar?: BarConfig;
  /** Properties to try the screen with, from the sample world. */
  sample?: Record<string, unknown>;
  /** Texts or accessibility labels that `npm run phones` presses in turn, to reach sheets and further pages. */
  press?: string[];
  /** Laid over `sample`, for pages that no press leads to: `npm run phones` opens the screen once more with each. */
  variants?: Record<string, unknown>[];
  /** How often `npm run phones` scrolls a list on, where 5 times do not reach all its kinds of rows. */
  scrolls?: number;
}

/** The screens under each tab. Where there are several, a strip above them leads from one to the other. */
export const tabs = [['RNStoreList'], ['RNListenList', 'RNMyListenInfoList'], ['RNMine']];

/** Links to pages of the host's own, by action, with the title for the bar. The navigator's deeds open further ones. */
export const hostPageTitles: Record<string, string> = {
  lyrics: '',
  member: '会员',
  luckyDraw: '每周抽奖',
  editProfile: '编辑资料',
  recordSketch: '录音草稿',
};

const pages: PageConfig[] = [
  { screen: 'RNStoreList', bar: 'own' },
  { screen: 'RNRankingCategory', bar: 'own', sample: { id: 's18' } },
  { screen: 'RNWeeklyCollection', bar: 'own', sample: { id: 'weekly' } },
  { screen: 'RNClassificationHomePage', bar: { title: '分类' } },
  { screen: 'RNStoreCategoryList', bar: { title: '分类' } },
  { screen: 'RNStoreCategoryDetail', sample: { categoryId: '悬疑' } },
  { screen: 'RNStoreSimpleList', bar: { title: '专辑推荐' } },
  { screen: 'RNStoreLiteList', sample: { id: 'podcast' } },
  { screen: 'RNSampleStoreHome', bar: 'own', sample: { feed: 1 } },
  { screen: 'RNListenList', bar: { title: '在听' } },
  { screen: 'RNMyListenInfoList', bar: { title: '在听' }, press: ['管理'] },
  {
    screen: 'RNSearch',
    bar: 'own',
    sample: { keyword: '雨' },
    press: ['节目', '主播', '没找到想要的内容？请告诉我们帮助优化'],
  },
  {
    screen: 'RNStoreTopList',
    sample: { id: 's18' },
    variants: [{ id: 'overview_novel' }, { id: 'tags_novel' }, { id: 'classify_novel' }],
  },
  { screen: 'RNStoreTopListV2', bar: 'own', sample: { id: '悬疑' } },
  { screen: 'RNStoreTopicList', bar: 'own', sample: { topicId: 'p1' }, press: ['分享'] },
  { screen: 'RNProfileList', actions: ['userProfile'], bar: 'own', sample: { userVid: '1041' } },
  { screen: 'RNProfileTimelineDetail', sample: { userVid: '1041', albumId: 'a8' } },
  { screen: 'RNProfilePodcastDetailList', sample: { userVid: '1041' } },
  { screen: 'RNMyPodcastDetailList', bar: { title: '我的音频号' }, sample: { userVid: '1001' } },
  { screen: 'RNProfileCard', as: 'panel', floats: true, sample: { albumId: 'a58', userInfo: { vid: 1001 } } },
  { screen: 'RNProfilePodcastList', as: 'panel', floats: true },
  {
    screen: 'RNPodcastFollowCard',
    as: 'panel',
    sample: {
      userVid: '1041',
      podcaster: 1,
      actions: [
        { actionId: 1, iconName: 'button_invite', nameText: '邀请' },
        { actionId: 2, iconName: 'button_mute', nameText: '静音' },
      ],
    },
  },
  {
    screen: 'RNPlayerAlbumDetail',
    actions: ['playerList', 'playList'],
    bar: 'own',
    sample: { albumId: 'a169' },
    press: ['电子书'],
  },
  { screen: 'RNAlbumRatingList', sample: { albumId: 'a169' } },
  {
    screen: 'RNPlayerTopicList',
    bar: { title: '话题', isClear: true, tapEvent: 'TopicListTabSecondSelected' },
    sample: { albumId: 'a240' },
  },
  { screen: 'RNAddToTopicUtil', bar: { title: '添加到主题' }, sample: { albumId: 'a169' } },
  { screen: 'RNSampleExplore' },
  {
    screen: 'RNTrackPlayer',
    actions: ['audioPlayer'],
    as: 'sheet',
    bar: 'own',
    flags: ['autoPlay', 'alreadyAutoPlay'],
    sample: { albumId: 'a1', trackId: 't1008' },
    press: ['推荐', '播放', '评论', '打分'],
  },
  {
    screen: 'RNPlayHistory',
    bar: { title: '收听历史', right: [{ itemTag: 'NavBarItemTag_TimeWallet', itemText: '时间钱包' }] },
    press: ['管理'],
  },
  {
    screen: 'RNTimeWallet',
    bar: { title: '时间钱包', right: [{ itemTag: 'NavBarItemTag_TimeWallet', itemText: '明细' }] },
  },
  { screen: 'RNTimeWalletDetail', bar: { title: '时间钱包明细' } },
  { screen: 'RNMemberBonusShareToGet', bar: 'own', press: ['领取'] },
  { screen: 'RNMyPodcast', bar: { title: '我的音频号' } },
  { screen: 'RNPodcastFansList', bar: 'own', sample: { albumId: 'a58', authorVid: '1001' } },
  { screen: 'RNPodcastLike', bar: 'own', sample: { albumId: 'a58', authorVid: '1001' } },
  { screen: 'RNPodcastComment', bar: 'own', sample: { albumId: 'a58', authorVid: '1001' } },
  {
    screen: 'RNPodcastSummary',
    sample: { albumId: 'a58' },
    press: ['近90天', '订阅统计', '取消订阅'],
    variants: [{ tableIndex: '1', showSinglePage: 'true' }],
  },
  { screen: 'RNEditPodcastInfo', bar: 'own', sample: { albumId: 'a58' } },
  { screen: 'RNEditPodcastTrackList', bar: 'own', sample: { albumId: 'a58' } },
  {
    screen: 'RNRecordSpeakerInviteList',
    as: 'sheet',
    bar: { title: '邀请主讲人' },
    sample: { roomId: 'room-1001', invitedVids: '1015' },
    press: ['三月的雨', '温迟'],
  },
  {
    screen: 'RNRecordWatchingInviteList',
    as: 'sheet',
    bar: { title: '邀请听众' },
    sample: { roomId: 'room-1001', invitedVids: '1018', speakerVids: '1015' },
    press: ['邀 请'],
  },
  { screen: 'RNTagSelectedList', as: 'sheet', bar: { titleRow: 58 }, press: ['音乐'] },
  { screen: 'RNApplyPodcast', variants: [{ status: '1' }, { status: '2' }, { status: '3' }] },
  { screen: 'RNShareSelectFriendList', as: 'sheet', bar: { title: '发给朋友' } },
  {
    screen: 'RNShareAlbumAsImage',
    as: 'picture',
    size: ({ contentType }) => ({ width: 375, height: contentType === 'text' ? 0 : 620 }),
    sample: {
      contentType: 'text',
      content:
        '末班车的广播总是比白天轻一些，好像怕吵醒什么人。他数着站名，数到第十一个的时候，听见了一个早就拆掉的地方。',
      albumInfo: {
        albumId: 'a1',
        name: '夜行车：一个人的末班地铁',
        bookAuthor: '宋临川',
        cover: coverUrl('a1'),
        coverBoxInfo: { dominate_color: { hex: '#2C5041' } },
      },
      albumExtra: { totalListenCnt: 4938000 },
      trackInfo: { trackId: 't1008', title: '末班地铁的广播员' },
      userInfo: { vid: 1001, name: '林小满', avatar: avatarUrl(1001) },
    },
    variants: [
      { contentType: 'track', showAvatar: true },
      { contentType: 'album', showAvatar: true },
    ],
  },
  {
    screen: 'RNShareWeeklyInfoAsImage',
    as: 'picture',
    size: () => ({ width: 375, height: 560 }),
    sample: { userInfo: { vid: 1001, name: '林小满', avatar: avatarUrl(1001) } },
  },
  { screen: 'RNUnreleasedAlbumPage', sample: { bookId: 'b1' }, press: ['上架通知我'] },
  { screen: 'RNSamples', scrolls: 40 },
  { screen: 'RNMessageWrapper', bar: 'own', sample: { notificationCount: 7 }, press: ['私信'] },
  { screen: 'RNNotificationList', bar: { title: '通知' }, flags: ['isVisible'], sample: { isVisible: true } },
  { screen: 'RNChatList', bar: { title: '私信' } },
  {
    screen: 'RNChatSession',
    bar: 'own',
    flags: ['autoPresentKeyboard'],
    sample: { sessionVid: '1015' },
    press: ['更多'],
  },
  {
    screen: 'RNFollowerList',
    actions: ['friendList'],
    bar: 'own',
    sample: { tab: 'follower' },
    press: ['搜 索'],
  },
  { screen: 'RNFollowerListSearch', bar: 'own', sample: { selfVid: '1001' } },
  { screen: 'RNLyricsCommentListModal', sample: { albumId: 'a1', trackId: 't1008' } },
  {
    screen: 'RNLyricsAfterTimeLimit',
    bar: { isAbove: true },
    sample: { albumId: 'a44', trackId: 't44004', isPayTypeMember: 1 },
  },
  { screen: 'RNReviewDetail', bar: 'own', sample: { reviewId: 'r169-1' }, press: ['更多'] },
  {
    screen: 'RNAlbumSelectList',
    as: 'sheet',
    bar: { title: '选择专辑', isClear: true },
    flags: ['multiSelect'],
    sample: { sessionId: 'sample', multiSelect: 1 },
  },
  { screen: 'RNTrackSelectList', as: 'sheet', bar: 'own', sample: { albumId: 'a34', sessionId: 'sample' } },
  { screen: 'RNTestPages', bar: { title: '测试' } },
  { screen: 'RNTestPagesModal', bar: { title: 'Modal' } },
];

const configsByAction = new Map(
  pages.flatMap((config) => (config.actions ?? []).map((action) => [action, config] as const)),
);

export function pageConfigOf(screen: string): PageConfig {
  return pages.find((config) => config.screen === screen) ?? { screen };
}

/** The screen that a link's action means. There may be no such screen. */
export function pageConfigForAction(action: string): PageConfig {
  return configsByAction.get(action) ?? pageConfigOf(`RN${action.charAt(0).toUpperCase()}${action.slice(1)}`);
}

export function linkProps(config: PageConfig, params: Record<string, string>): Record<string, unknown> {
  return Object.fromEntries(
    Object.entries(params).map(([name, value]) => [
      config.rename?.[name] ?? name,
      config.flags?.includes(name) ? Number(value !== '' && value !== '0' && value !== 'false') : value,
    ]),
  );
}
