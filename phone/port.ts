// The interface between the host's script and the bundles on one web page. The host's script runs first and
// does not contain React. The UI kit is part of the base bundle. They communicate through two globals and
// some attributes:
//
// - `orviaHost`, set by the host: the device and the native modules. The kit reads it at each use.
// - `orviaKit`, set by the kit when the base bundle has run: mounts screens.
// - `data-external-data` on a view or a scrolling list: what a screen tells the host about it, as JSON.
//   Scroll events can be captured on the document, so one of the host's bars can follow a list by itself.
// - `data-page` on an element around a screen: the area that a sheet of that screen covers. Without it a
//   sheet covers only the screen.
// - `data-modal` on each open sheet of a screen. A "cancel" event on it closes the sheet.

type DeviceOS = 'ios' | 'android' | 'web';

export interface Device {
  os: DeviceOS;
  /** Size of the glass in points. */
  width: number;
  height: number;
  pixelRatio: number;
  fontScale: number;
  theme: 'white' | 'dark';
  /** True while the app is in the foreground. */
  active: boolean;
}

export interface HostPort {
  /** The host's native modules by name: `LKRCTManager`, `LKRCTNavigator` and the crash recorder's. */
  modules: Record<string, object>;
  /** Subscribes to all events of the host, by emitter event name. Returns a function that unsubscribes. */
  onEvent(listener: (name: string, body: unknown) => void): () => void;
  device(): Device;
  onDeviceChange(listener: (device: Device) => void): () => void;
  /**
   * Returns an address that the page can draw for a picture on the server. For the host's own views; without
   * it they call the host's modules as a screen would. If the network fails, it retries until the picture has
   * loaded, and calls `onFailure` after each failed attempt.
   */
  picture?(url: string, onFailure?: () => void): Promise<string>;
  /** Today's free listening time in seconds, for the host's own views. */
  freeTime?(): { obtained: number; left: number };
}

interface KitPort {
  /** Mounts a registered screen into an element. Returns the function that unmounts it. */
  mount(moduleName: string, props: object, element: HTMLElement): () => void;
  /** Resolves when the screens have rendered all changes so far, and their effects have run. */
  afterRender(): Promise<void>;
  /** Names of all screens registered so far. */
  registered(): string[];
  /** Returns the name under which a screen's bundle has registered itself. Empty if it has not. */
  bundleOf(moduleName: string): string;
  /** The emitter for the host's events and for events between screens. The bench counts its listeners. */
  events: object;
  /** Returns the element for a view tag that a screen has sent, while it is on the page. */
  viewByTag(tag: number): Element | undefined;
  /** Keeps two lists side by side at the same offset, whichever of them is scrolled. */
  scrollAsOne(left: Element, right: Element): void;
}

declare global {
  var orviaHost: HostPort | undefined;
  var orviaKit: KitPort | undefined;
}
