// Registers screens, so that the host can open them by name. A new screen calls three functions:
//
// 1. In its `index.tsx`, `registerScreen` registers the component under the screen's name:
//
//      export const componentContainer = registerScreen(ModuleName.playHistory, PlayHistory);
//
// 2. In the bundle's entry file, such as `profile/playHistory.ts`, `registerBundle` lists all of its screens.
//    A screen that is missing there cannot be reloaded after a crash:
//
//      registerBundle('playHistory', [ModuleName.playHistory]);
//
// 3. In the component, `useMountEvent(rnAppId, moduleName)` tells the host that the screen has mounted. A
//    screen that must send other events first calls `sendMountEvent` after them.
//
// `docs/building-a-screen.md` lists the other files that a new screen needs.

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
