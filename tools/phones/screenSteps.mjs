// Extra steps of `npm run phones`. By default it scrolls a screen and presses its tabs.
//
// - `press`: texts or accessibility labels to press one after another, to reach sheets and further pages.
// - `variants`: props for pages that no press leads to. The screen is opened again with each, merged into its
//   `sample` from `phone/host/pages.ts`.
// - `scrolls`: how often to scroll the list, if the default number does not reach all kinds of rows.
// - `isGallery`: for a screen that shows whole lists as samples. How these share touches is not checked.

export const SCREEN_STEPS = {
  RNMyListenInfoList: { press: ['管理'] },
  RNSearch: { press: ['节目', '主播', '没找到想要的内容？请告诉我们帮助优化'] },
  RNStoreTopList: { variants: [{ id: 'overview_novel' }, { id: 'tags_novel' }, { id: 'classify_novel' }] },
  RNStoreTopicList: { press: ['分享'] },
  RNPlayerAlbumDetail: { press: ['电子书'] },
  RNTrackPlayer: { press: ['推荐', '播放', '评论', '打分'] },
  RNPlayHistory: { press: ['管理'] },
  RNMemberBonusShareToGet: { press: ['领取'] },
  RNPodcastSummary: {
    press: ['近90天', '订阅统计', '取消订阅'],
    variants: [{ tableIndex: '1', showSinglePage: 'true' }],
  },
  RNRecordSpeakerInviteList: { press: ['三月的雨', '温迟'] },
  RNRecordWatchingInviteList: { press: ['邀 请'] },
  RNTagSelectedList: { press: ['音乐'] },
  RNApplyPodcast: { variants: [{ status: '1' }, { status: '2' }, { status: '3' }] },
  RNShareAlbumAsImage: {
    variants: [
      { contentType: 'track', showAvatar: true },
      { contentType: 'album', showAvatar: true },
    ],
  },
  RNUnreleasedAlbumPage: { press: ['上架通知我'] },
  RNSamples: { scrolls: 40, isGallery: true },
  RNMessageWrapper: { press: ['私信'] },
  RNChatSession: { press: ['更多'] },
  RNFollowerList: { press: ['搜 索'] },
  RNReviewDetail: { press: ['更多'] },
};
