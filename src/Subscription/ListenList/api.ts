import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';
import { albumInfoExtraSchema, albumInfoSchema, trackInfoSchema } from 'src/Core/dataSchema';

export enum ListenListTagType {
  ListenListTagType_Continue = 0,
  ListenListTagType_Update = 1,
  ListenListTagType_Finished = 2,
}

/** What the flow puts into an album's extra. Other answers use some of these names with other meanings. */
interface FlowFields {
  listenType?: ListenListTagType;
  /** The line about the update. */
  recInfo?: string;
  redpot?: boolean | number;
  /** The link that a tap opens. */
  scheme?: string;
  /** The track that the progress line is about. */
  rawTrackId?: string;
  /** Percent. */
  trackProgress?: number;
  /** Milliseconds. */
  trackDuration?: number;
  hints?: string;
}

export interface FlowItem {
  type?: string;
  albumInfo?: AlbumInfo | null;
  albumInfoExtra?: (Omit<AlbumInfoExtra, keyof FlowFields> & FlowFields) | null;
  updateTrackList?: ({ trackInfo?: TrackInfo | null } | null)[] | null;
  trackInfo?: TrackInfo | null;
}

export interface UpdateFlow {
  sessionId?: string;
  hasMore?: boolean | number;
  updateAlbumList?: FlowItem[];
  /** Index of the first item of the older part; 0 or absent when there is none. */
  earlierUpdateIdx?: number;
  /** The heading of the older part. */
  earlierUpdateText?: string;
  continueAlbums?: unknown[];
}

export interface MetaEntry {
  albumInfo?: AlbumInfo | null;
}

/** The albums with updates that the held flow does not include yet. */
export interface ExploreMeta {
  albumInfoList?: MetaEntry[];
}

export interface Pick {
  albumInfo?: AlbumInfo;
  albumInfoExtra?: AlbumInfoExtra & { giftId?: string; isSub?: boolean | number; totalListenCount?: number };
}

/** Albums offered to a viewer who has no subscriptions. */
export interface RecommendData {
  flipcard?: Pick[];
  /** 1: received for free. Anything else: subscribed to. */
  recvType?: number;
  recvSrc?: string;
}

export const updateFlowTemplate = {
  updateAlbumList: [
    {
      albumInfo: albumInfoSchema,
      albumInfoExtra: albumInfoExtraSchema,
      updateTrackList: [{ trackInfo: trackInfoSchema }],
    },
  ],
};

export const listenListRecommendTemplate = {
  flipcard: [{ albumInfo: albumInfoSchema, albumInfoExtra: albumInfoExtraSchema }],
};

export const RED_ARR_KEY = 'subscription/listenList/albumRedDot';
export const RED_ARR_SRCTIME_KEY = 'subscription/listenList/albumRedDotSrctime';

export const storageKeys = (vid: Id) => ({
  flow: `ListenListUpdateFLowKey_v1_${vid}`,
  meta: `ListenListMetaKey_v1_${vid}`,
  disliked: `ListenListNegativeFeedbackAlbumIds_${vid}`,
  lastSync: `ListenListLastSyncTime_${vid}`,
  redDots: `${RED_ARR_KEY}_${vid}`,
  openedAt: `${RED_ARR_SRCTIME_KEY}_${vid}`,
});

interface FlowQuery {
  albumId: string;
  sessionId: string;
  count: number;
  initiative: number;
  loadmore: number;
}

export const fetchUpdateFlow = (params: FlowQuery) =>
  BridgeManager.templateGet<UpdateFlow | null>(
    '/subscribe/explore',
    { ...params, src: 'listen', ovcgi_priority: 2 },
    updateFlowTemplate,
    { sync: false },
  );

export const syncSubscribeExploreMeta = () =>
  BridgeManager.getCGI<ExploreMeta | null>('/subscribe/exploremeta', {});

export const reportDislikeAlbum = (id: string) =>
  BridgeManager.getCGI<{ succ?: number } | null>('/subscribe/dislike', { id });
