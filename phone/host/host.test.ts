/*
 * Runs a whole host and looks at it from two sides: calls go through the dispatcher as a screen
 * sends them, while the phone controls change the device, replace answers and inspect what is
 * stored. Events sent to screens are collected in a list. Two hosts started with the same state
 * storage and clock stand for a page before and after a reload. Time passes when a test advances
 * the clock, so delayed work such as saving has to be triggered that way.
 */
import NativeBridge from 'src/Common/NativeBridge';
import type { OVEntity } from 'src/Common/NativeModelManager/OVEntity';
import { albumInfoSchema, reviewSchema } from 'src/Core/dataSchema';
import { historyAnswers } from '../server/answers';
import { savedState } from '../server/world/savedState';
import { steppedClock } from './clock';
import { phoneOf } from './control';
import { Host, type HostOptions } from './host';
import { memoryStorage } from './persistence';
import { headless, type Tip } from './surface';

function start(options: HostOptions = {}) {
  // The options come last, so a test can pass its own clock. It needs one to advance time or to
  // share it between two hosts.
  const host = new Host({ clock: steppedClock(), ...options });
  const events: Record<string, unknown>[] = [];
  host.channel.listen((_, event) => events.push(event as Record<string, unknown>));
  const call = (method: string, params: object = {}) => host.dispatcher.call(method, params);
  return { host, phone: phoneOf(host), call, events, kinds: () => events.map(({ subevent }) => subevent) };
}

beforeEach(() => {
  jest.spyOn(console, 'warn').mockImplementation(() => {});
});

describe('calls', () => {
  test('the phone has a method for every operation of the bridge', async () => {
    jest.spyOn(console, 'log').mockImplementation(() => {});
    const general = ['nativeNoCallback', 'nativeWithCallback', 'addEventListener', 'removeEventListener'];
    for (const [name, operation] of Object.entries(NativeBridge)) {
      if (!general.includes(name)) {
        // The arguments do not matter. The operation is called only so that the global phone logs
        // which method it uses, since the method names are read from that log below.
        (operation as (...given: unknown[]) => void)({}, []);
      }
    }
    const methods = new Set(globalThis.phone.calls().map(({ method }) => method));
    // With an empty log the final check would pass without testing anything.
    expect(methods.size).toBeGreaterThan(80);
    const { call } = start();
    // Some calls wait for the user and never settle here.
    const soon = new Promise<string>((resolve) => setImmediate(resolve, ''));
    // A refusal becomes its text, and a success becomes an empty one. A call that is still waiting
    // loses the race against setImmediate and also counts as empty.
    const refusals = await Promise.all(
      [...methods].map((method) => Promise.race([call(method).then(() => '', String), soon])),
    );
    // Other refusals are accepted, because the calls carry no parameters. Only a missing method
    // counts as a failure.
    expect(refusals.filter((sentence) => sentence.includes('has no method'))).toEqual([]);
  });

  test('unknown and unsupported methods are refused with their name', async () => {
    const { call } = start();
    await expect(call('getLyricsModel')).rejects.toThrow('not simulated: getLyricsModel');
    await expect(call('makeCoffee')).rejects.toThrow('makeCoffee');
  });

  test('hideTips ends a loading tip, but not a message that was shown just before it', async () => {
    const seen: string[] = [];
    const showTip = ({ type }: Tip) => void seen.push(type);
    const { call } = start({ surface: { ...headless(), showTip, hideTip: () => void seen.push('hidden') } });
    // The loading tip is shown and then hidden. The error is shown, but the hideTips after it must
    // not reach the surface, so the list ends with error.
    for (const type of ['loading', 'error']) {
      await call('showTips', { type, message: '图片上传' });
      await call('hideTips');
    }
    expect(seen).toEqual(['loading', 'hidden', 'error']);
  });

  test('a template request asks the server, also with `sync: false`', async () => {
    const { call, phone } = start();
    phone.serve('/album/info', () => ({ albumInfo: { albumId: 'a169', name: '服务器上的名字' } }));
    const request = { path: '/album/info', queries: { albumId: 'a169' }, standard: {}, sync: false };
    expect(await call('httpGet', request)).toMatchObject({ albumInfo: { name: '服务器上的名字' } });
  });

  test('parameters and responses are copied, and every call is logged', async () => {
    const { call, phone } = start();
    const given = { key: 'list', value: [1] };
    await call('setItem', given);
    // If the host kept the caller's array, the stored value would now be [1, 2]. The same holds
    // for the answer that is changed below, and for the logged parameters.
    given.value.push(2);
    const answer = (await call('getItem', { key: 'list' })) as number[];
    expect(answer).toEqual([1]);
    answer.push(3);
    expect(await call('getItem', { key: 'list' })).toEqual([1]);
    expect(phone.calls('setItem')).toEqual([{ method: 'setItem', params: { key: 'list', value: [1] } }]);
  });

  test('a test can change, refuse and delay responses, and restore the method', async () => {
    const { call, phone } = start();
    // The second argument runs the phone's own method, so a test can change one field and leave
    // the others as they are.
    phone.answer('getAppInfo', async (_, own) => ({ ...(await own()), version: '9' }));
    expect(await call('getAppInfo')).toMatchObject({ vid: 1001, version: '9' });
    phone.answer('getAppInfo', () => {
      throw new Error('busy');
    });
    await expect(call('getAppInfo')).rejects.toThrow('busy');
    let release = (_: unknown) => {};
    // The promise stays open until the test calls release, which the handler sets when the call
    // reaches it. Awaiting the quick call first shows that an open call does not block later ones.
    phone.answer('getAppInfo', () => new Promise((resolve) => (release = resolve)));
    const order: string[] = [];
    const slow = call('getAppInfo').then(() => order.push('slow'));
    await call('getDeviceIdHash').then(() => order.push('quick'));
    release({});
    await slow;
    expect(order).toEqual(['quick', 'slow']);
    // Null removes the replacement, and the phone's own version appears again.
    phone.answer('getAppInfo', null);
    expect(await call('getAppInfo')).toMatchObject({ version: '5.2.0' });
  });
});

