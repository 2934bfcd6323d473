// The people, one a line: vid | name | marks | intro. Marks: "podcaster", "verified", "supporter" (pays podcasters),
// and "man" or "woman".

const LINES = `
1001|林小满|woman podcaster|小城长大，睡前说十分钟话。
1002|陈砚秋|man podcaster verified|声音演员。录过的书比读过的多，读过的比记得的多。
1011|贺知微|man podcaster verified|夜里工作的人，替别人读夜里的故事。
1012|温迟|woman podcaster verified|晚风电台主持人。说话很慢，请多包涵。
1013|严听松|man podcaster verified|评书世家出走的人，现在专讲怪谈。
1014|许半间|woman podcaster|书多屋小，欢迎来坐。
1015|唐星野|man podcaster verified|天文系逃兵，录音棚常客。
1016|阿尔斯楞|man podcaster|在火车上长大，在草原上录音。
1017|韩守岁|man podcaster|走了六年林区，录了四百盘磁带。
`;

export interface PersonFacts {
  vid: number;
  name: string;
  marks: string;
  intro: string;
}

export function readPeople(): PersonFacts[] {
  return LINES.trim()
    .split('\n')
    .map((line) => {
      const [vid, name, marks, intro] = line.split('|');
      return { vid: Number(vid), name, marks, intro };
    });
}
