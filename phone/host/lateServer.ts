// The server is loaded when it is first asked. Most component tests never do, and the glass shows sooner.

import type { Server } from '../server';

export const serverModule = (): typeof import('../server') => require('../server');

export function lateServer(now: () => number): Server {
  let made: Server | undefined;
  const server = () => {
    made ??= serverModule().createServer({ now });
    return made;
  };
  return {
    answer: (request) => server().answer(request),
    get world() {
      return server().world;
    },
    save: () => server().save(),
    load: (saved) => server().load(saved),
    reset: () => made?.reset(),
  };
}
