import { glyph } from '../glyphs';
import { hash } from '../random';
import { type Binding, bindingOf } from './bindings';
import { DRAWINGS, type Drawing } from './drawings';

/** Replaces the placeholders in a drawing with the binding's colours. */
export function paint(drawing: string, binding: Binding): string {
  const colours: Record<string, string> = {
    g: binding.background,
    s: binding.shade,
    m: binding.mist,
    l: binding.light,
    a: binding.accent,
    i: binding.ink,
  };
  return drawing.replace(/\$(\w)/g, (_, key) => colours[key]);
}

const NAMES = Object.keys(DRAWINGS) as Drawing[];

/** Layout of a cover, which depends on the album's id. */
export function layoutOf(albumId: string) {
  const h = hash(albumId);
  return {
    drawing: NAMES[(h >>> 8) % NAMES.length],
    titleLeft: ((h >>> 17) & 1) === 1,
    slip: (h >>> 20) % 3 === 0,
  };
}

const SIZES = [23, 23, 23, 19.5, 17];

/** The title runs down one side. A long one has two columns, which are read from right to left. */
function title(words: string, binding: Binding, left: boolean, wantsSlip: boolean): string {
  const characters = [...words];
  const two = characters.length > 4;
  const slip = two || (wantsSlip && characters.length > 2);
  const size = two ? 15 : SIZES[characters.length];
  const step = 1.06 * size;
  const rows = two ? Math.ceil(characters.length / 2) : characters.length;
  const baseline = 9 + 0.88 * size + (slip ? 4 : 0);
  const width = slip ? (two ? step : 0) + 1.4 * size : size;
  const start = left ? (slip ? 9 : 8) : 94 - width;
  const right = start + width - (slip ? 0.2 * size : 0) - size;
  const letters = characters
    .map((character, i) =>
      glyph(character, size, right - Math.floor(i / rows) * step, baseline + (i % rows) * step),
    )
    .join('');
  if (!slip) {
    return `<g fill="${binding.ink}">${letters}</g>`;
  }
  const ink = binding.ink === binding.light ? binding.shade : binding.ink;
  const paper = `<path fill="${binding.light}" d="M${start} ${baseline - 1.12 * size}h${width}v${rows * step + size / 2}h${-width}Z"/>`;
  return `${paper}<g fill="${ink}">${letters}</g>`;
}

const SPINE = '<path d="M0 0H3V100H0Z" opacity=".12"/><path fill="#fff" d="M3 0H3.6V100H3Z" opacity=".16"/>';

/** Draws a cover: a cloth-bound book with a paper-cut picture, a vertical title and a spine. */
export function drawCover(albumId: string, words: string): string {
  const binding = bindingOf(albumId);
  const { drawing, titleLeft, slip } = layoutOf(albumId);
  const art = paint(DRAWINGS[drawing], binding);
  return `<path fill="${binding.background}" d="M0 0H100V100H0Z"/>${
    titleLeft ? `<g transform="matrix(-1 0 0 1 100 0)">${art}</g>` : art
  }${title(words, binding, titleLeft, slip)}${SPINE}`;
}
