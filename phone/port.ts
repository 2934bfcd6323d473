// The seam between the host's script and the bundles on one page. The host's script comes first and has no React of its
// own; the UI kit lives in the base bundle. They meet in two globals and in a few attributes of the page:
//
// - `orviaHost`, left by the host: the device and the native modules. The kit reads it when it is asked, never earlier.
// - `orviaKit`, left by the kit once the base bundle has run: mounts screens.
// - `data-external-data` on a view or a scrolling list holds what a screen says to the host about it, as JSON. Scroll
//   events can be listened to on the document in the capture phase, so a bar of the host can follow a list by itself.
// - `data-page` on an element around a screen's own marks the layer that a sheet of that screen covers. Without one a
//   sheet covers the screen alone.
// - `data-modal` is on each open sheet of a screen. A "cancel" event on it closes the sheet.

type DeviceOS = 'ios' | 'android' | 'web';

export interface Device {
  os: DeviceOS;
  /** The glass in points. */
  width: number;
  height: number;
  pixelRatio: number;
  fontScale: number;
  theme: 'white' | 'dark';
  /** The app is in front. */
  active: boolean;
}

export interface HostPort {
  /** The host's native modules by name: `LKRCTManager`, `LKRCTNavigator` and the crash recorder's. */
  modules: Record<string, object>;
  /** Every event of the host, by emitter event name; answers the function that ends the subscription. */
  onEvent(listener: (name: string, body: unknown) => void): () => void;
  device(): Device;
  onDeviceChange(listener: (device: Device) => void): () => void;
  /**
   * An address the page can draw for a picture of the server's, as the host's own views need it. Without it they ask
   * the host's modules as a screen would. What the network does not carry comes once it does; `onFailure` hears of each
   * try that has failed.
   */
  picture?(url: string, onFailure?: () => void): Promise<string>;
  /** Today's free listening time in seconds, for the host's own views of it. */
  freeTime?(): { obtained: number; left: number };
}

interface KitPort {
  /** Mounts a registered screen into an element of the page; answers the function that unmounts it. */
  mount(moduleName: string, props: object, element: HTMLElement): () => void;
  /** The names of all screens registered so far. */
  registered(): string[];
  /** Carries the host's events and those between screens. The bench counts its listeners. */
  events: object;
  /** The element behind a view tag that a screen has handed over, as long as it is on the page. */
  viewByTag(tag: number): Element | undefined;
  /** Keeps two lists that stand side by side at one offset, whichever is moved. */
  scrollAsOne(left: Element, right: Element): void;
}

declare global {
  var orviaHost: HostPort | undefined;
  var orviaKit: KitPort | undefined;
}
