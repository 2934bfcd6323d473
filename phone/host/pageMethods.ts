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

/**
 * Handlers for the events that screens send, by event name. Each gets the event's `data` and the whole event.
 */
export type ScreenEvents = Record<string, (data: never, event: ScreenEvent) => Promise<void>>;

/** Host methods with which screens control their pages. */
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
    /** Handles an event from a screen. Events without a handler are only logged, like every call. */
    onJSEvent(event: ScreenEvent) {
      const { eventName, data } = event;
      if (!Object.hasOwn(screenEvents, eventName)) {
        return;
      }
      // Not awaited, because the handler may wait for the user.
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
    /** Opens a picker. Its response event names the screen that has asked. */
    jumpWithSession: ({ scheme, source }: { scheme: string; source: string }) =>
      navigator.open(buildURL(scheme, { sessionId: source })),
    showPlayerAndTabBar: ({ show, type }: { show: number; type: string }) =>
      pages.setEditing(show === 0 ? type : undefined),
    // Logged like all calls, without any effect.
    shake() {},
    setMineInfo() {},
  };
}
