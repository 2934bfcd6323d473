/*
 * Builds the store's lists: rankings, sections and themes, and the overview of all themes.
 * `topList` tries the category lists first and otherwise builds the requested list, together with
 * its neighbouring tabs if the request asks for them. A list holds either track ids, which are
 * strings, or album objects, and this difference decides how its entries are sent. The albums and
 * authors of the tracks are sent once, beside the lists.
 */
import type { AlbumFacts } from '../data/albums';
import { allSections, homeRankings, isRanking, type SectionFacts, type SectionMood } from '../data/sections';
import { bindingOf } from '../pictures/bindings';
import { pageAfter, type RequestContext } from '../requestContext';
import { heardOf } from '../world/albumFacts';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { today } from '../world/days';
import { albumsFrom, availableAlbums, tracksFrom } from '../world/selection';
import { trackInfo } from '../world/tracks';
import { categoryList } from './categoryLists';
import { referred } from './items';
import { sectionTracks } from './sections';

/**
 * Values of `dataType`. An empty list is sent as a list of albums.
 */
const ALBUMS = 0;
const TRACKS = 1;

/** The `type` of rankings. All other lists are "normal". */
const KINDS: Partial<Record<SectionMood, string>> = {
  soaring: 'soaring',
  new: 'new',
  hot: 'hot',
  update: 'update',
};

/**
 * `reason` is set after the spread, so the album's introduction replaces any reason in the extra
 * information.
 */
function albumEntry({ state, viewer }: RequestContext, album: AlbumFacts, id: string) {
  return {
    album: albumInfo(state, album.id, viewer),
    albumInfoExtra: { ...albumInfoExtra(state, album.id, viewer), reason: album.intro },
    listenCount: heardOf(state, album),
    hints: id,
    utm: `utm_source=${id}`,
  };
}

function trackEntry({ state }: RequestContext, trackId: string, id: string) {
  const track = trackInfo(state, trackId);
  // The album may be missing; its listen count is then 0.
  const album = state.album(track.albumId);
  return {
    track,
    albumId: track.albumId,
    albumListenCount: album ? heardOf(state, album) : 0,
    hints: id,
    utm: `utm_source=${id}`,
  };
}

/** Id of a list of tracks that is not a section of the store. */
const HOT_TRACKS = 'hotTracks';

/**
 * The sources are tried in order: the hot tracks, cut to 50, then the tracks of the section, then
 * albums. An id without a section is itself used as the source of albums, which is how a theme's
 * list is found. An empty id means `hot`.
 */
function entriesOf(context: RequestContext, id: string, section?: SectionFacts): (string | AlbumFacts)[] {
  const { state } = context;
  if (id === HOT_TRACKS) {
    return tracksFrom(state, 'hot').slice(0, 50);
  }
  const tracks = section ? sectionTracks(context, section) : [];
  return tracks.length ? tracks : albumsFrom(state, section?.source ?? (id || 'hot'));
}

/** Returns a page of a section or theme. */
function childList(context: RequestContext, id: string) {
  const section = allSections().find((entry) => entry.id === id);
  const list = entriesOf(context, id, section);
  // Type and total come from the whole list, so they are the same on every page. `listIdx` is the
  // position after this page: `maxIdx` 20 and 10 entries give 30, and an empty page gives 0.
  const { entries, hasMore } = pageAfter(context, list);
  return {
    id,
    name: section?.name ?? (id === HOT_TRACKS ? '节目榜' : id),
    type: KINDS[section?.mood ?? 'plain'] ?? 'normal',
    dataType: typeof list[0] === 'string' ? TRACKS : ALBUMS,
    albumList: entries
      .filter((entry) => typeof entry !== 'string')
      .map((album) => albumEntry(context, album, id)),
    trackList: entries
      .filter((entry) => typeof entry === 'string')
      .map((track) => trackEntry(context, track, id)),
    totalCount: list.length,
    listIdx: entries.length ? context.number('maxIdx') + entries.length : 0,
    hasMore,
  };
}

/** Returns the rankings that are shown as tabs beside this one. Other lists have none. */
function peersOf(id: string): string[] {
  // A ranking among these tabs leaves their order unchanged. One from elsewhere is placed before
  // them, and a list that is no ranking stands alone.
  const peers = [...homeRankings().map((section) => section.id), HOT_TRACKS];
  if (peers.includes(id)) {
    return peers;
  }
  return allSections().some((section) => section.id === id && isRanking(section)) ? [id, ...peers] : [id];
}

function rankings(context: RequestContext, id: string) {
  // All tabs are built from the same request, so its paging values apply to each of them.
  const data = (context.number('needPeer') === 1 ? peersOf(id) : [id]).map((peer) =>
    childList(context, peer),
  );
  // Only tracks on the pages being sent are collected, not those of the whole lists.
  const tracks = data.flatMap(({ trackList }) => trackList.map(({ track }) => track.trackId));
  return {
    listType: 0,
    title: data.find((list) => list.id === id)?.name,
    data,
    ...referred(context, tracks),
  };
}

export function topList(context: RequestContext) {
  const id = context.text('id');
  return {
    synckey: today(context.state),
    style: 1,
    ...(categoryList(context, id) ?? rankings(context, id)),
  };
}

/** All themes, those with the most albums first. */
export function categories({ state }: RequestContext) {
  // Themes are counted from the available albums, so none appears with 0. Albums of themes A, B
  // and B give A 1 and B 2, and B is listed first. Equal counts keep the order in which the themes
  // were first met.
  const counts = new Map<string, number>();
  for (const { theme } of availableAlbums(state)) {
    counts.set(theme, (counts.get(theme) ?? 0) + 1);
  }
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .map(([theme, count]) => ({
      categoryId: theme,
      title: theme,
      subTitle: `${count} 张专辑`,
      // The background colours, dark enough on the left for white text.
      colors: bindingOf(theme).tones.slice(2, 4),
      scheme: `orvia://storeTopListV2?id=${encodeURIComponent(theme)}`,
      hints: theme,
      utm: 'utm_source=category',
    }));
}
