// The app's colours. Each row is one colour in both themes, and is used by its name:
// `BaseColorsFunc(Colour.title)`. To add a colour, add a row with an unused index.

import type { Theme } from 'src/Common/styleSheet';

type Rgb = `rgb(${number}, ${number}, ${number})`;

const palette = {
  /** Main text, names, the active tab. With an alpha, faint fills and lines. */
  text: { index: 0, white: 'rgb(29, 25, 21)', dark: 'rgb(241, 236, 230)' },
  /** Titles on the pages of an application form. */
  formTitle: { index: 1, white: 'rgb(37, 33, 29)', dark: 'rgb(234, 229, 223)' },
  /** Titles of sections, in serif. */
  sectionTitle: { index: 2, white: 'rgb(42, 38, 33)', dark: 'rgb(231, 226, 220)' },
  /** Titles of rows, cards and sheets, running text, icons in bars. */
  title: { index: 3, white: 'rgb(46, 41, 37)', dark: 'rgb(226, 221, 215)' },
  /** Large figures in headers, and the plain buttons beside them. */
  figure: { index: 4, white: 'rgb(58, 52, 47)', dark: 'rgb(218, 213, 207)' },
  /** Labels of chips and plain buttons, names in lists. */
  label: { index: 5, white: 'rgb(66, 60, 54)', dark: 'rgb(210, 205, 199)' },
  /** Author lines, the text of follow buttons, links to more. */
  author: { index: 6, white: 'rgb(78, 72, 66)', dark: 'rgb(197, 192, 186)' },
  /** Names and ratings over reviews, the inactive tabs. */
  reviewer: { index: 7, white: 'rgb(86, 80, 74)', dark: 'rgb(189, 184, 178)' },
  /** Introductions and other small second lines. */
  description: { index: 8, white: 'rgb(100, 94, 87)', dark: 'rgb(172, 167, 161)' },
  /** Subtitles, counts, icons that are not selected. */
  subtitle: { index: 9, white: 'rgb(103, 96, 90)', dark: 'rgb(167, 162, 156)' },
  /** Faint text: hints, footnotes, times. */
  hint: { index: 10, white: 'rgb(128, 121, 114)', dark: 'rgb(137, 133, 127)' },
  /** Small arrows after a text, the magnifier. */
  arrow: { index: 11, white: 'rgb(137, 129, 123)', dark: 'rgb(126, 121, 116)' },
  /** Unchecked boxes, the divider between two texts. */
  unchecked: { index: 12, white: 'rgb(178, 171, 164)', dark: 'rgb(86, 82, 77)' },
  /** Background of a topic's icon. */
  topicIcon: { index: 14, white: 'rgb(229, 222, 216)', dark: 'rgb(55, 51, 48)' },
  /** Text on a coloured background: white in both themes. */
  textOnColour: { index: 15, white: 'rgb(255, 255, 255)', dark: 'rgb(255, 255, 255)' },
  /** Background of a block inside a dialog. */
  dialogBlock: { index: 16, white: 'rgb(246, 243, 239)', dark: 'rgb(44, 41, 39)' },
  /** Red: new, liked and selected items, and the main button. */
  accent: { index: 17, white: 'rgb(198, 27, 59)', dark: 'rgb(247, 75, 92)' },
  /** An accent that no screen uses yet. */
  amber: { index: 18, white: 'rgb(153, 85, 21)', dark: 'rgb(227, 167, 94)' },
  /** An accent that no screen uses yet. */
  green: { index: 19, white: 'rgb(48, 114, 82)', dark: 'rgb(128, 194, 159)' },
  /** Links inside a text. */
  link: { index: 20, white: 'rgb(82, 101, 135)', dark: 'rgb(147, 168, 206)' },
  /** Background of pages and sheets. */
  page: { index: 100, white: 'rgb(247, 244, 239)', dark: 'rgb(20, 19, 17)' },
  /** Background of cards. */
  card: { index: 101, white: 'rgb(255, 255, 255)', dark: 'rgb(33, 31, 29)' },
  /** Background of chips and tags. */
  chip: { index: 102, white: 'rgb(235, 231, 225)', dark: 'rgb(47, 44, 41)' },
  /** Background of search bars and tab headers, and of the lists that continue them. */
  bar: { index: 103, white: 'rgb(252, 250, 247)', dark: 'rgb(26, 24, 23)' },
  /** Background of a row while it is pressed. */
  pressedRow: { index: 104, white: 'rgb(242, 238, 233)', dark: 'rgb(40, 37, 35)' },
  /** Line between rows, or between the parts of a card. */
  separator: { index: 106, white: 'rgb(232, 228, 223)', dark: 'rgb(50, 47, 44)' },
  /** Line at the edge of a bar. */
  barLine: { index: 109, white: 'rgb(224, 220, 214)', dark: 'rgb(55, 51, 48)' },
  /** Shown until an image has loaded. */
  imagePlaceholder: { index: 110, white: 'rgb(233, 228, 223)', dark: 'rgb(44, 41, 38)' },
  /** Background of a secondary button. */
  neutralButton: { index: 111, white: 'rgb(240, 236, 231)', dark: 'rgb(47, 44, 42)' },
  /** Title on a card in the colours of the other theme. Pass that theme to `themeColors`. */
  invertedTitle: { index: 150, white: 'rgb(29, 24, 20)', dark: 'rgb(241, 236, 230)' },
  /** Subtitle on such a card. */
  invertedSubtitle: { index: 157, white: 'rgb(103, 97, 91)', dark: 'rgb(167, 162, 156)' },
} satisfies Record<string, { index: number } & Record<Theme, Rgb>>;

declare const fromPalette: unique symbol;

/** The index of a colour, taken from the table `Colour`. A plain number does not compile. */
export type Colour = number & { readonly [fromPalette]: true };

export const Colour = Object.fromEntries(
  Object.entries(palette).map(([name, { index }]) => [name, index]),
) as { readonly [Name in keyof typeof palette]: Colour };

/** Returns a theme's colours by index. Unused indexes are white. */
export function colorsOf(theme: Theme): readonly string[] {
  const rows = Object.values(palette);
  const length = Math.max(...rows.map(({ index }) => index)) + 1;
  const colors = new Array<string>(length).fill('rgb(255, 255, 255)');
  for (const row of rows) {
    colors[row.index] = row[theme];
  }
  return colors;
}
