/*
 * Tests the topic list at three levels: the functions that order and merge tracks, the whole
 * screen with served answers and host events, and the data hook by itself. The first tests write a
 * list of tracks as a string, so that an expected order is easy to read. The screen tests share
 * `page` and `open`, and use what `phone` serves by default unless they replace it.
 */
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { supportedTemplates } from 'src/Core/dataSchema';
import {
  act,
  emit,
  hostViews,
  pass,
  render,
  renderHook,
  screen,
  screenEvents,
  step,
  tap,
} from 'tests/screenTest';
import { useTopicListData } from './hooks/useTopicListData';
import { ComponentContainer as TopicList } from './index';
import { cardFacts, composeItems, findFirstTrackId, withNextPage } from './utils';

/** One track for each letter. Capital letters are pinned tracks; "n" and "N" are the viewer's. */
const tracks = (ids: string) =>
  [...ids].map((trackId) => ({
    trackInfo: { trackId, authorVid: 'nN'.includes(trackId) ? 1001 : 1004 },
    trackInfoExtra: { isTop: trackId < 'a' ? 1 : undefined },
  }));

// Sketch 1 and room 2 normally stand first. Only in the first row does "n" pass them: it is the
// viewer's, not pinned, and new ahead of "a". In the other rows the new track is someone else's,
// is pinned or comes after "a", or "a" is gone, or no unpinned track was there at the load.
test.each([
  ['Tab', 'Tnab', 'n12Tab'],
  ['Tab', 'Txab', '12Txab'],
  ['Tab', 'NTab', '12NTab'],
  ['Tab', 'Tanb', '12Tanb'],
  ['Tab', 'Tnb', '12Tnb'],
  ['T', 'Tn', '12Tn'],
])('loaded as %s and refreshed to %s, the list shows %s', (loaded, now, expected) => {
  // Taken from the list as loaded, because it marks what was in front before the refresh.
  const firstTrackId = findFirstTrackId(tracks(loaded));
  const items = composeItems({
    sketches: [{ _localId: '1' }],
    rooms: [{ roomid: '2' }],
    tracks: tracks(now),
    firstTrackId,
    vid: '1001',
  });
  // Each item is named by the id it has, as sketch, room or track. Joined, the ids spell the
  // order.
  expect(items.map((item) => item._localId ?? item.roomid ?? item.trackInfo?.trackId).join('')).toBe(
    expected,
  );
});

test('a page adds each track once, and its later user records win, but not over the viewer’s own', () => {
  const page = (ids: string, name: string) => ({
    trackList: tracks(ids),
    users: [1001, 1004].map((vid) => ({ vid, name })),
  });
  const { trackList = [], users = [] } = withNextPage(page('ab', 'old'), page('bn', 'new'));
  const authors = trackList.map((track) => cardFacts(track, users, { vid: 1001, name: 'own' }).author?.name);
  // Three names show that "b", which is on both pages, was added once. Tracks "a" and "b" are by
  // 1004, whose later record wins. Track "n" is by 1001, the viewer, so "own" wins over the page's
  // "new".
  expect(authors).toEqual(['new', 'new', 'own']);
});

const page = (albumId = 'a240') => (
  <TopicList albumId={albumId} rnAppId={4} vid={1001} width={375} height={812} />
);

/**
 * Returns the view, so that a test can unmount it and open the screen again with what is stored by
 * then.
 */
async function open() {
  const view = await render(page());
  await pass();
  return view;
}

test('an edited track stays and a deleted one goes; a failed room request empties the rooms only in a full load', async () => {
  const view = await open();
  const track = { albumId: 'a240', trackId: 't240046' };
  // With `isDelete: 0` the event is an edit. The same event without that field, below, removes the
  // track.
  await emit({ subevent: 'TrackEditEvent', ...track, isDelete: 0 });
  screen.getByText('今天的第一场雪');
  await emit({ subevent: 'TrackEditEvent', ...track });
  expect(screen.queryByText('今天的第一场雪')).toBeNull();

  // Forgets the calls of the first load, so that the count below covers only the two exposures.
  phone.clearCalls();
  phone.serve('/room/topic', () => Promise.reject(new Error('503')));
  await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed: true });
  await emit({ subevent: 'ExposedPage', rnAppId: 4, isExposed: true });
  // Both exposures together lead to one GET request, and its failure leaves the room on screen.
  expect(phone.calls('getCGI')).toHaveLength(1);
  screen.getByText('私密录制');
  await view.unmountAsync();
  // Opening anew is a full load. The room request still fails, and this time the rooms are
  // emptied.
  await open();
  expect(screen.queryByText('私密录制')).toBeNull();
});

