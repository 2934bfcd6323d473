/*
 * Renders a screen that throws at once inside an error boundary, and checks what the viewer sees,
 * what is reported and what a reload removes. The crash reporter is replaced by mocks, and the
 * module registry supplies the bundle name and version that the boundary looks up. Each test wraps
 * the same failing screen with other options or thrown values.
 */
import { expectError } from 'tests/expectError';
import { fireEvent, render } from 'tests/screenTest';
import { startCrashReporter } from './crashReporter';
import { withErrorBoundaryOptions } from './ErrorBoundary';
import LKStorage from './LKStorage';
import NativeBridge from './NativeBridge';
import { registerBundle } from './screens';
import { VERSION } from './version';

const crashes = {
  setTag: jest.fn(),
  setExtra: jest.fn(),
  capture: jest.fn(async (_error: unknown) => 'trace-1'),
};

const props: { thrown: unknown; rnDebug?: unknown } = { thrown: undefined };

/**
 * `rnDebug` is declared although the screen ignores it: the boundary has the screen's props type
 * and reads the flag from there.
 */
function Screen({ thrown }: { thrown: unknown; rnDebug?: unknown }): never {
  throw thrown;
}

beforeEach(() => {
  // Puts back `Date.now` and `reloadModule`, which single tests replace.
  jest.restoreAllMocks();
  startCrashReporter(crashes);
  registerBundle('store', ['RNStoreTopicList']);
  expectError(/^rn fatal error: ErrorBoundary/);
  // Logged by React.
  expectError(/The above error occurred in the <Screen> component/);
});

it('reports a failed screen by bundle and version, and reloads it', async () => {
  const reload = jest.spyOn(NativeBridge, 'reloadModule').mockImplementation(() => {});
  const Root = withErrorBoundaryOptions(Screen, { moduleName: 'RNStoreTopicList' });
  // Both spellings of the segment name are replaced, because the pattern accepts any character
  // before `js`. The two lines become `at store.bundle:1` and `at store.bundle:2`.
  const thrown = Object.assign(new Error('broken'), { stack: 'at seg-12.js:1\nat seg-3_js:2' });

  const page = await render(<Root {...props} thrown={thrown} rnDebug />);

  expect(page.getByText('系统出错，请重试')).toBeTruthy();
  expect(page.getByText('Error occured at store.bundle')).toBeTruthy();
  expect(page.getByText('Error: broken')).toBeTruthy();
  expect(page.getByText('at store.bundle:1')).toBeTruthy();
  expect(page.getByText('at store.bundle:2')).toBeTruthy();
  // The id appears only after the promise of `capture` has resolved and set the state, so this has
  // to wait.
  expect(await page.findByText('ErrorTraceId: trace-1')).toBeTruthy();
  expect(crashes.setTag.mock.calls).toEqual([
    ['moduleName', 'RNStoreTopicList'],
    ['moduleVersion', VERSION],
  ]);
  expect(crashes.capture).toHaveBeenCalledWith(thrown);

  await fireEvent.press(page.getByText('重试'));
  expect(reload).toHaveBeenCalledWith('store', 'RNStoreTopicList');
});

it('removes the stored answers that were read since a failed screen opened, and nothing else', async () => {
  // The clock is fixed, so the order of reads and opening does not depend on the speed of the
  // test.
  const time = jest.spyOn(Date, 'now').mockReturnValue(1);
  jest.spyOn(NativeBridge, 'reloadModule').mockImplementation(() => {});
  const keys = ['read before', 'read since', 'a draft'];
  for (const key of keys) {
    phone.storage.set(key, key);
  }
  // The stored texts are no JSON, but the read still counts: `getAnswer` notes the time before it
  // parses.
  await LKStorage.getAnswer('read before');
  time.mockReturnValue(2);
  const Root = withErrorBoundaryOptions(Screen);
  const page = await render(<Root {...props} />);
  // The boundary opened at 2 and this answer is read at 2, which counts as since; the one read at
  // 1 stays. `getObject` notes no time, so the draft stays too.
  await Promise.all([LKStorage.getAnswer('read since'), LKStorage.getObject('a draft')]);
  await fireEvent.press(page.getByText('重试'));
  // The click handler does not wait for the removal, so the test must.
  await phone.idle();
  expect(keys.map((key) => phone.storage.get(key))).toEqual(['read before', null, 'a draft']);
});

it.each([
  ['a text', 'no network', 'no network'],
  ['nothing', null, 'null'],
  [
    'a frozen error',
    Object.freeze(Object.assign(new Error('cold'), { stack: 'at seg-1.js' })),
    'Error: cold',
  ],
])('shows the failure page when a screen throws %s', async (_, thrown, title) => {
  const Root = withErrorBoundaryOptions(Screen);
  // A thrown null still shows the page, because the state keeps `hasError` apart from the error.
  // The text "1" switches debug mode on.
  const page = await render(<Root thrown={thrown} rnDebug="1" />);
  expect(page.getByText(title)).toBeTruthy();
});

it('shows the error itself only in debug mode, and nothing at all with hideError', async () => {
  const Root = withErrorBoundaryOptions(Screen, { moduleName: 'RNMine' });
  // The host may send the flag as text; "false" must not count as on merely because it is not
  // empty.
  const page = await render(<Root thrown={new Error('secret')} rnDebug="false" />);
  expect(page.queryByText(/secret/)).toBeNull();

  const Hidden = withErrorBoundaryOptions(Screen, { moduleName: 'RNMine', hideError: true });
  const hidden = await render(<Hidden thrown={new Error('secret')} />);
  expect(hidden.queryByText('重试')).toBeNull();
});
