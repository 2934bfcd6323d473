/*
 * Drives the hook against a fake phone whose `/room/album` answers come from `rooms`, which the
 * tests change between loads. They then check which room is shown and which albums were requested.
 */
import { act, emit, pass, renderHook } from 'tests/screenTest';
import { useRoomInfo } from './useRoomInfo';

const requestedAlbums = () => phone.calls('getCGI').map(({ params }) => params.params.albumId);

let rooms: Record<string, unknown>;

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  rooms = { a1: { roomid: 'm1' } };
  // Reads `rooms` at each request, so a test can put in a pending or rejected promise. An album
  // without an entry gets `{}`, which has no `roomid` and so means no room.
  phone.serve('/room/album', async ({ albumId }) => rooms[albumId] ?? {});
});
afterEach(() => jest.restoreAllMocks());

const show = async (albumId: string) => {
  const shown = await renderHook((props: { albumId: string }) => useRoomInfo(props.albumId, 12), {
    initialProps: { albumId },
  });
  await pass();
  return shown;
};

test('an album never shows the room of another', async () => {
  const { result, rerenderAsync } = await show('a1');
  expect(result.current).toEqual({ roomid: 'm1' });

  let answerLate = (_: unknown) => {};
  rooms.a2 = new Promise((resolve) => {
    answerLate = resolve;
  });
  await rerenderAsync({ albumId: 'a2' });
  expect(result.current).toBeUndefined();

  await rerenderAsync({ albumId: 'a3' });
  // The answer for a2 stays hidden in either order: before a3's it is stored under another album
  // id, and after it request 2 is older than request 3.
  await act(() => answerLate({ roomid: 'm2' }));
  await pass();
  expect(result.current).toBeUndefined();

  // An empty id returns before the request, so the list below ends at a3.
  await rerenderAsync({ albumId: '' });
  await pass();
  expect(requestedAlbums()).toEqual(['a1', 'a2', 'a3']);
});

test('reloads when the room closes or the screen is exposed, and keeps the room after a failure', async () => {
  const { result } = await show('a1');
  phone.clearCalls();
  await act(() => {
    phone.emit({ subevent: 'ExposedPage', rnAppId: 13, isExposed: true });
    phone.emit({ subevent: 'ExposedPage', rnAppId: 12, isExposed: false });
  });
  expect(requestedAlbums()).toEqual([]);

  rooms.a1 = Promise.reject(new Error('no network'));
  await emit({ subevent: 'ExposedPage', rnAppId: 12, isExposed: true });
  await pass();
  expect(result.current).toEqual({ roomid: 'm1' });

  rooms.a1 = {};
  await emit({ subevent: 'RoomClosedEvent' });
  await pass();
  // Unlike the failure above, a successful answer without a `roomid` does clear the room.
  expect(result.current).toBeUndefined();
  expect(requestedAlbums()).toEqual(['a1', 'a1']);
});

test('an answer still counts when a later request fails', async () => {
  let answerLate = (_: unknown) => {};
  rooms.a1 = new Promise((resolve) => {
    answerLate = resolve;
  });
  const { result } = await renderHook(() => useRoomInfo('a1', 12));
  phone.serve('/room/album', () => Promise.reject(new Error('no network')));
  await emit({ subevent: 'RoomClosedEvent' });
  // The failed second request stored nothing, so the stored number is still 0 and answer 1 is
  // accepted.
  await act(() => answerLate({ roomid: 'm1' }));
  await pass();
  expect(result.current).toEqual({ roomid: 'm1' });
});
