/*
 * Draws an absolutely placed header whose title, subtitle, buttons and tabs move between an
 * expanded and a collapsed layout, driven by one animated value. A render picks one of two sets of
 * dimensions, made of [expanded, collapsed] pairs, and binds the pairs to `animateValue` through
 * `along`. From then on the animated value moves the views without React. A list under the header
 * needs matching heights, so the component also carries `animConfig` and `animHeightRange`. The
 * caller computes the config first and hands it back as a prop.
 */
import { memo, type ReactNode, useLayoutEffect } from 'react';
import { Animated, Platform, type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal, navBarTitleLeft } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import type { AnimatedViewStyle } from '../Placeholder';
import { BackButton, RightButton, ShareButton } from './Buttons';
import { computeAnimValue, type Interpolate, type Progress } from './interpolate';
import {
  animConfig,
  animHeightRange,
  dimensionsForNormalModel,
  dimensionsForPresentStyleModel,
  type HeaderFrame,
  type HeaderStyleConfig,
  styleConfigDefault,
} from './metrics';
import { CurvedEdge, TabArea, type TabAreaProps } from './TabArea';
import { colourIn, SubTitle, TitleLine } from './Titles';

export { type HeaderAnimConfig, type HeaderStyleConfig, styleConfigDefault } from './metrics';

/**
 * The omitted props are computed by `Header` or declared differently below. The rest become
 * optional here and reach the tab area when the props are spread onto it.
 */
type TabProps = Omit<TabAreaProps, 'theme' | 'top' | 'styleConfig' | 'tabs' | 'contentWidth'>;
/**
 * These two are left out because they are optional here. `Header` fills in their defaults before
 * it computes the dimensions.
 */
type Frame = Omit<HeaderFrame, 'styleConfig' | 'extraHeight'>;

/** React Native has no public API to read an animated value synchronously. */
const currentValue = (value: Animated.Value): number =>
  (value as unknown as { __getValue(): number }).__getValue();

/**
 * The subtitle text, the tabs, the bar heights and `animConfig` come from `Frame`, the same values
 * that the dimensions are computed from.
 */
export interface GradientListHeaderProps extends Partial<TabProps>, Frame {
  /** 0 is expanded, 1 is collapsed. Must not use the native driver, because sizes are animated. */
  animateValue?: Progress | null;
  /**
   * Build `animConfig` from the same style. Margins and line heights reach the layout through its
   * pairs, while the tab and edge heights are read from here directly.
   */
  styleConfig?: HeaderStyleConfig;
  /**
   * Added to the expanded height but not to the collapsed one, so the header shrinks by that much
   * more. The dimensions for `presentStyle` do not include it.
   */
  extraHeight?: number;
  /**
   * Sets the left edge of the expanded title. The subtitle and the right button take their padding
   * from `$containerWidth` instead.
   */
  contentWidth: number;
  presentMode?: boolean;
  /**
   * Selects the dimensions that are measured from `insetTop` instead of from the two bar heights.
   */
  presentStyle?: boolean;
  title?: string;
  titleNode?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  /** A short text beside the title. */
  desc?: string;
  subTitleNode?: ReactNode;
  subTitleStyle?: StyleProp<TextStyle>;
  rightButtonTitle?: string;
  /**
   * Takes precedence over `rightButtonTitle`, in which case `clickRightButton` is not attached to
   * anything here.
   */
  rightButtonComponent?: ReactNode;
  clickRightButton?: () => void;
  showBackButton?: boolean;
  backButtonTintColor?: string;
  showRightShareButton?: boolean;
  clickRightShareButton?: () => void;
  /**
   * Replaces the plain background. It also changes the default tint of the back button, and the
   * titles are told that they stand on a gradient.
   */
  gradientColors?: readonly string[] | null;
  /** 1 is from top to bottom, any other value is diagonal. */
  gradientDirection?: number;
  /** Fades in the plain background while the header collapses. */
  animateBackgroundOpacity?: boolean;
  hiddenRadiusArea?: boolean;
  radiusAreaInnerStyle?: StyleProp<ViewStyle>;
  hideTabBottomBorder?: boolean;
  /**
   * True if a pager updates `scrollTabValue`. Otherwise the header does, and the tab indicator would jump
   * ahead of the pager.
   */
  followsPager?: boolean;
  style?: AnimatedViewStyle;
}

