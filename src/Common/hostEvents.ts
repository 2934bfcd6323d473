// The events that the host sends to the screens, and when it sends them. Any field may be missing.
//
// Function components listen with `useHostEvent`. Classes use `BridgeManager.addEventListener`, which calls
// them for all events: check `subevent`, and for events of one screen also `isSameScreen`.

import type { ScreenDimensions } from 'src/Common/hostProps';
import type { PlayerCommand, PlayerStatus, PlayItem } from 'src/Common/Interface/iPlayer';

export const LKRCTNativeEvent = 'LKRCTNativeEvent';

type Nothing = Record<never, never>;

/** Events for one screen, whose id is in `rnAppId`. */
interface OneScreenEvents {
  /** The viewer has watched the advertisement of `showAd` to its end. `scene` is that of the call. */
  AdOnReward: { scene: string };
  /** The viewer has tapped a button of `showAlert`. `alertId` is that of the call. */
  AlertSelectionEvent: { alertId: string; actionId: string };
  /** The screen comes into view or leaves it. See "Mounting a screen" in `docs/host.md`. */
  ExposedPage: { isExposed: boolean };
  /** After the mount, and whenever a size has changed. */
  PageDimensionChanged: ScreenDimensions;
  /** The viewer has tapped a button in the host's bar above the screen. */
  PageNavBarItemClicked: { itemTag: string };
  /** The host moves the messages of a conversation under the screen's bar, for example above a keyboard. */
  ShouldForceAddTopBarBg: { force: boolean };
  /**
   * Opens the comments of a track over the host's lyrics page, in "RNLyricsCommentListModal". Without an
   * `rnAppId` it is for all comment panels.
   */
  ShowCommentList: { albumInfo: object; trackInfo: object; trackInfoExtra: object };
  /** The viewer has tapped the host's bar above "RNPlayerTopicList", which then scrolls to its top. */
  TopicListTabSecondSelected: Nothing;
  /**
   * New buttons for "RNPodcastFollowCard", in place of those in its prop `actions`. Each is a
   * `ProfilePanelAction` (`src/Profile/UserProfile/api/records.ts`).
   */
  UpdateProfilePanelActionEvent: { actions: object[] };
  /** Right after "ExposedPage" with `isExposed`. */
  ViewDidAppear: { moduleName: string };
  /** Another page is about to cover the screen, or the screen is about to close. */
  ViewWillDisappear: Nothing;
}

