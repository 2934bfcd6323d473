import { type Answers, page } from '../ask';
import type { AlbumFacts } from '../data/albums';
import { offered } from '../world/selection';
import type { State } from '../world/state';
import { albumItem } from './items';

const TIPS = ['睡前听点慢的', '悬疑 不吓人', '雾港来信', '鲁迅', '下雨天', '小朋友的故事', '一个人吃饭'];

/** Words that the keyword holds: those between blanks, and known names inside them. */
function segments(state: State, keyword: string): string[] {
  const words = keyword.split(/\s+/).filter(Boolean);
  const known = new Set(state.albums.flatMap(({ theme, cover, author }) => [theme, cover, author]));
  const inside = [...known].filter(
    (name) => name.length > 1 && keyword.includes(name) && !words.includes(name),
  );
  return [...words, ...inside];
}

/** How well an album answers a word; 0 for not at all. */
function match(state: State, album: AlbumFacts, word: string): number {
  const reader = state.person(album.reader)?.name ?? '';
  if (album.name.toLowerCase().includes(word)) return album.name.toLowerCase().startsWith(word) ? 5 : 4;
  if (album.author.toLowerCase().includes(word) || reader.toLowerCase().includes(word)) return 3;
  if (album.theme.includes(word)) return 2;
  return album.intro.includes(word) ? 1 : 0;
}

export const searchAnswers: Answers = {
  '/store/searchtips': () => ({ results: [{ tips: TIPS.map((word) => ({ word })) }] }),

  '/store/tssearch'(ask) {
    const { state, text, number } = ask;
    const segWords = segments(state, text('keyword').trim().toLowerCase());
    const found = offered(state)
      .map((album) => ({
        album,
        score: segWords.reduce((sum, word) => sum + match(state, album, word), 0),
      }))
      .filter(({ score }) => score > 0)
      .sort((a, b) => b.score - a.score)
      .map(({ album }, i) => ({ album, searchIdx: i + 1 }));
    const { entries, hasMore } = page(
      found,
      ({ searchIdx }) => searchIdx > number('maxIdx'),
      number('count') || 20,
    );
    return {
      results: entries.map(({ album, searchIdx }) => ({ searchIdx, ...albumItem(ask, album, 'search') })),
      segWords,
      totalCount: found.length,
      hasMore,
    };
  },
};
