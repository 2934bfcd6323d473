// Login and membership: what the host asks of a guest or a listener before they can go on.

import type { AccountName } from '../server/data/accounts';
import { MONTHLY_PRICE } from '../server/data/membership';
import type { Clock } from './clock';
import type { DeviceHolder } from './device';
import type { Methods } from './dispatcher';
import type { HostSurface } from './surface';

const DAY = 86_400;

interface Dependencies {
  device: DeviceHolder;
  surface: HostSurface;
  clock: Clock;
  changeAccount(account: AccountName): void;
}

export function loginMethods({ device, surface, clock, changeAccount }: Dependencies) {
  async function offerLogin(): Promise<void> {
    const choices = [
      { id: 'stay', name: '暂不登录' },
      { id: 'login', name: '登录', strong: true },
    ];
    const chosen = await surface.ask({ title: '请先登录', choices, dismissId: 'stay' });
    if (chosen === 'login') {
      changeAccount('listener');
    }
  }

  /**
   * Asks a guest to log in. Returns true in that case, and the screen stops what it was about to do.
   */
  const guard = () => {
    const { isGuest } = device.account;
    if (isGuest) {
      void offerLogin();
    }
    return isGuest;
  };

  return {
    showGuestLoginAlert: guard,
    showGuestOrAccountLoginAlert: guard,
    showGuestBonusAlert: guard,
    startLogin: () => void offerLogin(),
    getMemberInfo() {
      const price = { subscriptionPrice: MONTHLY_PRICE, subscriptionPeriod: 1 };
      if (!device.account.isMember) {
        return { isMember: false, ...price };
      }
      return {
        isMember: true,
        localEndTime: Math.floor(clock.now() / 1000) + 128 * DAY,
        isAutoRenewable: false,
        ...price,
        experienceCard: { experienceCardNum: 3, hasSendCardNum: 0, waitReceiveCardNum: 0 },
      };
    },
    syncMemberInfo() {},
  } satisfies Methods;
}
