/*
 * Requests a channel's list and categories from the server and keeps a copy of each on the device.
 * Reading and writing go through the same key builder, so a reload finds what an earlier save
 * wrote for that channel. List and category answers pass through `keepSynckeyIfSound` before the
 * caller gets them.
 */
import BridgeManager from 'src/Common/BridgeManager';
import LKStorage from 'src/Common/LKStorage';
import { UtmSource } from 'src/Core/Constant';
import { keepSynckeyIfSound } from 'src/Core/Network/keepSynckeyIfSound';
import { readStored } from 'src/Core/Recommend/api/storedPages';
import { logFailure } from 'src/Core/utils/async';
import { requestRelatedSection } from 'src/Store/SectionList/relatedRequest';
import { currentSynckey } from 'src/Store/SectionList/state';
import type { ChannelCategories, ListId, LiteListData } from '../domain/networkModel';
import type { LiteListState } from '../store/state';

const LIST = 'store/litelist';
const CATEGORIES = 'store/litelist/categorylist_';

/**
 * Throws on a missing or empty id, as channels would otherwise share one entry. For "podcast" the
 * keys are "store/litelist_podcast" and "store/litelist/categorylist__podcast", the second with
 * two underscores because its prefix already ends in one. Changing a prefix makes entries stored
 * earlier unreachable.
 */
function calcLocalDataKey(prefix: string, listId: ListId): string {
  if (!listId.id) {
    throw new Error(`calcLocalDataKey illegal arguments listId:${JSON.stringify(listId)}`);
  }
  return `${prefix}_${listId.id}`;
}

const read = <Value extends object>(prefix: string, listId: ListId) =>
  readStored<Value>(calcLocalDataKey(prefix, listId), '[StoreLiteList] reload fail:');

/**
 * Ignores null, so a missing answer does not overwrite the stored copy. The write is not awaited
 * and its failure is only logged, but a missing id still throws at once.
 */
function write(prefix: string, listId: ListId, value: object | null): void {
  if (value) {
    logFailure(LKStorage.setObject(calcLocalDataKey(prefix, listId), value), '[StoreLiteList] save fail:');
  }
}

export default {
  reload: (listId: ListId): Promise<LiteListData> => read<LiteListData>(LIST, listId),
  sync: (params: object) =>
    BridgeManager.getCGI<LiteListData | null>('/store/litelist', params).then(keepSynckeyIfSound),
  save: (data: LiteListData | null, listId: ListId) => write(LIST, listId, data),

  // The synckey sent here is the one that `syncMainData` later compares with the answer's to tell
  // whether the list has changed.
  calcCGIParams: ({ id }: ListId, state: LiteListState, albumCount: number, trackCount = 10) => ({
    id,
    synckey: currentSynckey(state),
    albumCount,
    trackCount,
    utm_source: UtmSource.subStore,
  }),

  reloadCategories: (listId: ListId): Promise<ChannelCategories> =>
    read<ChannelCategories>(CATEGORIES, listId),
  syncCategories: (params: object) =>
    BridgeManager.getCGI<ChannelCategories | null>('/store/categorylist', params).then(keepSynckeyIfSound),
  saveCategories: (categories: ChannelCategories | null, listId: ListId) =>
    write(CATEGORIES, listId, categories),

  syncNewRelationRecommend: (
    albumId: string,
    trackId: string,
    networkParam: string,
    width: number,
    tracksPerPage: number,
  ) => requestRelatedSection(albumId, trackId, networkParam, width, tracksPerPage, UtmSource.subStore),
};
