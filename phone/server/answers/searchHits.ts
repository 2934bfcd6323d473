// The records of a search answer. Each is a function, so that only the asked page is made.

import type { Ask } from '../ask';
import type { AlbumFacts } from '../data/albums';
import type { Collection } from '../data/collections';
import type { PersonFacts } from '../data/people';
import { heardOf } from '../world/albumFacts';
import { albumInfo } from '../world/albums';
import type { Found } from '../world/finding';
import { user } from '../world/people';
import { offered, trackListsOf } from '../world/selection';
import { findShelf, shelvesOf } from '../world/shelves';
import { trackIdsOf } from '../world/trackIds';
import { findTrack, trackInfo } from '../world/tracks';
import { topListLink } from './categoryLists';
import { albumItem, topicItem, trackItem } from './items';
import { authorTopic, topicContents, topicLink } from './topicPage';

export const [ALL, ALBUMS, TRACKS, PODCASTERS, LISTS] = [0, 2, 3, 4, 10];
/** Scopes without a tab: a hit with a small link under it, and a playlist card. */
const [LINKED, PLAYLIST] = [11, 12];

type TrackRecord = { trackInfo: { albumId: string } };
type Hit = () => object & Partial<TrackRecord> & { attachTrackInfo?: TrackRecord[] };

const SOURCE = 'search';
const marks = { hints: SOURCE, utm: `utm_source=${SOURCE}` };

export const albumRecord = (ask: Ask, album: AlbumFacts) => ({
  ...albumItem(ask, album, SOURCE),
  scope: ALBUMS,
  listenCount: heardOf(ask.state, album),
  ...(album.access === 'trial' && { resultTag: '免费试听' }),
});

const trackRecord = (ask: Ask, id: string) => ({ ...trackItem(ask, id, SOURCE), scope: TRACKS });

const firstTracks = (ask: Ask, ids: string[]) => ids.slice(0, 2).map((id) => trackRecord(ask, id));

const ownAlbums = ({ state }: Ask, { vid }: PersonFacts) =>
  offered(state).filter(({ reader }) => reader === vid);

function userRecord(ask: Ask, person: PersonFacts) {
  const albums = ownAlbums(ask, person);
  return {
    ...marks,
    scope: PODCASTERS,
    userInfo: user(ask.state, person.vid, ask.viewer),
    desc: person.intro,
    albumCount: albums.length,
    totalListeningCount: albums.reduce((sum, album) => sum + heardOf(ask.state, album), 0),
  };
}

const attached = (ask: Ask, albums: AlbumFacts[]) =>
  albums.slice(0, 10).map((album) => albumRecord(ask, album));

/** A podcaster with enough albums shows them. */
function authorRecord(ask: Ask, person: PersonFacts) {
  const albums = ownAlbums(ask, person);
  if (albums.length < 3) return userRecord(ask, person);
  return {
    ...userRecord(ask, person),
    userInfoExtra: { authorScheme: `orvia://userProfile?userVid=${person.vid}`, utm: marks.utm },
    attachAlbumInfo: attached(ask, albums),
  };
}

function tagRecord(ask: Ask, theme: string) {
  const { form = 'novel', albums = [] } = findShelf(ask.state, theme) ?? {};
  const tag = (name: string) => ({ tagId: name, tagName: name, scheme: topListLink(`tags_${name}`) });
  const others = shelvesOf(ask.state, form).filter(({ key }) => key !== theme && key !== form);
  return {
    ...marks,
    tagInfo: { ...tag(theme), tagType: 1, albumCount: albums.length },
    attachAlbumInfo: attached(ask, albums),
    attachTagInfo: others.slice(0, 3).map(({ key }) => ({ tagInfo: tag(key) })),
  };
}

function trackListRecord(ask: Ask, { id, title, members }: Collection) {
  const tracks = members.map((member) => trackInfo(ask.state, member));
  return {
    ...marks,
    scope: PLAYLIST,
    trackListInfo: { tracklistId: id, name: title },
    attachAlbumInfo: albumInfo(ask.state, tracks[0].albumId, ask.viewer),
    attachTrackInfo: firstTracks(ask, members),
    listenCount: tracks.reduce((sum, { listenCount }) => sum + listenCount, 0),
    resultTag: '节目单',
  };
}

function topicRecord(ask: Ask, { topic, through }: Found['topics'][number]) {
  const { topicInfo } = topicItem(ask, topic, SOURCE);
  const items = topicContents(ask, topic, SOURCE);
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

/** Where the footer under the first tracks leads: to their list, to their one album, or to the tab of tracks. */
function trackGroup(ask: Ask, tracks: string[]) {
  const { album } = findTrack(ask.state, tracks[0]);
  const list = trackListsOf(ask.state).find(({ members }) => members.includes(tracks[0]));
  const group = {
    ...trackRecord(ask, tracks[0]),
    attachTrackInfo: firstTracks(ask, tracks.slice(1)),
    scopeCount: tracks.length,
  };
  if (list && tracks.length <= 2) {
    const scopeScheme = `orvia://trackPlayer?playListType=trackList&playListId=${list.id}`;
    return { ...group, scope: LISTS, scopeTips: `收录于节目单「${list.title}」`, scopeScheme };
  }
  if (tracks.every((id) => findTrack(ask.state, id).album === album)) {
    const scopeScheme = `orvia://playerList?albumId=${album.id}`;
    return { ...group, scope: LINKED, scopeTips: `查看《${album.name}》的全部节目`, scopeScheme };
  }
  return group;
}

const FIRST_ALBUMS = 3;

/** The first albums; the last of them leads on to its author's topic or to the tab of albums. */
function firstAlbums(ask: Ask, albums: AlbumFacts[], keyword: string): Hit[] {
  const first = albums.slice(0, FIRST_ALBUMS);
  return first.map((album, i) => () => {
    const record = albumRecord(ask, album);
    if (i < first.length - 1) return record;
    const block = { ...record, attachAlbumInfo: [record] };
    if (album.author === keyword) {
      const scopeScheme = topicLink(authorTopic(ask.state, keyword).id);
      return { ...block, scope: LINKED, scopeTips: `${keyword}的全部作品`, scopeScheme };
    }
    return albums.length > FIRST_ALBUMS ? { ...block, scopeCount: albums.length } : record;
  });
}

/** The hits of each tab. */
export function hitsByScope(ask: Ask, found: Found, keyword: string): Record<number, Hit[]> {
  const each = <T>(list: T[], record: (ask: Ask, entry: T) => ReturnType<Hit>): Hit[] =>
    list.map((entry) => () => record(ask, entry));
  const exact = found.albums.filter(({ name }) => name === keyword);
  const albums = found.albums.filter((album) => !exact.includes(album));
  const albumCard = (_: Ask, album: AlbumFacts) => ({
    ...albumRecord(ask, album),
    scope: PLAYLIST,
    attachTrackInfo: firstTracks(ask, trackIdsOf(ask.state, album)),
  });
  return {
    [ALL]: [
      ...each(exact, albumCard),
      ...each(found.trackLists, trackListRecord),
      ...each(found.themes, tagRecord),
      ...each(found.podcasters.slice(0, 2), authorRecord),
      ...firstAlbums(ask, albums, keyword),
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
