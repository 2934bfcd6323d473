/*
 * Renders wrapped rows against a simulated list and collects their exposure reports in `seen`.
 * `scrolled` stands for the list's offset: the mocked measuring methods derive each row's position
 * from it and from the row's `testID`, so a test scrolls by changing a number and emitting a
 * scroll. Checks run through timers and promises, so the helpers advance fake time inside `act`
 * before a test reads `seen`. The last tests cover the shared throttle and, without rendering, the
 * geometry of `isSeen`.
 */
import { View } from 'react-native';
import { act, pass, render } from 'tests/screenTest';
import LogReportWrapper, { type LogReportWrapperProps, onThrottleScroll } from '.';
import { isSeen, type Measurement } from './viewport';

/**
 * The visible area runs from y 88 to 812 - 84 = 728, so it is 640 points high.
 */
const logConfig = { width: 375, height: 812, insetTop: 88, insetBottom: 84 };
let scrolled = 0;
const seen: [string, unknown, boolean][] = [];
const handleExposureReport = (...report: [string, unknown, boolean]) => seen.push(report);

/** Y position of a row in points. Each row is 100 points high. */
const rowTop = (view: View) => 88 + 100 * Number(view.props.testID) - scrolled;

beforeEach(() => {
  scrolled = 0;
  seen.length = 0;
  // The mock is a `function` because it needs the measured view as `this`. The fractions are
  // floored by the component: row 0 at 88.4 with height 100.6 counts as 88 and 100.
  jest.spyOn(View.prototype, 'measureInWindow').mockImplementation(function (this: View, answer) {
    answer(0, rowTop(this) + 0.4, 375, 100.6);
  });
  // The extra 500 points make the two ways of measuring give different answers.
  jest.spyOn(View.prototype, 'measure').mockImplementation(function (this: View, answer) {
    answer(0, 0, 375, 100, 0, rowTop(this) + 500);
  });
});
afterEach(async () => {
  // The throttle's state belongs to the module and outlives a test. Running its timers out lets
  // the next test start unthrottled, and it must happen before the mocks that pending checks
  // measure with are removed.
  await act(() => jest.runAllTimersAsync());
  jest.restoreAllMocks();
});

const row = (index: number, more: Partial<LogReportWrapperProps> = {}) => (
  <LogReportWrapper
    key={index}
    testID={String(index)}
    logScope="list"
    logKey={index}
    logData={index}
    logConfig={logConfig}
    handleExposureReport={handleExposureReport}
    {...more}
  />
);

type Drawn = Awaited<ReturnType<typeof render>>;

/**
 * Waits the full second after which a layout leads to a check.
 */
const layOut = ({ getByTestId }: Drawn, ...indexes: number[]) =>
  act(async () => {
    for (const index of indexes) {
      getByTestId(String(index)).props.onLayout();
    }
    await jest.advanceTimersByTimeAsync(1000);
  });

/**
 * Waits out the 150 ms interval, so that the next scroll is not held back.
 */
const scrollTo = (offset: number, scope = 'list') =>
  act(async () => {
    scrolled = offset;
    onThrottleScroll(scope);
    await jest.advanceTimersByTimeAsync(150);
  });

const ten = [0, 1, 2, 3, 4, 5, 6, 7, 8, 9];
/**
 * Empties `seen`, so each call covers only the reports since the last one. Reports of rows that
 * left the area are dropped.
 */
const seenRows = () => seen.splice(0).flatMap(([, index, visible]) => (visible ? [index] : []));

test('reports the rows on the screen once each, and the others when they scroll into view', async () => {
  const list = await render(<View>{ten.map((index) => row(index))}</View>);
  await layOut(list, ...ten);
  // Row 5 ends at 688, inside the limit of 728. Row 6 would end at 788.
  expect(seenRows()).toEqual([0, 1, 2, 3, 4, 5]);
  await scrollTo(0);
  await scrollTo(150);
  expect(seenRows()).toEqual([6]);
  await scrollTo(400, 'another list');
  expect(seen).toEqual([]);
  await scrollTo(400);
  // Rows 4 to 9 now fit, but 4 to 6 were already visible and are not reported again.
  expect(seenRows()).toEqual([7, 8, 9]);
  await scrollTo(0);
  expect(seenRows()).toEqual([0, 1, 2, 3]);
});

