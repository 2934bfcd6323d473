// Requests of an album's pages: its book in the reading app, and the rooms where it is being recorded.

import { photoUrl } from '../pictures/addresses';
import type { Answers } from '../requestContext';
import { findAlbum } from '../world/albumFacts';
import { albumInfoExtra } from '../world/albums';
import { user } from '../world/people';
import { liveRoomOf, topicRoomsOf } from '../world/rooms';

export const albumPageAnswers: Answers = {
  /** The album's book in the reading app. */
  '/album/related'({ state, viewer, text }) {
    const album = findAlbum(state, text('albumId'));
    // An empty object means that there is no book to show. One album is let through by id whatever
    // its form.
    if (album.form !== 'book' && album.id !== 'a169') {
      return {};
    }
    // The book id is the album id with its first letter replaced, so `a12` becomes `b12`. The
    // title is the part of the album name before the first " · " or "：", or the whole name if it
    // has neither.
    return {
      lkScheme: `lektra://book?id=b${album.id.slice(1)}`,
      lkBookInfo: {
        cover: photoUrl(`${album.id}-800x1160`),
        title: album.name.split(/ · |：/)[0],
        author: album.author,
        newRating: albumInfoExtra(state, album.id, viewer).newRating,
      },
    };
  },

  '/live/info'({ state, text }) {
    const album = findAlbum(state, text('albumId'));
    // Without a live room the spread adds nothing, and the answer holds just the album id.
    return { albumId: album.id, ...liveRoomOf(state, album) };
  },

  '/room/topic'({ state, viewer, text }) {
    const album = findAlbum(state, text('albumid'));
    // `host` is taken out of the room, so that it is sent as the full user record in `create_user`
    // and not as a bare field. This request spells its parameter `albumid`, in lower case.
    return {
      roomlist: topicRoomsOf(album).map(({ host, ...room }) => ({
        ...room,
        albumid: album.id,
        trackid: '',
        create_user: { user: user(state, host, viewer) },
        scheme: `orvia://recorder?roomId=${room.roomid}`,
      })),
    };
  },
};
