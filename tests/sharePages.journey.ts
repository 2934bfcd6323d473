/*
 * Shares a track, albums and a weekly card, and follows a book that is not out yet. Journeys that
 * make a picture wait for the host's message, let `expectCodeOf` read the code on the top page,
 * and call `closePicture` before they go on with the page below. Network, account and served
 * answers are changed on the way, so later steps rely on the state that earlier ones have left.
 */
import type { Page } from 'playwright-core';
import { journey, takePicture } from './journey';
import {
  boxOf,
  choose,
  device,
  eventsNamed,
  openScreen,
  requestsTo,
  shownOnTop,
  tap,
  tip,
  topPage,
  untilIdle,
} from './steps';

const SHARE_PAGE = 'https://www.orvia.example/album-share/index';
/**
 * `expectCodeOf` multiplies page coordinates by 3 to find pixels of the screenshot, so every
 * journey that calls it needs this scale.
 */
const SHARP = { deviceScaleFactor: 3 };

/** Reads the QR code from a screenshot and compares it with that of the link. */
async function expectCodeOf(page: Page, link: string): Promise<void> {
  // `data` has one entry for each module, row by row, and 1 is dark. The correction level has to
  // be the one of the drawn code, because another level gives another pattern for the same link.
  const { size, data } = require('qrcode').create(link, { errorCorrectionLevel: 'L' }).modules;
  const box = await boxOf(topPage(page).getByTestId('ViewID_QRCode'));
  const shot = (await takePicture(page)).toString('base64');
  const read = await page.evaluate(
    async ({ shot, box, size }) => {
      const picture = await createImageBitmap(await (await fetch(`data:image/png;base64,${shot}`)).blob());
      const canvas = new OffscreenCanvas(picture.width, picture.height).getContext('2d');
      canvas?.drawImage(picture, 0, 0);
      // The browser draws the code from a whole pixel on.
      const middle = (start: number, module: number) =>
        Math.floor(3 * (Math.round(start) + ((module + 0.5) * box.width) / size));
      // Entry `at` is in column `at % size` and row `at / size`, rounded down. With 25 modules in
      // a box 100 wide that starts at 20.4, column 2 is read at 3 * (20 + 2.5 * 4) = 90, the
      // middle of the module. Rows use the width too, so the code has to be square.
      return Array.from({ length: size * size }, (_, at) => {
        const pixel = canvas?.getImageData(
          middle(box.x, at % size),
          middle(box.y, Math.floor(at / size)),
          1,
          1,
        );
        // The red channel is enough to tell dark from light. A value below 128 gives 1, as in
        // `data`.
        return Number((pixel?.data[0] ?? 0) < 128);
      });
    },
    { shot, box, size },
  );
  expect(read.join('')).toBe([...data].join(''));
}

/**
 * The picture lies over the page, so the next step has to wait until it is gone. Where no picture
 * is open, the wait ends at once.
 */
async function closePicture(page: Page): Promise<void> {
  await page.keyboard.press('Escape');
  await page.locator('.picture').waitFor({ state: 'detached' });
}

journey(
  'a track goes to a friend, and into a picture',
  '?screen=RNTrackPlayer&props={"albumId":"a1","trackId":"t1008"}',
  async ({ page }) => {
    async function share(way: string) {
      await untilIdle(page);
      await page.getByLabel('分享', { exact: true }).click();
      await choose(page, way);
    }
    await share('发给朋友');
    await tap(page, '三月的雨');
    await tip(page, '已发给三月的雨');
    await share('发给朋友');
    // The first sending has made 三月的雨 a recent contact, so the name must now be in the first row.
    await shownOnTop(page, '最近联系').waitFor();
    expect(
      await topPage(page)
        .getByTestId(/^ViewID_PickerRow/)
        .first()
        .innerText(),
    ).toBe('三月的雨');
    await tap(page, '三月的雨');

    await share('生成图片');
    await tip(page, '图片已生成');
    await shownOnTop(page, '林小满推荐').waitFor();
    await expectCodeOf(page, `${SHARE_PAGE}?senderVid=1001&albumId=a1&trackId=t1008`);
    await closePicture(page);

    // A guest gets the request to log in instead of the friends to choose from.
    await device(page, { account: 'guest' });
    await page.getByLabel('分享', { exact: true }).click();
    await page.getByText('发给朋友').click();
    await page.getByText('请先登录').waitFor();
  },
  SHARP,
);

journey(
  "an album's page shares the album, not one of its tracks",
  '?screen=RNPlayerAlbumDetail&props={"albumId":"a169"}',
  async ({ page }) => {
    await untilIdle(page);
    await page.getByLabel('分享', { exact: true }).click();
    await choose(page, '生成图片');
    await tip(page, '图片已生成');
    // The link of an album still has `trackId`, with nothing after it. Without the parameter the
    // code would be a different one.
    await expectCodeOf(page, `${SHARE_PAGE}?senderVid=1001&albumId=a169&trackId=`);
  },
  SHARP,
);

