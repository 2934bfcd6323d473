/*
 * Feeds host events to the hook and checks its two outputs: the list of local ids, and the
 * callbacks for new reviews and liked tracks.
 */
import { IReviewType } from 'src/Core/Interface/iCommunity';
import { act, emit, renderHook } from 'tests/screenTest';
import { useSendingReivewLocalIds } from './useSendingReivewLocalIds';

/**
 * One id is a number on purpose: the events carry '7' as a string, and the two must still match.
 */
const targetAlbumIds = ['a1', 7];
const reviewTypes = [IReviewType.AlbumRating, IReviewType.trackLike];

const created = (albumId: string, _localId: string, more: object = {}) => ({
  subevent: 'SendStateChange' as const,
  type: 'review',
  state: -1,
  reviewType: IReviewType.AlbumRating,
  albumId,
  _localId,
  ...more,
});

const liked = (albumId: string) => ({
  subevent: 'NativeModelUpdate' as const,
  type: 'trackInfoExtra',
  action: 'like',
  albumId,
  localId: ['t1'],
  remoteId: ['t1'],
});

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

test('lists new reviews of the target albums, and reports those of other albums', async () => {
  const createReviewCallback = jest.fn();
  const { result } = await renderHook(() =>
    useSendingReivewLocalIds({ targetAlbumIds, reviewTypes, createReviewCallback }),
  );
  // The fourth to sixth events each break one condition, by review type, state or type, so they
  // reach neither the list nor the callback.
  const events = [
    created('a1', '1'),
    created('7', '2'),
    created('a1', '1'),
    created('a1', '3', { reviewType: IReviewType.Normal }),
    created('a1', '4', { state: 0 }),
    created('a1', '5', { type: 'comment' }),
    created('b1', '6'),
    created('b1', '7'),
    created('b2', '8'),
    created('a1', '1'),
    created('b1', '9'),
  ];
  // All events arrive in one `act`, so each update of the list must build on the previous one and
  // not on the last render.
  await act(() => events.forEach(phone.emit));
  // A repeated id moves to the front instead of appearing twice: after '1' and '2' the list is 2,
  // 1, and the next '1' makes it 1, 2.
  expect(result.current.sendingLocalIds).toEqual(['1', '2']);
  // Only other albums replace the remembered one. The last b1 is new again because b2 came
  // between; the a1 before it changed nothing.
  expect(createReviewCallback.mock.calls).toEqual([
    ['a1', false],
    ['7', false],
    ['a1', false],
    ['b1', true],
    ['b1', false],
    ['b2', true],
    ['a1', false],
    ['b1', true],
  ]);
});

test.each([
  ['of an album shown', 'a1', reviewTypes, 1],
  ['of another album', 'b1', reviewTypes, 0],
  ['where likes are not shown', 'a1', [IReviewType.AlbumRating], 0],
])('a liked track %s', async (_, albumId, types, count) => {
  const likeActionCallback = jest.fn();
  await renderHook(() =>
    useSendingReivewLocalIds({ targetAlbumIds, reviewTypes: types, likeActionCallback }),
  );
  await emit(liked(albumId));
  expect(likeActionCallback.mock.calls).toEqual(Array(count).fill([albumId, ['t1'], ['t1']]));
});
