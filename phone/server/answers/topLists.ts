import { type Answers, type Ask, pageAfter } from '../ask';
import { allSections } from '../data/sections';
import { bindingOf } from '../pictures/bindings';
import { albumsFrom, byHeard, topicsOf } from '../world/selection';
import { FORM_NAMES, findShelf, shelvesOf } from '../world/shelves';
import { trackIdsOf } from '../world/trackIds';
import { findTrack } from '../world/tracks';
import { albumItem, topicItem, trackItem } from './items';
import { sectionTracks } from './sections';

/** The cards of a section or a shelf, as functions: only those of the asked page are made. */
function cardsOf(ask: Ask, id: string) {
  const { state } = ask;
  const section = allSections().find((entry) => entry.id === id);
  const trackCard = (trackId: string) => () => ({
    ...albumItem(ask, findTrack(state, trackId).album, id),
    ...trackItem(ask, trackId, id),
  });
  const tracks = section ? sectionTracks(ask, section) : [];
  if (tracks.length) return tracks.map(trackCard);
  const shelf = findShelf(state, id);
  const albums = shelf ? byHeard(state, shelf.albums) : albumsFrom(state, section?.source ?? id);
  const topics = topicsOf(state).filter(({ members }) => albums.some((album) => members.includes(album.id)));
  return albums.flatMap((album, i): (() => object)[] => {
    const [first] = i % 5 === 2 ? trackIdsOf(state, album) : [];
    const card = first ? trackCard(first) : () => albumItem(ask, album, id);
    const topic = i % 8 === 2 && topics[Math.floor(i / 8)];
    return topic ? [card, () => topicItem(ask, topic, id)] : [card];
  });
}

export const topListAnswers: Answers = {
  /** A section is one list; a theme comes with the other themes of its form as tabs. */
  '/toplist/recommend'(ask) {
    const id = ask.text('id');
    const shelf = findShelf(ask.state, id);
    const { entries, hasMore } = pageAfter(ask, cardsOf(ask, id));
    const [darkColor, lightColor] = bindingOf(shelf?.form ?? id).tones.slice(2);
    return {
      title: shelf ? FORM_NAMES[shelf.form] : (allSections().find((entry) => entry.id === id)?.name ?? id),
      ...(shelf && {
        recommendTags: shelvesOf(ask.state, shelf.form).map(({ key, name }) => ({ id: key, tagName: name })),
        coverColor: { lightColor, darkColor },
      }),
      items: entries.map((card) => card()),
      hasMore,
      sessionId: `list-${id}`,
    };
  },
};
