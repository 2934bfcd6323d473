/*
 * Builds two rows of buttons, the main tabs and the strip above them, and reports taps as indexes
 * to the two callbacks of the constructor. A tap doesn't change the marks by itself: the owner
 * calls choose() to set them. That call also hides the strip when the chosen tab has a single
 * page.
 */
import { tabs } from '../host/pages';
import { button, type IconName, icon, make } from './dom';

/**
 * Label, icon at rest and icon when chosen. The order must match `tabs`, because choose() uses the
 * same index for both.
 */
const TABS: [string, IconName, IconName][] = [
  ['发现', 'discover', 'discoverChosen'],
  ['在听', 'listen', 'listenChosen'],
  ['我的', 'mine', 'mineChosen'],
];

const LISTEN_TAB = 1;

/** Labels of the strip above the tab with several pages. */
const STRIP = ['更新', '听过'];

function mark(buttons: HTMLElement[], chosen: number): void {
  for (const [at, each] of buttons.entries()) {
    // Null removes the attribute, so one button at most is marked in each row.
    each.ariaCurrent = at === chosen ? 'page' : null;
  }
}

export class TabBar {
  readonly element = make('nav', 'tabs');
  readonly strip = make('nav', 'strip');
  private readonly tabs: HTMLElement[];
  private readonly inner: HTMLElement[];

  constructor(choose: (tab: number) => void, chooseInner: (at: number) => void) {
    this.tabs = TABS.map(([name, rest, chosen], index) =>
      button('', [icon(rest), icon(chosen), name], () => choose(index)),
    );
    this.inner = STRIP.map((name, index) => button('', [name], () => chooseInner(index)));
    this.element.append(...this.tabs);
    this.strip.append(...this.inner);
  }

  markListenTab(hasNews: boolean): void {
    this.tabs[LISTEN_TAB].classList.toggle('has-news', hasNews);
    this.tabs[LISTEN_TAB].ariaDescription = hasNews ? '有更新' : null;
  }

  choose(tab: number, inner: number): void {
    mark(this.tabs, tab);
    mark(this.inner, inner);
    this.strip.hidden = tabs[tab].length === 1;
  }
}
