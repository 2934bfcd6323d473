/*
 * Keeps one screen open with a known and an unknown album id while the host's album data changes,
 * fails and disappears, and checks that the shown names follow.
 */
import { journey } from './journey';

journey('a screen follows what the host says of its albums', '?empty=1', async ({ page }) => {
  const put = (name: string) =>
    page.evaluate((given) => phone.entities.put('albumInfo', [{ albumId: 'a1', name: given }]), name);
  const names = page.getByTestId('names');

  await put('山中夜话');
  await page.evaluate(() => phone.open('TestAlbumNames', { albumIds: ['a1', 'nowhere'] }));
  await names.getByText('《山中夜话》').waitFor();
  expect(await names.getByText('没有这本书').count()).toBe(1);

  await put('红楼梦');
  await names.getByText('《红楼梦》').waitFor();

  // With both queries rejected, the screen must keep the last name it read instead of the new one.
  await page.evaluate(() => phone.answer('selectMultiObjects', () => Promise.reject(new Error('no host'))));
  await page.evaluate(() => phone.answer('selectObjects', () => Promise.reject(new Error('no host'))));
  await put('西游记');
  await page.evaluate(() => phone.idle());
  expect(await names.getByText('《红楼梦》').count()).toBe(1);

  await page.evaluate(() => phone.answer('selectMultiObjects', null));
  await page.evaluate(() => phone.answer('selectObjects', null));
  await put('水浒传');
  await names.getByText('《水浒传》').waitFor();

  await page.evaluate(() => phone.entities.remove('albumInfo', ['a1']));
  await names.getByText('《水浒传》').waitFor({ state: 'detached' });
  // The removed album now counts as unknown, like `nowhere`, so the placeholder appears twice.
  expect(await names.getByText('没有这本书').count()).toBe(2);
});
