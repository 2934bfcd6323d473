// Messages and notifications between the sample accounts.

import { steppedClock } from './clock';
import { Host } from './host';
import { headless } from './surface';

// biome-ignore lint/suspicious/noExplicitAny: answers are read here as a screen reads them
type Answer = any;

/**
 * Gives each test its own host, whose text prompt answers by itself, so a message can be written
 * without a person.
 */
function start() {
  const clock = steppedClock();
  const host = new Host({ surface: { ...headless(), promptText: async () => '在吗' }, clock });
  const states: number[] = [];
  host.channel.listen((_, event: Answer) => event.subevent === 'SendStateChange' && states.push(event.state));
  const call = (method: string, params: object = {}): Promise<Answer> => host.dispatcher.call(method, params);
  const chats = async (): Promise<Answer[]> =>
    (await call('getChatSessionList', { sync: true, count: 1 })).chatLists;
  return {
    host,
    states,
    call,
    chats,
    chatWith: async (vid: number) => (await chats()).find(({ user }) => user.vid === vid),
    get: (path: string, params: object = {}) => call('getCGI', { path, params }),
    // The call of onJSEvent returns before its handler has finished, so idle is awaited too.
    // Otherwise the checks after a write could run before the message has been sent or has failed.
    async write(toChatSessionVid: number) {
      await call('onJSEvent', { eventName: 'ShowInputLayout', data: { toChatSessionVid } });
      await host.idle();
    },
  };
}

test('a failed message is kept during a sync, and can be sent again', async () => {
  // The write without a network ends in a warning on the console. Only one is silenced, so a
  // further warning would still be printed.
  jest.spyOn(console, 'warn').mockReturnValueOnce();
  const { host, states, call, chatWith, write } = start();
  host.changeDevice({ network: 'none' });
  await write(1041);
  host.changeDevice({ network: 'good' });
  const [failed] = (await call('getChatSession', { vid: 1041, sync: true, count: 9, offset: 0 })).msgs;
  expect(failed).toMatchObject({ state: 3, content: { intro: '在吗' } });
  await call('resendChatMsg', { localId: failed._localId });
  await host.idle();
  // Two attempts with three events each: -1, 2, 3 while the network is off, then -1, 2, 0 for the
  // repeat. The last number of each is the state that the message keeps, as the checks above and
  // below show.
  expect(states).toEqual([-1, 2, 3, -1, 2, 0]);
  // An array given to toMatchObject must also match in length, so the repeat has to reuse the
  // message and may not add a second one.
  expect((await chatWith(1041)).msgs).toMatchObject([{ _localId: failed._localId, state: 0 }]);
});

test('a deleted conversation is hidden for that user only, until a new message arrives', async () => {
  const { host, call, chats, chatWith, write } = start();
  await chats();
  await call('deleteChatList', { vid: 1002 });
  await call('markChatListRead', { vid: 1002 });
  expect(await chatWith(1002)).toBeUndefined();
  host.changeDevice({ account: 'guest' });
  expect(await chats()).toEqual([]);
  host.changeDevice({ account: 'podcaster' });
  // The podcaster is 1002, the other side of the conversation, and still has it although 1001
  // deleted it.
  expect(await chats()).toMatchObject([{ user: { vid: 1001 }, unreadCount: 0 }]);
  await write(1001);
  host.changeDevice({ account: 'listener' });
  const { msgs, unreadCount } = await call('getChatSession', { vid: 1002, sync: true, count: 9, offset: 0 });
  // What was written before the deletion stays hidden, so the conversation comes back with just
  // the new message, unread.
  expect([msgs.length, unreadCount]).toEqual([1, 1]);
});

test('actions of one account notify the other, and a synckey returns only new notifications', async () => {
  const { host, call, get } = start();
  const reviewId = host.server.world.addReview(1001, {
    reviewType: 7,
    albumId: 'a169',
    text: '好听',
    rating: 100,
  });
  const { synckey, notifyMsgs } = await get('/notifications/list');
  expect(new Set(notifyMsgs.map(({ type }: Answer) => type)).size).toBe(7);

  // Four actions follow, but 1001 gets two notifications, for the like and the comment of 1002.
  // Its own like and reply are not reported to itself.
  host.server.world.like(1002, reviewId, true);
  host.server.world.like(1001, reviewId, true);
  const commentId = host.server.world.addComment(1002, { reviewId, text: '谢谢' });
  host.server.world.addComment(1001, { reviewId, text: '不客气', toCommentId: commentId });
  await call('postCGI', { path: '/notifications/delete', params: { notifIds: '3' } });
  const titles = (answer: Answer) => answer.notifyMsgs.map(({ content }: Answer) => content.title);
  const news = await get('/notifications/list', { synckey });
  expect([titles(news), news.delNotifyIds, news.markDelNotifyIds]).toEqual([
    ['评论：谢谢', '赞了你的想法'],
    [3],
    [],
  ]);

  // Removing the comment withdraws its notification, which is the first entry of the previous
  // answer because the newest comes first.
  host.server.world.remove(commentId);
  expect(await get('/notifications/list', { synckey: news.synckey })).toMatchObject({
    notifyMsgs: [],
    markDelNotifyIds: [{ id: news.notifyMsgs[0].notifId }],
  });
  host.changeDevice({ account: 'podcaster' });
  expect(titles(await get('/notifications/list')).slice(0, 2)).toEqual(['回复：不客气', '评论：好听']);
});

test('after an unfollow the next page of a list of people has no gap', async () => {
  const { call, get } = start();
  const vids = async (params: object) =>
    (await get('/user/friend', { type: 'following', ...params })).friendList.map(
      ({ user }: Answer) => user.vid,
    );
  const all = await vids({});
  const { maxIdx } = await get('/user/friend', { type: 'following', count: 5 });
  // Here operType 2 unfollows. If the list is p0 to p6, the first page held p0 to p4. With p0
  // gone, a cursor that merely skipped five rows would start at p6 and lose p5.
  await call('followFriends', { userVids: [all[0]], operType: 2 });
  expect(await vids({ maxIdx })).toEqual(all.slice(5));
});
