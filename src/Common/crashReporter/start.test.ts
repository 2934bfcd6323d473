/*
 * Starts the crash service with a made-up endpoint, then leaves a touch breadcrumb and a console
 * line. `beforeBreadcrumb` must drop the console line, so the touch is the one entry left in the
 * scope.
 */
import * as Sentry from '@sentry/react-native';
import settings from 'src/settings';
import { startCrashService } from './start';

test('a crash report contains no console lines, and no addresses of requests', async () => {
  jest.replaceProperty(settings, 'crashEndpoint', { ios: 'https://key@crash.example/1', other: '' });
  startCrashService('1.0');
  Sentry.addBreadcrumb({ category: 'touch', message: 'Card' });
  console.log('search:{keyword:雨}');
  const { breadcrumbs } = Sentry.getIsolationScope().getScopeData();
  expect(breadcrumbs.map(({ category }) => category)).toEqual(['touch']);
  expect(Sentry.getClient()?.getOptions()).toMatchObject({ enableNetworkBreadcrumbs: false });
});
