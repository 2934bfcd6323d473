/*
 * Builds the viewer's own page in one response, and tells whether the viewer has granted access to
 * friends. Most of the page follows from the albums that the viewer reads: they are listed, their
 * news is summed, and the entry for opening a podcast is sent only if there are none. The code
 * here only reads the state.
 */
import type { MineInfo } from 'src/Profile/Mine/domain/records';
import { iconUrl } from '../pictures/addresses';
import type { Answers, Full } from '../requestContext';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { applicationStatus, UNDER_REVIEW } from '../world/applications';
import { TIME_WALLET } from '../world/mine';
import { user } from '../world/people';
import { newsOf } from '../world/podcastNews';
import { hasFriendScope, related } from '../world/relations';
import { availableAlbums } from '../world/selection';
import { listeningOf } from '../world/wallet';

/**
 * Only the minutes in the first entry vary. They go into the text unchanged, so the caller must
 * pass a whole number.
 */
const activities = (minutesThisWeek: number) => [
  {
    id: TIME_WALLET,
    name: '免费时长',
    desc: `本周已听 ${minutesThisWeek} 分钟`,
    icon: iconUrl('hourglass'),
    buttonDesc: '去兑换',
    scheme: 'orvia://timeWallet',
  },
  {
    id: 'memberBonusShareToGet',
    name: '邀请好友一起听',
    desc: '分享给好友，领取免费时长',
    icon: iconUrl('gift'),
    buttonDesc: '邀请',
    scheme: 'orvia://memberBonusShareToGet',
  },
  {
    id: 'playHistory',
    name: '收听历史',
    desc: '从上次停下的地方接着听',
    icon: iconUrl('clock'),
    buttonDesc: '',
    scheme: 'orvia://playHistory',
  },
];

/**
 * `podcast` is named in the result type of `/mine` because it is the field that may be missing.
 */
export const mineAnswers: Answers = {
  '/mine'({ state, viewer, isMember }): Full<MineInfo, 'podcast'> {
    const albums = availableAlbums(state).filter((album) => album.reader === viewer);
    // The viewer is passed twice: as the person whose relations are counted and as the one who
    // looks at them.
    const count = (kind: string) => related(state, kind, viewer, viewer).length;
    // All the news counts of all albums go into one flat list. Counts of 2 and 1 on one album and
    // 3 on another give a sum of 6; without albums the sum is 0.
    const news = albums.flatMap((album) => Object.values(newsOf(state, album, viewer)));
    // A viewer without a person in the world gets a guest record instead of a failed lookup. The
    // week's listening is divided by 60 and rounded down: 3599 becomes 59 minutes.
    return {
      userInfo: state.person(viewer) ? user(state, viewer, viewer) : { vid: viewer, name: '游客', type: 0 },
      albumListInfo: albums.map(({ id }) => ({
        albumInfo: albumInfo(state, id, viewer),
        albumInfoExtra: albumInfoExtra(state, id, viewer),
      })),
      albumListNewSum: news.reduce((sum, each) => sum + each, 0),
      ...(albums.length === 0 && {
        podcast: {
          name: '开通音频号',
          desc: '让世界听见你的声音',
          scheme: 'orvia://applyPodcast',
          // The app shows "under review" for any value except 0.
          podcastRegStatus: Number(applicationStatus(state, viewer) === UNDER_REVIEW),
        },
      }),
      subscriptionInfo: isMember
        ? { buttonText: '续费', desc: '全部专辑随心听' }
        : { buttonText: '开通会员', desc: '会员畅听全部专辑' },
      activities: activities(Math.floor(listeningOf(state, viewer).week / 60)),
      totalFollowingCount: count('following'),
      totalFollowerCount: count('follower'),
      totalMvFriendCount: count('mvFriend'),
    };
  },

  '/mv/scope': ({ state, viewer }) => ({ fris: Number(hasFriendScope(state, viewer)) }),
};
