// Books of the reading app that have no album. `rating` is per mille, or 0 for none. The first `linked`
// chapters can be opened in the reading app.

export interface BookFacts {
  id: string;
  title: string;
  author: string;
  format: 'txt' | 'epub';
  rating: number;
  /** Number of people who wait for the album. */
  waiting: number;
  intro: string;
  chapters: string[];
  linked?: number;
}

export const BOOKS: BookFacts[] = [
  {
    id: 'b1',
    title: '老残游记',
    author: '刘鹗',
    format: 'txt',
    rating: 872,
    waiting: 326,
    intro:
      '一个摇串铃的江湖郎中走过山东，看见清官比贪官更会杀人，也听见王小玉在明湖居唱了一段大鼓。他替人看病，顺手也替这个世道号了一次脉，方子开得很慢，字字都是哭声。',
    chapters: [
      '土不制水历年成患',
      '历山山下古帝遗踪',
      '金线东来寻黑虎',
      '宫保求贤爱才若渴',
      '烈妇有心殉节',
      '万家流血顶染猩红',
      '借箸代筹一县策',
      '桃花山月下遇虎',
      '一客吟诗负手面壁',
      '骊龙双珠光照琴瑟',
      '疫鼠传殃成害马',
      '寒风冻塞黄河水',
      '娓娓青灯女儿酸语',
      '大县若蛙半浮水面',
      '烈焰有声惊二翠',
      '六千金买得凌迟罪',
      '铁炮一声公堂解索',
      '白太守谈笑释奇冤',
      '齐东村重摇铁串铃',
      '浪子金银伐性斧',
    ],
  },
  {
    id: 'b2',
    title: '闲情偶寄',
    author: '李渔',
    format: 'epub',
    rating: 915,
    waiting: 48,
    intro: '怎么写戏，怎么开窗，怎么吃蟹，怎么睡一个好午觉。一个会过日子的人，把一辈子的讲究都写了下来。',
    chapters: ['词曲部', '演习部', '声容部', '居室部', '器玩部', '饮馔部', '种植部', '颐养部'],
  },
  {
    id: 'b3',
    title: '小窗幽记',
    author: '陈继儒',
    format: 'txt',
    rating: 0,
    waiting: 0,
    intro: '一句一条，随手翻开，随手放下。',
    chapters: ['醒', '情', '峭', '灵', '素', '景', '韵', '奇', '绮', '豪', '法', '倩'].map(
      (name) => `集${name}`,
    ),
  },
  {
    id: 'b4',
    title: '梦溪笔谈',
    author: '沈括',
    format: 'txt',
    rating: 786,
    waiting: 12,
    intro: '活字、石油、磁针的偏角。退休以后没人可以说话，他就对着笔砚，把见过的事一条一条记下来。',
    chapters: [
      '故事',
      '辩证',
      '乐律',
      '象数',
      '人事',
      '官政',
      '权智',
      '艺文',
      '书画',
      '技艺',
      '器用',
      '杂志',
    ],
    linked: 4,
  },
];
