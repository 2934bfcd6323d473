// The phone's own parts around the screens.

import { journey, moving } from './journey';
import {
  afterDoubleTap,
  boxOf,
  button,
  device,
  goBack,
  leave,
  openScreen,
  screenOf,
  shown,
  topPage,
  untilIdle,
} from './steps';

/** The parts of the host that a screen can use. */
interface Glass {
  /**
   * Journeys cast the global `orviaHost` to this type by way of `unknown`, so the type checker
   * does not notice when the host's names change.
   */
  modules: {
    LKRCTNavigator: { navigateToURL(url: string): void };
    LKRCTManager: { callNativeMethodNoCallback(method: string, params: object): void };
  };
  onEvent(listener: (name: string, event: unknown) => void): void;
}

journey(
  'a link opens a page over the tabs, and back returns to them',
  '?',
  async ({ page }) => {
    const mine = page.getByRole('button', { name: '我的', exact: true });
    // The tab is chosen before the link opens, so that the last line can tell a return to this tab
    // from a return to another one.
    await mine.click();
    await page.evaluate(() =>
      (orviaHost as unknown as Glass).modules.LKRCTNavigator.navigateToURL(
        'orvia://member?title=会员&from=mine',
      ),
    );
    await page.getByRole('heading', { name: '会员' }).waitFor();
    await mine.waitFor({ state: 'hidden' });
    await page.getByRole('button', { name: '返回' }).click();
    // The page shows the parameters of its link, and this text is one of them. Once it has left
    // the document, the page is really gone and not just moving away.
    await page.getByText('from: mine').waitFor({ state: 'detached' });
    expect(await mine.getAttribute('aria-current')).toBe('page');
  },
  moving,
);

journey(
  'two quick taps on the back button close one page',
  '?empty=1',
  async ({ page }) => {
    for (const screen of ['RNMyPodcast', 'RNPlayHistory']) {
      await openScreen(page, screen);
    }
    // This is the third page. The two below it are there for a second tap to hit.
    await openScreen(page, 'RNStoreTopicList', { topicId: 'p1' });
    await button(topPage(page), '返回').dblclick();
    await screenOf(page, 'RNStoreTopicList').waitFor({ state: 'detached' });
    // The page right below must still be open. Its own back button could have taken the second
    // tap.
    expect(await screenOf(page, 'RNPlayHistory').count()).toBe(1);
  },
  moving,
);

// Browsers count such clicks like those of a double click.
journey(
  'a tap on the back button closes a page, even if it soon follows another one',
  '?empty=1',
  async ({ page }) => {
    const screens = ['RNMyPodcast', 'RNPlayHistory'];
    for (const screen of screens) {
      await openScreen(page, screen);
    }
    // The pointer is placed once and does not move again, so both pages must have their button at
    // the same place.
    await button(topPage(page), '返回').hover();
    // `reverse` puts the page opened last first, because that one is on top and closes first.
    for (const [index, screen] of screens.reverse().entries()) {
      // The count is 1 for the first tap and 2 for the second, so the browser reports the second
      // like the end of a double click. It must close its page nevertheless.
      await page.mouse.down({ clickCount: index + 1 });
      await page.mouse.up({ clickCount: index + 1 });
      await screenOf(page, screen).waitFor({ state: 'detached' });
      // Leaves the time of a double tap between the two, so the second one counts as a tap of its
      // own.
      await afterDoubleTap(page);
    }
  },
  moving,
);

journey(
  'the second tap of a double tap does not close what the first has opened',
  '?screen=RNTrackPlayer',
  async ({ page }) => {
    await untilIdle(page);
    // The backdrop of the dialog covers the button. A tap there closes the dialog.
    await topPage(page).getByLabel('分享', { exact: true }).dblclick();
    // Gives the second tap time to take effect. Counting at once could find a dialog that is just
    // about to close.
    await untilIdle(page);
    expect(await page.locator('dialog').count()).toBe(1);
  },
);

journey('the host’s bar shows what a screen asks for, and tells of a tap', '?empty=1', async ({ page }) => {
  const rnAppId = await page.evaluate(async () => {
    const { modules, onEvent } = orviaHost as unknown as Glass;
    const opened = await phone.open('RNTestPages');
    // Each event replaces the one before, so the check at the end compares the last event that the
    // host has sent.
    onEvent((_, event) => {
      Object.assign(globalThis, { heard: event });
    });
    const call = modules.LKRCTManager.callNativeMethodNoCallback;
    const right = [{ itemTag: 'apply', itemText: '开通音频号', itemColor: '#FF3C5A' }];
    // The bar belongs to one page, so both calls name it by the id that `open` returned. The event
    // of the tap has to carry the same id.
    call('setNavigationProps', { rnAppId: opened, title: { text: '播客' } });
    call('setNativeProps', { rnAppId: opened, props: { navBarButtonItems: { right } } });
    return opened;
  });
  await page.getByRole('heading', { name: '播客' }).waitFor();
  await page.getByRole('button', { name: '开通音频号' }).click();
  expect(await page.evaluate(() => (globalThis as unknown as { heard: unknown }).heard)).toEqual({
    subevent: 'PageNavBarItemClicked',
    rnAppId,
    itemTag: 'apply',
  });
});

