// The records of search results. They are functions, so that only those of the requested page are created.

import type { AlbumFacts } from '../data/albums';
import type { Collection } from '../data/collections';
import type { PersonFacts } from '../data/people';
import type { RequestContext } from '../requestContext';
import { heardOf } from '../world/albumFacts';
import { albumInfo } from '../world/albums';
import type { Found } from '../world/finding';
import { user } from '../world/people';
import { availableAlbums, trackListsOf } from '../world/selection';
import { findShelf, shelvesOf } from '../world/shelves';
import { trackIdsOf } from '../world/trackIds';
import { findTrack, trackInfo } from '../world/tracks';
import { topListLink } from './categoryLists';
import { albumItem, topicItem, trackItem } from './items';
import { authorTopic, topicContents, topicLink } from './topicPage';

/**
 * These numbers are at once the scope in a request, the scope of a record and the keys of
 * hitsByScope, so a change here affects all three.
 */
export const [ALL, ALBUMS, TRACKS, PODCASTERS, LISTS] = [0, 2, 3, 4, 10];
/** Result types without a tab of their own: a result with a small link below it, and a playlist. */
const [LINKED, PLAYLIST] = [11, 12];

type TrackRecord = { trackInfo: { albumId: string } };
/**
 * Calling a hit creates its record. The type names the track fields because the search reads album
 * ids from them; the other fields of a record stay open.
 */
type Hit = () => object & Partial<TrackRecord> & { attachTrackInfo?: TrackRecord[] };

const SOURCE = 'search';
const marks = { hints: SOURCE, utm: `utm_source=${SOURCE}` };

export const albumRecord = (context: RequestContext, album: AlbumFacts) => ({
  ...albumItem(context, album, SOURCE),
  scope: ALBUMS,
  listenCount: heardOf(context.state, album),
  ...(album.access === 'trial' && { resultTag: '免费试听' }),
});

const trackRecord = (context: RequestContext, id: string) => ({
  ...trackItem(context, id, SOURCE),
  scope: TRACKS,
});

const firstTracks = (context: RequestContext, ids: string[]) =>
  ids.slice(0, 2).map((id) => trackRecord(context, id));

/**
 * An album belongs to a person if they are its reader. Its author is not considered.
 */
const ownAlbums = ({ state }: RequestContext, { vid }: PersonFacts) =>
  availableAlbums(state).filter(({ reader }) => reader === vid);

function userRecord(context: RequestContext, person: PersonFacts) {
  const albums = ownAlbums(context, person);
  return {
    ...marks,
    scope: PODCASTERS,
    userInfo: user(context.state, person.vid, context.viewer),
    desc: person.intro,
    albumCount: albums.length,
    totalListeningCount: albums.reduce((sum, album) => sum + heardOf(context.state, album), 0),
  };
}

const attached = (context: RequestContext, albums: AlbumFacts[]) =>
  albums.slice(0, 10).map((album) => albumRecord(context, album));

/** A podcaster. Their albums are included if there are enough of them. */
function authorRecord(context: RequestContext, person: PersonFacts) {
  const albums = ownAlbums(context, person);
  // Two albums still give the plain record. From three on, up to ten of them are attached to it.
  if (albums.length < 3) {
    return userRecord(context, person);
  }
  return {
    ...userRecord(context, person),
    userInfoExtra: { authorScheme: `orvia://userProfile?userVid=${person.vid}`, utm: marks.utm },
    attachAlbumInfo: attached(context, albums),
  };
}

function tagRecord(context: RequestContext, theme: string) {
  // A theme without a shelf is treated as an empty novel shelf: its album count is 0, and the
  // other tags are taken from the novel shelves.
  const { form = 'novel', albums = [] } = findShelf(context.state, theme) ?? {};
  const tag = (name: string) => ({ tagId: name, tagName: name, scheme: topListLink(`tags_${name}`) });
  // Besides the theme itself, this leaves out the shelf whose key is the form, so that the tags
  // lead to other themes and not to the form as a whole.
  const others = shelvesOf(context.state, form).filter(({ key }) => key !== theme && key !== form);
  return {
    ...marks,
    tagInfo: { ...tag(theme), tagType: 1, albumCount: albums.length },
    attachAlbumInfo: attached(context, albums),
    attachTagInfo: others.slice(0, 3).map(({ key }) => ({ tagInfo: tag(key) })),
  };
}

function trackListRecord(context: RequestContext, { id, title, members }: Collection) {
  // The list needs at least one member, because the album is taken from the first track. All
  // members are loaded, since the listen count is the sum over the whole list, although at most
  // two tracks are attached.
  const tracks = members.map((member) => trackInfo(context.state, member));
  return {
    ...marks,
    scope: PLAYLIST,
    trackListInfo: { tracklistId: id, name: title },
    attachAlbumInfo: albumInfo(context.state, tracks[0].albumId, context.viewer),
    attachTrackInfo: firstTracks(context, members),
    listenCount: tracks.reduce((sum, { listenCount }) => sum + listenCount, 0),
    resultTag: '节目单',
  };
}

