/*
 * Checks how a keyword is split, which pieces of a text are highlighted, and how subscribed albums
 * are searched. Highlighting is read back from rendered text. The album searches share a cache
 * that outlives a single test, so their group empties it before each one.
 */
import { Text, View } from 'react-native';
import { changeAccount } from 'src/Common/hostCall';
import { hostViews, render, screen } from 'tests/screenTest';
import {
  clearSearchSubscribeCache,
  searchKeywordTokenizer,
  searchSubscribesWithKeyword,
  searchSubscribesWithSegWords,
} from './SearchUtils';
import { containsHighlight, createHighlightComponent, createHighlightComponentWithOption } from './UIHelper';

// Runs of Latin letters or of digits stay together and keep their case, while a Chinese character,
// tab or emoji stands alone. Plain spaces are dropped, so a blank keyword has no tokens.
test.each([
  ['Ab Cd 12', ['Ab', 'Cd', '12']],
  ['abc123def', ['abc', '123', 'def']],
  ['星海2', ['星', '海', '2']],
  ['xYz13', ['xYz', '13']],
  ['a-b', ['a', '-', 'b']],
  ['a\t\u3000b', ['a', '\t', '\u3000', 'b']],
  ['🎧听书', ['🎧', '听', '书']],
  ['   ', []],
  ['', []],
])('"%s" is split into %j', (keyword, tokens) => {
  expect(searchKeywordTokenizer(keyword)).toEqual(tokens);
  // A repeated keyword gives the same array, so a caller that changed it would change later
  // answers too.
  expect(searchKeywordTokenizer(keyword)).toBe(searchKeywordTokenizer(keyword));
});

// `aa` is found in `aaa-a` at 0 and 1, and the ranges 0 to 2 and 1 to 3 join into `aaa`.
// Lower-casing `İ` would add a character and move `ab` from 9 to 10, so that capital is kept. The
// empty token must be filtered out, because `indexOf` would find it without end.
test.each([
  ['Ab and ab', [], 'ab', ['Ab']],
  ['Ab and ab', ['cd', 'ab'], 'cd ab', ['Ab', 'ab']],
  ['abcd', ['ab', 'bc'], '', ['abc']],
  ['abcd', ['ab', 'cd'], '', ['abcd']],
  ['aXaXa', ['a'], '', ['a', 'a', 'a']],
  ['aaa-a', ['aa'], '', ['aaa']],
  ['İstanbul ab', [], 'AB', ['ab']],
  ['夜行车', ['', '书'], '', []],
])('in "%s" the tokens %j and keyword "%s" highlight %j', async (text, tokens, keyword, marked) => {
  await render(<Text testID="line">{createHighlightComponent(text, tokens, keyword)}</Text>);
  expect(screen.getByTestId('line')).toHaveTextContent(text);
  // Without a style the plain pieces are bare strings, so after the outer line itself only
  // highlighted pieces remain.
  const pieces = hostViews('Text', screen.getByTestId('line')).slice(1);
  expect(pieces.map((piece) => piece.children.join(''))).toEqual(marked);
});

test('with a style each piece is a separate text', async () => {
  await render(
    <View>{createHighlightComponentWithOption('夜行车', [], '行', { style: { fontSize: 16 } })}</View>,
  );
  expect(screen.getByText('夜')).toHaveStyle({ fontSize: 16, flexShrink: 1 });
  expect(screen.getByText('行')).toHaveStyle({ fontSize: 16, color: '#FF0F54' });
  expect(screen.getByText('车').props.numberOfLines).toBe(1);
});

test.each([
  ['xab', ['Ab'], 'cd', true],
  ['xab', [], 'cd', false],
  ['xab', undefined, '', true],
  ['', ['Ab'], '', false],
])('"%s" contains one of %j or "%s": %s', (text, tokens, keyword, answer) => {
  expect(containsHighlight(text, tokens, keyword)).toBe(answer);
});

describe('subscribed albums', () => {
  const published = () => ({
    albumInfo: { albumId: 'a1', name: '夜行车', isCpPublisher: 1 },
    albumInfoExtra: { bookAuthor: '沈听澜', totalListenCnt: 12 },
  });
  // The name is in `authorName` here, and a search for it must not find this album.
  const own = () => ({
    albumInfo: { albumId: 'a2', name: 'Night Talk', authorName: '沈听澜' },
    albumInfoExtra: null,
  });
  beforeEach(clearSearchSubscribeCache);

  test('are found by name or known author, and get the author and listen count fields', async () => {
    const items = [own(), published(), {}];
    expect(await searchSubscribesWithKeyword(items, '听澜')).toEqual([
      {
        albumInfo: { albumId: 'a1', name: '夜行车', isCpPublisher: 1, bookAuthor: '沈听澜' },
        albumInfoExtra: { bookAuthor: '沈听澜', totalListenCnt: 12 },
        listenCount: 12,
      },
    ]);
    expect(await searchSubscribesWithKeyword(items, 'TALK')).toEqual([items[0]]);
  });

  test.each([
    ['they have been loaded again', clearSearchSubscribeCache],
    ['another account has logged in', changeAccount],
  ])('are searched once per keyword until %s', async (_, end) => {
    const first = await searchSubscribesWithKeyword([own()], 'night');
    // The second call passes other albums but gets the first result, because the list is not part
    // of the cache key.
    expect(await searchSubscribesWithKeyword([published()], 'night')).toBe(first);
    end();
    expect(await searchSubscribesWithKeyword([published()], 'night')).toEqual([]);
  });

  test('that match several tokens are listed once, at the first match', async () => {
    const items = [own(), published()];
    // The order follows the tokens, not the albums: `夜` finds the second album, `talk` the first,
    // and `车` the second again, which adds nothing.
    expect(await searchSubscribesWithSegWords(items, ['夜', 'talk', '车'])).toEqual([items[1], items[0]]);
    expect(await searchSubscribesWithSegWords(items, [])).toEqual([]);
  });
});
