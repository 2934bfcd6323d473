/*
 * Checks the section header through what it renders: the change of style after a font event, the
 * fallback for empty colours, the replacement of the title and the calculated line heights. Host
 * events are imitated with `emit`.
 */
import { PixelRatio, StyleSheet, Text } from 'react-native';
import { emit, render, screen } from 'tests/screenTest';
import AlbumBlockHeader, { CalcTitleStyle, TitleType } from './AlbumBlockHeader';

// Removes the faked font scale, so that 1.3 does not carry over into another test.
afterEach(() => jest.restoreAllMocks());

test('a title renders again when a font has been registered', async () => {
  await render(<AlbumBlockHeader titleText="今日挑选" />);
  const opacity = () => StyleSheet.flatten(screen.getByText('今日挑选').props.style).opacity;
  const seen = [opacity()];
  // Two events are needed to see both directions: the first lowers the opacity to 0.99 and the
  // second brings it back to 1.
  for (let fonts = 0; fonts < 2; fonts += 1) {
    await emit({ subevent: 'FontDidRegister' });
    seen.push(opacity());
  }
  expect(seen).toEqual([1, 0.99, 1]);
});

test("an empty colour from the server gives the title the theme's colour", async () => {
  const colours = () =>
    ['继续听', '夜还长'].map((text) => StyleSheet.flatten(screen.getByText(text).props.style).color);
  const { rerenderAsync } = await render(<AlbumBlockHeader titleText="继续听" subTitleText="夜还长" />);
  // The colours without any props serve as the expected value, so the test does not depend on a
  // particular theme.
  const own = colours();
  await rerenderAsync(
    <AlbumBlockHeader titleText="继续听" titleColor="" subTitleText="夜还长" subTitleColor="" />,
  );
  expect(colours()).toEqual(own);
});

test('titleComponent replaces the title, and is not rendered without one', async () => {
  const titleComponent = <Text>自己的标题</Text>;
  // Neither a title text nor an image is given here, so the whole title line is left out and the
  // subtitle stands alone.
  const { rerenderAsync } = await render(
    <AlbumBlockHeader titleComponent={titleComponent} subTitleText="小标题" />,
  );
  expect(screen.queryByText('自己的标题')).toBeNull();
  expect(screen.getByText('小标题')).toBeTruthy();
  await rerenderAsync(<AlbumBlockHeader titleText="今日挑选" titleComponent={titleComponent} />);
  expect(screen.getByText('自己的标题')).toBeTruthy();
  expect(screen.queryByText('今日挑选')).toBeNull();
});

test('line heights follow the font scale only when asked to', () => {
  jest.spyOn(PixelRatio, 'getFontScale').mockReturnValue(1.3);
  // 28 times 1.3 is 36.4, compared loosely because of floating-point rounding. An unknown type, as
  // in the last check, gets 18 and 25.
  expect(CalcTitleStyle(TitleType.Middle, true).lineHeight).toBeCloseTo(36.4);
  expect(CalcTitleStyle(TitleType.Middle)).toEqual({ fontSize: 20, lineHeight: 28 });
  expect(CalcTitleStyle('Huge' as TitleType)).toEqual({ fontSize: 18, lineHeight: 25 });
});
