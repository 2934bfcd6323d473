// The host by itself, for checks that bring a phone of their own.
import { installHost } from '../host';
import { type HostSurface, headless } from '../host/surface';
import type { DeviceOS } from '../port';

Object.assign(globalThis, {
  startHost: (os: DeviceOS, surface: Partial<HostSurface>) =>
    installHost({ device: { os }, surface: { ...headless(), ...surface } }),
});
