/*
 * Renders the bar and checks its height, its callbacks and its picker buttons. The height case
 * runs once for each platform, the other cases find the buttons by their Chinese accessibility
 * labels, and the picker case answers the host call through `phone` and then compares the recorded
 * parameters.
 */
import { Platform } from 'react-native';
import { fireEvent, render, screen } from 'tests/screenTest';
import FakeInputFooter, { FakeInputFooterType } from './FakeInputFooter';

// Puts `Platform.OS` back after the height test, so that later tests do not inherit a replaced
// platform.
afterEach(() => jest.restoreAllMocks());

test.each(['ios', 'android'] as const)(
  'on %s the bar is as high as its content and the safe area',
  async (os) => {
    jest.replaceProperty(Platform, 'OS', os);
    // The passed height of 10 must lose, because the bar merges its own height after `style`: 52 +
    // 34 = 86. The padding of 4 does replace the default of 16.
    await render(<FakeInputFooter safeAreaBottom={34} style={{ height: 10, paddingHorizontal: 4 }} />);
    expect(screen.root).toHaveStyle({ height: 86, bottom: -1, paddingHorizontal: 4 });
  },
);

test('taps on the field and on the like call their callbacks', async () => {
  const clickTextField = jest.fn();
  const clickLikeButton = jest.fn();
  const bar = { type: FakeInputFooterType.Praise, safeAreaBottom: 0, clickTextField, clickLikeButton };
  const view = await render(<FakeInputFooter {...bar} likeCount={12} />);
  await fireEvent.press(screen.getByText('发表评论...'));
  expect(clickTextField).toHaveBeenCalledWith({ reviewType: 3 });
  await fireEvent.press(screen.getByLabelText('赞'));
  expect(clickLikeButton).toHaveBeenCalledTimes(1);
  screen.getByText('12');
  // A count of 0 is falsy, so the like button stays but shows no number.
  await view.rerenderAsync(<FakeInputFooter {...bar} likeCount={0} />);
  expect(screen.queryByText('0')).toBeNull();
});

test('an album or a picture can be attached to a message', async () => {
  phone.answer('jumpWithSession', () => true);
  await render(<FakeInputFooter type={FakeInputFooterType.SendMsg} safeAreaBottom={0} placeholder="" />);
  expect(screen.queryByLabelText('赞')).toBeNull();
  await fireEvent.press(screen.getByLabelText('专辑'));
  await fireEvent.press(screen.getByLabelText('图片'));
  expect(phone.calls('jumpWithSession').map(({ params }) => params)).toEqual([
    { scheme: 'orvia://albumSelectList', source: 'chat' },
    { scheme: 'orvia://imageSelectList', source: 'chat' },
  ]);
});
