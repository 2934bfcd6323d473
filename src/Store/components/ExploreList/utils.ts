// Pure functions that change a page of the feed, and its telemetry. Unchanged items must stay the same
// objects: an album card goes back to its first batch when its item is replaced.

import type { Id } from 'src/Common/hostRecords';
import type { User } from 'src/Common/NativeModelManager/records';
import OvExploreOssLog from 'src/Core/OssLog/OvExploreOssLog';
import { OvExploreAction, OvExploreCardType } from 'src/Core/protos/reports';
import { uniqueBy } from 'src/Core/utils/lists';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import { type ExploreCardProps, type ExploreItem, type ExploreListPage, IExploreUIType } from './interface';

type Page = ExploreListPage | null | undefined;

const RELATED_CARDS = 2;

/** All items of a page, including those that are not shown. */
export const itemsOf = (page: Page): ExploreItem[] => withoutNulls(page?.itemList);

const isDrawn = ({ UIType, hideInAlbumRec, timeUntil }: ExploreItem): boolean =>
  typeof UIType === 'number' &&
  UIType in IExploreUIType &&
  !hideInAlbumRec &&
  (!timeUntil || timeUntil >= Date.now());

const drawnItems = (items: ExploreItem[]) => uniqueBy(items.filter(isDrawn), ({ itemId }) => itemId);

const joinUsers = (first: Page, second: Page): User[] =>
  uniqueBy([...withoutNulls(first?.users), ...withoutNulls(second?.users)], ({ vid }) => vid);

/** The entry buttons, the items to show, and the users. */
export const parseExploreListData = (page: Page) =>
  [withoutNulls(page?.entryList), drawnItems(itemsOf(page)), withoutNulls(page?.users)] as const;

export function mergeExploreListData(previous: ExploreListPage, next: Page): ExploreListPage {
  if (!next) {
    return previous;
  }
  return {
    ...previous,
    itemList: drawnItems([...itemsOf(previous), ...itemsOf(next)]),
    users: joinUsers(previous, next),
  };
}

/** Inserts the answer's first two items after the opened card. Returns the same page if nothing changes. */
export function insertExploreRelatedItem(
  cardId: string | undefined,
  page: ExploreListPage,
  answer: Page,
): ExploreListPage {
  const items = itemsOf(page);
  const index = items.findIndex(({ itemId }) => itemId === cardId);
  if (!cardId || index < 0) {
    return page;
  }
  const itemList = [...items];
  itemsOf(answer)
    .slice(0, RELATED_CARDS)
    .forEach((item, position) => {
      if (item.UIType === IExploreUIType.AlbumRecommend && !item.albumList?.length) {
        console.log('RelatedItemNoAlbumList', item.itemId);
      } else if (items.some(({ itemId }) => itemId === item.itemId)) {
        console.log('RelatedItemExist', item.itemId);
      } else {
        itemList.splice(index + position + 1, 0, { ...item, isRelated: true });
      }
    });
  return itemList.length === items.length ? page : { ...page, itemList, users: joinUsers(answer, page) };
}

export const findNoviceItem = (page: Page): ExploreItem | undefined =>
  itemsOf(page).find(({ UIType }) => UIType === IExploreUIType.NoviceBenefits);

export function removeNoviceBenefitsCard(page: ExploreListPage): ExploreListPage {
  if (itemsOf(page).length === 0) {
    return page;
  }
  const novice = findNoviceItem(page);
  return { ...page, itemList: itemsOf(page).filter((item) => item !== novice) };
}

/** Number of albums to request for each album card. */
export function getAlbumCountForWidth(width: number): number {
  if (width <= 414) {
    return 9;
  }
  return width <= 760 ? 18 : 24;
}

interface ExploreLog {
  itemId?: string;
  vid?: Id;
  appVersion?: string;
  /** The card's index in the list. */
  page?: number;
  tag?: string;
  friendVid?: number;
  albumIds?: string;
  ossAction?: OvExploreAction;
  reasonAlbumId?: string;
  reasonTrackId?: string;
  cardStyle?: number;
  hints?: string;
  utm?: string;
  isRelated?: boolean;
}

/** Missing fields are sent as 0 or an empty string. */
export function writeOssLog({
  vid,
  appVersion,
  itemId,
  ossAction,
  friendVid,
  tag,
  isRelated,
  ...same
}: ExploreLog): void {
  OvExploreOssLog(
    { vid, appVersion },
    {
      ...same,
      itemid: itemId,
      action: ossAction ?? OvExploreAction.click,
      reasonFriendVid: friendVid,
      reasonTags: tag,
      cardType: isRelated ? OvExploreCardType.rt_click : OvExploreCardType.normal,
      patchVer: 1,
    },
  );
}

/** Reports an action on a card. `fields` override the card's own values. */
export function reportCard(card: ExploreCardProps, ossAction: OvExploreAction, fields?: ExploreLog): void {
  const { itemId, hints, utm, isRelated } = card.item;
  const { vid, appVersion, cardIndex: page } = card;
  writeOssLog({ itemId, vid, appVersion, page, hints, utm, isRelated, ossAction, ...fields });
}
