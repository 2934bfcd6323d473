// At its end a list requests the next page exactly once: it neither stops paging nor repeats the request
// without a pause.

import type { Page } from 'playwright-core';
import { journey } from './journey';
import { openScreen, repeatUntil, requestsTo, scrollUntil, untilIdle, wheel } from './steps';

/** Keeps scrolling at the end of the list, long enough for a page to fail several times. */
async function linger(page: Page): Promise<void> {
  // One call turns the wheel by 8 × 3000 = 24000 pixels in total.
  for (let turn = 0; turn < 8; turn++) {
    await wheel(page, 3000);
  }
}

for (const [moduleName, path, logged] of [
  ['RNTimeWalletDetail', '/timewallet/get', /load more err/],
  ['RNMyPodcast', '/mine/podcasts', /load more err/],
  ['RNPodcastLike', '/mine/albumlikes', /no further page/],
] as const) {
  journey(
    `${moduleName} asks for a failed page again only when the listener comes back to the end`,
    `?screen=${moduleName}`,
    async ({ page, expectError }) => {
      expectError(logged);
      const asked = async () => (await requestsTo(page, path)).length;
      await untilIdle(page);
      // The request count serves as the condition, so 0 means "not yet" and the first request ends
      // the repetition.
      await repeatUntil(page, asked);
      await untilIdle(page);
      await page.evaluate((failing) => {
        // Clearing the calls and installing the failure happen in one step. Requests that
        // succeeded earlier would otherwise satisfy the `asked` condition of the scroll below at
        // once.
        phone.clearCalls();
        phone.serve(failing, async () => {
          // The list lays itself out with its loading indicator first.
          for (let frame = 0; frame < 4; frame++) {
            // `requestAnimationFrame` is the promise's executor here: it receives `resolve` and
            // calls it at the next frame.
            await new Promise(requestAnimationFrame);
          }
          throw new Error('no further page');
        });
      }, path);
      await scrollUntil(page, asked);
      await linger(page);
      // The first `linger` gives late requests time to arrive before the count is taken. The
      // second must add none: if `before` is 1, the count has to be 1 still.
      const before = await asked();
      await linger(page);
      expect(await asked()).toBe(before);

      // Leaves the end and returns to it. A list that had given up paging after the error would
      // pass the check above, but never exceed `before` here.
      await wheel(page, -3000);
      await scrollUntil(page, async () => (await asked()) > before);
    },
  );
}

journey(
  'a list whose last cell mounts late still requests the next page',
  '?empty=1',
  async ({ page }) => {
    await untilIdle(page);
    // The first render has twenty cells: the title of the day and these rows. They end just below the glass.
    await page.evaluate(() =>
      phone.serve('/timewallet/get', async ({ maxIdx }, own) => {
        const [day] = ((await own()) as { journals: { items: object[] }[] }).journals;
        // Only the first request comes without a `maxIdx`, so it alone is told that there is more.
        // The second answer ends the paging, which makes two requests the final count.
        return { journals: [{ ...day, items: Array(19).fill(day.items[0]) }], hasMore: !maxIdx };
      }),
    );
    await openScreen(page, 'RNTimeWalletDetail');
    await repeatUntil(page, async () => (await requestsTo(page, '/timewallet/get')).length === 2);
  },
  { viewport: { width: 375, height: 900 } },
);

journey('cards that do not fill the glass still ask for the next page', '?empty=1', async ({ page }) => {
  await page.evaluate(() =>
    phone.serve('/toplist/recommend', async ({ maxIdx = 0 }, own) => {
      const { items } = (await own()) as { items: object[] };
      // With two cards a page the index is expected to go 0, 2, 4. The answer to 4 is the first
      // with `hasMore` false, and the request for it proves that two short pages in a row did not
      // stop the list.
      return { items: items.slice(0, 2), hasMore: Number(maxIdx) < 4 };
    }),
  );
  await openScreen(page, 'RNStoreTopListV2', { id: 's1' });
  await repeatUntil(page, async () =>
    (await requestsTo(page, '/toplist/recommend')).some(({ maxIdx }) => maxIdx === '4'),
  );
});

for (const [screen, path] of [
  ['RNAlbumRatingList', '/review/list'],
  ['RNStoreTopListV2&props={"id":"s1"}', '/toplist/recommend'],
] as const) {
  journey(
    `${screen} asks for the next page when it jumps to its end`,
    `?screen=${screen}`,
    async ({ page }) => {
      const asked = async () => (await requestsTo(page, path)).length;
      await untilIdle(page);
      const before = await asked();
      await wheel(page, 9000);
      await repeatUntil(page, async () => (await asked()) > before);
    },
  );
}

journey(
  'search results ask for the next page when one jumps from their top to their end',
  '?empty=1',
  async ({ page }) => {
    await page.evaluate(() =>
      phone.serve('/store/tssearch', async (_query, own) => {
        const answer = (await own()) as { results: object[] };
        // Doubles the results to lengthen the list, and promises a further page in every answer.
        return { ...answer, results: Array(2).fill(answer.results).flat(), hasMore: true };
      }),
    );
    await openScreen(page, 'RNSearch', { keyword: '雨' });
    const asked = async () => (await requestsTo(page, '/store/tssearch')).length;
    const before = await asked();
    await repeatUntil(
      page,
      async () => (await asked()) > before,
      async () => {
        // Every attempt starts from the top again, so that each one is a jump over the whole list
        // and not a small step near its end.
        await wheel(page, -9000);
        await wheel(page, 9000);
      },
    );
  },
);
