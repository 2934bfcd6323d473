/*
 * Sets up the host's navigation bar for a channel and answers taps on its items. The effect
 * announces the mount, then sets the title and, where it applies, the extra button. The listener
 * handles that button's tap once the guest login prompt has resolved.
 */
import { useEffect } from 'react';
import BridgeManager from 'src/Common/BridgeManager';
import type { AppInfo, Id } from 'src/Common/hostRecords';
import { sendMountEvent } from 'src/Common/screens';
import { useHostEvent } from 'src/Common/useHostEvent';
import { ModuleName, NavBarItemTag, SchemeAction } from 'src/Core/Constant';
import { logFailure } from 'src/Core/utils/async';

const moduleName = ModuleName.storeLiteList;
const PODCASTER = 1;

/** Sets the navigation bar's title. The podcast channel also gets a button to become a podcaster. */
export function useChannelBar(rnAppId: Id, channel: { id?: string; title: string }, appInfo: AppInfo): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the bar is set only once, with the first list.
  useEffect(() => {
    sendMountEvent(rnAppId, moduleName);
    BridgeManager.setNavigationProps({ rnAppId, title: { text: channel.title } });
    const userType = appInfo.user?.type;
    console.log('applypodcast appinfo', userType);
    // Missing user information gives an undefined type, which differs from `PODCASTER`, so the
    // button is shown in that case as well.
    if (channel.id === 'podcast' && userType !== PODCASTER) {
      const apply = { itemTag: NavBarItemTag.applyPodcast, itemText: '开通音频号', itemColor: '#FF3C5A' };
      BridgeManager.setNativeProps({ rnAppId, moduleName, props: { navBarButtonItems: { right: [apply] } } });
    }
  }, [rnAppId]);

  useHostEvent('PageNavBarItemClicked', rnAppId, ({ itemTag }) => {
    // Receives the result of the login prompt. A guest goes no further, and a tap on any other bar
    // item opens nothing.
    const open = (isGuest: boolean) => {
      if (!isGuest && itemTag === NavBarItemTag.applyPodcast) {
        BridgeManager.navigateToURL(SchemeAction.applyPodcast, {});
      }
    };
    logFailure(BridgeManager.showGuestLoginAlert().then(open), 'showGuestLoginAlert fail:');
  });
}
