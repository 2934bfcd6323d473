// How a screen joins the program:
//
// - its index module calls `registerScreen`, so that the host can mount it by name;
// - its bundle's entry loads the index modules and calls `registerBundle` with all the names, those included that an
//   index module of another screen has registered: without its record a failed screen cannot be loaded anew;
// - it tells the host that it has come up where its page says so, with `useMountEvent` or `sendMountEvent`.

import { type ComponentClass, type ComponentType, useEffect } from 'react';
import { AppRegistry } from 'react-native';
import BridgeManager from './BridgeManager';
import { withErrorBoundaryOptions } from './ErrorBoundary';
import type { Id } from './hostRecords';
import { registerModule } from './ModuleRegistry';
import { VERSION } from './version';

/** Registers the screen inside an error boundary, and returns the wrapped component. */
export function registerScreen<Props extends object>(
  moduleName: string,
  Screen: ComponentType<Props>,
): ComponentClass<Props> {
  const ComponentContainer = withErrorBoundaryOptions(Screen, { moduleName });
  AppRegistry.registerComponent(moduleName, () => ComponentContainer);
  return ComponentContainer;
}

export function registerBundle(bundleName: string, moduleNames: readonly string[]): void {
  for (const moduleName of moduleNames) {
    registerModule(moduleName, bundleName, VERSION);
  }
}

export function sendMountEvent(rnAppId: Id, moduleName: string): void {
  BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RNComponentDidMountEvent' });
}

export function useMountEvent(rnAppId: Id, moduleName: string): void {
  useEffect(() => sendMountEvent(rnAppId, moduleName), [rnAppId, moduleName]);
}
