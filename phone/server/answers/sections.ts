/*
 * Builds the store's sections: the first page of a section, its next batch, and a section of
 * albums similar to an opened one. The kind of a section selects a row in SHAPES, which decides
 * whether it is filled with albums or tracks and whether its button changes the batch or opens the
 * full list. For a section with batches, program sets a cursor behind the first page and nextBatch
 * continues from it. Both therefore have to use the same section id and get their entries from the
 * same functions.
 */
import type { AlbumFacts } from '../data/albums';
import {
  allSections,
  isRanking,
  type SectionFacts,
  type SectionKind,
  type SectionMood,
} from '../data/sections';
import type { RequestContext } from '../requestContext';
import { welfareOf } from '../world/receivedAlbums';
import { albumsFrom, related, shuffled, tracksFrom } from '../world/selection';
import { readTrackId } from '../world/trackIds';
import { nextEntries, resetCursor } from './cursors';
import { albumItem, referred, trackItem } from './items';
import { relatedTopic, topicLink } from './topicPage';

// Values that the app knows for `displayType` (the content of a section) and `webType` (its button).
const [TRACKS, ALBUMS, WELFARE, CONTINUE, TAGGED_TRACKS] = [0, 1, 2, 3, 5];
const [CHANGE_BATCH, CHECK_ALL] = [0, 1];

/**
 * These values are sent to the app, but they also control the data. sectionAlbums returns nothing
 * unless displayType is ALBUMS, and sectionTracks nothing unless it is TRACKS or TAGGED_TRACKS, so
 * the kinds continue and welfare have neither.
 */
const SHAPES: Record<SectionKind, { displayType: number; webType: number; style: number }> = {
  single: { displayType: ALBUMS, webType: CHECK_ALL, style: 1 },
  pair: { displayType: ALBUMS, webType: CHECK_ALL, style: 2 },
  grid: { displayType: ALBUMS, webType: CHECK_ALL, style: 3 },
  row: { displayType: ALBUMS, webType: CHECK_ALL, style: 4 },
  ranks: { displayType: ALBUMS, webType: CHECK_ALL, style: 6 },
  batch: { displayType: ALBUMS, webType: CHANGE_BATCH, style: 3 },
  tracks: { displayType: TRACKS, webType: CHECK_ALL, style: 1 },
  author: { displayType: TRACKS, webType: CHECK_ALL, style: 1 },
  trackBatch: { displayType: TRACKS, webType: CHANGE_BATCH, style: 5 },
  chips: { displayType: TRACKS, webType: CHECK_ALL, style: 5 },
  tags: { displayType: TAGGED_TRACKS, webType: CHECK_ALL, style: 5 },
  continue: { displayType: CONTINUE, webType: CHECK_ALL, style: 3 },
  welfare: { displayType: WELFARE, webType: CHECK_ALL, style: 1 },
};

/** The reason shown for a section's recommendations. */
const REASONS: Record<SectionMood, number> = {
  plain: 7,
  daily: 23,
  soaring: 10,
  new: 11,
  hot: 12,
  update: 13,
  tag: 5,
};
const BY_AUTHOR = 15;
const SIMILAR = 6;

/** Sizes of a section's first page, unless the request contains them. */
const FIRST_ALBUMS = 24;
const FIRST_TRACKS = 10;
/** Number of albums in a section that links to its full list instead of showing further batches. */
const SHOWN = 12;
const TRACKS_OF_TAG = 3;

export const WELFARE_LINK = 'orvia://newUserWelfare';

/** Returns all albums of a section. Sections with batches have a mixed order of their own. */
function sectionAlbums({ state }: RequestContext, { id, kind, source }: SectionFacts): AlbumFacts[] {
  const { displayType, webType } = SHAPES[kind];
  if (displayType !== ALBUMS) {
    return [];
  }
  const albums = albumsFrom(state, source);
  return webType === CHANGE_BATCH ? shuffled(state, id, albums) : albums;
}

export function sectionTracks({ state }: RequestContext, { id, kind, source }: SectionFacts): string[] {
  const { displayType, webType } = SHAPES[kind];
  if (displayType !== TRACKS && displayType !== TAGGED_TRACKS) {
    return [];
  }
  // The source of a section of tags consists of themes separated by spaces. Each theme adds up to
  // three tracks, so two themes give at most six, and the tracks of a theme stay together.
  const tracks =
    displayType === TAGGED_TRACKS
      ? source.split(' ').flatMap((theme) => tracksFrom(state, theme).slice(0, TRACKS_OF_TAG))
      : tracksFrom(state, source);
  return webType === CHANGE_BATCH ? shuffled(state, id, tracks) : tracks;
}

