/*
 * Runs the review list through the hooks of the album page, the rating list and the player,
 * against a simulated phone that holds the server's answers, the storage, the host's entities and
 * the network state. A test serves `/review/list`, mounts a hook with `open`, runs its loaders and
 * compares the visible ranks and `hasMore`, often also the requests. Storage and entities outlast
 * an unmount, so a second `open` within a test acts as a later visit. The last test checks the
 * exposure reports on their own.
 */
import LKStorage from 'src/Common/LKStorage';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { supportedTemplates } from 'src/Core/dataSchema';
import { useAlbumReviewList as useTopReviews } from 'src/Player/AlbumDetailV2/hooks/useAlbumReviewList';
import { useAlbumReviewList as useAllReviews } from 'src/Player/AlbumRatingList/hooks/useAlbumReviewList';
import { useAlbumReviewList as usePlayerReviews } from 'src/Player/TrackPlayerV2/hooks/useAlbumReviewList';
import { act, fail, pass, renderHook } from 'tests/screenTest';
import { useReviewReports } from './useReviewReports';

/** Ratings with these ranks. A negative rank makes a rating without a text. */
const ratings = (...ranks: number[]) =>
  ranks.map((rank) => ({
    reviewId: `r${Math.abs(rank)}`,
    albumRatingRank: Math.abs(rank),
    review: { content: { text: rank > 0 ? '好听' : '' } },
  }));

/**
 * The queries of each request since the last `open`, as text. The first two, `type` and `albumId`,
 * are the same everywhere and are cut off, which leaves for example `count,10 lastRank,90`.
 */
const asked = () =>
  phone.calls('httpGet').map(({ params }) => Object.entries(params.queries).slice(2).join(' '));

/**
 * Mounts the hook as a new visit. The recorded calls are cleared first, so `asked()` covers this
 * visit alone.
 */
async function open(useList: typeof useAllReviews) {
  phone.clearCalls();
  const hook = await renderHook(() => useList('a1'), {
    wrapper: ({ children }) => (
      <NativeModelProvider templates={supportedTemplates}>{children}</NativeModelProvider>
    ),
  });
  // Looks the loader up at call time, because `loadMoreReviewList` is bound to the last rank of
  // the latest render. The state is read only after `pass()`: a load may end on stored rows while
  // the server's answer is still to come. Returns the visible ranks followed by `hasMore`.
  const run = async (loader: 'loadReviewList' | 'loadMoreReviewList') => {
    await act(() => hook.result.current[loader]());
    await pass();
    const { reviewList, hasMore } = hook.result.current;
    return [...reviewList.map(({ albumRatingRank }) => albumRatingRank), hasMore];
  };
  return { run, close: hook.unmountAsync, list: hook.result };
}

test('the album page shows three reviews with a text, and a stored hasMore never replaces the server’s', async () => {
  phone.serve('/review/list', () => ({ reviews: ratings(90, -80, 70, 60, 50, -40), hasMore: true }));
  const first = await open(useTopReviews);
  expect(await first.run('loadReviewList')).toEqual([90, 70, 60, true]);
  // With nothing stored, a preview asks twice: once because no ids were found, and once more when
  // that load has ended. The second visit below finds ids and asks once.
  expect(asked()).toEqual(['synckey,0 count,3 lastRank,0', 'synckey,0 count,3 lastRank,0']);
  // The stored rank comes from the whole merged list, not from the three visible rows. It is 40,
  // the last of the six ratings, although that one has no text and the screen ends at 60.
  expect(phone.storage.get('player/album_review_rating_lastRank_a1')).toBe(40);
  await first.close();

  phone.serve('/review/list', () => ({ reviews: ratings(95), hasMore: false, clearAll: true }));
  // Holds back the stored `hasMore`, which is true, until the server has said false. A late stored
  // value must then be dropped.
  phone.answer('getItem', async ({ key }, own) => {
    const value = await own();
    return key.includes('hasMore') ? new Promise((resolve) => setTimeout(resolve, 20, value)) : value;
  });
  expect(await (await open(useTopReviews)).run('loadReviewList')).toEqual([95, false]);
  expect(asked()).toHaveLength(1);
});

test('the rating list loads further pages even if the synckey repeats, and skips pages without texts', async () => {
  // Keyed by the requested `lastRank`. The first page has only 90, without a text, so the same
  // load goes on and ends with 80. The further load gets 70 and 60, again without a text, and goes
  // on below 60 to reach 50.
  const pages: Record<string, number[]> = { 0: [-90], 90: [80], 80: [-70, -60], 60: [50] };
  phone.serve('/review/list', ({ lastRank }) => ({
    reviews: ratings(...pages[lastRank]),
    synckey: 5,
    hasMore: lastRank !== '60',
  }));
  // A stored id whose entity exists is needed for the stored synckey 5 to be sent. The entity has
  // no rank, so `mergeReviews` leaves it out of the rows.
  phone.entities.put('review', [{ _localId: '7', reviewId: 'r7' }]);
  phone.storage.set('player/album_rating_list_localIds_a1', ['7']);
  phone.storage.set('player/album_rating_list_synckey_a1', 5);
  const { run } = await open(useAllReviews);
  expect(await run('loadReviewList')).toEqual([80, true]);
  expect(await run('loadMoreReviewList')).toEqual([80, 50, false]);
  expect(asked()).toEqual([
    'synckey,5 lastRank,0',
    'count,10 lastRank,90',
    'count,10 lastRank,80',
    'count,10 lastRank,60',
  ]);
});

