/*
 * Checks the colours a tag gets and the link that a press on it sends to the host. Colours are
 * tested on `tagColours` directly, links through a rendered tag and the calls recorded by `phone`.
 */
import { Platform } from 'react-native';
import { fireEvent, render, screen } from 'tests/screenTest';
import RankingTagItem from './RankingTagItem';
import { tagColours } from './tagColours';

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});

// Expected are the tint, the text colour and the opacities behind name and rank. The third tag is
// neutral because an empty `tintColor` counts as missing and rank type 9 has no colour of its own.
test.each([
  [{ tintColor: '#123456', rankType: 10 }, false, ['#123456', '#123456', 0.08, 0.14]],
  [{ rankType: 13 }, true, ['#6C74F9', '#6C74F9', 0.16, 0.12]],
  [{ tintColor: '', rankType: 9 }, true, ['white', 'neutral', 0.04, 0.08]],
  [{}, false, ['black', 'neutral', 0.04, 0.08]],
])('the colours of %j, dark: %s', (tag, darkMode, expected) => {
  const { tint, text, nameLayer, rankLayer } = tagColours(tag, darkMode, 'neutral');
  expect([tint, text, nameLayer, rankLayer]).toEqual(expected);
});

// Only a forced push on iOS changes `ps`, whether it is 0, 1 or missing. The rank of 3 is appended
// as `initialIndex` in all cases.
test.each([
  ['ios', true, 'orvia://top?a=1&ps=0', 'orvia://top?a=1&ps=1&initialIndex=3'],
  ['ios', true, 'orvia://top?a=1', 'orvia://top?a=1&ps=1&initialIndex=3'],
  ['ios', true, 'orvia://top?a=1&ps=1', 'orvia://top?a=1&ps=1&initialIndex=3'],
  ['ios', true, 'orvia://top', 'orvia://top?ps=1&initialIndex=3'],
  ['ios', false, 'orvia://top?a=1&ps=0', 'orvia://top?a=1&ps=0&initialIndex=3'],
  ['android', true, 'orvia://top?a=1&ps=0', 'orvia://top?a=1&ps=0&initialIndex=3'],
] as const)('on %s, pushed: %s, %s opens %s', async (os, forcePush, scheme, link) => {
  jest.replaceProperty(Platform, 'OS', os);
  await render(<RankingTagItem tag={{ name: '热播榜', rank: 3, scheme }} forcePush={forcePush} clickable />);
  await fireEvent.press(screen.getByText('No.3'));
  expect(phone.calls('navigateToURL').map(({ params }) => params)).toEqual([{ url: link }]);
});

// The first tag has a link but is not clickable, the second is clickable but has no link.
test('a tag that is not clickable or has no link opens nothing', async () => {
  await render(
    <>
      <RankingTagItem tag={{ name: '热播榜', rank: 0, scheme: 'orvia://top' }} />
      <RankingTagItem tag={{ name: '悬疑' }} clickable />
    </>,
  );
  await fireEvent.press(screen.getByText('热播榜'));
  await fireEvent.press(screen.getByText('悬疑'));
  expect(phone.calls('navigateToURL')).toEqual([]);
  expect(screen.queryByText(/^No\./)).toBeNull();
});
