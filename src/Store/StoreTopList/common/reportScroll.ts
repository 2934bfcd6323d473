import { Platform } from 'react-native';
import type { Id } from 'src/Common/hostRecords';
import { ModuleName } from 'src/Core/Constant';
import type { ScrollEvent } from 'src/Core/utils/sendScrollEvent';
import { sendScrollEvent } from 'src/Core/utils/sendScrollEvent';

/** On iOS the host's navigation bar follows the visible list. */
export function reportScroll(rnAppId: Id, event: ScrollEvent): void {
  if (Platform.OS === 'ios') {
    sendScrollEvent(rnAppId, ModuleName.storeTopList, event);
  }
}
