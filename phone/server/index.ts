// The server behind the stand-in host: one small world of albums, people and reviews, asked by web path.
//
// It knows no screen. The host passes on each web request with the vid of who asks, and tells what people do through
// `world`; the next answer shows the change. The same seed grows the same world, so only the changes are saved.
//
// To add paths, see `answers/index.ts`; for deeds, `world/index.ts`; for saved state, `world/savedState.ts`.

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

/** The paths that the server answers. */
export const paths = tables.flatMap((table) => Object.keys(table));

const repeated = paths.find((path, index) => paths.indexOf(path) !== index);
if (repeated) {
  throw new Error(`Two files answer the path ${repeated}.`);
}

export interface Server {
  /** Throws a ServerError, for what does not exist and for a path that nobody answers. */
  answer(request: ServerRequest): unknown;
  world: World;
  /** What was changed since the world was made, as a JSON value. */
  save(): Changes;
  load(saved: Changes): void;
  reset(): void;
}

export function createServer({
  seed = 1,
  now = Date.now,
}: {
  seed?: number;
  /** In milliseconds. */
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
      state.given.clear();
    },
  };
}
