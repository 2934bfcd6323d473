// Heights and positions of the collapsing header in points, each as a pair [expanded, collapsed]. Screens use
// the same functions to lay out their lists:
//
//     const [expanded, collapsed] = animHeightRange(subTitle, tabs, animConfig(presentMode, presentStyle));
//
// This is the header's height below the bars. The header collapses while the list scrolls by `expanded -
// collapsed`.

import { Platform, type TextStyle } from 'react-native';
import type { TabTitle } from 'src/Common/components/BaseUIKit/SegmentedControl';
import type { Theme } from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';

export type Pair = readonly [expanded: number, collapsed: number];

/** One colour, or one for each theme. */
export type HeaderColour = string | ((theme: Theme) => string);

export interface HeaderStyleConfig {
  paddingBottom: number;
  titleMarginTop: number;
  titleFontSize: number;
  titleLineHeight: number;
  titleFontWeight: TextStyle['fontWeight'];
  subTitleMarginTop: number;
  subTitleFontSize: number;
  subTitleLineHeight: number;
  subTitleColor: HeaderColour;
  subTitleFontFamily?: string;
  subTitleFontWeight: TextStyle['fontWeight'];
  rightButtonMarginTop: number;
  rightButtonHeight: number;
  descBottom: number;
  descImageBottom: number;
  tabHeight: number;
  tabMarginTop: number;
  tabMarginBottom: number;
  tabPaddingTop: number;
  tabPaddingBottom: number;
  tabPaddingHorizontal: number;
  /** Null for a transparent header. */
  colorBg: HeaderColour | null;
  /** Height in points of the curved edge at the bottom. */
  radiusHeight: number;
  /** Line height in points of the collapsed title. */
  titleLineHeightTop: number;
}

export const styleConfigDefault: HeaderStyleConfig = {
  paddingBottom: 20,
  titleMarginTop: 4,
  titleFontSize: 24,
  titleLineHeight: 36,
  titleFontWeight: FontWeightBold,
  subTitleMarginTop: 2,
  subTitleFontSize: 13,
  subTitleLineHeight: 18,
  subTitleColor: BaseColorsFunc(Colour.description),
  subTitleFontFamily: undefined,
  subTitleFontWeight: 'normal',
  rightButtonMarginTop: 0,
  rightButtonHeight: 24,
  descBottom: 3,
  descImageBottom: 5,
  tabHeight: 36,
  tabMarginTop: 20,
  tabMarginBottom: 0,
  tabPaddingTop: 12,
  tabPaddingBottom: 12,
  tabPaddingHorizontal: 12,
  colorBg: BaseColorsFunc(Colour.chip),
  radiusHeight: 20,
  titleLineHeightTop: 26,
};

export interface HeaderAnimConfig {
  titleMarginTop: Pair;
  titleFontSize: Pair;
  titleLineHeight: Pair;
  descImageBottom: Pair;
  descBottom: Pair;
  subTitleOpacity: Pair;
  subTitleTop: Pair;
  rightTitleTop: Pair;
  tabTopWithSubTitle: Pair;
  tabTopNoSubTitle: Pair;
}

/** Top margin of the title in a modal sheet, which has no bar above the title. */
const NO_BAR = -32;

export function animConfig(
  presentMode?: boolean,
  presentStyle?: boolean,
  styleConfig: HeaderStyleConfig = styleConfigDefault,
): HeaderAnimConfig {
  const { titleLineHeight, subTitleMarginTop, subTitleLineHeight, tabMarginTop } = styleConfig;
  const top = presentStyle && presentMode ? NO_BAR : styleConfig.titleMarginTop;
  const subTitleTop = top + titleLineHeight + subTitleMarginTop;
  return {
    titleMarginTop: [top, 0],
    titleFontSize: [styleConfig.titleFontSize, 19],
    titleLineHeight: [titleLineHeight, styleConfig.titleLineHeightTop],
    descImageBottom: [styleConfig.descImageBottom, 3],
    descBottom: [styleConfig.descBottom, Platform.OS === 'ios' ? 0 : 1],
    subTitleOpacity: [1, 0],
    subTitleTop: [subTitleTop, 0],
    rightTitleTop: [top + styleConfig.rightButtonMarginTop, 0],
    tabTopWithSubTitle: [subTitleTop + subTitleLineHeight + tabMarginTop, 0],
    tabTopNoSubTitle: [top + titleLineHeight + tabMarginTop, 0],
  };
}

