// The one sample world: its facts, and what people do to them. `answers/` uses it; it knows no answer.
//
// A new subject is a module here, with its own state (see `savedState.ts`). Answers import that module directly. Host
// methods do not, or the server would load with the host: for them, export `(state) => ({ ...functions })` and spread
// it below. They call it as `server.world.name()`.

import { accessActions } from './access';
import { worldActions } from './actions';
import { applicationActions } from './applications';
import { chatActions } from './chats';
import { commentActions } from './comments';
import { draftActions } from './drafts';
import { mineActions } from './mine';
import { notifyingActions } from './notifications';
import { recordingRoomActions } from './recordingRooms';
import { relationActions } from './relations';
import { liveRoomActions } from './rooms';
import type { State } from './state';
import { uploading } from './uploading';
import { walletActions } from './wallet';

export const worldOf = (state: State) => ({
  ...accessActions(state),
  ...applicationActions(state),
  ...recordingRoomActions(state),
  ...liveRoomActions(state),
  ...worldActions(state),
  ...commentActions(state),
  ...relationActions(state, worldActions(state)),
  ...notifyingActions(state, worldActions(state)),
  ...chatActions(state),
  ...draftActions(state),
  ...mineActions(state),
  ...walletActions(state),
  ...uploading(state),
});

export type World = ReturnType<typeof worldOf>;
