import { allSections } from '../data/sections';
import { bindingOf } from '../pictures/bindings';
import { type Answers, pageAfter, type RequestContext } from '../requestContext';
import { albumsFrom, byHeard, topicsOf } from '../world/selection';
import { FORM_NAMES, findShelf, shelvesOf } from '../world/shelves';
import { trackIdsOf } from '../world/trackIds';
import { findTrack } from '../world/tracks';
import { albumItem, topicItem, trackItem } from './items';
import { sectionTracks } from './sections';

/** The cards of a section or shelf, as functions: only those of the requested page are created. */
function cardsOf(context: RequestContext, id: string) {
  const { state } = context;
  const section = allSections().find((entry) => entry.id === id);
  const trackCard = (trackId: string) => () => ({
    ...albumItem(context, findTrack(state, trackId).album, id),
    ...trackItem(context, trackId, id),
  });
  const tracks = section ? sectionTracks(context, section) : [];
  if (tracks.length) {
    return tracks.map(trackCard);
  }
  const shelf = findShelf(state, id);
  const albums = shelf ? byHeard(state, shelf.albums) : albumsFrom(state, section?.source ?? id);
  const topics = topicsOf(state).filter(({ members }) => albums.some((album) => members.includes(album.id)));
  return albums.flatMap((album, i): (() => object)[] => {
    // Some albums are represented by a track, but none of the first four, which are on the card of a theme.
    const [first] = i % 5 === 4 ? trackIdsOf(state, album) : [];
    const card = first ? trackCard(first) : () => albumItem(context, album, id);
    const topic = i % 8 === 2 && topics[Math.floor(i / 8)];
    return topic ? [card, () => topicItem(context, topic, id)] : [card];
  });
}

export const topListAnswers: Answers = {
  /** A section is a single list. For a theme, the other themes of the same form are sent as tabs. */
  '/toplist/recommend'(context) {
    const id = context.text('id');
    const shelf = findShelf(context.state, id);
    const { entries, hasMore } = pageAfter(context, cardsOf(context, id));
    const [darkColor, lightColor] = bindingOf(shelf?.form ?? id).tones.slice(2);
    return {
      title: shelf ? FORM_NAMES[shelf.form] : (allSections().find((entry) => entry.id === id)?.name ?? id),
      ...(shelf && {
        recommendTags: shelvesOf(context.state, shelf.form).map(({ key, name }) => ({
          id: key,
          tagName: name,
        })),
        coverColor: { lightColor, darkColor },
      }),
      items: entries.map((card) => card()),
      hasMore,
      sessionId: `list-${id}`,
    };
  },
};
