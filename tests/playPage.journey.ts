/*
 * Operates the player page and checks both what it shows and what it sends to the host. For the
 * exact timings the host's own player is silenced, and the journey sends the status events itself,
 * so that no real playback moves the time in between. The remaining journeys leave the host to
 * answer, and read its recorded calls to see which commands the taps have caused.
 */
import { decodeReport } from 'phone/host/reports';
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { byFinger, byMouse } from './pointer';
import { redraws, watchRedraws } from './redraws';
import { repeatUntil, untilIdle } from './steps';

const PLAYER = '?screen=RNTrackPlayer&props={"albumId":"a1","trackId":"t1008"}';

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/**
 * Starts the track in the host. From then on the host sends only the player events that the journey sends.
 */
async function mutePlayer(page: Page, elapse: number): Promise<void> {
  // The page must be idle before the host's answer is replaced, or a command still under way could
  // reach the real player. The status sent afterwards gives the page its starting time.
  await untilIdle(page);
  await page.evaluate(() => phone.answer('PlayerCommandToNative', () => undefined));
  await sendPlayerStatus(page, elapse);
  await untilIdle(page);
}

/**
 * Without a command the event is a plain status. With `seekEnd` it goes out as a command to the
 * page, which tells it that the host has finished seeking. The duration of 2530 seconds is the
 * 42:10 that the journeys look for.
 */
const sendPlayerStatus = (page: Page, elapse: number, command?: 'seekEnd') =>
  page.evaluate(
    (said) => {
      const item = { playListType: 'album', playListId: 'a1', albumId: 'a1', trackId: 't1008' };
      const subevent = said.command ? 'PlayerCommandToRN' : 'PlayerStatusToRN';
      phone.emit({ subevent, status: 'playing', duration: 2530, remainSeconds: 60, ...said, ...item });
    },
    { elapse, command },
  );

async function middleOf(page: Page, text: string): Promise<[x: number, y: number]> {
  const box = await page.getByText(text, { exact: true }).first().boundingBox();
  return box ? [box.x + box.width / 2, box.y + box.height / 2] : [Number.NaN, Number.NaN];
}

describe.each([
  ['a mouse', byMouse],
  ['a finger', byFinger],
])('by %s', (_, drag) => {
  journey(
    'the time button can be dragged to another time and stays there, and the page does not change',
    PLAYER,
    async ({ page }) => {
      // 2400 seconds is 40:00, the text by which the time button is found below.
      await mutePlayer(page, 2400);
      // Clears the calls made while the page opened, so that the lists of commands and reports
      // checked at the end begin with the drag.
      await page.evaluate(() => phone.clearCalls());
      const title = await middleOf(page, '第 8 集 末班地铁的广播员');
      const [x, y] = await middleOf(page, '40:00 / 42:10');
      // Moves 150 pixels to the left and by nothing vertically. The button lands on 03:00, which
      // is 180 seconds.
      await drag(page, [x, y], [x - 150, y]);
      await page.getByText('03:00 / 42:10').waitFor();
      // The host still reports the old position, one second on. The button must not jump back to
      // 40:01 while the seek is unanswered.
      await sendPlayerStatus(page, 2401);
      await untilIdle(page);
      expect(await page.getByText('03:00 / 42:10').count()).toBe(1);
      expect(await middleOf(page, '第 8 集 末班地铁的广播员')).toEqual(title);
      // Only the end of the seek lets the host's time through again: 185 seconds shows as 03:05.
      await sendPlayerStatus(page, 185, 'seekEnd');
      await page.getByText('03:05 / 42:10').waitFor();

      const sent = await page.evaluate(() => phone.calls('PlayerCommandToNative'));
      // Exactly one seek may be sent for the whole drag. With zero digits, `closeTo` accepts a
      // difference below half a second, so 180.3 passes and 180.1 does not.
      expect(sent.map(({ params }) => params)).toEqual([
        expect.objectContaining({ command: 'seek', seekTime: expect.closeTo(180.7, 0), trackId: 't1008' }),
      ]);
      const [report] = await page.evaluate(() => phone.calls('osslog'));
      // The progress is the change in whole seconds: 180 minus 2400 is -2220.
      expect(decodeReport(report.params.logId, report.params.content)).toMatchObject({
        action: 'player_action_use_progress_bar',
        actionContext: 'albumId=a1&trackId=t1008&playListId=a1&progress=-2220',
        scene: 'track_player',
      });
    },
    { hasTouch: true },
  );
});

