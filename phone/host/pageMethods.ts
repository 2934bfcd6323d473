import { buildURL } from 'src/Common/URLUtil';
import type { Methods } from './dispatcher';
import type { Navigator } from './navigator';
import type { PageStack } from './pageStack';
import type { HostSurface } from './surface';

export interface ScreenEvent {
  eventName: string;
  rnAppId: number;
  [field: string]: unknown;
}

/** What the phone does when a screen tells it something, by event name. It gets the `data` and the whole event. */
export type ScreenEvents = Record<string, (data: never, event: ScreenEvent) => Promise<void>>;

/** What screens do with the pages that hold them. */
export function pageMethods(
  pages: PageStack,
  navigator: Navigator,
  surface: HostSurface,
  screenEvents: ScreenEvents,
): Methods {
  const configureBar = ({ rnAppId, ...options }: { rnAppId: number }) =>
    surface.configureBar(rnAppId, options);
  return {
    navigateToURL: ({ url }: { url: string }) => navigator.open(url),
    /** Whatever a screen tells. Most of it is only written down, like every call. */
    onJSEvent(event: ScreenEvent) {
      const { eventName, data } = event;
      if (!Object.hasOwn(screenEvents, eventName)) {
        return;
      }
      // It may wait for a person, which is no part of the call.
      screenEvents[eventName](data as never, event).catch((error: Error) =>
        console.warn(`[phone] ${eventName}: ${error.message}`),
      );
    },
    osslog() {},
    navigateBack: ({ dismissPageContainer }: { dismissPageContainer?: boolean }) =>
      pages.back(dismissPageContainer === true),
    reloadModule: ({ moduleName }: { moduleName: string }) => pages.reload(moduleName),
    getCurrentSubscribeTab: () => ({ appTabIndex: pages.tab, subscribeTabIndex: pages.strip }),
    setNavigationProps: configureBar,
    setNativeProps: configureBar,
    /** The picker that opens answers under the name of who asked. */
    jumpWithSession: ({ scheme, source }: { scheme: string; source: string }) =>
      navigator.open(buildURL(scheme, { sessionId: source })),
    showPlayerAndTabBar: ({ show, type }: { show: number; type: string }) =>
      pages.setEditing(show === 0 ? type : undefined),
    // Written down with all other calls; nothing of the phone changes by them.
    shake() {},
    setMineInfo() {},
  };
}
