/*
 * Titles a track with its number and a name, where a name fixed for that album and place wins over
 * one drawn from a shared pool.
 */
import { hash } from '../random';

/** Names that certain tracks must have, by album and place. */
const OWN: Record<string, Record<number, string>> = {
  a1: { 1: '二十三点五十八分', 2: '空车厢', 3: '报站的人', 4: '多出来的一站', 8: '末班地铁的广播员' },
  a169: { 1: '没有寄信人', 2: '封港第七天', 3: '码头上的口琴', 12: '渡船的名字' },
  a174: { 1: '静默频段', 27: '听见木星的那一晚' },
};

const POOL =
  '一把旧钥匙 灯还亮着 雨停之前 第三个座位 楼上的脚步声 不该有的回信 天亮以后 借来的外套 桥的另一头 没关的窗 最后一班渡轮 柜台上的怀表 认错了人 夜里十一点 空白的一页 没有尽头的走廊 她说起父亲 雪落下来 两张车票 门后的人'.split(
    ' ',
  );

export function trackName(albumId: string, index: number): string {
  // The step of 7 shares no factor with the pool's 20 names, so 20 places in a row draw different
  // ones.
  const name = OWN[albumId]?.[index] ?? POOL[(hash(albumId) + index * 7) % POOL.length];
  return `第 ${index} 集 ${name}`;
}
