/*
 * Plays tracks on the player page under a clock that the journey controls, so that a minute of
 * playback takes little real time. The journeys compare the commands sent to the host, the texts
 * drawn and the titles shown while one track gives way to the next. Calls are cleared once the
 * page is idle, so that later checks see only what playback itself has caused. Two further
 * journeys cover a deleted track and a rotated phone.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import { untilIdle } from './steps';

const PLAYER = '?screen=RNTrackPlayer&props={"albumId":"a1","trackId":"t1008"}';

const play = (page: Page) => page.getByRole('button', { name: '播放', exact: true }).click();

/** Records which of the texts are visible together under the cover, at each change of the page. */
async function noteTitles(page: Page, texts: string[]): Promise<() => Promise<string[]>> {
  // Runs inside the page, because a look from outside could miss a state that lasts only a moment.
  // A set keeps the order of first appearance and drops repeats, so each combination is noted
  // once. The returned function reads the set later through a global, since the set itself cannot
  // be handed out of the page.
  await page.evaluate((known) => {
    const seen = new Set<string>();
    const look = () => {
      const titles = document.querySelector('[data-testid="ViewID_PlayerAlbumNameButton"]')?.parentElement;
      seen.add(known.filter((text) => titles?.textContent?.includes(text)).join(' | '));
    };
    new MutationObserver(look).observe(document, { subtree: true, childList: true, characterData: true });
    Object.assign(globalThis, { seenTitles: seen });
  }, texts);
  return () => page.evaluate(() => [...(globalThis as unknown as { seenTitles: Set<string> }).seenTitles]);
}

journey(
  'a track is shown at once, plays after a tap, and the page follows to the next one',
  '?empty=1',
  async ({ page }) => {
    // The reload after the installation makes the page start with the controlled clock from its
    // first timer on.
    await page.clock.install();
    await page.reload();
    const track = { playListType: 'trackList', playListId: 'l1', albumId: 'a169', trackId: 't169003' };
    const rnAppId = await page.evaluate((props) => {
      // Says that another device has reached 50 percent. Half of 20:14, or 1214 seconds, is 607
      // seconds, hence the 10:07 expected below.
      phone.answer('getAutoPlayInfo', ({ trackId }) => ({
        trackId,
        progress: 50,
        hashDeviceId: 'elsewhere',
      }));
      return phone.open('RNTrackPlayer', props);
    }, track);
    await page.getByText('10:07 / 20:14').waitFor();
    await untilIdle(page);
    await page.evaluate(() => phone.clearCalls());

    await play(page);
    // Once played, the time starts again from 00, although 10:07 was shown before.
    const pill = page.getByText(/^00:\d\d \/ 20:14$/);
    await pill.waitFor();
    await untilIdle(page);
    const sent = await page.evaluate(() => phone.calls('PlayerCommandToNative').map(({ params }) => params));
    expect(sent[0]).toEqual({ command: 'play', ...track, seekTime: -1, rnAppId });
    // After the one play command the page may ask for the status, and nothing else.
    expect(new Set(sent.slice(1).map(({ command }) => command))).toEqual(new Set(['checkStatus']));

    const before = ['第 3 集 码头上的口琴', '雾港来信'];
    const after = ['第 8 集 末班地铁的广播员', '夜行车：一个人的末班地铁'];
    // The watch starts before the drag, so it sees the change of track from the beginning.
    const titles = await noteTitles(page, [...before, ...after]);
    const { x, y } = (await pill.boundingBox()) ?? { x: 0, y: 0 };
    // Drags the time button to the right edge, near the end of the track. The five seconds that
    // follow on the clock let it run out and the next one begin.
    await byMouse(page, [x + 10, y + 5], [370, y + 5]);
    await page.clock.runFor(5000);
    await page.getByText(/^\d\d:\d\d \/ 42:10$/).waitFor();
    // Two entries mean that track and album title change together. A mixture of the old and the
    // new would add a third.
    expect(await titles()).toEqual([before.join(' | '), after.join(' | ')]);
  },
);

journey(
  'while a track plays for a minute, only the time renders and the host is not called',
  PLAYER,
  async ({ page }) => {
    await page.clock.install();
    await watchRedraws(page);
    await play(page);
    // Lets the start of playback pass first, so that its calls and redraws stay out of the minute
    // that is measured.
    await page.clock.runFor(3000);
    await untilIdle(page);
    await page.evaluate(() => phone.clearCalls());
    const drawn = await redraws(page, () => page.clock.runFor(60_000));
    // A minute should draw about 60 times. The lower bound guards against an empty recording, with
    // which the next check would pass for nothing.
    expect(drawn.length).toBeGreaterThan(50);
    expect(drawn.filter((text) => !/^\d\d:\d\d \/ 42:10$/.test(text))).toEqual([]);
    expect(await page.evaluate(() => phone.calls())).toEqual([]);
  },
);

journey(
  'a deleted track shows a message, and only the back button can be tapped',
  PLAYER,
  async ({ page }) => {
    await page.evaluate(() => phone.open('RNTrackPlayer', { albumId: 'a169', trackId: 't169999' }));
    await page.getByText('音频已删除').waitFor();
    // The deleted track opens on top of the player from the address, so the last screen of that
    // name is the one to look at.
    const player = page.locator('[data-screen="RNTrackPlayer"]').last();
    expect(await player.getByRole('button', { name: '播放', exact: true }).count()).toBe(0);
    await player.getByLabel('返回').click();
    await page.getByText('音频已删除').waitFor({ state: 'detached' });
  },
);

journey('a rotated phone shows its recommendations from edge to edge', PLAYER, async ({ page }) => {
  await page.getByText('推荐', { exact: true }).click();
  const title = '第 1 集 楼下的钥匙';
  await page.getByText(title).waitFor();
  await page.setViewportSize({ width: 700, height: 375 });
  // The right edge of the third card is at the margins of the page and of the card.
  await page.waitForFunction((text) => {
    const third = [...document.querySelectorAll('div')].find(({ textContent }) => textContent === text);
    return Math.round(third?.getBoundingClientRect().right ?? 0) === 700 - 18 - 20;
  }, title);
});
