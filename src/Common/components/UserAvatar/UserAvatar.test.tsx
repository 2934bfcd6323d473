/*
 * Checks that an avatar with `onPress` is a button labelled with the user's name, and that the
 * label disappears when `onPress` is taken away.
 */
import { render, screen } from 'tests/screenTest';
import UserAvatar from './UserAvatar';

test('screen readers hear whose avatar they can tap, and nothing of the others', async () => {
  const avatar = { style: { width: 36 }, imageKey: '1002', name: '林溪' };
  const { rerenderAsync } = await render(<UserAvatar {...avatar} onPress={() => {}} />);
  screen.getByRole('button', { name: '林溪的头像' });
  await rerenderAsync(<UserAvatar {...avatar} />);
  expect(screen.queryByLabelText(/头像/)).toBeNull();
});
