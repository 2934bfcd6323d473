// Helpers that summarise and format figures.

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

export const kilobytes = (bytes) => `${(bytes / 1000).toFixed(0)} kB`;

/** Marks the line of a figure that misses its goal. */
export const verdict = (isMet) => (isMet ? '' : '  <- MISSED');

/** Formats a line of a table: a name, then cells of equal width. */
export const row = (name, cells, width = 12) =>
  `  ${name.padEnd(28)}${cells.map((cell) => String(cell).padStart(width)).join('')}`;
