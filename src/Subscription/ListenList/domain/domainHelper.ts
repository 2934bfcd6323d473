// The rules of the update flow. There are two records of it: the held one, as the server sent it with its pages merged,
// and the shown one, which has the host's current entities and lacks what is incomplete or disliked.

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
 * The host keeps one extra per album, which any answer about that album overwrites, in other units. So the flow's own
 * fields always come from the held item.
 */
export function withFlowFields(selected: FlowItem | null, previous: FlowItem | null | undefined): FlowItem {
  if (!selected?.albumInfoExtra) {
    return selected ?? {};
  }
  const { listenType, recInfo, redpot, scheme, rawTrackId, trackProgress, trackDuration, hints } =
    previous?.albumInfoExtra ?? {};
  const own = { listenType, recInfo, redpot, scheme, rawTrackId, trackProgress, trackDuration, hints };
  return { ...selected, albumInfoExtra: { ...selected.albumInfoExtra, ...own } };
}

/** The record as it is shown. The heading of the older part stays in its place among the items that remain. */
export function shownFlow(selected: UpdateFlow, dislikedIds: readonly string[]): UpdateFlow {
  const shown = (items: FlowItem[]) => {
    const updateAlbumList = items.filter((item) => item.albumInfo && item.albumInfoExtra);
    return filterNegativeFeedback(dislikedIds, { updateAlbumList }).updateAlbumList ?? [];
  };
  const items = selected.updateAlbumList ?? [];
  return {
    ...selected,
    updateAlbumList: shown(items),
    earlierUpdateIdx: shown(items.slice(0, Math.max(0, selected.earlierUpdateIdx ?? 0))).length,
  };
}

/** A push's content is a list of key:value pairs, in which "s" is its encoded link. */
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

/** The album at which the next refresh is aimed: not the one that a subscription push has just led to. */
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
