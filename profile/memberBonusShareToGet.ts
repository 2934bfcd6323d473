/*
 * Registers one screen in a bundle whose name is a shared constant.
 */
import { registerBundle } from 'src/Common/screens';
import { BundleName } from 'src/Core/Constant';
import { moduleName } from 'src/Profile/MemberBonusShareToGet';

registerBundle(BundleName.memberBonusShareToGet, [moduleName]);
