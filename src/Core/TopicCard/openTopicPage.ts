import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { BundleName, ModuleName, SchemeAction } from 'src/Core/Constant';

/** The host accepts "true" or "1" for `hideNavigationBar`. Screens differ in which one they send. */
export function openTopicPage(topicId: Id | undefined, hideNavigationBar: true | 1 = true): void {
  BridgeManager.navigateToURL(SchemeAction.commonPage, {
    bundleName: BundleName.store,
    moduleName: ModuleName.storeTopicList,
    topicId,
    hideNavigationBar,
  });
}
