/*
 * Checks the domain functions of the listen list: merging and filtering pages, keeping fields,
 * choosing the target of a push, the progress text, and the paging and limit rules of the picks.
 * The cases call the functions directly with small hand-made items, without rendering or a host.
 * Only the progress test replaces the clock, and it is put back after each test.
 */
import type { FlowItem } from '../api';
import { appendPage, shownFlow, targetSubscribeMeta, withFlowFields } from './domainHelper';
import { isLimitReached, nextPage } from './picks';
import { progressLine } from './progressLine';

/**
 * Fills both records, because a card with only `albumInfo` counts as incomplete and is filtered
 * out.
 */
const item = (albumId: string): FlowItem => ({ albumInfo: { albumId }, albumInfoExtra: { albumId } });
const items = (count: number) => Array.from({ length: count }, (_, index) => item(`a${index}`));

afterEach(() => jest.useRealTimers());

// A position in the next page is shifted by the 16 cards before it: 16 + 3 = 19. A position
// already known wins, so 5 stays 5, and 0 stands for none in both inputs.
test.each([
  [0, 3, 19],
  [5, 2, 5],
  [0, 0, 0],
])(
  'older updates begin at %i in the list and at %i in the next page: together at %i',
  (previous, next, merged) => {
    const first = { sessionId: 's', earlierUpdateIdx: previous, updateAlbumList: items(16), hasMore: true };
    const page = {
      sessionId: 'other',
      earlierUpdateIdx: next,
      earlierUpdateText: '更早',
      updateAlbumList: items(4),
    };
    expect(appendPage(first, page)).toMatchObject({
      sessionId: 's',
      hasMore: undefined,
      earlierUpdateIdx: merged,
      earlierUpdateText: '更早',
      updateAlbumList: { length: 20 },
    });
  },
);

test('the heading stays above the same card when disliked and incomplete cards are removed', () => {
  // The heading belongs to `d` at index 3. Of the cards before it, `a` is disliked and `b` is
  // incomplete, so it moves to 3 - 2 = 1. Removing `e` behind it changes nothing.
  const updateAlbumList = [item('a'), { albumInfo: { albumId: 'b' } }, item('c'), item('d'), item('e')];
  const shown = shownFlow({ updateAlbumList, earlierUpdateIdx: 3 }, ['a', 'e']);
  expect(shown).toEqual({ updateAlbumList: [item('c'), item('d')], earlierUpdateIdx: 1 });
});

test("the fields of this screen's request are not overwritten by other answers", () => {
  // The duration and scheme come from the previous item, and `trackProgress` is dropped because
  // that item has none. `isSubscribed` is taken from the new answer.
  const selected = {
    albumInfoExtra: { isSubscribed: 1, trackDuration: 90, scheme: 'album', trackProgress: 7 },
  };
  const previous = { albumInfoExtra: { trackDuration: 90_000, scheme: 'player' } };
  expect(withFlowFields(selected, previous).albumInfoExtra).toEqual({
    isSubscribed: 1,
    ...previous.albumInfoExtra,
  });
});

const push = (link: string) => `t:1,s:${encodeURIComponent(link)}`;
const marks = 'utm_source=push&utm_campaign=subscribe_album';

// Only a link with both marks moves the target from A1 to the other album, and only if there is
// one. The fourth content has a broken percent escape and must fall back to the first album
// instead of throwing.
test.each([
  [['A1', 'B2'], push(`orvia://x?id=A1&${marks}`), 'B2'],
  [['A1'], push(`orvia://x?id=A1&${marks}`), 'A1'],
  [['A1', 'B2'], push('orvia://x?id=A1&utm_source=push'), 'A1'],
  [['A1', 'B2'], `s:%E0%A4%A&id=A1&${marks}`, 'A1'],
  [[], undefined, undefined],
])('with updates of %j and the push %s, the target is %s', (albumIds, content, target) => {
  expect(targetSubscribeMeta({ albumInfoList: albumIds.map(item) }, content)?.albumInfo?.albumId).toBe(
    target,
  );
});

/**
 * Months count from 0 in `Date`, so 5 is June. The time is local, which keeps the expected 08:05
 * independent of the time zone.
 */
const seconds = (...date: [number, number, number, number?, number?]) => new Date(...date).getTime() / 1000;

// The track lasts 5,400,000 ms, or 1:30:00, so 40 percent is 36:00 and 70 percent is 1:03:00. In
// the fourth case the history's 70 wins over the item's 85. The second and third differ only in
// whether the track is playing.
test.each([
  [{ trackProgress: 85, listenType: 0 }, undefined, true, '已播完'],
  [{ trackProgress: 40, listenType: 2 }, undefined, false, '已播完'],
  [{ trackProgress: 40, listenType: 2 }, undefined, true, '收听到 36:00 / 1:30:00 '],
  [{ trackProgress: 85, listenType: 2 }, { progress: 70 }, false, '收听到 1:03:00 / 1:30:00 '],
  [{ trackProgress: 0.01 }, undefined, false, '更新于 今天 08:05'],
])('the progress line for %j, history %j, playing %s', (extra, history, isPlaying, line) => {
  jest.useFakeTimers({ now: seconds(2025, 5, 20, 12) * 1000 });
  const card = {
    albumInfo: { srcMtime: seconds(2025, 5, 20, 8, 5) },
    albumInfoExtra: { ...extra, trackDuration: 5_400_000 },
  };
  expect(progressLine(card, history, isPlaying).join('')).toBe(line);
});

test('only full pages of recommended albums are shown', () => {
  // Nine picks make three pages, so page 2 leads back to 0. Eight make only two full ones, so page
  // 1 already does.
  expect([nextPage(0, 9), nextPage(1, 9), nextPage(2, 9), nextPage(1, 8)]).toEqual([1, 2, 0, 0]);
});

test('the limit of free albums has two error codes', () => {
  // -2003 counts only as a number, while -2655 is also found as a string and inside the info text.
  // A missing error is no limit.
  const errors = [{ code: -2003 }, { code: '-2655' }, { info: 'x -2655' }, { code: '-2003' }, undefined];
  expect(errors.map(isLimitReached)).toEqual([true, true, true, false, false]);
});
