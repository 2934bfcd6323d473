import { buildURL, parseQueryString } from './URLUtil';

describe('an address with parameters', () => {
  const cases: [string, string, object | undefined, string][] = [
    ['stays as it is without any', 'orvia://search', {}, 'orvia://search'],
    ['keeps their order', 'orvia://a', { b: 1, a: true }, 'orvia://a?b=1&a=true'],
    ['goes on with a query', 'orvia://a?b=1', { c: 2 }, 'orvia://a?b=1&c=2'],
    ['opens no second query', 'orvia://a?', { c: 2 }, 'orvia://a?c=2'],
    ['doubles no joint', 'orvia://a?b=1&', { c: 2 }, 'orvia://a?b=1&c=2'],
    ['leaves the fragment last', 'https://a.b/c#d', { e: 1 }, 'https://a.b/c?e=1#d'],
    [
      'writes an empty text, leaves out what is absent',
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

  it('brings every value whole to its reader, and adds no parameter of the value', () => {
    const params = { keyword: 'R&B=好听?#1 100%+', url: 'https://a.b/c?d=e%20f&albumId=2', albumId: '1' };
    expect(parseQueryString(buildURL('orvia://search?albumId=0', params))).toEqual(params);
  });
});

describe('the parameters of a text', () => {
  const cases: [string, string | undefined, object][] = [
    ['absent', undefined, {}],
    ['bare', 'utm_source=a&b=%E5%A5%BD', { utm_source: 'a', b: '好' }],
    ['an address without a query', 'orvia://search', {}],
    ['an address', 'orvia://a?b=1&b=2#c', { b: '2' }],
    ['a key alone', 'a&b=', { a: '', b: '' }],
    ['a value with "=" and "+"', 'a=b=c+d', { a: 'b=c+d' }],
    ['a bare one with "?" in a value', 'a=谁?&b=1', { a: '谁?', b: '1' }],
    ['broken escapes beside sound ones', 'a=100%&b=%E5%A5%BD%2', { a: '100%', b: '好%2' }],
  ];
  it.each(cases)('%s', (_, text, params) => {
    expect(parseQueryString(text)).toEqual(params);
  });
});
