/*
 * Presses the button and checks both effects, the host's dialog and the telemetry entry, with an
 * empty track id.
 */
import { fireEvent, render, screen } from 'tests/screenTest';
import UnlockAlbumView from './UnlockAlbumView';

test('friends are asked for help with the album', async () => {
  jest.spyOn(console, 'log').mockReturnValue();
  await render(<UnlockAlbumView albumInfo={{ albumId: 'a1' }} trackId="" />);
  await fireEvent.press(screen.getByRole('button'));
  await phone.idle();
  expect(phone.calls('showFriendHelpAlertView')[0].params).toEqual({ albumId: 'a1', trackId: '' });
  // The report's content is base64 text, so it is decoded before the comparison.
  const report = Buffer.from(phone.calls('osslog')[0].params.content, 'base64').toString();
  expect(report).toContain('albumid=a1&trackid=&playlistid=a1');
});
