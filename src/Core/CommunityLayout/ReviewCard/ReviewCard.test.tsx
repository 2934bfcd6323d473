/*
 * Renders whole cards through `ReviewCard` and checks what they show, which links a tap opens and
 * which calls reach the host. Each test varies the shared `post`, by `about` for the fields of the
 * inner review or by a spread for the outer ones. `phone` records the calls to the host, and
 * `emit` sends an event back, as for a choice in the delete dialog.
 */
import type { Review } from 'src/Common/NativeModelManager/records';
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { emit, fireEvent, links, render, screen } from 'tests/screenTest';
import ReviewCard, { type ReviewCardProps } from './index';

beforeEach(() => {
  jest.spyOn(console, 'log').mockReturnValue();
  phone.answer('likeModel', () => true);
});
afterEach(() => jest.restoreAllMocks());

const albumInfo = { albumId: 'a1', name: '雾港来信' };
const trackInfo = { trackId: 't7', title: '第 7 集' };
/**
 * The like count of 999 is the last one shown in full, and 1000 comments show as "999+", so the
 * two figures can be told apart. The text has outer white space that the card trims, and
 * `createTime` 0 leaves the time empty.
 */
const post: Review = {
  reviewId: 'r31',
  _localId: '31',
  review: {
    author: { vid: 1011, name: '周野', supportAuthor: 1 },
    createTime: 0,
    content: { text: ' 这一集的雨声是真的雨。\n', rating: 20 },
  },
  reviewLike: { likesCount: 999, isLike: 1 },
  reviewComment: { commentsCount: 1000 },
};
/**
 * Merges into the inner review, so the author and the content stay unless a test replaces them.
 */
const about = (review: Review['review']): Review => ({ ...post, review: { ...post.review, ...review } });

const card = (reviewDetail: Review, props?: Partial<ReviewCardProps>) => (
  <ReviewCard reviewDetail={reviewDetail} width={375} rnAppId={4} {...props} />
);
const likes = () => phone.calls('likeModel').map(({ params }) => params);

test('a like shows after the host has confirmed it; a tap outside the like and the author opens the post', async () => {
  const view = await render(card(post));
  screen.getByText('认为不行');
  await fireEvent.press(screen.getByText('周野'));
  await fireEvent.press(screen.getByText('999'));
  // The post is already liked, so the tap asks for the opposite. The id is `_localId`, not
  // `reviewId`.
  expect(likes()).toEqual([{ type: 'review', id: '31', isLike: false }]);
  // The count is unchanged, because the card keeps no like state of its own and waits for a new
  // `reviewDetail`.
  screen.getByText('999');
  await view.rerenderAsync(card({ ...post, reviewLike: { likesCount: 0, isLike: 0 } }));
  expect(screen.queryByText('999')).toBeNull();
  // This is the comment count, which has no tap handler, so the card opens the post. The tap on
  // the text does the same, hence two equal links below.
  await fireEvent.press(screen.getByText('999+'));
  await fireEvent.press(screen.getByText(/这一集的雨声是真的雨。\W*$/));
  const detail = 'orvia://reviewDetail?reviewId=r31&localId=31&hideNavigationBar=true';
  expect(links()).toEqual(['orvia://userProfile?userVid=1011&ps=1', detail, detail]);
});

test('a guest has to log in before they like', async () => {
  phone.device({ account: 'guest' });
  await render(card(post));
  await fireEvent.press(screen.getByText('999'));
  expect(phone.calls('showGuestOrAccountLoginAlert')).toHaveLength(1);
  expect(likes()).toEqual([]);
});

// A track without its album shows neither chip, since both chips need the album.
test.each([
  ['an album', { albumInfo }, ['雾港来信']],
  ['a track', { albumInfo, trackInfo }, ['第 7 集']],
  ['a track without its album', { trackInfo }, []],
])('a post about %s', async (_, review, expected) => {
  await render(card(about(review)));
  expect(screen.queryAllByText(/雾港来信|第 7 集/).map(({ props }) => props.children)).toEqual(expected);
});

test('only the author of a post can delete it', async () => {
  const questions = () => phone.calls('showAlert').map(({ params }) => (params as { desc: string }).desc);
  const view = await render(card(post, { selfVid: 1001 }));
  expect(screen.queryByText('删除')).toBeNull();
  // Here neither the viewer nor the author has an id. Two undefined ids must not count as a match,
  // and a review of null must still render.
  for (const review of [{ author: null }, null as never]) {
    await view.rerenderAsync(card({ ...post, review }));
    expect(screen.queryByText('删除')).toBeNull();
  }
  // The generator receives an empty time here, so the pattern checks only the start of the
  // subtitle.
  await view.rerenderAsync(card(post, { selfVid: 1011, subTitleGenerator: (time) => `发表于 ${time}` }));
  screen.getByText(/^发表于/);
  await fireEvent.press(screen.getByText('删除'));
  // For the type `Group` the question speaks of a "帖子" instead of a "想法".
  await view.rerenderAsync(card(about({ reviewType: IReviewType.Group }), { selfVid: 1011 }));
  await fireEvent.press(screen.getByText('删除'));
  expect(questions()).toEqual(['确定删除该想法？', '确定删除该帖子？']);
});

test('the delete dialog concerns the post for which it was opened, even if the card shows another one by then', async () => {
  phone.answer('deleteModel', () => true);
  const view = await render(card(post, { selfVid: 1011 }));
  await fireEvent.press(screen.getByText('删除'));
  // The same card now shows post 32 while the dialog for post 31 is still open.
  await view.rerenderAsync(card({ ...post, _localId: '32' }, { selfVid: 1011 }));
  const { alertId } = phone.calls('showAlert')[0].params;
  // The event repeats the `rnAppId` of the card and the `alertId` of the recorded call, which tie
  // the answer to this dialog.
  await emit({ subevent: 'AlertSelectionEvent', rnAppId: 4, alertId, actionId: 'DELETE' });
  expect(phone.calls('deleteModel')).toMatchObject([{ params: { type: 'review', id: '31' } }]);
});

test.each([
  [IReviewType.trackLike, ' · 点赞'],
  [IReviewType.topicPublish, ' · 发布'],
])('a post of type %d has a small card that plays the track', async (reviewType, action) => {
  phone.answer('saveModels', () => true);
  // The viewer is the author here, yet the small card offers no deletion and leaves out the post's
  // text.
  const view = await render(card(about({ reviewType, albumInfo, trackInfo }), { selfVid: 1011 }));
  expect(screen.queryByText(/删除|雨声/)).toBeNull();
  await fireEvent.press(screen.getByText(action));
  expect(links()).toEqual([expect.stringContaining('orvia://audioPlayer?ps=1&trackId=t7&')]);
  // Without the album the tap opens nothing, so the number of links stays at one.
  await view.rerenderAsync(card(about({ reviewType, trackInfo })));
  await fireEvent.press(screen.getByText(action));
  expect(links()).toHaveLength(1);
});
