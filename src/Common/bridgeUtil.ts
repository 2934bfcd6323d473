/** Every value as text, for the host's template requests take nothing else. Undefined is left out; null is "null". */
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
