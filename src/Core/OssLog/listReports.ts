// Reports of the search and of the category overview: they take the item's position, and their scene is always the
// search. `writeItemOssLog` of `BusinessUtils` takes a scene in the same place, and no position.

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

/** An exposure handler that calls `report` only for a visible item of this scope, and never in the background. */
export function whenSeen<Data>(ownScope: string, report: (data: Data) => void) {
  return (scope: string, data: Data, visible: boolean): void => {
    if (visible && scope === ownScope && AppState.currentState !== 'background') {
      report(data);
    }
  };
}
