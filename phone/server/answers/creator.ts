// A podcaster's home page and statistics, and the categories for recordings.

import type { TrackOrder } from 'src/Profile/MyPodcast/api/api';
import type { DashboardAnswer } from 'src/Profile/MyPodcastDetail/api/records';
import { type AlbumFacts, SAMPLE_PODCASTS } from '../data/albums';
import type { Answers, Full, RequestContext } from '../requestContext';
import { findAlbum } from '../world/albumFacts';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { DAY } from '../world/days';
import type { State } from '../world/state';
import { trackIdsOf } from '../world/trackIds';
import { trackInfo, trackInfoExtra } from '../world/tracks';

/**
 * Answers a podcaster's requests with figures that are calculated, not stored. Both the home page
 * and the dashboard find an album, then call figures, which derives a total, a week's sum and a
 * function for the value of one day from the album's listening or subscription count. The
 * dashboard uses that function for its tiles, its curve and the changes beside it, so the numbers
 * agree with each other. The request picks ranges and metrics by their position in the tables
 * here, so the order of those tables is part of the protocol.
 */
const RANGES = [7, 30, 90];

/** `share` is the usual value of one day, as a fraction of the album's total. */
const DASHBOARDS = {
  listen: {
    total: 'totalListenCnt',
    tiles: ['总收听', '本周收听', '昨日收听'],
    metrics: [
      { title: '收听次数', share: 0.008 },
      { title: '收听人数', share: 0.005 },
      { title: '完播次数', share: 0.003 },
    ],
  },
  subscribe: {
    total: 'subscribeCnt',
    tiles: ['总订阅', '本周订阅', '昨日订阅'],
    metrics: [
      { title: '新增订阅', share: 0.008 },
      { title: '取消订阅', share: 0.002 },
    ],
  },
} as const;

type Kind = keyof typeof DASHBOARDS;

/**
 * One category per line, followed by its subcategories. The parser splits at single spaces, so a
 * double space would produce an empty subcategory.
 */
const CATEGORIES = `
有声书 名著 悬疑 科幻 武侠 言情
人文 历史 哲学 国学 诗词
生活 美食 旅行 家居
情感 夜话 婚恋 成长 治愈
音乐 民谣 古典 爵士 流行 戏曲
影视 电影 剧集 动画
科技 数码 互联网 科普 天文
商业 创业 理财 职场 管理
教育 外语 考试 通识
亲子 童话 儿歌 育儿 睡前故事
健康 心理 运动 养生
助眠 白噪音 冥想
喜剧 相声 脱口秀 评书
体育 足球 篮球 户外 棋牌
时事 社会 国际 评论
艺术 设计 摄影 绘画 建筑
自然 观鸟 植物 宠物
其他 闲聊 方言 声音日记`;

/**
 * The viewer must be the reader and the album must be among the sample podcasts; the first match
 * wins. Callers have to handle undefined.
 */
const ownPodcast = ({ state, viewer }: RequestContext): AlbumFacts | undefined =>
  state.albums.find(({ id, reader }) => reader === viewer && SAMPLE_PODCASTS.includes(id));

/** Returns noon of that day in UTC, which is the same date in nearly every time zone. */
const dayAt = (state: State, daysAgo: number) => state.start - daysAgo * DAY + DAY / 2;

/**
 * Without an album the total is 0, and so is every value derived from it.
 */
function figures({ state, viewer }: RequestContext, album: AlbumFacts | undefined, kind: Kind) {
  const { total: field, metrics } = DASHBOARDS[kind];
  const total = album ? albumInfoExtra(state, album.id, viewer)[field] : 0;
  const on = (daysAgo: number, metric = 0) => {
    // Wave and chance depend on the date, not on the distance from today, so a day has the same
    // value in every range and on both pages.
    const day = dayAt(state, daysAgo) / DAY;
    const wave = 1 + 0.25 * Math.sin(day / 5);
    // The key leaves out the metric, so the metrics of a kind move together and keep their
    // proportions. With a total of 10000, plays start from 80 and listeners from 50, and both are
    // scaled by the same factors.
    const chance = 0.75 + 0.5 * state.dice.share(`${album?.id}/${kind}/${day}`);
    return Math.round(total * metrics[metric].share * wave * chance);
  };
  // Covers yesterday back to seven days ago, for the first metric; today is not counted.
  const week = [1, 2, 3, 4, 5, 6, 7].reduce((sum, daysAgo) => sum + on(daysAgo), 0);
  return { total, week, on };
}

