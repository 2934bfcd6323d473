/*
 * Checks how the entity hooks read from the fake host `phone`, share what they have read and
 * follow the host's events. A test mounts a hook below `NativeModelProvider`, changes the entities
 * in `phone` or delays its answers, and then compares the rendered values and the calls that the
 * host received. `phone` is a global, not an import. Recorded calls add up until
 * `phone.clearCalls()`, so a count of reads covers everything since then.
 */
import type { ReactNode } from 'react';
import { act, emit, pass, render, renderHook } from 'tests/screenTest';
import { NativeModelProvider, useMultiNativeModel, useNativeModel } from '.';
import { OVEntity } from './OVEntity';
import { useSendingModelEvent } from './plugins/SendingModelEvent';

const user = new OVEntity('user', {}, { idAttribute: 'vid' });
const comment = new OVEntity('comment', { author: user }, { idAttribute: '_localId' });
/**
 * The nesting says where ids stand for other entities: the author sits below `review`, the
 * comments in a list below `_local_extra_data`. A comment has an author of its own, so reading one
 * review can bring in entities from three templates.
 */
const review = new OVEntity(
  'review',
  { review: { author: user }, _local_extra_data: { localComments: [comment] } },
  { idAttribute: '_localId' },
);
/**
 * Shares its `idAttribute` with `albumInfoExtra`, so a single album id finds both parts when a
 * hook asks for the two types together.
 */
const albumInfo = new OVEntity('albumInfo', {}, { idAttribute: 'albumId' });
const albumInfoExtra = new OVEntity('albumInfoExtra', {}, { idAttribute: 'albumId' });
const templates = { user, comment, review, albumInfo, albumInfoExtra };

const wrapper = ({ children }: { children?: ReactNode }) => (
  <NativeModelProvider templates={templates} rnAppId={12}>
    {children}
  </NativeModelProvider>
);

/**
 * The `origin` of each batch read, which maps a type to the ids asked for, such as `{ albumInfo:
 * ['a1'] }`. Reads through `selectObjects` are not in it.
 */
const reads = () => phone.calls('selectMultiObjects').map(({ params }) => params.origin);

/** Delays all further reads. The test then answers or fails each one, in any order. */
function holdBackReads() {
  const pendingReads: { answer: () => Promise<void>; fail: () => Promise<void> }[] = [];
  phone.answer('selectMultiObjects', (_, own) => {
    // Computed when the read arrives, and only its delivery waits. A released answer can therefore
    // be older than what the host holds by then.
    const answer = own();
    return new Promise((resolve, reject) => {
      pendingReads.push({
        // Wrapped in `act`, so the renders that follow from the answer are done before the test
        // goes on.
        answer: () => act(() => resolve(answer)),
        fail: () => act(() => reject(new Error('no host'))),
      });
    });
  });
  return pendingReads;
}

let log: jest.SpyInstance;
let warn: jest.SpyInstance;
beforeEach(() => {
  log = jest.spyOn(console, 'log').mockImplementation(() => {});
  warn = jest.spyOn(console, 'warn').mockImplementation(() => {});
  // Put back before each test, because tests rename and remove these albums.
  phone.entities.put('albumInfo', [
    { albumId: 'a1', name: '山中夜话' },
    { albumId: 'a2', name: '红楼梦' },
  ]);
});
afterEach(() => jest.restoreAllMocks());

test('shows entities of the host, follows changes and deletions, and reads only what it needs', async () => {
  jest.spyOn(Date, 'now').mockReturnValue(1700000000000);
  // Created outside the hook's callback, so that each render passes the same array. It covers a
  // known id, one that the host lacks, and a missing one.
  const ids = ['a1', 'unknown', undefined];
  const rendered: unknown[] = [];
  const { result } = await renderHook(
    () => {
      const [albums, loading] = useMultiNativeModel('albumInfo', ids);
      rendered.push([albums.map((album) => album?.name ?? album), loading]);
      return albums;
    },
    { wrapper },
  );
  await pass();
  // The result keeps the positions of `ids`. Null stands for an entity that is not there, both
  // during loading and after the host has found none; undefined stands for a missing id, which is
  // not sent to the host either.
  expect(rendered).toEqual([
    [[null, null, undefined], true],
    [['山中夜话', null, undefined], false],
  ]);
  expect(reads()).toEqual([{ albumInfo: ['a1', 'unknown'] }]);
  // `itemCount` is 2 since it counts the ids that were read, including the unknown one. The cost
  // is 0ms because the clock is fixed above.
  expect(log.mock.calls.flat()).toEqual([
    '[NativeModelManager]<Pref56800> action=initialSelectMultiObjects status=Begin models=albumInfo itemCount=2',
    '[NativeModelManager]<Pref56800> action=initialSelectMultiObjects status=Finish models=albumInfo itemCount=2 cost=0ms',
  ]);

  phone.clearCalls();
  await act(() => phone.entities.put('albumInfo', [{ albumId: 'a1', name: '夜话' }, { albumId: 'a9' }]));
  await pass();
  expect(result.current[0]?.name).toBe('夜话');
  // "a9" has changed too, but no component shows it, so it is not read.
  expect(reads()).toEqual([{ albumInfo: ['a1'] }]);
  expect(log.mock.lastCall?.[0]).toContain(
    'action=eventSelectMultiObjects status=Finish event=update models=albumInfo itemCount=1 cost=0ms',
  );

  phone.clearCalls();
  await act(() => phone.entities.remove('albumInfo', ['a1', 'a2']));
  await pass();
  expect(result.current).toEqual([null, null, undefined]);
  await act(() =>
    phone.emit({ subevent: 'NativeModelUpdate', type: 'albumInfo', localId: [1], remoteId: ['x'] }),
  );
  // The removal and the event for "x" together cause one read, as "x" is not shown here.
  expect(reads()).toHaveLength(1);
});

