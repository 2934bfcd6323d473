// Live recording rooms: which one the tip shows, and its texts.

import BridgeManager from 'src/Common/BridgeManager';
import type { AlbumInfo, User } from 'src/Common/NativeModelManager/records';
import { parseQueryString } from 'src/Common/URLUtil';
import { IRoomStatus } from 'src/Core/Interface/iRecord';
import { withoutNulls } from 'src/Core/utils/withoutNulls';

export interface Room {
  roomid?: string;
  albumid?: string;
  title?: string;
  room_status?: IRoomStatus;
  scheme?: string;
}

/** Why a room is recommended to the viewer. */
export interface RoomRelation {
  roomid?: string;
  from_vid?: number;
  /** 1: the user `from_vid` is recording, 2: invites the viewer to record, 3: to watch. */
  related_type?: number;
  utm?: string;
}

export interface RoomListModel {
  /** 0 or false if nothing has changed since `list_synckey`. */
  is_update?: boolean | number;
  list_synckey?: number;
  roomlist?: (Room | null)[] | null;
  /** In the server's order of preference. */
  roomrelated?: (RoomRelation | null)[] | null;
  albuminfos?: (AlbumInfo | null)[] | null;
  users?: (User | null)[] | null;
}

/** Rooms whose tip the viewer has closed, by room id. */
export type DismissedRooms = Record<string, 1>;

const isOver = ({ room_status }: Room) =>
  room_status === IRoomStatus.NotExist || room_status === IRoomStatus.Destroyed;

export function chooseRoom(
  model: RoomListModel,
  dismissed: DismissedRooms,
): { room: Room; related: RoomRelation } | undefined {
  for (const related of withoutNulls(model.roomrelated)) {
    const { roomid } = related;
    if (!roomid || dismissed[roomid] === 1) {
      continue;
    }
    const room = withoutNulls(model.roomlist).find((listed) => listed.roomid === roomid);
    if (room && !isOver(room)) {
      return { room, related };
    }
  }
  return undefined;
}

export const albumOfRoom = (model: RoomListModel, room: Room): AlbumInfo | undefined =>
  withoutNulls(model.albuminfos).find(({ albumId }) => albumId === room.albumid);

const PHRASES: Record<number, string> = {
  1: '正在录制节目：',
  2: '邀请你一起录节目：',
  3: '邀请你一起围观：',
};

export function roomTipTexts(
  model: RoomListModel,
  room: Room,
  related: RoomRelation,
): { title: string; subTitle: string } {
  const album = albumOfRoom(model, room);
  const inviter = related.from_vid
    ? withoutNulls(model.users).find(({ vid }) => vid === related.from_vid)
    : undefined;
  if (!album) {
    console.log('NoAlbumInfo', room.albumid);
  }
  if (!inviter) {
    console.log('NoInviteUser', related.from_vid);
  }
  const name = (inviter ? inviter.asAuthorName : album?.authorName) ?? '';
  const phrase = PHRASES[related.related_type ?? 0];
  return { title: `${phrase ? name + phrase : ''}${room.title ?? ''}`, subTitle: album?.name ?? '' };
}

/** Returns false if the room has no link. */
export function openRoom({ scheme }: Room, { utm }: RoomRelation): boolean {
  if (scheme) {
    BridgeManager.navigateToURL(scheme, { ps: 1, ...parseQueryString(utm) });
  }
  return Boolean(scheme);
}
