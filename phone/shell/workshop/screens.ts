// The list of screens beside the phone. A click opens the screen with its sample props.

import bundles from '../../../bundles.json';
import { button, icon, make } from '../dom';
import { guide } from './guide';

const HOME = '';

/**
 * Screens that exist for tests. Only the dev server has them, and the list shows them only in search results.
 */
function testScreens(): string[] {
  if (!('showBuildError' in window)) {
    return [];
  }
  return bundles.filter((bundle) => 'tests' in bundle).flatMap(({ screens }) => screens);
}

/**
 * The map of rows serves marking, filtering and the Enter key. It keeps the order in which row()
 * was called, which is also the order on the page.
 */
export class ScreenList {
  readonly element = make('section', 'screens');
  private readonly rows = new Map<string, HTMLButtonElement>();

  constructor(open: (screen: string) => void) {
    const search = make('input');
    search.type = 'search';
    search.placeholder = 'Find a screen';
    search.ariaLabel = 'Find a screen';
    // Has no group, so it is kept apart and added above the groups.
    const home = this.row(HOME, 'The whole app, from its tabs', open);
    const group = (name: string, rows: HTMLElement[]) => make('div', 'group', make('h3', '', name), ...rows);
    const list = Object.entries(guide).map(([name, screens]) =>
      group(
        name,
        Object.entries(screens).map(([screen, words]) => this.row(screen, words, open)),
      ),
    );
    list.push(
      group(
        'For tests',
        testScreens().map((screen) => this.row(screen, '', open)),
      ),
    );
    // Runs once before any typing, to hide the test screens and groups without visible rows.
    this.filter('', list);
    search.oninput = () => this.filter(search.value, list);
    search.onkeydown = ({ key }) => {
      // Enter opens the first visible screen from the top. The row for the whole app is passed
      // over, even when it matches.
      const found = [...this.rows].find(([, row]) => !row.hidden && row !== home);
      if (key === 'Enter' && found) {
        open(found[0]);
      }
    };
    this.element.append(
      make('h1', '', 'Orvia'),
      make('label', 'search', icon('search'), search),
      make('div', 'list', home, ...list),
    );
  }

  /** Highlights the screen that is open on the glass. */
  mark(screen: string): void {
    for (const [name, row] of this.rows) {
      // Null removes the attribute from the row that was marked before.
      row.ariaCurrent = name === screen ? 'true' : null;
    }
  }

  private row(screen: string, words: string, open: (screen: string) => void): HTMLButtonElement {
    const row = button('screen-row', [words, make('span', '', screen)], () => open(screen));
    // Names must be unique: a second row with the same name would replace the first in the map,
    // and mark() and filter() would no longer reach the first.
    this.rows.set(screen, row);
    return row;
  }

  private filter(text: string, list: HTMLElement[]): void {
    const wanted = text.trim().toLowerCase();
    for (const [screen, row] of this.rows) {
      // Without a search, names starting with "Test" are hidden. With one, the description and the
      // screen name are both searched, ignoring case, and test screens can appear.
      row.hidden =
        wanted === '' ? screen.startsWith('Test') : !row.textContent?.toLowerCase().includes(wanted);
    }
    for (const group of list) {
      // Must come after the rows are updated. A group with no visible button is hidden with its
      // heading, and so is one that has no rows.
      group.hidden = !group.querySelector('button:not([hidden])');
    }
  }
}
