import type { Methods } from './dispatcher';
import type { PageStack } from './pageStack';
import type { HostSurface } from './surface';

/** What screens do with the pages that hold them. */
export function pageMethods(pages: PageStack, surface: HostSurface): Methods {
  const dressBar = ({ rnAppId, ...wishes }: { rnAppId: number }) => surface.dressBar(rnAppId, wishes);
  return {
    /** Whatever a screen tells; the phone's own parts listen by `eventName`. */
    onJSEvent() {},
    osslog() {},
    navigateBack: ({ dismissPageContainer }: { dismissPageContainer?: boolean }) =>
      pages.back(dismissPageContainer === true),
    reloadModule: ({ moduleName }: { moduleName: string }) => pages.reload(moduleName),
    setNavigationProps: dressBar,
    setNativeProps: dressBar,
    shake() {},
  };
}
