/*
 * Runs the hook against a simulated phone that supplies the device's ids, the server's answer, the
 * stored ids and the sketch records. The tests load and sync as a page would, or emit upload
 * events, and then compare the visible ids with what was stored. The last two tests call the list
 * helpers directly, without rendering.
 */
import type { ReactNode } from 'react';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import type { Album } from 'src/Common/NativeModelManager/records';
import { supportedTemplates } from 'src/Core/dataSchema';
import { act, pass, renderHook } from 'tests/screenTest';
import { useTrackSketchData } from '.';
import { inOrder, withMissingInFront } from './sketches';

const wrapper = ({ children }: { children?: ReactNode }) => (
  <NativeModelProvider templates={supportedTemplates} rnAppId={12}>
    {children}
  </NativeModelProvider>
);

const storedAs = 'RemoteSketchListKey_a1';
/**
 * `more` is spread last, so a test can add a `trackIdx` or override the duration. The track id is
 * the local id with a "t" in front, which is how track t2 of an album matches sketch 2.
 */
const sketch = (id: string, srcCtime: number, more: object = {}) => ({
  _localId: id,
  trackInfo: { trackId: `t${id}`, albumId: 'a1', duration: 60000, authorVid: 5, srcCtime, ...more },
});

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {});
  jest.spyOn(console, 'warn').mockImplementation(() => {});
  phone.entities.put('user', [{ vid: 5, name: '阿木' }]);
  phone.entities.put('trackSketch', [sketch('1', 1), sketch('2', 2), sketch('3', 3)]);
  phone.answer('getLocalTrackSketchList', () => ({ ids: ['1', '2'] }));
  phone.serve('/album/sketch', () => ({ sketchTrackList: [null, sketch('3', 3)] }));
});
afterEach(() => {
  jest.restoreAllMocks();
});

/**
 * Without an album in the initial props, no sketch is filtered out as published and no authors are
 * requested. Each call gets its own `reload` mock unless one is passed, so two pages can be told
 * apart.
 */
async function show(reload = jest.fn()) {
  const hook = await renderHook(
    ({ album }: { album?: Album }) => useTrackSketchData(12, 'a1', reload, album),
    { wrapper, initialProps: {} },
  );
  const ids = () => hook.result.current.trackSketchList.map(({ _localId }) => _localId);
  return { ...hook, ids, reload };
}

test('shows the sketches of device and server, and stores the latter for the next visit', async () => {
  const { result, ids, rerenderAsync } = await show();
  let local: string[] = [];
  await act(async () => {
    local = await result.current.loadTrackSketchList();
  });
  expect(local).toEqual(['1', '2']);
  // Nothing was stored yet, so `load` returns the device's ids without updating the list. They
  // appear only after the sync.
  expect(ids()).toEqual([]);

  await act(() => result.current.syncTrackSketchList(local));
  await pass();
  // Merging gives 1, 2, 3, and sorting by `srcCtime` turns that into 3, 2, 1. Only the server's
  // ids are stored, not those of the device.
  expect(ids()).toEqual(['3', '2', '1']);
  expect(phone.storage.get(storedAs)).toEqual(['3']);

  // Track t2 marks sketch 2 as published, which hides it. The two sketches left share author 5,
  // and since the author ids are not deduplicated, the user is listed twice.
  await rerenderAsync({ album: { trackList: [null as never, { trackInfo: { trackId: 't2' } }] } });
  await pass();
  expect(ids()).toEqual(['3', '1']);
  expect(result.current.trackSketchUsers).toMatchObject([{ name: '阿木' }, { name: '阿木' }]);
});

test('known sketches stay when device and server fail', async () => {
  phone.storage.set(storedAs, ['3']);
  const fail = () => {
    throw new Error('no network');
  };
  phone.answer('getLocalTrackSketchList', fail);
  phone.serve('/album/sketch', fail);
  const { result, ids } = await show();
  await act(async () => result.current.syncTrackSketchList(await result.current.loadTrackSketchList()));
  await pass();
  expect(ids()).toEqual(['3']);
});

test('what is recorded or published while the server is asked is not undone by its late answer', async () => {
  let answer: (value: object) => void = () => {};
  phone.serve('/album/sketch', () => new Promise((resolve) => (answer = resolve)));
  const { result, ids } = await show();
  const sending = (_localId: string, state: number) =>
    act(() =>
      phone.emit({ subevent: 'SendStateChange', type: 'trackSketch', state, albumId: 'a1', _localId }),
    );
  const local = await act(() => result.current.loadTrackSketchList());
  // `void` keeps `act` from waiting for the sync, which cannot finish before `answer` is called
  // below.
  await act(() => void result.current.syncTrackSketchList(local));
  phone.entities.put('trackSketch', [sketch('4', 4)]);
  await sending('4', -1);
  await sending('2', 0);
  expect(ids()).toEqual(['4']);
  await act(() => answer({ sketchTrackList: [sketch('2', 2), sketch('3', 3)] }));
  await pass();
  // The answer still contains 2, which has been published, and lacks 4, which is being uploaded.
  // The recorded uploads drop the former and add the latter, while 1 comes from the ids passed to
  // the sync.
  expect(ids()).toEqual(['4', '3', '1']);
});

test('a published sketch is removed, and each page that is still mounted reloads its tracks', async () => {
  jest.useFakeTimers({ doNotFake: ['queueMicrotask', 'setImmediate', 'nextTick'] });
  const gone = await show();
  const { ids, reload } = await show();
  const sending = (state: number, albumId = 'a1') =>
    act(() =>
      phone.emit({ subevent: 'SendStateChange', type: 'trackSketch', state, albumId, _localId: '2' }),
    );
  // An event for another album must change nothing, so the storage is still empty afterwards.
  await sending(1, 'a2');
  expect(phone.storage.get(storedAs)).toBeNull();
  await sending(1);
  expect(ids()).toEqual(['2']);

  await sending(0);
  expect(ids()).toEqual([]);
  // Removing a sketch changes only the visible list. The order stored when it moved to the front
  // remains.
  expect(phone.storage.get(storedAs)).toEqual(['2']);
  expect(phone.calls('selectObjects')).toHaveLength(2);
  await gone.unmountAsync();
  // The reload is due after 1000 ms: at 999 it has not run, and one more millisecond triggers it.
  // The page that was unmounted in between has cleared its timer.
  await pass(999);
  expect(reload).not.toHaveBeenCalled();
  await pass(1);
  expect(reload.mock.calls).toEqual([['a1']]);
  expect(gone.reload).not.toHaveBeenCalled();
});

test.each([
  [
    ['c', 'a'],
    ['a', 'b'],
    ['b', 'c', 'a'],
  ],
  [['c'], ['a', 'b'], ['a', 'b', 'c']],
  [[], ['a', 'a'], ['a']],
])('%j with the missing ids of %j in front', (list, ids, merged) => {
  expect(withMissingInFront(list, ids)).toEqual(merged);
});

// The creation time of the room takes precedence over `srcCtime`, so "new" counts as 7 and
// precedes "old" with 5. Track number 0 is still a number, so "first" belongs to the numbered
// group.
test('recordings without a track number come first, and those without a duration are left out', () => {
  const sketches = [
    sketch('first', 0, { trackIdx: 0 }),
    sketch('last', 0, { trackIdx: 9 }),
    sketch('old', 5),
    null,
    { ...sketch('new', 1), roomInfo: { createTime: 7 } },
    sketch('empty', 9, { duration: 0 }),
  ];
  expect(inOrder(sketches).map(({ _localId }) => _localId)).toEqual(['new', 'old', 'last', 'first']);
});
