// The icons of the phone's own parts, as SVG paths in a script. So they are visible at once, and have the
// colour of the text around them.

import { svgOf } from './drawings.mjs';

const square = (side) => [side, side];

/**
 * The keys become unquoted property names in the generated script, so each must be a valid
 * identifier. A `Chosen` row repeats the icon and size of its plain row and differs in style
 * alone, so both fill the same space.
 */
const icons = {
  discover: { icon: 'compass', size: square(25) },
  discoverChosen: { icon: 'compass', style: 'fill', size: square(25) },
  listen: { icon: 'headphones', size: square(25) },
  listenChosen: { icon: 'headphones', style: 'fill', size: square(25) },
  mine: { icon: 'user-circle', size: square(25) },
  mineChosen: { icon: 'user-circle', style: 'fill', size: square(25) },
  back: { icon: 'caret-left', size: [12, 20] },
  dismiss: { icon: 'caret-down', size: [20, 12] },
  play: { icon: 'play', style: 'fill', size: square(20) },
  pause: { icon: 'pause', style: 'fill', size: square(20) },
  success: { icon: 'check-circle', size: square(28) },
  error: { icon: 'warning-circle', size: square(28) },
  close: { icon: 'x', size: square(20) },
  address: { icon: 'globe-simple', size: square(18) },
  bell: { icon: 'bell', size: square(24) },
  search: { icon: 'magnifying-glass', size: square(16) },
  list: { icon: 'list', size: square(20) },
  member: { icon: 'crown-simple', size: square(36) },
  editProfile: { icon: 'user-circle', size: square(36) },
  recordSketch: { icon: 'microphone', size: square(36) },
  browse: { icon: 'globe-simple', size: square(36) },
};

export function shellIcons() {
  // The SVG is put between single quotes without escaping, so it must not contain an apostrophe, a
  // backslash or a line break. Given a string, `replace` removes the first match alone; a later
  // `color="currentColor"` would stay.
  const rows = Object.entries(icons).map(
    ([name, row]) =>
      `  ${name}:\n    '${svgOf(row, 'currentColor').replace(' color="currentColor"', '')}',\n`,
  );
  return `// Made by "npm run icons" from tools/icons/shell.mjs.\nexport const icons = {\n${rows.join('')}};\n`;
}
