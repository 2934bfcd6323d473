// What the base bundle exports to the other bundles. Inside `src/Common`, import the modules directly.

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
export { default as AlbumCover } from './components/AlbumCover/AlbumCover';
export { default as OVAlbumDownloadView } from './components/AlbumDownloadView/OVAlbumDownloadView';
export { default as LKImage } from './components/BaseUIKit/LKImage';
export { default as Text } from './components/BaseUIKit/LKText';
export { default as SegmentedControl } from './components/BaseUIKit/SegmentedControl';
export { default as SimpleTabControl } from './components/BaseUIKit/SimpleTabControl';
export { default as OVBlurHashImageView } from './components/BlurhashImageView/OVBlurHashImageView';
export { default as CustomTouchable } from './components/CustomTouchable';
export { default as EffectBackgroundView } from './components/EffectBackgroundView';
export { default as OVVisualEffectView } from './components/EffectView/OVVisualEffectView';
export { default as EmptyView, EmptyViewPaddingBottom } from './components/EmptyView/EmptyView';
export { default as LKRecyclerListView } from './components/LKRecyclerListView';
export { default as LogReportWrapper } from './components/LogReportWrapper';
export { default as OVActivityIndicator } from './components/NativeView/OVActivityIndicator';
export { default as OVFreeTimeCircleView } from './components/NativeView/OVFreeTimeCircleView';
export { default as OVListeningTimerCircleView } from './components/NativeView/OVListeningTimerCircleView';
export { default as OVPullRefreshControl } from './components/NativeView/OVPullRefreshControl';
export { default as OVSoundView } from './components/NativeView/OVSoundView';
export { default as NavigationBar } from './components/NavigationBar/NavigationBar';
export { default as OVMineVIPView } from './components/OVMineVIPView';
export { default as ShadowView } from './components/ShadowView';
export { default as UserAvatar } from './components/UserAvatar/UserAvatar';
export { default as EventBus } from './EventBus';
export { default as LKStorage } from './LKStorage';
export { default as NativeBridge } from './NativeBridge';
/**
 * Each name here stands for a whole module, gathered by `import * as` above, so other bundles
 * reach its members and types through it, as in `iPlayer.PlayerCommand`. A new named export in one
 * of these modules is therefore visible to them at once, while a component with a default export
 * needs a line of its own above. The reverse holds too: renaming or removing an export inside,
 * say, `URLUtil` breaks its users in other bundles although this list stays the same. If such a
 * module has a default export, it is found under `.default`, as in `ErrorBoundary.default`.
 */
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
