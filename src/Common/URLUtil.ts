// Addresses and their parameters.
//
// `buildURL` encodes every key and value exactly once, and whoever reads the link decodes once: a value arrives as
// the caller gave it. Never encode a value before handing it over, unless its receiver decodes it a second time.

function queryText(value: unknown): string {
  return typeof value === 'object' ? JSON.stringify(value) : String(value);
}

/** A text that was cut inside an emoji ends in half a surrogate pair, on which `encodeURIComponent` throws. */
function encode(text: string): string {
  const whole = text.replace(/[\uD800-\uDBFF][\uDC00-\uDFFF]|[\uD800-\uDFFF]/g, (found) =>
    found.length === 2 ? found : '\uFFFD',
  );
  return encodeURIComponent(whole);
}

/** The address with the parameters added to its query, in their order. Absent and null values are left out. */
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
    // A text with a lone "%" still has its valid escapes decoded.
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
    // In a bare query a "?" may belong to a value.
    return text.replace(/^[^=?]*\?/, '');
  }
  const address = text.split('#', 1)[0] ?? '';
  const queryAt = address.indexOf('?');
  return queryAt < 0 ? '' : address.slice(queryAt + 1);
}

/** The parameters of an address or of a bare query text. A repeated key keeps its last value. */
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
