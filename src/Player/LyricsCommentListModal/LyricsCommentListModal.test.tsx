/*
 * Tests the comment sheet from the host's side: events go in, and the tests check the texts on
 * screen, the events sent back and the reports. `phone` plays the device and the server, with
 * served answers, a network state and stored entities.
 */
import {
  emit,
  fireEvent,
  hostViews,
  mountScreen,
  pass,
  reports,
  screen,
  screenEvents,
  step,
  tap,
  within,
} from 'tests/screenTest';
import { ComponentContainer } from '.';

/**
 * The smallest request that opens the sheet, which needs both the album and the track.
 */
const ASKED = {
  subevent: 'ShowCommentList' as const,
  albumInfo: { albumId: 'a1' },
  trackInfo: { trackId: 't1008' },
};

const REVIEW = {
  reviewId: 'm1',
  rank: 5,
  review: { reviewId: 'm1', author: { vid: 9, name: '九' }, content: { text: '好听' } },
};

/**
 * The answer must be in place before the sheet loads, and the screen must be mounted before the
 * event, or nobody would be listening.
 */
async function open(reviews: object[], props = {}) {
  phone.serve('/review/list', () => ({ reviews }));
  await mountScreen(ComponentContainer, props);
  await emit(ASKED);
  await pass();
}

test('only a request for this screen that names an album and a track opens the sheet', async () => {
  await mountScreen(ComponentContainer);
  // Neither of these two may open the sheet: the first is addressed to another screen, the second
  // has no track.
  await emit({ ...ASKED, rnAppId: 8 });
  await emit({ ...ASKED, trackInfo: undefined });
  expect(screen.queryByText('发表评论…')).toBeNull();
  // A request without an addressee is accepted by the screen.
  await emit({ ...ASKED, rnAppId: undefined });
  screen.getByText('发表评论…');
});

test('a track without comments shows an invitation, and is reported as empty', async () => {
  await open([]);
  await tap('留下你的看法');
  expect(screenEvents('ShowInputLayout')).toEqual([{ reviewType: 3, albumId: 'a1', trackId: 't1008' }]);
  // The 0 is `Number(hasRows)` for a list without rows.
  expect(reports()).toMatchObject([{ scene: 'lyrics', actionContext: 'comment=0&source=lyrics' }]);
});

test('a failed load shows no invitation, and is not reported as empty', async () => {
  phone.device({ network: 'none' });
  await open([]);
  // A failed load has no rows either, so this guards against taking it for a track without
  // comments.
  expect([screen.queryByText('留下你的看法'), reports()]).toEqual([null, []]);
  // The network has to be back before the tap, or the retry would fail as well.
  phone.device({ network: 'good' });
  await tap('加载失败 · 重试');
  screen.getByText('留下你的看法');
  expect(reports()).toMatchObject([{ actionContext: 'comment=0&source=lyrics' }]);
});

test('drags and scrolling are reported to the host, but not a pull past the top', async () => {
  await open([REVIEW]);
  // Content of 900 in a view of 600 can scroll by 300. So 30 is an ordinary position, while -20 is
  // a pull past the top.
  const at = (y: number) => ({
    nativeEvent: { contentOffset: { y }, contentSize: { height: 900 }, layoutMeasurement: { height: 600 } },
  });
  const [list] = hostViews('RCTScrollView');
  await fireEvent(list, 'scrollBeginDrag', at(0));
  await fireEvent.scroll(list, at(-20));
  await fireEvent.scroll(list, at(30));
  expect(screenEvents('RNOnScrollBeginDragEvent')).toEqual([{}]);
  expect(screenEvents('RNOnScrollEvent')).toMatchObject([{ contentOffset: { y: 30 } }]);
});

test("in the host's debug builds, a row shows its sending state", async () => {
  await open([REVIEW], { rnDebug: true });
  // The served review has no `_localId`; the stored entity does, and the event below finds the row
  // by it.
  const { _localId } = phone.entities.get('review', 'm1') as { _localId: string };
  await emit({ subevent: 'SendStateChange', type: 'review', _localId, state: 3 });
  screen.getByText('status: 3');
});

test('when the host takes back a like that has failed, the heart is empty again', async () => {
  // Gives 4 likes without the viewer's own and 5 with it.
  const [before, liked] = [0, 1].map((isLike) => ({ trackId: 't1008', isLike, likeCount: 4 + isLike }));
  phone.entities.put('trackInfoExtra', [before]);
  // The like is answered by storing the liked entity. Storing `before` again, further down, is how
  // the host takes the like back.
  phone.answer('likeModel', () => phone.entities.put('trackInfoExtra', [liked]));
  await mountScreen(ComponentContainer);
  await emit({ ...ASKED, trackInfoExtra: before });
  const heart = () => within(screen.getByLabelText('喜欢这一集'));
  await fireEvent.press(screen.getByLabelText('喜欢这一集'));
  await pass();
  heart().getByText('5');
  await step(() => phone.entities.put('trackInfoExtra', [before]));
  heart().getByText('4');
});
