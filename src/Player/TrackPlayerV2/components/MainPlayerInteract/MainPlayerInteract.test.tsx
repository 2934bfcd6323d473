/*
 * Renders the row of like, comment and rating buttons inside its providers and drives it as a
 * viewer and the host would. The simulated phone answers host calls and requests, and its recorded
 * calls show what the row asked for. Time moves only through the helpers, so the tests can check
 * both sides of a delay. The last table checks the rating summary without rendering.
 */
import { NativeModelProvider } from 'src/Common/NativeModelManager';
import { InitialPropsProvider } from 'src/Core/context/InitialPropsContext';
import { NativePropsProvider } from 'src/Core/context/NativePropsContext';
import { supportedTemplates } from 'src/Core/dataSchema';
import { expectError } from 'tests/expectError';
import { fail, fireEvent, pass, render, screen, step } from 'tests/screenTest';
import MainPlayerInteract from '.';
import type { MainPlayerInteractProps } from './props';
import { ratingSummary } from './rating';

beforeAll(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});
// Defaults for each test: the host accepts likes and there are no reviews. A test that needs
// another answer sets it before it renders.
beforeEach(() => {
  phone.answer('likeModel', () => true);
  phone.serve('/review/list', () => ({ reviews: [] }));
});

const row = (props: Partial<MainPlayerInteractProps>, initialProps: object) => (
  <InitialPropsProvider initialProps={{ ...initialProps }}>
    <NativePropsProvider nativeProps={{ rnAppId: 7, vid: 1001, width: 375, height: 812 }}>
      <NativeModelProvider templates={supportedTemplates} rnAppId={7}>
        <MainPlayerInteract
          albumInfo={{ albumId: 'a1' }}
          trackInfo={{ trackId: 't1', albumId: 'a1' }}
          paddingHorizontal={28}
          {...props}
        />
      </NativeModelProvider>
    </NativePropsProvider>
  </InitialPropsProvider>
);

/**
 * Renders the row and returns a function that changes its props. Changes are merged into the props
 * of the first render, not into earlier changes, so whatever a later call leaves out returns to
 * its first value.
 */
async function show(props: Partial<MainPlayerInteractProps> = {}, initialProps = {}) {
  const { rerenderAsync } = await render(row(props, initialProps));
  return (changed: Partial<MainPlayerInteractProps>) =>
    rerenderAsync(row({ ...props, ...changed }, initialProps));
}

/**
 * Lets pending work settle after the press, so that callers can check the result at once.
 */
const press = async (label: string) => {
  await fireEvent.press(screen.getByLabelText(label));
  await pass();
};
const likes = () => phone.calls('likeModel').map(({ params }) => params);
const inputs = () => phone.calls('onJSEvent').map(({ params }) => params);
/** Heading of the comment panel. It is rendered only while the panel is open. */
const panel = () => screen.queryByText('评论 ');

test('a like shows at once, and is then replaced by the value from the host', async () => {
  // One like takes 9999 to 10000, which crosses into the unit 万. Number and unit are separate
  // texts, hence the two lookups below.
  const change = await show({ trackInfoExtra: { likeCount: 9999, isLike: 0 } });
  await press('点赞');
  expect(likes()).toEqual([{ type: 'trackInfo', id: 't1', isLike: true }]);
  screen.getByText('1');
  screen.getByText('万');
  // The host's 12 already includes the like. The next press therefore removes it and shows 11.
  await change({ trackInfoExtra: { likeCount: 12, isLike: 1 } });
  screen.getByText('12');
  await press('点赞');
  expect(likes()[1]).toMatchObject({ isLike: false });
  screen.getByText('11');
});

test('a like stays with its track', async () => {
  const change = await show({ trackInfoExtra: { likeCount: 7 } });
  await press('点赞');
  screen.getByText('8');
  // The new track has the same count as the old one. Seeing 7 instead of 8 shows that the pending
  // like was not carried over.
  await change({ trackInfo: { trackId: 't2', albumId: 'a1' }, trackInfoExtra: { likeCount: 7 } });
  screen.getByText('7');
});

test('a failed like is taken back, although the host has no figures of the track yet', async () => {
  expectError(/like failed/);
  // Holds the rejection back until the test calls it, so that the optimistic 1 can be seen before
  // the like fails.
  let refuse = () => {};
  phone.answer(
    'likeModel',
    () => new Promise((_, reject) => (refuse = () => reject(new Error('no network')))),
  );
  await show();
  await press('点赞');
  screen.getByText('1');
  await step(() => refuse());
  expect(screen.queryByText('1')).toBeNull();
});

test('a track that has not loaded cannot be liked', async () => {
  await show({ trackInfo: undefined });
  await press('点赞');
  expect(screen.queryByText('1')).toBeNull();
});

test('nothing is liked if the viewer has to log in first', async () => {
  // The answer true means that the host has shown the login prompt, so the like must not go on.
  phone.answer('showGuestOrAccountLoginAlert', () => true);
  await show({ trackInfoExtra: { likeCount: 7 } });
  await press('点赞');
  expect(likes()).toEqual([]);
  screen.getByText('7');
});

