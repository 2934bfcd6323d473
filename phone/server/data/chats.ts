// The conversations at the start.

import { iconUrl, photoUrl } from '../pictures/addresses';

/** Content of a message. Albums and tracks are ids, which are resolved when the message is read. */
export interface MessageBody {
  /** 1 text, 2 picture, 3 album, 4 track, 8 gift, 9 notice, 10 album with a text. */
  type: number;
  text?: string;
  scheme?: string;
  icon?: string;
  img?: { url: string; width: number; height: number };
  albumId?: string;
  trackId?: string;
}

/** Minutes before the world's start, whether the owner of the phone sent it, and the content. */
type Line = [minutesAgo: number, isOwn: boolean, body: string | MessageBody];

interface Conversation {
  partner: number;
  /** Number of the partner's last messages that the owner has not read. */
  unread: number;
  lines: Line[];
}

const [HOUR, DAY] = [60, 1440];

const photo = (name: string, width: number, height: number): MessageBody => ({
  type: 2,
  img: { url: photoUrl(`${name}-${width}x${height}`), width, height },
});

const everyKind: Line[] = [
  [2 * DAY, false, { type: 9, text: '你们已经互相关注，可以开始聊天了', icon: iconUrl('clock') }],
  [2 * DAY - 1, false, '周末去了趟山里，信号很差，幸好提前下了几集[偷笑]'],
  [2 * DAY - 2, false, photo('hills', 1200, 900)],
  [2 * DAY - 2, false, photo('sprig', 900, 1200)],
  [2 * DAY - 30, true, '真好看！我这边只有窗外的雨[流泪]'],
  [2 * DAY - 31, true, photo('window', 1000, 1000)],
  [DAY, false, { type: 3, albumId: 'a999' }],
  [DAY - 1, false, '咦，这张已经下架了。我再找一个'],
  [DAY - 2, false, { type: 5 }],
  [5 * HOUR, true, { type: 3, albumId: 'a169' }],
  [5 * HOUR - 1, true, '最近在追这个，作者的访谈在 https://www.orvia.example/talk 可以看'],
  [9, false, { type: 4, albumId: 'a1', trackId: 't1008' }],
  [
    8,
    false,
    { type: 1, text: '整张<highlight>夜行车</highlight>都值得听', scheme: 'orvia://playerList?albumId=a1' },
  ],
  [7, false, '这一集我听了三遍，你一定喜欢[微笑]'],
];

const SMALL_TALK = [
  '今天听到第几集了？',
  '刚到地铁口，还差一点',
  '那一段我倒回去又听了一遍',
  '别剧透！我晚上再听[生气]',
  '主播的声音真适合下雨天',
  '听着听着就坐过站了[大笑]',
  '下一本听什么，你挑',
];

const long = Array.from(
  { length: 140 },
  (_, i): Line => [
    3 * HOUR + (139 - i) * 3 + Math.floor((139 - i) / 7) * DAY,
    i % 2 === 1,
    SMALL_TALK[i % 7],
  ],
);

export const CONVERSATIONS: Conversation[] = [
  { partner: 1015, unread: 3, lines: everyKind },
  {
    partner: 1004,
    unread: 1,
    lines: [
      [52, false, { type: 10, text: '谢谢你常来听，每天睡前都有新的一集。', albumId: 'a76' }],
      [50, false, { type: 8, text: '欢迎你来，这张专辑送给你。', albumId: 'a174' }],
    ],
  },
  { partner: 1144, unread: 0, lines: long },
  {
    partner: 1016,
    unread: 1,
    lines: [[DAY + 90, false, { type: 8, text: '新朋友，送你一部怪谈。', albumId: 'a102' }]],
  },
  {
    partner: 10000,
    unread: 0,
    lines: [[3 * DAY, false, '欢迎来到 Orvia。使用中遇到问题，在这里告诉我们就好。']],
  },
  {
    partner: 1002,
    unread: 0,
    lines: [
      [4 * DAY, true, '陈老师，《雾港来信》里的口琴是您自己吹的吗？'],
      [4 * DAY - 95, false, '是我，练了整整一个月[大笑]'],
    ],
  },
  {
    partner: 1062,
    unread: 0,
    lines: [[6 * DAY, false, '夜班刚下。你上一期《睡前十分钟》讲到一半我就睡着了，这算是夸你，下次接着听。']],
  },
  { partner: 1034, unread: 0, lines: [[40 * DAY, true, '早，豆浆买到了吗']] },
];

/** People who reply automatically, by vid, and their replies in turn. */
export const REPLIES: Record<number, string[]> = {
  1015: ['收到，晚上听完告诉你[微笑]', '哈哈，我也是这么想的', '先去忙了，回头聊'],
  10000: ['已经收到你的留言，我们会尽快答复。'],
};
