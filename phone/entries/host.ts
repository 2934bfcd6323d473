// First script of the glass. Installs the host before any bundle needs it, and opens the address's page.

import { type Host, installHost } from '../host';
import { readAddress } from '../host/address';
import type { StateStorage } from '../host/persistence';
import { Shell } from '../shell';
import { make } from '../shell/dom';

declare global {
  /** The host, for the workshop around the glass. */
  var orviaGlass: Host | undefined;
  /** Makes the next load of the page open the same screens. */
  var keepPlace: (() => void) | undefined;
}

const KEY = 'orvia.phone';

/** True if something has scrolled since the last attempt to save. Saving would drop frames then. */
let hasScrolled = false;
document.addEventListener('scroll', () => (hasScrolled = true), { capture: true, passive: true });

const stateStorage: StateStorage = {
  isScrolling() {
    const wasMoving = hasScrolled;
    hasScrolled = false;
    return wasMoving;
  },
  read: () => localStorage.getItem(KEY),
  write: (text) => (text === null ? localStorage.removeItem(KEY) : localStorage.setItem(KEY, text)),
  keepUnreadable: (text) => localStorage.setItem(`${KEY}.unreadable`, text),
};

const address = readAddress(location.search);
const root = document.getElementById('root') ?? document.body;

/** Resolves when all scripts of the page have run. */
const ready = new Promise<void>((resolve, reject) => {
  document.addEventListener('DOMContentLoaded', () =>
    globalThis.orviaKit ? resolve() : reject(new Error('The base bundle did not load.')),
  );
});

const nextTask = () => new Promise<void>((resolve) => setTimeout(resolve));

const glass = () => ({ width: innerWidth, height: innerHeight });

const shell = new Shell(root, { ready, startsAtHome: !address.empty });
const { host, phone } = installHost({
  ready,
  stateStorage,
  surface: shell,
  nextTask,
  device: { ...address.device, pixelRatio: devicePixelRatio, ...glass() },
});

globalThis.orviaGlass = host;
shell.connect(host);
addEventListener('resize', () => phone.device(glass()));
addEventListener('pagehide', () => host.save());

/** Fonts of nearly every text. They load beside the bundles, so that the first screen has its texts. */
const FIRST_FONTS = ['PingFang SC', 'DIN-Regular', 'DIN-Medium'];
// Starts after the phone's own parts have been painted.
requestAnimationFrame(() =>
  setTimeout(() => {
    for (const face of document.fonts) {
      if (FIRST_FONTS.includes(face.family.replaceAll('"', ''))) {
        face.load().catch(() => {});
      }
    }
  }),
);

const fonts = new Set<string>();
document.fonts.addEventListener('loadingdone', ({ fontfaces }) => {
  const known = fonts.size;
  for (const { family } of fontfaces) {
    fonts.add(family);
  }
  if (fonts.size > known) {
    host.channel.emit({ subevent: 'FontDidRegister' });
  }
});

const notices = make('div', 'notices', make('h1', '', 'This did not work'));

function showProblem(sentence: string): void {
  console.error(`[phone] ${sentence}`);
  const line = make('p', '', sentence);
  line.role = 'alert';
  notices.append(line);
  root.append(notices);
}

const PLACE = 'orvia.place';

/** A place that could not be opened, because its code had a mistake, and the screens that are open instead. */
let missed: { place: string; instead: string } | undefined;

const currentPlace = () => JSON.stringify({ address: location.search, ...host.pages.save() });

globalThis.keepPlace = () => {
  // A place that is still being opened stays.
  if (!sessionStorage.getItem(PLACE)) {
    const place = currentPlace();
    sessionStorage.setItem(PLACE, place === missed?.instead ? missed.place : place);
  }
};

async function openPlace(place: string): Promise<void> {
  try {
    await host.pages.restore(JSON.parse(place));
  } catch (error) {
    missed = { place, instead: currentPlace() };
    throw error;
  } finally {
    sessionStorage.removeItem(PLACE);
  }
}

async function openAddress(): Promise<void> {
  const place = sessionStorage.getItem(PLACE);
  if (place && JSON.parse(place).address === location.search) {
    return openPlace(place);
  }
  // The user has chosen something else while the place was being opened.
  sessionStorage.removeItem(PLACE);
  for (const problem of address.problems) {
    showProblem(problem);
  }
  const { screen, props } = address;
  if (screen) {
    await phone.open(screen, props);
  } else if (!address.empty && address.problems.length === 0) {
    await host.pages.selectTab(0);
  }
  await ready;
}

openAddress().catch((error: Error) => showProblem(error.message));
