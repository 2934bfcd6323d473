// The server behind the stand-in host: one small world of albums, people and reviews, asked by web path.
//
// It knows no screen. The host passes on each web request with the vid of who asks, and tells what people do through
// `world`; the next answer shows the change. The same seed grows the same world, so only the changes are saved.

import { albumAnswers } from './answers/albums';
import { peopleAnswers } from './answers/people';
import { recommendAnswers } from './answers/recommend';
import { reviewAnswers } from './answers/reviews';
import { searchAnswers } from './answers/search';
import { storeAnswers } from './answers/store';
import { type Answers, asAsk, type ServerRequest } from './ask';
import { type Changes, noChanges } from './changes';
import { type World, worldOf } from './deeds';
import { ServerError } from './errors';
import { createState } from './state';

export type { ServerRequest } from './ask';
export type { Changes } from './changes';
export type { NewComment, NewReview, World } from './deeds';
export type { EntityType } from './entity';
export { ServerError } from './errors';
export { drawPicture } from './pictures';

const answers: Answers = {
  ...albumAnswers,
  ...peopleAnswers,
  ...recommendAnswers,
  ...reviewAnswers,
  ...searchAnswers,
  ...storeAnswers,
};

/** The paths that the server answers. */
export const paths = Object.keys(answers);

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
      const answer = Object.hasOwn(answers, request.path) && answers[request.path];
      if (!answer) throw new ServerError(-404, `unknown path: ${request.path}`);
      return answer(asAsk(state, request));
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
