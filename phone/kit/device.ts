// The device, as the host describes it. Without a host, the device is as large as the window.

import { useSyncExternalStore } from 'react';
import type { Device } from '../port';

const listeners = new Set<() => void>();
let connected = false;
let windowDevice: Device | undefined;

function windowAsDevice(): Device {
  const { innerWidth: width, innerHeight: height, devicePixelRatio: pixelRatio } = window;
  if (
    windowDevice?.width !== width ||
    windowDevice.height !== height ||
    windowDevice.pixelRatio !== pixelRatio
  ) {
    windowDevice = { os: 'ios', width, height, pixelRatio, fontScale: 1, theme: 'white', active: true };
  }
  return windowDevice;
}

export function device(): Device {
  return globalThis.orviaHost?.device() ?? windowAsDevice();
}

function notifyListeners(): void {
  for (const listener of [...listeners]) {
    listener();
  }
}

export function onDeviceChange(listener: () => void): () => void {
  if (!connected) {
    connected = true;
    if (globalThis.orviaHost) {
      globalThis.orviaHost.onDeviceChange(notifyListeners);
    } else {
      window.addEventListener('resize', notifyListeners);
    }
  }
  listeners.add(listener);
  return () => {
    listeners.delete(listener);
  };
}

/** Returns one property of the device and renders again when it changes. */
export function useDevice<Fact extends string | number | boolean>(read: (device: Device) => Fact): Fact {
  return useSyncExternalStore(onDeviceChange, () => read(device()));
}
