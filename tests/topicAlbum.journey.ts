/*
 * Follows a topic album from the player into its tab, through playback, scrolling and an upload,
 * and then opens albums with no tracks or no network. The upload is checked twice, on the open
 * screen and after a reload.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { goBack, openScreen, repeatUntil, screenOf, scrollTo, shown, untilIdle } from './steps';

const cards = (page: Page) => page.getByTestId('ViewID_TopicListCard');
/**
 * Gives undefined while the header has no box, which equals neither of the expected heights.
 */
const headerHeight = async (page: Page) =>
  (await page.getByTestId('ViewID_TopicListHeader').boundingBox())?.height;

journey(
  'a topic album opens as its tab, plays, pages and takes an upload',
  '?screen=RNTrackPlayer&props={"albumId":"a240","trackId":"t240046"}',
  async ({ page }) => {
    const openTab = async () => {
      await page.getByTestId('ViewID_PlayerAlbumNameButton').click();
      await shown(page, '录制中 · 23人围观').waitFor();
      await untilIdle(page);
    };
    // The tab is opened twice, because the card must still be marked as playing after the screen
    // was left.
    await openTab();
    await cards(page).first().getByText('草稿').waitFor();
    const card = cards(page).filter({ hasText: '今天的第一场雪' });
    await card.getByText('今天的第一场雪').click();
    await card.getByText('正在收听').waitFor();
    await goBack(page);
    await openTab();
    await card.getByText('正在收听').waitFor();

    expect(await headerHeight(page)).toBe(193);
    await scrollTo(page, shown(page, '清晨五点四十，第一只乌鸫'));
    expect(await headerHeight(page)).toBe(145);
    await shown(page, '话题').click();
    // The header does not have its full height at once after the jump to the top, so the height is
    // polled.
    await repeatUntil(page, async () => (await headerHeight(page)) === 193);

    await shown(page, '上传').click();
    await page.locator('dialog textarea').fill('楼下的桂花树');
    await shown(page, '发送').click();
    await cards(page).first().getByText('楼下的桂花树').waitFor();
    await page.reload();
    await openScreen(page, 'RNPlayerTopicList', { albumId: 'a240' });
    await cards(page).filter({ hasText: '楼下的桂花树' }).getByText('林小满').waitFor();
    await shown(page, '#我家窗外的声音').click();
    await page.locator('dialog').getByText('推开窗').waitFor();
  },
);

journey(
  'a topic album without tracks, and without a network',
  '?screen=RNPlayerTopicList',
  async ({ page }) => {
    await shown(page, '今天的第一场雪').waitFor();
    await untilIdle(page);
    // The first visit stored this album, so it shows without a network. a241 was not visited and
    // has to offer a retry.
    await page.goto(`${page.url()}&network=none`);
    await shown(page, '今天的第一场雪').waitFor();
    await openScreen(page, 'RNPlayerTopicList', { albumId: 'a241' });
    await page.evaluate(() => phone.device({ network: 'good' }));
    await shown(page, '加载失败 · 重试').click();
    await shown(page, '此话题暂无内容').waitFor();
    await screenOf(page, 'RNPlayerTopicList').getByText('开麦聊聊').waitFor();
  },
);
