// How each screen is shown, and which links open it. A link opens the screen that is named like its action
// ("search" opens "RNSearch") as a page. So a screen needs a row only for what differs, and for its sample
// props.

import type { OneScreenEventKind } from 'src/Common/hostEvents';
import type { AccountName } from '../server/data/accounts';
import { avatarUrl, coverUrl } from '../server/pictures/addresses';
import type { Presentation } from './surface';

export interface BarButton {
  itemTag: string;
  itemText: string;
  itemColor?: string;
  /** The host's own buttons can show an icon instead of the text, and a count on it. */
  icon?: 'bell';
  badge?: number;
}

/**
 * "own" if the screen draws the whole bar itself. Otherwise the initial state of the host's bar, which the
 * screen can change.
 */
export type BarConfig =
  | 'own'
  | {
      title?: string;
      right?: BarButton[];
      /** The screen starts below the bar instead of behind it. */
      isAbove?: boolean;
      /** Height in points of the title row at the screen's top. The bar's button is centred on that row. */
      titleRow?: number;
      /** The screen draws the background of the bar itself once its list has scrolled. */
      isClear?: boolean;
      /** Event that the screen gets when the bar is tapped. */
      tapEvent?: OneScreenEventKind;
    };

interface PageConfig {
  screen: string;
  /** Actions of further links that open the screen. */
  actions?: string[];
  /** Default: "page". */
  as?: Presentation;
  /** A panel with four round corners that keeps a distance from the edges of the glass. */
  floats?: boolean;
  /** Size in points of a picture, unless its props contain one. */
  size?(props: { contentType?: unknown }): { width: number; height: number };
  /** Names of link parameters that differ from the screen's props: `{ parameter: prop }`. */
  rename?: Record<string, string>;
  /** Parameters that are flags. They become 0 or 1, because the text "0" would count as true. */
  flags?: string[];
  bar?: BarConfig;
  /** Props with which tools and tests open the screen, from the sample world. They may depend on the account. */
  sample?: Props | ((account: AccountName) => Props);
}

type Props = Record<string, unknown>;

/** An author's tools open their own podcast. Accounts without one see the listener's. */
const podcastOf = (account: AccountName) =>
  account === 'podcaster' ? { albumId: 'a169', authorVid: '1002' } : { albumId: 'a58', authorVid: '1001' };
const ownAlbum = (account: AccountName) => ({ albumId: podcastOf(account).albumId });

/** The screens of each tab. If there are several, a strip above them switches between them. */
export const tabs = [['RNStoreList'], ['RNListenList', 'RNMyListenInfoList'], ['RNMine']];

/** Pages that the host draws itself, by link action, with their titles. `navigator.ts` opens others. */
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
  { screen: 'RNMyListenInfoList', bar: { title: '在听' } },
  { screen: 'RNSearch', bar: 'own', sample: { keyword: '雨' } },
  { screen: 'RNStoreTopList', sample: { id: 's18' } },
  { screen: 'RNStoreTopListV2', bar: 'own', sample: { id: '悬疑' } },
  { screen: 'RNStoreTopicList', bar: 'own', sample: { topicId: 'p1' } },
  { screen: 'RNProfileList', actions: ['userProfile'], bar: 'own', sample: { userVid: '1041' } },
  { screen: 'RNProfileTimelineDetail', sample: { userVid: '1041', albumId: 'a8' } },
  { screen: 'RNProfilePodcastDetailList', sample: { userVid: '1041' } },
  {
    screen: 'RNMyPodcastDetailList',
    bar: { title: '我的音频号' },
    sample: (account) => ({ userVid: podcastOf(account).authorVid }),
  },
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
  },
  { screen: 'RNAlbumRatingList', sample: { albumId: 'a169' } },
  {
    screen: 'RNPlayerTopicList',
    bar: { title: '话题', isClear: true, tapEvent: 'TopicListTabSecondSelected' },
    sample: { albumId: 'a240' },
  },
  { screen: 'RNAddToTopicUtil', bar: { title: '添加到主题' }, sample: { albumId: 'a169' } },
  {
    screen: 'RNTrackPlayer',
    actions: ['audioPlayer'],
    as: 'sheet',
    bar: 'own',
    flags: ['autoPlay', 'alreadyAutoPlay'],
    sample: { albumId: 'a1', trackId: 't1008' },
  },
  {
    screen: 'RNPlayHistory',
    bar: { title: '收听历史', right: [{ itemTag: 'NavBarItemTag_TimeWallet', itemText: '时间钱包' }] },
  },
  {
    screen: 'RNTimeWallet',
    bar: { title: '时间钱包', right: [{ itemTag: 'NavBarItemTag_TimeWallet', itemText: '明细' }] },
  },
  { screen: 'RNTimeWalletDetail', bar: { title: '时间钱包明细' } },
  { screen: 'RNMemberBonusShareToGet', bar: 'own' },
  { screen: 'RNMyPodcast', bar: { title: '我的音频号' } },
  { screen: 'RNPodcastFansList', bar: 'own', sample: podcastOf },
  { screen: 'RNPodcastLike', bar: 'own', sample: podcastOf },
  { screen: 'RNPodcastComment', bar: 'own', sample: podcastOf },
  { screen: 'RNPodcastSummary', sample: ownAlbum },
  { screen: 'RNEditPodcastInfo', bar: 'own', sample: ownAlbum },
  { screen: 'RNEditPodcastTrackList', bar: 'own', sample: ownAlbum },
  {
    screen: 'RNRecordSpeakerInviteList',
    as: 'sheet',
    bar: { title: '邀请主讲人' },
    sample: { roomId: 'room-1001', invitedVids: '1015' },
  },
  {
    screen: 'RNRecordWatchingInviteList',
    as: 'sheet',
    bar: { title: '邀请听众' },
    sample: { roomId: 'room-1001', invitedVids: '1018', speakerVids: '1015' },
  },
  { screen: 'RNTagSelectedList', as: 'sheet', bar: { titleRow: 58 } },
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
  },
  {
    screen: 'RNShareWeeklyInfoAsImage',
    as: 'picture',
    size: () => ({ width: 375, height: 560 }),
    sample: { userInfo: { vid: 1001, name: '林小满', avatar: avatarUrl(1001) } },
  },
  { screen: 'RNUnreleasedAlbumPage', sample: { bookId: 'b1' } },
  { screen: 'RNMessageWrapper', bar: 'own', sample: { notificationCount: 7 } },
  { screen: 'RNNotificationList', bar: { title: '通知' }, flags: ['isVisible'], sample: { isVisible: true } },
  { screen: 'RNChatList', bar: { title: '私信' } },
  { screen: 'RNChatSession', bar: 'own', flags: ['autoPresentKeyboard'], sample: { sessionVid: '1015' } },
  { screen: 'RNFollowerList', actions: ['friendList'], bar: 'own', sample: { tab: 'follower' } },
  { screen: 'RNFollowerListSearch', bar: 'own', sample: { selfVid: '1001' } },
  { screen: 'RNLyricsCommentListModal', sample: { albumId: 'a1', trackId: 't1008' } },
  {
    screen: 'RNLyricsAfterTimeLimit',
    bar: { isAbove: true },
    sample: { albumId: 'a44', trackId: 't44004', isPayTypeMember: 1 },
  },
  { screen: 'RNReviewDetail', bar: 'own', sample: { reviewId: 'r169-1' } },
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

export function samplePropsOf(screen: string, account: AccountName): Props {
  const { sample = {} } = pageConfigOf(screen);
  return typeof sample === 'function' ? sample(account) : sample;
}

/** Returns the screen that a link's action opens. That screen may not exist. */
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
