/*
 * Checks the pure functions behind the share picture with small records: colours, excerpt, link
 * and first line.
 */
import { quoteOf, shareLinkOf, sharerLineOf, textGradientOf, tintOf, trackIntroOf } from './content';

test.each([
  ['#1A2B3C', '#1A2B3C99'],
  ['#1A2B3C4D', '#1A2B3C4D'],
  ['1A2B3C', '1A2B3C'],
  [undefined, '#DDDDDD'],
])("the album's colour %s gives the background %s", (hex, tint) => {
  // A different colour under the same key shows that `colors` wins, even when its entry has no
  // hex: the result is then the plain tint and not black. The null entry has to be skipped.
  const coverBoxInfo = { colors: [{ key: '6/4', hex: '#000000' }] };
  expect(tintOf({ albumInfo: { colors: [null, { key: '6/4', hex }], coverBoxInfo } })).toBe(tint);
});

test.each([
  ['#1A2B3C4D', ['#1A2B3C33', '#1A2B3C00']],
  ['1A2B3C', ['#ffffff', '#ffffff']],
])('the gradient of a text excerpt with the colour %s', (hex, colours) => {
  // The last two digits of an eight-digit colour are cut off before the gradient adds its own.
  expect(textGradientOf({ albumInfo: { coverBoxInfo: { dominate_color: { hex } } } })).toEqual(colours);
});

test('an excerpt is cut after 350 characters, and an intro of only spaces counts as empty', () => {
  const content = '字'.repeat(350);
  expect([quoteOf({ content }), quoteOf({ content: `${content}多` })]).toEqual([content, `${content}...`]);
  // A single space is truthy, so `intro` is not used in its place; trimming then leaves an empty
  // string.
  expect(trackIntroOf({ trackInfo: { extra: { shareIntro: ' ', intro: '简介' } } })).toBe('');
});

test.each([
  [undefined, 'senderVid=7&albumId=a%261&trackId='],
  ['track', 'senderVid=7&albumId=a%261&trackId=t1'],
])('the link of a picture of the type %s', (contentType, query) => {
  // The `&` in the id has to arrive encoded as `%26`, or it would end the parameter.
  const shared = {
    contentType,
    albumInfo: { albumId: 'a&1' },
    trackInfo: { trackId: 't1' },
    userInfo: { vid: 7 },
  };
  expect(shareLinkOf(shared)).toBe(`https://www.orvia.example/album-share/index?${query}`);
});

test.each([
  ['album', 7, '这是我的音频号，分享给你一起听'],
  ['album', '7', '小满推荐'],
  ['track', 7, '小满推荐'],
  ['mypodcast', 8, '这是我的音频号，分享给你一起听'],
])('the first line of the type %s by author %j is %s', (contentType, authorVid, line) => {
  // The cast lets the string '7' through to show that the comparison with the number 7 is strict.
  const albumInfo = { authorVid: authorVid as number };
  expect(sharerLineOf({ contentType, albumInfo, userInfo: { vid: 7, name: '小满' } })).toBe(line);
});
