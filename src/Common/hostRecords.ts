// The records that cross the bridge with the host's named operations.

/** Ids come as numbers from some sources and as texts from others: compare them with `sameId`. */
export type Id = string | number;

export interface AppInfo {
  vid?: number;
  user?: { vid?: number; name?: string; avatar?: string; type?: number };
  version?: string;
  darkMode?: boolean;
  isGuest?: boolean;
  /** iOS only. */
  isEmailLogin?: boolean;
  memberInfo?: { isMember?: boolean };
  deviceId?: string;
}

export interface Tip {
  type: 'error' | 'success' | 'info' | 'loading';
  /** A "loading" tip has none; it stays until `hideTips`. */
  message?: string;
}

export interface Alert {
  rnAppId?: Id;
  alertId: string;
  title?: string;
  desc?: string;
  /** `style` 1 stands out. */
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
  animated: boolean;
  style: number;
}

export interface NavigationProps {
  rnAppId?: Id;
  moduleName?: string;
  title?: { text: string };
  backgroundImage?: string;
  barBackgroundColor?: string;
  statusBarLightStyle?: boolean;
  showBgOnAndroid?: boolean;
}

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
  /** Native view tags of the thumbnails, 0 for none. */
  reactTags?: number[];
  targetWidth?: number;
  targetHeight?: number;
  showOperableButton?: boolean;
  positiveButtonText?: string;
  negativeButtonText?: string;
}

export interface PictureUpload {
  /** The picture's local address. */
  url: string;
  /** 6 a cover, 7 a certification picture. */
  mode: number;
}

export interface OtherApp {
  scheme: string;
  appleStoreUrl: string;
  packageName: string;
}

export interface RequestOptions {
  host?: string;
  /** Fetch from the server before answering. */
  sync?: boolean;
  selectMode?: boolean;
}

/** An entity template or a record or list of them, as the host reads it. */
export type Standard = object;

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
  /** 0 to a friend, 1 to the Vimmel feed. */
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
  hashDeviceId?: string;
}
