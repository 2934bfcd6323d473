// Rooms in which somebody is recording now.

import type { AlbumFacts } from '../data/albums';
import type { State } from './state';

/** Albums that are being recorded live. a167 belongs to the account "podcaster". */
const LIVE_ALBUMS = ['a35', 'a200', 'a167'];

/**
 * One room for each `related_type`: 1 the host is recording, 2 the viewer is invited to record, 3 the viewer
 * is invited to listen.
 */
export const ANNOUNCED_ROOMS = [
  { roomid: 'live1', albumid: 'a76', title: '今晚聊聊失眠', related_type: 1 },
  { roomid: 'live2', albumid: 'a9', title: '年末书单', related_type: 2 },
  { roomid: 'live3', albumid: 'a35', title: '下一站去哪儿', related_type: 3 },
];

const TOPIC_ROOMS = [
  { title: '一起听十分钟的雨', host: 1014, members_num: 23, is_private: 0 },
  { title: '给奶奶录一段她的方言', host: 1025, members_num: 0, is_private: 1 },
];

export const topicRoomsOf = (album: AlbumFacts) =>
  album.isTopic && album.tracks > 0
    ? TOPIC_ROOMS.map((room) => ({ ...room, roomid: `room-${album.id}-${room.host}` }))
    : [];

export function liveRoomOf(state: State, album: AlbumFacts) {
  if (!LIVE_ALBUMS.includes(album.id)) {
    return undefined;
  }
  const minutes = state.dice.whole(`${album.id}/room/minutes`, 4, 50);
  return {
    roomid: `room-${album.id}`,
    room_status: 2,
    members_num: state.dice.whole(`${album.id}/room`, 3, 60),
    create_time: state.remember(`${album.id}/room/since`, () => state.now() - minutes * 60),
  };
}

/** Albums that are being recorded now, with their rooms. */
export const liveAlbums = (state: State) =>
  LIVE_ALBUMS.flatMap((id) => {
    const album = state.album(id);
    const room = album && liveRoomOf(state, album);
    return room ? [{ album, room }] : [];
  });

export interface LiveRoom {
  title: string;
  /** Vid of the person who is recording. */
  host: number;
  album: { id: string; name: string };
}

export const liveRoomActions = (state: State) => ({
  /** Returns undefined if nobody is recording in that room. */
  liveRoom(roomId: string): LiveRoom | undefined {
    const announced = ANNOUNCED_ROOMS.find(({ roomid }) => roomid === roomId);
    const album = state.album(announced?.albumid ?? roomId.split('-')[1]);
    if (!album) {
      return undefined;
    }
    const topicRoom = topicRoomsOf(album).find(({ roomid }) => roomid === roomId);
    if (!announced && !topicRoom && liveRoomOf(state, album)?.roomid !== roomId) {
      return undefined;
    }
    return {
      title: (announced ?? topicRoom)?.title ?? '正在录制',
      host: topicRoom?.host ?? album.reader,
      album: { id: album.id, name: album.name },
    };
  },
});
