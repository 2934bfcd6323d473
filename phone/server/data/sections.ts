// The sections of the store's page, one per line, and the source of their content. The numbers that the app
// expects are in `answers/sections.ts`.

/**
 * grid, pair, single, row: albums in that layout, with a link to the full list. ranks: the first three albums
 * with their ranks. batch: albums in batches. tracks, chips, author: tracks without tags, with tags, or of
 * one podcaster. tags: tracks grouped by theme. trackBatch: tracks with tags, in batches.
 */
export type SectionKind =
  | 'grid'
  | 'pair'
  | 'single'
  | 'row'
  | 'ranks'
  | 'batch'
  | 'tracks'
  | 'chips'
  | 'tags'
  | 'author'
  | 'trackBatch'
  | 'continue'
  | 'welfare';

/** Kind of ranking or recommendation. It determines the colour of the title. */
export type SectionMood = 'plain' | 'daily' | 'soaring' | 'new' | 'hot' | 'update' | 'tag';

export interface SectionFacts {
  id: string;
  name: string;
  desc: string;
  kind: SectionKind;
  mood: SectionMood;
  /**
   * "first", "all", "hot", "rising", "new", "running", "member", "weekly", "list <id>", "author <vid>", or
   * themes.
   */
  source: string;
}

const HOME = `
s1|今日挑选||grid|daily|first
s2|通勤路上||tracks|plain|list l1
s3|继续听||continue|plain|all
s4|猜你爱听|换一批，总有一本对得上|batch|plain|all
s5|新来的朋友，先挑一本|会员专辑免费领|welfare|plain|all
s19|每日三本|编辑每天挑三本|batch|daily|散文 纪实 旅行
s6|飙升榜||grid|soaring|rising
s7|今晚别一个人听|灯可以不关|batch|plain|悬疑 奇幻
s8|做饭的时候|手上忙着，耳朵闲着|tags|tag|美食 生活 读书
s9|温迟的声音||author|plain|author 1004
s10|新上架||row|new|new
s11|听三分钟再决定|不合适就换下一段|trackBatch|plain|all
s12|把名著听完||pair|plain|名著 外国名著
s13|更新榜||grid|update|running
s14|睡前半小时||tracks|plain|list l2
s15|哄睡专用|先睡着的多半是大人|batch|plain|童话 儿童 亲子 助眠
s16|编辑的私心||single|plain|纪实 自然
s17|下雨天||chips|tag|list l6
s18|热听榜||ranks|hot|hot
`;

/** Lists that are not a section of any page. Only links lead to them. */
const LINKED = `
member|会员精选||grid|plain|member
weekly|本周精选||grid|plain|weekly
`;

const CHANNELS: Record<string, { title: string; sections: string }> = {
  novel: {
    title: '小说',
    sections: `
n1|正在追的人最多||grid|hot|悬疑 都市 武侠
n2|换个江湖||batch|plain|武侠 历史小说 年代
n3|甜一点||row|plain|言情
n4|未来来信||pair|plain|科幻
`,
  },
  podcast: {
    title: '播客',
    sections: `
b1|这周都在听||grid|hot|生活 美食 读书
b2|夜路同行||tracks|plain|list l5
b3|换一批耳朵||batch|plain|旅行 历史 心理 音乐 电影 纪实
b4|早餐电台||chips|tag|list l3
`,
  },
  classic: {
    title: '名著',
    sections: `
c1|从哪一本开始||grid|daily|名著
c2|漂洋过海来的||batch|plain|外国名著
c3|一天一首||row|plain|诗词 散文
`,
  },
};

function read(text: string): SectionFacts[] {
  return text
    .trim()
    .split('\n')
    .map((line) => {
      const [id, name, desc, kind, mood, source] = line.split('|');
      return { id, name, desc, kind: kind as SectionKind, mood: mood as SectionMood, source };
    });
}

export const isRanking = ({ mood }: SectionFacts) => ['soaring', 'new', 'hot', 'update'].includes(mood);

export const homeSections = () => read(HOME);

/** The rankings of all albums. */
export const homeRankings = () => homeSections().filter(isRanking);

/** Returns a page for one form of albums. The default is the first one. */
export function channel(id: string): { id: string; title: string; sections: SectionFacts[] } {
  const key = CHANNELS[id] ? id : 'novel';
  return { id: key, title: CHANNELS[key].title, sections: read(CHANNELS[key].sections) };
}

const channels = () => Object.keys(CHANNELS).map(channel);

export const allSections = () => [
  ...homeSections(),
  ...read(LINKED),
  ...channels().flatMap(({ sections }) => sections),
];
