// The albums, one a line: id | words on the cover | name | author of the book | vid of the reader or podcaster | theme |
// form | rhythm | tracks | marks | intro. An id decides how its cover is drawn, so ids are given to titles they suit.
//
// form: book, novel, radio or podcast. rhythm: done, open, daily, weekly, biweekly, monthly.
// marks: "member" (members only), "trial" (members, free to try), "ai" (read by a machine), "off" (taken down).

const LINES = `
a1|夜行车|夜行车：一个人的末班地铁|宋临川|1011|都市|novel|weekly|64||末班地铁只剩他一个乘客，广播却在报一个早已拆掉的站名。每晚一集，陪你坐到终点站再走回家。
a9|半间书房|半间书房||1014|读书|podcast|weekly|86||一间屋子隔成两半，一半睡觉，一半放书。每周读完一本，只聊那些折了角的地方。
a76|晚风电台|晚风电台 · 睡前慢慢听||1012|助眠|radio|daily|212||不赶时间的声音。一段散文，一点雨声，几句不必回答的话，听到哪里睡着都可以。
a8|北方|北方以北：守林人口述||1017|纪实|podcast|done|24||零下四十度的林区，最后一批守林人说起山火、熊和冻住的马灯。全部在木屋里录下，没有配乐。
a102|古寺钟声|古寺钟声|顾远山|1013|悬疑|novel|done|96|trial|山寺的钟每夜多敲一下。新来的抄经人数了七天，发现多出来的那一声，总在有人下山之后。
a35|慢火车|慢火车穿过草原||1016|旅行|podcast|biweekly|38||绿皮车时速四十公里，窗外走得比故事还慢。和同车厢的陌生人聊一路，到站各自下车。
a174|星图之外|星图之外|程雁飞|1015|科幻|novel|weekly|72|member|深空监听站收到一段旋律，来自一颗三百年前就熄灭的恒星。值夜的人决定给它回一首歌。
a169|雾港来信|雾港来信|沈听澜|1002|悬疑|novel|daily|128||海雾封港的第七天，灯塔管理员收到一封没有寄信人的信。信里写着三十年前那条渡船的名字，和一段只有他听过的口琴声。
`;

export type Form = 'book' | 'novel' | 'radio' | 'podcast';
export type Rhythm = 'done' | 'open' | 'daily' | 'weekly' | 'biweekly' | 'monthly';

export interface AlbumFacts {
  id: string;
  cover: string;
  name: string;
  author: string;
  reader: number;
  theme: string;
  form: Form;
  rhythm: Rhythm;
  tracks: number;
  marks: string;
  intro: string;
  /** How often it was listened to, where that is told. */
  listens?: number;
}

export function readAlbums(): AlbumFacts[] {
  return LINES.trim()
    .split('\n')
    .map((line) => {
      const [id, cover, name, author, reader, theme, form, rhythm, tracks, marks, intro] = line.split('|');
      return {
        id,
        cover,
        name,
        author,
        reader: Number(reader),
        theme,
        form: form as Form,
        rhythm: rhythm as Rhythm,
        tracks: Number(tracks),
        marks,
        intro,
      };
    });
}
