/*
 * Reports actions on the page's cards: reportCard fixes the row, item type and scene, so that its
 * callers choose just the action and the card.
 */
import { writeSectionOssLog } from 'src/Core/BusinessUtils/reports';
import type { Identity } from 'src/Core/OssLog/writeReport';
import { type CommAction, ItemType, OvRecomScene } from 'src/Core/protos/reports';

export { writeSectionOssLog };

export type Card = 'listen_summary' | 'listen_history';

export function reportCard({ vid, appVersion }: Identity, action: CommAction, card: Card): void {
  writeSectionOssLog(
    { vid, appVersion },
    action,
    'listen_mine',
    card,
    ItemType.ov_item_type_module,
    OvRecomScene.recom_listen,
  );
}
