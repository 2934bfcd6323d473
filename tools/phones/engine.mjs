// The environment of the phones' bundles: JavaScript globals, React Native's native modules, and the host's.

import vm from 'node:vm';
import { asHermes } from './asHermes.mjs';
import { hostViews, libraryViews } from './hostViews.mjs';
import { layOut, PIXEL_RATIO } from './layout.mjs';
import { presentModules } from './nativeModules.mjs';
import { recordViews } from './views.mjs';

/** Duration of a frame in milliseconds. */
const FRAME = 1000 / 60;
/**
 * Time in milliseconds for an animation that comes without `frames`.
 */
const SPRING_TIME = 300;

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

/** React's scheduler. It runs tasks as soon as the engine is free. */
const scheduler = {
  unstable_ImmediatePriority: 1,
  unstable_UserBlockingPriority: 2,
  unstable_NormalPriority: 3,
  unstable_LowPriority: 4,
  unstable_IdlePriority: 5,
  unstable_now: () => performance.now(),
  // React is never asked to pause, so it does not split its work because of elapsed time.
  unstable_shouldYield: () => false,
  unstable_requestPaint() {},
  unstable_getCurrentPriorityLevel: () => 3,
  // The priority is ignored: tasks start in the order in which they were scheduled. If a callback
  // returns a function, its work is unfinished, and that function replaces `run` and gets a turn
  // of its own. Cancelling clears `run`, so a turn that is already queued does nothing.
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

/** Native animations. Each takes its time and jumps to its final value. Repeating ones never end. */
function nativeAnimations(copy) {
  // Finite animations in progress, by id, each with its timer and its callback. `isAnimating`
  // looks only here, so a repeating animation does not count as movement.
  const running = new Map();
  // The entry is removed before `end` is called, so that `end` can start another animation under
  // the same id. For an unknown id nothing happens.
  const stop = (id, result) => {
    const animation = running.get(id);
    running.delete(id);
    clearTimeout(animation?.timer);
    animation?.end(copy(result));
  };
  return {
    running,
    methods: {
      startAnimatingNode(id, _node, { frames, iterations, toValue }, end) {
        if (iterations !== -1) {
          // For example, 30 frames take 30 * 1000 / 60 = 500 ms.
          const time = frames ? frames.length * FRAME : SPRING_TIME;
          running.set(id, { end, timer: setTimeout(stop, time, id, { finished: true, value: toValue }) });
        }
      },
      stopAnimation: (id) => stop(id, { finished: false }),
    },
  };
}

/**
 * `reportError` is called with each error, and `onLayout` with each new layout of a screen. `size` is the
 * window's size in points. `hostModules` are the host's native modules.
 */
export function startEngine({ reportError, onLayout, size, hostModules }) {
  const callable = new Map();
  // `engine` and `parse` are assigned further down, so neither `own` nor `copy` may be called
  // before that.
  const own = (code) => vm.runInContext(code, engine);
  // Parsing inside the engine gives the copy the prototypes of that context, but functions and
  // undefined members are lost on the way. A bare undefined has no JSON form, hence the separate
  // case.
  const copy = (value) => (value === undefined ? undefined : parse(JSON.stringify(value)));
  const views = recordViews({ reportError, onLayout, copy, layOut });
  const animations = nativeAnimations(copy);
  const window = { ...size, scale: PIXEL_RATIO, fontScale: 1 };
  const constants = {
    DeviceInfo: { Dimensions: { window, screen: window } },
    PlatformConstants: { reactNativeVersion: { major: 0, minor: 0, patch: 0 } },
  };

  /** Results are copied, and errors are created anew inside the engine's context, as on a phone. */
  const fromHost =
    (method) =>
    (...given) => {
      const answer = method(...given.map((value) => value && JSON.parse(JSON.stringify(value))));
      // Only a promise carries a result back: a method that returns anything else gives its caller
      // undefined. Of a rejection only the message survives.
      return answer?.then && promise(answer.then(copy, ({ message }) => Promise.reject(error(message))));
    };

  /** All other methods of native modules do nothing and return undefined. */
  const methods = {
    ExceptionsManager: { reportException: ({ message }) => reportError(message) },
    NativeAnimatedModule: animations.methods,
    NativePerformanceCxx: { now: () => performance.now(), timeOrigin: () => performance.timeOrigin },
    NativeMicrotasksCxx: { queueMicrotask },
    NativeDOMCxx: views.document,
  };
  methods.NativeAnimatedTurboModule = methods.NativeAnimatedModule;

  // A host module takes precedence over a built-in one of the same name, and gets no
  // `getConstants` added.
  function makeModule(name) {
    const ofHost = hostModules[name];
    if (ofHost) {
      return Object.fromEntries(Object.entries(ofHost).map(([key, method]) => [key, fromHost(method)]));
    }
    if (!presentModules.has(name)) {
      reportError(`asks for the native module "${name}", which a host does not have`);
      return null;
    }
    const known = { getConstants: () => constants[name] ?? {}, ...methods[name] };
    // An unknown member reads as a function that returns a resolved promise, so callers can chain
    // on the result.
    const answer = (_, method) => known[method] ?? (() => Promise.resolve());
    // The feature flags stay empty, because an answer from the proxy would be a promise, which
    // counts as true.
    return name === 'NativeReactNativeFeatureFlagsCxx' ? {} : new Proxy(known, { get: answer });
  }

  const modules = new Map();
  function moduleByName(name) {
    // `has` also finds a stored null, so an absent module is reported once per engine, however
    // often it is requested.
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
    // The handle is that of a timer, which is why `clearTimeout` can cancel it.
    requestAnimationFrame: (draw) => setTimeout(() => draw(performance.now()), 16),
    cancelAnimationFrame: clearTimeout,
    ...{ TextEncoder, queueMicrotask, setTimeout, clearTimeout, setInterval, clearInterval },
  });
  own('globalThis.global = globalThis.window = globalThis');
  // The deletions must come before a bundle is loaded, or its code could still find and keep the
  // removed features.
  own(asHermes);
  // This function and the next two belong to the engine's context, so what they create passes
  // `instanceof` checks in the bundles.
  const parse = own('JSON.parse');
  const error = own('(message) => new Error(message)');
  const promise = own('(answer) => Promise.resolve(answer)');

  return {
    views,
    load: (code, filename) => vm.runInContext(code, engine, { filename }),
    // Works only after `load` has run a bundle that registers `AppRegistry`.
    screens: () => callable.get('AppRegistry')().getAppKeys(),
    open(screen, root, props) {
      // A picture without a height is as high as its content.
      views.addRoot(root, { width: Number(props.width), height: Number(props.height) || undefined });
      engine.RN$AppRegistry.runApplication(
        screen,
        copy({ rootTag: root, initialProps: props, fabric: true }),
        1,
      );
    },
    // The surface is stopped only if `removeRoot` returns something truthy for this root.
    close: (root) => views.removeRoot(root) && engine.RN$stopSurface(root),
    isAnimating: () => animations.running.size > 0,
    emit: (name, event) => callable.get('RCTDeviceEventEmitter')().emit(name, copy(event)),
  };
}