test('a page that was dropped for a new first page is requested again', async () => {
  let answerDropped: (() => void) | undefined;
  phone.serve('/review/list', ({ count }) => {
    // In the rating list only further pages carry a `count`, so a request without one is for the
    // first page.
    if (!count) {
      return { reviews: ratings(90), hasMore: true, clearAll: true };
    }
    const page = { reviews: ratings(80), hasMore: false };
    // The first further page stays open until `answerDropped` is called. A repeated request finds
    // the function set and is answered at once.
    return answerDropped ? page : new Promise((resolve) => (answerDropped = () => resolve(page)));
  });
  const { run, list } = await open(useAllReviews);
  await run('loadReviewList');
  // Without stored ids the load lasts until the server's answer and the repeated page are in,
  // instead of ending on stored rows.
  phone.storage.set('player/album_rating_list_localIds_a1', []);
  await act(async () => {
    // Not awaited, so that the page is still loading when the new first page replaces the list.
    // Its answer is released only after the reload.
    void list.current.loadMoreReviewList();
    await list.current.loadReviewList();
    answerDropped?.();
  });
  await pass();
  expect(list.current).toMatchObject({ reviewList: ratings(90, 80), hasMore: false });
});

// With the old synckey the server would report no changes, and the list would stay empty.
test.each([
  ['rating list', useAllReviews],
  ['player', usePlayerReviews],
])('a retry of the %s removes the stored ids together with their synckey', async (_, useList) => {
  phone.serve('/review/list', ({ synckey }) => ({ reviews: synckey === '0' ? ratings(90) : [], synckey: 5 }));
  for (const visit of ['first', 'after the retry']) {
    const { run, close } = await open(useList);
    // `visit` stands on both sides so that a failed comparison names the visit.
    expect([visit, ...(await run('loadReviewList')), asked()[0]]).toEqual([
      visit,
      90,
      false,
      expect.stringContaining('synckey,0'),
    ]);
    await close();
    LKStorage.removeAnswersReadSince(0);
  }
});

// The host can lose its entities while the ids and their synckey are still stored.
test.each([
  ['rating list', useAllReviews],
  ['player', usePlayerReviews],
])('the %s requests all reviews if the host lacks a stored one', async (_, useList) => {
  phone.serve('/review/list', ({ synckey }) => ({
    reviews: synckey === '5' ? [] : ratings(90, 80),
    synckey: 5,
  }));
  // Visit 1 has nothing stored. Visit 2 finds the ids but not the entity of r90, so it sends 0 and
  // gets both ratings again. In visit 3 the entities are complete, so 5 is sent and the empty
  // answer leaves the stored rows in place.
  for (const visit of [1, 2, 3]) {
    const { run, close } = await open(useList);
    expect([visit, ...(await run('loadReviewList'))]).toEqual([visit, 90, 80, false]);
    expect(asked()[0]).toContain(visit === 3 ? 'synckey,5' : 'synckey,0');
    await close();
    if (visit === 1) {
      phone.entities.remove('review', ['r90']);
    }
  }
});

// Ratings without a text add no row, so the list does not report its end again.
test.each([
  ['rating list', 'repeats', useAllReviews],
  ['rating list', 'leaves out', useAllReviews],
  ['player', 'repeats', usePlayerReviews],
  ['player', 'leaves out', usePlayerReviews],
])('the %s shows its texts again if the server %s unchanged ratings without one', async (_, way, useList) => {
  phone.serve('/review/list', ({ synckey }) => {
    // True for further pages only: they send no synckey, while a first page sends at least the
    // string '0', which is truthy.
    if (!synckey) {
      return { reviews: ratings(70), hasMore: false };
    }
    const isLeftOut = synckey === '5' && way === 'leaves out';
    return { reviews: isLeftOut ? [] : ratings(-90, -80), synckey: 5, hasMore: !isLeftOut };
  });
  for (const visit of [1, 2]) {
    const { run, close } = await open(useList);
    expect([visit, ...(await run('loadReviewList'))]).toEqual([visit, 70, false]);
    // In visit 2 the first answer may be empty and without more pages. The rank 80 then comes from
    // the stored ratings, the last of which is 80.
    expect(asked()[1]).toBe('count,10 lastRank,80');
    await close();
  }
  // Offline, the stored 90 and 80 have no text and so give no row. The load therefore waits for
  // the server and rejects with its error.
  phone.device({ network: 'none' });
  await expect((await open(useList)).run('loadReviewList')).rejects.toThrow('no network');
});

