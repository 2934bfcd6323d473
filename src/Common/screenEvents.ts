// The events that screens send to the host with `BridgeManager.onJSEvent`, and what the host does. Nothing is
// returned: the host may send an event of its own in response (`hostEvents.ts`), and tells the viewer if
// something fails. Events that ask for nothing may be ignored. A double tap can send an event twice: act
// once.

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
  /** The viewer has edited a podcast: load the "albumInfo" and "albumInfoExtra" entities again. */
  AlbumInfoDidChangeNotify: { albumId: Id };
  /** No screen sends it. */
  BottomModalListView: { viewTag: number; index: number };
  /** The list of messages, so that the host can move it together with the keyboard. Sizes are 0 at first. */
  ChatsSessionDidGetNativeTag: {
    sessionVid: Id;
    scrollViewTag: number;
    layoutHeight: number;
    contentHeight: number;
  };
  /** A tap on a button that the host has given to "RNPodcastFollowCard" in `actions`. */
  OnProfilePanelActionClick: { actionId: Id; data?: unknown };
  /** The viewer has chosen a category for a recording: close the picker. */
  OnSelectedCategory: { category: unknown; subCategory: unknown };
  /** Play the track. */
  PlayTrack: { albumId: Id; trackId: Id; seekingTime: number };
  /** The player page of this track opens next, so its data and its sound can be loaded. */
  PreloadAlbums: { albums: { priority: number; albumId: Id; trackId: Id }[] };
  /** Whether the page below the search bar of the discover tab is scrolled. */
  RNDiscoverListSearchBarActiveChanged: { active: boolean };
  /**
   * While the viewer drags the time pill of the player page, do not take it for a swipe that closes the page.
   */
  RNOnDragEvent: { isDragging: boolean };
  /** The comments over the lyrics page are dragged. */
  RNOnScrollBeginDragEvent: Record<never, never>;
  /**
   * A list has scrolled. Give the host's bar a background unless the offset is 0. The player page sends the
   * offset of its recommendations, or 0 while it shows the player.
   */
  RNOnScrollEvent: { contentInset?: object; contentOffset?: object; contentSize?: object };
  /**
   * The viewer has picked albums: close the picker, and use them for `sessionId`. They are stored already.
   */
  RNSelectedAlbum: { sessionId: Id; albumIds: Id[] };
  /** The viewer has picked tracks, which are stored already. The picker closes itself. */
  RNSelectedTrack: { albumId: Id; sessionId: Id; trackId?: Id; trackIds?: Id[] };
  /** The viewer has picked a friend in the host's share panel: close the picker, and send the message. */
  RNShareToUser: { vid: Id };
  /** Whether the updates page shows suggestions, because nothing is subscribed. */
  RNSubscribeRecommendChanged: { show: number };
  /** Mark the subscriptions tab if the count is not 0. */
  RNSubscriptionUpdateCountEvent: { isOverOneThousand: boolean; updateTrackCount: number };
  /** No screen sends it. */
  RecordInviteGlobalNotification: RoomRecord;
  /** Invite these users to speak in the viewer's recording room, and close the picker. */
  RecordInviteSpeakerFriends: RoomRecord & { vids: Id[] };
  /** Invite speakers in the app Mivo. */
  RecordInviteSpeakerFromFriends: RoomRecord;
  /** Invite listeners in the app Mivo. */
  RecordInviteWatchingFromFriends: RoomRecord;
  /**
   * Invite this user to listen. The picker stays open and shows the user as invited. If the invitation fails,
   * say so, and mount the picker anew with the right `invitedVids`.
   */
  RecordInviteWatchingFromList: RoomRecord & { vid: Id };
  /** Invite listeners through the Vimmel feed. */
  RecordInviteWatchingFromVimmel: RoomRecord;
  /** A review of this track is being deleted with `deleteModel`. */
  ReviewDeleteNotify: { trackId: Id };
  /** The share picture can be captured. */
  ShareAlbumAsImageReady: { albumId: Id };
  /** Mount this screen with these props and this size, and share a picture of it. */
  SharePageAsImage: {
    bundleName: string;
    moduleName: string;
    shareInitialProperties: object;
    styleManager: { borderRadius: number; width: number; height: number };
  };
  /**
   * The share picture can be captured, in the size beside `data`. Without `weeklyListenSeconds` it has
   * failed.
   */
  SharePageAsImageReady: { hints?: unknown; albumId?: Id; weeklyListenSeconds?: number };
  /** Show the whole introduction of the album. */
  ShowAlbumIntro: { albumId: Id; resourceType?: number };
  /** Open the page of the review: "orvia://reviewDetail" with the `reviewId`. */
  ShowCommentList: { listType: string; trackId: Id; reviewId: Id };
  /** Open the host's text input. See "What the viewer writes" in `docs/host.md`. */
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
  /** Open the host's share panel for the viewer's own podcast. */
  ShowSharePanel: {
    albumId: Id;
    trackId: Id;
    contentType: number;
    isPodcast: number;
    content: string;
    shareType: number;
  };
  // The explore feed's two columns have a section of their own in `docs/host.md`.
  StoreListContentSizeChanged: ContentHeight & { scrollViewTag: number };
  StoreListFooterItemView: ContentHeight & { viewTag: number };
  StoreListFooterLoadingView: ContentHeight & { viewTag: number };
  /**
   * The viewer has edited the list of a podcast's tracks: load the "album" entity again, and the album's two.
   */
  TrackListDidChangeNotify: { albumId: Id };
  /** Colours of the discover tab's header and search bar, for bars that the host draws over them. */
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
  /**
   * Let the viewer choose an audio file for the album, upload it, and send "PageRefresh" with "audioUpload".
   * `type` is "album" or "topic".
   */
  UploadLocalAudioTrack: { type: string; albumId: Id };
}

/** The events without a payload. */
type PlainScreenEvent =
  /** The viewer has just earned free time: a good moment to ask for a rating in the app store. */
  | 'CommentOrviaApp'
  /**
   * The viewer has received a free album from "RNLyricsAfterTimeLimit": check again whether they may listen.
   */
  | 'LyricsFreeAlbumRecvSuccess'
  /** The screen has mounted. Not all screens send it: see "Mounting a screen" in `docs/host.md`. */
  | 'RNComponentDidMountEvent'
  /** The player page shows another item. Use it as the page's props if the screen has to be mounted again. */
  | 'RNTrackPlayerDidUpdateInfo'
  /** A tab has something to show. The host removes its own loading view, if it has put one over the tab. */
  | 'RemovePageEmptyViewLoading'
  /** The free listening time has changed on the server: load it, and send "PlayerStatusToRN". */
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
