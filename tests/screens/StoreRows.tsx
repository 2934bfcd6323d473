// Measures how long it takes to create the rows of a very long store page.

import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { registerScreen } from 'src/Common/screens';
import { AlbumDisplayType } from 'src/Core/Interface/iRecommendEntity';
import { reduceRecommendsState, reduceRecommendTracksState } from 'src/Core/Recommend/store/reducers';
import type { program, StoreListData } from 'src/Core/RecommendListSections/records';
import { modelHelper } from 'src/Core/RecommendListSections/StoreListModel';
import { createSections } from 'src/Core/RecommendListSections/StoreListSections';

const SECTIONS = 200;
/**
 * An odd number leaves one run in the middle: after sorting, index 15 has 15 runs on either side.
 */
const RUNS = 31;

/** Repeats the sections of the store's page under new ids. "Continue listening" stays unique. */
function longPage(answer: StoreListData): StoreListData {
  const sections = (answer.program ?? []).filter((section) => section !== null);
  const repeated = sections.filter(({ displayType }) => displayType !== AlbumDisplayType.kContinueListen);
  const all = [...sections];
  // Appends copies until there are 200 sections. With 12 sections, 11 of them repeatable, it adds
  // 188 copies, and copy 11 starts again with the first. The counter in the id keeps copies of the
  // same section apart. A page that already has 200 sections is left as it is; a shorter one needs
  // at least one repeatable section.
  for (let i = 0; all.length < SECTIONS; i += 1) {
    const section = repeated[i % repeated.length];
    all.push({ ...section, id: `${section.id}-${i}` });
  }
  return { ...answer, program: all };
}

/**
 * Keys the first batch of each section by its id, the shape the reducers take. If two sections
 * shared an id, the later one would win.
 */
function firstPages(sections: program[]) {
  return Object.fromEntries(
    sections.map(({ id = '', recommendAlbumList, recommendTrackList }) => [
      id,
      { albumList: recommendAlbumList ?? [], recommendTrackList: recommendTrackList ?? [] },
    ]),
  );
}

/** Creates the rows of a response, and again after one section has changed to its next batch. */
function makeRows(page: StoreListData) {
  const { recAlbumsItems, recTracksItems } = modelHelper.pickBatchItemsFromList(page);
  const albums = reduceRecommendsState({}, firstPages(recAlbumsItems));
  const tracks = reduceRecommendTracksState({}, firstPages(recTracksItems));
  // Takes the albums of the first batch section as those already heard, so the page must contain
  // at least one such section.
  const heard = { recommendAlbumList: recAlbumsItems[0].recommendAlbumList };
  const rowsFor = (albumPages: typeof albums) =>
    createSections(page.program, page.subList, page.users, page.albums, albumPages, tracks, heard);

  // The clock starts after the batches are picked and the states are filled, so `first` covers the
  // creation of rows alone.
  const started = performance.now();
  const rows = rowsFor(albums);
  const made = performance.now();
  // This moment counts towards `turn`, which covers the state change as well as the second
  // creation of rows.
  const turned = reduceRecommendsState(albums, { [recAlbumsItems[0].id ?? '']: { currentPageIndex: 1 } });
  const next = rowsFor(turned);
  // `changed` compares rows at the same position by identity. A row that was reused as the same
  // object is not counted, while one rebuilt with equal content is.
  return {
    rows: rows.length,
    first: made - started,
    turn: performance.now() - made,
    changed: next.filter((row, i) => row !== rows[i]).length,
  };
}

/**
 * Sorts the given array in place, so callers pass a fresh one. The comparator is needed because
 * the default sort compares numbers as text.
 */
const median = (values: number[]) => values.sort((a, b) => a - b)[Math.floor(values.length / 2)];

function measure(answer: StoreListData) {
  const text = JSON.stringify(longPage(answer));
  // Every run gets new objects, as from a new response.
  const runs = Array.from({ length: RUNS }, () => makeRows(JSON.parse(text)));
  // The counts come from the first run. The medians follow the spread so that they replace its two
  // times.
  return {
    ...runs[0],
    first: median(runs.map(({ first }) => first)),
    turn: median(runs.map(({ turn }) => turn)),
  };
}

registerScreen('TestStoreRows', () => {
  const [figures, setFigures] = useState<object>();
  useEffect(() => {
    BridgeManager.getCGI<StoreListData>('/store/list').then((answer) => setFigures(measure(answer)));
  }, []);
  return figures ? <Text testID="figures">{JSON.stringify(figures)}</Text> : null;
});