test.each(['repeats', 'leaves out'])(
  'a further load keeps what the later pages have said if the server %s the unchanged first page',
  async (way) => {
    const pages: Record<string, object> = {
      0: { reviews: ratings(-90), synckey: 5, hasMore: true },
      90: { reviews: ratings(80), hasMore: true },
      80: { reviews: ratings(70), hasMore: false },
    };
    // When left out, the first page brings neither ratings nor `hasMore`. Otherwise it repeats
    // `hasMore: true`, even after the page below 80 has reported the end.
    phone.serve('/review/list', ({ synckey, lastRank }) =>
      synckey === '5' && way === 'leaves out' ? { synckey: 5 } : pages[synckey ? 0 : lastRank],
    );
    const { run, close } = await open(useAllReviews);
    expect(await run('loadReviewList')).toEqual([80, true]);
    expect(await run('loadReviewList')).toEqual([80, true]);
    expect(await run('loadMoreReviewList')).toEqual([80, 70, false]);
    expect(await run('loadReviewList')).toEqual([80, 70, false]);
    await close();

    // The next visit begins with the first page again.
    phone.serve('/review/list', () => ({ reviews: ratings(80), synckey: 5, hasMore: true }));
    // What the later pages said is kept only while the hook is mounted. The new visit takes
    // `hasMore` from the first page, although the synckey is unchanged.
    expect(await (await open(useAllReviews)).run('loadReviewList')).toEqual([80, true]);
  },
);

test('a first page that replaces the list can be continued, even if its synckey repeats', async () => {
  phone.serve('/review/list', ({ synckey }) =>
    synckey
      ? { reviews: ratings(90), synckey: 5, hasMore: true, clearAll: true }
      : { reviews: ratings(80), hasMore: false },
  );
  const { run } = await open(useAllReviews);
  await run('loadReviewList');
  expect(await run('loadMoreReviewList')).toEqual([90, 80, false]);
  // `clearAll` outweighs the repeated synckey: 80 is gone, and `hasMore` is that of the first page
  // again.
  expect(await run('loadReviewList')).toEqual([90, true]);
});

test('of two loads at once, neither ends before the first ratings with a text have come', async () => {
  phone.serve('/review/list', ({ synckey }) => (synckey ? { reviews: ratings(-90), hasMore: true } : fail()));
  const { loadReviewList } = (await open(useAllReviews)).list.current;
  // `allSettled` shows both outcomes. Each load has to wait for the further page, which fails; one
  // that ended right after the first page would be fulfilled.
  const loads = await act(() => Promise.allSettled([loadReviewList(), loadReviewList()]));
  expect(loads.map(({ status }) => status)).toEqual(['rejected', 'rejected']);
});

test.each([
  ['rating list', useAllReviews],
  ['player', usePlayerReviews],
])(
  'a second load of the %s keeps the further pages that came after the first one failed',
  async (_, useList) => {
    phone.serve('/review/list', () => ({ reviews: ratings(90, 80), synckey: 5, clearAll: true }));
    const first = await open(useList);
    await first.run('loadReviewList');
    await first.close();

    // Now first pages fail and further pages work, so the further page is the first answer of this
    // visit.
    phone.serve('/review/list', ({ synckey }) =>
      synckey ? Promise.reject(new Error('no network')) : { reviews: ratings(50) },
    );
    const { run } = await open(useList);
    await run('loadReviewList');
    await run('loadMoreReviewList');
    // Storage holds only 90 and 80. Since the server has already answered in this visit, the
    // second load must not put them in place of the longer list.
    expect(await run('loadReviewList')).toEqual([90, 80, 50, false]);
  },
);

test('a failed page rejects and can be requested again, and a reload keeps the visible pages', async () => {
  const { run } = await open(useAllReviews);
  await run('loadReviewList');
  phone.device({ network: 'none' });
  await expect(run('loadMoreReviewList')).rejects.toThrow('no network');
  phone.device({ network: 'good' });
  const paged = await run('loadMoreReviewList');
  phone.device({ network: 'none' });
  // Offline, the reload still resolves because stored ratings with a text end it. The stored first
  // page must not shorten the list.
  expect(await run('loadReviewList')).toEqual(paged);
});

// 43 is the report of the review block, 40 that of a review. Reporting once with reviews, the card
// stays silent and the first review reports the block. Without reviews the card does so, and the
// review adds only itself. Otherwise both rounds report everything.
test.each([
  [
    true,
    true,
    [
      [43, { review: 1 }],
      [40, { reviewId: 'r1', index: 0 }],
    ],
  ],
  [true, false, [[43], [40, { reviewId: 'r1', index: 0 }]]],
  [false, true, [[43], [40, { reviewId: 'r1', index: 0 }], [43], [40, { reviewId: 'r1', index: 0 }]]],
])('reporting once: %s, with reviews: %s', async (reportsOnce, hasReviews, expected) => {
  const report = jest.fn();
  const place = { name: '', scope: '', cardKey: '', cardScope: '', reportsOnce };
  const { result } = await renderHook(() => useReviewReports(report, place, hasReviews));
  for (let exposure = 0; exposure < 2; exposure++) {
    result.current.cardSeen();
    result.current.reviewSeen('r1', 0);
  }
  expect(report.mock.calls).toEqual(expected);
});
