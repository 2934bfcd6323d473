/*
 * Checks how emoticons are loaded and how codes and URLs are found in a text. The first test fills
 * the module's cache, and the splitting cases depend on the names it loads.
 */
import { findInText, loadEmotionInfos, splitEmotionText } from './emotionUtils';

test('splitting rejects without emoticons, and the host is asked again each time until it has some', async () => {
  phone.answer('allEmoticonInfos', () => ({}));
  await expect(splitEmotionText('a')).rejects.toThrow('no emotion');
  phone.answer('allEmoticonInfos', () => Promise.reject(new Error('offline')));
  await expect(splitEmotionText('a')).rejects.toThrow('offline');

  // The order of names matters: patterns are tried in this order, so "x]y" must precede "x", or
  // "[x]y]" would be split after "[x]".
  phone.answer('allEmoticonInfos', () => ({ smile: 's.png', 'a+b': 'ab.png', 'x]y': 'xy.png', x: 'x.png' }));
  await loadEmotionInfos();
  phone.clearCalls();
  await loadEmotionInfos();
  expect(phone.calls('allEmoticonInfos')).toEqual([]);
});

test.each([
  ['hi[smile]', ['h', 'i', '[smile]']],
  ['[smile][smile]', ['[smile]', '[smile]']],
  ['[a+b][aab]', ['[a+b]', '[', 'a', 'a', 'b', ']']],
  ['[Smile', ['[', 'S', 'm', 'i', 'l', 'e']],
  ['[x]y][x]', ['[x]y]', '[x]']],
  ['[smile]😀[smile]', ['[smile]', '\uD83D', '\uDE00', '[smile]']],
  ['', []],
])('%s is split into codes and characters', async (text, units) => {
  expect(await splitEmotionText(text)).toEqual(units);
});

// The match backs off to the last character that may end a URL, so "b.," gives "b".
test.each([
  ['见 https://a.example/x?y=1。', ['https://a.example/x?y=1']],
  ['http://a.example/b., HTTPS://WWW.B.EXAMPLE?!', ['http://a.example/b', 'HTTPS://WWW.B.EXAMPLE']],
  ['www.a.example http://', []],
])('the URLs in "%s"', (text, links) => {
  expect(findInText(text, [], true).map((find) => find.text)).toEqual(links);
  expect(findInText(text, [])).toEqual([]);
});
