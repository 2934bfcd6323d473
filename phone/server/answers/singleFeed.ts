// The feed with one column, and the recording rooms that appear in it and in the store's list.

import type { AlbumFacts } from '../data/albums';
import type { Answers, RequestContext } from '../requestContext';
import { albumInfo } from '../world/albums';
import { user, usersOf } from '../world/people';
import { welfareOf } from '../world/receivedAlbums';
import { ANNOUNCED_ROOMS } from '../world/rooms';
import { availableAlbums, related, shuffled } from '../world/selection';
import { trackIdsOf } from '../world/trackIds';
import { trackInfo, trackInfoExtra } from '../world/tracks';
import { advanceCursor } from './cursors';
import { albumItem } from './items';
import { WELFARE_LINK } from './sections';
import { ENTRANCES } from './store';
import { relatedTopic, topicLink } from './topicPage';

const [TAG, USER_ACTION, RECORDING, NOVICE, ALSO_LIKE, ALBUM_MODULE] = [1, 2, 3, 4, 5, 6];
/**
 * The types of a page's cards, in order. Both lists have eight entries, and the length of the
 * chosen one is also the step of the feed's cursor. The novice, recording and also-like cards are
 * not repeated on further pages.
 */
const FIRST_PAGE = [ALSO_LIKE, TAG, NOVICE, USER_ACTION, RECORDING, ALBUM_MODULE, TAG, USER_ACTION];
const FURTHER_PAGE = [TAG, USER_ACTION, ALBUM_MODULE, TAG, TAG, USER_ACTION, ALBUM_MODULE, TAG];

const FRIENDS = [1015, 1018, 1029, 1034, 1004];
const ACTIONS = ['正在听', '赞了这一集', '订阅了这张专辑'];
const STARTED = 2;

const roomLink = (roomId: string) => `orvia://liveRoom?roomId=${roomId}`;
/**
 * A room disappears from the feed and from the room list as soon as its album is deleted.
 */
const roomsOf = ({ state }: RequestContext) =>
  ANNOUNCED_ROOMS.filter(({ albumid }) => !state.changes.deleted[albumid]);

/**
 * The album needs at least one track, because the last one is shown and linked. The friend and the
 * action follow from the place: place 7 gives the third friend and the second action. As there are
 * five friends and three actions, a pair repeats after 15 places.
 */
function trackCard({ state, viewer }: RequestContext, album: AlbumFacts, place: number) {
  const [trackId] = trackIdsOf(state, album).slice(-1);
  return {
    albumInfo: albumInfo(state, album.id, viewer),
    trackInfo: trackInfo(state, trackId),
    itemScheme: `orvia://audioPlayer?albumId=${album.id}&trackId=${trackId}`,
    tagList: trackInfoExtra(state, trackId, viewer).tagList,
    fromUserVid: FRIENDS[place % FRIENDS.length],
    actionName: ACTIONS[place % ACTIONS.length],
  };
}

function albumRow(context: RequestContext, albums: AlbumFacts[]) {
  return albums.slice(0, context.number('albumCount') || 9).map((album) => {
    const item = albumItem(context, album, 'explore');
    return { ...item, recentUpdate: item.albumInfo.isUpdate };
  });
}

/** Returns the fields for this type of card. Undefined if the viewer gets no such card. */
function cardFields(
  context: RequestContext,
  kind: number,
  album: AlbumFacts,
  place: number,
): object | undefined {
  const { state, viewer } = context;
  switch (kind) {
    case NOVICE:
      // Once the viewer has received an album, this card is left out and the page is one card
      // shorter.
      return welfareOf(state, viewer).recvAlbumCount > 0 ? undefined : { itemScheme: WELFARE_LINK };
    case RECORDING: {
      // If no room is left, room is undefined and so is the result, which makes card leave it out.
      const [room] = roomsOf(context);
      return (
        room && {
          albumInfo: albumInfo(state, room.albumid, viewer),
          itemScheme: roomLink(room.roomid),
          roomInfo: { createTime: state.now() - 1200, inviteVids: FRIENDS },
          fromUserVid: FRIENDS[0],
          actionName: '正在围观',
        }
      );
    }
    case ALSO_LIKE:
      return {
        title: '猜你喜欢',
        cardStyle: 1,
        reasonType: 9,
        itemScheme: 'orvia://commonPage?bundleName=store&moduleName=RNStoreSimpleList',
        albumList: albumRow(context, shuffled(state, album.id, availableAlbums(state))),
      };
    // The remainder gives a loadMoreStyle of 1 for places 1, 5, 9 and so on. A feed that starts at
    // 0 has its first module at place 5, which gets 1. On the page after it, the modules are at 10
    // and 14 and get 0.
    case ALBUM_MODULE: {
      const { id, title } = relatedTopic(state, album);
      return {
        title,
        moduleId: album.id,
        reasonType: 6,
        loadMoreStyle: Number(place % 4 === 1),
        itemScheme: topicLink(id),
        albumList: albumRow(context, related(state, album)),
      };
    }
    // TAG and USER_ACTION cards have the same fields and differ in their UIType.
    default:
      return trackCard(context, album, place);
  }
}

