// Converts a row of the table to an SVG: an icon from @phosphor-icons/core, or a drawing from here.

import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { feedDrawings } from './feedDrawings.mjs';

const require = createRequire(import.meta.url);

/** Line width of each weight on the icons' grid of 256 units. */
const WEIGHTS = { thin: 8, light: 12, regular: 16, bold: 24 };
/** Approximate line width in points, at every size. */
const LINE = 1.6;

/** Centre of each arrow's stroke. The stroke is 160 units long and fills 70 % of its side of the box. */
const ARROWS = {
  'caret-left': { x: 120, y: 128, upright: true },
  'caret-right': { x: 136, y: 128, upright: true },
  'caret-up': { x: 128, y: 120, upright: false },
  'caret-down': { x: 128, y: 136, upright: false },
};

function weightFor(pointsPerUnit) {
  const distance = (weight) => Math.abs(WEIGHTS[weight] * pointsPerUnit - LINE);
  return Object.keys(WEIGHTS).reduce((best, weight) => (distance(weight) < distance(best) ? weight : best));
}

function readIcon(name, weight) {
  const file = weight === 'regular' ? name : `${name}-${weight}`;
  const svg = readFileSync(require.resolve(`@phosphor-icons/core/assets/${weight}/${file}.svg`), 'utf8');
  return svg.slice(svg.indexOf('>') + 1, svg.lastIndexOf('<')).replaceAll('opacity="0.2"', 'opacity="0.28"');
}

/** An icon of the set inside a box. Without a `style` ("fill", "duotone"), its lines fit the size. */
function icon({ icon: name, size: [width, height], style, zoom = 1, shift = [0, 0] }) {
  const arrow = ARROWS[name];
  const scale = arrow
    ? (0.7 * (arrow.upright ? height : width)) / 160
    : (zoom * Math.min(width, height)) / 256;
  const { x, y } = arrow ?? { x: 128, y: 128 };
  const left = width / 2 - x * scale + shift[0];
  const top = height / 2 - y * scale + shift[1];
  return `<g transform="translate(${left} ${top}) scale(${scale})">${readIcon(name, style ?? weightFor(scale))}</g>`;
}

function text(content, { x, y, size, font, weight = 400, more = '' }) {
  return `<text x="${x}" y="${y}" font-family="${font}" font-size="${size}" font-weight="${weight}" text-anchor="middle" ${more}>${content}</text>`;
}

