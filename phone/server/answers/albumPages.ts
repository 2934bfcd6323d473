// What only the album's page and the topic album's tab ask for.

import type { Answers } from '../ask';
import { photoUrl } from '../pictures/addresses';
import { findAlbum } from '../world/albumFacts';
import { user } from '../world/people';

const TOPIC_ROOMS = [
  { title: '一起听十分钟的雨', host: 1014, members_num: 23, is_private: 0 },
  { title: '给奶奶录一段她的方言', host: 1025, members_num: 0, is_private: 1 },
];

export const albumPageAnswers: Answers = {
  /** The book in the reading app. */
  '/album/related'({ state, text }) {
    const album = findAlbum(state, text('albumId'));
    if (album.form !== 'book' && album.id !== 'a169') return {};
    return {
      lkScheme: `lektra://book?id=b${album.id.slice(1)}`,
      lkBookInfo: {
        cover: photoUrl(`${album.id}-800x1160`),
        title: album.name.split(/ · |：/)[0],
        author: album.author,
        newRating: state.dice.whole(`${album.id}/book`, 720, 960),
      },
    };
  },

  '/room/topic'({ state, viewer, text }) {
    const album = findAlbum(state, text('albumid'));
    const rooms = album.isTopic && album.tracks > 0 ? TOPIC_ROOMS : [];
    return {
      roomlist: rooms.map(({ host, ...room }) => ({
        ...room,
        roomid: `room-${album.id}-${host}`,
        albumid: album.id,
        trackid: '',
        create_user: { user: user(state, host, viewer) },
        scheme: `orvia://recorder?roomId=room-${album.id}-${host}`,
      })),
    };
  },
};
