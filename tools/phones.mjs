// Starts the phones' bundles in an engine without a phone. What fails as it loads would never show in a browser: each
// platform has files, libraries and a runtime of its own.

import { readFileSync } from 'node:fs';
import vm from 'node:vm';
import { sourceFile } from './bundler/bytecode.mjs';
import { readBundles } from './bundles.mjs';

const SIZE = { width: 375, height: 812, scale: 3, fontScale: 1 };

/** What native modules say of the phone; every other question is answered with nothing. */
const CONSTANTS = {
  DeviceInfo: { Dimensions: { window: SIZE, screen: SIZE } },
  PlatformConstants: { reactNativeVersion: { major: 0, minor: 0, patch: 0 } },
};

function nativeModule(name, methods = {}) {
  const known = { getConstants: () => CONSTANTS[name] ?? {}, ...methods };
  return new Proxy(known, { get: (own, method) => own[method] ?? (() => Promise.resolve()) });
}

/** The globals that a phone's app puts there before it loads the base bundle. */
function startEngine() {
  const errors = [];
  const callable = new Map();
  const reporter = nativeModule('ExceptionsManager', {
    reportException: ({ message }) => errors.push(message),
  });
  const moduleByName = (name) => (name === 'ExceptionsManager' ? reporter : nativeModule(name));
  const engine = vm.createContext({
    RN$Bridgeless: true,
    RN$registerCallableModule: (name, factory) => callable.set(name, factory),
    __turboModuleProxy: moduleByName,
    nativeModuleProxy: new Proxy({}, { get: (_, name) => moduleByName(name) }),
    nativeLoggingHook: (message, level) => level > 2 && errors.push(message),
    nativePerformanceNow: () => performance.now(),
    ...{ TextEncoder, queueMicrotask, setImmediate, setTimeout, clearTimeout, setInterval, clearInterval },
  });
  vm.runInContext('globalThis.global = globalThis.window = globalThis', engine);
  return {
    errors,
    load: (file) => vm.runInContext(readFileSync(file, 'utf8'), engine, { filename: file }),
    screens: () => callable.get('AppRegistry')().getAppKeys(),
  };
}

function problemsOf(platform) {
  const phone = startEngine();
  const problems = [];
  for (const { name, screens } of readBundles().filter(({ phones }) => phones)) {
    try {
      phone.load(sourceFile(`${platform}/${name}`));
    } catch (error) {
      phone.errors.push(error?.stack ?? String(error));
    }
    const missing = screens.filter((screen) => !phone.screens().includes(screen));
    problems.push(
      ...phone.errors.splice(0).map((error) => `${platform}, ${name}: ${error}`),
      ...missing.map((screen) => `${platform}, ${name}: does not register "${screen}"`),
    );
  }
  return problems;
}

const problems = ['ios', 'android'].flatMap(problemsOf);
console.log(problems.length > 0 ? problems.join('\n') : 'All bundles start on iOS and Android.');
process.exit(problems.length > 0 ? 1 : 0);
