/** Topics: id | title | description | albums. */
const TOPICS = `
p1|下雨天，把窗开一条缝|雨声和故事是老朋友了。|a137 a36 a67 a66 a21 a148 a32
p2|末班车上的耳朵|到站之前，刚好讲完。|a1 a61 a35 a206 a100 a208
p3|不吓人，只是睡不着|关灯之前请想好。|a102 a45 a182 a116 a145 a185 a150
p4|把海放在枕边|潮水会替你把今天收走。|a193 a202 a169 a144 a167 a132 a120 a41
p5|一个人吃饭时听|声音坐在对面。|a200 a148 a156 a139 a82 a29 a196
p6|没有读完的名著，这次听完|不用愧疚，慢慢来。|a7 a160 a149 a14 a120 a16 a6
p7|抬头看看星星|城里看不见的，耳机里都有。|a174 a186 a216 a17 a89 a18
p8|爸爸妈妈先别睡|哄完孩子再哄自己。|a115 a97 a176 a113 a96 a98 a95
p9|旧时光修理铺|坏了的东西，先听听它怎么说。|a130 a103 a75 a68 a78 a69 a142
p10|写诗那天的天气|一天一首，不多。|a34 a110 a168 a108 a155 a135 a24
p11|给刚搬来的人|钥匙、邻居和第一顿饭。|a15 a158 a154 a164 a197 a233 a66
p12|四十岁的江湖|刀慢了，酒还热着。|a157 a36 a112 a25 a27 a72
`;

/** Track lists that play like a radio: id | name | description | tracks. */
const TRACK_LISTS = `
l1|通勤路上|一站一集，不多不少。|t174027 t169003 t1008 t35012 t70064 t188040 t170088 t186051 t71020 t26073
l2|睡前半小时|声音会越来越轻。|t76180 t137012 t193030 t58006 t115120 t155096 t138040 t60002
l3|周末早餐电台|煎蛋的时候听。|t121201 t196009 t200060 t164018 t78033 t222007 t156021
l4|洗碗专用|水声大，所以都挑了响亮的。|t6038 t27020 t3044 t157101 t192055 t99019
l5|夜路同行|不回头，往前走就好。|t182031 t61022 t185066 t45002 t219035 t208014
l6|下雨天循环|停了也可以继续听。|t67001 t36060 t66015 t159008 t85010 t168001
`;

export interface Collection {
  id: string;
  title: string;
  intro: string;
  /** Ids of albums, or of tracks. */
  members: string[];
}

/**
 * Without the trim, the line breaks at both ends of the template would become rows with no members
 * column, and splitting that missing column would throw.
 */
const read = (text: string): Collection[] =>
  text
    .trim()
    .split('\n')
    .map((line) => {
      const [id, title, intro, members] = line.split('|');
      // Ids must be separated by exactly one space: a double space would add an empty id, and an
      // empty column gives a list holding one empty string, not an empty list. Row l1 yields ten
      // ids, from `t174027` to `t26073`.
      return { id, title, intro, members: members.split(' ') };
    });

/**
 * Both readers parse their table again on each call, so a caller that changes its result does not
 * affect the next one.
 */
export const readTopics = () => read(TOPICS);
export const readTrackLists = () => read(TRACK_LISTS);
