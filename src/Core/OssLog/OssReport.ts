import { com } from 'src/Core/protos/reports';
import OssReportInstance, { withIdentity } from './OssReportInstance';
import { Base64Format, BaseLog, writeReport } from './writeReport';

const { pb } = com.corvanta.lkbus;

/** The viewer is now at a place: a page, and where within it. */
export function OvEnterReport(scheme?: string, moduleContext?: string): void {
  withIdentity(3, (identity) =>
    writeReport('ov_enter_report', pb.OvEnterReport, identity, { scheme, moduleContext }),
  );
}

/** The viewer went from one place to another. */
export function OvGotoReport(
  scheme?: string,
  sourceScheme?: string,
  moduleContext?: string,
  actionContext?: string,
): void {
  const places = { scheme, sourceScheme, moduleContext, actionContext };
  withIdentity(4, (identity) => writeReport('ov_goto_report', pb.OvGotoReport, identity, places));
}

export { Base64Format, BaseLog, OssReportInstance };

export default { OssReportInstance, BaseLog, Base64Format, OvGotoReport, OvEnterReport };