/**
 * Outlives a single test. Another test that renders `Album` would continue these counts.
 */
const renderCounts: Record<string, number> = {};

function Album({ id }: { id: string }) {
  useNativeModel(['albumInfo', 'albumInfoExtra'], id);
  renderCounts[id] = (renderCounts[id] ?? 0) + 1;
  return null;
}

test('a changed album renders only the components that show it', async () => {
  phone.entities.put('albumInfoExtra', [{ albumId: 'a1' }, { albumId: 'a2' }]);
  await render(
    <NativeModelProvider templates={templates}>
      <Album id="a1" />
      <Album id="a2" />
    </NativeModelProvider>,
  );
  await pass();
  // One render while loading and one with the answer. A change of "a1" then adds a third for that
  // component alone.
  expect(renderCounts).toEqual({ a1: 2, a2: 2 });
  await act(() => phone.entities.put('albumInfo', [{ albumId: 'a1', name: '夜话' }]));
  await pass();
  expect(renderCounts).toEqual({ a1: 3, a2: 2 });
});

test.each([
  ['the previous entity is shown again', [], '山中夜话'],
  ['a newer entity stays', [{ albumId: 'a1', name: '夜话' }], '夜话'],
])('after a failed read, %s', async (_, newerEntities, name) => {
  // Both hooks show album "a1", but the pair starts without an id, so its read can begin later.
  // `slice` drops the setter, since `toMatchObject` compares the length of arrays.
  const { result, rerenderAsync } = await renderHook(
    ({ pairId }: { pairId: string }) => ({
      album: useNativeModel('albumInfo', 'a1')[0],
      pair: useNativeModel(['albumInfo', 'albumInfoExtra'], pairId).slice(0, 2),
    }),
    { wrapper, initialProps: { pairId: '' } },
  );
  await pass();
  const pendingReads = holdBackReads();
  await rerenderAsync({ pairId: 'a1' });
  // The new read for the pair also empties the album in the other hook: both take it from shared
  // state.
  expect(result.current).toMatchObject({
    album: null,
    pair: [{ albumInfo: null, albumInfoExtra: null }, true],
  });

  // Gives the host its normal answers back. The read caused by the next `put` thus finishes before
  // the one still held, and the failure arrives last. It must bring back the old name only if
  // nothing newer has come in.
  phone.answer('selectMultiObjects', null);
  await act(async () => phone.entities.put('albumInfo', newerEntities));
  await pendingReads[0].fail();
  expect(result.current).toMatchObject({
    album: { name },
    pair: [{ albumInfo: { name }, albumInfoExtra: null }, false],
  });
  expect(warn).toHaveBeenCalledWith('[NativeModel] select object failed', expect.any(Error));
});

test('a late answer is not shown for another id and does not end its loading', async () => {
  const rendered: unknown[] = [];
  const { rerenderAsync } = await renderHook(
    ({ id }: { id: string }) => {
      const [album, loading] = useNativeModel('albumInfo', id);
      rendered.push([id, album?.name, loading]);
    },
    { wrapper, initialProps: { id: 'a1' } },
  );
  const pendingReads = holdBackReads();
  await rerenderAsync({ id: 'a2' });
  await rerenderAsync({ id: 'unknown' });
  // This is the answer for "a2", while "unknown" is shown. It must leave `loading` true, as the
  // read for "unknown" is still pending.
  await pendingReads[0].answer();
  expect(rendered.at(-1)).toEqual(['unknown', undefined, true]);
  await pendingReads[1].answer();
  expect(rendered.at(-1)).toEqual(['unknown', undefined, false]);
  // The late answer was kept although nobody showed it: "a2" appears without loading, and there is
  // no third read.
  await rerenderAsync({ id: 'a2' });
  expect(rendered.at(-1)).toEqual(['a2', '红楼梦', false]);
  expect(pendingReads).toHaveLength(2);
});

