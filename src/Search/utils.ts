/*
 * Writes the search screen's reports, and passes on the shared list reports under the names used
 * here.
 */
import OvCommRecommendOssLog from 'src/Core/OssLog/OvCommRecommendOssLog';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { type CommAction, type ItemType, OvRecomScene } from 'src/Core/protos/reports';

export {
  writeItemAtPosition as writeItemOssLog,
  writeSectionAtPosition as writeSectionOssLog,
} from 'src/Core/OssLog/listReports';

interface OssLog {
  baseInfo: Identity;
  row: string;
  rowId: string;
  itemId?: string;
  itemType: ItemType;
  action: CommAction;
  page?: number;
  indexOfPage?: number;
  scene?: OvRecomScene;
  context?: string;
  hints?: string;
  utm?: string;
}

/**
 * Renames the three fields that the report spells in lower case and passes the others on
 * unchanged. A missing or zero `scene` becomes the search scene.
 */
export function writeOssLog({ baseInfo, rowId, itemId, itemType, scene, ...fields }: OssLog): void {
  OvCommRecommendOssLog(baseInfo, {
    ...fields,
    rowid: rowId,
    itemid: itemId,
    itemtype: itemType,
    scene: scene || OvRecomScene.recom_scenesearch,
  });
}