const drawings = {
  ...feedDrawings,

  /**
   * The player's skip buttons: a round arrow with the number of seconds, which is `SKIP` in
   * `useTransport.ts`.
   */
  jump: ({ arrow, size }) =>
    icon({ icon: arrow, size }) + text('15', { x: 14, y: 17.3, size: 8.5, font: 'DIN-Bold' }),

  dial: () =>
    '<path d="M4.04 21.63A10.6 10.6 0 1 1 23.96 21.63" fill="none" stroke="currentColor" stroke-width="1.7" stroke-linecap="round"/>',

  needle: () => '<path d="M2 0.85V9.15" stroke="currentColor" stroke-width="1.7" stroke-linecap="round"/>',

  person: ({ size: [side] }) =>
    `<g transform="scale(${side / 100})"><path d="M0 0H100V100H0Z" fill="#E4DDD3"/><circle cx="50" cy="40" r="17" fill="#B9AEA1"/><path d="M16 100C16 76 31 65 50 65S84 76 84 100Z" fill="#B9AEA1"/></g>`,

  /** An icon on a pale disc of its own colour. */
  disc: ({ icon: name, size }) =>
    `<circle cx="${size[0] / 2}" cy="${size[0] / 2}" r="${size[0] / 2}" opacity="0.16"/>` +
    icon({ icon: name, size, style: 'duotone', zoom: 0.6 }),

  /** A white icon on a rounded square. */
  appIcon: ({ icon: name, size }) =>
    `<rect width="${size[0]}" height="${size[0]}" rx="${size[0] / 4}"/>` +
    `<g fill="#fff">${icon({ icon: name, size, style: 'fill', zoom: 0.68 })}</g>`,

  /** For the corner of a thumbnail. The space around it belongs to its touch area. */
  remove: () =>
    '<circle cx="14" cy="14" r="7.5" stroke="#fff"/>' +
    '<path d="M11.4 11.4l5.2 5.2M16.6 11.4l-5.2 5.2" stroke="#fff" stroke-width="1.4" stroke-linecap="round"/>',

  /** Faint sound waves that spread from the right edge. Texts above them stay readable. */
  ripples: () => [36, 62, 88, 114].map((r) => `<circle cx="236" cy="116" r="${r}" opacity="0.03"/>`).join(''),

  /** Two characters in a frame, shown behind a person's name. */
  stamp: ({ words, size: [width, height] }) =>
    `<rect x="0.25" y="0.25" width="${width - 0.5}" height="${height - 0.5}" rx="2.75" fill="none" stroke="currentColor" stroke-width="0.5"/>` +
    text(words, { x: width / 2, y: height / 2 + 2.95, size: 8, font: 'PingFang SC', weight: 700 }),

  /** A rating label of a book. The two best ratings have a solid background, the others a pale one. */
  praise: ({ words, solid, size: [width, height] }) =>
    `<rect width="${width}" height="${height}" rx="4" fill="currentColor" opacity="${solid ? 1 : 0.14}"/>` +
    text(words, {
      x: width / 2,
      y: height / 2 + 4,
      size: 11,
      font: 'PingFang SC',
      weight: 700,
      more: solid ? 'fill="#fff"' : '',
    }),

  /** The handle of a long list's scroll bar. */
  thumb: ({ size: [width, height] }) =>
    `<rect width="${width}" height="${height}" rx="${width / 2}"/>` +
    `<path d="M5 ${height / 2 - 4}l3 -3l3 3M5 ${height / 2 + 4}l3 3l3 -3" fill="none" stroke="#fff" stroke-width="1.6" stroke-linecap="round" stroke-linejoin="round"/>`,

  /** The tip of a speech bubble. */
  bubbleTail: ({ side }) =>
    `<path d="M6 0L0.8 4.2Q0 5 0.8 5.8L6 10Z"${side === 'right' ? ' transform="matrix(-1 0 0 1 6 0)"' : ''}/>`,

  dot: ({ size: [side] }) => `<circle cx="${side / 2}" cy="${side / 2}" r="${side / 2}"/>`,

  ring: () => '<circle cx="4" cy="4" r="3.25" fill="none" stroke="currentColor" stroke-width="1.5"/>',

  tick: () =>
    '<path d="M1 4.8L4.4 8L11 1" fill="none" stroke="currentColor" stroke-width="1.7" stroke-linecap="round" stroke-linejoin="round"/>',

  /** For the gradient background of a member's time wallet. */
  memberCard: () =>
    '<rect x="0.5" y="0.5" width="199" height="89" rx="12" fill-opacity="0.16" stroke="currentColor" stroke-opacity="0.5"/>' +
    `<g transform="translate(20 21)">${icon({ icon: 'crown-simple', size: [48, 48], style: 'duotone' })}</g>` +
    text('畅听会员', { x: 127, y: 44, size: 23, font: 'SourceHanSerifCN-Bold' }) +
    text('想听多久就听多久', { x: 127, y: 64, size: 11, font: 'PingFang SC', more: 'opacity="0.85"' }),

  /** The default background of a profile. */
  hills: () =>
    '<path d="M0 0H200V150H0Z" fill="#8A735B"/><circle cx="150" cy="44" r="13" fill="#D7885A"/>' +
    '<path d="M0 62C30 46 62 50 96 62S164 70 200 52V150H0Z" fill="#735C48"/>' +
    '<path d="M0 86C40 72 74 90 110 84S170 72 200 80V150H0Z" fill="#5E4837"/>' +
    '<path d="M0 116C44 104 84 122 128 112S180 106 200 110V150H0Z" fill="#3E2C20"/>',

  /**
   * Background of a tile with white text: a gradient from `color` to `shade`, with the grooves of a record.
   */
  tileBackground: ({ color, shade, size: [width, height] }) =>
    `<linearGradient id="g${color.slice(1)}" x2="1" y2="1"><stop stop-color="${color}"/><stop offset="1" stop-color="${shade}"/></linearGradient>` +
    `<rect width="${width}" height="${height}" fill="url(#g${color.slice(1)})"/>` +
    '<g fill="none" stroke="#fff" stroke-width="9" opacity="0.06">' +
    [44, 64, 84].map((r) => `<circle cx="${width - 20}" cy="${height - 8}" r="${r}"/>`).join('') +
    '</g>',

  /** A seal that is partly hidden by the lower edge of a header. */
  rosette: ({ words }) =>
    `<g opacity="0.5">${icon({ icon: 'seal', size: [128, 128], style: 'fill', zoom: 1.04 }).replace('<g ', '<g opacity="0.36" ')}` +
    '<circle cx="64" cy="64" r="42" fill="none" stroke="currentColor" stroke-width="1.5"/></g>' +
    text(words, { x: 64, y: 74, size: 28, font: 'SourceHanSerifCN-Bold' }),

  /** The back of a card, with a free album on its other side. */
  giftCard: ({ color, shade, size: [side] }) =>
    `<linearGradient id="g${color.slice(1)}" x2="1" y2="1"><stop stop-color="${color}"/><stop offset="1" stop-color="${shade}"/></linearGradient>` +
    `<rect width="${side}" height="${side}" rx="6" fill="url(#g${color.slice(1)})"/>` +
    `<rect x="6" y="6" width="${side - 12}" height="${side - 12}" rx="3" fill="none" stroke="#F8EFE0" opacity="0.45"/>` +
    `<g color="#F8EFE0" fill="#F8EFE0">${icon({ icon: 'gift', size: [side, side], style: 'duotone', zoom: 0.46 })}</g>`,

  /** A label for the upper right corner of a cover. */
  cornerTag: ({ words, size: [width, height] }) =>
    `<path d="M0 0H${width - 4}a4 4 0 0 1 4 4V${height}H6a6 6 0 0 1-6-6Z"/>` +
    text(words, { x: width / 2, y: 12.6, size: 10, font: 'PingFang SC', weight: 700, more: 'fill="#fff"' }),

  /** An icon on a pale rectangle of its own colour. */
  plate: ({ icon: name, size: [width, height] }) =>
    `<rect width="${width}" height="${height}" fill="currentColor" opacity="0.14"/>` +
    icon({ icon: name, size: [width, height], style: 'duotone', zoom: 0.72 }),

  /** The back of a cover that shows a listener's milestone: a figure with its unit, or a text. */
  milestone: ({ above, figure, words, unit }) => {
    const record =
      '<circle cx="175.5" cy="105" r="104" opacity="0.06"/>' +
      '<g fill="none" stroke="currentColor" stroke-width="1.5" opacity="0.07">' +
      [92, 80, 68, 56].map((r) => `<circle cx="175.5" cy="105" r="${r}"/>`).join('') +
      '</g>';
    const unitStyle =
      unit === '%'
        ? 'font-family="DIN-Medium" font-size="40"'
        : 'font-family="SourceHanSerifCN-Bold" font-size="26"';
    const line = figure
      ? `<text x="175.5" y="146" text-anchor="middle"><tspan font-family="DIN-Medium" font-size="92">${figure}</tspan><tspan ${unitStyle} dx="6">${unit}</tspan></text>`
      : text(words, { x: 175.5, y: 136, size: 48, font: 'SourceHanSerifCN-Bold' });
    return (
      record +
      text(above, {
        x: 175.5,
        y: 54,
        size: 18,
        font: 'SourceHanSerifCN-Medium',
        more: 'letter-spacing="4" dx="2"',
      }) +
      line
    );
  },
};

export function svgOf(row, color) {
  const [width, height] = row.size;
  const inside = row.drawing ? drawings[row.drawing](row) : icon(row);
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}" fill="currentColor" color="${color}">${inside}</svg>`;
}
