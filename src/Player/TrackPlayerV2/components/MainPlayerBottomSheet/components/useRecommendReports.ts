/*
 * Builds the click and exposure callbacks for the cards of the player's recommendation list. Both
 * send the same record and differ only in the action; the card supplies item type, id, hints and
 * position, while the play item and the current album, track and playlist supply the rest.
 */
import { useMemo, useRef } from 'react';
import type { AlbumInfo, TrackInfo } from 'src/Common/NativeModelManager/records';
import { useCommonRecommendReport } from 'src/Core/OssLog/hooks/useCommonRecommendReport';
import { CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';
import type { RelatedItem } from '../../../api';
import { useContextPlayItem } from '../../../contexts/PlayItemContext';

export interface ShownCard {
  recommendItem: RelatedItem;
  /** Position among all cards of the page. */
  index: number;
}

/**
 * An item needs both a topic id and an album list to count as a topic. With only one of them it is
 * treated as an album.
 */
export const isTopic = ({ topicInfo, albumList }: RelatedItem) => Boolean(topicInfo?.topicId && albumList);
/**
 * Falls back to an empty string if the item has no id of its kind.
 */
export const idOf = (item: RelatedItem) =>
  (isTopic(item) ? item.topicInfo?.topicId : item.albumInfo?.albumId) ?? '';

interface RecommendPlace {
  albumInfo: AlbumInfo;
  trackInfo?: TrackInfo | null;
  playlistId?: string;
  isVisible: boolean;
}

/** Reports every tap, and each card's exposure once while the list is mounted. */
export function useRecommendReports({ albumInfo, trackInfo, playlistId, isVisible }: RecommendPlace) {
  const { reportCommonRecommend } = useCommonRecommendReport();
  const { albumId: rowid } = useContextPlayItem();
  const seen = useRef(new Set<string>());
  const context = `albumId=${albumInfo.albumId}&trackId=${trackInfo?.trackId ?? ''}&playListId=${playlistId}`;
  // A change of visibility yields a new `reportSeen`, while the ids in `seen` are kept.
  return useMemo(() => {
    const report = (action: CommAction, { recommendItem, index }: ShownCard) =>
      reportCommonRecommend({
        scene: OvRecomScene.recom_player_recommend,
        action,
        rowid,
        context,
        hints: recommendItem.hints,
        itemtype: isTopic(recommendItem) ? ItemType.topic : ItemType.album,
        itemid: idOf(recommendItem),
        indexOfPage: index,
      });
    return {
      reportClick: (shown: ShownCard) => report(CommAction.comm_action_click, shown),
      reportSeen: (_scope: string, shown: ShownCard, isSeen: boolean) => {
        const id = idOf(shown.recommendItem);
        // A card that comes into view while the list is not visible is not marked as seen, so its
        // exposure can still be reported later.
        if (isSeen && isVisible && !seen.current.has(id)) {
          seen.current.add(id);
          report(CommAction.comm_action_exposure, shown);
        }
      },
    };
  }, [reportCommonRecommend, rowid, context, isVisible]);
}
