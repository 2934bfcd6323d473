/*
 * Checks when a listening milestone is requested, when it flips the player's cover, and what is
 * kept for later visits. `openCard` mounts the hook with a mock as the flip callback and gives
 * names to the entries of the tuple it returns. Its `show` renders again with another play list or
 * play status, as the page would. The storage outlasts an unmount, so a second `openCard` in a
 * test acts as a later visit.
 */
import { PlayListType, PlayStatus } from 'src/Common/Interface/iPlayer';
import { expectError } from 'tests/expectError';
import { act, emit, pass, renderHook } from 'tests/screenTest';
import { MilestoneScene, MilestoneType, useMilestone } from './useMilestone';

const { PlayStatus_Playing: Playing, PlayStatus_Pause: Pause } = PlayStatus;
const half = { type: MilestoneType.Progress, progress: 50, giftId: 'g1' };
const gift = { type: MilestoneType.Reflow, giftId: 'g2' };
/**
 * Storage key of a play list's milestones. Progress milestones are kept there, while the gift test
 * expects nothing under it.
 */
const storeOf = (playListId: string) => `/Local/Player/Milestone/${playListId}`;

beforeAll(() => {
  jest.spyOn(console, 'log').mockReturnValue();
});
beforeEach(() => {
  phone.answer('PlayerCommandToNative', () => undefined);
});

/**
 * Opens paused, so that a request comes from the test itself unless it switches to `Playing`.
 */
async function openCard(playListId = 'a1') {
  const turn = jest.fn();
  const hook = await renderHook(
    ({ list, status }: { list: string; status: PlayStatus }) =>
      useMilestone(list, turn, PlayListType.PlayListType_Album, list, 't1', 7, status),
    { initialProps: { list: playListId, status: Pause } },
  );
  await pass();
  const card = () => hook.result.current;
  return {
    ...hook,
    turn,
    words: () => card()[3].buttonText,
    request: async (scene = MilestoneScene.Play) => {
      await act(() => card()[0](scene));
      await pass();
    },
    tap: () => act(() => card()[1]()),
    share: () => act(() => card()[2]()),
    show: async (list: string, status = Pause) => {
      await hook.rerenderAsync({ list, status });
      await pass();
    },
  };
}

/**
 * The inner `params` are the query of the request, the outer ones the arguments of the bridge
 * call.
 */
const asked = () => phone.calls('getCGI').map(({ params }) => params.params);

test('a milestone flips the cover once, and is stored for the next visit', async () => {
  phone.serve('/album/listendata', () => half);
  const card = await openCard();
  await card.request();
  expect(card.turn.mock.calls).toEqual([[true]]);
  expect(phone.storage.get(storeOf('a1'))).toEqual([half]);

  // Turns the cover back. The server then sends the same milestone again, which must not flip it a
  // second time, yet a tap can still bring it up.
  await card.tap();
  await card.request(MilestoneScene.Next);
  expect(card.turn.mock.calls).toEqual([[true], [false]]);
  expect(card.words()).toBe('邀请好友收听');
  await card.tap();
  expect(card.turn).toHaveBeenLastCalledWith(true);
  await card.unmountAsync();

  // On the new visit the stored milestone counts as seen: the same answer leaves the cover alone,
  // and only the tap turns it.
  const later = await openCard();
  await later.request();
  expect(later.turn).not.toHaveBeenCalled();
  await later.tap();
  expect(later.turn).toHaveBeenLastCalledWith(true);
});

test('an answer for an earlier play list is ignored', async () => {
  let answer: (milestone: object) => void = () => {};
  phone.serve('/album/listendata', () => new Promise((resolve) => (answer = resolve)));
  const card = await openCard('a1');
  await card.request();
  // The play list changes while the request is open, so the answer for a1 must neither flip the
  // cover nor be stored under a2.
  await card.show('a2');
  answer(half);
  await pass();
  expect(card.turn).not.toHaveBeenCalled();
  expect(phone.storage.get(storeOf('a2'))).toBeNull();
});

test('a milestone disappears when the play list changes', async () => {
  phone.serve('/album/listendata', () => half);
  const card = await openCard('a1');
  await card.request();
  await card.show('a2');
  expect(card.turn.mock.calls).toEqual([[true], [false]]);
  // The milestone went with its play list, so this tap has nothing to show and the two calls stay
  // the only ones.
  await card.tap();
  expect(card.turn).toHaveBeenCalledTimes(2);
});

test('requests nothing before the stored milestones have been read, and never overwrites unreadable ones', async () => {
  expectError(/get local milestone error Error: busy/);
  phone.serve('/album/listendata', () => half);
  phone.storage.set(storeOf('a1'), [half]);
  // Reading fails for now. Taking that for an empty store would flip the cover for a milestone
  // already seen, and saving would lose the stored list.
  phone.answer('getItem', () => Promise.reject(new Error('busy')));
  const card = await openCard();
  await card.request(MilestoneScene.Prev);
  await pass(3000);
  expect(asked()).toEqual([]);
  phone.answer('getItem', null);
  await pass(1000);
  // The request made during the failures was kept, and goes out with its scene once a later read
  // succeeds.
  expect(asked()).toEqual([{ scene: 'prev', albumId: 'a1' }]);
  // The server sends the stored milestone again, so the cover stays as it is.
  expect(card.turn).not.toHaveBeenCalled();
});

test('requests a milestone when playback starts soon after the page has opened', async () => {
  const card = await openCard();
  await card.show('a1', Playing);
  await card.show('a2', Playing);
  // Both play lists have had their request by now. The pause and restart that follow come too long
  // after the opening to send another.
  await pass(10_001);
  const before = asked();
  expect(before.map(({ albumId }) => albumId)).toEqual(['a1', 'a2']);
  await card.show('a2', Pause);
  await card.show('a2', Playing);
  expect(asked()).toEqual(before);
});

test('a gift can be shared, and a tip follows when the listener comes back', async () => {
  phone.serve('/album/listendata', () => gift);
  const card = await openCard();
  await card.request();
  expect(card.words()).toBe('分享领取');
  await card.share();
  expect(phone.calls('PlayerCommandToNative')[0].params).toMatchObject({
    command: 'share',
    shareTabIndex: 0,
    giftId: 'g2',
    rnAppId: 7,
  });
  const tips = () => phone.calls('showTips').length;
  // The tip waits 800 ms after the page is exposed, so the helper has to let that time pass.
  const comeBack = async () => {
    await emit({ subevent: 'ExposedPage', rnAppId: 7, isExposed: true });
    await pass(800);
  };
  // Opening the share panel is not enough: the tip needs the `SharePanelClick` event, which has
  // not come yet.
  await comeBack();
  expect(tips()).toBe(0);
  await emit({ subevent: 'SharePanelClick' });
  await comeBack();
  // The second return finds the share already used up, so there is still one tip.
  await comeBack();
  expect(tips()).toBe(1);
  expect(phone.storage.get(storeOf('a1'))).toBeNull();

  // The same gift, now marked as received. Its button has another text, and pressing it only turns
  // the cover back: the single command counted below is the earlier share.
  phone.serve('/album/listendata', () => ({ ...gift, received: 1 }));
  await card.tap();
  await card.request();
  expect(card.words()).toBe('已领取');
  await card.share();
  expect(card.turn).toHaveBeenLastCalledWith(false);
  expect(phone.calls('PlayerCommandToNative')).toHaveLength(1);
});