test('without an id nothing is read from the host', async () => {
  const none: string[] = [];
  const { result } = await renderHook(
    () => [
      useNativeModel('albumInfo', ''),
      useNativeModel('albumInfo', 0),
      useMultiNativeModel('albumInfo', none),
    ],
    { wrapper },
  );
  expect(result.current.map(([object, loading]) => [object, loading])).toEqual([
    [undefined, false],
    [undefined, false],
    [[], false],
  ]);
  expect(reads()).toEqual([]);
});

test('new extra data build on the stored data, and are sent to the host with comments as ids', async () => {
  const lin = { vid: 5, name: '林溪' };
  phone.entities.put('comment', [{ _localId: '201', author: lin }, { _localId: '202' }]);
  phone.entities.put('review', [
    { _localId: '101', _local_extra_data: { localComments: [{ _localId: '201' }], note: 1 } },
    { _localId: '102' },
  ]);
  const { result } = await renderHook(() => useNativeModel('review', '101'), { wrapper });
  // Taken from one render and used for both calls below. The second call must still build on the
  // result of the first, not on the data of that render.
  const setExtra = result.current[2];
  const sent = () => phone.calls('updateObjectLocalExtra').map(({ params }) => params.extras);

  const given: object[] = [];
  const add = (localId: string) =>
    setExtra(['101', '102'], (stored, shown) => {
      // `stored` has comments as ids, the form that goes to the host, while `shown` has them as
      // entities with their authors. Both are objects even for review "102", which has no extra
      // data.
      given.push({ stored, author: shown.localComments?.[0]?.author?.name });
      return { ...stored, localComments: [{ _localId: localId }, ...(stored.localComments ?? [])] };
    });
  await act(() => Promise.all([add('202'), add('203')]));
  expect(given.slice(0, 2)).toEqual([
    { stored: { localComments: ['201'], note: 1 }, author: '林溪' },
    { stored: {}, author: undefined },
  ]);
  // The updates add up although they start together: "101" goes from 201 to 202, 201 and then to
  // 203, 202, 201. `note` survives because the callback spreads `stored`.
  expect(sent()).toEqual([
    [
      { type: 'review', id: '101', extra: { localComments: ['202', '201'], note: 1 } },
      { type: 'review', id: '102', extra: { localComments: ['202'] } },
    ],
    [
      { type: 'review', id: '101', extra: { localComments: ['203', '202', '201'], note: 1 } },
      { type: 'review', id: '102', extra: { localComments: ['203', '202'] } },
    ],
  ]);
  await pass();
  // The host has no comment "203", so its place in the list is null.
  expect(result.current[0]?._local_extra_data?.localComments).toMatchObject([
    null,
    { _localId: '202' },
    { author: lin },
  ]);
});

test('extra data cannot be set for several types at once', async () => {
  const { result } = await renderHook(() => useNativeModel(['review', 'comment'], '101'), { wrapper });
  // Resolves instead of rejecting; the warning is the only sign that nothing was set.
  await result.current[2](['101'], {});
  expect(warn).toHaveBeenCalledWith('[NativeModel] 此类型暂不支持设置Extra');
  expect(phone.calls('updateObjectLocalExtra')).toEqual([]);
});

test.each([
  ['comment', 0, 1],
  ['chat', 0, 0],
  ['comment', -1, 0],
])('after a send event for a %s in state %d, it is read again %d times', async (type, state, count) => {
  await renderHook(useSendingModelEvent, { wrapper });
  await emit({ subevent: 'SendStateChange', type, state, _localId: '201' });
  // This event reads through `selectObjects`, so `reads()` would not show it.
  expect(phone.calls('selectObjects')).toHaveLength(count);
});

test('a new array of the same ids in each render causes one warning', async () => {
  const { rerenderAsync } = await renderHook(() => useMultiNativeModel('albumInfo', ['a1']), { wrapper });
  await pass();
  expect(warn).not.toHaveBeenCalled();
  // Six further renders, each with a new array. The test fixes that the warning comes once among
  // them, not in which render.
  for (let render = 0; render < 6; render += 1) {
    await rerenderAsync(undefined);
  }
  expect(warn).toHaveBeenCalledTimes(1);
});
