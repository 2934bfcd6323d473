// Access to the glass, an iframe with a host of its own.

import type { Host, Phone } from '../../host';
import type { HostPort } from '../../port';

export interface Inside {
  phone: Phone;
  host: Host;
  port: HostPort;
}

type Visit = (inside: Inside) => void;

export const frame = document.getElementById('glass') as HTMLIFrameElement;

let inside: Inside | undefined;
const visitors: Visit[] = [];
/** What the user has done while the glass was loading. */
let waiting: Visit[] = [];

/** Calls `visit` when the glass has loaded, and again after each reload. */
export function onGlass(visit: Visit): void {
  visitors.push(visit);
  if (inside) {
    visit(inside);
  }
}

/** Calls `visit` once: now, or as soon as the glass has loaded. */
export function withGlass(visit: Visit): void {
  if (inside) {
    visit(inside);
  } else {
    waiting.push(visit);
  }
}

/** Returns the glass, or undefined while it is loading. */
export const loadedGlass = () => inside;

export function loadGlass(query: string): void {
  inside = undefined;
  frame.src = `glass/${query}`;
}

function enter(): void {
  const { phone, orviaGlass: host, orviaHost: port } = frame.contentWindow as unknown as typeof globalThis;
  if (!phone || !host || !port) {
    return;
  }
  inside = { phone, host, port };
  // The glass reloads itself when its files have changed.
  frame.contentWindow?.addEventListener('pagehide', () => {
    inside = undefined;
  });
  const missed = waiting;
  waiting = [];
  for (const visit of visitors) {
    visit(inside);
  }
  // A reset loads the glass again. What was done after it waits for the new glass.
  missed.forEach(withGlass);
}

frame.addEventListener('load', enter);
if (frame.contentDocument?.readyState === 'complete') {
  enter();
}
