// Sends events between screens of different bundles. `emit` calls all listeners before it returns.

import { callListener } from './callListener';
import type { Id } from './hostRecords';

export interface BusEvents {
  updateAlbumInfoAfterSync: { albumId: Id; model: object };
  updateLikeListUnreadCount: object;
  updateChatListUnreadCount: { unreadCount: number };
  TrackListDidChangeNotify: { albumId: Id };
}

type Listener<Name extends keyof BusEvents> = (payload?: BusEvents[Name]) => void;

/**
 * The arrays in here are replaced and never changed in place, so a running `emit` keeps the list
 * with which it began.
 */
const listeners: { [Name in keyof BusEvents]?: Listener<Name>[] } = {};

const EventBus = {
  addListener<Name extends keyof BusEvents>(name: Name, listener: Listener<Name>): void {
    // A listener that is added twice is kept twice, and is then called twice per event.
    const current: Listener<Name>[] = listeners[name] ?? [];
    Object.assign(listeners, { [name]: [...current, listener] });
  },

  removeListener<Name extends keyof BusEvents>(name: Name, listener: Listener<Name>): void {
    const current: Listener<Name>[] = listeners[name] ?? [];
    // Removes one registration only: from [a, b, a], removing a leaves [b, a]. For an unknown
    // listener this is -1, and the filter keeps everything.
    const at = current.indexOf(listener);
    Object.assign(listeners, { [name]: current.filter((_, index) => index !== at) });
  },

  emit<Name extends keyof BusEvents>(name: Name, payload?: BusEvents[Name]): void {
    const current: Listener<Name>[] = listeners[name] ?? [];
    for (const listener of current) {
      // Skips a listener that an earlier one has just removed. One added meanwhile waits for the
      // next event.
      if (listeners[name]?.includes(listener as never)) {
        callListener(listener, payload, name);
      }
    }
  },
};

export default EventBus;
