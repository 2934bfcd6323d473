// The base bundle's code as the other bundles take it. Each module here exists once for the whole program, whether it is
// reached through this file or by its own path. Inside `src/Common` import the modules themselves.

import * as ErrorBoundary from './ErrorBoundary';
import * as iBridge from './Interface/iBridge';
import * as iEntity from './Interface/iEntity';
import * as iLoadMainData from './Interface/iLoadMainData';
import * as iLoadMore from './Interface/iLoadMore';
import * as iPlayer from './Interface/iPlayer';
import * as LKLogger from './LKLogger';
import * as ModuleRegistry from './ModuleRegistry';
import * as URLUtil from './URLUtil';
import * as ThemeManager from './utils/ThemeManager';

export { default as BridgeManager } from './BridgeManager';
export { default as BrowserWebBridge } from './BrowserWebBridge';
export { ContextInjection } from './ContextInjection';
export { default as CustomTouchable } from './components/CustomTouchable';
export { default as OVMineVIPView } from './components/OVMineVIPView';
export { default as EventBus } from './EventBus';
export { default as LKStorage } from './LKStorage';
export { default as NativeBridge } from './NativeBridge';
export {
  ErrorBoundary,
  iBridge,
  iEntity,
  iLoadMainData,
  iLoadMore,
  iPlayer,
  LKLogger,
  ModuleRegistry,
  ThemeManager,
  URLUtil,
};