const shift = ([expanded, collapsed]: Pair, by: number): Pair => [expanded + by, collapsed + by];

/** Height of the header below the bars. */
export function animHeightRange(
  subTitle: string | null | undefined,
  tabs: readonly TabTitle[] | null | undefined,
  config: HeaderAnimConfig,
  styleConfig: HeaderStyleConfig = styleConfigDefault,
): Pair {
  const { tabHeight, tabMarginBottom, tabPaddingTop, tabPaddingBottom, radiusHeight } = styleConfig;
  const edge = tabs?.length ? tabHeight + tabMarginBottom + tabPaddingTop + tabPaddingBottom : radiusHeight;
  return shift(subTitle ? config.tabTopWithSubTitle : config.tabTopNoSubTitle, edge);
}

export interface HeaderFrame {
  animConfig: HeaderAnimConfig;
  styleConfig: HeaderStyleConfig;
  statusBarHeight: number;
  navigationBarHeight: number;
  /** Top inset of the content in points: status bar and navigation bar, or a sheet's whole bar. */
  insetTop: number;
  extraHeight: number;
  subTitle?: string;
  tabs?: readonly TabTitle[] | null;
}

interface HeaderDimensions {
  containerHeight: Pair;
  titleTop: Pair;
  subTitleTop: Pair;
  rightTitleTop: Pair;
  /** Opacity of the parts that are only visible when the header is collapsed. */
  opacity: Pair;
}

export function dimensionsForNormalModel(frame: HeaderFrame): HeaderDimensions {
  const { animConfig: config, styleConfig, statusBarHeight, navigationBarHeight, subTitle, tabs } = frame;
  const bars = statusBarHeight + navigationBarHeight;
  const [expanded, collapsed] = shift(animHeightRange(subTitle, tabs, config, styleConfig), bars);
  const [lineHeight, barLineHeight] = config.titleLineHeight;
  const inBar = statusBarHeight + (navigationBarHeight - barLineHeight) / 2 + config.titleMarginTop[1];
  const { subTitleLineHeight = 0, rightButtonHeight = 0 }: Partial<HeaderStyleConfig> = styleConfig;
  const linesMiddle = (lineHeight + (subTitle ? subTitleLineHeight : 0)) / 2;
  return {
    containerHeight: [expanded + frame.extraHeight, collapsed],
    titleTop: [bars + config.titleMarginTop[0], inBar],
    subTitleTop: shift(config.subTitleTop, bars),
    rightTitleTop: [
      bars + linesMiddle - rightButtonHeight / 2 + config.rightTitleTop[0],
      inBar + (barLineHeight - rightButtonHeight) / 2,
    ],
    opacity: [0, 1],
  };
}

/** Height in points of the strip at the top of a modal sheet. */
const SHEET_STRIP = 16;

/** Dimensions for a screen in an iOS modal sheet. */
export function dimensionsForPresentStyleModel(frame: HeaderFrame): HeaderDimensions {
  const { animConfig: config, styleConfig, insetTop, subTitle, tabs } = frame;
  const inBar = SHEET_STRIP + (insetTop - config.titleLineHeight[1] - SHEET_STRIP) / 2;
  return {
    containerHeight: shift(animHeightRange(subTitle, tabs, config, styleConfig), insetTop),
    titleTop: [insetTop + config.titleMarginTop[0], inBar + config.titleMarginTop[1]],
    subTitleTop: shift(config.subTitleTop, insetTop),
    rightTitleTop: config.rightTitleTop,
    opacity: [0, 1],
  };
}
