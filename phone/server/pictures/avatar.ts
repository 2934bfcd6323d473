import { glyph } from '../glyphs';
import { hash } from '../random';
import { BINDINGS, bindingOf } from './bindings';
import { paint } from './cover';
import { CROPS, DRAWINGS, FIGURE, HAIR } from './drawings';

// In these three bindings the dark shade is too pale for hair.
const LIGHT = BINDINGS.slice(6, 9);

/** User ids whose face is drawn from another number. The newcomer's own gives the podcaster's face. */
const FACES: Record<number, number> = { 1201: 1202 };

/** Draws an avatar: a detail of a cover's drawing, the last character of the name, or a portrait. */
export function drawAvatar(vid: number, name: string): { viewBox: string; art: string } {
  const seed = String(FACES[vid] ?? vid);
  const h = hash(seed);
  const binding = bindingOf(seed);
  const kind = (h >>> 8) % 8;
  const background = `<path fill="${binding.background}" d="M-10 0H110V110H-10Z"/>`;
  if (kind < 3) {
    const [drawing, viewBox] = CROPS[(h >>> 16) % CROPS.length];
    return { viewBox, art: background + paint(DRAWINGS[drawing], binding) };
  }
  const viewBox = '0 0 100 100';
  const letter = kind < 5 && glyph([...name].at(-1) ?? '', 54, 23, 50 + 0.38 * 54);
  if (letter) {
    return { viewBox, art: `${background}<g fill="${binding.ink}">${letter}</g>` };
  }
  const hair = `<path fill="${LIGHT.includes(binding) ? '$i' : '$s'}" d="${HAIR[(h >>> 16) % HAIR.length]}"/>`;
  return { viewBox, art: background + paint(FIGURE + hair, binding) };
}
