/*
 * Renders the card with a fixed review and checks what reaches the host, the log callback and the
 * screen. Calls to `likeModel` and opened links are recorded by the test helpers, while
 * `logAction` is one mock shared by the tests and cleared before each, so that its calls can be
 * compared as a whole list.
 */
import type { Review } from 'src/Common/NativeModelManager/records';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { expectError } from 'tests/expectError';
import { fireEvent, links, render, screen } from 'tests/screenTest';
import AlbumReviewCard from './index';

const logAction = jest.fn();
beforeEach(() => {
  logAction.mockClear();
  jest.spyOn(console, 'log').mockReturnValue();
});
afterEach(() => jest.restoreAllMocks());

const review: Review = {
  reviewId: 'r31',
  _localId: '31',
  review: { author: { vid: 1011, name: '周野' }, content: { text: ' 下班路上听完最后一集。\n', rating: 20 } },
  reviewLike: { likesCount: 7, isLike: 0 },
  reviewComment: { commentsCount: 3 },
};

const draw = (reviewDetail: Review) =>
  render(
    <NativePropsProvider nativeProps={{ vid: 1001, width: 375, height: 812 }}>
      <AlbumReviewCard reviewDetail={reviewDetail} index={2} logAction={logAction} />
    </NativePropsProvider>,
  );
const likes = () => phone.calls('likeModel').map(({ params }) => params);

// The like count starts at 7 and shows 8 after the tap. The tap on the name adds nothing to
// `logAction`, and neither does the like open a link, which shows that the inner buttons keep
// their taps from the card.
test('a tap on the name opens the profile, one on the like changes it, any other opens the review', async () => {
  phone.answer('likeModel', () => true);
  await draw(review);
  await fireEvent.press(screen.getByText('周野'));
  await fireEvent.press(screen.getByText('7'));
  expect(likes()).toEqual([{ type: 'review', id: '31', isLike: true }]);
  screen.getByText('8');
  await fireEvent.press(screen.getByText('3'));
  await fireEvent.press(screen.getByText('认为不行'));
  const detail = 'orvia://reviewDetail?reviewId=r31&localId=31&hideNavigationBar=true&ps=1';
  expect(links()).toEqual(['orvia://userProfile?userVid=1011&ps=1', detail, detail]);
  expect(logAction.mock.calls).toEqual([
    ['r31', 2, true],
    ['r31', 2, false],
    ['r31', 2, false],
  ]);
});

test('a long press offers to report', async () => {
  await draw(review);
  await fireEvent(screen.getByText('3'), 'longPress');
  screen.getByText('举报');
});

test('a review with most fields missing', async () => {
  expectError(/like failed missing localId/);
  // Without `_localId` the like is reported as an error and is neither sent nor logged. The blank
  // text and the absent author leave no header, so no rating or friend label may appear.
  await draw({ reviewId: '', review: { content: { text: ' \n ' } }, reviewLike: null });
  expect(screen.queryByText(/认为|朋友/)).toBeNull();
  await fireEvent.press(screen.getByLabelText('赞'));
  expect(likes()).toEqual([]);
  expect(logAction).not.toHaveBeenCalled();
});
