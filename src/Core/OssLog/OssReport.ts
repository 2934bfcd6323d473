import { com } from 'src/Core/protos/reports';
import OssReportInstance, { withIdentity } from './OssReportInstance';
import { Base64Format, BaseLog, writeReport } from './writeReport';

const { pb } = com.corvanta.lkbus;

/** Reports that the viewer has entered a page, or a part of it (`moduleContext`). */
export function OvEnterReport(scheme?: string, moduleContext?: string): void {
  withIdentity(3, (identity) =>
    writeReport('ov_enter_report', pb.OvEnterReport, identity, { scheme, moduleContext }),
  );
}

/** Reports that the viewer has gone from `sourceScheme` to `scheme`. */
export function OvGotoReport(
  scheme?: string,
  sourceScheme?: string,
  moduleContext?: string,
  actionContext?: string,
): void {
  const fields = { scheme, sourceScheme, moduleContext, actionContext };
  withIdentity(4, (identity) => writeReport('ov_goto_report', pb.OvGotoReport, identity, fields));
}

export { Base64Format, BaseLog, OssReportInstance };

export default { OssReportInstance, BaseLog, Base64Format, OvGotoReport, OvEnterReport };
