import { Text } from 'react-native';
import { act, fireEvent, render, screen } from 'tests/screenTest';
import BounceLikeButtom, { type BounceLikeButtomProps } from './index';

const button = (props: Partial<BounceLikeButtomProps>) => (
  <BounceLikeButtom
    renderLikeComponent={(isLike, count) => <Text testID="like">{`${isLike ? '♥' : '♡'}${count}`}</Text>}
    {...props}
  />
);
const shown = () => screen.getByTestId('like').props.children;
const press = () => fireEvent.press(screen.getByTestId('like'));
const ticks = () => phone.calls('shake').length;

test('a like shows at once, with haptic feedback before and after the bounce, until the props change', async () => {
  const onChange = jest.fn();
  const view = await render(button({ isLike: false, likeCount: 7, onChange }));
  await press();
  expect(onChange.mock.calls).toEqual([[true]]);
  expect(shown()).toBe('♥8');
  expect(ticks()).toBe(1);
  await act(() => jest.runAllTimers());
  expect(ticks()).toBe(2);

  await view.rerenderAsync(button({ isLike: false, likeCount: 7, onChange }));
  expect(shown()).toBe('♥8');
  await view.rerenderAsync(button({ isLike: true, likeCount: 8, onChange }));
  expect(shown()).toBe('♥8');
  await view.rerenderAsync(button({ isLike: false, likeCount: 7, onChange }));
  expect(shown()).toBe('♡7');
});

test('two taps during the login check like and unlike', async () => {
  let goOn = (_promptShown: boolean) => {};
  const answer = new Promise<boolean>((resolve) => {
    goOn = resolve;
  });
  phone.answer('showGuestOrAccountLoginAlert', () => answer);
  const onChange = jest.fn();
  await render(button({ likeCount: 7, onChange }));
  await press();
  await press();
  expect(shown()).toBe('♡7');
  await act(async () => goOn(false));
  expect(onChange.mock.calls).toEqual([[true], [false]]);
  expect(shown()).toBe('♡7');
});

test('a guest is asked to log in, and nothing else happens', async () => {
  phone.device({ account: 'guest' });
  const onChange = jest.fn();
  await render(button({ likeCount: 7, onChange }));
  await press();
  expect(onChange).not.toHaveBeenCalled();
  expect([shown(), ticks()]).toEqual(['♡7', 0]);
});
