// What several of the store's screens tell the host or ask it to open.

import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { NativeWaterfallHeaderAppearanceInfo } from 'src/Core/Components/SearchBar/SearchBarColors';
import type { SearchTip } from 'src/Core/Components/SearchBar/SearchTips';
import { SchemeAction } from 'src/Core/Constant';
import type { ScrollEvent } from './types';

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

export function sendScrollEvent(rnAppId: Id, moduleName: string, { nativeEvent }: ScrollEvent): void {
  const { contentInset, contentOffset, contentSize } = nativeEvent;
  const data = { contentInset, contentOffset, contentSize };
  BridgeManager.onJSEvent({ rnAppId, moduleName, eventName: 'RNOnScrollEvent', data });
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
