/*
 * Merges the caller's fields with defaults and passes the result to `writeReport`.
 */
import { type Given, type Identity, withDefaults, writeReport } from 'src/Core/OssLog/writeReport';
import { nowInSeconds } from 'src/Core/utils/clock';
import { com } from '../reports';

type Fields = Given<com.corvanta.lkbus.pb.OvCommonReport.$Properties>;

/** Reports an event that has no message type of its own. */
export function OvCommonReport(identity: Identity, fields: Fields): void {
  // Built on each call because `sid` takes the current time. As a constant of the module it would
  // keep the time of loading.
  const defaults = {
    sid: nowInSeconds(),
    itemid: '',
    type: '',
    action: '',
    index: 0,
    scene: '',
    hints: '',
    utm: '',
    value: '',
    commFieldOne: '',
    commFieldTow: '',
    commFieldThree: '',
  };
  writeReport(
    'ov_common_report',
    com.corvanta.lkbus.pb.OvCommonReport,
    identity,
    withDefaults(defaults, fields),
  );
}

export default OvCommonReport;
