// The workshop's settings. They are kept in the page's address, so that a reload or a shared link shows the
// same phone. The glass uses the same parameters.

import { networks } from '../../host/device';
import { accountNames } from '../../server/data/accounts';
import { frame, withGlass } from './glass';

export interface Switch {
  key: string;
  name: string;
  /** Pairs of value and label. The first one is the default. */
  values: [string, string][];
}

/** Makes the label from the value: "Slow" for "slow". */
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

export function changeSettings(changes: Record<string, string>): void {
  for (const [key, value] of Object.entries(changes)) {
    if (value === switches.find((row) => row.key === key)?.values[0][0] || value === '') {
      query.delete(key);
    } else {
      query.set(key, value);
    }
  }
  const text = query.toString();
  history.replaceState(null, '', text ? `?${text}` : location.pathname);
  withGlass(() => frame.contentWindow?.history.replaceState(null, '', glassQuery()));
}

/** The query with which the glass is loaded, now and when it reloads itself. */
export function glassQuery(): string {
  const words = new URLSearchParams(query);
  words.set('theme', setting('theme'));
  return `?${words}`;
}
