// Pure functions that change a page of the feed. Unchanged items and users stay the same objects, so that
// their cards need not render again.

import type { User } from 'src/Common/NativeModelManager/records';
import { uniqueBy } from 'src/Core/utils/lists';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type ExploreFeedPage, type ExploreItem, WaterfallExploreUIType as Kind } from './interface';

type MaybePage = ExploreFeedPage | null | undefined;

/** Kinds that have a card but are not shown in the feed. Unknown kinds are not shown either. */
const HIDDEN_KINDS = [Kind.RecUser, Kind.RecordRoom];

const isShownKind = (kind?: Kind): boolean =>
  typeof kind === 'number' && kind in Kind && !HIDDEN_KINDS.includes(kind);

export const hasKnownOffer = ({ freeMember }: ExploreItem): boolean =>
  freeMember?.freeMemberType === 5 || freeMember?.freeMemberType === 6;

function isShown(item: ExploreItem, now: number): boolean {
  const expiry = item.timeUntil ?? 0;
  if (!isShownKind(item.UIType) || (expiry > 0 && expiry < now)) {
    return false;
  }
  if (item.UIType === Kind.FreeMember && !hasKnownOffer(item)) {
    console.log('isItemDataError error', item);
    return false;
  }
  return true;
}

const joinUsers = (first: User[], second: User[]) => uniqueBy([...first, ...second], ({ vid }) => vid);

/** A page with items is usable even if the feed shows none of them. */
export const isUsable = (page: MaybePage): page is ExploreFeedPage =>
  Array.isArray(page?.itemList) && page.itemList.length > 0;

export function parseExploreListData(page: MaybePage) {
  const now = Date.now();
  const items = withoutNulls(page?.itemList).filter((item) => isShown(item, now));
  return [withoutNulls(page?.subList), items, withoutNulls(page?.users)] as const;
}

/** Returns `current` itself if the next page adds no item, so that the columns stay as they are. */
export function mergeExploreListData(current: ExploreFeedPage, next: MaybePage): ExploreFeedPage {
  if (!next) {
    return current;
  }
  const [, currentItems, currentUsers] = parseExploreListData(current);
  const [, newItems, newUsers] = parseExploreListData(next);
  const currentIds = new Set(currentItems.map(({ itemId }) => itemId));
  if (newItems.every(({ itemId }) => currentIds.has(itemId))) {
    return current;
  }
  const itemList = uniqueBy([...currentItems, ...newItems], ({ itemId }) => itemId);
  return { ...current, itemList, users: joinUsers(currentUsers, newUsers) };
}

/**
 * Inserts the related card directly below the tapped one. That is two positions later, because the columns
 * take turns. Positions count only the items that the feed shows.
 */
export function insertExploreRelatedItem(
  clickedId: string | undefined,
  current: ExploreFeedPage,
  related: MaybePage,
): ExploreFeedPage {
  const [, items] = parseExploreListData(current);
  const [first] = withoutNulls(related?.itemList);
  const position = clickedId ? items.findIndex(({ itemId }) => itemId === clickedId) : -1;
  const isListed = withoutNulls(current.itemList).some(({ itemId }) => itemId === first?.itemId);
  if (!first || position < 0 || isListed) {
    return current;
  }
  return {
    ...current,
    itemList: [...items.slice(0, position + 2), { ...first, isRelated: true }, ...items.slice(position + 2)],
    users: joinUsers(withoutNulls(related?.users), withoutNulls(current.users)),
  };
}

export function withoutItem(current: ExploreFeedPage, item: ExploreItem): ExploreFeedPage {
  const items = withoutNulls(current.itemList);
  return items.includes(item) ? { ...current, itemList: items.filter((other) => other !== item) } : current;
}

export function withFollowFlipped(users: User[], vid: number): User[] {
  return users.map((user) => (user.vid === vid ? { ...user, isFollow: user.isFollow ? 0 : 1 } : user));
}