function topicRecord(context: RequestContext, { topic, through }: Found['topics'][number]) {
  const { topicInfo } = topicItem(context, topic, SOURCE);
  const items = topicContents(context, topic, SOURCE);
  // The order of the fields matters. The fields of items replace those of the same name in
  // topicInfo, and the two counts are set after both. If the topic was found through something
  // else, hasKeyword contains that thing's name.
  return {
    ...marks,
    scope: LISTS,
    topicInfo: {
      ...topicInfo,
      ...items,
      totalListen: topicInfo.contentTotalListen,
      contentCount: items.contents.length,
    },
    hasKeyword: through?.name ?? '',
  };
}

/**
 * The first tracks. The link below them leads to their list, to their only album, or to the tab of tracks.
 */
function trackGroup(context: RequestContext, tracks: string[]) {
  // The list must not be empty. hitsByScope ensures this by adding the group only if tracks were
  // found.
  const { album } = findTrack(context.state, tracks[0]);
  const list = trackListsOf(context.state).find(({ members }) => members.includes(tracks[0]));
  // One track is the record itself and up to two more are attached. With eight matches, three are
  // shown and scopeCount is 8. The scope is TRACKS unless a case below replaces it.
  const group = {
    ...trackRecord(context, tracks[0]),
    attachTrackInfo: firstTracks(context, tracks.slice(1)),
    scopeCount: tracks.length,
  };
  // This case comes before the album's, so one or two matches link to the list even if they share
  // an album. The list is chosen by the first track.
  if (list && tracks.length <= 2) {
    const scopeScheme = `orvia://trackPlayer?playListType=trackList&playListId=${list.id}`;
    return { ...group, scope: LISTS, scopeTips: `收录于节目单「${list.title}」`, scopeScheme };
  }
  // Albums are compared as objects, not by id, so findTrack has to return the same object for all
  // tracks of an album.
  if (tracks.every((id) => findTrack(context.state, id).album === album)) {
    const scopeScheme = `orvia://playerList?albumId=${album.id}`;
    return { ...group, scope: LINKED, scopeTips: `查看《${album.name}》的全部节目`, scopeScheme };
  }
  return group;
}

const FIRST_ALBUMS = 3;

/** The first albums. A link below the last one leads to the author's topic or to the tab of albums. */
function firstAlbums(context: RequestContext, albums: AlbumFacts[], keyword: string): Hit[] {
  const first = albums.slice(0, FIRST_ALBUMS);
  // Each album becomes a hit of its own, and just the last one can get a link. With two albums
  // that is the second, with five it is the third.
  return first.map((album, i) => () => {
    const record = albumRecord(context, album);
    if (i < first.length - 1) {
      return record;
    }
    const block = { ...record, attachAlbumInfo: [record] };
    // This applies if the keyword is exactly the author's name. The check looks at the last album
    // shown, not at the ones before it.
    if (album.author === keyword) {
      const scopeScheme = topicLink(authorTopic(context.state, keyword).id);
      return { ...block, scope: LINKED, scopeTips: `${keyword}的全部作品`, scopeScheme };
    }
    // Five albums give the third record a scopeCount of 5. With three or fewer nothing is left to
    // link to, so the plain record is returned. Exact matches of the title are not counted,
    // because hitsByScope has removed them from this list.
    return albums.length > FIRST_ALBUMS ? { ...block, scopeCount: albums.length } : record;
  });
}

/** The results for each tab. */
export function hitsByScope(context: RequestContext, found: Found, keyword: string): Record<number, Hit[]> {
  // Wraps each entry without creating its record, so the length of a tab is known at little cost.
  const each = <T>(list: T[], record: (context: RequestContext, entry: T) => ReturnType<Hit>): Hit[] =>
    list.map((entry) => () => record(context, entry));
  const exact = found.albums.filter(({ name }) => name === keyword);
  const albums = found.albums.filter((album) => !exact.includes(album));
  // The scope has to follow the spread record, because it replaces the ALBUMS that albumRecord
  // sets.
  const albumCard = (_: RequestContext, album: AlbumFacts) => ({
    ...albumRecord(context, album),
    scope: PLAYLIST,
    attachTrackInfo: firstTracks(context, trackIdsOf(context.state, album)),
  });
  // The order of this list is the order of the results. Albums are split so that none appears
  // twice: with seven inexact matches, three come before the tracks and topics and four at the
  // end. All tracks together are one entry here, but one entry each in their own tab, so the
  // totals of the two tabs differ.
  return {
    [ALL]: [
      ...each(exact, albumCard),
      ...each(found.trackLists, trackListRecord),
      ...each(found.themes, tagRecord),
      ...each(found.podcasters.slice(0, 2), authorRecord),
      ...firstAlbums(context, albums, keyword),
      ...each(found.tracks.length ? [found.tracks] : [], trackGroup),
      ...each(found.topics.slice(0, 2), topicRecord),
      ...each(albums.slice(FIRST_ALBUMS), albumRecord),
    ],
    [ALBUMS]: each(found.albums, albumRecord),
    [TRACKS]: each(found.tracks, trackRecord),
    [PODCASTERS]: each(found.podcasters, userRecord),
    [LISTS]: [...each(found.trackLists, trackListRecord), ...each(found.topics, topicRecord)],
  };
}
