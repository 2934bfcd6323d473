// The people, one per line: vid | name | marks | intro. Marks: "podcaster", "verified", "friend" (mutual
// follow with 林小满, the owner of the phone), "new" (joined today, so nothing has happened yet), and "man" or
// "woman".

const LINES = `
1001|林小满|woman podcaster|在小城长大，睡前说十分钟话。
1002|陈砚秋|woman podcaster verified|声音演员。录过的书比读过的多，读过的比记得的多。
1003|老秦说书|man podcaster verified|醒木一响，先喝口茶。
1004|温迟|woman podcaster verified friend|晚风电台主持人。说话很慢，请多包涵。
1005|何以南|man podcaster|唱片店打烊以后的老板。
1006|许半间|woman podcaster|书多屋小，欢迎来坐。
1007|江照|man podcaster|中学历史老师，下课以后继续讲。
1008|马不停|man podcaster|骑车去过二十一个省，修过四十次胎。
1009|灶台边的罗姐|woman podcaster|菜不贵，话不少。
1010|第七街区|man|
1011|云声|podcaster|机器朗读，日夜不歇。
1012|宋一粟|woman podcaster|一首诗念三遍，第三遍才算数。
1013|阿木|man podcaster|做木工，手忙耳朵闲。
1014|闻笛|woman podcaster|带着录音机去有鸟的地方。
1015|林溪|woman friend|
1016|严听松|man podcaster verified|专讲怪谈，自己很怕黑。
1017|赵青禾|woman|农学院在读，田里信号不好。
1018|三月的雨|woman friend|
1019|方糖老师|woman podcaster verified|给小朋友讲故事的第十一年。
1020|耳朵借我|woman|
1021|程渡|man podcaster|开过三家店，关过两家，都可以聊。
1022|孙望北|man podcaster|考研第二年，靠一个学习频道活着。
1023|吴东隅|man|失之东隅，收之耳机。
1025|韩守岁|man podcaster|走了六年林区，录了四百盘磁带。
1026|苏禾|woman|
1027|谢晚晴|woman|
1028|梁溪|woman podcaster|心理咨询师。节目不能代替咨询，但可以陪你走到门口。
1029|蒋以宁|woman friend|
1030|贺知微|man podcaster verified|夜里工作，替别人读夜里的故事。
1031|老李的收音机|man|从前守着收音机，现在守着手机。
1032|江南旧雨|man podcaster|
1033|郑在听|man|名字是真的。
1034|豆浆不加糖|woman friend|早上六点四十，豆浆，耳机，出门。
1035|余味|man podcaster|厨师，休息日不做饭。
1036|白露未晞|woman|
1039|老张爱听书|man|退休第三年，听完了两百一十本。
1040|南乔|woman podcaster verified|写甜的，读苦的。
1041|阿尔斯楞|man podcaster|在火车上长大，在草原上录音。
1042|黎雾|man podcaster|电影院最后一排的人。
1043|唐星野|man podcaster verified|天文系逃兵，录音棚常客。
1044|胖虎他妈|woman|胖虎是猫。
1045|一只路过的猫|podcaster|喵。
1049|鹿鸣剧社|podcaster verified|一群下了班还不肯回家的配音演员。
1050|顾青黛|woman podcaster verified|读旧书，画旧衣裳。
1051|木头人不说话|man|
1053|晚睡的白鹿|woman|睡不着的时候就来这里坐坐。
1056|石头爸爸|man podcaster|两个孩子的爸爸，三点以后没有自己的时间。
1058|通勤两小时|man|单程五十八分钟，刚好两集。
1059|岸上书声|podcaster verified|有声书出版。请读者替我们挑错字。
1060|北岛的鱼|man|
1061|卡车司机大刘|man podcaster|跑西北线。故事比路短，请多更新。
1062|夜班护士小林|woman podcaster friend|凌晨三点的走廊很安静。
1063|沈一舟|man|先听三集再说话。
1064|向南三公里|man|夜跑，雨天也跑。
1065|今天不加班|man friend|骗你的，加。
1067|何小鱼|woman friend|
1068|徐慢慢|woman friend|听书只听原速。
1069|巷口修表的|man podcaster|时间这东西，急不得。
1070|沿江散步|man podcaster|每天八千步，一步不多。
1072|半糖去冰|woman|把想听的都放进收藏，然后忘记。
1090|陆上行舟|man|
1100|青柠|woman|
1135|石榴树下|woman|院子里有棵石榴，今年结了十九个。
1144|周野|man friend|地铁十号线常驻听众。
1201|小陆刚到|new|
`;

/**
 * Shared by the parsed rows, the service account and the fans made in `fans.ts`, so a new required
 * field has to be filled in all three places.
 */
export interface PersonFacts {
  /**
   * Must stay below 100000 for a person in the table, because `authorOfFan` divides by that number
   * and takes a non-zero result as the author of a fan: 1002 gives 0 and so undefined, while
   * 100200001 gives 1002.
   */
  vid: number;
  name: string;
  intro: string;
  podcaster: boolean;
  verified: boolean;
  friend: boolean;
  isNew: boolean;
  /**
   * Undefined or left out where it is not told: row 1011 has neither mark, and the service account
   * and the fans do not set it.
   */
  sex?: 'man' | 'woman';
}

/** The app's own account. It sends messages to users, and is in no list of people. */
export const SERVICE_ACCOUNT: PersonFacts = {
  vid: 10000,
  name: 'Orvia 团队',
  intro: '有问题，随时告诉我们。',
  podcaster: false,
  verified: true,
  friend: false,
  isNew: false,
};

/**
 * Parses the table anew on each call and keeps the order of the rows, so changes to a returned
 * record are not kept. A repeated vid is not detected; both rows would be returned.
 */
export function readPeople(): PersonFacts[] {
  return LINES.trim()
    .split('\n')
    .map((line) => {
      // A row without an intro still needs its last bar: row 1010 ends in one and gets an empty
      // string, while without it `intro` would be undefined despite its type.
      const [vid, name, marks, intro] = line.split('|');
      // Compares whole words, since a substring test would find "man" inside "woman" and turn row
      // 1001 into a man.
      const has = (mark: string) => marks.split(' ').includes(mark);
      return {
        vid: Number(vid),
        name,
        intro,
        podcaster: has('podcaster'),
        verified: has('verified'),
        friend: has('friend'),
        isNew: has('new'),
        sex: has('man') ? 'man' : has('woman') ? 'woman' : undefined,
      };
    });
}
