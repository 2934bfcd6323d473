/*
 * Checks how query strings are written and read. Two tables hold one case per row, the first text
 * of a row being the title of its test. The first table compares the exact URL that is built, the
 * second the record that is read. Between them a round trip feeds the built URL to the reader, so
 * a change to the escaping on one side alone fails there.
 */
import { buildURL, parseQueryString } from './URLUtil';

describe('buildURL', () => {
  const cases: [string, string, object | undefined, string][] = [
    ['stays as it is without any', 'orvia://search', {}, 'orvia://search'],
    ['keeps their order', 'orvia://a', { b: 1, a: true }, 'orvia://a?b=1&a=true'],
    ['extends a query', 'orvia://a?b=1', { c: 2 }, 'orvia://a?b=1&c=2'],
    ['adds no second "?"', 'orvia://a?', { c: 2 }, 'orvia://a?c=2'],
    ['adds no second "&"', 'orvia://a?b=1&', { c: 2 }, 'orvia://a?b=1&c=2'],
    ['leaves the fragment last', 'https://a.b/c#d', { e: 1 }, 'https://a.b/c?e=1#d'],
    [
      'keeps an empty text, leaves out undefined and null',
      'a://b',
      { t: '', u: undefined, n: null },
      'a://b?t=',
    ],
    ['replaces half an emoji', 'a://b', { t: '😀😀'.slice(0, 3) }, 'a://b?t=%F0%9F%98%80%EF%BF%BD'],
    ['writes records as JSON', 'a://b', { r: { x: [1] } }, 'a://b?r=%7B%22x%22%3A%5B1%5D%7D'],
  ];
  it.each(cases)('%s', (_, base, params, url) => {
    expect(buildURL(base, params)).toBe(url);
  });

  // The base already has `albumId=0` and the parameters append `albumId=1`, so the result also
  // relies on the last of two equal keys winning. The `&albumId=2` inside `url` has to stay part
  // of that value.
  it('keeps special characters in a value, and does not read them as further parameters', () => {
    const params = { keyword: 'R&B=好听?#1 100%+', url: 'https://a.b/c?d=e%20f&albumId=2', albumId: '1' };
    expect(parseQueryString(buildURL('orvia://search?albumId=0', params))).toEqual(params);
  });
});

describe('parseQueryString reads', () => {
  // Each value is decoded by itself, so the lone "%" in `100%` does not keep `b` from being
  // decoded. Within `%E5%A5%BD%2` the complete escapes become one character and the rest, `%2`,
  // stays as text.
  const cases: [string, string | undefined, object][] = [
    ['nothing', undefined, {}],
    ['a query string', 'utm_source=a&b=%E5%A5%BD', { utm_source: 'a', b: '好' }],
    ['a URL without a query', 'orvia://search', {}],
    ['a URL', 'orvia://a?b=1&b=2#c', { b: '2' }],
    ['a key alone', 'a&b=', { a: '', b: '' }],
    ['a value with "=" and "+"', 'a=b=c+d', { a: 'b=c+d' }],
    ['a query string with "?" in a value', 'a=谁?&b=1', { a: '谁?', b: '1' }],
    ['broken escapes beside valid ones', 'a=100%&b=%E5%A5%BD%2', { a: '100%', b: '好%2' }],
  ];
  it.each(cases)('%s', (_, text, params) => {
    expect(parseQueryString(text)).toEqual(params);
  });
});
