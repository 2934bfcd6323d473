// What the glass's address asks for. An address is written by hand, so what cannot be read is said, not guessed.

import { accountNames } from '../server/data/accounts';
import { type DeviceState, networks } from './device';
import { pageConfigOf } from './pages';

interface GlassAddress {
  device: Pick<DeviceState, 'os' | 'theme' | 'network' | 'recommend' | 'account' | 'fontScale' | 'editor'>;
  /** Shows nothing until something is opened. */
  empty: boolean;
  screen?: string;
  /** Without any in the address: those to try the screen with. */
  props: object;
  /** Sentences for the reader of the page. */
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
      return (screen && pageConfigOf(screen).sample) || {};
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
      account: oneOf('account', accountNames),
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
