/*
 * Checks which badge a rating selects and that an unusable picture size renders nothing.
 * `resolveAssetSource` is mocked, so each test sets the picture's size itself.
 */
import { Image } from 'react-native';
import { hostViews, render } from 'tests/screenTest';
import BookRating from '.';

const size = jest.spyOn(Image, 'resolveAssetSource');

// The pairs 900 and 899, 400 and 399, and 1 and 0 sit on either side of a limit. An undefined name
// means no badge.
test.each([
  [1000, 'rating_gold_large'],
  [900, 'rating_gold_large'],
  [899, 'rating_red_large'],
  [400, 'icon_rating_60'],
  [399, 'icon_rating_40'],
  [1, 'icon_rating_40'],
  [0, undefined],
  [-5, undefined],
])('a rating of %d shows the badge %s', async (newRating, name) => {
  size.mockReturnValue({ width: 100, height: 40, scale: 1, uri: '' });
  await render(<BookRating newRating={newRating} height={20} />);
  const [badge] = hostViews('Image');
  expect(badge?.props.source.testUri).toEqual(name && expect.stringContaining(`/${name}.png`));
  expect(badge?.props.style).toEqual(name && { width: 43, height: 20 });
});

test('a picture without a size is not rendered', async () => {
  size.mockReturnValue({ width: 0, height: 40, scale: 1, uri: '' });
  await render(<BookRating newRating={900} height={20} />);
  expect(hostViews('Image')).toEqual([]);
});
