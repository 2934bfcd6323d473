/*
 * Talks to the server about the offers shown once listening is limited: one call fetches them for
 * an album and track, the other claims a free album. The claim takes a fetched offer as it is,
 * plus the album's id, and picks out the fields that the request needs.
 */
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo } from 'src/Common/NativeModelManager/records';

export enum ReceiveType {
  Directly = 1,
  BySharing = 2,
}

export type OfferedAlbum = AlbumInfo & { isPodcast?: boolean | number };

export interface AfterLimitWelfare {
  /** An `AfterLimitWelfareSource`. */
  source?: number;
  /** Second line of the card. */
  info?: string;
  /** Monthly prices in hundredths of a yuan. */
  membercard?: { price?: number; promoPrice?: number } | null;
  albumInfo?: OfferedAlbum | null;
  recvType?: ReceiveType;
  recvSource?: Id;
  giftId?: Id;
  /** Minutes. */
  freeTime?: number;
}

export const fetchWelfares = (albumId?: Id, trackId?: Id) =>
  BridgeManager.getCGI<{ welfares?: (AfterLimitWelfare | null)[] | null } | null>('/welfare/aftertimelimit', {
    albumId,
    trackId,
  });

/**
 * `recvSource` is sent under the name `source`. The offer's own `source` is a different value,
 * which selects the card, and is not sent.
 */
export const obtainFreeAlbum = ({
  recvType,
  recvSource,
  giftId,
  albumId,
}: AfterLimitWelfare & { albumId?: Id }) =>
  BridgeManager.postCGI('/album/free_recv', {
    recvType,
    giftId,
    wholeRecv: true,
    source: recvSource,
    albumId,
  });
