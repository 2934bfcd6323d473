/*
 * Answers the request for one topic's page. The topic id leads either to a collection built on the
 * spot, when it starts with the author or related prefix, or to one of the listed topics. The
 * collection's member ids become album facts, and these become the page's contents, which hold
 * just ids and types, with the records sent beside them in albumList and trackList. Around the
 * contents the page gets related readers and authors and a few other topics, whose cover albums
 * are added to albumList as well.
 */
import type { AlbumFacts } from '../data/albums';
import type { Collection } from '../data/collections';
import { avatarUrl, coverUrl } from '../pictures/addresses';
import type { Answers, RequestContext } from '../requestContext';
import { findPerson, user } from '../world/people';
import { related } from '../world/relations';
import { availableAlbums, shuffled, related as similarTo, topicsOf } from '../world/selection';
import type { State } from '../world/state';
import { trackIdsOf } from '../world/trackIds';
import { albumItem, topicItem, trackItem } from './items';

const [ALBUM, TRACK] = [1, 2];
/**
 * This prefix and the next both build ids and recognise them in findTopic, so an id survives the
 * trip through a link and back.
 */
const AUTHOR = 'author_';
const RELATED = 'related_';
const EDITOR = 1006;

/**
 * The id is encoded because an author's topic carries the author's name in it, and a character
 * such as & would end the parameter early.
 */
export const topicLink = (topicId: string) =>
  `orvia://commonPage?bundleName=store&moduleName=RNStoreTopicList&topicId=${encodeURIComponent(topicId)}&hideNavigationBar=true`;

/** Every book author has a topic of their own. */
export function authorTopic(state: State, author: string): Collection {
  // The name must match exactly. An unknown author yields a topic without members, not undefined,
  // so callers check the length of members.
  const members = availableAlbums(state).filter((album) => album.author === author);
  return {
    id: AUTHOR + author,
    title: author,
    intro: `${author}的作品。`,
    members: members.map(({ id }) => id),
  };
}

/** Every album has a topic of similar ones. */
export const relatedTopic = (state: State, album: AlbumFacts): Collection => ({
  id: RELATED + album.id,
  title: `听过《${album.name}》的人也在听`,
  intro: '',
  members: similarTo(state, album)
    .slice(0, 12)
    .map(({ id }) => id),
});

/**
 * Prefixes are tried before the listed topics: related_a1 is cut to a1 and looked up as an album,
 * and an unknown album gives undefined.
 */
function findTopic(state: State, id: string): Collection | undefined {
  if (id.startsWith(AUTHOR)) {
    return authorTopic(state, id.slice(AUTHOR.length));
  }
  if (id.startsWith(RELATED)) {
    const album = state.album(id.slice(RELATED.length));
    return album && relatedTopic(state, album);
  }
  return topicsOf(state).find((topic) => topic.id === id);
}

/**
 * Ids that no longer lead to an album are dropped, so the result can be shorter than members.
 */
const albumsOf = (state: State, { members }: Collection): AlbumFacts[] =>
  members.flatMap((id) => state.album(id) ?? []);

/**
 * Returns a topic's items and the records they refer to. Every third album is represented by a track, but not
 * in topics of similar albums: cards show some of these, and people look for them by name.
 */
export function topicContents(context: RequestContext, topic: Collection, source: string) {
  const albums = albumsOf(context.state, topic);
  const hasTracks = !topic.id.startsWith(RELATED);
  // Stays parallel to albums: with six albums, positions 2 and 5 hold a track id and the others
  // undefined. An album without tracks also gives undefined and is shown as itself.
  const tracks = albums.map((album, i) =>
    hasTracks && i % 3 === 2 ? trackIdsOf(context.state, album)[0] : undefined,
  );
  // albumList keeps the albums that a track stands for: three albums give two album entries and
  // one track in contents, but three album records.
  return {
    contents: albums.map(({ id }, i) => (tracks[i] ? { id: tracks[i], type: TRACK } : { id, type: ALBUM })),
    albumList: albums.map((album) => albumItem(context, album, source)),
    trackList: tracks.flatMap((id) => (id ? trackItem(context, id, source) : [])),
  };
}

function relatedPeople({ state }: RequestContext, topic: Collection) {
  const albums = albumsOf(state, topic);
  const readers = [...new Set(albums.map(({ reader }) => reader))].map((vid) => ({
    topicInfo: { topicId: `user_${vid}`, title: findPerson(state, vid).name, icon: avatarUrl(vid), vid },
    topicInfoExtra: { followingCnt: related(state, 'follower', vid, vid).length },
  }));
  // The current topic is left out so that an author's page does not point to itself. Authors
  // without available albums go too, since members[0] supplies the icon.
  const authors = [...new Set(albums.map(({ author }) => author))]
    .filter(Boolean)
    .map((author) => authorTopic(state, author))
    .filter(({ id, members }) => id !== topic.id && members.length > 0)
    .map(({ id, title, members }) => ({
      topicInfo: { topicId: id, title, icon: coverUrl(members[0]), albumCount: members.length },
    }));
  // Two readers lead, then come the authors, then the remaining readers: readers A, B, C and
  // author X give A, B, X, C.
  return [...readers.slice(0, 2), ...authors, ...readers.slice(2)];
}

export const topicPageAnswers: Answers = {
  '/topic/single'(context) {
    const { state, viewer, text } = context;
    const id = text('topicId');
    const topics = topicsOf(state);
    const topic = findTopic(state, id);
    // Covers both an unknown id and a topic that has no members.
    if (!topic?.members.length) {
      return {};
    }
    const albums = albumsOf(state, topic);
    const { contents, albumList, trackList } = topicContents(context, topic, 'topic');
    // The current topic is removed before the cut, so it cannot use up one of the four places.
    const others = shuffled(state, id, topics)
      .filter((other) => other.id !== id)
      .slice(0, 4)
      .map((other) => topicItem(context, other, 'topic'));
    // The other topics name their cover albums by id only, so the records of those albums must be
    // in albumList too.
    const covers = new Set(others.flatMap(({ topicInfo }) => topicInfo.albumShowCover));
    // For questionStatus, the first listed topic gives 1 and the fourth 0. Author and related
    // topics are not listed, so findIndex gives -1 and the status is 0.
    return {
      topicInfo: {
        ...topicItem(context, topic, 'topic').topicInfo,
        description: topic.intro + albums.map(({ name, intro }) => `《${name}》${intro}`).join(''),
        contentCount: contents.length,
        questionStatus: (topics.findIndex((entry) => entry.id === id) + 1) % 4,
        contents,
      },
      userInfo: user(state, EDITOR, viewer),
      albumList: [
        ...albumList,
        ...availableAlbums(state)
          .filter((album) => covers.has(album.id) && !albums.includes(album))
          .map((album) => albumItem(context, album, 'topic')),
      ],
      trackList,
      characterTopicRelation: relatedPeople(context, topic),
      otherTopicRelation: others.map(({ topicInfo }) => ({ topicInfo })),
      sessionId: text('sessionId') || `topics-${viewer}`,
    };
  },
};
