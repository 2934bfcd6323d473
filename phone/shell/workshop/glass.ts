// The way into the glass: a page of its own, whose host the workshop may ask and change.

import type { Host, Phone } from '../../host';
import type { HostPort } from '../../port';

export interface Inside {
  phone: Phone;
  host: Host;
  port: HostPort;
}

export const frame = document.getElementById('glass') as HTMLIFrameElement;

/** Once the glass is there; again each time it has been loaded anew. */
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
