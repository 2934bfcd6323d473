// Loads the server at its first use. Most component tests never need it, and the glass starts sooner.
// Always write `server.world.name()` and never keep `world` in a variable: each access marks the world as
// changed, so that it is saved.

import type { Server } from '../server';

export const serverModule = (): typeof import('../server') => require('../server');

/** Returns undefined where the world throws because it does not have what is read. */
export function tryGet<Value>(read: () => Value): Value | undefined {
  try {
    return read();
  } catch {
    return undefined;
  }
}

/** `onUse` is called whenever the world may change: at each request and each access to `world`. */
export function lazyServer(now: () => number, onUse: () => void): Server {
  let made: Server | undefined;
  const server = () => {
    made ??= serverModule().createServer({ now });
    return made;
  };
  const used = () => {
    onUse();
    return server();
  };
  return {
    answer: (request) => used().answer(request),
    get world() {
      return used().world;
    },
    save: () => server().save(),
    load: (saved) => server().load(saved),
    reset: () => made?.reset(),
  };
}
