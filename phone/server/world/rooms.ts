import type { AlbumFacts } from '../data/albums';
import type { State } from './state';

/** Albums that are being recorded live. a167 belongs to the account "podcaster". */
const LIVE_ALBUMS = ['a35', 'a200', 'a167'];

export function liveRoomOf(state: State, album: AlbumFacts) {
  if (!LIVE_ALBUMS.includes(album.id)) return undefined;
  return {
    roomid: `room-${album.id}`,
    room_status: 2,
    members_num: state.dice.whole(`${album.id}/room`, 3, 60),
    create_time: state.start,
  };
}
