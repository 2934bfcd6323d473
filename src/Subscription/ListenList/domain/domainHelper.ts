// Functions for the list of updates ("flow"). There are two versions of it. The stored one is what the server
// has sent, with all pages merged. The shown one contains the host's current entities, without incomplete and
// disliked albums.

import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { ExploreMeta, FlowItem, MetaEntry, UpdateFlow } from '../api';

export const albumIdOf = (item: FlowItem | null | undefined): string => item?.albumInfo?.albumId ?? '';

export const checkDataEmpty = (record: UpdateFlow | undefined): boolean =>
  !record?.updateAlbumList?.length && !record?.continueAlbums?.length;

export function filterNegativeFeedback(ids: readonly string[], record: UpdateFlow): UpdateFlow {
  if (!record.updateAlbumList?.length || ids.length === 0) {
    return record;
  }
  const isWanted = (item: FlowItem) => albumIdOf(item) !== '' && !ids.includes(albumIdOf(item));
  return { ...record, updateAlbumList: record.updateAlbumList.filter(isWanted) };
}

export const getClickedAlbumKey = (item: FlowItem): string =>
  `Clicked_${albumIdOf(item)}_${item.albumInfoExtra?.listenType}_${item.albumInfoExtra?.recInfo}`;

export function appendPage(previous: UpdateFlow, page: UpdateFlow): UpdateFlow {
  const items = previous.updateAlbumList ?? [];
  const beginsInPage = !previous.earlierUpdateIdx && page.earlierUpdateIdx && page.earlierUpdateIdx > 0;
  return {
    ...previous,
    hasMore: page.hasMore,
    earlierUpdateIdx: beginsInPage ? items.length + (page.earlierUpdateIdx ?? 0) : previous.earlierUpdateIdx,
    earlierUpdateText: previous.earlierUpdateText || page.earlierUpdateText,
    updateAlbumList: [...items, ...(page.updateAlbumList ?? [])],
  };
}

/**
 * Restores the fields of `previous.albumInfoExtra` that only this screen's request returns. The host stores
 * one `albumInfoExtra` for each album, and other requests overwrite these fields with other units.
 */
export function withFlowFields(selected: FlowItem | null, previous: FlowItem | null | undefined): FlowItem {
  if (!selected?.albumInfoExtra) {
    return selected ?? {};
  }
  const { listenType, recInfo, redpot, scheme, rawTrackId, trackProgress, trackDuration, hints } =
    previous?.albumInfoExtra ?? {};
  const flowFields = { listenType, recInfo, redpot, scheme, rawTrackId, trackProgress, trackDuration, hints };
  return { ...selected, albumInfoExtra: { ...selected.albumInfoExtra, ...flowFields } };
}

/** Whether the host has both entities of the album. Others are not shown. */
export const isComplete = (item: FlowItem): boolean => Boolean(item.albumInfo && item.albumInfoExtra);

/** Returns the list to show. The heading of the older updates stays above the same item. */
export function shownFlow(selected: UpdateFlow, dislikedIds: readonly string[]): UpdateFlow {
  const shown = (items: FlowItem[]) => {
    const updateAlbumList = items.filter(isComplete);
    return filterNegativeFeedback(dislikedIds, { updateAlbumList }).updateAlbumList ?? [];
  };
  const items = selected.updateAlbumList ?? [];
  return {
    ...selected,
    updateAlbumList: shown(items),
    earlierUpdateIdx: shown(items.slice(0, Math.max(0, selected.earlierUpdateIdx ?? 0))).length,
  };
}

/** Returns the link of a push notification. Its content has the form "t:1,s:<encoded link>". */
function pushLink(content: string | undefined): string {
  const pair = String(content ?? '')
    .split(',')
    .map((piece) => piece.split(':'))
    .find((parts) => parts.length === 2 && parts[0] === 's' && parts[1] !== '');
  try {
    return decodeURIComponent(pair?.[1] ?? '').trim();
  } catch {
    return '';
  }
}

/** Returns the album to send with the next refresh. Skips one that a push notification has just opened. */
export function targetSubscribeMeta(
  meta: ExploreMeta | null | undefined,
  pushContent?: string,
): MetaEntry | undefined {
  const entries = withoutNulls(meta?.albumInfoList);
  const link = pushLink(pushContent);
  const isAlbumPush = link.includes('utm_source=push') && link.includes('utm_campaign=subscribe_album');
  const isAnother = ({ albumInfo }: MetaEntry) => albumInfo?.albumId && !link.includes(albumInfo.albumId);
  return (isAlbumPush && entries.find(isAnother)) || entries[0];
}
