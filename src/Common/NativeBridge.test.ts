/*
 * Checks the bridge between screens and host in both directions, with the host's native modules
 * replaced by mocks. The first group compares the method and record that each operation hands to
 * the host. The second feeds answers back, including missing, unreadable, failed and outdated
 * ones, and checks what the caller gets. The last group sends host events through React Native's
 * emitter and checks which listeners are called. The mocks are shared by all tests and set up anew
 * before each one.
 */
import { DeviceEventEmitter, NativeModules } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import { type HostEvent, LKRCTNativeEvent } from 'src/Common/hostEvents';
import { expectError } from 'tests/expectError';
import NativeBridge from './NativeBridge';

const noCallback = jest.fn();
const withCallback = jest.fn();
const navigateToURL = jest.fn();

// The reset also drops the mocks' answers, so the default answer has to be set after it. Without
// that default, a call would return undefined instead of a promise.
beforeEach(() => {
  jest.resetAllMocks();
  withCallback.mockResolvedValue(null);
  // Built anew for each test, because one test replaces it with an empty object.
  NativeModules.LKRCTManager = {
    callNativeMethodNoCallback: noCallback,
    callNativeMethodWithCallback: withCallback,
    // These can be empty, since the tests emit events through `DeviceEventEmitter` themselves.
    addListener: () => {},
    removeListeners: () => {},
  };
  NativeModules.LKRCTNavigator = { navigateToURL };
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

it('offers all 97 operations', () => {
  // Counts the keys of the shared object, so whoever adds or removes an operation has to change
  // this number too.
  expect(Object.keys(BridgeManager)).toHaveLength(97);
});

describe('what reaches the host', () => {
  const album = { albumInfo: { albumId: 'a1' } };
  // The same template reaches the host as an object in `httpGet` and `httpPost`, but as JSON text
  // in `upsertObjects`.
  const standard = { _key: 'album' };
  type Bridge = typeof NativeBridge;
  // Each case has a title, the call, the native method and the exact record. Query values become
  // texts, so `count: 20` arrives as '20'; an undefined one is left out, while null arrives as
  // 'null'. An empty `trackId` is left out as well. An option that is false is still sent if the
  // host knows it, as `sync: false` shows.
  const cases: [string, (bridge: Bridge) => unknown, string, object][] = [
    ['ids as texts', (b) => b.getModels('user', [7, '8']), 'getModels', { name: 'user', ids: ['7', '8'] }],
    [
      'no models',
      (b) => b.saveModels('albumInfo', []),
      'saveModels',
      { name: 'albumInfo', models: [], strModels: [] },
    ],
    [
      'models also as texts',
      (b) => b.saveModels('albumInfo', [album]),
      'saveModels',
      { name: 'albumInfo', models: [album], strModels: ['{"albumInfo":{"albumId":"a1"}}'] },
    ],
    ['back', (b) => b.navigateBack(), 'navigateBack', { animated: true, dismissPageContainer: false }],
    [
      'back at once',
      (b) => b.navigateBack(false),
      'navigateBack',
      { animated: false, dismissPageContainer: false },
    ],
    [
      'a query as texts, without options',
      (b) => b.templateGet('/album/sketch', { count: 20, force: 0, all: true }, standard),
      'httpGet',
      { path: '/album/sketch', queries: { count: '20', force: '0', all: 'true' }, standard },
    ],
    [
      'a query without what is undefined',
      (b) => b.templateGet('/a', { synckey: undefined, rank: null }, standard),
      'httpGet',
      { path: '/a', queries: { rank: 'null' }, standard },
    ],
    [
      'only the options the host knows',
      (b) => b.templateGet('/a', {}, standard, { sync: true, selectMode: false }),
      'httpGet',
      { path: '/a', queries: {}, standard, sync: true },
    ],
    [
      'a body as text',
      (b) => b.templatePost('/track/extra', {}, { id: 1 }, standard, { sync: false }),
      'httpPost',
      { path: '/track/extra', queries: {}, body: '{"id":1}', standard, sync: false },
    ],
    [
      'entities and template as texts',
      (b) => b.upsertObjects({ id: 1 }, standard),
      'upsertObjects',
      { data: '{"id":1}', standard: '{"_key":"album"}' },
    ],
    ['an unfollow', (b) => b.followUser([12], false), 'followFriends', { userVids: [12], operType: 2 }],
    ['play without a track', (b) => b.triggerAutoPlay('a1', ''), 'triggerAutoPlay', { albumId: 'a1' }],
    [
      'a play list without a track',
      (b) => b.getAutoPlayInfo({ playListType: 'album', playListId: 'a1', trackId: '' }),
      'getAutoPlayInfo',
      { playListType: 'album', playListId: 'a1' },
    ],
    [
      'a play list to start',
      (b) => b.triggerAutoPlayList({ playListType: 'album', playListId: 'a1', trackId: 't1' }),
      'triggerAutoPlay',
      { playListType: 'album', playListId: 'a1', trackId: 't1' },
    ],
    [
      'a dialog without what the host does not know',
      (b) => b.showConfirmDialog({ title: 't', cancelTitle: 'c', ensureTitle: 'e', extra: 1 } as never),
      'showConfirmDialog',
      { title: 't', cancelTitle: 'c', ensureTitle: 'e' },
    ],
    [
      'a speed request by id alone',
      (b) => b.getPlayListSpeed({ playListId: 'a1', playListType: 'album' } as never),
      'getPlayListSpeed',
      { playListId: 'a1' },
    ],
    ['a picture pick without options', (b) => b.pickImages(), 'pickImages', {}],
    ['a telemetry record', (b) => b.writeOSSLog('id', 'text'), 'osslog', { logId: 'id', content: 'text' }],
  ];
  it.each(cases)('%s', (_, call, method, record) => {
    // Nothing is awaited here, so an operation must reach the host before it returns.
    call(NativeBridge);
    // An operation may use either native method. Joining both lists also proves that it makes one
    // call in total.
    const calls = [...noCallback.mock.calls, ...withCallback.mock.calls];
    // `toStrictEqual` also fails for a field that is present but undefined.
    expect(calls).toStrictEqual([[method, record]]);
  });

  it('links with their parameters', () => {
    // The link already has a query, so the parameter is joined with `&`. The `&` in the value must
    // be encoded, or "B" would be read as a parameter of its own.
    NativeBridge.navigateToURL('orvia://search?from=tab', { keyword: 'R&B' });
    expect(navigateToURL).toHaveBeenCalledWith('orvia://search?from=tab&keyword=R%26B');
  });
});

describe('what comes back', () => {
  it('leaves out models that the host lacks', async () => {
    // The host answers in the order of the ids, with null in the place of 9, which it lacks. The
    // second answer is null as a whole, and must still give an empty list.
    withCallback.mockResolvedValueOnce([{ vid: 7 }, null, { vid: 8 }]).mockResolvedValueOnce(null);
    expect(await NativeBridge.getModels('user', [7, 9, 8])).toEqual([{ vid: 7 }, { vid: 8 }]);
    expect(await NativeBridge.getModels('user', [7])).toEqual([]);
  });

  it('reads server answers that arrive as text, and rejects unreadable ones', async () => {
    withCallback
      .mockResolvedValueOnce('{"succ":1}')
      .mockResolvedValueOnce([1])
      .mockResolvedValueOnce('<html>');
    expect(await NativeBridge.getCGI('/a')).toEqual({ succ: 1 });
    // An answer that is already parsed passes through unchanged.
    expect(await NativeBridge.postCGI('/a')).toEqual([1]);
    // Both expectations look at this one promise. A second call would get the default null,
    // because the three prepared answers are used up.
    const unreadable = NativeBridge.getCGI('/a');
    await expect(unreadable).rejects.toThrow(SyntaxError);
    await expect(unreadable).rejects.toThrow('The answer to /a is no JSON');
  });

  it('rejects when the host lacks the native method', async () => {
    expectError(/method callNativeMethodWithCallback not exists!!!/);
    // Replaced after the bridge was imported, so the bridge has to look the module up at each
    // call.
    NativeModules.LKRCTManager = {};
    await expect(NativeBridge.getAppInfo()).rejects.toBeUndefined();
  });

  it('rejects an answer that arrives after another account has logged in', async () => {
    NativeBridge.addEventListener(LKRCTNativeEvent, (event) => {
      if (event.subevent === 'Logout') {
        // Sent while the logout is being announced, this request already belongs to the new
        // account. `answers` is declared further down, which works because the listener runs only
        // once the event is emitted.
        answers.push(NativeBridge.getCGI('/new'));
      }
    });
    // Has to start before the logout, so that its answer arrives too late.
    const answers = [NativeBridge.getCGI('/old')];
    DeviceEventEmitter.emit(LKRCTNativeEvent, { subevent: 'Logout' });
    // An answer for the old account must not reach screens that now show the new one.
    await expect(answers[0]).rejects.toThrow('Another account has logged in');
    expect(await answers[1]).toBeNull();
  });

  it('rejects for callers that await a failed call, and lets others ignore it', async () => {
    withCallback.mockImplementation(() => Promise.reject(new Error('-2031')));
    // The results of these three calls are dropped on purpose: their failures must not surface as
    // unhandled rejections, while the awaited call below must still reject.
    NativeBridge.getCGI('/a');
    NativeBridge.getModels('user', [1]);
    NativeBridge.showAd({ rnAppId: 1, scene: 's' });
    await expect(NativeBridge.likeModel({ type: 'review', id: '1', isLike: true })).rejects.toThrow('-2031');
    // An unhandled rejection would fail the test by now.
    await new Promise(setImmediate);
  });
});

describe("the host's events", () => {
  const send = (event: unknown) => DeviceEventEmitter.emit(LKRCTNativeEvent, event);
  const event: HostEvent = { subevent: 'ThemeChanged', darkMode: true };

  it('reach every listener once, until it is removed', () => {
    const [first, second, stranger] = [jest.fn(), jest.fn(), jest.fn()];
    NativeBridge.addEventListener(LKRCTNativeEvent, first);
    // Adding the same listener again has no effect, so one removal is enough later. `EventBus`
    // differs: it keeps duplicates.
    NativeBridge.addEventListener(LKRCTNativeEvent, first);
    NativeBridge.addEventListener(LKRCTNativeEvent, second);
    NativeBridge.addEventListener('Other', stranger);
    send(event);
    // An empty event must reach no listener, as the call counts below show.
    send(null);
    NativeBridge.removeEventListener(LKRCTNativeEvent, first);
    send(event);
    NativeBridge.removeEventListener(LKRCTNativeEvent, second);
    send(event);
    // `first` gets only the event before its removal. `second` also gets the one after it, but not
    // the third, which is sent when both are gone.
    expect(first.mock.calls).toEqual([[event]]);
    expect(second.mock.calls).toEqual([[event], [event]]);
    expect(stranger).not.toHaveBeenCalled();
  });

  it('reach the other listeners when one throws, but none that was removed meanwhile', () => {
    expectError(/fault/);
    const removed = jest.fn();
    const last = jest.fn();
    // Has to be added first: it removes the next listener and then throws while the event is still
    // being delivered, so one event tests both rules.
    const failing = () => {
      NativeBridge.removeEventListener(LKRCTNativeEvent, removed);
      throw new Error('fault');
    };
    const all = [failing, removed, last];
    all.forEach((listener) => void NativeBridge.addEventListener(LKRCTNativeEvent, listener));
    send(event);
    // The emitter outlives the test, so listeners left behind would also receive events of later
    // tests.
    all.forEach((listener) => void NativeBridge.removeEventListener(LKRCTNativeEvent, listener));
    // The error of the first listener must not end the delivery to those after it.
    expect(last).toHaveBeenCalledTimes(1);
    expect(removed).not.toHaveBeenCalled();
  });
});