/** In a section of tags, a track's second record contains the tag above it and the tag's link. */
function underItsTag(item: ReturnType<typeof trackItem>) {
  const title = item.trackInfo.themeTag;
  const scheme = `orvia://storeTopListV2?id=${encodeURIComponent(title)}`;
  // The filter has to come before the slice. If the title is the first of three tags, the second
  // one is kept; in the other order, none would be left.
  const tagList = item.trackInfoExtra.tagList.filter(({ name }) => name !== title).slice(0, 1);
  return { ...item, trackInfoExtra: { ...item.trackInfoExtra, title, scheme, tagList } };
}

/** Returns a section as a part of the store's page. */
export function program(context: RequestContext, section: SectionFacts) {
  const { id, name, desc, kind, mood } = section;
  const turns = SHAPES[kind].webType === CHANGE_BATCH;
  // Just sections with batches follow the requested number, and a 0 means 24. The others stay at
  // 12, whatever the request contains, because their button opens the full list.
  const albumCount = turns ? context.number('albumCount') || FIRST_ALBUMS : SHOWN;
  const trackCount = context.number('trackCount') || FIRST_TRACKS;
  const albums = sectionAlbums(context, section).slice(0, albumCount);
  const tracks = sectionTracks(context, section).slice(0, trackCount);
  const trackItems = tracks.map((track) => trackItem(context, track, id));
  if (turns) {
    // Continues behind the entries of this page: after 24 albums, the cursor is set to 24. A kind
    // has either albums or tracks, so at least one of the two lengths is 0. Without this step, the
    // next batch would not match the page just sent.
    resetCursor(context, id, albums.length || tracks.length);
  }
  // The welfare fields are spread last because their scheme has to replace the general one. For
  // authors, recType does not depend on the mood.
  return {
    id,
    name,
    desc,
    ...SHAPES[kind],
    recType: kind === 'author' ? BY_AUTHOR : REASONS[mood],
    param: turns ? `section=${id}` : '',
    scheme: turns ? '' : `orvia://${isRanking(section) ? 'storeTopList' : 'storeTopListV2'}?id=${id}`,
    buttonText: turns ? '换一批' : '查看全部',
    hints: id,
    utm: `utm_source=${id}`,
    recommendAlbumList: albums.map((album) => albumItem(context, album, id)),
    recommendTrackList: kind === 'tags' ? trackItems.map(underItsTag) : trackItems,
    ...(kind === 'welfare' && { scheme: WELFARE_LINK, ...welfareOf(context.state, context.viewer) }),
  };
}

/** Returns the next batch of a section. */
export function nextBatch(context: RequestContext) {
  // An id that matches no section gets empty lists, not an error.
  const section = allSections().find(({ id }) => id === context.text('section'));
  if (!section) {
    return { recommendData: { recommendAlbumList: [], recommendTrackList: [] } };
  }
  const { id } = section;
  const allAlbums = sectionAlbums(context, section);
  // No albums means that the section shows tracks or has no content. Both cases continue below.
  if (allAlbums.length) {
    // The default size is that of the first page in program, so a batch replaces as many albums as
    // the app got there.
    const albums = nextEntries(
      context,
      id,
      allAlbums,
      FIRST_ALBUMS,
      context.number('albumCount') || FIRST_ALBUMS,
    );
    const recommendAlbumList = albums.entries.map((album) => albumItem(context, album, id));
    return { recommendData: { recommendAlbumList, recommendTrackList: [] }, users: [], albums: [] };
  }
  const allTracks = sectionTracks(context, section);
  const tracks = nextEntries(
    context,
    id,
    allTracks,
    FIRST_TRACKS,
    context.number('trackCount') || FIRST_TRACKS,
  );
  const recommendTrackList = tracks.entries.map((track) => trackItem(context, track, id));
  // Tracks come with the users and albums that they refer to. A batch of albums sends both lists
  // empty.
  return {
    recommendData: { recommendAlbumList: [], recommendTrackList },
    ...referred(context, tracks.entries),
  };
}

/** Returns a section of albums similar to the one that was just opened. */
export function relatedSection(context: RequestContext) {
  const { state, text } = context;
  // The albumId has priority; otherwise the album's id is read from the track's id. If no album is
  // found, there is no topic either: the section's id becomes related-all, and it gets the general
  // name and link.
  const album = state.album(text('albumId') || (readTrackId(text('trackId'))?.albumId ?? ''));
  const topic = album && relatedTopic(state, album);
  const id = `related-${album?.id ?? 'all'}`;
  const recommendData = {
    id,
    name: topic?.title ?? '你可能也喜欢',
    desc: '',
    ...SHAPES.grid,
    recType: SIMILAR,
    param: '',
    scheme: topic ? topicLink(topic.id) : 'orvia://storeTopListV2?id=s4',
    buttonText: '查看全部',
    hints: id,
    utm: `utm_source=${id}`,
    recommendAlbumList: related(state, album)
      .slice(0, 6)
      .map((other) => albumItem(context, other, id)),
    recommendTrackList: [],
  };
  return { recommendData, users: [], albums: [] };
}
