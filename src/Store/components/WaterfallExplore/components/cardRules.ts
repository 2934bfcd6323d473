// Colours, texts and durations of single cards.

import { toText } from 'src/Core/utils/toText';

/** Direction of a gradient: from the top left to the bottom right corner. */
export const DIAGONAL = { start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };

const HOT = ['#FE8D18', '#FFC22B'];

const RANK_COLOURS = [
  { rankType: 'soaring', title: '飙升榜', colours: ['#FB493D', '#FC8767'] },
  { rankType: 'new', title: '新品榜', colours: ['#FF6A23', '#FFA259'] },
  { rankType: 'hot', title: '热听榜', colours: HOT },
  { rankType: 'update', title: '更新榜', colours: ['#8890FF', '#AE98FF'] },
];

export function rankColours(rankType: string | undefined, title: string | undefined): string[] {
  return RANK_COLOURS.find((row) => row.rankType === rankType || row.title === title)?.colours ?? HOT;
}

/** Removes bracketed parts and everything after a "|" from an album's name, unless nothing would be left. */
export function shortenedName(name: string | undefined, cardTitle: string): string {
  const whole = toText(name) || toText(cardTitle);
  const unbracketed = toText(name).replace(/[(（【][\s\S]*[)）】]/, '');
  const rest = unbracketed.trim() ? unbracketed : whole;
  const [beforeBar] = rest.split(rest.includes('|') ? '|' : '丨');
  return beforeBar.trim() || whole.trim();
}

/** Milliseconds of one cycle of an empty row. */
const EMPTY_ROW_DURATION = 1_000_000;

/** The two scrolling rows of the weekly collection, each with the milliseconds of one cycle. */
export function marqueeRows<Entry>(albums: readonly Entry[]) {
  const rowOf = (parity: number) => {
    const once = albums.filter((_, index) => index % 2 === parity);
    return [...once, ...once, ...once];
  };
  const [upper, lower] = [rowOf(1), rowOf(0)];
  return {
    upper: { albums: upper, duration: upper.length > 0 ? 36_000 * upper.length : EMPTY_ROW_DURATION },
    lower: {
      albums: lower,
      duration: lower.length > 0 ? 400 * (90 * lower.length - 45) : EMPTY_ROW_DURATION,
    },
  };
}
