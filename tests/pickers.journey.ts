/*
 * Drives the album and track pickers in a browser page and compares what they send to the host
 * with the ticks that were made. Each visit passes a session id that comes back in the answer, so
 * the answers of several visits can be told apart. The order of the steps matters, because the
 * offline visits expect lists that earlier steps have loaded.
 */
import type { Page } from 'playwright-core';
import { player } from './commentSteps';
import { journey } from './journey';
import { goBack, openScreen, press, requestsTo, screenOf, shown, untilIdle } from './steps';

const albums = (page: Page) => page.getByTestId('AlbumSelectRow');
/**
 * Reads the events in the order they were sent. Nothing clears them within a journey, so the
 * answers of successive visits add up.
 */
const answers = (page: Page) =>
  page.evaluate(() =>
    phone
      .calls('onJSEvent')
      .filter(({ params }) => params.eventName.startsWith('RNSelected'))
      .map(({ params }) => params.data),
  );

journey(
  'albums are picked from the subscriptions and from a search',
  player('a1', 't1008'),
  async ({ page }) => {
    const picker = screenOf(page, 'RNAlbumSelectList');
    await page.getByText('末班地铁的广播员').first().waitFor();
    await untilIdle(page);
    await press(page, '订阅');
    await untilIdle(page);
    await openScreen(page, 'RNAlbumSelectList', { sessionId: 'one' });
    // The double click must still give one answer, as the list of answers below has a single entry
    // for `one`.
    await albums(page).filter({ hasText: '夜行车' }).dblclick();
    await page.getByText('已选择：夜行车').waitFor();
    await picker.waitFor({ state: 'detached' });

    await openScreen(page, 'RNAlbumSelectList', { sessionId: 'many', multiSelect: 1 });
    await picker.getByPlaceholder('搜索').fill('雾港来信');
    await shown(picker, '全网搜索').waitFor();
    await albums(page).filter({ hasText: '雾港来信' }).first().click();
    await picker.getByPlaceholder('搜索').fill('的');
    await page.mouse.move(187, 500);
    // Pages on until a search request continues from index 60, so that the row limit below is
    // checked on a list that has grown.
    while (!(await requestsTo(page, '/store/tssearch')).some(({ maxIdx }) => maxIdx === 60)) {
      await page.mouse.wheel(0, 600);
      await untilIdle(page);
    }
    expect(await albums(page).count()).toBeLessThanOrEqual(40);
    await picker.getByPlaceholder('搜索').fill('');
    await albums(page).filter({ hasText: '夜行车' }).click();
    await shown(page, '完成 (2)').click();
    await picker.waitFor({ state: 'detached' });
    // The ids stand in the order of the taps: a169 was ticked in the search, a1 after the search
    // text was cleared.
    expect(await answers(page)).toEqual([
      { sessionId: 'one', albumIds: ['a1'] },
      { sessionId: 'many', albumIds: ['a169', 'a1'] },
    ]);

    await page.evaluate(() => phone.device({ network: 'none' }));
    await openScreen(page, 'RNAlbumSelectList', { sessionId: 'stored' });
    await albums(page).filter({ hasText: '夜行车' }).waitFor();
    await goBack(page);
    // Offline, the guest cannot fall back on the list that the previous account had stored.
    await page.evaluate(() => phone.device({ account: 'guest' }));
    await openScreen(page, 'RNAlbumSelectList', { sessionId: 'guest' });
    await shown(picker, '加载失败 · 重试').waitFor();
    await page.evaluate(() => phone.device({ network: 'good' }));
    await shown(picker, '加载失败 · 重试').click();
    await shown(picker, '暂无内容').waitFor();
  },
);

journey('tracks are ticked at both ends of a long album', '?screen=RNTestPages', async ({ page }) => {
  const picker = screenOf(page, 'RNTrackSelectList');
  const open = (albumId: string) => openScreen(page, 'RNTrackSelectList', { albumId, sessionId: 's' });
  await open('a34');
  await press(page, '到底部');
  await page.getByText('第 305 首').click();
  expect(await page.getByRole('checkbox').count()).toBeLessThanOrEqual(40);
  await press(page, '到顶部');
  await page.getByLabel('到底部').waitFor();
  await page.getByText('第 2 首').click();
  await shown(page, '完成 (2)').dblclick();
  await picker.waitFor({ state: 'detached' });
  expect(await answers(page)).toEqual([{ albumId: 'a34', sessionId: 's', trackIds: ['t34305', 't34002'] }]);
  // A second tap on the finish button must not close the page under the picker as well.
  expect(await screenOf(page, 'RNTestPages').count()).toBe(1);

  await page.evaluate(() => phone.device({ network: 'none' }));
  await open('a34');
  await picker.getByText('第 2 首').waitFor();
  await open('a1');
  await shown(picker, '加载失败 · 重试').waitFor();
});
