// What the workshop is set to. It stands in the address, so that a reload and a sent link lead to the same phone; the
// glass reads the same words.

import { networks } from '../../host/device';
import { accountNames } from '../../server/data/accounts';
import { frame } from './glass';

export interface Switch {
  key: string;
  name: string;
  /** Value and label; the first is what holds when the address says nothing. */
  values: [string, string][];
}

/** A value with itself as its label: "Slow" for "slow". */
const labelled = (value: string): [string, string] => [value, value[0].toUpperCase() + value.slice(1)];

const prefersDark = matchMedia('(prefers-color-scheme: dark)').matches;
const themes: [string, string][] = [
  ['white', 'Light'],
  ['dark', 'Dark'],
];

export const switches: Switch[] = [
  {
    key: 'os',
    name: 'System',
    values: [
      ['ios', 'iOS'],
      ['android', 'Android'],
    ],
  },
  { key: 'theme', name: 'Theme', values: prefersDark ? themes.toReversed() : themes },
  {
    key: 'width',
    name: 'Width',
    values: ['375', '320', '414', '768', '1024'].map((width) => [width, width]),
  },
  {
    key: 'font',
    name: 'Text',
    values: [
      ['1', '100%'],
      ['0.85', '85%'],
      ['1.2', '120%'],
      ['1.5', '150%'],
    ],
  },
  {
    key: 'recommend',
    name: 'For you',
    values: [
      ['on', 'On'],
      ['off', 'Off'],
    ],
  },
  {
    key: 'network',
    name: 'Network',
    values: networks.map(labelled),
  },
  {
    key: 'account',
    name: 'Account',
    values: accountNames.map(labelled),
  },
  {
    key: 'editor',
    name: 'Editor',
    values: [
      ['0', 'Off'],
      ['1', 'On'],
    ],
  },
];

const query = new URLSearchParams(location.search);

export function setting(key: string): string {
  return query.get(key) ?? switches.find((row) => row.key === key)?.values[0][0] ?? '';
}

export function remember(changes: Record<string, string>): void {
  for (const [key, value] of Object.entries(changes)) {
    if (value === switches.find((row) => row.key === key)?.values[0][0] || value === '') {
      query.delete(key);
    } else {
      query.set(key, value);
    }
  }
  const text = query.toString();
  history.replaceState(null, '', text ? `?${text}` : location.pathname);
  frame.contentWindow?.history.replaceState(null, '', glassQuery());
}

/** What the glass is opened with, and opens with again when it reloads by itself. */
export function glassQuery(): string {
  const words = new URLSearchParams(query);
  words.set('theme', setting('theme'));
  return `?${words}`;
}
