/*
 * Turns layout changes of the columns into host events. `contentSize` keeps the newest height and
 * tag of a column in a closure, so nothing renders, and sends them at once only if the scroll
 * view's tag is new. `scrolled` later sends the stored values of both columns a single time, while
 * spacers and the footer are passed straight on. A new `rnAppId` starts again with nothing stored.
 */
import { useMemo } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { Id } from 'src/Common/hostRecords';
import { ModuleName } from 'src/Core/Constant';
import { type BySide, LEFT, RIGHT, type Side } from '../distributeItems';

/** The first scroll beyond this offset, in points, reports both columns to the host again. */
const FIRST_SCROLL = 10;

/** Reports heights and native tags of the columns to the host, which scrolls them together. */
export function useColumnReports(rnAppId: Id) {
  return useMemo(() => {
    const sender = { rnAppId, moduleName: ModuleName.storeList };
    const columns: Partial<BySide<{ height: number; scrollViewTag: number }>> = {};
    let hasScrolled = false;

    const sendColumn = (index: Side) => {
      const column = columns[index];
      // A column that has not been measured yet is skipped.
      if (column) {
        BridgeManager.onJSEvent({
          ...sender,
          eventName: 'StoreListContentSizeChanged',
          data: { ...column, index },
        });
      }
    };

    return {
      contentSize(index: Side, height: number, scrollViewTag: number) {
        const isNew = columns[index]?.scrollViewTag !== scrollViewTag;
        // Stored before sending, because `sendColumn` reads it from here. If a column grows from
        // 500 to 900 under the same tag, the 900 waits for `scrolled`.
        columns[index] = { height, scrollViewTag };
        if (isNew) {
          sendColumn(index);
        }
      },
      scrolled(offset: number) {
        if (!hasScrolled && offset > FIRST_SCROLL) {
          hasScrolled = true;
          sendColumn(LEFT);
          sendColumn(RIGHT);
        }
      },
      spacer(index: Side, height: number, tag: number) {
        const data = { height, viewTag: tag, index };
        BridgeManager.onJSEvent({ ...sender, eventName: 'StoreListFooterItemView', data });
      },
      footer(height: number, tag: number) {
        const data = { height, viewTag: tag, index: LEFT };
        BridgeManager.onJSEvent({ ...sender, eventName: 'StoreListFooterLoadingView', data });
      },
    };
  }, [rnAppId]);
}
