// The store's page made from one answer of the server, with the batches that turn on it.

import BridgeManager from 'src/Common/BridgeManager';
import { calcRequestAlbumCount, calcRequestTracksCount } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { getRecommendTracksCount } from 'src/Core/AlbumInfoLayout/utils/trackPage';
import recommendTrackApi from 'src/Core/Recommend/api/trackApi';
import { addAlbums, turnAlbums, turnTracks } from 'src/Core/Recommend/domain/changeBatch';
import { modelHelper as networkModel } from 'src/Core/Recommend/domain/networkModel';
import { reduceRecommendsState, reduceRecommendTracksState } from 'src/Core/Recommend/store/reducers';
import type { program, StoreListData } from 'src/Core/RecommendListSections/records';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';
import {
  createSections,
  ItemViewTypes,
  type StoreListSection,
} from 'src/Core/RecommendListSections/StoreListSections';

/**
 * Builds the record that the reducers take, with one page for each section id. If two sections had
 * the same id, the later one would win.
 */
const pagesById = <Page>(sections: program[], pageOf: (section: program) => Page): Record<string, Page> =>
  Object.fromEntries(sections.map((section) => [section.id, pageOf(section)]));

const isGreeting = ({ itemViewType }: StoreListSection) => itemViewType === ItemViewTypes.ContinueListen;

/**
 * Holds the server's answer and, apart from it, the album and track pages by section id. `rows` is
 * derived from all three: each change goes through a reducer and then `makeRows`, which reports
 * the new rows to `onRows`.
 */
export class StorePages {
  rows: StoreListSection[] = [];
  private page: StoreListData = {};
  private albums = reduceRecommendsState({}, {});
  private tracks = reduceRecommendTracksState({}, {});

  constructor(
    private readonly isShown: (row: StoreListSection) => boolean,
    private readonly onRows: (rows: StoreListSection[]) => void,
  ) {}

  /**
   * Has to finish before a batch can turn, because it creates the page entries that `changeAlbums`
   * and `changeTracks` look up. Both states start again from an empty one, so batches turned
   * before are dropped.
   */
  async load(): Promise<void> {
    this.page = await BridgeManager.getCGI<StoreListData>('/store/list');
    const { users, albums } = this.page;
    const { recAlbumsItems, recTracksItems } = modelHelper.pickBatchItemsFromList(this.page);
    const albumPages = pagesById(recAlbumsItems, ({ recommendAlbumList }) => ({
      albumList: recommendAlbumList ?? [],
    }));
    // The first list is empty because there are no earlier tracks to join. The albums and users of
    // the answer are passed along with the tracks.
    const trackPages = pagesById(recTracksItems, ({ recommendTrackList }) =>
      networkModel.combineTrackAndOtherDomain(
        [],
        recommendTrackList ?? [],
        albums ?? [],
        users ?? [],
        '/store/list',
      ),
    );
    this.albums = reduceRecommendsState({}, albumPages);
    this.tracks = reduceRecommendTracksState({}, trackPages);
    this.makeRows();
  }

  /**
   * An arrow function, so it can be handed out as a callback without losing `this`. The section's
   * id needs an entry in `albums`.
   */
  changeAlbums = async (section: StoreListSection, width: number): Promise<void> => {
    const { id = '' } = section;
    // Read before the turn, since `put` may replace the entry; `addAlbums` gets the page from
    // which the turn started.
    const { currentPageIndex } = this.albums[id];
    const { needsMore, changes } = turnAlbums(this.albums[id], width);
    // The default lets a turn without changes pass as an empty update.
    const put = (update = {}) => {
      this.albums = reduceRecommendsState(this.albums, { [id]: update });
      this.makeRows();
    };
    // What is already here is shown before the request, so the listener does not wait for the
    // server.
    put(changes);
    if (needsMore) {
      const { recommendAlbumList } = await this.askForMore(section, width);
      // Reads the entry again after the wait, so that changes made in the meantime are kept.
      put(addAlbums(this.albums[id], { albumList: recommendAlbumList }, currentPageIndex));
    }
  };

  /**
   * Works like `changeAlbums`, but the turn does not depend on the width; that is needed just for
   * the request.
   */
  changeTracks = async (section: StoreListSection, width: number): Promise<void> => {
    const { id = '' } = section;
    const { needsMore, changes } = turnTracks(this.tracks[id]);
    const put = (update = {}) => {
      this.tracks = reduceRecommendTracksState(this.tracks, { [id]: update });
      this.makeRows();
    };
    put(changes);
    if (needsMore) {
      const answer = await this.askForMore(section, width);
      put(networkModel.mergeRecommendTracks(this.tracks[id], answer));
    }
  };

  /**
   * Asks for albums and tracks alike, whichever of the two ran out.
   */
  private askForMore(section: StoreListSection, width: number) {
    return recommendTrackApi.sync({
      networkParam: section.param,
      albumCount: calcRequestAlbumCount(width),
      trackCount: calcRequestTracksCount(getRecommendTracksCount()),
      utm_source: 'explore',
    });
  }

  /**
   * Builds all rows anew from the answer and the current pages. `createSections` gets the complete
   * list, and `isShown` filters afterwards.
   */
  private makeRows(): void {
    const { program: sections, subList, users, albums } = this.page;
    // The third to the ninth album of the first section, seven at most. Without sections or albums
    // this is undefined.
    const heard = { recommendAlbumList: sections?.[0]?.recommendAlbumList?.slice(2, 9) };
    const rows = createSections(sections, subList, users, albums, this.albums, this.tracks, heard);
    // Each time the listener would be greeted with another line. One is enough, whatever turns on the page.
    const greeting = this.rows.find(isGreeting);
    // The earlier row is reused as a whole object. On the first build there is none, so the new
    // row stays.
    this.rows = rows.filter(this.isShown).map((row) => (isGreeting(row) && greeting) || row);
    this.onRows(this.rows);
  }
}
