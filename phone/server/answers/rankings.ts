import { type Ask, page } from '../ask';
import type { AlbumFacts } from '../data/albums';
import { allSections, type SectionMood } from '../data/sections';
import { bindingOf } from '../pictures/bindings';
import { heardOf } from '../world/albumFacts';
import { albumInfo, albumInfoExtra } from '../world/albums';
import { albumsFrom, offered } from '../world/selection';
import { trackInfo } from '../world/tracks';
import { referred } from './items';
import { sectionTracks } from './sections';

const ALBUMS = 0;
const TRACKS = 1;

/** Only rankings have a kind of their own. */
const KINDS: Partial<Record<SectionMood, string>> = {
  soaring: 'soaring',
  new: 'new',
  hot: 'hot',
  update: 'update',
};

function albumEntry({ state, viewer }: Ask, album: AlbumFacts, id: string) {
  return {
    album: albumInfo(state, album.id, viewer),
    albumInfoExtra: albumInfoExtra(state, album.id, viewer),
    listenCount: heardOf(state, album),
    hints: id,
    utm: `utm_source=${id}`,
  };
}

function trackEntry({ state }: Ask, trackId: string, id: string) {
  const track = trackInfo(state, trackId);
  const album = state.album(track.albumId);
  return {
    track,
    albumId: track.albumId,
    albumListenCount: album ? heardOf(state, album) : 0,
    hints: id,
    utm: `utm_source=${id}`,
  };
}

/** Everything of one section or of one theme, in its order. */
export function topList(ask: Ask) {
  const { state, text, number } = ask;
  const id = text('id');
  const section = allSections().find((entry) => entry.id === id);
  const name = section?.name ?? id;
  const tracks = section ? sectionTracks(ask, section) : [];
  const list = tracks.length ? tracks : albumsFrom(state, section?.source ?? (id || 'hot'));
  const numbered = list.map((entry, i) => ({ entry, place: i + 1 }));
  const { entries, hasMore } = page(numbered, ({ place }) => place > number('maxIdx'), number('count') || 20);
  const shown = entries.map(({ entry }) => entry);
  const shownTracks = shown.filter((entry) => typeof entry === 'string');
  const shownAlbums = shown.filter((entry) => typeof entry !== 'string');
  return {
    synckey: Math.floor(state.start / 86400),
    listType: 0,
    title: name,
    style: 1,
    data: [
      {
        id,
        name,
        type: KINDS[section?.mood ?? 'plain'] ?? 'normal',
        dataType: tracks.length ? TRACKS : ALBUMS,
        albumList: shownAlbums.map((album) => albumEntry(ask, album, id)),
        trackList: shownTracks.map((track) => trackEntry(ask, track, id)),
        totalCount: list.length,
        listIdx: entries.at(-1)?.place ?? 0,
        hasMore,
      },
    ],
    ...referred(ask, shownTracks),
  };
}

/** The themes, the fullest first. */
export function categories({ state }: Ask) {
  const counts = new Map<string, number>();
  for (const { theme } of offered(state)) counts.set(theme, (counts.get(theme) ?? 0) + 1);
  return [...counts]
    .sort(([, a], [, b]) => b - a)
    .map(([theme, count]) => ({
      categoryId: theme,
      title: theme,
      subTitle: `${count} 张专辑`,
      // Dark enough on the left for white words.
      colors: bindingOf(theme).tones.slice(2, 4),
      scheme: `orvia://storeTopListV2?id=${encodeURIComponent(theme)}`,
      hints: theme,
      utm: 'utm_source=category',
    }));
}
