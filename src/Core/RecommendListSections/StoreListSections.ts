// Converts the server's sections to the rows of the store's list.
//
// If a section, its page state, users and albums are the same objects as before, its row is the same object
// too. So a new page in one section renders only one row. Never modify any of these objects.

import type { AlbumInfo, User } from 'src/Common/NativeModelManager/records';
import { getRecommendTracksCount } from 'src/Core/AlbumInfoLayout/utils/trackPage';
import { elegantSentence } from 'src/Core/elegantSentence';
import {
  AlbumDisplayType,
  AlbumRecType,
  StoreListItemStyle,
  WebProtoType,
} from 'src/Core/Interface/iRecommendEntity';
import type { AlbumBatchPages, TrackBatchPages } from 'src/Core/Recommend/domain/records';
import { type Join, joinerOf } from './joinTracks';
import type { program, TopEntrance } from './records';
import { type ContinueListenData, ItemViewTypes, type StoreListSection } from './sections';

export { type ContinueListenData, ItemViewTypes, type StoreListSection } from './sections';

/**
 * What a builder may read besides the section. It is made once per `createSections` call, so the
 * id lookups inside `join` are shared by the sections of a page.
 */
interface Sources {
  users: readonly (User | null)[];
  albums: readonly (AlbumInfo | null)[];
  join: Join;
  recommends: AlbumBatchPages;
  recommendTracks: TrackBatchPages;
  continueListen?: ContinueListenData | null;
  isMember: boolean;
  isGuestOrEmailLogin: boolean;
}

/** Returns undefined for a section that cannot be shown. */
type Build = (section: program, sources: Sources) => StoreListSection | undefined;

/**
 * Holds the latest row of each section object, across calls. Older rows are not kept: going from
 * page 0 to page 1 and back builds three rows. The weak keys let a row go once its section is
 * dropped.
 */
const lastRows = new WeakMap<object, { from: readonly unknown[]; row: StoreListSection }>();

/** Returns the previous row of the section as long as its inputs are identical. */
function reuseRow(section: object, from: readonly unknown[], make: () => StoreListSection): StoreListSection {
  const last = lastRows.get(section);
  // Inputs are compared by position and identity. An empty `from` matches at once, so such a row
  // stays as long as its section object. An input that `make` reads but `from` lacks cannot cause
  // a new row.
  if (last?.from.every((source, i) => source === from[i])) {
    return last.row;
  }
  const row = make();
  lastRows.set(section, { from, row });
  return row;
}

/**
 * Returns undefined, so that a builder can warn and leave the section out in one expression.
 */
function skipSection(reason: string, section: program): undefined {
  console.warn(`[StoreListSections] ${reason}${JSON.stringify(section)}`);
}

const newUser: Build = (section) =>
  section.scheme
    ? reuseRow(section, [], () => ({ ...section, itemViewType: ItemViewTypes.NewUser }))
    : skipSection('parse type=newUser error bcz no pic or scheme: ', section);

/** During a festival the section has the texts and colours that the server has sent. */
const continueListening: Build = (section, { continueListen, isMember, isGuestOrEmailLogin }) => {
  if (!continueListen?.recommendAlbumList?.length) {
    return undefined;
  }
  const now = Math.round(Date.now() / 1000);
  // An absent time closes the window: without `startTime` the first comparison below fails,
  // without `endTime` the second one does.
  const { startTime = Number.POSITIVE_INFINITY, endTime = 0 } = section.festivalInfo ?? {};
  const festival = (startTime <= now && now <= endTime && section.festivalInfo) || {};
  // Does not go through `reuseRow`, since the clock and the subtitle can differ between calls.
  // `continueListen` is spread after the section, so its albums replace the section's own. `||`
  // makes empty festival texts fall back as well.
  return {
    ...section,
    ...continueListen,
    itemViewType: ItemViewTypes.ContinueListen,
    icon: festival.customIcon || '',
    title: festival.customTitle || section.name,
    titleColor: festival.customTitleColor || '',
    desc: festival.customSubtitle || elegantSentence(isMember, isGuestOrEmailLogin),
    descColor: festival.customSubtitleColor || '',
  };
};

/**
 * Any other style, or none, gives `Column3`.
 */
function albumViewType({ style }: program): ItemViewTypes {
  if (style === StoreListItemStyle.single) {
    return ItemViewTypes.Single;
  }
  return style === StoreListItemStyle.column2 ? ItemViewTypes.Column2 : ItemViewTypes.Column3;
}

const allAlbums: Build = (section) =>
  section.recommendAlbumList?.length
    ? reuseRow(section, [], () => ({ ...section, itemViewType: albumViewType(section) }))
    : skipSection('parseAlbumItem error bcz empty recommendAlbumList: ', section);

/**
 * Takes the albums from the page state under the section's id, not from the section. The row gets
 * the whole list and the page index; nothing is cut off here, unlike in `trackBatch`.
 */
const albumBatch: Build = (section, { recommends }) => {
  const page = recommends[section.id ?? ''];
  if (!page?.albumList?.length) {
    const state = JSON.stringify(page);
    console.warn(
      `[StoreListSections] parse type=batch error bcz no recommend: id:${section.id}, recommend:${state}`,
    );
    return undefined;
  }
  const { albumList, currentPageIndex } = page;
  // The inputs are the list and the index, not `page`, so a new page object with the same two
  // values keeps the row.
  return reuseRow(section, [albumList, currentPageIndex], () => ({
    ...section,
    itemViewType: ItemViewTypes.Recommend,
    recommendAlbumList: albumList,
    currentPageIndex,
  }));
};

