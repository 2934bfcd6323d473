/*
 * Runs `usePlayer` against a simulated host and checks the commands it sends, the item changes it
 * reports and the state it returns. `openOn` renders the hook and returns helpers that play the
 * host's part. Events build on the state left by earlier ones, so the order of steps within a test
 * matters.
 */
import { PlayerCommand, type PlayItem, PlayListType } from 'src/Common/Interface/iPlayer';
import { act, emit, renderHook } from 'tests/screenTest';
import { type OnItemChanged, usePlayer } from './usePlayer';

const album = PlayListType.PlayListType_Album;
const first: PlayItem = { playListType: album, playListId: 'a1', albumId: 'a1', trackId: 't1' };
const second: PlayItem = { ...first, trackId: 't2' };
const elsewhere: PlayItem = { playListType: album, playListId: 'a2', albumId: 'a2', trackId: 't9' };

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  // The stand-in player does not react to commands. Each test sends the player's events itself.
  phone.answer('PlayerCommandToNative', () => undefined);
});
afterEach(() => jest.restoreAllMocks());

async function openOn(shown: PlayItem) {
  const onItemChanged = jest.fn<void, Parameters<OnItemChanged>>();
  const hook = await renderHook(
    // New objects and functions on every render, like in a page that renders every second.
    ({ item }: { item: PlayItem }) => usePlayer({ ...item }, 7, (...report) => onItemChanged(...report)),
    { initialProps: { item: shown } },
  );
  // A function, because each render replaces `hook.result.current`.
  const player = () => hook.result.current;
  const emitEvent = (event: object) => emit(event as Parameters<typeof phone.emit>[0]);
  return {
    player,
    onItemChanged,
    show: (item: PlayItem) => hook.rerenderAsync({ item }),
    send: (command: PlayerCommand) => act(() => player().sendPlayerCommand({ command })),
    status: (item: PlayItem, elapse = 0) =>
      emitEvent({ subevent: 'PlayerStatusToRN', status: 'playing', duration: 600, elapse, ...item }),
    // `fields` comes last and can override the item's own values.
    command: (command: string, item: PlayItem, fields = {}) =>
      emitEvent({ subevent: 'PlayerCommandToRN', command, ...item, ...fields }),
  };
}

const sent = () => phone.calls('PlayerCommandToNative').map(({ params }) => params.command);

test('asks for the status when another item is shown or played, not at each tick', async () => {
  const { status, show } = await openOn(first);
  expect(phone.calls('PlayerCommandToNative')).toEqual([
    {
      method: 'PlayerCommandToNative',
      params: { command: 'checkStatus', rnAppId: 7, playListType: 'album', playListId: 'a1', seekTime: -1 },
    },
  ]);
  // Only the first of the 20 events changes the playing item, from empty ids to `first`. That
  // gives the second check; the other 19 differ in `elapse` alone.
  for (let elapse = 0; elapse < 20; elapse += 1) {
    await status(first, elapse);
  }
  expect(sent()).toEqual(['checkStatus', 'checkStatus']);
  await show(second);
  expect(sent()).toHaveLength(3);
});

test('reports each new item once, and whether the listener has chosen it', async () => {
  const { status, command, send, onItemChanged, player } = await openOn(first);
  const nothingYet = { playListType: 'album', playListId: '', albumId: '', trackId: '' };
  await status(first);
  expect(onItemChanged.mock.lastCall).toEqual([first, nothingYet, false]);

  // The item is already playing and nobody has asked for it, so there is no second report.
  await command('prepare', first);
  expect(onItemChanged).toHaveBeenCalledTimes(1);

  await send(PlayerCommand.PlayerCommand_Next);
  await command('prepare', second, { elapse: 4 });
  expect(onItemChanged.mock.lastCall).toEqual([second, first, true]);
  // `elapse` comes from the command. The command has no duration, so the 600 of the earlier status
  // stays.
  expect(player()).toMatchObject({ elapse: 4, duration: 600, playingPlayItem: second });

  // After a request, even the same item is reported again, with itself as the previous one.
  await send(PlayerCommand.PlayerCommand_Play);
  await command('prepare', second);
  expect(onItemChanged.mock.lastCall).toEqual([second, second, true]);

  // The report before has used up the request, so this change counts as the host's own.
  await status(elsewhere);
  expect(onItemChanged.mock.lastCall).toEqual([elsewhere, second, false]);
});

test('follows the catalogue of the shown play list only', async () => {
  const { command, onItemChanged, player } = await openOn(first);
  // The event is for list a2 while a1 is shown, so its `elapse` of 9 must not get through either.
  await command('selectCatalog', elsewhere, { elapse: 9 });
  expect(onItemChanged).not.toHaveBeenCalled();
  expect(player().elapse).toBe(0);
  // Counts as requested although the page has sent no command for it.
  await command('selectCatalog', second, { duration: 90 });
  expect(onItemChanged.mock.lastCall?.[2]).toBe(true);
  expect(player().duration).toBe(90);
});

test('is seeking until the host has reached the position or moved to another item', async () => {
  const { status, command, send, player } = await openOn(first);
  await status(first, 10);
  await send(PlayerCommand.PlayerCommand_Seek);
  // A tick moves `elapse` to 11 but does not end the seeking. The `seekEnd` that follows belongs
  // to another item and changes nothing.
  await status(first, 11);
  await command('seekEnd', second, { elapse: 50 });
  expect(player()).toMatchObject({ seeking: true, elapse: 11 });
  await command('seekEnd', first, { elapse: 50 });
  expect(player()).toMatchObject({ seeking: false, elapse: 50 });

  // This time no `seekEnd` arrives; the move to another item ends the seeking.
  await send(PlayerCommand.PlayerCommand_Seek);
  await status(second);
  expect(player().seeking).toBe(false);
});
