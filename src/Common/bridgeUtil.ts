/** The same record with every value as text. The host's template requests take nothing else. */
export function stringifyQuery(query: object): Record<string, string> {
  const texts: Record<string, string> = {};
  for (const [key, value] of Object.entries(query)) {
    texts[key] = String(value);
  }
  return texts;
}

export default { stringifyQuery };
