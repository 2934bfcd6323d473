// The phones' engine as the base bundle finds it: its globals, the kit's native modules and the host's.

import vm from 'node:vm';
import { hostViews } from './hostViews.mjs';
import { recordViews } from './views.mjs';

const SIZE = { width: 375, height: 812, scale: 3, fontScale: 1 };

/** What native modules say of the phone; every other question is answered with nothing. */
const CONSTANTS = {
  DeviceInfo: { Dimensions: { window: SIZE, screen: SIZE } },
  PlatformConstants: { reactNativeVersion: { major: 0, minor: 0, patch: 0 } },
};

/** Views of libraries that ask for them as we ask for the host's. */
const libraryViews = {
  BVLinearGradient: [
    'angle',
    'angleCenter',
    'borderRadii',
    'colors',
    'endPoint',
    'locations',
    'startPoint',
    'useAngle',
  ],
  RNCMaskedView: ['androidRenderingMode'],
};

const described = Object.fromEntries([
  ['RCTView', { NativeProps: { onLayout: 'BOOL', testID: 'NSString' } }],
  ...Object.entries({ ...hostViews, ...libraryViews }).map(([name, properties]) => [
    name,
    {
      baseModuleName: 'RCTView',
      NativeProps: Object.fromEntries(properties.map((property) => [property, 'id'])),
    },
  ]),
]);

/** Runs what React has to do as soon as the engine is free. */
const scheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_now: () => performance.now(),
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_getCurrentPriorityLevel: () => 3,
  unstable_scheduleCallback(_priority, run) {
    const task = { run };
    const go = () => {
      task.run = task.run?.(false);
      if (task.run) {
        setImmediate(go);
      }
    };
    setImmediate(go);
    return task;
  },
  unstable_cancelCallback(task) {
    task.run = null;
  },
};

/** `tell` gets each error; `hostModules` are the host's native modules. */
export function startEngine({ tell, hostModules }) {
  const callable = new Map();
  const own = (code) => vm.runInContext(code, engine);
  const copy = (value) => (value === undefined ? undefined : parse(JSON.stringify(value)));
  const views = recordViews({ tell, copy });

  /** Records cross the border as copies, and errors are born on the engine's side. */
  const fromHost =
    (method) =>
    (...given) => {
      const answer = method(...given.map((value) => value && JSON.parse(JSON.stringify(value))));
      return answer?.then && promise(answer.then(copy, ({ message }) => Promise.reject(error(message))));
    };

  const methods = {
    ExceptionsManager: { reportException: ({ message }) => tell(message) },
    NativeAnimatedModule: {
      startAnimatingNode: (_id, _node, { iterations }, end) =>
        iterations !== -1 && setImmediate(() => end(copy({ finished: true, value: 1 }))),
    },
    NativeMicrotasksCxx: { queueMicrotask },
    NativeDOMCxx: views.document,
  };
  methods.NativeAnimatedTurboModule = methods.NativeAnimatedModule;

  function makeModule(name) {
    const ofHost = hostModules[name];
    if (ofHost) {
      return Object.fromEntries(Object.entries(ofHost).map(([key, method]) => [key, fromHost(method)]));
    }
    const known = { getConstants: () => CONSTANTS[name] ?? {}, ...methods[name] };
    const answer = (_, method) => known[method] ?? (() => Promise.resolve());
    return name === 'NativeReactNativeFeatureFlagsCxx' ? {} : new Proxy(known, { get: answer });
  }

  const modules = new Map();
  function moduleByName(name) {
    if (!modules.has(name)) {
      modules.set(name, makeModule(name));
    }
    return modules.get(name);
  }

  const engine = vm.createContext({
    HermesInternal: { hasPromise: () => true },
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, factory) => callable.set(name, factory),
    RN$LegacyInterop_UIManager_getConstants: () => copy(described),
    __turboModuleProxy: moduleByName,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleByName(name) }),
    nativeFabricUIManager: views.manager,
    nativeLoggingHook() {},
    nativePerformanceNow: () => performance.now(),
    nativeRuntimeScheduler: scheduler,
    requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    ...{ TextEncoder, queueMicrotask, setTimeout, clearTimeout, setInterval, clearInterval },
  });
  own('globalThis.global = globalThis.window = globalThis');
  const parse = own('JSON.parse');
  const error = own('(message) => new Error(message)');
  const promise = own('(answer) => Promise.resolve(answer)');

  return {
    views,
    load: (code, filename) => vm.runInContext(code, engine, { filename }),
    screens: () => callable.get('AppRegistry')().getAppKeys(),
    open: (screen, root, props) =>
      engine.RN$AppRegistry.runApplication(
        screen,
        copy({ rootTag: root, initialProps: props, fabric: true }),
        1,
      ),
    close: (root) => engine.RN$stopSurface(root),
    emit: (name, event) => callable.get('RCTDeviceEventEmitter')().emit(name, copy(event)),
  };
}
