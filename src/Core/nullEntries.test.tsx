// Null entries in lists from the server are left out, and the other entries are rendered.

import type { ReactElement } from 'react';
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import type { Review } from 'src/Common/NativeModelManager/records';
import { pass, render, screen } from 'tests/screenTest';
import AlbumInfoLiteGridContainer from './AlbumInfoLayout/AlbumInfoLiteGridContainer';
import TaggedTrack from './AlbumInfoLayout/TaggedTrack';
import ReviewCard from './CommunityLayout/ReviewCard';
import CategoryGridContainer from './Components/Category/CategoryGridContainer';
import FMCard from './Components/FMCard';
import { type FMCardContent, useFMCardData } from './Components/FMCard/useFMCardData';
import MultiColumnsBaseListView from './Components/MultiColumnsCardList/MultiColumnsBaseListView';
import MultiColumnsCardsItem from './Components/MultiColumnsCardList/MultiColumnsCardsItem';
import { NativePropsProvider } from './context/NativePropsContext';
import { PlayerStatusProvider } from './context/PlayerStatusContext';
import { supportedTemplates } from './dataSchema';
import TopicCard from './TopicCard';

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  jest.spyOn(console, 'warn').mockReturnValue();
});
afterEach(() => jest.restoreAllMocks());

/**
 * The null comes first, so code that reads the first entry without filtering meets it at once. The
 * cast lets it into lists whose type allows no null. The comma after `Entry` makes the parser read
 * a type parameter instead of a JSX tag.
 */
const afterNull = <Entry,>(entry: Entry) => [null as Entry, entry];

/**
 * Every case contains this text in an entry that follows a null, or in the object that holds such
 * lists, so one assertion serves them all.
 */
const name = '雾港来信';
const colors = afterNull({ key: '9/2', hex: '#E7E2CB' });
const albumInfo = { albumId: 'a1', name, cover: 'https://img.example/s_1.jpg', coverBoxInfo: { colors } };
const albums = afterNull({ albumInfo });
/**
 * The ids in `trackItems` match the entries of `albums` and `tracks`, so a1 and t1 can be resolved
 * once the nulls are skipped.
 */
const radio: FMCardContent = {
  trackList: { tracklistId: 'l1', trackItems: afterNull({ albumId: 'a1', trackId: 't1' }) },
  albums: afterNull(albumInfo),
  tracks: afterNull({ trackId: 't1', title: name }),
};
/**
 * Spreading `albumInfo` brings its `colors` along, so the post has nulls in four lists: colors,
 * both kinds of authors, and pictures.
 */
const post: Review = {
  review: {
    albumInfo: {
      ...albumInfo,
      bookAuthorSeg: afterNull({ name: '甲' }),
      sourceAuthors: afterNull({ name: '乙' }),
    },
    content: { pictures: afterNull({ url: 'https://img.example/1.jpg' }) },
  },
};
/**
 * `useFMCardData` is a hook and may run only while a component renders, so it cannot be called in
 * the table below.
 */
const Radio = () => <FMCard {...useFMCardData(radio)} />;

const cases: Record<string, ReactElement> = {
  'small album tiles': <AlbumInfoLiteGridContainer albumList={albums} contentWidth={339} logConfig={{}} />,
  'a grid of cards': <MultiColumnsBaseListView data={{ dataList: albums }} />,
  'a row of cards': (
    <MultiColumnsCardsItem cardItems={albums} itemIndex={0} columnCount={2} columnWidth={163} />
  ),
  categories: (
    <CategoryGridContainer
      categories={afterNull({ categoryId: 'c1', title: name })}
      width={339}
      logConfig={{}}
    />
  ),
  tags: <TaggedTrack track={{ trackInfoExtra: { tagList: afterNull({ name }) } }} onPress={() => {}} />,
  'the albums of a topic': (
    <TopicCard item={{ topicInfo: { name, albumShowCover: ['a1'] }, albumList: albums }} cardWidth={163} />
  ),
  'a radio': <Radio />,
  'the pictures and authors of a post': <ReviewCard reviewDetail={post} width={375} />,
};

test.each(Object.keys(cases))('%s', async (kind) => {
  await render(
    <NativePropsProvider nativeProps={{ rnAppId: 3, width: 375, height: 812 }}>
      <NativeModelProvider templates={supportedTemplates} rnAppId={3}>
        <PlayerStatusProvider rnAppId={3}>{cases[kind]}</PlayerStatusProvider>
      </NativeModelProvider>
    </NativePropsProvider>,
  );
  await pass();
  // `getByText` throws when there is no match or more than one, which makes this line the
  // assertion. The optional "#" also accepts a name shown as a hashtag, and the anchors rule out
  // longer texts.
  screen.getByText(new RegExp(`^#?${name}$`));
});
