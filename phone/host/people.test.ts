// What users write, like and follow appears in the stored entities and in the server's next response.

import {
  albumInfoExtraSchema,
  albumSchema,
  reviewSchema,
  trackListSchema,
  userSchema,
} from 'src/Core/dataSchema';
import { steppedClock } from './clock';
import { phoneOf } from './control';
import type { Entity } from './entityStore';
import { Host } from './host';
import { COMMENT_PANEL, OFFER_PANEL } from './lyrics';
import { type HostSurface, headless } from './surface';

/**
 * The review, comment and like tests share this album. Each `start` builds its own host, so what
 * one test changes here does not reach the next.
 */
const ALBUM = 'a1';

/**
 * Builds a host on a surface whose answers are scripted. The surface's functions and the returned
 * `will...` setters close over the same variables, so a setter takes effect at the next prompt or
 * question. The first reviews are already in the store when a test begins, and `events` is empty.
 */
async function start() {
  // What the user types at the next input. `undefined` stands for cancelling, which differs from
  // '' (sending an empty text).
  let written: string | undefined = '听了三遍';
  let chosen = '';
  const offered: (string | undefined)[] = [];
  const tips: (string | undefined)[] = [];
  // Holds the resolvers of renders that are still awaited. Until `finishRender` runs them, the
  // host's code after `afterRender` stays suspended, and a test can inspect the state in between.
  const renders: (() => void)[] = [];
  const surface: HostSurface = {
    ...headless(),
    // Records the text that the host prefilled, then answers at once. On a cancel, it first hands
    // over a half-written draft, so that a later input can be checked for it.
    async promptText({ text, saveDraft }) {
      offered.push(text);
      if (written === undefined) {
        saveDraft?.('写到一半');
      }
      return written;
    },
    ask: async () => chosen,
    afterRender: () => new Promise((resolve) => renders.push(resolve)),
    showTip: ({ message }) => void tips.push(message),
  };
  const clock = steppedClock();
  const host = new Host({ surface, clock });
  const events: Record<string, unknown>[] = [];
  host.channel.listen((_, event) => events.push(event as Record<string, unknown>));
  const call = (method: string, params: object = {}) => host.dispatcher.call(method, params);
  // Lets pending promise chains run for 30 microtask turns, then delivers the queued events. It
  // does not move the clock, so an answer that waits for a slow network stays pending until
  // `clock.advance`. A chain that needs more than 30 turns would need a higher limit.
  const settle = async () => {
    for (let turn = 0; turn < 30; turn++) {
      await null;
    }
    host.channel.flush();
  };
  // Asks through `getCGI` rather than reading the store, so tests can compare the server's view
  // with `phone.entities`.
  const reviews = async () => {
    const params = { albumId: ALBUM, type: 6, count: 50 };
    return ((await call('getCGI', { path: '/review/list', params })) as { reviews: Entity[] }).reviews;
  };
  const phone = phoneOf(host);
  phone.entities.put('review', await reviews());
  host.channel.flush();
  // Empties the array in place because the listener above and the returned object hold this same
  // array. It has to follow the flush, or events from filling the store would turn up in the
  // tests.
  events.length = 0;
  return {
    host,
    phone,
    clock,
    call,
    events,
    /** Text that the input contained when it opened. */
    offered,
    tips,
    finishRender() {
      // `splice(0)` takes the resolvers out before they are called, so a second call releases only
      // renders that were requested since.
      for (const resolve of renders.splice(0)) {
        resolve();
      }
    },
    settle,
    reviews,
    // `notify` gives back no promise to wait for, so the helper settles afterwards. Work that
    // depends on the clock can still be open when it returns.
    sendScreenEvent: async (eventName: string, data: object) => {
      host.dispatcher.notify('onJSEvent', { eventName, data });
      await settle();
    },
    // The states of everything written so far, in order. The tests expect -1, 2, 0 for a text that
    // arrives and -1, 2, 3 for one that fails; 2 is the state while the request is still under
    // way.
    states: () => events.filter(({ subevent }) => subevent === 'SendStateChange').map(({ state }) => state),
    // Called without a text, it makes the next input end as cancelled.
    willWrite: (text?: string) => {
      written = text;
    },
    willChoose: (id: string) => {
      chosen = id;
    },
  };
}

