import type { AlbumFacts } from '../data/albums';
import { heardOf } from './albumFacts';
import type { State } from './state';

/** Number of albums in the chart of all albums. */
const CHART = 50;
const HOT = 12;

/** The album's positions in the overall chart and in the chart of its theme, by number of plays. */
export function tagsOfAlbum(state: State, album: AlbumFacts) {
  return state.remember(`tags/${album.id}`, () => {
    const chart = state.remember('chart', () =>
      state.albums.filter(({ off }) => !off).sort((a, b) => heardOf(state, b) - heardOf(state, a)),
    );
    const rank = chart.indexOf(album) + 1;
    const inTheme = chart.filter(({ theme }) => theme === album.theme).indexOf(album) + 1;
    const hot = { name: '热听榜', rank, rankType: HOT, scheme: 'orvia://storeTopList?id=s18' };
    const theme = {
      name: album.theme,
      rank: inTheme,
      scheme: `orvia://storeTopListV2?id=${encodeURIComponent(album.theme)}`,
    };
    return rank > 0 && rank <= CHART ? [hot, theme] : [theme];
  });
}
