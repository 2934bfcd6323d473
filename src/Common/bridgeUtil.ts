/** Converts the values to strings, as the host's template requests need them. Leaves out undefined. */
export function stringifyQuery(query: object): Record<string, string> {
  const texts: Record<string, string> = {};
  for (const [key, value] of Object.entries(query)) {
    if (value !== undefined) {
      texts[key] = String(value);
    }
  }
  return texts;
}

export default { stringifyQuery };