beforeEach(() => {
  // Warnings print nothing in these tests. When one of them fails for no visible reason, take this
  // line out first to see what the host reported.
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

test('a comment shows at once, is sent, and stands under its review from then on', async () => {
  const { phone, sendScreenEvent, states, events, reviews } = await start();
  // The server's list supplies only the id. The entity has to come from the store, because the
  // event below names the review by its `_localId`.
  const review = phone.entities.get('review', String((await reviews())[0].reviewId)) as Entity;
  const before = (review.reviewComment as Entity).commentsCount as number;
  await sendScreenEvent('ShowInputLayout', { toReviewId: review._localId, albumId: ALBUM });
  expect(states()).toEqual([-1, 2, 0]);
  const { _localId } = events.find(({ type, state }) => type === 'comment' && state === 0) as Entity;
  // The entry is looked up by its local id but must also carry a `commentId`, which shows that the
  // server's answer was merged into the entry shown first instead of being stored as a second one.
  expect(phone.entities.get('comment', String(_localId))).toMatchObject({
    localReviewId: review._localId,
    commentId: expect.any(String),
    content: { text: '听了三遍' },
    author: { vid: 1001 },
  });
  // One more than before, in the store and on the server alike. With 3 comments at the start, both
  // must say 4; a store that counted once when showing and again on the answer would say 5.
  const counted = { reviewComment: { commentsCount: before + 1 } };
  expect(phone.entities.get('review', String(review.reviewId))).toMatchObject(counted);
  expect((await reviews()).find(({ reviewId }) => reviewId === review.reviewId)).toMatchObject(counted);
});

test.each([
  ['a comment', 'ShowInputLayout', { reviewType: 3, albumId: ALBUM, trackId: 't1008' }, ''],
  // The input for a new rating contains the text of the earlier one, which it replaces.
  [
    'a rating',
    'navigateToURL',
    { url: `orvia://editRatingReview?albumId=${ALBUM}&ratingLevel=1` },
    '听了三遍',
  ],
])('%s that cannot be sent leaves the list, and its text is offered again', async (_, method, data, last) => {
  const { phone, call, sendScreenEvent, settle, states, events, offered } = await start();
  // A link returns a promise, so it is awaited before settling. The screen event goes through the
  // helper, which settles by itself.
  const write = () =>
    method === 'navigateToURL' ? call(method, data).then(settle) : sendScreenEvent(method, data);
  phone.device({ network: 'none' });
  await write();
  expect(states()).toEqual([-1, 2, 3]);
  // State 3 ends the failed attempt. Its event is the only place where the test can learn the
  // local id, since the entry itself must be gone from the store.
  const { _localId } = events.find(({ state }) => state === 3) as Entity;
  expect(phone.entities.get('review', String(_localId))).toBeNull();
  phone.device({ network: 'good' });
  await write();
  await write();
  // The first input is empty and its text fails to send. The second offers that text and succeeds,
  // which uses up the kept copy. The third therefore shows what is normal for its kind: nothing
  // for a comment, the existing text for a rating.
  expect(offered).toEqual(['', '听了三遍', last]);
});

// An empty text that failed to send must still win over the text of the stored rating. A check
// such as `draft || earlier` would treat '' as missing and bring back the deleted words at the
// third input.
test('a rating whose text has been deleted stays without one when it could not be sent', async () => {
  const { phone, call, settle, willWrite, offered } = await start();
  const rate = () =>
    call('navigateToURL', { url: `orvia://editRatingReview?albumId=${ALBUM}&ratingLevel=1` }).then(settle);
  await rate();
  willWrite('');
  phone.device({ network: 'none' });
  await rate();
  phone.device({ network: 'good' });
  await rate();
  expect(offered).toEqual(['', '听了三遍', '']);
});

test('cancelling the input sends nothing, and the text is offered again', async () => {
  const { sendScreenEvent, states, willWrite, offered } = await start();
  willWrite(undefined);
  await sendScreenEvent('ShowInputLayout', { reviewType: 3, albumId: ALBUM, trackId: 't1008' });
  await sendScreenEvent('ShowInputLayout', { reviewType: 3, albumId: ALBUM, trackId: 't1009' });
  await sendScreenEvent('ShowInputLayout', { reviewType: 3, albumId: ALBUM, trackId: 't1008' });
  expect(states()).toEqual([]);
  // Drafts belong to their target. The input for t1009 opens empty although a draft for t1008
  // exists, and that draft is still there when t1008 is opened again.
  expect(offered).toEqual(['', '', '写到一半']);
});

test('a text that another account’s login stops changes nothing in the store of that account', async () => {
  const { phone, sendScreenEvent, events, settle, clock, tips, offered } = await start();
  // On the slow network the request stays open until the clock moves, which leaves time to change
  // the account while it is under way.
  phone.device({ network: 'slow' });
  const target = { reviewType: 3, albumId: ALBUM, trackId: 't1008' };
  await sendScreenEvent('ShowInputLayout', target);
  const { _localId } = events.find(({ state }) => state === 2) as Entity;
  phone.device({ account: 'podcaster' });
  // Gives the new account's store an entry with the same `_localId` as the text in flight. If the
  // stopped request cleaned up in whichever store is current, it would remove or change this
  // entry.
  phone.entities.put('review', [{ _localId, reviewId: 'r9' }]);
  clock.advance(1000);
  await settle();
  expect(phone.entities.get('review', 'r9')).toMatchObject({ _localId });
  expect(tips).toEqual([]);
  phone.device({ account: 'listener' });
  await sendScreenEvent('ShowInputLayout', target);
  // The unsent text was kept for the listener and comes back with that account, although the login
  // in between showed no message.
  expect(offered).toEqual(['', '听了三遍']);
});

test('a like that cannot be sent shows first, and is then undone with a message', async () => {
  const { phone, call, settle, finishRender, tips } = await start();
  const { trackInfoExtra } = (await call('getCGI', {
    path: '/track/info',
    params: { trackId: 't1008' },
  })) as { trackInfoExtra: Entity };
  phone.entities.put('trackInfoExtra', [trackInfoExtra]);
  const shown = () => phone.entities.get('trackInfoExtra', 't1008');
  phone.device({ network: 'none' });
  // The rejection becomes a string at once. Without the `catch`, it could count as unhandled
  // before the test awaits it, and the message could not be searched below.
  const liked = call('likeModel', { type: 'trackInfo', id: 't1008', isLike: true }).catch(String);
  await settle();
  // The render has not finished yet, so this is the state that the viewer sees first: liked, with
  // the count one higher. Only after `finishRender` may it be undone.
  expect(shown()).toMatchObject({ isLike: true, likeCount: Number(trackInfoExtra.likeCount) + 1 });
  finishRender();
  expect(await liked).toContain('no network');
  expect(shown()).toMatchObject(trackInfoExtra);
  expect(tips).toEqual(['点赞失败，请稍后再试']);
});

test('a like that is taken back at once needs no message if neither could be sent', async () => {
  const { phone, call, settle, finishRender, tips } = await start();
  phone.device({ network: 'none' });
  // Both calls start in the same turn, before either can fail. The end state equals the state
  // before the first tap, so there is nothing to tell the viewer.
  const taps = [true, false].map((isLike) => call('likeModel', { type: 'trackInfo', id: 't1008', isLike }));
  await settle();
  finishRender();
  // `allSettled` because the calls may reject without a network, and this test is about the
  // messages only.
  await Promise.allSettled(taps);
  expect(tips).toEqual([]);
});

// The like leaves on a slow network and its withdrawal on a good one, so the later request could
// overtake the earlier. The server must still end with the withdrawal.
test('a like that is taken back before it has arrived does not stay', async () => {
  const { phone, call, clock, host } = await start();
  phone.device({ network: 'slow' });
  const like = (isLike: boolean) => call('likeModel', { type: 'trackInfo', id: 't1008', isLike });
  const both = [like(true)];
  phone.device({ network: 'good' });
  both.push(like(false));
  clock.advance(5000);
  await Promise.all(both);
  expect(host.server.world.entity('trackInfoExtra', 't1008', 1001)).toMatchObject({ isLike: false });
});

test('an answer that is on its way back undoes nothing that the viewer has done meanwhile', async () => {
  const { phone, call, clock, settle, reviews } = await start();
  const [liked, deleted] = await reviews();
  // With a `standard`, the answer is also sorted into the store by those schemas. That is how an
  // outdated answer could overwrite newer entries there.
  const ask = (path: string, queries: object, standard: object) =>
    call('httpGet', { path, queries, standard });
  phone.device({ network: 'slow' });
  const answers = [
    ask('/album/info', { albumId: ALBUM }, { albumInfoExtra: albumInfoExtraSchema }),
    ask('/review/list', { albumId: ALBUM, type: 6, count: 50 }, { reviews: [reviewSchema] }),
    ask('/profile/user', { userVid: 1015 }, { userInfo: userSchema }),
  ];
  // The same question without a `standard` comes back as the server gave it. It serves as the
  // baseline for the values before the viewer's actions.
  const unaware = call('getCGI', { path: '/album/info', params: { albumId: ALBUM } });
  // The first second brings the requests to the server, the second one below brings the answers
  // back. The four actions in between happen after the server has answered but before the phone
  // knows it.
  clock.advance(1000);
  await settle();
  phone.device({ network: 'good' });
  await call('subscribeAlbum', { albumId: ALBUM, subscribe: 1 });
  await call('likeModel', { type: 'review', id: liked.reviewId, isLike: true });
  await call('deleteModel', { type: 'review', id: deleted.reviewId });
  await call('followFriends', { userVids: [1015], operType: 1 });
  clock.advance(1000);

  const [album, list, user] = (await Promise.all(answers)) as [Entity, { reviews: Entity[] }, Entity];
  const { albumInfoExtra } = (await unaware) as { albumInfoExtra: Entity };
  // Proves that the timing worked: the answer really dates from before the subscription. Otherwise
  // the checks below would pass without testing anything.
  expect(Boolean(albumInfoExtra.isSubscribed)).toBe(false);
  const subscribed = { isSubscribed: 1, subscribeCnt: Number(albumInfoExtra.subscribeCnt) + 1 };
  // The correction applies to the answer that the caller receives as well as to the store. The
  // count is the old one plus one, so the subscription is not added twice.
  expect(album).toMatchObject({ albumInfoExtra: subscribed });
  expect(phone.entities.get('albumInfoExtra', ALBUM)).toMatchObject(subscribed);
  const likesCount = Number((liked.reviewLike as Entity).likesCount) + 1;
  expect(list.reviews[0]).toMatchObject({
    reviewId: liked.reviewId,
    reviewLike: { isLike: true, likesCount },
  });
  // The outdated list still contained the deleted review. It must be taken out of the answer and
  // must not return to the store.
  expect(list.reviews.map(({ reviewId }) => reviewId)).not.toContain(deleted.reviewId);
  expect(phone.entities.get('review', String(deleted.reviewId))).toBeNull();
  expect(user).toMatchObject({ userInfo: { isFollow: 1 } });
});

test('a like that is taken back on a slow network stays so, whatever a refresh brings meanwhile', async () => {
  const { phone, call, clock, settle, reviews } = await start();
  const [{ reviewId }] = await reviews();
  phone.device({ network: 'slow' });
  const like = (isLike: boolean) => call('likeModel', { type: 'review', id: reviewId, isLike });
  const queries = { albumId: ALBUM, type: 6, count: 50 };
  const likes = [like(true), like(false)];
  clock.advance(250);
  await settle();
  // Starts 250 ms after the two taps, so its answer can carry a like that the viewer has already
  // taken back.
  const refresh = call('httpGet', { path: '/review/list', queries, standard: { reviews: [reviewSchema] } });
  // Moves 2.5 seconds in ten steps. Settling after each one lets code that wakes up send its next
  // request before the clock goes on; a single large step would leave such a follow-up waiting.
  for (let step = 0; step < 10; step++) {
    clock.advance(250);
    await settle();
  }
  await Promise.all([...likes, refresh]);
  expect(phone.entities.get('review', String(reviewId))).toMatchObject({ reviewLike: { isLike: false } });
});

test('without a network, nothing is deleted and nobody invited, and the host says so', async () => {
  const { phone, call, sendScreenEvent, host, tips } = await start();
  phone.device({ network: 'none' });
  // Deleting has a caller to reject to. The invitations below arrive as events without a result,
  // so the message is their only sign of failure.
  await expect(call('deleteModel', { type: 'review', id: 'r1-1' })).rejects.toThrow('no network');
  expect(phone.entities.get('review', 'r1-1')).toBeTruthy();
  await sendScreenEvent('RecordInviteSpeakerFriends', { vids: [1015] });
  await sendScreenEvent('RecordInviteWatchingFromList', { vid: 1015 });
  expect(host.server.world.recordingRoom(1001)).toEqual({ speakers: [], listeners: [] });
  expect(tips).toEqual(['删除失败，请稍后再试', '邀请失败，请稍后再试', '邀请失败，请稍后再试']);
});

test('a new rating replaces the earlier one, and deleting it leaves none', async () => {
  const { phone, call, settle, reviews } = await start();
  const own = async () =>
    (await reviews()).filter(({ review }) => (review as { author: Entity }).author.vid === 1001);
  const myRating = async () =>
    (
      (await call('getCGI', { path: '/album/info', params: { albumId: ALBUM } })) as {
        albumInfoExtra: { albumRatingDetail: Entity };
      }
    ).albumInfoExtra.albumRatingDetail.myRating;
  const rate = async (ratingLevel: number) => {
    await call('navigateToURL', {
      url: `orvia://editRatingReview?albumId=${ALBUM}&ratingLevel=${ratingLevel}`,
    });
    await settle();
  };
  await rate(1);
  const [first] = await own();
  await rate(3);
  // Level 3 is stored as a rating of 20, while level 2 gives 60 in the next test: a higher level
  // means a lower score. The array must match in length too, so the first rating may not remain
  // beside the new one.
  expect(await own()).toMatchObject([{ review: { content: { rating: 20 } } }]);
  expect(phone.entities.get('review', String(first.reviewId))).toBeNull();
  const [{ reviewId }] = await own();
  await call('deleteModel', { type: 'review', id: reviewId });
  // After the deletion, the server reports 0 for an album without a rating of one's own.
  expect([await own(), await myRating()]).toEqual([[], 0]);
});

test('a rating of one’s own can be deleted again, everywhere', async () => {
  const { phone, call, settle, reviews, events } = await start();
  const count = (await reviews()).length;
  // This entry starts without a rating, so the 60 and the 0 checked below can only come from the
  // rating and its deletion.
  phone.entities.put('albumInfoExtra', [{ albumId: ALBUM }]);
  await call('navigateToURL', { url: `orvia://editRatingReview?albumId=${ALBUM}&ratingLevel=2` });
  await settle();
  expect(phone.entities.get('albumInfoExtra', ALBUM)).toMatchObject({ albumRatingDetail: { myRating: 60 } });
  const own = (await reviews()).find(({ review }) => (review as { author: Entity }).author.vid === 1001);
  expect(own).toMatchObject({ review: { content: { text: '听了三遍', rating: 60 } } });
  const { _localId } = phone.entities.get('review', String(own?.reviewId)) as Entity;
  events.length = 0;
  // Deletes by the local id, while the test above uses the server's id. Both have to lead to the
  // same review.
  await call('deleteModel', { type: 'review', id: _localId });
  await settle();
  expect(events).toContainEqual(
    expect.objectContaining({ type: 'review', action: 'delete', localId: [_localId] }),
  );
  expect(phone.entities.get('review', String(_localId))).toBeNull();
  expect(phone.entities.get('albumInfoExtra', ALBUM)).toMatchObject({ albumRatingDetail: { myRating: 0 } });
  expect(await reviews()).toHaveLength(count);
});

test('a subscription shows on the album and in the list, also when the player’s command made it', async () => {
  const { phone, call, settle, events } = await start();
  const extra = async () =>
    (
      (await call('getCGI', { path: '/album/info', params: { albumId: ALBUM } })) as {
        albumInfoExtra: Entity;
      }
    ).albumInfoExtra;
  const before = await extra();
  expect(Boolean(before.isSubscribed)).toBe(false);
  phone.entities.put('albumInfoExtra', [before]);
  await call('subscribeAlbum', { albumId: ALBUM, subscribe: 1 });
  await settle();
  expect(events.map(({ subevent }) => subevent)).toEqual(expect.arrayContaining(['UpdateAlbumSubscribe']));
  // The stored entry must agree with every field of the server's answer, including the count and
  // not just the flag.
  expect(await call('getModels', { name: 'albumInfoExtra', ids: [ALBUM] })).toMatchObject([await extra()]);
  const { albums } = (await call('allSubscribedAlbums')) as { albums: { albumInfo: Entity }[] };
  expect(albums.map(({ albumInfo }) => albumInfo.albumId)).toContain(ALBUM);
  await call('PlayerCommandToNative', { command: 'subscribe', playListId: ALBUM, toSubscribe: 0 });
  expect(Boolean((await extra()).isSubscribed)).toBe(false);
});

test('a guest is asked to log in, and then becomes the listener', async () => {
  const { phone, call, settle, willChoose } = await start();
  // A listener is already logged in, so the answer is false and no choice is needed. The same call
  // returns true only once the guest has chosen to log in.
  expect(await call('showGuestOrAccountLoginAlert')).toBe(false);
  phone.device({ account: 'guest' });
  expect(await call('getAppInfo')).toMatchObject({ isGuest: true, user: { name: '游客' } });
  willChoose('login');
  expect(await call('showGuestOrAccountLoginAlert')).toBe(true);
  await settle();
  expect(await call('getAppInfo')).toMatchObject({ isGuest: false, vid: 1001 });
});

test('what a guest listens to plays on once they have logged in, and stays on the player’s page', async () => {
  const { host, phone, clock, settle } = await start();
  phone.device({ account: 'guest' });
  const item = { playListType: 'album', playListId: ALBUM, albumId: ALBUM, trackId: 't1008' };
  // The link names t1001 but t1008 is what plays. The page reports the change with the event
  // below, and the login must reopen it with the reported track, not with the one from the link.
  const link = { albumId: ALBUM, trackId: 't1001', autoPlay: 1 };
  const rnAppId = await host.pages.open('RNTrackPlayer', link);
  await host.player.play(item, 30);
  host.dispatcher.notify('onJSEvent', { eventName: 'RNTrackPlayerDidUpdateInfo', rnAppId, ...item });
  clock.advance(5000);
  host.logIn('listener');
  await settle();
  clock.advance(5000);
  // Started at 30 seconds, with 5 seconds before the login and 5 after it: 40. A restart at the
  // login would give less.
  expect(host.player.status()).toMatchObject({ ...item, status: 'playing', elapse: 40 });
  expect(host.pages.top).toMatchObject({ props: { ...item, vid: 1001, alreadyAutoPlay: 1 } });
});

test('a login also reaches the screens inside the lyrics page, and the pages that the host draws', async () => {
  const { host, phone, events, settle } = await start();
  phone.device({ account: 'guest' });
  const mountedFor: unknown[] = [];
  // Notes for which account the embedded screen is mounted. `offers` is read when `mount` runs;
  // during `embed` itself the variable has no value yet, so such a mount would reject without
  // adding an entry.
  const place = { mount: async () => void mountedFor.push(offers.props.vid), unmount() {} };
  const offers = host.pages.embed(OFFER_PANEL, {}, place);
  await host.pages.open(COMMENT_PANEL, { albumId: ALBUM, trackId: 't1008' });
  await settle();
  events.length = 0;
  host.logIn('listener');
  await settle();
  expect(mountedFor).toEqual([1001]);
  // The panel has no button that opens its list again.
  expect(events).toContainEqual(expect.objectContaining({ subevent: 'ShowCommentList' }));

  await host.pages.openHostPage('recorder', {}, () => []);
  // Replaced only after the page is open, so just the call caused by the login is counted. Nothing
  // settles before the check: `logIn` has to redraw before it returns.
  host.surface.redraw = jest.fn();
  host.logIn('podcaster');
  expect(host.surface.redraw).toHaveBeenCalledWith(host.pages.top);
});

test('a double tap in the album picker adds the albums once', async () => {
  const { host, sendScreenEvent, tips } = await start();
  const rnAppId = await host.pages.open('RNAlbumSelectList');
  const answer = { eventName: 'RNSelectedAlbum', rnAppId, data: { albumIds: [ALBUM] } };
  // Both answers carry the same `rnAppId` and arrive with no wait between them, so the second
  // comes before any asynchronous closing of the picker could finish.
  for (const _ of [1, 2]) {
    host.dispatcher.notify('onJSEvent', answer);
  }
  await sendScreenEvent('', {});
  expect(tips).toEqual([`已选择：${ALBUM}`]);
});

test('the choice in an alert is sent as an event, that in a confirmation is returned', async () => {
  const { call, settle, events, willChoose } = await start();
  willChoose('DELETE');
  const actions = [{ name: '删 除', style: 1, actionId: 'DELETE' }];
  await call('showAlert', { rnAppId: 4, alertId: 'a', desc: '确定？', actions });
  await settle();
  // `toEqual` on the whole list also requires that there is only this one event. It repeats
  // `rnAppId` and `alertId`, by which the screen can match the choice to its alert.
  expect(events).toEqual([{ subevent: 'AlertSelectionEvent', rnAppId: 4, alertId: 'a', actionId: 'DELETE' }]);
  willChoose('ensure');
  expect(await call('showConfirmDialog', { title: '', cancelTitle: '', ensureTitle: '' })).toBe(1);
  willChoose('cancel');
  expect(await call('showConfirmDialog', { title: '', cancelTitle: '', ensureTitle: '' })).toBe(0);
});

test('lists of albums and tracks are stored as the screen’s template says', async () => {
  const { phone, call } = await start();
  await call('syncAlbumList', { albumId: ALBUM, standard: albumSchema });
  expect(phone.entities.get('trackInfo', 't1008')).toMatchObject({ albumId: ALBUM });
  const standard = { tracklist: trackListSchema };
  await call('syncTrackList', { trackListId: 'l1', standard, selectMode: true });
  // The items must equal bare pairs of ids. Further fields of a track inside the list would make
  // this fail, since `arrayContaining` compares each item in full.
  expect(phone.entities.get('trackList', 'l1')).toMatchObject({
    trackItems: expect.arrayContaining([{ albumId: 'a1', trackId: 't1008' }]),
  });
});