journey('while a track plays, only its time renders', PLAYER, async ({ page }) => {
  await watchRedraws(page);
  // Starts at 01:40 before the recording, so only the two later seconds may be drawn.
  await mutePlayer(page, 100);
  const drawn = await redraws(page, async () => {
    await sendPlayerStatus(page, 101);
    await sendPlayerStatus(page, 102);
    await page.getByText('01:42 / 42:10').waitFor();
  });
  expect(drawn).toEqual(['01:41 / 42:10', '01:42 / 42:10']);
});

journey('the listener chooses with the host, and the player shows it', PLAYER, async ({ page }) => {
  await press(page, '播放');
  await press(page, '语速设置');
  await press(page, '1.5x');
  await page.getByLabel('语速设置').getByText('1.5x').waitFor();
  await press(page, '定时关闭');
  await press(page, '15分钟');
  // Accepts 14 or 15 minutes, because the countdown may already have passed its first second when
  // it is read.
  await page
    .getByLabel('定时关闭')
    .getByText(/^1[45]:\d\d$/)
    .waitFor();
  await press(page, '背景音乐');
  await page.getByLabel('背景音乐').getByText('off').waitFor();

  const filledIcon = page.getByLabel('订阅').locator('img[src*="subscribed"]');
  // Keeps only commands that carry `toSubscribe`. The comparison with undefined matters, because 0
  // is the value for unsubscribing and a plain truth test would drop it.
  const subscriptions = async () => {
    const sent = await page.evaluate(() => phone.calls('PlayerCommandToNative'));
    return sent.map(({ params }) => params.toSubscribe).filter((to) => to !== undefined);
  };
  await press(page, '订阅');
  await filledIcon.waitFor({ state: 'attached' });
  // Repeated, because the button ignores the second tap of a double tap.
  await repeatUntil(
    page,
    async () => (await subscriptions()).length > 1,
    () => press(page, '订阅'),
  );
  await filledIcon.waitFor({ state: 'detached' });
  expect(await subscriptions()).toEqual([1, 0]);
});

journey('the cover flips to the listener’s progress, and back', PLAYER, async ({ page }) => {
  await untilIdle(page);
  // Served before the tap on play, so that the progress and its gift id are there when the cover
  // turns.
  await page.evaluate(() =>
    phone.serve('/album/listendata', () => ({ type: 'progress', progress: 50, giftId: 'g1' })),
  );
  await press(page, '播放');
  const share = page.getByRole('button').filter({ hasText: '邀请好友收听' });
  const tapCover = () => page.getByLabel('专辑封面').click({ position: { x: 30, y: 30 } });
  await share.waitFor();
  await tapCover();
  // The share button has to leave the document, not merely be hidden, before the cover is tapped
  // back.
  await share.waitFor({ state: 'detached' });
  await tapCover();
  await share.click();
  const sent = await page.evaluate(() => phone.calls('PlayerCommandToNative'));
  expect(sent.at(-1)?.params).toMatchObject({ command: 'share', shareTabIndex: 0, giftId: 'g1' });
});

journey(
  'all controls are reachable on the smallest phone, and in landscape',
  '?empty=1&os=android',
  async ({ page }) => {
    await page.evaluate(() => {
      phone.serve('/track/unlock/inlet', () => ({ hasInlet: true }));
      return phone.open('RNTrackPlayer', { albumId: 'a1', trackId: 't1008' });
    });
    await page.getByRole('button', { name: /助力解锁/ }).waitFor();
    for (const [width, height] of [
      [320, 568],
      [740, 360],
    ]) {
      await page.setViewportSize({ width, height });
      await untilIdle(page);
      for (const name of ['播放', '点赞', '订阅']) {
        // A button passes when its lower edge lies above the bottom of the window. One without a
        // box does not pass yet, so the check is repeated while the layout settles.
        await repeatUntil(page, async () => {
          const box = await page.getByRole('button', { name, exact: true }).boundingBox();
          return box && box.y + box.height < height;
        });
      }
    }
  },
);
