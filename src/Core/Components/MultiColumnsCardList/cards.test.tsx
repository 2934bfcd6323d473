/*
 * Renders the album card, the single row and the paged list with fixed screen measures, and checks
 * what a user sees and what the callbacks receive. The cases share a few small records, which are
 * combined into albums, tracks and topics. Links, exposure events and loading spinners are
 * observed through the test helpers.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import LogReportWrapper from 'src/Common/components/LogReportWrapper';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { act, fireEvent, hostViews, links, render, screen } from 'tests/screenTest';
import MultiColumnsBaseListView from './MultiColumnsBaseListView';
import MultiColumnsCard, { AuthorStringType } from './MultiColumnsCard';
import MultiColumnsCardsItem from './MultiColumnsCardsItem';
import type { CardItem } from './records';

// Cards log each tap and the list logs each render, which would fill the test output.
beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});

/**
 * The default width of 375 gives two columns. A test that needs three passes 768.
 */
const draw = (children: ReactNode, width = 375) =>
  render(
    <NativePropsProvider nativeProps={{ width, height: 812, statusBarHeight: 47, navigationBarHeight: 44 }}>
      {children}
    </NativePropsProvider>,
  );

/**
 * Has both a book author and a narrator, so the two values of `AuthorStringType` lead to different
 * lines.
 */
const albumInfo = {
  albumId: 'a1',
  name: '雾港来信',
  bookAuthor: '林晚照',
  authorName: '温迟',
  isFamousAuthor: 1,
  themeTag: '悬疑',
};
/**
 * The `listenCount` of 0 makes the card fall back to the total.
 */
const listened = { totalListenCnt: 10_000, listenCount: 0, trackId: 't5' };
const track = { trackInfo: { trackId: 't1', title: '第一集' }, trackInfoExtra: { albumListenCount: 7 } };

test.each<[string, CardItem, AuthorStringType | undefined, (string | RegExp)[]]>([
  [
    'an album',
    { albumInfoExtra: listened },
    undefined,
    ['雾港来信', '原著: 林晚照', /^悬疑 · 1\s?万次收听$/],
  ],
  ['an album of a topic', {}, AuthorStringType.Topic, ['雾港来信', '主播: 温迟', '悬疑']],
  ['a track', track, undefined, ['第一集', /^7\s次收听$/]],
  [
    'a track whose figures are missing',
    { trackInfo: track.trackInfo },
    undefined,
    ['雾港来信', '原著: 林晚照', '悬疑'],
  ],
])('the texts on the card of %s', async (_, item, authorStringType, lines) => {
  await draw(
    <MultiColumnsCard
      albumTO={{ albumInfo, ...item }}
      cardWidth={163}
      cardIndex={0}
      authorStringType={authorStringType}
    />,
  );
  // Finding each line is not enough: the count after the loop also fails on an extra line, such as
  // an author on a track's card.
  for (const line of lines) {
    screen.getByText(line);
  }
  expect(screen.queryAllByText(/./, { includeHiddenElements: true })).toHaveLength(lines.length);
});

// Each case gives the item's fields, the additional parameters and the expected link. The
// `autoPlay=0` case shows that these parameters override the card's own.
test.each<[string, CardItem, object | undefined, string]>([
  ['an album', { albumInfoExtra: listened }, undefined, 'playerList?albumId=a1&trackId=t5'],
  ['an album never played', {}, { from: 'x' }, 'playerList?albumId=a1&from=x'],
  ['a track', { trackInfo: track.trackInfo }, undefined, 'trackPlayer?albumId=a1&trackId=t1&autoPlay=1'],
  ['a track without playing it', track, { autoPlay: 0 }, 'trackPlayer?albumId=a1&trackId=t1&autoPlay=0'],
  ['a track without an id', { trackInfo: { trackId: '' } }, undefined, 'playerList?albumId=a1'],
])('a tap opens %s and then calls onClickCard', async (_, fields, params, link) => {
  const item = { albumInfo, ...fields };
  // The check runs at the moment of the callback, so it fails if the link has not been opened by
  // then.
  const onClickCard = jest.fn(() => expect(links()).toEqual([`orvia://${link}`]));
  await draw(
    <MultiColumnsCard
      albumTO={item}
      cardWidth={163}
      cardIndex={4}
      additionalClickParams={params && (() => params)}
      onClickCard={onClickCard}
    />,
  );
  await fireEvent.press(screen.getByRole('button'));
  expect(onClickCard).toHaveBeenCalledWith(item, 4);
});

/**
 * Has `albumInfo` as well as `topicInfo`, so it is drawn correctly only if the topic check comes
 * first.
 */
const topic: CardItem = {
  topicInfo: { topicId: 'p1', title: '雨天', albumShowCover: ['a1'] },
  albumList: [{ albumInfo }],
  albumInfo,
};
const album: CardItem = { albumInfo };

test('album and topic cards report their index in the whole list', async () => {
  const onClickCard = jest.fn();
  const onExposureCard = jest.fn();
  // A fifth of each card is above the screen. With `insetTop: 0` the bar does not count as covering it.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation((answer) => answer(0, -50, 226, 250));
  // The mocked cards are 250 high and start at -50, so 200 / 250 = 0.8 is visible, exactly the
  // default threshold. Row 2 of three columns makes the expected indexes 6 and 7.
  await draw(
    <MultiColumnsCardsItem
      cardItems={[album, topic]}
      itemIndex={2}
      columnCount={3}
      columnWidth={226}
      logConfig={{ scope: 'topics', insetTop: 0 }}
      onClickCard={onClickCard}
      onExposureCard={onExposureCard}
    />,
    768,
  );
  await fireEvent.press(screen.getByText('雾港来信'));
  await fireEvent.press(screen.getByText('雨天'));
  expect(onClickCard.mock.calls).toEqual([
    [album, 6],
    [topic, 7],
  ]);
  // The exposure is checked when an event for the scope arrives, so the test sends one with the
  // same scope as in `logConfig`.
  await act(async () => LogReportWrapper.emitEvent('topics'));
  expect(onExposureCard.mock.calls).toEqual([
    ['topics', { data: album, index: 6 }, true],
    ['topics', { data: topic, index: 7 }, true],
  ]);
});

// The spinner needs both `hasMore` and a `loadMore` function; each of the last two cases lacks one
// of them.
test.each([
  ['there are more pages', { hasMore: true, loadMore: () => {} }, 1],
  ['all pages have loaded', { hasMore: false, loadMore: () => {} }, 0],
  ['loadMore is missing', { hasMore: true }, 0],
])('the footer of the list when %s', async (_, more, spinners) => {
  await draw(<MultiColumnsBaseListView data={{ dataList: [album], ...more }} />);
  // Makes sure that the list has rendered, as an empty screen would also have no spinners.
  screen.getByText('雾港来信');
  expect(hostViews('OVActivityIndicator')).toHaveLength(spinners);
});
