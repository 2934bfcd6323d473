/*
 * Exercises the shared runtime modules against a mocked native bridge: the module registry,
 * storage, the event bus, and crash reports together with the host's app info. The modules are
 * singletons that keep their state between tests, so only the spies are undone before each one.
 * The crash tests also hand the reporter a fake service, whose calls show what would be sent.
 */
import { expectError } from 'tests/expectError';
import { ContextInjection } from './ContextInjection';
import { crashReporter, startCrashReporter } from './crashReporter';
import EventBus from './EventBus';
import LKStorage from './LKStorage';
import { registerModule, registry } from './ModuleRegistry';
import NativeBridge from './NativeBridge';

beforeEach(() => {
  jest.restoreAllMocks();
});

describe('the module registry', () => {
  it('registers a module without a name as "unknown", and keeps the latest record', () => {
    registerModule('', 'store', '1');
    registerModule('RNSearch', 'search', '1');
    // The second registration replaces the whole record instead of merging into it: the bundle
    // name goes from "search" to an empty string.
    registerModule('RNSearch');
    expect(registry.unknown).toEqual({ bundleName: 'store', version: '1' });
    expect(registry.RNSearch).toEqual({ bundleName: '', version: '' });
  });
});

describe('storage', () => {
  it('returns what was stored', async () => {
    // The map plays the host's storage, so each value makes a full round trip. A missing key reads
    // as null.
    const store = new Map<string, unknown>();
    jest.spyOn(NativeBridge, 'setItem').mockImplementation(async (key, value) => store.set(key, value));
    jest.spyOn(NativeBridge, 'getItem').mockImplementation(async (key) => store.get(key) ?? null);
    jest.spyOn(NativeBridge, 'removeItem').mockImplementation(async (key) => store.delete(key));
    // The falsy values would be lost if a truthiness test decided whether something is stored. "{"
    // is a valid string but not valid JSON by itself, so strings must be encoded too.
    for (const value of [0, 1.5, '', 'text', '{', false, [1, null], { a: { b: 1 } }]) {
      expect(await LKStorage.setObject('key', value)).toBe(true);
      expect(await LKStorage.getObject('key')).toEqual(value);
    }
    // The key still holds the object from the loop's last round, so null shows that storing
    // undefined does not leave the old value behind.
    await LKStorage.setObject('key', undefined);
    expect(await LKStorage.getObject('key')).toBeNull();
    await LKStorage.setObject('key', 1);
    await LKStorage.removeObject('key');
    expect(await LKStorage.getObject('key')).toBeNull();
  });

  it('returns null for an unreadable value, and rejects when the host fails', async () => {
    const warning = jest.spyOn(console, 'warn').mockImplementation(() => {});
    // The first read gets truncated JSON, which becomes null with a warning. The second read fails
    // in the host, and that error must reach the caller.
    jest
      .spyOn(NativeBridge, 'getItem')
      .mockResolvedValueOnce('{"a":')
      .mockRejectedValueOnce(new Error('disk'));
    expect(await LKStorage.getObject('key')).toBeNull();
    expect(warning).toHaveBeenCalled();
    await expect(LKStorage.getObject('key')).rejects.toThrow('disk');
  });
});

describe('the event bus', () => {
  it('calls listeners in order until they are removed, even if one throws', () => {
    expectError(/a listener failed on updateChatListUnreadCount/);
    const received: string[] = [];
    const failing = () => {
      received.push('failing');
      throw new Error('fault');
    };
    const counting = (payload?: { unreadCount: number }) => received.push(`count ${payload?.unreadCount}`);
    EventBus.addListener('updateChatListUnreadCount', failing);
    EventBus.addListener('updateChatListUnreadCount', counting);
    EventBus.emit('updateChatListUnreadCount', { unreadCount: 3 });
    EventBus.removeListener('updateChatListUnreadCount', failing);
    // Only the counting listener is left and there is no payload, hence "count undefined". The
    // third emit reaches nobody.
    EventBus.emit('updateChatListUnreadCount');
    EventBus.removeListener('updateChatListUnreadCount', counting);
    EventBus.emit('updateChatListUnreadCount');
    expect(received).toEqual(['failing', 'count 3', 'count undefined']);
  });
});

describe('crash reports', () => {
  const service = { setTag: jest.fn(), setExtra: jest.fn(), capture: jest.fn(async () => 'id') };
  beforeEach(() => {
    jest.clearAllMocks();
    startCrashReporter(service);
  });

  it('leave out network errors', async () => {
    expect(await crashReporter.capture(new Error('request timeout of 10s'))).toBe('');
    // Only the timeout is held back, with an empty id as its result. Even null is reported, which
    // accounts for the single call.
    expect(await crashReporter.capture(null)).toBe('id');
    expect(service.capture).toHaveBeenCalledTimes(1);
  });

  it("contain the host's app info, which is requested until the viewer's id is known", async () => {
    expectError(/no app information/);
    // One answer per request, in order: a failure, an empty object, an id nested in `user`, and an
    // id at the top level. The nested one is not enough to stop the requests, so the fourth
    // `getInstance` asks again and the fifth does not.
    const getAppInfo = jest
      .spyOn(NativeBridge, 'getAppInfo')
      .mockRejectedValueOnce(new Error('not yet'))
      .mockResolvedValueOnce({})
      .mockResolvedValueOnce({ user: { vid: 7 }, version: '5' })
      .mockResolvedValueOnce({ vid: 7, darkMode: false });
    // `setImmediate` fires after the pending promise callbacks, so each answer is handled before
    // the next `getInstance`.
    const settle = () => new Promise(setImmediate);
    ContextInjection.getInstance();
    await settle();
    ContextInjection.getInstance();
    await settle();
    expect(service.setExtra).not.toHaveBeenCalled();
    ContextInjection.getInstance();
    await settle();
    expect(service.setExtra.mock.calls).toEqual([
      ['user', { vid: 7 }],
      ['version', '5'],
      ['RN Environment', 'production'],
    ]);
    ContextInjection.getInstance();
    await settle();
    ContextInjection.getInstance();
    expect(getAppInfo).toHaveBeenCalledTimes(4);
  });
});
