// The events that screens send to the host with `BridgeManager.onJSEvent`. Nothing is returned: the host may
// send an event of its own in response (`hostEvents.ts`).

import type { Id } from './hostRecords';

type Colours = readonly string[];

interface RoomRecord {
  roomId: Id;
}

interface ContentHeight {
  height: number;
  index: number;
}

/** The payloads of the events that have one, by event name. */
interface ScreenEventData {
  AlbumInfoDidChangeNotify: { albumId: Id };
  BottomModalListView: { viewTag: number; index: number };
  ChatsSessionDidGetNativeTag: {
    sessionVid: Id;
    scrollViewTag: number;
    layoutHeight: number;
    contentHeight: number;
  };
  OnProfilePanelActionClick: { actionId: Id; data?: unknown };
  OnSelectedCategory: { category: unknown; subCategory: unknown };
  PlayTrack: { albumId: Id; trackId: Id; seekingTime: number };
  PreloadAlbums: { albums: { priority: number; albumId: Id; trackId: Id }[] };
  RNDiscoverListSearchBarActiveChanged: { active: boolean };
  RNOnDragEvent: { isDragging: boolean };
  RNOnScrollBeginDragEvent: Record<never, never>;
  RNOnScrollEvent: { contentInset?: object; contentOffset?: object; contentSize?: object };
  RNSelectedAlbum: { sessionId: Id; albumIds: Id[] };
  RNSelectedTrack: { albumId: Id; sessionId: Id; trackId?: Id; trackIds?: Id[] };
  RNShareToUser: { vid: Id };
  RNSubscribeRecommendChanged: { show: number };
  RNSubscriptionUpdateCountEvent: { isOverOneThousand: boolean; updateTrackCount: number };
  RecordInviteGlobalNotification: RoomRecord;
  RecordInviteSpeakerFriends: RoomRecord & { vids: Id[] };
  RecordInviteSpeakerFromFriends: RoomRecord;
  RecordInviteWatchingFromFriends: RoomRecord;
  RecordInviteWatchingFromList: RoomRecord & { vid: Id };
  RecordInviteWatchingFromVimmel: RoomRecord;
  ReviewDeleteNotify: { trackId: Id };
  ShareAlbumAsImageReady: { albumId: Id };
  SharePageAsImage: {
    bundleName: string;
    moduleName: string;
    shareInitialProperties: object;
    styleManager: { borderRadius: number; width: number; height: number };
  };
  SharePageAsImageReady: { hints?: unknown; albumId?: Id; weeklyListenSeconds?: number };
  ShowAlbumIntro: { albumId: Id; resourceType?: number };
  ShowCommentList: { listType: string; trackId: Id; reviewId: Id };
  ShowInputLayout: {
    reviewType?: number;
    albumId?: Id;
    trackId?: Id;
    replyVid?: Id;
    toReviewId?: Id;
    toCommentId?: Id;
    parentCommentId?: Id;
    toChatSessionVid?: Id;
  };
  ShowSharePanel: {
    albumId: Id;
    trackId: Id;
    contentType: number;
    isPodcast: number;
    content: string;
    shareType: number;
  };
  StoreListContentSizeChanged: ContentHeight & { scrollViewTag: number };
  StoreListFooterItemView: ContentHeight & { viewTag: number };
  StoreListFooterLoadingView: ContentHeight & { viewTag: number };
  TrackListDidChangeNotify: { albumId: Id };
  UpdateWaterfallHeaderAppearanceInfo: {
    searchBarBackgroundColors: Colours;
    searchBarBackgroundColorsActive: Colours;
    searchBarTextFieldTextColors: Colours;
    searchBarTextFieldTextColorsActive: Colours;
    searchBarTextFieldBackgroundColors: Colours;
    searchBarTextFieldBackgroundColorsActive: Colours;
    searchBarTextFieldMagnifierColors: Colours;
    headerGradientColors: Colours;
    headerGradientHeight: number;
  };
  UploadLocalAudioTrack: { type: string; albumId: Id };
}

/** The events without a payload. */
type PlainScreenEvent =
  | 'CommentOrviaApp'
  | 'LyricsFreeAlbumRecvSuccess'
  | 'RNComponentDidMountEvent'
  | 'RNTrackPlayerDidUpdateInfo'
  | 'RemovePageEmptyViewLoading'
  | 'SyncTimeWalletInfo';

/** Fields that are sent beside `data`, not inside it. */
interface TopLevelFields {
  RNTrackPlayerDidUpdateInfo: { playListType?: string; playListId?: Id; trackId?: Id };
  SharePageAsImageReady: { imageHeight: number; imageWidth: number };
}

interface Sender {
  rnAppId?: Id;
  moduleName?: string;
}

type Extra<Name> = Name extends keyof TopLevelFields ? TopLevelFields[Name] : unknown;

export type ScreenEvent =
  | {
      [Name in keyof ScreenEventData]: Sender & {
        eventName: Name;
        data: ScreenEventData[Name];
      } & Extra<Name>;
    }[keyof ScreenEventData]
  | { [Name in PlainScreenEvent]: Sender & { eventName: Name } & Extra<Name> }[PlainScreenEvent];