/** Space in points for the share button, which the collapsed title leaves free. */
const SHARE_BUTTON_SPACE = 52;

/**
 * Fills the header and is rendered first, so that the other parts lie above it. A gradient does
 * not follow `opacity`. The plain colour follows it if `animateBackgroundOpacity` is set, and
 * otherwise keeps an opacity of 1.
 */
function Background(props: GradientListHeaderProps & { opacity: ReturnType<Interpolate> }) {
  const { gradientColors, gradientDirection, styleConfig = styleConfigDefault, opacity } = props;
  const theme = useTheme();
  if (gradientColors) {
    // The points are fractions of the view's width and height, so the direction still fits while
    // the header shrinks.
    const [start, end] =
      gradientDirection === 1
        ? [
            { x: 0.5, y: 0 },
            { x: 0.5, y: 1 },
          ]
        : [
            { x: 0, y: 0 },
            { x: 1, y: 1 },
          ];
    // The spread makes a mutable copy of the readonly list.
    return <LinearGradient style={styles.fill} colors={[...gradientColors]} start={start} end={end} />;
  }
  const backgroundColor = colourIn(theme, styleConfig.colorBg);
  return (
    <Animated.View
      style={[styles.fill, { backgroundColor, opacity: props.animateBackgroundOpacity ? opacity : 1 }]}
    />
  );
}

/**
 * Header above a list, with a large title that shrinks into the navigation bar as the list scrolls. Scrolling
 * only changes `animateValue`; the header does not render again.
 */
