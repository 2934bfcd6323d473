/*
 * Walks through applying for a podcast channel as a user would, in three journeys: the whole form
 * with its phone check, copying the official account, and the way in from the channel's bar. The
 * steps of a journey build on each other, because drafts, the requested code and the countdown
 * carry over from one step to the next. Most lookups go through the page on top, since covered
 * pages stay in the document.
 */
import type { Page } from 'playwright-core';
import { journey } from './journey';
import { redraws, watchRedraws } from './redraws';
import { choose, compose, shownOnTop, tap, tip, topPage, untilIdle } from './steps';

const field = (page: Page, label: string) => topPage(page).getByLabel(label, { exact: true });

async function openFromMeTab(page: Page): Promise<void> {
  await page.getByRole('button', { name: '我的', exact: true }).click();
  await page.getByText('开通音频号').click();
}

journey('a newcomer applies, across two reloads', '?account=newcomer', async ({ page }) => {
  await openFromMeTab(page);
  await choose(page, '同意并继续');
  await shownOnTop(page, '音频号名称').click();
  await page.keyboard.type('雾港来信');
  await field(page, '上传音频号封面').click();
  await choose(page, '月');

  await watchRedraws(page);
  await openFromMeTab(page);
  // The label now says 更换 instead of 上传, which shows that the cover chosen earlier was kept. The
  // next step stays locked because the two descriptions are still empty.
  await field(page, '更换音频号封面').waitFor();
  expect(await topPage(page).getByRole('button', { name: '下一步' }).isDisabled()).toBe(true);
  await field(page, '音频号简介').fill('把耳朵借给路过的人。');
  await field(page, '介绍你自己').fill('做过三年校园广播。');
  // 山 is chosen twice. One picture is deleted afterwards and two are counted at the end, so these
  // four choices must leave three pictures.
  for (const photo of ['山', '海', '山', '窗']) {
    await field(page, '添加图片').click();
    await choose(page, photo);
  }
  await field(page, '删除图片').first().click();
  await tap(page, '下一步');
  await tip(page, '该名称已被使用');
  await field(page, '音频号名称').fill('借耳朵');
  // Letters that are still being composed do not count as text, but are sent.
  await compose(page, 'FM');
  // The stored draft holds 借耳朵 without the composed FM, while the reopened form further down shows
  // 借耳朵FM.
  expect(await page.evaluate(() => phone.storage.get('applyPodcast/data'))).toMatchObject({
    title: '借耳朵',
  });
  await tap(page, '下一步');

  await field(page, '手机号').fill('13800000000');
  await tap(page, '获取验证码');
  await tip(page, '该手机号码已经绑定过音频号');
  await field(page, '手机号').selectText();
  // The spaces are dropped, which leaves the 11 digits 13912345678. The cursor then moves between
  // 7 and 8, where a further 0 and the longer paste must both be ignored. Backspace removes the 7
  // and gives 1391234568, which would come out differently if either insertion had moved the
  // cursor.
  await page.keyboard.insertText('139 1234 5678');
  // Digits that are too many change neither the number nor the cursor.
  await page.keyboard.press('ArrowLeft');
  await page.keyboard.insertText('0');
  await page.keyboard.insertText('139 1234');
  await page.keyboard.press('Backspace');
  expect(await field(page, '手机号').inputValue()).toBe('1391234568');
  await page.keyboard.insertText('7');
  await tap(page, '获取验证码');
  const messages = await (await tip(page, '你的验证码是')).jsonValue();
  // Removing all that is not a digit leaves the code, provided the message holds no other number.
  const code = String(messages).replace(/\D/g, '');
  const countdown = page.getByTestId('ViewID_VerifyCodeButton');
  const drawn = await redraws(page, async () => {
    // Waiting for a text other than the current one ends at the next tick of the countdown, so the
    // redraws collected cover one tick.
    await countdown.filter({ hasNotText: await countdown.innerText() }).waitFor();
  });
  expect(drawn.filter((name) => !/VerifyCodeButton|秒后可重新发送/.test(name))).toEqual([]);

  await page.reload();
  await openFromMeTab(page);
  // The countdown goes on after the reload, and the code sent before it is still accepted below.
  await shownOnTop(page, /^\d+秒后可重新发送$/).waitFor();
  await field(page, '手机号').fill('13912345678');
  await field(page, '验证码').fill('1');
  await tap(page, '提 交');
  await tip(page, '验证码不正确');
  await field(page, '验证码').fill(code);
  await tap(page, '提 交');
  await shownOnTop(page, '已提交申请 · 正在审核').waitFor();

  await tap(page, '修改信息 · 重新申请');
  const values = ['音频号名称', '音频号简介', '介绍你自己'].map((label) => field(page, label).inputValue());
  expect(await Promise.all(values)).toEqual(['借耳朵FM', '把耳朵借给路过的人。', '做过三年校园广播。']);
  expect(await field(page, '删除图片').count()).toBe(2);
  await tap(page, '提 交');
  await shownOnTop(page, '借耳朵FM').waitFor();
  expect(await page.evaluate(() => phone.calls('updatePictureToByrn'))).toEqual([]);
});

journey(
  'a podcaster gets the official account, whose id can be copied',
  '?screen=RNApplyPodcast&account=podcaster',
  async ({ page }) => {
    await tap(page, '复制');
    await tip(page, '已复制到剪贴板');
    await untilIdle(page);
    // Pasting into a new, focused textarea reads the clipboard the way a user would, without
    // asking for permission to read it from a script.
    await page.evaluate(() => document.body.appendChild(document.createElement('textarea')).focus());
    await page.keyboard.press('Control+V');
    expect(await page.locator('textarea').inputValue()).toBe('orvia_podcast');
  },
);

journey(
  "the podcast channel's bar leads those without a podcast to the form; declining the agreement leads back",
  '?screen=RNStoreLiteList&account=newcomer',
  async ({ page }) => {
    const entry = topPage(page).getByRole('button', { name: '开通音频号' });
    await entry.waitFor();
    // The bar must follow a change of account while the page is open, so nothing is reloaded
    // between the two logins.
    await page.evaluate(() => orviaGlass?.logIn('podcaster'));
    await entry.waitFor({ state: 'detached' });
    await page.evaluate(() => orviaGlass?.logIn('newcomer'));
    await entry.click();
    await choose(page, '取消');
    // The form has to leave the document before the bar is pressed again, or the second round
    // could find the field of the first.
    await page.getByLabel('音频号名称').waitFor({ state: 'detached' });
    await entry.click();
    await choose(page, '同意并继续');
    await field(page, '音频号名称').waitFor();
  },
);
