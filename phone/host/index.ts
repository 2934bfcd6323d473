import { type Phone, phoneOf } from './control';
import { Host, type HostOptions } from './host';

export type { Phone } from './control';
export { Host } from './host';

/** Installs the stand-in host in place of the native one. Must run before any screen's code is loaded. */
export function installHost(options: HostOptions & { ready?: Promise<void> } = {}): {
  host: Host;
  phone: Phone;
} {
  const host = new Host(options);
  const phone = phoneOf(host, options.ready);
  globalThis.orviaHost = {
    modules: host.modules,
    onEvent: (listener) => host.channel.listen(listener),
    device: () => host.device.current,
    onDeviceChange: (listener) => host.device.listen(listener),
    picture: (url, onFailure) => host.pictures.load(url, () => host.connection.connectEventually(onFailure)),
    freeTime: () => host.freeTime.today(),
  };
  globalThis.phone = phone;
  return { host, phone };
}