journey('the answer to a question reaches the screen that asked', '?empty=1', async ({ page }) => {
  await page.evaluate(() => {
    const { modules, onEvent } = orviaHost as unknown as Glass;
    onEvent((_, event) => {
      Object.assign(globalThis, { heard: event });
    });
    const actions = [
      { name: '取消', actionId: 'cancel', style: 0 },
      { name: '删除', actionId: 'delete', style: 1 },
    ];
    modules.LKRCTManager.callNativeMethodNoCallback('showAlert', {
      rnAppId: 7,
      alertId: 'a',
      title: '删除这条评论？',
      actions,
    });
  });
  // Escape must leave the question open, otherwise the next line would find no button to tap.
  await page.keyboard.press('Escape');
  await page.getByRole('dialog').getByRole('button', { name: '删除' }).click();
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  // The id of the screen and of the question come back unchanged, with the `actionId` of the
  // tapped option. A screen can tell by them that the answer is its own.
  expect(await page.evaluate(() => (globalThis as unknown as { heard: unknown }).heard)).toEqual({
    subevent: 'AlertSelectionEvent',
    rnAppId: 7,
    alertId: 'a',
    actionId: 'delete',
  });
});

journey(
  'an open input closes when another account logs in, and keeps its text for its author',
  '?screen=RNPlayerAlbumDetail',
  async ({ page }) => {
    const field = page.locator('dialog textarea');
    // Opens the host's input for the same album each time, so a difference in its text can only
    // come from the account.
    const rate = () =>
      page.evaluate(() =>
        (orviaHost as unknown as Glass).modules.LKRCTNavigator.navigateToURL(
          'orvia://editRatingReview?albumId=a1&ratingLevel=2',
        ),
      );
    await rate();
    await field.fill('只听了一半');
    await device(page, { account: 'podcaster' });
    await field.waitFor({ state: 'detached' });
    await rate();
    // The other account must not see what was typed before it logged in.
    expect(await field.inputValue()).toBe('');
    await device(page, { account: 'listener' });
    await field.waitFor({ state: 'detached' });
    await rate();
    // The unsent text is back for `listener`, the account in which it was typed. So closing the
    // input keeps the text, separately for each account.
    expect(await field.inputValue()).toBe('只听了一半');
  },
);

journey('after a file has been saved, the same screens are open', '?', async ({ page }) => {
  const mine = page.getByRole('button', { name: '我的', exact: true });
  await mine.click();
  await openScreen(page, 'RNPlayerAlbumDetail', { albumId: 'a1' });
  await openScreen(page, 'RNAlbumRatingList', { albumId: 'a1' });
  // Does what precedes the reload when a file is saved: it keeps the open screens for the next
  // start. Without this call a reload opens the address alone, as a later journey shows. Where the
  // function is not defined, the call does nothing.
  await page.evaluate(() => keepPlace?.());
  await page.reload();
  await screenOf(page, 'RNAlbumRatingList').waitFor();
  await goBack(page);
  // Going back twice shows that the whole stack was restored: the album's page under the ratings,
  // and the chosen tab under both.
  await shown(page, '夜行车：一个人的末班地铁').waitFor();
  await goBack(page);
  expect(await mine.getAttribute('aria-current')).toBe('page');
});

journey('screens that a mistake keeps closed open once it is mended', '?', async ({ page, expectError }) => {
  // Announced first, because the empty bundle below leads to this error.
  expectError(/does not register "RNAlbumRatingList"/);
  const bundle = '**/albumRatingList.bundle.js';
  const problem = page.getByRole('alert');
  // Answers with an empty script, which loads but registers no screen. This lasts until `unroute`.
  const makeMistake = () =>
    page.route(bundle, (route) => route.fulfill({ contentType: 'text/javascript', body: '' }));
  const saveFile = async () => {
    await page.evaluate(() => keepPlace?.());
    await page.reload();
  };
  await openScreen(page, 'RNAlbumRatingList', { albumId: 'a1' });
  await makeMistake();
  await saveFile();
  await problem.waitFor();
  // With the real bundle back, the same kind of reload must open the screen that failed before. So
  // the failure has not removed it from the kept place.
  await page.unroute(bundle);
  await saveFile();
  await screenOf(page, 'RNAlbumRatingList').waitFor();
  await makeMistake();
  await saveFile();
  await problem.waitFor();
  // A reload by hand opens the address.
  await page.reload();
  await untilIdle(page);
  // The bundle is still the empty one. The alert is gone because the address `?` does not open the
  // broken screen.
  expect(await problem.count()).toBe(0);
});

