// Pictures for the benefit cards of the explore feed, in the paper-cut style of the covers.

const PAPER = '#F8EFE0';
const GOLD = '#E3B268';
const RUST = '#BC442C';
const INDIGO = '#293F67';

/**
 * `x` is the middle of the text and `y` its baseline.
 */
const words = (content, x, y, size, more = '', font = 'SourceHanSerifCN-Heavy') =>
  `<text x="${x}" y="${y}" font-family="${font}" font-size="${size}" text-anchor="middle" ${more}>${content}</text>`;

/** A playing card of 52 x 72, rotated around its centre. */
const card = (x, y, turn, scale, ground, face) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale})"><rect x="-26" y="-36" width="52" height="72" rx="6" fill="${ground}"/>${face}</g>`;

const back = (ink) =>
  `<rect x="-21" y="-31" width="42" height="62" rx="3" fill="none" stroke="${ink}" stroke-width="1"/>` +
  words('?', 0, 10, 28, `fill="${ink}"`, 'DIN-Bold');

/**
 * Drawn from back to front around the card's centre. Both hills end in the card's own corner
 * radius of 6, so they do not stick out at its lower corners.
 */
const landscape =
  `<circle cx="-6" cy="-10" r="11" fill="${GOLD}"/>` +
  `<path d="M-26 8C-14 -1 -2 2 8 6S20 8 26 4V30A6 6 0 0 1 20 36H-20A6 6 0 0 1 -26 30Z" fill="#DB7648"/>` +
  `<path d="M-26 21C-12 15 0 24 12 19S22 17 26 18V30A6 6 0 0 1 20 36H-20A6 6 0 0 1 -26 30Z" fill="#82251A"/>`;

/**
 * A star with four points at distance `r` from its centre. Each curve has the centre as its
 * control point, which bends the sides inwards.
 */
const spark = (x, y, r) =>
  `<path d="M${x} ${y - r}Q${x} ${y} ${x + r} ${y}Q${x} ${y} ${x} ${y + r}Q${x} ${y} ${x - r} ${y}Q${x} ${y} ${x} ${y - r}Z" fill="${PAPER}"/>`;

export const feedDrawings = {
  fanOfCards: () =>
    card(42, 54, -16, 0.9, GOLD, back('#82251A')) +
    card(108, 54, 16, 0.9, GOLD, back('#82251A')) +
    card(75, 47, 0, 1.1, PAPER, landscape) +
    spark(22, 14, 5) +
    spark(127, 12, 4),

  flippedCard: () =>
    card(56, 92, -13, 1.25, '#48648E', back('#C4D2E8')) +
    card(103, 94, 9, 1.45, PAPER, landscape) +
    spark(28, 38, 6) +
    spark(145, 34, 4),

  lettering: ({ words: content, size: [width, height] }) => words(content, width / 2, height - 4, 19.5),

  turntable: () => {
    // `turn` counts full turns clockwise from the top: 0 gives the point above the centre, 0.25
    // the one to its right.
    const at = (turn, r) =>
      `${58 + r * Math.sin(turn * Math.PI * 2)} ${58 - r * Math.cos(turn * Math.PI * 2)}`;
    // Half an eighth is added so that the pointer at the top meets the middle of a slice and not a
    // border. The last slice runs from 7.5 / 8 to 8.5 / 8 of a turn, across the top.
    const eighths = [0, 1, 2, 3, 4, 5, 6, 7].map((eighth) => (eighth + 0.5) / 8);
    const slices = eighths.map(
      (turn, i) =>
        `<path d="M58 58L${at(turn, 48)}A48 48 0 0 1 ${at(turn + 1 / 8, 48)}Z" fill="${i % 2 ? PAPER : GOLD}"/>`,
    );
    const lamps = eighths.map(
      (turn) => `<circle r="2" transform="translate(${at(turn, 53)})" fill="${PAPER}"/>`,
    );
    return (
      `<circle cx="58" cy="58" r="58"/>${slices.join('')}${lamps.join('')}` +
      `<path d="M58 28L66 50H50Z" fill="${INDIGO}"/><circle cx="58" cy="58" r="15" fill="${INDIGO}"/>` +
      words('抽', 58, 63.5, 15, `fill="${PAPER}"`)
    );
  },

  // Letter spacing also follows the last character, which moves centred text left by half of it.
  // With a spacing of 2, a `dx` of 1 moves it back.
  offer: ({ above, words: content }) =>
    words(above, 72.5, 28, 13, 'opacity="0.75" letter-spacing="2" dx="1"', 'SourceHanSerifCN-Medium') +
    words(content, 72.5, 58, 23),

  memberSeal: () =>
    '<circle cx="45" cy="55" r="44" fill="none" stroke="currentColor" opacity="0.45"/><circle cx="45" cy="55" r="38"/>' +
    words('0', 37, 73, 52, 'fill="#2A2520"', 'DIN-Bold') +
    words('元', 62, 72, 16, 'fill="#2A2520"'),

  /** A ribbon across the upper right corner. */
  ribbon: () =>
    '<path d="M10 0H34L58 24V48Z"/>' +
    `<g transform="rotate(45 40 18)">${words('精选', 40, 22, 11, `fill="${RUST}"`)}</g>`,
};
