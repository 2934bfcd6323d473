// What several of the store's screens tell the host or ask it to open.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { NativeWaterfallHeaderAppearanceInfo } from 'src/Core/Components/SearchBar/SearchBarColors';
import type { SearchTip } from 'src/Core/Components/SearchBar/SearchTips';
import { SchemeAction } from 'src/Core/Constant';

export function removeHostLoadingView(rnAppId: Id, moduleName: string): void {
  BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RemovePageEmptyViewLoading' });
}

export function sendHeaderAppearance(rnAppId: Id, moduleName: string): void {
  BridgeManager.onJSEvent({
    rnAppId,
    moduleName,
    eventName: 'UpdateWaterfallHeaderAppearanceInfo',
    data: NativeWaterfallHeaderAppearanceInfo,
  });
}

/** Opens the search screen with the hint that the search field shows. */
export function openSearchWithTip(tip?: SearchTip): void {
  BridgeManager.navigateToURL(SchemeAction.search, {
    from: 'StoreList',
    defaultKeyword: tip?.word ?? '',
    // The search screen decodes this value a second time.
    defaultKeywordScheme: encodeURIComponent(tip?.scheme ?? ''),
    hideNavigationBar: true,
  });
}