journey(
  "the picture of one's own podcast leaves a wide page as it is, and needs no network",
  '?screen=RNMyPodcast',
  async ({ page }) => {
    await untilIdle(page);
    const card = page.getByTestId('ViewID_MyPodcastCard');
    // Measured before the sharing starts, to show at the end that making the picture has not moved
    // or resized the card on the page.
    const before = await boxOf(card);
    await device(page, { network: 'none' });
    await tap(page, '分享我的音频号');
    await choose(page, '生成图片');
    await tip(page, '图片已生成');
    await shownOnTop(page, '这是我的音频号，分享给你一起听').waitFor();
    await expectCodeOf(page, `${SHARE_PAGE}?senderVid=1001&albumId=a58&trackId=`);
    expect(await boxOf(card)).toEqual(before);
    expect(await eventsNamed(page, 'ShareAlbumAsImageReady')).toMatchObject([{ data: { albumId: 'a58' } }]);
    // No link was opened, so the picture was made without leaving the page.
    expect(await page.evaluate(() => phone.calls('navigateToURL'))).toEqual([]);
  },
  { ...SHARP, viewport: { width: 1024, height: 768 } },
);

journey(
  'the weekly card is whole, with and without an album',
  '?theme=white',
  async ({ page }) => {
    async function share(height: number) {
      // Earlier events are dropped, so the wait and `ready` can only find the event of this share.
      // The height is then checked twice: as the event states it and as the top screen is drawn.
      await page.evaluate(() => phone.clearCalls());
      await page.getByLabel('分享', { exact: true }).click();
      await page.waitForFunction(() => phone.calls('onJSEvent').some(({ params }) => params.imageHeight));
      const [ready] = await eventsNamed(page, 'SharePageAsImageReady');
      expect(ready).toMatchObject({ imageHeight: height, imageWidth: 375 });
      expect((await boxOf(topPage(page).locator('.screen'))).height).toBe(height);
      return ready.data;
    }
    await page.getByRole('button', { name: '在听', exact: true }).click();
    await page.locator('.strip').getByText('听过').click();
    const { albumId } = await share(560);
    await shownOnTop(page, '本周收听最久的专辑').waitFor();
    await expectCodeOf(page, `${SHARE_PAGE}?albumId=${albumId}&from=weelyReportShare&senderVid=1001`);
    await closePicture(page);

    // This answer has no album, so the card is shorter, 429 instead of 560.
    await page.evaluate(() => phone.serve('/week/report', () => ({ succ: 1 })));
    await share(429);
    await shownOnTop(page, 'Orvia').waitFor();
    await closePicture(page);

    // The history page has its own copy of the figures, which is used if nothing else is stored.
    await device(page, { network: 'none' });
    // The copies are removed one after the other. Without the first, the picture is still made
    // from the second; without both and without a network, nothing is left to draw and the failure
    // is told.
    for (const key of ['RN_TimeWallet', 'RN_PlayHistory_TimeWallet']) {
      await page.evaluate((stored) => phone.storage.set(stored, null), key);
      await page.getByLabel('分享', { exact: true }).click();
      await tip(page, key === 'RN_TimeWallet' ? '图片已生成' : '图片生成失败，请重试');
      await closePicture(page);
    }
  },
  SHARP,
);

journey(
  'a listener waits for a book, and reads it elsewhere meanwhile',
  '?screen=RNUnreleasedAlbumPage',
  async ({ page }) => {
    await untilIdle(page);
    // The phone refuses the first attempt, so the page must go on showing 326 and offering the
    // button.
    await page.evaluate(() => phone.serve('/album/notfound', () => ({ succ: 0 })));
    await tap(page, '上架通知我');
    await untilIdle(page);
    await shownOnTop(page, '326人在等待上架通知').waitFor();
    await page.evaluate(() => phone.serve('/album/notfound', null));
    // Two quick taps may send only one request. Together with the refused one that makes the 2
    // expected below.
    await shownOnTop(page, '上架通知我').dblclick();
    await tip(page, '订阅成功');
    expect(await requestsTo(page, '/album/notfound')).toHaveLength(2);

    await page.reload();
    await untilIdle(page);
    // The one new subscription is counted after the reload: 326 + 1.
    await shownOnTop(page, '327人在等待上架通知').waitFor();
    await device(page, { network: 'none' });
    await openScreen(page, 'RNUnreleasedAlbumPage', { bookId: 'b1' });
    await shownOnTop(page, '已订阅上架通知').waitFor();
    await tap(page, '去Lektra阅读');
    await tap(page, '第2章 历山山下古帝遗踪');
    // The button opens the book, and the row of a chapter adds its number to the link.
    expect(
      await page.evaluate(() => phone.calls('launch3rdApplication').map(({ params }) => params.scheme)),
    ).toEqual(['lektra://reading?bookId=b1', 'lektra://reading?bookId=b1&chapter=2']);
  },
);
