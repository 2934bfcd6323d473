import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import type { AlbumInfo, AlbumInfoExtra, TrackInfo } from 'src/Common/NativeModelManager/records';
import { albumInfoExtraSchema, albumInfoSchema, trackInfoSchema } from 'src/Core/dataSchema';

export enum ListenListTagType {
  ListenListTagType_Continue = 0,
  ListenListTagType_Update = 1,
  ListenListTagType_Finished = 2,
}

/** Fields that only this screen's request returns. In other answers, the same names may mean other things. */
interface FlowFields {
  listenType?: ListenListTagType;
  /** Text about the update. */
  recInfo?: string;
  redpot?: boolean | number;
  /** Link that a tap opens. */
  scheme?: string;
  /** The track whose progress the card shows. */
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
  /** Index of the first older update. 0 or undefined if there is none. */
  earlierUpdateIdx?: number;
  /** Heading above the older updates. */
  earlierUpdateText?: string;
  continueAlbums?: unknown[];
}

export interface MetaEntry {
  albumInfo?: AlbumInfo | null;
}

/** The albums with updates that have not been loaded yet. */
export interface ExploreMeta {
  albumInfoList?: MetaEntry[];
}

export interface Pick {
  albumInfo?: AlbumInfo;
  albumInfoExtra?: AlbumInfoExtra & { giftId?: string; isSub?: boolean | number; totalListenCount?: number };
}

/** Albums that are recommended to a viewer without subscriptions. */
export interface RecommendData {
  flipcard?: Pick[];
  /** 1: the viewer can receive an album for free. Otherwise they can subscribe to it. */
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
