/*
 * Drags rows of a podcast's track list by finger and by mouse, then saves the order and checks
 * what was stored or sent. Both kinds of input go through `pointer`, whose calls must come as
 * hold, move, lift. Positions are computed from the fixed row height, so they hold while the list
 * is at its top.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import { openScreen, tap, tip, topPage, untilIdle } from './steps';

const HANDLE_X = 347;
/** Returns the y position of a row's centre on an iPhone, while the list is at its top. */
const rowY = (index: number) => 88 + 26 + 52 * index;

/** A pointer that can rest on a handle before the drag starts. */
async function pointer(page: Page, isFinger: boolean) {
  const session = await page.context().newCDPSession(page);
  // A touch ends with an empty list of points, which is why `y` may be left out.
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
    session.send('Input.dispatchTouchEvent', {
      type,
      touchPoints: y === undefined ? [] : [{ x: HANDLE_X, y }],
    });
  const move = (y: number) => (isFinger ? touch('touchMove', y) : page.mouse.move(HANDLE_X, y));
  return {
    move,
    // The mouse has to be over the handle before its button goes down. Waiting for the floating
    // row makes sure that the drag has begun, so the next move carries the row and does not scroll
    // the list.
    async hold(y: number) {
      await (isFinger ? touch('touchStart', y) : move(y).then(() => page.mouse.down()));
      await page.getByTestId('ViewID_FloatingRow').waitFor();
    },
    async lift() {
      await (isFinger ? touch('touchEnd') : page.mouse.up());
      await page.getByTestId('ViewID_FloatingRow').waitFor({ state: 'detached' });
    },
  };
}

/**
 * Reads the newest scroll event that the screen sent to the host. Before the first one there is no
 * `contentOffset`, and the wait goes on. The end has a tolerance of one pixel for fractional
 * offsets.
 */
const untilScrolledTo = (page: Page, edge: 'top' | 'end') =>
  page.waitForFunction((wanted) => {
    const { contentOffset, contentSize } = phone.calls('onJSEvent').at(-1)?.params.data ?? {};
    return (
      contentOffset &&
      (wanted === 'top' ? contentOffset.y <= 0 : contentOffset.y >= contentSize.height - innerHeight - 1)
    );
  }, edge);

const savedOrder = (page: Page) => page.evaluate(() => orviaGlass?.server.world.trackIds('a169') ?? []);

journey(
  'a podcaster drags tracks past both edges of a long list by finger',
  '?empty=1&account=podcaster',
  async ({ page }) => {
    await openScreen(page, 'RNEditPodcastTrackList', { albumId: 'a169' });
    const finger = await pointer(page, true);
    await finger.hold(rowY(1));
    // The finger rests near the lower edge, and the list scrolls on beneath it until its end.
    await finger.move(790);
    await untilScrolledTo(page, 'end');
    await finger.lift();
    // The track above the dropped one is the album's last.
    await finger.hold(812 - 34 - 78);
    await finger.move(30);
    await untilScrolledTo(page, 'top');
    await finger.lift();
    await tap(page, '保存');
    await tip(page, '保存成功');

    await page.reload();
    const order = await savedOrder(page);
    // Moving the second row to the end gives 001, 003, …, 128, 002. The row above the last is then
    // 128, and moving it to the top gives 128, 001, 003, …, 002.
    expect([...order.slice(0, 3), order.at(-1)]).toEqual(['t169128', 't169001', 't169003', 't169002']);
    await openScreen(page, 'RNTrackPlayer', { albumId: 'a169', trackId: 't169128' });
    await topPage(page).getByTestId('ViewID_PlayerToolBarNext').click();
    await page.waitForFunction(() => orviaGlass?.player.item?.trackId === 't169001');
  },
  { hasTouch: true },
);

journey(
  'a drag by mouse renders only the rows that change places; a refused order stays',
  '?empty=1&account=podcaster',
  async ({ page }) => {
    await watchRedraws(page);
    await page.evaluate(() => {
      const trackList = Array.from({ length: 500 }, (_, at) => ({
        trackInfo: { trackId: `t${at}`, trackIdx: at + 1, title: `节目${at}` },
      }));
      phone.serve('/album/list', () => ({ albumInfo: { albumId: 'a169' }, trackList }));
    });
    await openScreen(page, 'RNEditPodcastTrackList', { albumId: 'a169' });
    const mouse = await pointer(page, false);
    await mouse.hold(rowY(1));
    const drawn = await redraws(page, async () => {
      await mouse.move(rowY(3));
      await untilIdle(page);
    });
    // From the second place to the fourth, t1 passes t2 and t3. These two move up by one and are
    // drawn anew, while the titles of the other rows stay as they are.
    expect(drawn.filter((name) => /ReorderTitle_t/.test(name))).toEqual([
      'ViewID_ReorderTitle_t2',
      'ViewID_ReorderTitle_t3',
    ]);
    await mouse.lift();
    await page.mouse.wheel(0, 5000);
    await untilIdle(page);
    expect(await page.getByTestId('ViewID_DragHandle').count()).toBeLessThanOrEqual(40);

    // Asks which element lies on top at the handle of the seventh row. While something covers the
    // list during saving, the handle is not hit and the answer is false.
    const canDrag = () =>
      page.evaluate(
        (point) => document.elementFromPoint(...point)?.closest('[data-testid=ViewID_DragHandle]') != null,
        [HANDLE_X, rowY(6)] as const,
      );
    await page.evaluate(() =>
      phone.serve('/album/edit', async (_, own) => {
        // Holds the answer back until the page gets a `release` event, so the saving state lasts
        // long enough to be checked.
        await new Promise((resolve) => addEventListener('release', resolve));
        return own();
      }),
    );
    // The second attempt sends the same body, which shows that the refusal did not undo the drag.
    for (const _attempt of [1, 2]) {
      await tap(page, '保存');
      await page.getByTestId('ViewID_EditorSaving').waitFor();
      expect(await canDrag()).toBe(false);
      await page.evaluate(() => dispatchEvent(new Event('release')));
      await tip(page, '保存失败，请重试');
      expect(await canDrag()).toBe(true);
    }
    // The order is now t0, t2, t3, t1, and `idx` counts from 1. t0 and the rows from t4 on keep
    // their places and are not sent.
    const updateTrackList = [
      { trackId: 't2', idx: 2 },
      { trackId: 't3', idx: 3 },
      { trackId: 't1', idx: 4 },
    ];
    const body = { updateType: 1, albumId: 'a169', updateTrackList };
    expect(await page.evaluate(() => phone.calls('postCGI').map(({ params }) => params.params))).toEqual([
      body,
      body,
    ]);
  },
);
