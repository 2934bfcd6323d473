// Reports for the search and the category overview. They include the item's position, and their scene is
// always the search. Do not confuse `writeItemAtPosition` with `writeItemOssLog` of `BusinessUtils`, whose
// seventh parameter is the scene.

import { AppState } from 'react-native';
import { type CommAction, type ItemType, OvRecomScene } from 'src/Core/protos/reports';
import OvCommRecommendOssLog from './OvCommRecommendOssLog';
import type { Identity } from './writeReport';

export function writeItemAtPosition(
  identity: Identity,
  action: CommAction,
  itemid: string,
  itemtype: ItemType,
  row: string,
  rowid: string,
  indexOfPage: number,
  hints?: string,
  utm?: string,
  context?: string,
): void {
  const scene = OvRecomScene.recom_scenesearch;
  OvCommRecommendOssLog(identity, {
    action,
    itemid,
    itemtype,
    row,
    rowid,
    indexOfPage,
    scene,
    hints,
    utm,
    context,
  });
}

export function writeSectionAtPosition(
  identity: Identity,
  action: CommAction,
  row: string,
  rowid: string,
  itemtype: ItemType,
  indexOfPage: number,
  hints?: string,
  utm?: string,
  context?: string,
): void {
  writeItemAtPosition(identity, action, '', itemtype, row, rowid, indexOfPage, hints, utm, context);
}

/**
 * Returns an exposure callback that calls `report` only for visible items of this scope, and never while the
 * app is in the background.
 */
export function whenSeen<Data>(ownScope: string, report: (data: Data) => void) {
  return (scope: string, data: Data, visible: boolean): void => {
    if (visible && scope === ownScope && AppState.currentState !== 'background') {
      report(data);
    }
  };
}
