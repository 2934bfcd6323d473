/*
 * Chooses the colours of a gradient in three steps: the server's, those listed for the id, then
 * the general defaults.
 */
import type { TopEntrance } from 'src/Core/RecommendListSections/records';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

const DEFAULT_COLOURS = { light: ['#73BFD0', '#327FD3'], dark: ['#6598A3', '#255F9E'] };

const byId = new Map([
  ['novel', { light: ['#FB7941', '#ED4A7A'], dark: ['#C7613E', '#C1476B'] }],
  ['public', { light: ['#CE50D9', '#9153E0'], dark: ['#7949B7', '#7949B7'] }],
  ['podcast', { light: ['#5689E4', '#8A68EF'], dark: ['#4D76BF', '#765CC5'] }],
]);

/** Gradient colours of an entrance pill: the server's, or the defaults for its id. */
export function gradientColors(
  { id, background, lightBackground }: TopEntrance,
  darkMode: boolean,
): string[] {
  // Candidates in order of preference. In light mode, an empty `lightBackground` with a
  // `background` of `['#111']` yields `['#111']`; dark mode never looks at `lightBackground`.
  const serverColours = (darkMode ? [background] : [lightBackground, background]).map(withoutNulls);
  const defaults = byId.get(id ?? '') ?? DEFAULT_COLOURS;
  return serverColours.find((colours) => colours.length > 0) ?? (darkMode ? defaults.dark : defaults.light);
}
