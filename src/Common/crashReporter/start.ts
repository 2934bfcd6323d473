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