/**
 * Returns a list with one card or none, so that flatMap in explore drops the cards that the viewer
 * does not get.
 */
function card(context: RequestContext, itemId: string, UIType: number, album: AlbumFacts, place: number) {
  const fields = cardFields(context, UIType, album, place);
  // The app sends this value of the last card to request the next page.
  const pvTime = place + 1;
  return fields ? [{ itemId, UIType, pvTime, hints: 'explore', utm: 'utm_source=explore', ...fields }] : [];
}

function explore(context: RequestContext) {
  const { state, viewer } = context;
  const users = usersOf(state, FRIENDS, viewer);
  // The pvtime sent back is the place of the first new card. Eight cards have the places 0 to 7,
  // the last one carries 8, and the next page starts there.
  const last = context.number('pvtime');
  if (context.text('from') === 'related') {
    // The id of an album, or of a card, which ends with its album's id.
    const opened = context.text('itemId');
    // For e3-42 this reads 42, and an id without a hyphen is used whole. The new cards' ids end
    // with their own album's id again, so they can be opened in the same way.
    const albums = related(state, state.album(opened.split('-').at(-1) ?? '')).slice(0, 2);
    const itemList = albums.flatMap((album) => card(context, `${opened}-${album.id}`, TAG, album, last - 1));
    return { itemList, users };
  }
  const kinds = context.text('itemId') ? FURTHER_PAGE : FIRST_PAGE;
  // Albums without tracks have to be removed, because trackCard could not link to a track.
  const pool = shuffled(state, 'explore', availableAlbums(state)).filter(
    (album) => trackIdsOf(state, album).length > 0,
  );
  const turn = advanceCursor(context, 'single feed', 0, kinds.length);
  const itemList = kinds.flatMap((kind, index) => {
    // Cards take consecutive albums and start again at the end of the pool: with ten albums and a
    // turn of 8, they use positions 8, 9 and 0 to 5. A card that is left out still uses up its
    // position.
    const album = pool[(turn + index) % pool.length];
    return card(context, `e${last + index}-${album.id}`, kind, album, last + index);
  });
  return { itemList, users, entryList: ENTRANCES };
}

function roomList(context: RequestContext) {
  const { state, viewer } = context;
  const rooms = roomsOf(context).map((room) => ({ ...room, album: albumInfo(state, room.albumid, viewer) }));
  // The version follows from the number of rooms. Three rooms give 4; when one of their albums is
  // deleted, it becomes 3 and the app gets the new list. Adding 1 keeps the version above 0 when
  // there are no rooms.
  const version = 1 + rooms.length;
  if (context.number('list_synckey') === version) {
    return { is_update: 0 };
  }
  // The lists are all made from the same rooms, so every room has its album and that album's
  // author in the answer.
  return {
    is_update: 1,
    list_synckey: version,
    roomlist: rooms.map(({ roomid, albumid, title }) => ({
      roomid,
      albumid,
      title,
      room_status: STARTED,
      scheme: roomLink(roomid),
    })),
    roomrelated: rooms.map(({ roomid, related_type, album }) => ({
      roomid,
      related_type,
      from_vid: album.authorVid,
      utm: 'utm_source=roomTip',
    })),
    albuminfos: rooms.map(({ album }) => album),
    users: rooms.map(({ album }) => ({
      ...user(state, album.authorVid, viewer),
      asAuthorName: album.authorName,
    })),
  };
}

export const singleFeedAnswers: Answers = { '/explore': explore, '/room/list': roomList };
