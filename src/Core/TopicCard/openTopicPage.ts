import BridgeManager from 'src/Common/BridgeManager';
import { BundleName, ModuleName, SchemeAction } from 'src/Core/Constant';

export function openTopicPage(topicId: string | undefined): void {
  BridgeManager.navigateToURL(SchemeAction.commonPage, {
    bundleName: BundleName.store,
    moduleName: ModuleName.storeTopicList,
    topicId,
    hideNavigationBar: true,
  });
}
