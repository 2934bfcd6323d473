import * as Sentry from '@sentry/react-native';
import { Platform } from 'react-native';
import settings from 'src/settings';
import { type CrashService, ignoredTexts } from './index';

export function startCrashService(release: string): CrashService {
  Sentry.init({
    dsn: Platform.OS === 'ios' ? settings.crashEndpoint.ios : settings.crashEndpoint.other,
    release,
    ignoreErrors: ignoredTexts,
    // Console lines are left out: they contain the viewer's searches, and links with names and ids.
    beforeBreadcrumb: (breadcrumb) => (breadcrumb.category === 'console' ? null : breadcrumb),
    // Otherwise the library's native half on iOS records the address of every request of the app, again with the
    // viewer's searches, and adds headers of its own to it.
    enableNetworkBreadcrumbs: false,
    enableNative: true,
    enableNativeCrashHandling: false,
    enableNativeNagger: false,
  });
  return {
    setTag: Sentry.setTag,
    setExtra: Sentry.setExtra,
    capture: async (error) => Sentry.captureException(error),
  };
}
