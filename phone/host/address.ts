// Reads the query of the glass's address. People type it by hand, so every mistake is reported in `problems`.

import { accountNames } from '../server/data/accounts';
import { type DeviceState, networks } from './device';
import { samplePropsOf } from './pages';

interface GlassAddress {
  device: Pick<DeviceState, 'os' | 'theme' | 'network' | 'recommend' | 'account' | 'fontScale' | 'editor'>;
  /** True if no page is to be opened at the start. */
  empty: boolean;
  screen?: string;
  /** The screen's initial props: those in the address, or else the screen's sample props. */
  props: object;
  /** Messages about mistakes in the address, shown to the user. */
  problems: string[];
}

export function readAddress(search: string): GlassAddress {
  const query = new URLSearchParams(search);
  const problems: string[] = [];
  const screen = query.get('screen') ?? undefined;

  function oneOf<Value extends string>(name: string, values: readonly Value[]): Value {
    const given = query.get(name);
    const known = values.find((value) => value === given);
    if (given !== null && !known) {
      problems.push(`"${name}" is one of ${values.join(', ')}, not "${given}".`);
    }
    return known ?? values[0];
  }

  const account = oneOf('account', accountNames);

  function readScale(): number {
    const scale = Number(query.get('font') ?? 1);
    if (scale >= 0.5 && scale <= 3) {
      return scale;
    }
    problems.push(`"font" is how large text is, from 0.5 to 3, not "${query.get('font')}".`);
    return 1;
  }

  function readProps(): object {
    const text = query.get('props');
    if (text === null) {
      return screen ? samplePropsOf(screen, account) : {};
    }
    try {
      const props: unknown = JSON.parse(text);
      if (typeof props === 'object' && props !== null && !Array.isArray(props)) {
        return props;
      }
    } catch {}
    problems.push(`"props" is a JSON record such as {"albumId":"a1"}, not ${text}`);
    return {};
  }

  return {
    device: {
      os: oneOf('os', ['ios', 'android', 'web']),
      theme: oneOf('theme', ['white', 'dark']),
      network: oneOf('network', networks),
      account,
      recommend: oneOf('recommend', ['on', 'off']),
      fontScale: readScale(),
      editor: oneOf('editor', ['0', '1']) === '1',
    },
    empty: query.get('empty') === '1',
    screen,
    props: readProps(),
    problems,
  };
}
