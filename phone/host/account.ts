// The phone's current account: its user record, and the methods with which screens read it.

import type { Server } from '../server';
import type { Account, DeviceHolder } from './device';
import type { Methods } from './dispatcher';
import type { Entity } from './entityStore';
import { APP_VERSION } from './pageStack';

export const DEVICE_ID = 'glass-1';

const features: Record<string, string> = { share_to_mivo_friend: '1', compliance_apply_podcast_disable: '0' };

/** Returns the viewer's own user record. Guests have no record in the world, so theirs is made here. */
export function profileOf(server: Server, { vid, isGuest }: Account): Entity {
  if (isGuest) {
    return { vid, name: '游客', avatar: '', type: 0 };
  }
  return server.world.entity('user', vid, vid) as Entity;
}

export function accountMethods(device: DeviceHolder, profile: () => Entity): Methods {
  return {
    getAppInfo() {
      const { vid, isGuest, isMember } = device.account;
      return {
        vid,
        user: profile(),
        version: APP_VERSION,
        darkMode: device.current.theme === 'dark',
        isGuest,
        isEmailLogin: false,
        memberInfo: { isMember },
        deviceId: DEVICE_ID,
      };
    },
    getDeviceIdHash: () => ({ hashDeviceId: DEVICE_ID }),
    getFeatures: ({ keys }: { keys: string[] }) =>
      Object.fromEntries(keys.map((key) => [key, features[key] ?? ''])),
  };
}
