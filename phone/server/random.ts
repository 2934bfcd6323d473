// Random values for the sample world. They are hashes of names, so the same world is created each time, in
// whatever order its records are read.

// Chosen so that a1, a9, a76 and others on the first page have their known covers.
const SALT = 145596906;

// In unit tests, each access to a global object is slow, and a world needs millions of hashes.
const { imul } = Math;

/** Returns a 32-bit hash of a text. */
export function hash(text: string, salt = SALT): number {
  let h = salt;
  for (let i = 0; i < text.length; i++) {
    h = imul(h ^ text.charCodeAt(i), 0x01000193);
  }
  h = imul(h ^ (h >>> 16), 0x85ebca6b);
  h = imul(h ^ (h >>> 13), 0xc2b2ae35);
  return (h ^ (h >>> 16)) >>> 0;
}

export interface Dice {
  /** Returns a number from 0 up to, but not including, 1. */
  share(name: string): number;
  /** Returns an integer from `low` to `high`, both included. */
  whole(name: string, low: number, high: number): number;
  pick<T>(name: string, list: readonly T[]): T;
  chance(name: string, probability: number): boolean;
  /** Returns `count` different members of the list in a random order. */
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
