// The simulated server: a small world of albums, people and reviews.
//
// It does not depend on any screen. The host passes on each request with the vid of its sender, and calls
// `world` for what users do; the next response contains the change. The same seed always creates the same
// world, so only changes are saved.
//
// To add paths, see `answers/index.ts`; for actions of users, `world/index.ts`; for saved state,
// `world/savedState.ts`.

import * as answerTables from './answers';
import { ServerError } from './errors';
import { type Answers, createRequestContext, type ServerRequest } from './requestContext';
import { type World, worldOf } from './world';
import { type Changes, noChanges } from './world/changes';
import { createState } from './world/createState';

export { ServerError } from './errors';
export { drawPicture } from './pictures';
export type { ServerRequest } from './requestContext';
export type { World } from './world';
export type { NewComment, NewReview } from './world/actions';
export type { Changes } from './world/changes';
export type { EntityType } from './world/entity';

const tables: Answers[] = Object.values(answerTables);

/** All paths that the server knows. */
export const paths = tables.flatMap((table) => Object.keys(table));

const repeated = paths.find((path, index) => paths.indexOf(path) !== index);
if (repeated) {
  throw new Error(`Two files answer the path ${repeated}.`);
}

export interface Server {
  /** Throws a ServerError if the path is unknown or the requested record does not exist. */
  answer(request: ServerRequest): unknown;
  world: World;
  /** Returns all changes since the world was created, as a JSON value. */
  save(): Changes;
  load(saved: Changes): void;
  reset(): void;
}

export function createServer({
  seed = 1,
  now = Date.now,
}: {
  seed?: number;
  /** Returns the current time in milliseconds. */
  now?: () => number;
} = {}): Server {
  const state = createState(seed, now);
  return {
    answer(request) {
      const answer = tables.find((table) => Object.hasOwn(table, request.path))?.[request.path];
      if (!answer) {
        throw new ServerError(-404, `unknown path: ${request.path}`);
      }
      return answer(createRequestContext(state, request));
    },
    world: worldOf(state),
    save: () => JSON.parse(JSON.stringify(state.changes)),
    load(saved) {
      state.changes = { ...noChanges(), ...JSON.parse(JSON.stringify(saved)) };
    },
    reset() {
      state.changes = noChanges();
      state.listPositions.clear();
    },
  };
}
