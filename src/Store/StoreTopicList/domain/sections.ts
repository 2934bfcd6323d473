/*
 * Turns a loaded topic into the typed sections of the topic page's list. `albumItemsOf` first
 * resolves the topic's contents to cards, and `sectionsOf` takes those cards, splits them into
 * rows for the given width and puts them among the other sections. `leadingSections` can then cut
 * that result to a shorter list. The functions are pure and keep no state.
 */
import { splitDataToFixMultiColumns } from 'src/Core/Components/MultiColumnsCardList/MultiColumnsHelper';
import type { CardItem } from 'src/Core/Components/MultiColumnsCardList/records';
import type { TopicItem } from 'src/Core/TopicCard/coverAlbums';
import { withoutNulls } from 'src/Core/utils/withoutNulls';
import {
  ContentType,
  type QuestionStatus,
  type RelatedPerson,
  type SingleTopic,
  type TopicInfo,
} from './records';

/** The types for users, character headers and banners are not used. */
export enum SectionType {
  TYPE_ALBUM_LIST = 0,
  TYPE_OTHER_TOPIC_RELATION = 1,
  TYPE_CHARACTER_TOPIC_RELATION = 2,
  TYPE_USER_CARD_ITEM = 3,
  TYPE_USER_ALBUM_LIST = 4,
  TYPE_USER_RECOMMEND_ALBUM_LIST = 5,
  TYPE_USER_IMAGE = 6,
  TYPE_TOPIC_HEADER = 7,
  TYPE_TOPIC_CHARACTER_HEADER = 8,
  TYPE_TOPIC_BOTTOM_SECTION = 9,
  TYPE_TOPIC_BANNER = 10,
  TYPE_TOPIC_QUIZGAME = 11,
}

/**
 * One `data` entry is one list row, and a row may itself be a whole array, such as a line of cards
 * or all related persons.
 */
type SectionOf<Type, Row> = { type: Type; title: string; data: Row[] };

export type TopicSection =
  | SectionOf<SectionType.TYPE_TOPIC_HEADER, TopicInfo>
  | SectionOf<SectionType.TYPE_TOPIC_QUIZGAME, QuestionStatus>
  | SectionOf<SectionType.TYPE_ALBUM_LIST, CardItem[]>
  | SectionOf<SectionType.TYPE_CHARACTER_TOPIC_RELATION, RelatedPerson[]>
  | SectionOf<SectionType.TYPE_OTHER_TOPIC_RELATION, TopicItem[]>
  | SectionOf<SectionType.TYPE_TOPIC_BOTTOM_SECTION, 'space'>;

/** The topic's albums and tracks in display order, without those whose records are missing. */
export function albumItemsOf({ topicInfo, albumList, trackList }: SingleTopic): CardItem[] {
  // The maps are built once, so each content entry is found without searching the lists. If an id
  // occurs twice, the later record wins.
  const albums = new Map(withoutNulls(albumList).map((album) => [album.albumInfo?.albumId, album]));
  const tracks = new Map(withoutNulls(trackList).map((track) => [track.trackInfo?.trackId, track]));
  // Order and duplicates come from `contents`, not from the record lists. Returning an empty array
  // makes `flatMap` drop the entry.
  return withoutNulls(topicInfo?.contents).flatMap(({ id, type }): CardItem | [] => {
    if (id && type === ContentType.album) {
      return albums.get(id) ?? [];
    }
    const track = id && type === ContentType.track ? tracks.get(id) : undefined;
    const album = track && albums.get(track.trackInfo?.albumId);
    // A track needs its album too, otherwise it is left out. The album is spread last, so its
    // value wins where both records have the same field.
    return album ? { ...track, ...album } : [];
  });
}

export function sectionsOf(topic: SingleTopic, items: CardItem[], width: number): TopicSection[] {
  const topicInfo = topic.topicInfo ?? {};
  const people = withoutNulls(topic.characterTopicRelation);
  const albumList = withoutNulls(topic.albumList);
  // Every related topic gets the same full album list, since it also holds the albums for their
  // cards.
  const others = withoutNulls(topic.otherTopicRelation).map((other) => ({
    topicInfo: other.topicInfo,
    albumList,
  }));
  // `QuestionStatus.none` is 0 and therefore falsy, so it gives no quiz row, just like a missing
  // status. The values 1 to 3 give one row.
  const { questionStatus } = topicInfo;
  const sections: TopicSection[] = [
    { type: SectionType.TYPE_TOPIC_HEADER, title: '', data: [topicInfo] },
    { type: SectionType.TYPE_TOPIC_QUIZGAME, title: '', data: questionStatus ? [questionStatus] : [] },
    { type: SectionType.TYPE_ALBUM_LIST, title: '', data: splitDataToFixMultiColumns(items, { width }) },
    {
      type: SectionType.TYPE_CHARACTER_TOPIC_RELATION,
      title: '相关人物',
      data: people.length ? [people] : [],
    },
    { type: SectionType.TYPE_OTHER_TOPIC_RELATION, title: '相关听单', data: others.length ? [others] : [] },
    { type: SectionType.TYPE_TOPIC_BOTTOM_SECTION, title: '', data: ['space'] },
  ];
  // Drops sections without rows, so their titles do not appear either. The header and the bottom
  // section have one fixed row and remain.
  return sections.filter(({ data }) => data.length > 0);
}

/** The first sections, up to `rowCount` rows of cards. Returns all sections if there are fewer rows. */
export function leadingSections(sections: TopicSection[], rowCount: number): TopicSection[] {
  const index = sections.findIndex(({ type }) => type === SectionType.TYPE_ALBUM_LIST);
  const cards = sections[index];
  // With `rowCount` 3 and five card rows, the result is the sections before the cards plus three
  // rows, and everything after the cards is cut. Exactly three rows are cut in the same way. If
  // there is no album section, `index` is -1, `cards` is undefined and the list is returned as it
  // is.
  return cards?.type === SectionType.TYPE_ALBUM_LIST && cards.data.length >= rowCount
    ? [...sections.slice(0, index), { ...cards, data: cards.data.slice(0, rowCount) }]
    : sections;
}
