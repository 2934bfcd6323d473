// How figures are summed up and written.

export const median = (values) => values.toSorted((a, b) => a - b)[Math.floor(values.length / 2)];

export const kilobytes = (bytes) => `${(bytes / 1000).toFixed(0)} kB`;

/** Ends the line of a figure that misses its goal. */
export const verdict = (isMet) => (isMet ? '' : '  <- MISSED');

/** One line of a table: a name, then cells of one width. */
export const row = (name, cells, width = 12) =>
  `  ${name.padEnd(28)}${cells.map((cell) => String(cell).padStart(width)).join('')}`;
