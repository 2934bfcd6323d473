// The order of a topic album's cards, and what each of them shows.

import type { Id } from 'src/Common/hostRecords';
import type { TrackEntry, TrackSketch, User } from 'src/Common/NativeModelManager/records';
import { sameId } from 'src/Core/utils/ids';
import { uniqueBy } from 'src/Core/utils/lists';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import type { TopicItem, TopicRoom, TrackPage } from './types';

const idOf = ({ trackInfo }: TrackEntry) => trackInfo?.trackId;
const isTopped = ({ trackInfoExtra }: TrackEntry) => Boolean(trackInfoExtra?.isTop);

export const tracksOf = (page: TrackPage | null | undefined) => withoutNulls(page?.trackList);

/** The anchor: the first track that is not topped. Whatever arrives in front of it later is new. */
export function findFirstTrackId(tracks: readonly TrackEntry[]): string {
  return tracks.find((track) => track.trackInfoExtra && !isTopped(track))?.trackInfo?.trackId ?? '';
}

interface Sources {
  sketches: readonly TrackSketch[];
  rooms: readonly TopicRoom[];
  tracks: readonly TrackEntry[];
  firstTrackId: string;
  vid: Id;
}

/** The viewer's own new tracks, then sketches, rooms and the other tracks. Sketches alone are not shown. */
export function composeItems({ sketches, rooms, tracks, firstTrackId, vid }: Sources): TopicItem[] {
  if (rooms.length === 0 && tracks.length === 0) {
    return [];
  }
  const anchor = firstTrackId ? tracks.findIndex((track) => idOf(track) === firstTrackId) : -1;
  const lifted = tracks.filter(
    (track, index) => index < anchor && sameId(track.trackInfo?.authorVid, vid) && !isTopped(track),
  );
  return [...lifted, ...sketches, ...rooms, ...tracks.filter((track) => !lifted.includes(track))];
}

export function withNextPage(previous: TrackPage, page: TrackPage): TrackPage {
  if (tracksOf(page).length === 0) {
    return previous;
  }
  return {
    ...previous,
    ...page,
    trackList: uniqueBy([...tracksOf(previous), ...tracksOf(page)], idOf),
    users: [...withoutNulls(previous.users), ...withoutNulls(page.users)],
  };
}

export function withoutTrack(previous: TrackPage, trackId: string): TrackPage {
  const tracks = tracksOf(previous);
  const gone = tracks.find((track) => sameId(idOf(track), trackId));
  return gone ? { ...previous, trackList: tracks.filter((track) => track !== gone) } : previous;
}

interface CardFacts {
  kind: 'track' | 'room' | 'sketch' | 'other';
  title?: string;
  author?: User | null;
}

/** The viewer's own record wins over the list's, and a later record over an earlier one. */
export function cardFacts(item: TopicItem, users: readonly User[], viewer: User | undefined): CardFacts {
  const find = (vid: Id | undefined) => [...users, viewer].findLast((user) => sameId(user?.vid, vid));
  const { trackInfo } = item;
  if (item._localId) {
    // The host gives the creator as a user record or as a vid.
    const creator: User | Id | undefined = item.roomInfo?.createAuthor;
    const vid = typeof creator === 'object' ? creator?.vid : creator;
    return { kind: 'sketch', title: trackInfo?.title, author: find(vid || trackInfo?.authorVid) };
  }
  if (item.roomid) {
    return { kind: 'room', title: item.title, author: item.create_user?.user };
  }
  if (trackInfo?.trackId) {
    return { kind: 'track', title: trackInfo.title, author: find(trackInfo.authorVid) };
  }
  console.log('TopicErrorData', item);
  return { kind: 'other' };
}