/** Events for all screens. */
interface AllScreensEvents {
  /**
   * The host has stored a new message, or a conversation was read or deleted. `type` is "chat", `vid` the
   * other user.
   */
  ChatUnreadCountChange: { type: string; vid: number };
  /** The viewer has switched personal recommendations off or on. */
  CloseRecommendChanged: { closeRecommend: boolean };
  /** The app has come back to the foreground. */
  DidBecomeActive: Nothing;
  /** A font was registered after the first screen had started. */
  FontDidRegister: Nothing;
  /** The minutes of free listening time that are left have changed. */
  FreeTimeCircleRemainTimeChanged: Nothing;
  /** The viewer has logged in or out, and the stores of the new account are in place. */
  Logout: Nothing;
  /** The answer of `getMemberInfo` has changed. */
  MemberInfoUpdateEvent: Nothing;
  /** The red points of the me tab. Sent when the tab comes into view, and when one of them changes. */
  MineRedPointToRN: {
    /** The viewer has new followers. */
    follow: boolean | number;
    /** The first activity is new to the viewer. */
    timeWallet: boolean | number;
    /**
     * What the card of friends opens meanwhile: 1 followed users, 2 followers, 3 Mivo friends, 4 suggestions.
     */
    followJumpTab: number;
    /** Other activities with a red point. */
    activityBundles: { activityId: string | number }[];
  };
  /** No screen listens to it. */
  MineTimeWalletToRN: { remainSeconds: number };
  /** Stored entities have changed. `docs/host.md` has a table of the actions. */
  NativeModelUpdate: {
    type: string;
    action: string;
    localId: string[];
    remoteId: string[];
    albumId: string;
    /** For the action "follow": 1 followed, 2 unfollowed. */
    operType: number;
  };
  /**
   * The server has something new, and the screens load it. `type` is "notifications", "chatList" (messages
   * that the host has not stored), "roomList" (live recording rooms) or "audioUpload" (a track of the album
   * `albumId` has been uploaded).
   */
  PageRefresh: { type: string; albumId: string };
  /** The viewer has chosen another speed for the play list. */
  PlayListSpeedToRN: { playListId: string; speed: number };
  /**
   * `PlayerCommand` says when each command is sent. "updateTiming" needs only `timingRest`, the others need
   * all fields but that.
   */
  PlayerCommandToRN: PlayItem & {
    command: PlayerCommand;
    timingRest: number;
    elapse: number;
    duration: number;
  };
  /** After every change of the player, and once a second while it plays. */
  PlayerStatusToRN: PlayerStatus;
  /** A user's profile has been edited, and the "user" entity is up to date. */
  ProfileDidEditedNotifyEvent: { vid: number };
  /**
   * The viewer has opened a push notification, and the host opens its link. `content` has the form
   * "t:1,s:<encoded link>".
   */
  PushClickEvent: { content: string };
  /** A live recording room has closed. */
  RoomClosedEvent: Nothing;
  /** How sending a text, a message or a recording goes. See "What the viewer writes" in `docs/host.md`. */
  SendStateChange: {
    type: string;
    _localId: string;
    state: number;
    reviewType: number;
    albumId: string;
    trackId: string;
  };
  /** The viewer has chosen a way to share in the panel that the player's command "share" opens. */
  SharePanelClick: Nothing;
  /** The viewer has chosen a page of the subscriptions tab: 0 updates, 1 history. */
  SubscribeTabDidSelected: { curTabIndex: number };
  /** The viewer's profile, podcasts or account have changed, so the me tab loads its data again. */
  SyncMineInfo: Nothing;
  /**
   * A tab was tapped, and its screen is in view: 0 discover, 1 subscriptions, 2 me. Both indexes are equal
   * when the selected tab is tapped again.
   */
  TabBarDidSelected: { curTabIndex: number; preTabIndex: number };
  // The open screens change in place: do not mount them anew.
  TeenModeChanged: { teenMode: boolean };
  ThemeChanged: { darkMode: boolean };
  /** The viewer has edited or deleted a track of theirs on one of the host's pages. */
  TrackEditEvent: { albumId: string; trackId: string; isDelete: boolean | number };
  /** The answer of `allSubscribedAlbums` has changed. */
  UpdateAlbumSubscribe: Nothing;
  /** The mini player has appeared or disappeared. */
  UpdateBottomGlobalPlayerStatus: { show: boolean };
  /** A track starts, pauses or stops. `playStatus` is "play", "loading", "pause" or "stop". */
  UpdateCurrentPlayingAlbum: {
    albumData: { albumInfo?: { albumId?: string } };
    playStatus: string;
    /** `{ trackInfo }` */
    trackData: object;
  };
  /** Ends the editing that a page has announced with `showPlayerAndTabBar`. */
  UpdatePageEditingStatus: { type: string; editing: boolean };
  /** The answer of `getSubscribeAlbumsUpdateStatus` may have changed. */
  UpdateSubscribeStatus: Nothing;
}

interface HostEvents extends OneScreenEvents, AllScreensEvents {}

export type HostEventKind = keyof HostEvents;
export type OneScreenEventKind = keyof OneScreenEvents;

export type HostEventOf<Kind extends HostEventKind> = { subevent: Kind; rnAppId?: number } & Partial<
  HostEvents[Kind]
>;

export type HostEvent = { [Kind in HostEventKind]: HostEventOf<Kind> }[HostEventKind];

export type HostEventHandler = (event: HostEvent) => void;