function Header(props: GradientListHeaderProps) {
  const {
    animateValue,
    animConfig: config,
    styleConfig = styleConfigDefault,
    statusBarHeight,
    navigationBarHeight,
    insetTop,
    contentWidth,
    extraHeight = 0,
    presentMode = false,
    presentStyle = false,
    subTitle,
    subTitleNode,
    rightButtonTitle,
    rightButtonComponent,
    tabs,
    initialIndex = 0,
    scrollTabValue,
  } = props;
  const theme = useTheme();
  // Without an `animateValue` this returns the expanded number of each pair, so the header simply
  // stays expanded.
  const along: Interpolate = (range) => computeAnimValue(animateValue, range);
  // The defaults come after the spread. In the other order, an undefined prop would overwrite
  // them.
  const frame: HeaderFrame = { ...props, styleConfig, extraHeight };
  // With the default style, two bars of 44 points each, no subtitle and no tabs, the normal height
  // goes from 4 + 36 + 20 + 20 + 88 = 168 to 20 + 88 = 108. The top of the title goes from 88 + 4
  // = 92 to 44 + (44 - 26) / 2 = 53.
  const dimensions = presentStyle ? dimensionsForPresentStyleModel(frame) : dimensionsForNormalModel(frame);
  // Goes from 0 to 1 during the collapse. The background and the line below the tabs share it.
  const opacity = along(dimensions.opacity);

  const side = calcPaddingHorizontal(EStyleSheet.value('$containerWidth'));
  const isOnGradient = props.gradientColors != null;
  // An empty string counts as no subtitle, so no view is placed for it and the tabs move up.
  const hasSubTitle = Boolean(subTitle) || subTitleNode != null;
  const hasRightButton = Boolean(rightButtonTitle) || rightButtonComponent != null;
  const line = { theme, styleConfig, isOnGradient, hasRightButton };

  // Moves the indicator to the active tab if there is no pager to do it.
  useLayoutEffect(() => {
    // Setting an animated value stops its animation, so it is only set if it differs.
    if (
      Platform.OS === 'ios' &&
      !props.followsPager &&
      scrollTabValue &&
      currentValue(scrollTabValue) !== initialIndex
    ) {
      // The effect has no dependency list and runs after every render, so it also corrects an
      // indicator that was moved without a change of `initialIndex`. As a layout effect it does so
      // before the frame is painted.
      scrollTabValue.setValue(initialIndex);
    }
  });

  // These tops count from below the bars, so `insetTop` is added to both ends further down. With
  // the default style the tabs start at 4 + 36 + 2 + 18 + 20 = 80 with a subtitle and at 4 + 36 +
  // 20 = 60 without one. Both end at 0, directly under the bars.
  const [tabTop, tabTopInBar] = hasSubTitle ? config.tabTopWithSubTitle : config.tabTopNoSubTitle;
  // Only a default: a non-empty `backButtonTintColor` wins.
  const backTint = isOnGradient
    ? themeColors('white', Colour.textOnColour, 0.85)
    : themeColors(theme, Colour.title);
  const bar = { statusBarHeight, navigationBarHeight };
  return (
    <Animated.View style={[styles.header, { height: along(dimensions.containerHeight) }, props.style]}>
      <Background {...props} opacity={opacity} />
      <Animated.View
        style={[
          styles.titleLine,
          {
            top: along(dimensions.titleTop),
            left: along([calcPaddingHorizontal(contentWidth), navBarTitleLeft(presentStyle, presentMode)]),
            right: props.showRightShareButton ? along([side, SHARE_BUTTON_SPACE]) : side,
            height: along(config.titleLineHeight),
          },
        ]}
      >
        <TitleLine
          {...line}
          along={along}
          config={config}
          title={props.title}
          titleNode={props.titleNode}
          titleStyle={props.titleStyle}
          desc={props.desc}
        />
      </Animated.View>
      {hasSubTitle && (
        <Animated.View
          style={[
            styles.placed,
            {
              top: along(dimensions.subTitleTop),
              left: side,
              right: side,
              opacity: along(config.subTitleOpacity),
            },
          ]}
        >
          <SubTitle
            {...line}
            subTitle={subTitle}
            subTitleNode={subTitleNode}
            subTitleStyle={props.subTitleStyle}
          />
        </Animated.View>
      )}
      {hasRightButton && (
        <Animated.View style={[styles.placed, { top: along(dimensions.rightTitleTop), right: side }]}>
          {rightButtonComponent ?? (
            <RightButton title={rightButtonTitle ?? ''} theme={theme} onPress={props.clickRightButton} />
          )}
        </Animated.View>
      )}
      {tabs?.length ? (
        <>
          <TabArea
            {...props}
            theme={theme}
            styleConfig={styleConfig}
            top={along([tabTop + insetTop, tabTopInBar + insetTop])}
            tabs={tabs}
            tabBarStyle={props.tabBarStyle ?? 1}
            initialIndex={initialIndex}
          />
          {!props.hideTabBottomBorder && (
            <Animated.View
              style={[
                styles.border,
                { height: hairline(), backgroundColor: themeColors(theme, Colour.text, 0.08), opacity },
              ]}
            />
          )}
        </>
      ) : (
        <CurvedEdge
          theme={theme}
          styleConfig={styleConfig}
          extraHeight={extraHeight}
          hidden={props.hiddenRadiusArea}
          style={props.radiusAreaInnerStyle}
        />
      )}
      {props.showBackButton && (
        <BackButton {...bar} presentMode={presentMode} tintColor={props.backButtonTintColor || backTint} />
      )}
      {props.showRightShareButton && (
        <ShareButton
          {...bar}
          tintColor={themeColors(theme, Colour.text)}
          onPress={props.clickRightShareButton}
        />
      )}
    </Animated.View>
  );
}

/**
 * `memo` skips a render if all props are identical, so arrays, nodes and callbacks created anew by
 * the parent defeat it. The two functions are attached so that a screen can size its list with the
 * same numbers as the header.
 */
const GradientListHeader = Object.assign(memo(Header), { animConfig, animHeightRange });

export default GradientListHeader;

/**
 * The header and its parts are positioned absolutely, so the header takes no space in the page and
 * the list must leave room for it.
 */
const styles = StyleSheet.create({
  header: { position: 'absolute', top: 0, left: 0, right: 0 },
  fill: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0 },
  placed: { position: 'absolute' },
  titleLine: { position: 'absolute', flexDirection: 'row', alignItems: 'flex-end' },
  border: { position: 'absolute', left: 0, right: 0, bottom: 0 },
});
