/*
 * Gathers what the feed's cards share: ids that are already saved, default icons for tags and the
 * writing of reports. The default export bundles the last two with the functions for feed data, so
 * that callers can take them from one object.
 */
import { createForEachAccount } from 'src/Common/hostCall';
import type { Id } from 'src/Common/hostRecords';
import OvExploreOssLog from 'src/Core/OssLog/OvExploreOssLog';
import { type OvExploreAction, OvExploreCardType } from 'src/Core/protos/reports';
import { insertExploreRelatedItem, mergeExploreListData, parseExploreListData } from './feedData';

export const WaterfallExploreLogScope = 'WaterfallExploreLogScope';

/** Ids of the albums and tracks that the cards have already saved in the account's entity store. */
export const WaterfallExploreSaveModelIds = createForEachAccount<string[]>(() => []);

/**
 * Titles must match exactly. The key type admits undefined, so a missing title can be looked up
 * too and simply finds no icon.
 */
const tagIcons = new Map<string | undefined, number>([
  ['分类榜单', require('assets/icon_discover_classification.png')],
  ['精品小说', require('assets/icon_discover_novel.png')],
  ['历史', require('assets/icon_discover_history.png')],
  ['心理学', require('assets/icon_discover_psychology.png')],
  ['男生小说', require('assets/icon_discover_male.png')],
  ['女生小说', require('assets/icon_discover_female.png')],
  ['影视原著', require('assets/icon_discover_play.png')],
  ['财经', require('assets/icon_discover_finance.png')],
  ['个人成长', require('assets/icon_discover_growup.png')],
  ['儿童', require('assets/icon_discover_children.png')],
]);

export const getTagDefaultIcon = (title: string | undefined): number | undefined => tagIcons.get(title);

/**
 * `writeOssLog` renames or converts `vid`, `appVersion`, `itemId`, `ossAction` and `isRelated`.
 * Other fields reach the log under the names they have here, so renaming one changes the report.
 */
export interface ExploreReport {
  vid?: Id;
  appVersion?: string;
  itemId?: string;
  ossAction?: OvExploreAction;
  page?: number;
  indexOfPage?: number;
  reasonAlbumId?: string;
  reasonTrackId?: string;
  reasonFriendVid?: number;
  albumIds?: string;
  reasonTags?: string;
  isRelated?: boolean;
  hints?: string;
  utm?: string;
  cardStyle?: number;
  commFieldOne?: string;
  commFieldTwo?: string;
}

/** Missing fields get default values. */
export function writeOssLog({
  vid,
  appVersion,
  itemId,
  ossAction,
  isRelated,
  ...fields
}: ExploreReport): void {
  // The spread comes first, so the values set after it win over a field of the same name. An
  // undefined `isRelated` is reported as a normal card.
  OvExploreOssLog(
    { vid: vid || 0, appVersion: appVersion || '' },
    {
      ...fields,
      itemid: itemId,
      action: ossAction,
      cardType: isRelated ? OvExploreCardType.rt_click : OvExploreCardType.normal,
      patchVer: 1,
    },
  );
}

export default {
  parseExploreListData,
  mergeExploreListData,
  insertExploreRelatedItem,
  getTagDefaultIcon,
  writeOssLog,
};
