// People who follow one well-known author and do nothing else in the world. There are thousands of them, so
// they are made from their vids. A vid consists of the author's vid and the fan's number.

import type { PersonFacts } from './people';

const PER_AUTHOR = 100_000;

const HABITS =
  '靠窗的 早起的 夜里的 路过的 南方的 楼上的 戴耳机的 爱喝茶的 慢半拍的 等车的 不加糖的 下雨天的'.split(' ');
const NAMES = '橘猫 小鱼 阿远 老周 麦子 山雀 木木 石头 阿宁 青团 土豆 米粒 阿布'.split(' ');

const fanVid = (author: number, number: number) => author * PER_AUTHOR + number;

/** Returns the vid of the author whom a fan follows. Undefined for everybody else. */
export const authorOfFan = (vid: number): number | undefined => Math.floor(vid / PER_AUTHOR) || undefined;

export function readFan(vid: number): PersonFacts | undefined {
  if (!authorOfFan(vid)) {
    return undefined;
  }
  const number = (vid % PER_AUTHOR) - 1;
  const again = Math.floor(number / (HABITS.length * NAMES.length));
  // The lengths of the two lists have no common factor, so each pair comes once before the first repetition.
  const name = HABITS[number % HABITS.length] + NAMES[number % NAMES.length] + (again || '');
  return { vid, name, intro: '', podcaster: false, verified: false, friend: false, isNew: false };
}

export const readFans = (author: number, count: number): PersonFacts[] =>
  Array.from({ length: count }, (_, i) => readFan(fanVid(author, i + 1)) ?? []).flat();
