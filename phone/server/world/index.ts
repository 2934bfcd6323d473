// The one sample world: its facts, and what people do to them. `answers/` uses it; it knows no answer.
//
// A new subject is a module here, with its own state (see `savedState.ts`). Answers import that module directly. Host
// methods do not, or the server would load with the host: for them, export `(state) => ({ ...functions })` and spread
// it below. They call it as `server.world.name()`.

import { accessDeeds } from './access';
import { applicationDeeds } from './applications';
import { chatDeeds } from './chats';
import { commentDeeds } from './comments';
import { deeds } from './deeds';
import { draftDeeds } from './drafts';
import { mineDeeds } from './mine';
import { notifyingDeeds } from './notifications';
import { recordingRoomDeeds } from './recordingRooms';
import { relationDeeds } from './relations';
import { liveRoomDeeds } from './rooms';
import type { State } from './state';
import { uploading } from './uploading';
import { walletDeeds } from './wallet';

export const worldOf = (state: State) => ({
  ...accessDeeds(state),
  ...applicationDeeds(state),
  ...recordingRoomDeeds(state),
  ...liveRoomDeeds(state),
  ...deeds(state),
  ...commentDeeds(state),
  ...relationDeeds(state, deeds(state)),
  ...notifyingDeeds(state, deeds(state)),
  ...chatDeeds(state),
  ...draftDeeds(state),
  ...mineDeeds(state),
  ...walletDeeds(state),
  ...uploading(state),
});

export type World = ReturnType<typeof worldOf>;
