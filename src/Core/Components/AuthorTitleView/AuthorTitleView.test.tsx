/*
 * Checks the choice of the supporter picture, then the rendered name with its badges, its tap, its
 * accessibility and its highlighting. Styles are flattened before they are compared, because the
 * component passes them as nested arrays.
 */
import { Pressable, StyleSheet } from 'react-native';
import { fireEvent, hostViews, render, screen, touchablesOnAndroid } from 'tests/screenTest';
import { getSuitableIconWithSize, SUPPORTED_ICONS } from './iconHelper';
import AuthorTitleView from './index';

// At 13.4 the distances to 13 and 14 are 0.4 and 0.6, so 13 wins. At 15 the sizes 14 and 16 are
// equally near, and the larger is taken.
test.each([
  [8, 12],
  [12, 12],
  [13, 13],
  [13.4, 13],
  [15, 16],
  [40, 16],
  [undefined, 16],
])('a badge of %p points uses the picture for %d points', (size, expected) => {
  const { icon } = SUPPORTED_ICONS.find((one) => one.size === expected) ?? {};
  expect(getSuitableIconWithSize(size)).toBe(icon);
});

const images = () => hostViews('Image').map(({ props }) => StyleSheet.flatten(props.style));

test('badges follow the name in a fixed order, all but the supporter badge in one colour', async () => {
  await render(
    <AuthorTitleView
      userName="林溪"
      iconSize={15}
      showSupportTag
      isDiehardFans
      isOwner={1}
      isTopping
      blockIconColor="red"
    />,
  );
  expect(images()).toMatchObject([
    { width: 15, height: 15, marginLeft: 2 },
    { width: 26, height: 12, marginLeft: 3, tintColor: 'red' },
    { width: 26, height: 12, marginLeft: 3, tintColor: 'red' },
    { width: 26, height: 14, marginLeft: 3, tintColor: 'red' },
  ]);
  // A separate check, because `toMatchObject` ignores properties that are not listed and would let
  // a red supporter badge pass.
  expect(images()[0].tintColor).not.toBe('red');
});

test('a tap opens the profile, unless touchable is false', async () => {
  const view = await render(<AuthorTitleView userVid={1011} userName="林溪" isOwner={0} />);
  await fireEvent.press(screen.getByText('林溪'));
  const links = [{ method: 'navigateToURL', params: { url: 'orvia://userProfile?userVid=1011&ps=1' } }];
  expect(phone.calls('navigateToURL')).toEqual(links);
  // The list of links must stay as it was after the first tap, which shows that the second tap
  // opened nothing.
  await view.rerenderAsync(<AuthorTitleView userVid={1011} userName="林溪" touchable={false} />);
  await fireEvent.press(screen.getByText('林溪'));
  expect(phone.calls('navigateToURL')).toEqual(links);
});

// With `touchable` on, the name is a button of its own and the row around it is left with an empty
// name, hence the two entries.
test('Android reads the name as that of the row around it, unless the name is a button itself', async () => {
  const row = (touchable: boolean) => (
    <Pressable accessibilityRole="button">
      <AuthorTitleView userName="林溪" touchable={touchable} />
    </Pressable>
  );
  const view = await render(row(false));
  expect(touchablesOnAndroid()).toEqual(['林溪']);
  await view.rerenderAsync(row(true));
  expect(touchablesOnAndroid()).toEqual(['', '林溪']);
});

// The keywords match regardless of case and overlap at the B: "ab" covers AB and "by" covers By.
// They must merge into one highlighted piece, ABy.
test('search keywords are highlighted in the name', async () => {
  await render(<AuthorTitleView userName="xAByz" highlightKeywords={['ab', 'by']} />);
  expect(StyleSheet.flatten(screen.getByText('ABy').props.style)).toMatchObject({ color: '#FF0F54' });
});
