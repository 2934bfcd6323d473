// The workshop: the web page around the glass, with the list of screens, the phone's settings and the calls
// to the host. In a window as small as a phone the glass fills the page, and a small button opens the
// workshop.

import { samplePropsOf } from '../host/pages';
import type { AccountName } from '../server/data/accounts';
import { button, icon, make } from '../shell/dom';
import { CallList } from '../shell/workshop/calls';
import { frame, loadedGlass, loadGlass, onGlass } from '../shell/workshop/glass';
import { ScreenList } from '../shell/workshop/screens';
import { changeSettings, glassQuery, setting } from '../shell/workshop/settings';
import { switchPanel } from '../shell/workshop/switches';

const HEIGHTS: Record<string, number> = { 320: 568, 375: 812, 414: 896, 768: 1024, 1024: 1366 };
/** Width in points of the phone's case around the glass. */
const EDGE = 11;

const desk = document.getElementById('desk') as HTMLElement;
const phoneCase = document.getElementById('phone') as HTMLElement;
const narrow = matchMedia('(max-width: 700px)');

/** Scales the phone down to the free space. The glass keeps its size in points. */
function fit(): void {
  const width = Number(setting('width'));
  const height = HEIGHTS[width] ?? 812;
  const size = narrow.matches ? ['', ''] : [`${width}px`, `${height}px`];
  [frame.style.width, frame.style.height] = size;
  const space = desk.getBoundingClientRect();
  const scale = Math.min(
    (space.width - 48) / (width + 2 * EDGE),
    (space.height - 48) / (height + 2 * EDGE),
    1,
  );
  phoneCase.style.transform = narrow.matches ? '' : `scale(${scale})`;
  phoneCase.className = height / width < 2 ? 'square' : setting('os');
  phoneCase.hidden = false;
}

const restart = () => loadGlass(glassQuery());

/** Opens the screen and closes the others, without a transition between them. */
async function open(screen: string): Promise<void> {
  const props = screen ? samplePropsOf(screen, setting('account') as AccountName) : {};
  changeSettings({ screen, props: Object.keys(props).length > 0 ? JSON.stringify(props) : '' });
  showPanel(false);
  const glass = loadedGlass();
  if (glass) {
    await glass.host.pages.openAlone(screen, props);
  } else {
    restart();
  }
}

const screens = new ScreenList((screen) => void open(screen).catch((error) => console.warn(error)));
const calls = new CallList();

onGlass((now) => {
  calls.add(...now.phone.calls());
  now.host.dispatcher.onCall = (call) => calls.add(call);
  const showTop = () => {
    const { top } = now.host.pages;
    screens.mark(top?.presentation === 'tab' ? '' : top && 'moduleName' in top ? top.moduleName : '?');
  };
  now.port.onEvent(showTop);
  showTop();
});

const panel = make('aside', '', screens.element, switchPanel({ restart, resize: fit }), calls.element);
const opener = button('opener', [], () => showPanel(!document.body.classList.contains('shows-panel')));
function showPanel(isShown: boolean): void {
  document.body.classList.toggle('shows-panel', isShown);
  opener.replaceChildren(icon(isShown ? 'close' : 'list'));
  opener.ariaLabel = isShown ? 'Back to the phone' : 'Screens and switches';
}
showPanel(false);
document.body.append(panel, opener);
new ResizeObserver(fit).observe(desk);