describe('the web', () => {
  const albumRequest = { path: '/album/info', queries: { albumId: 'a1' } };

  test('a request with a template stores the entities, returns local ids, and then notifies the screens', async () => {
    const { host, call, kinds } = start();
    const standard = { albumInfo: albumInfoSchema };
    // The events are read at the moment the answer arrives. The list must still be empty then, so
    // that a screen has its answer before it hears of the change.
    const heardBefore = call('httpGet', { ...albumRequest, standard }).then((answer) => {
      expect(answer).toMatchObject({ albumInfo: { albumId: 'a1', _localId: 'a1' } });
      return kinds();
    });
    expect(await heardBefore).toEqual([]);
    // Updates of entities wait in the channel. Flushing delivers them without waiting for time to
    // pass.
    host.channel.flush();
    expect(kinds()).toEqual(['NativeModelUpdate']);
    expect(
      await call('selectMultiObjects', {
        origin: { albumInfo: ['a1', 'x'] },
        standard: { albumInfo: [albumInfoSchema] },
      }),
    ).toMatchObject({ albumInfo: [{ albumId: 'a1' }, null] });
  });

  test.each<[string, Parameters<ReturnType<typeof start>['phone']['device']>[0], string]>([
    ['without network', { network: 'none' }, 'no network'],
    ['with a failing one', { network: 'failing' }, '503'],
  ])('%s a request is refused, and nothing is liked or followed', async (_, change, sentence) => {
    const { call, phone } = start();
    // The user is stored as not followed, so a follow that was applied before the request failed
    // would show up as a changed value below.
    phone.entities.put('user', [{ vid: 7, isFollow: 0 }]);
    phone.device(change);
    await expect(call('getCGI', albumRequest)).rejects.toThrow(sentence);
    await expect(call('followFriends', { userVids: [7], operType: 1 })).rejects.toThrow(sentence);
    expect(phone.entities.get('user', 7)).toMatchObject({ isFollow: 0 });
  });

  test('a slow request is answered for the account that sent it, and stores nothing for the next', async () => {
    const clock = steppedClock();
    const { call, phone } = start({ clock });
    phone.device({ network: 'slow' });
    const own = call('getCGI', { path: '/mine' });
    const album = call('httpGet', { ...albumRequest, standard: { albumInfo: albumInfoSchema } });
    // Both requests are still on their way when the account changes. The first must be answered
    // for user 1001, who sent it, and the second must not put its album into the new account's
    // store.
    phone.device({ account: 'podcaster' });
    clock.advance(1000);
    phone.device({ network: 'good' });
    expect(await own).toMatchObject({ userInfo: { vid: 1001 } });
    // The request has to be finished before the store is checked. Otherwise the album could be
    // missing only because it had not arrived yet.
    await album;
    expect(phone.entities.get('albumInfo', 'a1')).toBeNull();
  });

  test('an album stored by a list also has its counts', async () => {
    const { call, phone } = start();
    await call('saveModels', { name: 'albumInfo', models: [{ albumInfo: { albumId: 'a1' } }] });
    // The saved model contains only an album id. The count comes from a second entity with the
    // same id, which the host adds.
    expect(phone.entities.get('albumInfoExtra', 'a1')).toMatchObject({ totalListenCnt: 4938000 });
  });

  test('a response that is not JSON causes an error with the path', async () => {
    const { call, phone } = start();
    phone.serve('/album/info', () => '<html>502');
    await expect(call('httpGet', { ...albumRequest, standard: {} })).rejects.toThrow(
      "The server's answer to /album/info is no JSON: <html>502",
    );
    phone.serve('/album/info', null);
    // The star answers a path that has no handler of its own. Returning the parameters shows that
    // they reach the handler.
    phone.serve('*', (params) => params);
    expect(await call('postCGI', { path: '/anything', params: { a: 1 } })).toEqual({ a: 1 });
  });
});