// The last number is how often the host's input opens. An unknown count differs from a count of 0:
// the button shows no number for either, but only 0 opens the input.
test.each<[string, Partial<MainPlayerInteractProps>, string, number]>([
  ['none yet', { trackInfoExtra: { reviewCount: 0 } }, '留下你的看法', 1],
  ['some', { trackInfoExtra: { reviewCount: 12_345 } }, '12345', 0],
  ['not known', {}, '评论 ', 0],
])(
  'comments, %s: the panel opens, and also the input if there are no comments',
  async (_, props, text, count) => {
    await show(props);
    expect(panel()).toBeNull();
    await press('评论');
    screen.getByText(text);
    // The panel comes first; the input follows only after the delay of 500 ms.
    expect(inputs()).toEqual([]);
    await pass(500);
    expect(inputs()).toHaveLength(count);
    for (const input of inputs()) {
      expect(input).toMatchObject({
        rnAppId: 7,
        eventName: 'ShowInputLayout',
        data: { reviewType: 3, albumId: 'a1', trackId: 't1' },
      });
    }
  },
);

test('the player was opened for a comment: the panel opens by itself', async () => {
  await show({ trackInfoExtra: { reviewCount: 3 } }, { targetCommentId: 'c1' });
  // One millisecond short of the delay, so this and the next step pin its exact length.
  await pass(499);
  expect(panel()).toBeNull();
  await pass(1);
  expect(panel()).not.toBeNull();
});

test.each([
  ['t1', 1],
  ['another', 0],
])(
  'for a comment of t1, %s arriving late, the panel opens %i times, and is reported then',
  async (trackId, times) => {
    const change = await show({ trackInfo: undefined }, { trackId: 't1', targetCommentId: 'c1' });
    // Without a track the delay does not even start, however long the wait. It begins when the
    // track arrives.
    await pass(2000);
    expect(phone.calls('osslog')).toEqual([]);
    await change({ trackInfo: { trackId, albumId: 'a1' } });
    await pass(500);
    expect(panel() === null).toBe(times === 0);
    expect(phone.calls('osslog')).toHaveLength(times);
  },
);

test.each([
  ['评论', '评论 '],
  ['打分', '点评本专辑'],
])(
  'the open panel of "%s" stays until the next album has come; until then it cannot be opened',
  async (button, heading) => {
    const isOpen = () => screen.queryByText(heading) !== null;
    const change = await show({ albumInfoExtra: {}, trackInfoExtra: { reviewCount: 3 } });
    await press(button);
    // Between two albums the host has no records at all. The panel must keep its old content, and
    // closing it must still work.
    await change({
      albumInfo: undefined,
      albumInfoExtra: undefined,
      trackInfo: undefined,
      trackInfoExtra: undefined,
    });
    await pass(1000);
    await fireEvent(screen.getByText(heading), 'requestClose');
    // The old panel is still mounted here, but the press must not open it for an album that is
    // gone.
    await press(button);
    expect(isOpen()).toBe(false);
    // The extra records are not named, so they return to their first values and the buttons have
    // all they need again.
    await change({ albumInfo: { albumId: 'a2' }, trackInfo: { trackId: 't2', albumId: 'a2' } });
    await press(button);
    expect(isOpen()).toBe(true);
  },
);

test('the panel of ratings loads once, and offers the retry, if the page after ratings without a text fails and nothing can be stored', async () => {
  const asked: string[] = [];
  expectError(/keep AlbumReviewList failed/);
  phone.answer('setItem', fail);
  // The first page has a single rating without text, so nothing can be listed and the next page is
  // asked for by rank 90. That one fails after 50 ms. `hasMore` turns false at the ninth request,
  // which bounds the run if loading should repeat.
  phone.serve('/review/list', ({ lastRank }) => {
    asked.push(lastRank);
    const reviews = [{ reviewId: 'r90', albumRatingRank: 90, review: { content: { text: '' } } }];
    return lastRank === '0'
      ? { reviews, synckey: 5, hasMore: asked.length < 9 }
      : new Promise((_, reject) => setTimeout(reject, 50, new Error('no network')));
  });
  await show({ albumInfoExtra: {} });
  await press('打分');
  await pass(1000);
  // Exactly two requests: the first page and the failed one after it, with no repetition during
  // the second that passed.
  expect(asked).toEqual(['0', '90']);
  screen.getByText('加载失败 · 重试');
});

// Covers the limits: 10 ratings are too few and 11 are enough, 75 is good and 74 fair, 60 is fair
// and 59 poor. A score of 0 has a face but no text.
test.each([
  [{ good: 10, score: 20 }, 'good', ''],
  [{ good: 11, score: 75 }, 'good', '75%'],
  [{ good: 5, fair: 5, poor: 1, score: 74 }, 'fair', '74%'],
  [{ good: 11, score: 60 }, 'fair', '60%'],
  [{ poor: 11, score: 59 }, 'poor', '59%'],
  [{ poor: 11, score: 0 }, 'poor', ''],
  [undefined, 'good', ''],
])('a rating of %j looks %s and reads "%s"', (rating, mood, text) => {
  expect(ratingSummary(rating)).toEqual({ mood, text });
});
