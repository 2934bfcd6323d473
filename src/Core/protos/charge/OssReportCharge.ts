import { type Identity, writeReport } from 'src/Core/OssLog/writeReport';
import { com, OvChargeAction } from '../reports';

/** Reports a tap on the share button of the time wallet. */
export function OvChargeTimeWalletShare(
  identity: Identity,
  moduleContext?: string,
  actionContext?: string,
): void {
  writeReport('ov_charge_action_report', com.corvanta.lkbus.pb.OvChargeActionReport, identity, {
    action: OvChargeAction.time_wallet_share,
    moduleContext,
    actionContext,
  });
}
