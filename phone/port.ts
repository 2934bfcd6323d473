// What the host's script leaves on the page for the UI kit, before any bundle of ours is loaded. The kit reads the
// device and the host's modules from here and nothing else, so host and kit can live in scripts of their own.

export type DeviceOS = 'ios' | 'android' | 'web';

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
}

declare global {
  var orviaHost: HostPort | undefined;
}
