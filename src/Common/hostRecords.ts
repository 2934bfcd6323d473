// The types of the records that `NativeBridge` sends to the host and receives from it.

/** The same id may be a number in one place and a string in another. Compare ids with `sameId`. */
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
  /** A "loading" tip has no message, and stays until `hideTips`. */
  message?: string;
}

export interface Alert {
  rnAppId?: Id;
  alertId: string;
  title?: string;
  desc?: string;
  /** `style` 1 highlights the action. */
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
  /** Native view tags of the thumbnails, 0 where there is none. */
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
  /** 6: cover, 7: certification picture. */
  mode: number;
}

export interface OtherApp {
  scheme: string;
  appleStoreUrl: string;
  packageName: string;
}

export interface RequestOptions {
  host?: string;
  /** Requests the server first, instead of returning what the host has stored. */
  sync?: boolean;
  selectMode?: boolean;
}

/** Tells the host where an answer contains entities. See `Template` in `NativeModelManager/OVEntity.ts`. */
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
  hashDeviceId?: string;
}
