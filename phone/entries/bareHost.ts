// The stand-in host without a visible phone, for tools that bring their own.
import { installHost } from '../host';
import type { DeviceState } from '../host/device';
import { type HostSurface, headless } from '../host/surface';

Object.assign(globalThis, {
  startHost: (device: Partial<DeviceState>, surface: Partial<HostSurface>) =>
    installHost({ device, surface: { ...headless(), ...surface } }),
});