test('a like shows on the review, on the track, and in the server’s next response', async () => {
  const { call, phone, host, events } = start();
  phone.serve('/review/list', () => ({
    reviews: [{ reviewId: 'r1', reviewLike: { likes: [], likesCount: 4, isLike: false } }],
  }));
  const standard = { reviews: [reviewSchema as OVEntity] };
  const { reviews } = (await call('httpGet', { path: '/review/list', standard })) as {
    reviews: { _localId: string }[];
  };
  // The like is sent with the local id, as screens know it, and checked below with the server's
  // id. The count goes from 4 to 5, and the viewer joins the empty list of likes.
  await call('likeModel', { type: 'review', id: reviews[0]._localId, isLike: true });
  expect(phone.entities.get('review', 'r1')).toMatchObject({
    reviewLike: { isLike: true, likesCount: 5, likes: [{ vid: 1001 }] },
  });

  const track = { path: '/track/info', params: { trackId: 't1008' } };
  const before = (await call('getCGI', track)) as {
    trackInfo: object;
    trackInfoExtra: { likeCount: number };
  };
  // The request above had no template, so the test puts both records into the store itself.
  phone.entities.put('trackInfo', [before.trackInfo]);
  phone.entities.put('trackInfoExtra', [before.trackInfoExtra]);
  await call('likeModel', { type: 'trackInfo', id: 't1008', isLike: true });
  host.channel.flush();
  // The like names trackInfo, but the fields that change belong to trackInfoExtra, so the event
  // has that type. It also carries the album's id.
  expect(events.at(-1)).toEqual({
    subevent: 'NativeModelUpdate',
    type: 'trackInfoExtra',
    action: 'like',
    albumId: 'a1',
    localId: ['t1008'],
    remoteId: ['t1008'],
  });
  const liked = { isLike: true, likeCount: before.trackInfoExtra.likeCount + 1 };
  expect(phone.entities.get('trackInfoExtra', 't1008')).toMatchObject(liked);
  // Asking the server again shows that the like reached the world and not just the entity store.
  expect(await call('getCGI', track)).toMatchObject({ trackInfoExtra: liked });
});

