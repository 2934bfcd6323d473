// Builds URLs and reads their query parameters.
//
// `buildURL` encodes each key and value once, so pass values that are not encoded. The one exception is a
// value that its reader decodes twice.

function queryText(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** Replaces half an emoji, which is left where a text was cut. `encodeURIComponent` would throw on it. */
function encode(text: string): string {
  const whole = text.replace(/[\uD800-\uDBFF][\uDC00-\uDFFF]|[\uD800-\uDFFF]/g, (found) =>
    found.length === 2 ? found : '\uFFFD',
  );
  return encodeURIComponent(whole);
}

/** Adds the parameters to the URL's query. Leaves out undefined and null. */
export function buildURL(base: string, params?: object | null): string {
  const pairs = Object.entries(params ?? {})
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([key, value]) => `${encode(key)}=${encode(queryText(value))}`);
  if (pairs.length === 0) {
    return base;
  }
  const hashAt = base.indexOf('#');
  const address = hashAt < 0 ? base : base.slice(0, hashAt);
  const fragment = hashAt < 0 ? '' : base.slice(hashAt);
  const joint = !address.includes('?') ? '?' : /[?&]$/.test(address) ? '' : '&';
  return address + joint + pairs.join('&') + fragment;
}

function decode(text: string): string {
  try {
    return decodeURIComponent(text);
  } catch {
    // The text contains a lone "%": decode only the valid escapes.
    return text.replace(/(?:%[0-9a-f]{2})+/gi, (escapes) => {
      try {
        return decodeURIComponent(escapes);
      } catch {
        return escapes;
      }
    });
  }
}

function queryOf(text: string): string {
  const isAddress = /^[a-z][a-z0-9+.-]*:\/\//i.test(text);
  if (!isAddress) {
    // Only a "?" before the first "=" starts the query. A later one belongs to a value.
    return text.replace(/^[^=?]*\?/, '');
  }
  const address = text.split('#', 1)[0] ?? '';
  const queryAt = address.indexOf('?');
  return queryAt < 0 ? '' : address.slice(queryAt + 1);
}

/** Reads the parameters of a URL or of a query string. If a key is repeated, its last value counts. */
export function parseQueryString(text?: string | null): Record<string, string> {
  const params: Record<string, string> = {};
  for (const pair of queryOf(text ?? '').split('&')) {
    if (pair === '') {
      continue;
    }
    const equalsAt = pair.indexOf('=');
    const key = decode(equalsAt < 0 ? pair : pair.slice(0, equalsAt));
    params[key] = equalsAt < 0 ? '' : decode(pair.slice(equalsAt + 1));
  }
  return params;
}
