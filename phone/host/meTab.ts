// Host methods of the "我的" tab: its red points, its bell, and the permission to see Mivo friends.

import { buildURL } from 'src/Common/URLUtil';
import type { Server } from '../server';
import type { Channel, HostEvent } from './channel';
import type { DeviceHolder } from './device';
import type { Dispatcher, Methods } from './dispatcher';
import type { Navigator } from './navigator';
import type { PageStack } from './pageStack';
import type { HostSurface } from './surface';

const BELL = 'NavBarItemTag_Messages';
const FOLLOWER_TAB = 2;

interface Dependencies {
  server: Server;
  channel: Channel;
  dispatcher: Dispatcher;
  device: DeviceHolder;
  surface: HostSurface;
  pages: PageStack;
  navigator: Navigator;
  promptGuestLogin(): boolean;
}

/**
 * Besides returning the methods, this call adds a listener to the channel, so it belongs once per
 * channel: a second call would update the bell twice for one event and open the messages twice for
 * one tap.
 */
export function meTabMethods(deps: Dependencies): Methods {
  const { server, channel, dispatcher, device, surface, pages, navigator, promptGuestLogin } = deps;

  // Reads the account at the moment of the call, so after a change of account the counts are those
  // of the new user.
  function unread() {
    const { vid } = device.account;
    return { notices: server.world.unreadNotifications(vid), messages: server.world.unreadMessages(vid) };
  }

  /** Updates the bell and the red points. Runs when the tab comes into view. */
  function update(): void {
    // The search also finds a tab page that other pages cover, so a new message changes the bell
    // even while the tab is out of sight. If the tab is not mounted, there is no bar to configure.
    const page = pages.topmost('RNMine');
    if (!page) {
      return;
    }
    const { notices, messages } = unread();
    const bell = { itemTag: BELL, itemText: '消息', icon: 'bell', badge: notices + messages };
    surface.configureBar(page.rnAppId, { navBarButtonItems: { right: [bell] } });
    const points = server.world.redPoints(device.account.vid);
    channel.send({
      subevent: 'MineRedPointToRN',
      ...points,
      followJumpTab: FOLLOWER_TAB,
      activityBundles: [],
    });
  }

  function openMessages(): void {
    if (promptGuestLogin()) {
      return;
    }
    const { notices, messages } = unread();
    // With 0 notices and 4 messages the link carries tab=chatList. With 2 notices and 4 messages,
    // or with nothing unread, the spread adds no tab.
    const params = { notificationCount: notices, ...(notices === 0 && messages > 0 && { tab: 'chatList' }) };
    navigator
      .open(buildURL('orvia://messageWrapper', params))
      .catch((error: Error) => console.warn(`[phone] ${error.message}`));
  }

  channel.listen((_, heard) => {
    const event = heard as HostEvent;
    if (
      event.subevent === 'ChatUnreadCountChange' ||
      (event.subevent === 'ViewDidAppear' && event.moduleName === 'RNMine')
    ) {
      update();
    }
    if (event.subevent === 'PageNavBarItemClicked' && event.itemTag === BELL) {
      openMessages();
    }
  });

  return {
    // The world is told of the tap first, because update then reads the red points from it again.
    onMineItemClick({ itemKey }: { itemKey: unknown }) {
      server.world.openActivity(device.account.vid, String(itemKey));
      update();
    },

    async authorize() {
      if (promptGuestLogin()) {
        return { succ: 0 };
      }
      const choices = [
        { id: 'refuse', name: '拒绝' },
        { id: 'grant', name: '允许', strong: true },
      ];
      const question = { title: 'Orvia 申请查看你的 Mivo 好友', choices, dismissId: 'refuse' };
      // Only the answer "grant" counts. With any other, nothing is stored and the screen gets succ
      // 0.
      const isGranted = (await dispatcher.waitForPerson(surface.ask(question))) === 'grant';
      if (isGranted) {
        server.world.grantFriendScope(device.account.vid);
      }
      return { succ: Number(isGranted) };
    },
  };
}
