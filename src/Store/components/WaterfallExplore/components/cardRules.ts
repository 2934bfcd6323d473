// Arithmetic and text rules of single cards.

import { toText } from 'src/Core/utils/toText';

/** Gradients run from the top left corner to the bottom right one. */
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

/** A name without its bracketed additions and without what follows a bar. No rule may leave it empty. */
export function shortenedName(name: string | undefined, cardTitle: string): string {
  const whole = toText(name) || toText(cardTitle);
  const unbracketed = toText(name).replace(/[(（【][\s\S]*[)）】]/, '');
  const rest = unbracketed.trim() ? unbracketed : whole;
  const [beforeBar] = rest.split(rest.includes('|') ? '|' : '丨');
  return beforeBar.trim() || whole.trim();
}

/** Milliseconds for one cycle of an empty row. */
const STILL = 1_000_000;

/** The two drifting rows of the weekly collection, each with the milliseconds of one cycle. */
export function driftingRows<Entry>(albums: readonly Entry[]) {
  const rowOf = (parity: number) => {
    const once = albums.filter((_, index) => index % 2 === parity);
    return [...once, ...once, ...once];
  };
  const [upper, lower] = [rowOf(1), rowOf(0)];
  return {
    upper: { albums: upper, duration: upper.length > 0 ? 36_000 * upper.length : STILL },
    lower: { albums: lower, duration: lower.length > 0 ? 400 * (90 * lower.length - 45) : STILL },
  };
}
