import { withIdentity } from 'src/Core/OssLog/OssReportInstance';
import {
  type CategoryActionFields,
  OvCatogoryActionReport,
} from 'src/Core/protos/category/OssReportCategoryAction';
import { com, OvCategoryItemtype } from 'src/Core/protos/reports';

/** Reports an action on the classify page. Without an `itemtype`, or with 0, it is reported as a tab. */
export default function OVCategoryOssLog(fields: CategoryActionFields): void {
  const itemtype = fields.itemtype || OvCategoryItemtype.ov_category_tab;
  withIdentity(
    1,
    (identity) => OvCatogoryActionReport(identity, { ...fields, itemtype }),
    'OVCategoryOssLog',
  );
}

export { com as ProtoOvCategoryActionReport };
