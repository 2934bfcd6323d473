/**
 * Picks a greeting at random from a line about free time, a line that fits at any hour and up to
 * three for the current hour.
 */
const morning = ['每个早晨，都是一个愉快的邀请', '夜坐听风，昼眠听雨，晨起听书声', '一日之计在于晨间听书'];
const evening = ['万千声音，伴你同行', '用声音陪伴你，似暗空星火', '夜幕开启，听书陪伴'];
const night = ['温柔的夜晚，会有不眠天使唱着歌降临', '秋听风，冬听雪，深夜听内心', '天地安静，万籁且倾听'];

function linesForHour(hour: number): string[] {
  // Night spans midnight, hence "or": both 23 and 3 belong to it.
  if (hour >= 21 || hour < 4) {
    return night;
  }
  if (hour >= 18) {
    return evening;
  }
  return hour >= 6 && hour < 10 ? morning : [];
}

function freeTimeLine(isMember: boolean, shortFreeTime: boolean): string {
  if (isMember) {
    return '会员专享无限收听时长';
  }
  return shortFreeTime ? '每日赠送10分钟免费收听时长' : '每日赠送90分钟免费收听时长';
}

/** Returns a random greeting that fits the membership and the time of day. */
export function elegantSentence(
  isMember: boolean,
  shortFreeTime: boolean,
  now = new Date(),
  random = Math.random(),
): string {
  const lines = [
    freeTimeLine(isMember, shortFreeTime),
    '世界很美，而你正好有空',
    ...linesForHour(now.getHours()),
  ];
  // Needs a number from 0 to below 1: 0.99 × 5 gives index 4, the last, while 1 would give
  // undefined.
  return lines[Math.floor(random * lines.length)];
}

export default elegantSentence;
