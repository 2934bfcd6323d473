import OvCommRecommendOssLog from 'src/Core/OssLog/OvCommRecommendOssLog';
import type { OvRecomScene } from 'src/Core/protos/reports';
import { nowInSeconds } from 'src/Core/utils/clock';

type Identity = Parameters<typeof OvCommRecommendOssLog>[0];

/** Reports that an item of a list was shown or tapped. */
export function writeItemOssLog(
  identity: Identity,
  action: number,
  itemid: string,
  itemtype: number,
  row: string,
  rowid: string,
  scene: OvRecomScene,
  hints = '',
  utm = '',
): void {
  OvCommRecommendOssLog(identity, {
    sid: nowInSeconds(),
    row,
    rowid,
    itemid,
    itemtype,
    action,
    page: 0,
    indexOfPage: 0,
    scene,
    context: '',
    hints,
    value: 0,
    utm,
  });
}

/** Reports that a whole section was shown or tapped. */
export function writeSectionOssLog(
  identity: Identity,
  action: number,
  row: string,
  rowid: string,
  itemtype: number,
  scene: OvRecomScene,
  hints = '',
  utm = '',
): void {
  writeItemOssLog(identity, action, '', itemtype, row, rowid, scene, hints, utm);
}
