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
  const isForTests = (bundle: object) => 'tests' in bundle && bundle.tests === true;
  const built = bundles.filter((bundle) => !isForTests(bundle));
  const known = new Set(built.flatMap(({ screens }) => screens));
  const missing = pages.map(({ screen }) => screen).filter((screen) => !known.has(screen));
  // Samples and the tests' own screens come from the dev server alone.
  const fromDevServer = 'showBuildError' in window ? bundles.filter(isForTests) : [];
  const all: Group[] = [
    ...built,
    { name: 'Not built yet', screens: missing, isMissing: true },
    ...fromDevServer,
  ];
  return all.filter(({ screens }) => screens.length > 0);
}

/** Screens of the tests' own are there for whoever knows their names. */
const isOffered = (screen: string) => screen === HOME || screen.startsWith('RN');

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
    this.filter('', list);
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
    const [, prefix, name] = /^(RN)?(.*)$/.exec(screen || "The app's tabs") ?? [];
    const row = button('screen-row', [make('span', '', prefix ?? ''), name], () => open(screen));
    this.rows.set(screen, row);
    return row;
  }

  private filter(text: string, list: HTMLElement[]): void {
    const wanted = text.trim().toLowerCase();
    for (const [screen, row] of this.rows) {
      row.hidden = wanted === '' ? !isOffered(screen) : !screen.toLowerCase().includes(wanted);
    }
    for (const group of list) group.hidden = !group.querySelector('button:not([hidden])');
  }
}
