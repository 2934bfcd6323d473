import { Platform } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { ModuleName } from 'src/Core/Constant';
import type { ScrollEvent } from 'src/Store/common/types';

/** On iOS the host's bar follows the list in front. */
export function reportScroll(rnAppId: Id, { nativeEvent }: ScrollEvent): void {
  if (Platform.OS === 'ios') {
    const { contentInset, contentOffset, contentSize } = nativeEvent;
    BridgeManager.onJSEvent({
      rnAppId,
      moduleName: ModuleName.storeTopList,
      eventName: 'RNOnScrollEvent',
      data: { contentInset, contentOffset, contentSize },
    });
  }
}
