/*
 * Renders the hook under a provider with its own `rnAppId` and checks the record that reaches the
 * phone, which shows the order in which the fields are merged.
 */
import { PlayerCommand, PlayListType } from 'src/Common/Interface/iPlayer';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { renderHook } from 'tests/screenTest';
import usePlayerCommand from './usePlayerCommand';

test("a command's own fields win over the play item, the screen's id wins over the command's", async () => {
  jest.spyOn(console, 'log').mockReturnValue();
  const { result } = await renderHook(
    () => usePlayerCommand('a1', 't1', PlayListType.PlayListType_Album, 'a1'),
    {
      wrapper: ({ children }) => (
        <NativePropsProvider nativeProps={{ rnAppId: 9 }}>{children}</NativePropsProvider>
      ),
    },
  );
  // Two fields conflict here: 'a2' replaces the item's 'a1', but 4 gives way to the provider's 9.
  result.current({ command: PlayerCommand.PlayerCommand_Play, albumId: 'a2', seekTime: -1, rnAppId: 4 });
  expect(phone.calls('PlayerCommandToNative').at(-1)?.params).toEqual({
    command: 'play',
    albumId: 'a2',
    trackId: 't1',
    playListType: 'album',
    playListId: 'a1',
    seekTime: -1,
    rnAppId: 9,
  });
});
