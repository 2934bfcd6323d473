// The types of the records that `NativeBridge` sends to the host and receives from it.

/** The same id may be a number in one place and a string in another. Compare ids with `sameId`. */
export type Id = string | number;

/** All fields are added to crash reports. */
export interface AppInfo {
  vid?: number;
  user?: { vid?: number; name?: string; avatar?: string; type?: number };
  version?: string;
  darkMode?: boolean;
  /** A guest has an id too, but no account. */
  isGuest?: boolean;
  /** iOS only: the viewer has logged in by e-mail. */
  isEmailLogin?: boolean;
  memberInfo?: { isMember?: boolean };
  deviceId?: string;
}

/** Switches that the host gets from its server. Each value is a text. */
export interface Features {
  /** "0": free offers are shared to the Vimmel feed. Otherwise they are shared to a friend. */
  share_to_mivo_friend?: string;
  /** Nobody can apply for a podcast, unless this is "0" or missing. */
  compliance_apply_podcast_disable?: string;
  /** If not empty, the offer to open a podcast leads to the creator home. */
  podcast_profile_author_vid?: string;
}

export interface Tip {
  type: 'error' | 'success' | 'info' | 'loading';
  /** A "loading" tip has no message, and stays until `hideTips`. */
  message?: string;
}

export interface Alert {
  rnAppId?: Id;
  alertId: string;
  title?: string;
  desc?: string;
  /** The host's buttons. `style` 1 highlights one. */
  actions: { name: string; style: 0 | 1; actionId: string }[];
}

export interface ConfirmDialog {
  title: string;
  cancelTitle: string;
  ensureTitle: string;
}

export interface DialogAction {
  name: string;
  actionId: string;
  /** Whether the dialog closes with an animation. */
  animated: boolean;
  /** 1 highlights the action. */
  style: number;
}

export interface NavigationProps {
  rnAppId?: Id;
  moduleName?: string;
  title?: { text: string };
  /** Picture behind the bar. Screens only remove it, with an empty text. */
  backgroundImage?: string;
  /** Such as "#00000000" for none. */
  barBackgroundColor?: string;
  /** The status bar has light text. */
  statusBarLightStyle?: boolean;
  /** Whether the bar has a background, on Android. On iOS see `externalData` in `docs/host.md`. */
  showBgOnAndroid?: boolean;
}

/** A tap arrives as the host event "PageNavBarItemClicked" with the `itemTag`. */
interface NavBarButton {
  itemTag: string;
  itemText: string;
  itemColor: string;
}

export interface NativeProps {
  rnAppId?: Id;
  moduleName?: string;
  props: {
    hideNavigationBar?: boolean;
    navBarButtonItems?: { right: NavBarButton[] };
  };
}

export interface PicturePreview {
  urls: string[];
  targetIndex: number;
  thumbUrls?: string[];
  /**
   * Native view tags of the thumbnails, 0 where there is none. The viewer's own profile sends 100 for its
   * background and 101 for its avatar.
   */
  reactTags?: number[];
  targetWidth?: number;
  targetHeight?: number;
  /**
   * Shows a button with `positiveButtonText`, with which the viewer replaces the background or the avatar.
   * Afterwards the host sends "ProfileDidEditedNotifyEvent".
   */
  showOperableButton?: boolean;
  positiveButtonText?: string;
  negativeButtonText?: string;
}

export interface PictureUpload {
  /** The picture's local address. */
  url: string;
  /** 6: cover, 7: certification picture. */
  mode: number;
}

export interface OtherApp {
  scheme: string;
  appleStoreUrl: string;
  packageName: string;
}

export interface RequestOptions {
  /** Replaces the app's own server. No screen uses it. */
  host?: string;
  /**
   * Without meaning for the host, which always asks the server. Only for chats does `sync` choose the source.
   */
  sync?: boolean;
  /** Not sent. */
  selectMode?: boolean;
}

/** Tells the host where an answer contains entities. See `Template` in `NativeModelManager/OVEntity.ts`. */
export type Standard = object;

/** Numbers, or texts with numbers. */
export interface SubscribeTab {
  /** The selected tab: 0 discover, 1 subscriptions, 2 me. */
  appTabIndex?: number | string | null;
  /** The selected page of the subscriptions: 0 updates, 1 history. */
  subscribeTabIndex?: number | string | null;
}

export interface LocalExtra {
  type: string;
  id: Id;
  extra: object;
}

export interface Share {
  title?: string;
  abstract?: string;
  webpageUrl?: string;
  thumbUrl?: string;
}

export interface MivoShare extends Share {
  /** 0: to a friend, 1: to the Vimmel feed. */
  scene?: number;
  selectedIndex?: number;
}

export interface PlayListRequest {
  playListType: string;
  playListId: Id;
  trackId?: Id;
}

export interface ListenHistory {
  /** Percent. */
  progress?: number;
  isFinish?: boolean;
}

export interface AlbumListenHistory extends ListenHistory {
  trackId?: string;
  /** Seconds. */
  lastPlayTime?: number;
  /** Seconds. */
  duration?: number;
}

export interface AutoPlayInfo {
  trackId?: string;
  /** Percent. */
  progress?: number;
  /**
   * The device on which the track was heard last. If that is this phone, the player page shows the progress
   * from `getTracksListenHistory` instead.
   */
  hashDeviceId?: string;
}
