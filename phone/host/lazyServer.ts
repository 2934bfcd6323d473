// The server is loaded when it is first asked. Most component tests never do, and the glass shows sooner.
// Write `server.world.name()` at each use and never keep `world` in a variable: the access is what gets it saved.

import type { Server } from '../server';

export const serverModule = (): typeof import('../server') => require('../server');

/** The world throws for what it does not have. */
export function tryGet<Value>(ask: () => Value): Value | undefined {
  try {
    return ask();
  } catch {
    return undefined;
  }
}

/** `onUse` is called whenever the world may change: for each answer and each access to `world`. */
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
