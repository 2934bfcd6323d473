// Shares, links to other apps, and advertisements. Nothing really leaves this phone: it shows what would be
// sent and lets the user choose the result.

import type { Access } from './access';
import type { Channel } from './channel';
import type { Dispatcher, Methods } from './dispatcher';
import type { HostSurface } from './surface';

interface Share {
  title?: string;
  abstract?: string;
  webpageUrl?: string;
}

const ALL_OPEN = '整张专辑都能听了';

interface Dependencies {
  surface: HostSurface;
  channel: Channel;
  dispatcher: Dispatcher;
  access: Access;
  /** Returns true if the viewer is a guest, who has then been asked to log in. */
  promptGuestLogin(): boolean;
  onSharedToMivo(address: string): void;
}

export function sharingMethods(deps: Dependencies): Methods {
  const { surface, channel, dispatcher, access, promptGuestLogin, onSharedToMivo } = deps;

  /** Resolves to true if the user shared it. */
  const shareTo = (target: string) => async (share: Share) => {
    const choices = [
      { id: 'cancel', name: '取消' },
      { id: 'share', name: '分享', strong: true },
    ];
    const { title, webpageUrl: address } = share;
    const question = { title: `分享到${target}`, text: title, address, choices, dismissId: 'cancel' };
    return (await dispatcher.waitForPerson(surface.ask(question))) === 'share';
  };

  return {
    shareOtherWebpage: shareTo('其他应用'),
    shareWeiboWebpage: shareTo('微博'),
    async shareMivoWebpage(share: Share) {
      const isShared = await shareTo('Mivo')(share);
      if (isShared) {
        onSharedToMivo(share.webpageUrl ?? '');
      }
      return isShared;
    },
    launch3rdApplication({ scheme }: { scheme: string }) {
      surface.showTip({ type: 'info', message: `将打开其他应用：${scheme}` });
    },
    async showFriendHelpAlertView({ albumId }: { albumId: string }) {
      if (promptGuestLogin()) {
        return;
      }
      // The player's page keeps this offer until it is opened again.
      if (access.received().includes(albumId)) {
        return surface.showTip({ type: 'info', message: ALL_OPEN });
      }
      const choices = [
        { id: 'cancel', name: '取消' },
        { id: 'invite', name: '邀请好友', strong: true },
      ];
      const question = { title: '请好友帮忙解锁', text: '好友助力后，整张专辑都能听', choices };
      const chosen = await dispatcher.waitForPerson(surface.ask({ ...question, dismissId: 'cancel' }));
      if (chosen !== 'invite') {
        return;
      }
      try {
        await access.unlockWithFriends(albumId);
        surface.showTip({ type: 'success', message: `好友已助力，${ALL_OPEN}` });
      } catch {
        surface.showTip({ type: 'error', message: '邀请失败，请稍后再试' });
      }
    },
    preloadAd: () => true,
    /** Resolves to true when the advertisement is shown. The reward follows if it is watched to the end. */
    showAd({ rnAppId, scene }: { rnAppId: number; scene: string }) {
      const choices = [
        { id: 'leave', name: '离开' },
        { id: 'watched', name: '看完广告', strong: true },
      ];
      // Without a `dismissId`, so that the second of two quick taps does not close it.
      void surface.ask({ title: '广告', choices }).then((chosen) => {
        if (chosen === 'watched') {
          channel.emit({ subevent: 'AdOnReward', rnAppId, scene });
        }
      });
      return true;
    },
  };
}
