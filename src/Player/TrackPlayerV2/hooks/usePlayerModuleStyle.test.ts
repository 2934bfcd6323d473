/*
 * Checks `fitPlayerModules` with fixed screen sizes, without rendering. Each case changes a few
 * values of an ordinary phone or a large screen, and the expected numbers follow from the row
 * heights in the module.
 */
import { Platform } from 'react-native';
import { fitPlayerModules } from './usePlayerModuleStyle';

const phoneSizes = { width: 375, height: 812, statusBarHeight: 44, navigationBarHeight: 44, insetBottom: 34 };
const wideAndHigh = {
  width: 600,
  height: 2000,
  statusBarHeight: 20,
  navigationBarHeight: 44,
  insetBottom: 20,
};

const fitOn = (sizes: Partial<typeof phoneSizes>, windowHeight = 0, isUnlockShown = false) =>
  fitPlayerModules({ ...phoneSizes, ...sizes }, windowHeight, isUnlockShown);

test('the cover gets the height that the other rows leave', () => {
  // 812 less 108 above the cover and 443.6 below leaves 260.4. The toolbar's spaces are (243.6 -
  // 116) / 4, rounded down to 31.
  expect(fitOn({})).toEqual({
    ScreenPaddingHorizontal: 28,
    TrackPlayerToolHeight: expect.closeTo(243.6),
    ToolModuleMarginTop: 31,
    ToolModuleSpaceBetweenOperationAndProgress: 31,
    RealTrackPlayerAlbumInfoModuleHeight: 58,
    TrackPlayerAlbumCoverHeight: expect.closeTo(260.4),
    SpareHeight: 0,
  });
  // The unlock row makes the info module 96 high instead of 58, which costs the cover 38.
  expect(fitOn({}, 0, true).TrackPlayerAlbumCoverHeight).toBeCloseTo(222.4);
});

test.each([
  ['the whole width, also above the cap', wideAndHigh, 0, 488],
  ['at most the cap', { ...wideAndHigh, width: 800, height: 1200 }, 0, 480],
  ['at least the floor', { height: 480 }, 0, 120],
  ['by the measured height', { height: 2000 }, 812, expect.closeTo(260.4)],
])('the cover takes %s', (_, sizes, windowHeight, side) => {
  expect(fitOn(sizes, windowHeight).TrackPlayerAlbumCoverHeight).toEqual(side);
});

test('the spare height is positive next to the largest cover, and negative if the smallest does not fit', () => {
  // The content is 800 - 2 * 56 = 688 wide, and 1130 is available.
  expect(fitOn({ ...wideAndHigh, width: 800 }).SpareHeight).toBeCloseTo(1130 - 688);
  expect(fitOn({ height: 480 }).SpareHeight).toBeCloseTo(28 - 120);
});

test('Android leaves space for its system bar even if it reports no inset', () => {
  const side = () => fitOn({ insetBottom: 0 }).TrackPlayerAlbumCoverHeight;
  const elsewhere = side();
  jest.replaceProperty(Platform, 'OS', 'android');
  expect(side()).toBeCloseTo(elsewhere - 24);
  jest.restoreAllMocks();
});

test('wide screens have wide margins', () => {
  // A width of exactly 480 still has the small margin.
  expect([480, 481].map((width) => fitOn({ width }).ScreenPaddingHorizontal)).toEqual([28, 56]);
});
