// Messages to the host that several of the store's screens send.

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

/** Opens the search screen with the keyword that the search field suggests. */
export function openSearchWithTip(tip?: SearchTip): void {
  BridgeManager.navigateToURL(SchemeAction.search, {
    from: 'StoreList',
    defaultKeyword: tip?.word ?? '',
    // Encoded once more, because the search screen decodes it again.
    defaultKeywordScheme: encodeURIComponent(tip?.scheme ?? ''),
    hideNavigationBar: true,
  });
}
