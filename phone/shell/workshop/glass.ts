// Access to the glass, an iframe with a host of its own.

import type { Host, Phone } from '../../host';
import type { HostPort } from '../../port';

export interface Inside {
  phone: Phone;
  host: Host;
  port: HostPort;
}

export const frame = document.getElementById('glass') as HTMLIFrameElement;

/** Calls `use` when the glass has loaded, and again after each reload. */
export function onGlass(use: (inside: Inside) => void): void {
  const enter = () => {
    const { phone, orviaGlass: host, orviaHost: port } = frame.contentWindow as unknown as typeof globalThis;
    if (phone && host && port) {
      use({ phone, host, port });
    }
  };
  frame.addEventListener('load', enter);
  if (frame.contentDocument?.readyState === 'complete') {
    enter();
  }
}
