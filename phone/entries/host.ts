// The first script of the glass: brings the host before any bundle asks for it, and opens what the address names.

import { installHost } from '../host';
import { readAddress } from '../host/address';
import type { Shelf } from '../host/saving';
import { plainSurface } from './plainSurface';

const KEY = 'orvia.phone';

const shelf: Shelf = {
  read: () => localStorage.getItem(KEY),
  write: (text) => (text === null ? localStorage.removeItem(KEY) : localStorage.setItem(KEY, text)),
  setAside: (text) => localStorage.setItem(`${KEY}.unreadable`, text),
};

const address = readAddress(location.search);
const root = document.getElementById('root') ?? document.body;

/** All scripts of the page have run. */
const ready = new Promise<void>((resolve, reject) => {
  document.addEventListener('DOMContentLoaded', () =>
    globalThis.orviaKit ? resolve() : reject(new Error('The base bundle did not load.')),
  );
});

const glass = () => ({ width: innerWidth, height: innerHeight });

const { host, phone } = installHost({
  ready,
  shelf,
  surface: plainSurface(root, () => host.pages.back(false)),
  device: { os: address.os, theme: address.theme, pixelRatio: devicePixelRatio, ...glass() },
});

addEventListener('resize', () => phone.device(glass()));
addEventListener('pagehide', () => host.save());

function say(sentence: string): void {
  console.error(`[phone] ${sentence}`);
  const line = document.createElement('p');
  line.setAttribute('role', 'alert');
  line.style.cssText = 'position: relative; z-index: 3; margin: auto; padding: 24px; font: 15px sans-serif';
  line.textContent = sentence;
  root.append(line);
}

async function openAddress(): Promise<void> {
  await ready;
  for (const problem of address.problems) say(problem);
  if (address.screen) await phone.open(address.screen, address.props);
  else if (!address.empty && address.problems.length === 0) await host.pages.selectTab(0);
}

openAddress().catch((error: Error) => say(error.message));
