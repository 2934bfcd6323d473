// Everything in the sample world that looks like chance comes from this hash of a name, so the same world grows again
// each time, record by record and in any order.

// With this salt a1, a9, a76 and their like have the covers that the first page is known by.
const SALT = 145596906;

/** A well-mixed 32-bit number for a text. */
export function hash(text: string, salt = SALT): number {
  let h = salt;
  for (let i = 0; i < text.length; i++) {
    h = Math.imul(h ^ text.charCodeAt(i), 0x01000193);
  }
  h = Math.imul(h ^ (h >>> 16), 0x85ebca6b);
  h = Math.imul(h ^ (h >>> 13), 0xc2b2ae35);
  return (h ^ (h >>> 16)) >>> 0;
}

export interface Dice {
  /** A number from 0 up to, not including, 1. */
  share(name: string): number;
  /** A whole number from `low` to `high`, both included. */
  whole(name: string, low: number, high: number): number;
  pick<T>(name: string, list: readonly T[]): T;
  chance(name: string, probability: number): boolean;
  /** `count` different members of the list, in a mixed order. */
  some<T>(name: string, list: readonly T[], count: number): T[];
}

export function dice(seed: number): Dice {
  const share = (name: string) => hash(`${seed}/${name}`) / 2 ** 32;
  const whole = (name: string, low: number, high: number) => low + Math.floor(share(name) * (high - low + 1));
  return {
    share,
    whole,
    pick: (name, list) => list[whole(name, 0, list.length - 1)],
    chance: (name, probability) => share(name) < probability,
    some: (name, list, count) =>
      list
        .map((value, index) => ({ value, order: hash(`${seed}/${name}/${index}`) }))
        .sort((a, b) => a.order - b.order)
        .slice(0, count)
        .map((entry) => entry.value),
  };
}