// An empty object is a valid answer without content. One with `error` counts as a failure,
// although the request itself resolves.
test.each([
  [{}, '暂无内容'],
  [{ error: 1 }, '加载失败 · 重试'],
])('with nothing stored, answers of %j show "%s"', async (answer, text) => {
  phone.serve('*', () => answer);
  await open();
  screen.getByText(text);
});

test('a topic whose tracks have not loaded keeps its header, and offers the retry in place of the cards', async () => {
  phone.serve('/album/list', () => Promise.reject(new Error('503')));
  phone.serve('/room/topic', () => ({}));
  const view = await open();
  screen.getByText('开麦聊聊');
  screen.getByText('加载失败 · 重试');
  await view.unmountAsync();
  // Now no request succeeds, so the header can come only from what the first opening stored.
  phone.serve('*', () => Promise.reject(new Error('503')));
  await open();
  screen.getByText('开麦聊聊');
  // Null takes the failing answers away, so that the retry can succeed. `/album/list` was given
  // its own answer and needs its own reset.
  phone.serve('*', null);
  phone.serve('/album/list', null);
  await tap('加载失败 · 重试');
  screen.getByText('今天的第一场雪');
});

test('for another album, the screen keeps its bottom inset, and reports no second mount', async () => {
  const view = await open();
  await emit({ subevent: 'PageDimensionChanged', rnAppId: 4, insetBottom: 83 });
  // Renders the same screen with another album instead of mounting a new one, so the inset has to
  // survive the change.
  await view.rerenderAsync(page('a241'));
  await pass();
  screen.getByText('#今天说的第一句话');
  // The list adds 16 to the 83 that the host has reported.
  expect(hostViews('RCTScrollView')[0].props.contentContainerStyle).toMatchObject({ paddingBottom: 99 });
  expect(screenEvents('RNComponentDidMountEvent')).toHaveLength(1);
});

test('no track is missing if a further page arrives after an upload has replaced the first page', async () => {
  let all = 'abcdef';
  let answerLate: (() => void) | undefined;
  phone.serve('/album/list', ({ maxIdx }) => {
    // The character code of a track is its `rankIdx`. Without `maxIdx` the page starts at the
    // front; with 98, the code of "b", it starts after "b" and contains "cd".
    const rest = [...all].slice(maxIdx ? all.indexOf(String.fromCharCode(maxIdx)) + 1 : 0);
    const trackList = rest.slice(0, 2).map((trackId) => ({
      trackInfo: { trackId },
      trackInfoExtra: { rankIdx: trackId.charCodeAt(0) },
    }));
    // Only the first request for a further page is held back, until the test calls `answerLate`.
    // Its tracks are already fixed at this point.
    const isLate = maxIdx && !answerLate;
    return isLate ? new Promise((resolve) => (answerLate = () => resolve({ trackList }))) : { trackList };
  });
  const { result } = await renderHook(() => useTopicListData({ rnAppId: 4, vid: 1001, albumId: 'a240' }), {
    wrapper: ({ children }) => (
      <NativeModelProvider templates={supportedTemplates}>{children}</NativeModelProvider>
    ),
  });
  const shown = () =>
    result.current.albumListModel.trackList?.map(({ trackInfo }) => trackInfo?.trackId).join('');
  await act(() => result.current.loadTopicListData());
  expect(shown()).toBe('ab');
  await act(async () => result.current.loadMore());
  // The upload puts "n" in front, so the new first page is "na" and "b" has moved to the second.
  all = `n${all}`;
  await emit({ subevent: 'PageRefresh', type: 'audioUpload', albumId: 'a240' });
  await step(() => answerLate?.());
  // Appending the late page "cd" to "na" would lose "b". The list has to continue after "a"
  // instead, with "bc".
  expect(shown()).toBe('nabc');
});
