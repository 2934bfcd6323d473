/*
 * Tests the rating card from its arithmetic up to a tap on a button. The card is drawn inside a
 * native props provider because its margins depend on the width, and the fake host records which
 * pages are opened.
 */
import { StyleSheet } from 'react-native';
import type { AlbumRatingDetail } from 'src/Common/NativeModelManager/records';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { fireEvent, hostViews, render, screen } from 'tests/screenTest';
import AlbumRatingCard from './index';
import { getTotalRatingCount, transformRatingCount2Percent } from './utils';

const logGoScoreAction = jest.fn();
// The mock is shared by the whole file, and the last test compares its complete list of calls.
beforeEach(() => logGoScoreAction.mockClear());

const draw = (albumRatingDetail?: AlbumRatingDetail) =>
  render(
    <NativePropsProvider nativeProps={{ width: 375, height: 812 }}>
      <AlbumRatingCard
        albumInfo={{ albumId: 'a1', name: '雾港 & 来信' }}
        albumInfoExtra={{ albumRatingDetail }}
        logGoScoreAction={logGoScoreAction}
      />
    </NativePropsProvider>,
  );

// The good share in the third row is 28 and not 29, because 29 / 100 * 100 is slightly below 29 in
// floating point and is then rounded down.
test.each([
  [undefined, 0, 0],
  [{ good: 1, fair: 1, poor: 1 }, 3, { good: 33, fair: 33, poor: 33 }],
  [{ good: 29, poor: 71 }, 100, { good: 28, fair: 0, poor: 71 }],
  [{ score: 80 }, 0, { good: 0, fair: 0, poor: 0 }],
])('total and percentages of %j', (rating, total, percents) => {
  expect(getTotalRatingCount(rating)).toBe(total);
  expect(transformRatingCount2Percent(rating)).toEqual(percents);
});

// 10 and 11 ratings lie on either side of the limit for showing a score. A score of 0 hides the
// panel even though there are ratings.
test.each([
  ['no rating at all', undefined, []],
  ['no score', { score: 0, good: 4 }, []],
  ['10 ratings', { score: 70, good: 7, poor: 3 }, ['评分不足', '10 人点评']],
  ['11 ratings', { score: 72, good: 8, poor: 3 }, ['72%', '11 人点评']],
  ['many ratings', { score: 100, good: 12_345 }, ['100%', '1.2 万人点评']],
])('with %s', async (_, rating, lines) => {
  await draw(rating);
  // Counting the matches of all three patterns also catches a line that should not be there.
  const shown = ['评分不足', /^\d+%$/, /人点评$/].flatMap((text) => screen.queryAllByText(text));
  expect(shown).toHaveLength(lines.length);
  for (const line of lines) {
    screen.getByText(line);
  }
  screen.getByText('点评本专辑');
});

test("the button of the viewer's own rating is highlighted", async () => {
  await draw({ score: 80, good: 8, fair: 2, myRating: 60 });
  const opacities = [1, 2, 3].map((level) => {
    // The first host view is the touchable itself, so the second one is the face that carries the
    // opacity.
    const [, face] = hostViews(() => true, screen.getByTestId(`ViewID_PlayerDetailRating_${level}`));
    return StyleSheet.flatten(face.props.style)?.opacity;
  });
  expect(opacities).toEqual([0.65, undefined, 0.65]);
  screen.getByText('我认为一般');
});

test('a tap checks the login and then opens the editor for this rating', async () => {
  await draw();
  await fireEvent.press(screen.getByTestId('ViewID_PlayerDetailRating_3'));
  const [{ params }] = phone.calls('navigateToURL');
  const { searchParams } = new URL((params as { url: string }).url);
  expect(Object.fromEntries(searchParams)).toEqual({
    albumId: 'a1',
    title: '点评《雾港 & 来信》',
    ratingLevel: '3',
    source: 'playerList',
  });

  // Forgets the first tap's navigation, so the empty list below speaks for the guest's tap alone.
  // That tap is still logged.
  phone.clearCalls();
  phone.device({ account: 'guest' });
  await fireEvent.press(screen.getByLabelText('一般'));
  expect(logGoScoreAction.mock.calls).toEqual([[3], [2]]);
  expect(phone.calls('navigateToURL')).toEqual([]);
});
