/*
 * Combines the caller's fields with constant defaults of zeros and empty strings, then passes them
 * to `writeReport` with the report's name, its message class and the identity of the sender.
 */
import { type Given, type Identity, withDefaults, writeReport } from 'src/Core/OssLog/writeReport';
import { com } from '../reports';

export type CategoryActionFields = Given<com.corvanta.lkbus.pb.OvCategoryActionReport.$Properties>;

const defaults = { scene: 0, module: '', action: 0, itemtype: 0, itemid: '', indexOfPage: 0 };

/** Reports actions on the category pages of the store. */
export function OvCatogoryActionReport(identity: Identity, fields: CategoryActionFields): void {
  writeReport(
    'ov_category_action_report',
    com.corvanta.lkbus.pb.OvCategoryActionReport,
    identity,
    withDefaults(defaults, fields),
  );
}