test('a reused row reports its new item at once, and not again after its layout', async () => {
  const list = await render(row(0));
  await layOut(list, 0);
  seen.length = 0;
  await list.rerenderAsync(row(0, { logKey: 'b', logData: 'b' }));
  expect(seen).toEqual([['list', 'b', true]]);
  await layOut(list, 0);
  expect(seen).toHaveLength(1);

  // The timer for 'b' fires 2000 ms after its change, while 'c' is shown, and must not end the
  // mute for 'c'. The layout check 1500 ms after the change to 'c' is therefore still skipped, and
  // only the one after 2000 ms reports.
  await list.rerenderAsync(row(0, { logKey: 'c', logData: 'c' }));
  await pass(500);
  await layOut(list, 0);
  expect(seen).toHaveLength(2);
  await pass(500);
  await layOut(list, 0);
  expect(seen).toHaveLength(3);
});

test('can measure relative to the root view, and reports nothing without a scope or after unmounting', async () => {
  const list = await render(
    <View>
      {row(0, { useMeasureInWindow: false })}
      {row(2, { useMeasureInWindow: false })}
      {row(3, { logConfig: undefined })}
      {row(4, { logScope: undefined })}
    </View>,
  );
  // Row 0 is at 588 and fits, row 2 at 788 does not, though in window coordinates it would be at
  // 288. Row 3 is checked against an empty viewport.
  await layOut(list, 0, 2, 3, 4);
  expect(seen).toEqual([
    ['list', 0, true],
    ['list', 2, false],
    ['list', 3, false],
  ]);
  // Starts a recheck that unmounting has to cancel.
  list.getByTestId('0').props.onLayout();
  await list.unmountAsync();
  await act(() => jest.runAllTimersAsync());
  expect(seen).toHaveLength(3);
});

test('two lists that scroll at the same time share one interval', async () => {
  await render(<View>{['a', 'b', 'c'].map((logScope, i) => row(i, { logScope, logData: logScope }))}</View>);
  await act(async () => {
    onThrottleScroll('a');
    onThrottleScroll('b');
    onThrottleScroll('c');
    await jest.advanceTimersByTimeAsync(149);
    // 'b' is overwritten by 'c' while both wait, so it is never checked.
    expect(seen.map(([scope]) => scope)).toEqual(['a']);
    await jest.advanceTimersByTimeAsync(1);
  });
  expect(seen.map(([scope]) => scope)).toEqual(['a', 'c']);
});

const at = (pageX: number, pageY: number, width: number, height: number): Measurement => ({
  pageX,
  pageY,
  width,
  height,
});

// Half inside means 50 of 100 points: from y 38 the item reaches 138, which is 50 below the edge
// at 88. The tall item has only 0.5 of itself inside but fills the whole viewport. Right of and
// below the viewport both overlaps are negative, and their product would be positive if they were
// not cut off at 0.
test.each<[string, Measurement, object, boolean]>([
  ['that touches both edges', at(0, 88, 375, 640), {}, true],
  ['that is one point too high', at(0, 87, 375, 640), {}, false],
  [
    'that is one point too high for a viewport extended by one',
    at(0, 87, 375, 640),
    { expand: { top: 1 } },
    true,
  ],
  ['that is half inside', at(0, 38, 100, 100), { intersectPercent: 0.5 }, true],
  ['that is less than half inside', at(0, 37, 100, 100), { intersectPercent: 0.5 }, false],
  ['that fills the viewport and is twice as high', at(0, 0, 375, 1280), { intersectPercent: 0.9 }, true],
  ['that is right of the viewport and below it', at(900, 2000, 100, 100), { intersectPercent: 0.1 }, false],
  ['without a width', at(0, 200, 0, 100), { intersectPercent: 0.1 }, false],
  ['without a height', at(0, 200, 100, 0), {}, false],
])('an item %s', (_, measurement, rule, visible) => {
  expect(isSeen(measurement, { ...logConfig, ...rule })).toBe(visible);
});
