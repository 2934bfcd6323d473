/*
 * Draws the collapsing header of the weekly selection and computes the measures its animation
 * needs. `weeklyHeaderMetrics` comes first: its result is passed back in as `metrics`, and its
 * `distance` tells how far to scroll until the header has collapsed. `WeeklyHeader` then hands
 * `progress` to the shared gradient header and uses the same value for the badge, so both move
 * together.
 */
import { useMemo } from 'react';
import { Animated, StyleSheet } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { ScreenDimensions } from 'src/Common/hostProps';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { getTheme } from 'src/Core/BusinessUtils/colors';
import GradientListHeader, {
  type HeaderAnimConfig,
  styleConfigDefault,
} from 'src/Core/Components/GradientListHeader';
import { barsHeight } from 'src/Store/common/useScreen';

interface WeeklyHeaderProps {
  title: string;
  subTitle: string;
  darkMode: boolean;
  dimensions: ScreenDimensions;
  metrics: ReturnType<typeof weeklyHeaderMetrics>;
  /** 0 if expanded, 1 if collapsed. */
  progress: Animated.AnimatedInterpolation<number>;
}

const BADGE = { width: 128, height: 98 };
const COLLAPSED_BADGE_HEIGHT = 18;

/**
 * The keys must match what `getTheme` returns. Both gradient stops are equal, which gives a plain
 * area.
 */
const colours = {
  white: { background: ['#F8EEDF', '#F8EEDF'], text: '#745829' },
  dark: { background: ['#3E382F', '#3E382F'], text: '#FFE6BE' },
};

/** In points: the header's height below the bars, and the scroll offset at which it has collapsed. */
export function weeklyHeaderMetrics(presentMode: boolean, presentStyle: boolean) {
  // The overrides follow the spread, so they replace the shared values. Each pair lists the
  // expanded size first and the collapsed size second.
  const animConfig: HeaderAnimConfig = {
    ...GradientListHeader.animConfig(presentMode, presentStyle, { ...styleConfigDefault, titleMarginTop: 8 }),
    titleFontSize: [28, 19],
    titleLineHeight: [39, 26],
  };
  const [expanded, collapsed] = GradientListHeader.animHeightRange(null, null, animConfig);
  // With heights of 150 expanded and 90 collapsed, `distance` is 60.
  return { animConfig, expanded, distance: expanded - collapsed };
}

/** The header of the weekly selection. Its badge fades out while it collapses. */
export function WeeklyHeader({
  title,
  subTitle,
  darkMode,
  dimensions,
  metrics,
  progress,
}: WeeklyHeaderProps) {
  const theme = getTheme(darkMode);
  const { background, text: color } = colours[theme];
  const bars = barsHeight(dimensions);
  // Halfway, at 0.5, the badge is 58 high with an opacity of 0.5. Neither interpolation clamps, so
  // `progress` must stay between 0 and 1. The memo keeps the derived values until `progress` is
  // another object.
  const fading = useMemo(
    () => ({
      height: progress.interpolate({
        inputRange: [0, 1],
        outputRange: [BADGE.height, COLLAPSED_BADGE_HEIGHT],
      }),
      opacity: progress.interpolate({ inputRange: [0, 1], outputRange: [1, 0] }),
    }),
    [progress],
  );
  // The badge lies over the header and lets touches through to it. Its `top` puts its lower edge
  // on the expanded header's: with 150 expanded and bars of 88, 150 + 88 - 98 = 140, and 140 + 98
  // = 238 is the full height. Without a subtitle it sits 20 higher.
  return (
    <>
      <GradientListHeader
        extraHeight={-4}
        insetTop={bars}
        statusBarHeight={dimensions.statusBarHeight}
        navigationBarHeight={dimensions.navigationBarHeight}
        presentMode={dimensions.presentMode}
        presentStyle={dimensions.presentStyle}
        contentWidth={dimensions.width}
        animConfig={metrics.animConfig}
        animateValue={progress}
        titleNode={<LKText style={{ color }}>{title}</LKText>}
        subTitle={subTitle}
        subTitleStyle={{ color }}
        gradientColors={background}
        showBackButton
        backButtonTintColor={color}
        radiusAreaInnerStyle={{ backgroundColor: themeColors(theme, Colour.page) }}
      />
      <Animated.View
        pointerEvents="none"
        style={[styles.badge, { top: metrics.expanded + bars - BADGE.height - (subTitle ? 0 : 20) }, fading]}
      >
        <LKImage
          source={
            darkMode ? require('assets/icon_bg_selected_dark.png') : require('assets/icon_bg_selected.png')
          }
          imageKey="IconSelected"
          style={BADGE}
        />
      </Animated.View>
    </>
  );
}

/**
 * The image keeps its full size while the box around it gets lower, so `overflow` is needed to cut
 * it off from below.
 */
const styles = StyleSheet.create({
  badge: { position: 'absolute', right: 44, width: BADGE.width, overflow: 'hidden' },
});
