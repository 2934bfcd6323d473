// Sends the telemetry of the listen list.

import OvCommRecommendOssLog from 'src/Core/OssLog/OvCommRecommendOssLog';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { type CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';

/** The cards with updates, or the recommended albums. */
type RowId = 'listen_album' | 'recommend_album';

interface ItemFields {
  itemid?: string;
  indexOfPage?: number;
  context?: string;
  hints?: string;
}

/**
 * Takes only vid and appVersion out of the identity, so a caller can hand over a larger object,
 * such as the host's props, without sending the rest of it.
 */
export function writeItemOssLog(
  { vid, appVersion }: Identity,
  action: CommAction,
  rowid: RowId,
  fields: ItemFields,
): void {
  // The fixed fields follow the spread and therefore win over a field of the same name in it.
  OvCommRecommendOssLog(
    { vid, appVersion },
    {
      ...fields,
      action,
      row: 'listen_listen',
      rowid,
      itemtype: ItemType.album,
      scene: OvRecomScene.recom_listen,
    },
  );
}

/**
 * Reports a row as a whole, so neither an itemid nor a position is set.
 */
export function writeSectionOssLog(identity: Identity, action: CommAction, rowid: RowId, hints = ''): void {
  writeItemOssLog(identity, action, rowid, { hints });
}
