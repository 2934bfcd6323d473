// The events that the host sends to the screens. Any field may be missing.
//
// Function components listen with `useHostEvent`. Classes use `BridgeManager.addEventListener`, which calls
// them for all events: check `subevent`, and for events of one screen also `isSameScreen`.

import type { ScreenDimensions } from 'src/Common/hostProps';
import type { PlayerCommand, PlayerStatus, PlayItem } from 'src/Common/Interface/iPlayer';

export const LKRCTNativeEvent = 'LKRCTNativeEvent';

type Nothing = Record<never, never>;

/** Events for one screen, whose id is in `rnAppId`. */
interface OneScreenEvents {
  AdOnReward: { scene: string };
  AlertSelectionEvent: { alertId: string; actionId: string };
  ExposedPage: { isExposed: boolean };
  PageDimensionChanged: ScreenDimensions;
  PageNavBarItemClicked: { itemTag: string };
  ShouldForceAddTopBarBg: { force: boolean };
  /** Without an `rnAppId` it is for all comment panels. */
  ShowCommentList: { albumInfo: object; trackInfo: object; trackInfoExtra: object };
  TopicListTabSecondSelected: Nothing;
  UpdateProfilePanelActionEvent: { actions: object[] };
  ViewDidAppear: { moduleName: string };
  ViewWillDisappear: Nothing;
}

/** Events for all screens. */
interface AllScreensEvents {
  ChatUnreadCountChange: { type: string; vid: number };
  CloseRecommendChanged: { closeRecommend: boolean };
  DidBecomeActive: Nothing;
  FontDidRegister: Nothing;
  FreeTimeCircleRemainTimeChanged: Nothing;
  Logout: Nothing;
  MemberInfoUpdateEvent: Nothing;
  MineRedPointToRN: {
    follow: boolean | number;
    timeWallet: boolean | number;
    followJumpTab: number;
    activityBundles: { activityId: string | number }[];
  };
  MineTimeWalletToRN: { remainSeconds: number };
  NativeModelUpdate: {
    type: string;
    action: string;
    localId: string[];
    remoteId: string[];
    albumId: string;
    /** For the action "follow": 1 followed, 2 unfollowed. */
    operType: number;
  };
  PageRefresh: { type: string; albumId: string };
  PlayListSpeedToRN: { playListId: string; speed: number };
  PlayerCommandToRN: PlayItem & {
    command: PlayerCommand;
    timingRest: number;
    elapse: number;
    duration: number;
  };
  PlayerStatusToRN: PlayerStatus;
  ProfileDidEditedNotifyEvent: { vid: number };
  PushClickEvent: { content: string };
  RoomClosedEvent: Nothing;
  SendStateChange: {
    type: string;
    _localId: string;
    state: number;
    reviewType: number;
    albumId: string;
    trackId: string;
  };
  SharePanelClick: Nothing;
  SubscribeTabDidSelected: { curTabIndex: number };
  SyncMineInfo: Nothing;
  /** Both indexes are equal when the selected tab is tapped again. */
  TabBarDidSelected: { curTabIndex: number; preTabIndex: number };
  TeenModeChanged: { teenMode: boolean };
  ThemeChanged: { darkMode: boolean };
  TrackEditEvent: { albumId: string; trackId: string; isDelete: boolean | number };
  UpdateAlbumSubscribe: Nothing;
  UpdateBottomGlobalPlayerStatus: { show: boolean };
  UpdateCurrentPlayingAlbum: {
    albumData: { albumInfo?: { albumId?: string } };
    playStatus: string;
    trackData: object;
  };
  UpdatePageEditingStatus: { type: string; editing: boolean };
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
