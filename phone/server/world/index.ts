// The sample world: its data, and what users do with it. `answers/` uses it, and not the other way round.
//
// To add a feature, create a module here with its own state (see `savedState.ts`). Responses import that
// module directly. The host cannot, because that would load the server at the start. For the host, export
// `(state) => ({ ...functions })` and spread it below; it calls `server.world.name()`.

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
