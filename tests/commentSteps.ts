// Steps for journeys through lists of comments.

import type { Locator, Page } from 'playwright-core';
import { shown, untilIdle } from './steps';

/**
 * The extra props are spread last, so they can also replace the two ids.
 */
export const player = (albumId: string, trackId: string, props = {}) =>
  `?screen=RNTrackPlayer&props=${JSON.stringify({ albumId, trackId, ...props })}`;

export const rows = (within: Page | Locator) => within.getByTestId(/^CommentRow_/).filter({ visible: true });
/**
 * A comment can be drawn on more than one page, and the last one in the document is taken.
 */
export const rowOf = (page: Page, remoteId: string) => page.getByTestId(`CommentRow_${remoteId}`).last();
export const rowWith = (page: Page, text: string) => rows(page).filter({ hasText: text }).first();
export const likeButton = (row: Locator) => row.getByLabel('赞这条评论');

/**
 * All ids are read in one evaluation and in document order, so the list cannot change halfway.
 * CommentRow_c7 becomes c7.
 */
export const rowIds = (page: Page) =>
  rows(page).evaluateAll((all) => all.map((row) => row.dataset.testid?.replace('CommentRow_', '') ?? ''));

export async function openComments(page: Page): Promise<void> {
  // Looking for a digit makes the click wait until the button shows its count.
  await page.getByTestId('ViewID_PlayerCommentButton').getByText(/\d/).first().click();
  await rows(page).first().waitFor();
  await untilIdle(page);
}

export async function confirmDeletion(page: Page): Promise<void> {
  await shown(page, '删 除').click();
  await page.locator('dialog').waitFor({ state: 'detached' });
}

/** Waits until the highlighted row is fully visible between the bars, and returns it. */
export async function markedRow(page: Page): Promise<Locator> {
  // A missing highlight gives a falsy result, so the wait goes on. A row from 700 to 760 is also
  // waited for, as it ends below 730.
  await page.waitForFunction(() => {
    const box = document.querySelector('[data-testid="TargetHighlight"]')?.getBoundingClientRect();
    return box && box.top >= 88 && box.bottom <= 730;
  });
  // The highlight lies directly inside its row, so its parent is the row.
  return page.getByTestId('TargetHighlight').locator('..');
}
