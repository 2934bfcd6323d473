// Passes events between screens of different bundles. All listeners have been called when `emit` returns.

import { callListener } from './callListener';
import type { Id } from './hostRecords';

export interface BusEvents {
  updateAlbumInfoAfterSync: { albumId: Id; model: object };
  updateLikeListUnreadCount: object;
  updateChatListUnreadCount: { unreadCount: number };
  TrackListDidChangeNotify: { albumId: Id };
}

type Listener<Name extends keyof BusEvents> = (payload?: BusEvents[Name]) => void;

const listeners: { [Name in keyof BusEvents]?: Listener<Name>[] } = {};

const EventBus = {
  addListener<Name extends keyof BusEvents>(name: Name, listener: Listener<Name>): void {
    const known: Listener<Name>[] = listeners[name] ?? [];
    Object.assign(listeners, { [name]: [...known, listener] });
  },

  removeListener<Name extends keyof BusEvents>(name: Name, listener: Listener<Name>): void {
    const known: Listener<Name>[] = listeners[name] ?? [];
    const at = known.indexOf(listener);
    Object.assign(listeners, { [name]: known.filter((_, index) => index !== at) });
  },

  emit<Name extends keyof BusEvents>(name: Name, payload?: BusEvents[Name]): void {
    const known: Listener<Name>[] = listeners[name] ?? [];
    for (const listener of known) {
      if (listeners[name]?.includes(listener as never)) {
        callListener(listener, payload, name);
      }
    }
  },
};

export default EventBus;
