// Every screen by its bundle, to open with sample properties. Those that only have a link so far stand apart.

import bundles from '../../../bundles.json';
import { pages } from '../../host/pages';
import { button, icon, make } from '../dom';

const HOME = '';

interface Group {
  name: string;
  screens: string[];
  isMissing?: boolean;
}

function groups(): Group[] {
  // The samples and the tests' own screens are built by the dev server alone.
  const isDev = 'showBuildError' in window;
  const built: Group[] = bundles.filter(
    (bundle) => bundle.screens.length > 0 && (isDev || !('tests' in bundle && bundle.tests)),
  );
  const known = new Set(built.flatMap(({ screens }) => screens));
  const missing = pages.map(({ screen }) => screen).filter((screen) => !known.has(screen));
  return missing.length > 0
    ? [...built, { name: 'Not built yet', screens: missing, isMissing: true }]
    : built;
}

export class ScreenList {
  readonly element = make('section', 'screens');
  private readonly rows = new Map<string, HTMLButtonElement>();

  constructor(open: (screen: string) => void) {
    const search = make('input');
    search.type = 'search';
    search.placeholder = 'Find a screen';
    search.ariaLabel = 'Find a screen';
    const home = this.row(HOME, open);
    const list = groups().map(({ name, screens, isMissing }) =>
      make(
        'div',
        isMissing ? 'group missing' : 'group',
        make('h3', '', name),
        ...screens.map((screen) => this.row(screen, open)),
      ),
    );
    search.oninput = () => this.filter(search.value, list);
    search.onkeydown = ({ key }) => {
      const found = [...this.rows].find(([, row]) => !row.hidden && row !== home);
      if (key === 'Enter' && found) open(found[0]);
    };
    this.element.append(
      make('h1', '', 'Orvia'),
      make('label', 'search', icon('search'), search),
      make('div', 'list', home, ...list),
    );
  }

  /** The screen that the glass shows now. */
  mark(screen: string): void {
    for (const [name, row] of this.rows) row.ariaCurrent = name === screen ? 'true' : null;
  }

  private row(screen: string, open: (screen: string) => void): HTMLButtonElement {
    const name = screen === HOME ? ["The app's tabs"] : [make('span', '', 'RN'), screen.slice(2)];
    const row = button('screen-row', name, () => open(screen));
    this.rows.set(screen, row);
    return row;
  }

  private filter(text: string, list: HTMLElement[]): void {
    const wanted = text.trim().toLowerCase();
    for (const [screen, row] of this.rows) row.hidden = !screen.toLowerCase().includes(wanted);
    for (const group of list) group.hidden = !group.querySelector('button:not([hidden])');
  }
}
