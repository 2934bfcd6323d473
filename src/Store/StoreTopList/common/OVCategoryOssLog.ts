import { withIdentity } from 'src/Core/OssLog/OssReportInstance';
import {
  type CategoryActionFields,
  OvCatogoryActionReport,
} from 'src/Core/protos/category/OssReportCategoryAction';
import { com, OvCategoryItemtype } from 'src/Core/protos/reports';

/** The category detail page's report. An item of no kind, or of kind 0, counts as a tab there. */
export default function OVCategoryOssLog(fields: CategoryActionFields): void {
  const itemtype = fields.itemtype || OvCategoryItemtype.ov_category_tab;
  withIdentity(
    1,
    (identity) => OvCatogoryActionReport(identity, { ...fields, itemtype }),
    'OVCategoryOssLog',
  );
}

export { com as ProtoOvCategoryActionReport };