function rise(now: number, before: number): string {
  // Avoids a division by zero. Otherwise 90 after 80 is 12.5 %, rounded to "+13%"; a fall brings
  // its own minus sign.
  if (before === 0) {
    return '-';
  }
  const percent = Math.round((100 * (now - before)) / before);
  return `${percent > 0 ? '+' : ''}${percent}%`;
}

/**
 * The id is the position in the list, which is the form in which the dashboard reads `range` and
 * `index`.
 */
const options = (titles: string[], chosen: number) =>
  titles.map((title, id) => ({ id, title, selected: id === chosen }));

/** For each order, the sort key of a track. Those with a higher key come first. */
const TRACK_SORT_KEYS: Record<TrackOrder, (info: ReturnType<typeof trackInfo>) => number> = {
  time: ({ srcCtime }) => srcCtime,
};

export const creatorAnswers: Answers = {
  '/mine/podcasts'(context) {
    const { state, viewer, text, number } = context;
    const album = ownPodcast(context);
    if (!album) {
      return { trackList: [], hasMore: false };
    }
    // An unknown or missing order falls back to the time.
    const keyOf = TRACK_SORT_KEYS[text('sortBy') as TrackOrder] ?? TRACK_SORT_KEYS.time;
    const all = trackIdsOf(state, album)
      .map((id) => trackInfo(state, id))
      .sort((one, other) => keyOf(other) - keyOf(one));
    // The exclusive end of the page. Offset 20 without a count gives 40, so 40 tracks leave
    // nothing more and 41 do.
    const to = number('offset') + (number('count') || 20);
    return {
      albumInfo: albumInfo(state, album.id, viewer),
      albumInfoExtra: albumInfoExtra(state, album.id, viewer),
      trackList: all.slice(number('offset'), to).map((info) => {
        const { listenCount, likeCount, reviewCount } = trackInfoExtra(state, info.trackId, viewer);
        return {
          trackInfo: info,
          trackData: { listenCnt: listenCount, likeCnt: likeCount, commentCnt: reviewCount },
        };
      }),
      weeklyListenNum: figures(context, album, 'listen').week,
      weeklySubNum: figures(context, album, 'subscribe').week,
      hasMore: all.length > to,
      utm: 'utm_source=myPodcast',
    };
  },

  '/mine/dashboard'(context): Full<DashboardAnswer, 'albumInfo'> {
    const { state, viewer, text, number } = context;
    const album = text('albumId') ? findAlbum(state, text('albumId')) : ownPodcast(context);
    // Any type other than "subscribe" counts as listening.
    const kind = text('type') === 'subscribe' ? 'subscribe' : 'listen';
    const { tiles, metrics } = DASHBOARDS[kind];
    // A position outside the table falls back to the first entry; the same goes for the metric
    // below.
    const range = RANGES[number('range')] ? number('range') : 0;
    const metric = metrics[number('index')] ? number('index') : 0;
    const { total, week, on } = figures(context, album, kind);
    // Runs from the oldest day to yesterday: 7, 6, … 1 for the shortest range. The weekly change
    // of day 7 needs day 14, which `on` can calculate although it lies outside the curve.
    const days = Array.from({ length: RANGES[range] }, (_, i) => RANGES[range] - i);
    return {
      albumInfo: album && albumInfo(state, album.id, viewer),
      summary: [total, week, on(1)].map((value, i) => ({ title: tiles[i], value })),
      detail: {
        range: options(
          RANGES.map((length) => `近${length}天`),
          range,
        ),
        index: options(
          metrics.map(({ title }) => title),
          metric,
        ),
        data: {
          x: days.map((ago) => dayAt(state, ago)),
          y: days.map((ago) => on(ago, metric)),
          hint: days.map((ago) => ({
            dayRise: rise(on(ago, metric), on(ago + 1, metric)),
            weekRise: rise(on(ago, metric), on(ago + 7, metric)),
          })),
        },
      },
    };
  },

  '/track/tagoptions': () => ({
    options: CATEGORIES.trim()
      .split('\n')
      .map((line) => {
        // The first word is the category and the rest are its subcategories.
        const [category, ...subCategories] = line.split(' ');
        return { category, sub_categories: subCategories };
      }),
  }),
};
