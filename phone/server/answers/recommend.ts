import type { Answers, Ask } from '../ask';
import type { AlbumFacts } from '../data/albums';
import type { Collection } from '../data/collections';
import { trackList } from '../world/entity';
import { mixed, offered, related, topicsOf, trackListsOf } from '../world/selection';
import { trackIdsOf } from '../world/trackIds';
import { trackInfo, trackInfoExtra } from '../world/tracks';
import { albumItem, referred, topicItem } from './items';
import { nextTurn, startTurns, takeTurn } from './turns';

interface Suggestion {
  album: AlbumFacts;
  /** It is this topic that is recommended. */
  topic?: Collection;
  /** It is this track of the album that is recommended. */
  track?: string;
}

/** Albums like the one that plays, with a track or a topic among them now and then. */
function suggestions({ state }: Ask, album: AlbumFacts | undefined): Suggestion[] {
  const topics = mixed(state, album?.id ?? '', topicsOf(state));
  return related(state, album)
    .slice(0, 72)
    .map((other, i) => {
      if (i % 9 === 4) return { album: other, topic: topics[Math.floor(i / 9) % topics.length] };
      if (i % 4 === 2) return { album: other, track: trackIdsOf(state, other)[0] };
      return { album: other };
    });
}

function suggestionItem(ask: Ask, { album, topic, track }: Suggestion, source: string) {
  if (topic) return topicItem(ask, topic, source);
  const item = albumItem(ask, album, source);
  if (!track) return item;
  const { state, viewer } = ask;
  return {
    ...item,
    trackInfo: trackInfo(state, track),
    trackInfoExtra: trackInfoExtra(state, track, viewer),
  };
}

function relateRecommend(ask: Ask) {
  const { state, text, number } = ask;
  const from = text('from');
  const album = state.album(text('albumId'));
  const name = `${from}-${album?.id ?? 'all'}`;
  const count = number('count') || (from === 'xiangqing' ? 3 : 20);
  // The album's own page shows albums only.
  const all =
    from === 'xiangqing' ? related(state, album).map((other) => ({ album: other })) : suggestions(ask, album);
  if (!text('sessionId')) startTurns(ask, name, 0);
  const { entries, hasMore } = nextTurn(ask, name, all, count, count);
  const items = entries.map((entry) => suggestionItem(ask, entry, from));
  return {
    subList: items.length ? [{ type: 2, items, detailTopicId: topicsOf(state)[0].id }] : [],
    hasMore,
    sessionId: name,
  };
}

export const recommendAnswers: Answers = {
  '/album/relaterecommend': relateRecommend,

  '/recommend/list'(ask) {
    const all = mixed(ask.state, 'guess', offered(ask.state));
    const count = Math.min(ask.number('albumCount') || 12, all.length);
    // Each request goes on where the last one ended, round and round.
    const first = takeTurn(ask, `guess-${ask.text('from')}`, 0, count) % all.length;
    const albums = [...all, ...all].slice(first, first + count);
    return { albumList: albums.map((album) => albumItem(ask, album, ask.text('from') || 'guess')) };
  },

  /** Lists of tracks that play like a radio, each with the albums and tracks it names. */
  '/tracklist/recommend'(ask) {
    const { state } = ask;
    return {
      trackLists: trackListsOf(state).map(({ id, members }) => ({
        trackList: trackList(state, id),
        tracks: members.map((member) => trackInfo(state, member)),
        ...referred(ask, members),
      })),
    };
  },
};
