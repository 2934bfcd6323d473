/*
 * Checks which ids and extra fields end up in a player report. Each case renders the hook inside a
 * provider that shows item A/T/P, sends one action, and decodes the first `osslog` call recorded
 * by `phone`.
 */
import { PlayListType } from 'src/Common/Interface/iPlayer';
import { ProtoPlayer } from 'src/Player/common/logger/OVPlayerOssLog';
import { renderHook } from 'tests/screenTest';
import { PlayItemProvider } from '../contexts/PlayItemContext';
import useTrackPlayerOssLog from './useTrackPlayerOssLog';

afterEach(() => jest.restoreAllMocks());

// Columns: hook arguments, extra fields, expected context. An extra `trackId` replaces the value
// but keeps its place between album and play list.
test.each<[string[], object, string]>([
  [[], { x: 1 }, 'albumId=A&trackId=T&playListId=P&x=1'],
  [['', 'U'], {}, 'albumId=A&trackId=U&playListId=P'],
  [[], { trackId: 'U', y: undefined }, 'albumId=A&trackId=U&playListId=P&y=undefined'],
])('with %j and %j the report is about %s', async (ids, extra, context) => {
  jest.spyOn(console, 'log').mockReturnValue();
  const { result } = await renderHook(() => useTrackPlayerOssLog(...ids), {
    wrapper: ({ children }) => (
      <PlayItemProvider albumId="A" trackId="T" playListType={PlayListType.PlayListType_Album} playListId="P">
        {children}
      </PlayItemProvider>
    ),
  });
  result.current(ProtoPlayer.OvPlayerAction.player_action_like, extra);
  // Lets pending promise callbacks run before the recorded calls are read.
  await new Promise((resolve) => setImmediate(resolve));
  const [report] = phone.calls('osslog');
  // Latin-1 maps each byte to one character, so binary bytes can be compared as text.
  const bytes = Buffer.from(report?.params.content, 'base64').toString('latin1');
  // The last two fields are the action's context and the scene "track player".
  expect(bytes.endsWith(`${context}\x28\x04`)).toBe(true);
});
