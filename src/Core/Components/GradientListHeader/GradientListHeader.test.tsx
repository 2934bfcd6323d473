/*
 * Checks the header in two ways: the functions for heights and positions are compared with exact
 * numbers, and the rendered header is driven by an animated value, a press and repeated drawing.
 * Each pair of numbers holds the expanded value first and the collapsed value last.
 */
import { Animated, Platform, StyleSheet } from 'react-native';
import { act, fireEvent, render, screen } from 'tests/screenTest';
import GradientListHeader, { type GradientListHeaderProps, styleConfigDefault } from './index';
import { dimensionsForNormalModel, dimensionsForPresentStyleModel } from './metrics';

const { animConfig, animHeightRange } = GradientListHeader;
/**
 * Built at load, before a test replaces the platform. The test that depends on the platform
 * therefore calls `animConfig` itself after each switch.
 */
const usual = animConfig(false, false);

// Restores both the replaced platform and the spy on `setValue`.
afterEach(() => jest.restoreAllMocks());

// A subtitle adds 20 to the expanded height only, while tabs add 40 to both ends: 80 + 20 + 40 =
// 140 and 20 + 40 = 60.
test.each([
  ['', [], [80, 20]],
  ['副标题', [], [100, 20]],
  ['', ['热播'], [120, 60]],
  ['副标题', ['热播'], [140, 60]],
])('the height with the subtitle "%s" and tabs %j', (subTitle, tabs, range) => {
  expect(animHeightRange(subTitle, tabs, usual)).toEqual(range);
});

test('in a modal sheet everything is higher, and on iOS the texts end one point lower', () => {
  jest.replaceProperty(Platform, 'OS', 'android');
  // The tabs start 20 lower with a subtitle, 44 against 24, which matches the 20 that a subtitle
  // adds to the expanded height.
  expect(animConfig(true, true, { ...styleConfigDefault, titleMarginTop: 8 })).toMatchObject({
    titleMarginTop: [-32, 0],
    descBottom: [3, 1],
    subTitleTop: [6, 0],
    tabTopWithSubTitle: [44, 0],
    tabTopNoSubTitle: [24, 0],
  });
  expect(animConfig(false, true).titleMarginTop).toEqual([4, 0]);
  jest.replaceProperty(Platform, 'OS', 'ios');
  expect(animConfig().descBottom).toEqual([3, 0]);
});

const bars = { statusBarHeight: 20, navigationBarHeight: 44, insetTop: 60 };

test('positions in a page and in a modal sheet', () => {
  const frame = {
    ...bars,
    animConfig: usual,
    styleConfig: styleConfigDefault,
    extraHeight: -4,
    subTitle: '副标题',
  };
  expect(dimensionsForNormalModel(frame)).toEqual({
    containerHeight: [160, 84],
    titleTop: [68, 29],
    subTitleTop: [106, 64],
    rightTitleTop: [83, 30],
    opacity: [0, 1],
  });
  // The collapsed height of 80 equals the top inset of 60 plus 20, whereas the page above has 84,
  // equal to its two bars of 20 and 44 plus the same 20.
  expect(dimensionsForPresentStyleModel(frame)).toEqual({
    containerHeight: [160, 80],
    titleTop: [64, 25],
    subTitleTop: [102, 60],
    rightTitleTop: [4, 0],
    opacity: [0, 1],
  });
});

/**
 * The given props are spread last, so a test can replace each default.
 */
const draw = (props: Partial<GradientListHeaderProps>) =>
  render(<GradientListHeader {...bars} animConfig={usual} contentWidth={375} title="订阅" {...props} />);

/**
 * Flattened because the title gets an array of styles. Only a plain `title` carries this test ID,
 * so the helper finds nothing in a header drawn with `titleNode`.
 */
const titleStyle = () => StyleSheet.flatten(screen.getByTestId('ViewID_GradientListHeaderTitle').props.style);

test('the title shrinks as the list scrolls, without rendering the header again', async () => {
  const renders = jest.fn();
  // Counts its renders and draws nothing, because the mock returns undefined.
  const Node = () => renders();
  const progress = new Animated.Value(0);
  await draw({ animateValue: progress, subTitleNode: <Node /> });
  expect(titleStyle()).toMatchObject({ fontSize: 24, lineHeight: 36 });
  // A progress of 1 is the collapsed end, so the sizes reach the last value of each pair.
  await act(() => progress.setValue(1));
  expect(titleStyle()).toMatchObject({ fontSize: 19, lineHeight: 26 });
  expect(renders).toHaveBeenCalledTimes(1);
});

test('the back button asks the host to go back', async () => {
  await draw({ showBackButton: true });
  await fireEvent.press(screen.getByLabelText('返回'));
  expect(phone.calls('navigateBack')).toEqual([
    { method: 'navigateBack', params: { animated: true, dismissPageContainer: false } },
  ]);
});

test('on iOS the tab indicator is only set if its value differs, because setting it stops an animation', async () => {
  const scrollTabValue = new Animated.Value(0);
  const setValue = jest.spyOn(scrollTabValue, 'setValue');
  await draw({ scrollTabValue, initialIndex: 1 });
  await draw({ scrollTabValue, initialIndex: 1 });
  // The first drawing finds 0 and sets 1. The second finds 1 already there and leaves it alone.
  expect(setValue.mock.calls).toEqual([[1]]);
  // After a tap on a tab, the index changes before the pager has moved.
  await draw({ scrollTabValue, initialIndex: 2, followsPager: true });
  // Index 2 differs from the value 1, yet no call is added, since `followsPager` leaves the value
  // to the pager.
  expect(setValue.mock.calls).toEqual([[1]]);
});
