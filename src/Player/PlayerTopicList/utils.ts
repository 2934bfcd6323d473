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

/** The first track that is not pinned. Tracks that later appear before it are new. */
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

/**
 * The viewer's own new tracks first, then sketches, rooms and the other tracks. Empty if there are only
 * sketches.
 */
export function composeItems({ sketches, rooms, tracks, firstTrackId, vid }: Sources): TopicItem[] {
  if (rooms.length === 0 && tracks.length === 0) {
    return [];
  }
  const anchor = firstTrackId ? tracks.findIndex((track) => idOf(track) === firstTrackId) : -1;
  const ownNewTracks = tracks.filter(
    (track, index) => index < anchor && sameId(track.trackInfo?.authorVid, vid) && !isTopped(track),
  );
  return [...ownNewTracks, ...sketches, ...rooms, ...tracks.filter((track) => !ownNewTracks.includes(track))];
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

/** A user can be in several records. The viewer's own one is preferred, then the latest in the list. */
export function cardFacts(item: TopicItem, users: readonly User[], viewer: User | undefined): CardFacts {
  const find = (vid: Id | undefined) => [...users, viewer].findLast((user) => sameId(user?.vid, vid));
  const { trackInfo } = item;
  if (item._localId) {
    // `createAuthor` is a user record or a `vid`.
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
