/*
 * Pages the hook through once per track order until hasMore turns false, then compares the
 * collected track ids with the album's own count.
 */
import { renderHook, step } from 'tests/screenTest';
import { TRACK_ORDERS } from './api/api';
import { usePodcastHome } from './usePodcastHome';

test.each(TRACK_ORDERS)('in the order "%s", paging brings every published track once', async (order) => {
  const { result } = await renderHook(() => usePodcastHome(order));
  while (result.current.hasMore) {
    await step(result.current.loadMore);
  }
  const { albumInfo, trackList } = result.current.data ?? {};
  const ids = trackList?.map((item) => item?.trackInfo?.trackId);
  expect(ids).toHaveLength(albumInfo?.trackCount ?? 0);
  expect(new Set(ids).size).toBe(ids?.length);
  const sent = phone.calls('getCGI').map(({ params }) => params.params);
  // With a single request the loop would not have tested any offset.
  expect(sent.length).toBeGreaterThan(1);
  expect(sent.every(({ sortBy }) => sortBy === order)).toBe(true);
});
