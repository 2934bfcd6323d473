import { com } from 'src/Core/protos/reports';
import { nowInSeconds } from 'src/Core/utils/clock';
import { withIdentity } from './OssReportInstance';
import { type Given, type Identity, withDefaults, writeReport } from './writeReport';

const { OvCommonRecommend } = com.corvanta.lkbus.pb;

export type CommonRecommendFields = Given<com.corvanta.lkbus.pb.OvCommonRecommend.$Properties>;

/**
 * Reports what was shown or tapped in a list. Written synchronously if the caller supplies both the viewer's
 * id and the app version.
 */
export function OvCommRecommendOssLog(identity: Identity, fields: CommonRecommendFields): void {
  const write = (known: Identity) => {
    const defaults = {
      sid: nowInSeconds(),
      action: 0,
      page: 0,
      indexOfPage: 0,
      scene: 0,
      context: '',
      row: '',
      rowid: '',
      hints: '',
      itemid: '',
      itemtype: 0,
      utm: '',
      value: 0,
    };
    writeReport('ov_common_recommend', OvCommonRecommend, known, withDefaults(defaults, fields));
  };
  if (identity.vid && identity.appVersion) {
    write(identity);
  } else {
    withIdentity(5, write);
  }
}

export default OvCommRecommendOssLog;