function trackViewType({ recType }: program): ItemViewTypes {
  return recType === AlbumRecType.kAuthorRankList
    ? ItemViewTypes.TrackListSameAuthor
    : ItemViewTypes.TrackList;
}

/**
 * `join` reads `users` and `albums`, so both count as inputs. `join` itself must stay out of them:
 * it is a new function on each `createSections` call and would prevent any reuse. A reused row is
 * not joined again, so its warnings are not repeated either.
 */
const allTracks: Build = (section, { users, albums, join }) => {
  const tracks = section.recommendTrackList;
  return tracks?.length
    ? reuseRow(section, [users, albums], () => ({
        ...section,
        itemViewType: trackViewType(section),
        recommendTrackList: join(tracks, 'parseTrackItem'),
      }))
    : skipSection('parseTrackItem error bcz empty recommendTrackList: ', section);
};

const trackBatch: Build = (section, { recommendTracks }) => {
  const page = recommendTracks[section.id ?? ''];
  if (!page?.recommendTrackList?.length) {
    return skipSection('parseTrackBatchList error bcz empty recommend.recommendTrackList: ', section);
  }
  const { recommendTrackList, currentPageIndex, repeatItemIndex } = page;
  // Drops the tracks of earlier pages: with three per page, index 2 cuts off six and the row
  // starts at the seventh. These tracks are not joined, so `users` and `albums` are not inputs.
  return reuseRow(section, [recommendTrackList, currentPageIndex, repeatItemIndex], () => ({
    ...section,
    itemViewType: ItemViewTypes.TrackListBatch,
    recommendTrackList: recommendTrackList.slice(currentPageIndex * getRecommendTracksCount()),
    currentPageIndex,
    repeatItemIndex,
  }));
};

/**
 * Joins like `allTracks`, but is used without `byPaging`, so `webType` has no effect on these
 * sections.
 */
const taggedTracks: Build = (section, { users, albums, join }) => {
  const tracks = section.recommendTrackList;
  return tracks?.length
    ? reuseRow(section, [users, albums], () => ({
        ...section,
        itemViewType: ItemViewTypes.TrackTagList,
        recommendTrackList: join(tracks, 'parseTrackTagItem'),
      }))
    : skipSection('parseTrackTagItem error bcz empty recommendTrackList: ', section);
};

/** A section either contains all its items or loads them page by page. */
const byPaging =
  (all: Build, batch: Build): Build =>
  (section, sources) => {
    if (section.webType === WebProtoType.kCheckAll) {
      return all(section, sources);
    }
    // Any other `webType`, or none, leaves the section out silently.
    return section.webType === WebProtoType.kChangeBatch ? batch(section, sources) : undefined;
  };

/**
 * `kLive` needs its entry although it gives no row: `createSections` reports a type without an
 * entry as an error.
 */
const builders = new Map<AlbumDisplayType | undefined, Build>([
  [AlbumDisplayType.kProgram, byPaging(allTracks, trackBatch)],
  [AlbumDisplayType.kAlbum, byPaging(allAlbums, albumBatch)],
  [AlbumDisplayType.kUserWelfare, newUser],
  [AlbumDisplayType.kContinueListen, continueListening],
  [AlbumDisplayType.kLive, () => undefined],
  [AlbumDisplayType.kTagProgram, taggedTracks],
]);

/**
 * One shared array for absent users or albums. A new `[]` on each call would count as a changed
 * input and rebuild the rows of joined tracks.
 */
const none: never[] = [];

/**
 * Returns the rows of a store page in the order of its sections. Without sections there are no rows, not even
 * entrances.
 */
export function createSections(
  programs: readonly (program | null | undefined)[] | null | undefined,
  topEntranceList: TopEntrance[] | null | undefined,
  users: readonly (User | null)[] | null | undefined,
  albums: readonly (AlbumInfo | null)[] | null | undefined,
  recommends: AlbumBatchPages,
  recommendTracks: TrackBatchPages,
  continueListen?: ContinueListenData | null,
  _liveItems?: unknown,
  isMember = false,
  isGuestOrEmailLogin = false,
): StoreListSection[] {
  if (!programs?.length) {
    return [];
  }
  const sources: Sources = {
    users: users ?? none,
    albums: albums ?? none,
    join: joinerOf(users ?? none, albums ?? none),
    recommends,
    recommendTracks,
    continueListen,
    isMember,
    isGuestOrEmailLogin,
  };
  const rows: StoreListSection[] = [];
  if (topEntranceList?.length) {
    // Entrances belong to no section, so their list is the key: the same list object keeps its
    // row.
    rows.push(
      reuseRow(topEntranceList, [], () => ({
        itemViewType: ItemViewTypes.TopEntrance,
        list: topEntranceList,
      })),
    );
  }
  for (const section of programs) {
    if (!section) {
      continue;
    }
    const build = builders.get(section.displayType);
    if (!build) {
      // An unsupported section costs only its own row; the loop goes on with the next one.
      console.error(`Oops NotSupportedItem [StoreListSections] ${JSON.stringify(section)}`);
      continue;
    }
    const row = build(section, sources);
    if (row) {
      rows.push(row);
    }
  }
  return rows;
}
