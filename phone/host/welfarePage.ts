// The host's page on which a new listener chooses a free album.

import type { Server } from '../server';
import type { DeviceHolder } from './device';
import type { PageStack } from './pageStack';
import type { ServerConnection } from './serverConnection';
import type { HostSurface } from './surface';

interface Dependencies {
  pages: PageStack;
  surface: HostSurface;
  device: DeviceHolder;
  server: Server;
  connection: ServerConnection;
}

export function openWelfarePage({ pages, surface, device, server, connection }: Dependencies): Promise<void> {
  // Reads the account on each tap, so a login while the page is open counts. Guests are turned
  // away before any connection is made.
  async function claim(): Promise<void> {
    const { isGuest, vid } = device.account;
    if (isGuest) {
      return surface.showTip({ type: 'info', message: '登录后才能领取' });
    }
    await connection.connect();
    const claimed = server.world.takeWelfareAlbum(vid);
    if (!claimed) {
      return surface.showTip({ type: 'info', message: '已经领完了' });
    }
    // With 2 albums left the tip ends in "，还能领 2 张"; with 0 that part is dropped.
    const rest = claimed.left > 0 ? `，还能领 ${claimed.left} 张` : '';
    surface.showTip({ type: 'success', message: `已领取《${claimed.name}》${rest}` });
  }
  // A failed connection rejects `claim` before an album is taken, and ends here as a tip instead
  // of an unhandled rejection.
  const open = () => claim().catch(() => surface.showTip({ type: 'error', message: '领取失败，请检查网络' }));
  return pages.openHostPage('newUserWelfare', { title: '新手福利' }, () => [
    { label: '领取一张专辑', value: '新来的朋友可以免费领取', open },
  ]);
}
