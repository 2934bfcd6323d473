/*
 * Registers a screen and its detail screen together, so that one bundle holds both.
 */
import { registerBundle } from 'src/Common/screens';
import { BundleName } from 'src/Core/Constant';
import { moduleName as timeWallet } from 'src/Profile/TimeWallet';
import { moduleName as timeWalletDetail } from 'src/Profile/TimeWallet/TimeWalletDetail';

registerBundle(BundleName.timeWallet, [timeWallet, timeWalletDetail]);
