/*
 * Runs the real actions and reducers against host calls answered through `phone`. Each test starts
 * with an empty store, and `dispatch` and `getState` belong to the account that was current at
 * that moment.
 */
import { changeAccount } from 'src/Common/hostCall';
import * as List from './actions/chatList';
import * as Session from './actions/chatSession';
import { getChatStore } from './index';

let { dispatch, getState } = getChatStore();
/**
 * The index serves as `_localId`, so repeated reads yield new objects with the same ids, which is
 * what merging matches on.
 */
const conversation = (...texts: string[]) => ({
  user: { vid: 7 },
  unreadCount: texts.length,
  msgs: texts.map((intro, _localId) => ({ _localId, content: { intro } })),
});
const refuse = () => Promise.reject(new Error('no'));

beforeEach(() => {
  // The account has to change first: only then does `getChatStore` build a new store instead of
  // returning the shared one.
  changeAccount();
  ({ dispatch, getState } = getChatStore());
});

test.each([
  ['a stored conversation', [conversation('a')], 'idle'],
  ['no stored conversation', [], 'fail'],
])('without a network, a list with %s ends as %s', async (_, chatLists, status) => {
  phone.answer('getChatSessionList', ({ sync }) => (sync ? refuse() : { chatLists }));
  await dispatch(List.reloadAndFetch());
  expect(getState().chatList.mainLoadingStatus).toBe(status);
});

test('without a network a session is idle with stored messages, and fails without any', async () => {
  // Conversation 8 is called without texts, so its stored read succeeds but holds no messages.
  // Conversation 9 fails even the stored read. Both end as `fail`.
  const stored: Record<number, () => unknown> = { 7: () => conversation('a'), 8: conversation, 9: refuse };
  phone.answer('getChatSession', ({ vid, sync }) => (sync ? refuse() : stored[vid]()));
  await Promise.all([7, 8, 9].map((vid) => dispatch(Session.reloadAndFetch(vid))));
  expect(getState().chatSessionMap).toMatchObject({
    7: { mainLoadingStatus: 'idle' },
    8: { mainLoadingStatus: 'fail' },
    9: { mainLoadingStatus: 'fail' },
  });
});

test('a read keeps the records that have not changed', async () => {
  const read = async (...texts: string[]) => {
    phone.answer('getChatSession', () => conversation(...texts));
    await dispatch(Session.reloadData(7));
    return getState().chatSessionMap[7]?.data;
  };
  const first = await read('a', 'b');
  // `toBe` compares identity: equal content has to give back the very same object, not just an
  // equal one.
  expect(await read('a', 'b')).toBe(first);
  const changed = await read('a', 'c');
  // Message 0 is unchanged and keeps its object, while message 1 has the same id but a new text.
  expect(changed?.msgs.map((message, i) => message === first?.msgs[i])).toEqual([true, false]);
  expect(changed?.user).toBe(first?.user);
});

test('marking as read and deleting change both parts of the store even if the host fails', async () => {
  // Filled directly, without a read, so that both parts hold conversation 7.
  dispatch({ type: 'SET_CHATLIST_DATA', data: { chatLists: [conversation('a')] } });
  dispatch({ type: 'SET_CHATSESSION_DATA', sessionVid: 7, data: conversation('a') });
  phone.answer('markChatListRead', refuse);
  phone.answer('deleteChatList', refuse);
  await dispatch(Session.markChatSessionRead(7));
  const read = { unreadCount: 0, msgs: [{ isRead: true }] };
  expect(getState()).toMatchObject({ chatList: { data: [read] }, chatSessionMap: { 7: { data: read } } });
  await dispatch(List.deleteChatSession(7));
  expect([getState().chatList.data, getState().chatSessionMap]).toEqual([[], {}]);
});

test('the next account has a store of its own, and nothing of it is marked as read by a screen of the previous one', async () => {
  // Both loads are still waiting for their first read when the account changes. `dispatch` remains
  // that of the previous store, so their results cannot reach the new one.
  const reads = [dispatch(List.reloadAndFetch()), dispatch(Session.reloadAndFetch(7))];
  changeAccount();
  await Promise.all([...reads, dispatch(Session.markChatSessionRead(7))]);
  expect(getChatStore().getState()).toEqual({ chatList: { mainLoadingStatus: 'idle' }, chatSessionMap: {} });
  expect(phone.calls('markChatListRead')).toEqual([]);
});