describe('storage', () => {
  test('is one per account', () => {
    const { phone, kinds } = start();
    phone.storage.set('RN_TimeWallet', { seconds: 5 });
    // This account reads the same value, so it shares the storage of the first one. The podcaster
    // below has a separate storage, and switching to it counts as a logout.
    phone.device({ account: 'member' });
    expect(phone.storage.get('RN_TimeWallet')).toEqual({ seconds: 5 });
    phone.device({ account: 'podcaster' });
    expect(kinds()).toContain('Logout');
    expect(phone.storage.get('RN_TimeWallet')).toBeNull();
    phone.device({ account: 'listener' });
    expect(phone.storage.get('RN_TimeWallet')).toEqual({ seconds: 5 });
  });

  test('survives a reload together with the entities and the world’s changes', async () => {
    const clock = steppedClock();
    const stateStorage = memoryStorage();
    const first = start({ stateStorage, clock });
    first.phone.storage.set('k', 0.5);
    first.phone.entities.put('user', [{ vid: 7, name: '老王' }]);
    await first.call('likeModel', { type: 'trackInfo', id: 't1008', isLike: true });
    // Saving is delayed, so time must pass before a second host reads the storage.
    clock.advance(1000);
    const next = start({ stateStorage, clock });
    expect(next.phone.storage.get('k')).toBe(0.5);
    expect(next.phone.entities.get('user', 7)).toMatchObject({ name: '老王' });
    expect(await next.call('getCGI', { path: '/track/info', params: { trackId: 't1008' } })).toMatchObject({
      trackInfoExtra: { isLike: true },
    });
    next.phone.reset();
    // A third host finds nothing, so the reset has also cleared what was saved, not just the
    // memory of the running host.
    expect(start({ stateStorage, clock }).phone.storage.get('k')).toBeNull();
  });

  test('saving waits while a list scrolls, but not when the page closes', () => {
    const clock = steppedClock();
    let isMoving = true;
    // The function reads the variable at each call, so the test can end the scrolling later.
    const stateStorage = { ...memoryStorage(), isScrolling: () => isMoving };
    const { host, phone } = start({ stateStorage, clock });
    phone.storage.set('k', 'first');
    clock.advance(1000);
    expect(stateStorage.read()).toBeNull();
    // A direct save writes at once, even while the list moves. The change after it waits again and
    // is written in the first second without scrolling.
    host.save();
    expect(stateStorage.read()).toContain('first');
    phone.storage.set('k', 'second');
    clock.advance(1000);
    isMoving = false;
    clock.advance(1000);
    expect(stateStorage.read()).toContain('second');
  });

  test('changes to the world are saved even if a GET request has made them', async () => {
    const clock = steppedClock();
    const stateStorage = memoryStorage();
    // Each visit starts a new host on the same storage. A count of 2 is therefore possible only if
    // the first visit was saved and loaded again.
    const countVisit = () => {
      const { call } = start({ stateStorage, clock });
      return call('getCGI', { path: '/report/browse' });
    };
    const visits = savedState('visits', () => ({ count: 0 }));
    const answer = jest
      .spyOn(historyAnswers, '/report/browse')
      .mockImplementation(({ state }) => ++visits(state).count);
    expect(await countVisit()).toBe(1);
    clock.advance(1000);
    expect(await countVisit()).toBe(2);
    start({ stateStorage, clock }).phone.reset();
    expect(await countVisit()).toBe(1);
    // The table of answers is shared by the tests in this module, so the replaced handler must be
    // put back.
    answer.mockRestore();
  });

  const refuse = () => {
    throw new Error('not allowed');
  };
  const blocked = { read: refuse, write: refuse, keepUnreadable: refuse };
  test.each([
    ['is unreadable', memoryStorage('{"storage":'), 'cannot be read'],
    ['is unreadable and cannot be copied', { ...blocked, read: () => '{"storage":' }, 'cannot be read'],
    ['is blocked by the browser', blocked, 'lets this page store nothing'],
  ])('the phone starts as new and says so if what it saved %s', (_, stateStorage, message) => {
    const notify = jest.fn();
    const { phone, host } = start({ stateStorage, surface: { ...headless(), notify } });
    expect(notify).toHaveBeenCalledWith(expect.stringContaining(message));
    // The phone goes on working in memory. Neither saving nor resetting may throw, even if the
    // storage refuses every operation.
    phone.storage.set('k', 1);
    host.save();
    phone.reset();
    expect(phone.storage.get('k')).toBeNull();
    // Only the memory storage has this list. The unreadable text must still be there after the
    // save and the reset.
    if ('unreadableTexts' in stateStorage) {
      expect(stateStorage.unreadableTexts).toEqual(['{"storage":']);
    }
  });
});

test('screens are notified of changes to the device', () => {
  const { phone, events } = start();
  phone.device({ theme: 'dark', active: false });
  phone.device({ theme: 'dark', active: true });
  // Becoming inactive sends no event, and neither does setting the theme that is already in use.
  // Four settings therefore lead to two events.
  expect(events).toEqual([{ subevent: 'ThemeChanged', darkMode: true }, { subevent: 'DidBecomeActive' }]);
});

test('a crash report gets an id a moment later', async () => {
  const clock = steppedClock();
  const { host, phone } = start({ clock });
  host.crashRecorder.module.setTag('environment', 'production');
  const id = host.crashRecorder.module.capture({ message: 'boom' });
  // The id is awaited only after this step. Awaiting it first would wait for a clock that nobody
  // moves.
  clock.advance(100);
  expect(phone.crash()).toEqual({
    tags: { environment: 'production' },
    extras: {},
    reports: [{ message: 'boom', eventId: await id }],
  });
});