journey(
  'the workshop keeps the chosen screen and settings, and decodes telemetry',
  '',
  async ({ page }) => {
    const glass = page.frameLocator('#glass');
    await page.getByRole('radio', { name: 'Android' }).check();
    await page.getByRole('radio', { name: 'Dark' }).check();
    await glass.locator(':root[data-os="android"][data-theme="dark"]').waitFor();
    // Written in small letters and without the prefix, so the search has to ignore case and match
    // inside a name.
    await page.getByPlaceholder('Find a screen').fill('trackplayer');
    await page.getByRole('button', { name: 'RNTrackPlayer' }).click();
    await glass.getByText('播放', { exact: true }).waitFor();
    // Nothing is chosen again after this, so the screen, the system and the theme must all come
    // from what was kept.
    await page.reload();
    await glass.getByText('播放', { exact: true }).waitFor();
    expect(await glass.locator(':root').evaluate(({ dataset }) => [dataset.os, dataset.theme])).toEqual([
      'android',
      'dark',
    ]);
    // The report is sent from inside the phone's frame in its encoded form. The readable text is
    // looked for in the page around it.
    await glass.locator(':root').evaluate(() =>
      (orviaHost as unknown as Glass).modules.LKRCTManager.callNativeMethodNoCallback('osslog', {
        logId: 'ov_common_report',
        content: 'CgMg6QcQBQ==',
      }),
    );
    await page.getByText('{"baseLog":{"vid":1001},"sid":5}').waitFor();
  },
  { viewport: { width: 1280, height: 860 } },
);

journey(
  'what is tapped beside the phone while it starts is done when it has started',
  '',
  async ({ page }) => {
    // The function given to `Promise` runs at once, so `start` is already the real `resolve` when
    // it is called below. The empty one is just a first value.
    let start = () => {};
    const started = new Promise<void>((resolve) => {
      start = resolve;
    });
    // Holds back the host's files, so the phone cannot start before all the taps have been made.
    await page.route('**/phone/host*', async (route) => {
      await started;
      await route.continue();
    });
    await page.getByRole('radio', { name: 'Android' }).check();
    // The reset comes after the choice of Android and before the others. Android is still expected
    // at the end, so a reset must not undo it.
    await page.getByRole('button', { name: 'Reset the phone' }).click();
    await page.getByRole('radio', { name: 'Slow' }).check();
    await page.getByRole('radio', { name: 'Podcaster' }).check();
    start();
    await page.waitForFunction(() => {
      const { orviaGlass } = window.frames[0] as unknown as typeof globalThis;
      // While the phone has not started there is no `orviaGlass`. The empty object then gives
      // `,,`, which does not match, instead of an error.
      const { os, network, account } = orviaGlass?.device.current ?? {};
      return [os, network, account].join() === 'android,slow,podcaster';
    });
    // The control beside the phone has to agree with the phone, and not fall back when it starts.
    expect(await page.getByRole('radio', { name: 'Podcaster' }).isChecked()).toBe(true);
  },
  { viewport: { width: 1280, height: 860 } },
);

journey(
  'the back key closes the page on top, then the sheet that it had covered',
  '?screen=RNTrackPlayer&props={"albumId":"a1","trackId":"t1008"}',
  async ({ page }) => {
    const comments = page.locator('[data-modal]');
    await page.getByLabel('评论', { exact: true }).click();
    await comments.getByText('发表评论…').waitFor();
    await openScreen(page, 'RNSearch');
    await page.getByRole('textbox').first().focus();
    // While the input has the focus, going back must not close the page yet. `leave` waits for the
    // search screen before it goes back once more, and would fail if it were gone.
    await goBack(page);
    await leave(page, screenOf(page, 'RNSearch'));
    // The sheet must be there again with its content, because only the page over it was closed.
    await comments.getByText('发表评论…').waitFor();
    await goBack(page);
    await comments.waitFor({ state: 'detached' });
    await screenOf(page, 'RNTrackPlayer').waitFor();
  },
);

journey(
  'covers load once the network is back, and the delete bar is at the bottom while something plays',
  '?os=android',
  async ({ page }) => {
    await untilIdle(page);
    await device(page, { network: 'none' });
    await page.evaluate(() =>
      orviaGlass?.player.play({ playListType: 'album', playListId: 'a1', albumId: 'a1', trackId: 't1008' }),
    );
    // Without a network the cover has no `src`. It must get one after the change to `good`, with
    // no tap or reload in between.
    await page.locator('.mini img:not([src])').waitFor();
    await device(page, { network: 'good' });
    await page.locator('.mini img[src]').waitFor();

    await page.locator('nav.tabs').getByRole('button', { name: '在听' }).click();
    await shown(page, '听过').click();
    await shown(page, '管理').click();
    // The small player makes room while rows are being chosen, although the track goes on.
    await page.locator('.mini').waitFor({ state: 'hidden' });
    await untilIdle(page);
    const { y, height } = await boxOf(page.locator('.under-strip:not(.covered) > .screen'));
    // The glass is 812 high, so less than 40 may be left under the screen: an end at 780 passes,
    // one at 760 does not. Space still kept for the hidden player would show here.
    expect(y + height).toBeGreaterThan(812 - 40);
  },
);
