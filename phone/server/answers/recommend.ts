import type { AlbumFacts } from '../data/albums';
import type { Collection } from '../data/collections';
import type { Answers, RequestContext } from '../requestContext';
import { trackList } from '../world/entity';
import { availableAlbums, related, shuffled, topicsOf, trackListsOf } from '../world/selection';
import { trackIdsOf } from '../world/trackIds';
import { trackInfo, trackInfoExtra } from '../world/tracks';
import { advanceCursor, nextEntries, resetCursor } from './cursors';
import { albumItem, referred, topicItem } from './items';
import { relatedTopic } from './topicPage';

interface Suggestion {
  album: AlbumFacts;
  /** Set if this topic is recommended instead of the album. */
  topic?: Collection;
  /** Set if this track of the album is recommended. */
  track?: string;
}

/** Albums similar to the playing one, with some tracks and topics among them. */
function suggestions({ state }: RequestContext, album: AlbumFacts | undefined): Suggestion[] {
  const topics = shuffled(state, album?.id ?? '', topicsOf(state));
  return related(state, album)
    .slice(0, 72)
    .map((other, i) => {
      if (i % 9 === 4) {
        return { album: other, topic: topics[Math.floor(i / 9) % topics.length] };
      }
      if (i % 4 === 2) {
        return { album: other, track: trackIdsOf(state, other)[0] };
      }
      return { album: other };
    });
}

function suggestionItem(context: RequestContext, { album, topic, track }: Suggestion, source: string) {
  if (topic) {
    return topicItem(context, topic, source);
  }
  const item = albumItem(context, album, source);
  if (!track) {
    return item;
  }
  const { state, viewer } = context;
  return {
    ...item,
    trackInfo: trackInfo(state, track),
    trackInfoExtra: trackInfoExtra(state, track, viewer),
  };
}

function relateRecommend(context: RequestContext) {
  const { state, text, number } = context;
  const from = text('from');
  const album = state.album(text('albumId'));
  const name = `${from}-${album?.id ?? 'all'}`;
  const count = number('count') || (from === 'xiangqing' ? 3 : 20);
  // The album's own page shows only albums.
  const all =
    from === 'xiangqing'
      ? related(state, album).map((other) => ({ album: other }))
      : suggestions(context, album);
  if (!text('sessionId')) {
    resetCursor(context, name, 0);
  }
  const { entries, hasMore } = nextEntries(context, name, all, count, count);
  const items = entries.map((entry) => suggestionItem(context, entry, from));
  return {
    subList: items.length ? [{ type: 2, items, detailTopicId: album && relatedTopic(state, album).id }] : [],
    hasMore,
    sessionId: name,
  };
}

export const recommendAnswers: Answers = {
  '/album/relaterecommend': relateRecommend,

  '/recommend/list'(context) {
    const all = shuffled(context.state, 'guess', availableAlbums(context.state));
    const count = Math.min(context.number('albumCount') || 12, all.length);
    // Each request continues after the last one, and starts again at the end of the list.
    const first = advanceCursor(context, `guess-${context.text('from')}`, 0, count) % all.length;
    const albums = [...all, ...all].slice(first, first + count);
    return { albumList: albums.map((album) => albumItem(context, album, context.text('from') || 'guess')) };
  },

  /** Track lists that play like a radio, with their albums and tracks. */
  '/tracklist/recommend'(context) {
    const { state } = context;
    return {
      trackLists: trackListsOf(state).map(({ id, members }) => ({
        trackList: trackList(state, id),
        tracks: members.map((member) => trackInfo(state, member)),
        ...referred(context, members),
      })),
    };
  },
};
