import type { Album, TrackEntry, TrackSketch, User } from 'src/Common/NativeModelManager/records';

export interface TopicRoom {
  roomid?: string;
  albumid?: string;
  trackid?: string;
  title?: string;
  create_user?: { user?: User | null } | null;
  members_num?: number;
  scheme?: string;
  is_private?: boolean | number;
}

export interface RoomList {
  roomlist?: TopicRoom[];
  error?: unknown;
}

export type TrackPage = Album & { error?: unknown };

/** A sketch, a room or a track. Only a sketch has a `_localId`. */
export type TopicItem = TopicRoom & TrackEntry & Pick<TrackSketch, '_localId' | 'roomInfo'>;
