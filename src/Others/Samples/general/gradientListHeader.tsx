/*
 * Builds a small scrolling list under a `GradientListHeader` to show how the header collapses. The
 * scroll offset drives an animated value, which is mapped to a progress from 0 to 1 and passed to
 * the header. The heights for this mapping come from the header's own static functions, so list
 * and header agree on the distance. Samples add titles, tabs and gradients through props that are
 * spread last.
 */
import { useState } from 'react';
import { Animated, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import GradientListHeader, {
  type GradientListHeaderProps,
  styleConfigDefault,
} from 'src/Core/Components/GradientListHeader';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';

/**
 * The bar heights are fixed numbers, since the header sits in a box within the page and not at the
 * top of the screen.
 */
const STATUS_BAR = 20;
const NAVIGATION_BAR = 44;
/**
 * Comes to 64 and is used twice, as the header's top inset and in the top padding of the list.
 * Both must match, or the first row would not start below the header.
 */
const BARS = STATUS_BAR + NAVIGATION_BAR;
/**
 * Twenty rows of 48 points make 960, well over the box of 300, so there is enough to scroll. The
 * number makes each text unique, as its use as a key requires.
 */
const rows = Array.from({ length: 20 }, (_, index) => `第 ${index + 1} 夜`);

/** A list whose header collapses when it is scrolled. */
function List({ darkMode, ...props }: Partial<GradientListHeaderProps> & { darkMode: boolean }) {
  const { width } = useDimensionInfo();
  // The initialiser creates the animated value once and state keeps it across renders. A new value
  // on each render would lose the scroll position.
  const [offset] = useState(() => new Animated.Value(0));
  const [tab, setTab] = useState(0);
  const [scrollTabValue] = useState(() => new Animated.Value(0));
  const config = GradientListHeader.animConfig(false, false);
  // The range depends on the subtitle and the tabs, so it has to be computed from the same props
  // and the same `config` that the header gets. The list is padded by the expanded height plus the
  // bars.
  const [expanded, collapsed] = GradientListHeader.animHeightRange(props.subTitle, props.tabs, config);
  // With heights of 120 and 50, for example, the range is 70 points, so an offset of 35 gives 0.5.
  // Clamping holds the progress at 1 further down and at 0 when the list is pulled beyond its top.
  const progress = offset.interpolate({
    inputRange: [0, expanded - collapsed],
    outputRange: [0, 1],
    extrapolate: 'clamp',
  });
  const theme = darkMode ? 'dark' : 'white';
  return (
    <View style={{ height: 300, overflow: 'hidden', backgroundColor: themeColors(theme, Colour.bar) }}>
      <Animated.ScrollView
        nestedScrollEnabled
        scrollEventThrottle={16}
        onScroll={Animated.event([{ nativeEvent: { contentOffset: { y: offset } } }], {
          useNativeDriver: false,
        })}
        contentContainerStyle={{
          paddingTop: expanded + BARS,
          paddingHorizontal: calcPaddingHorizontal(width),
        }}
      >
        {rows.map((row) => (
          <LKText key={row} style={{ fontSize: 16, lineHeight: 48, color: themeColors(theme, Colour.title) }}>
            {row}
          </LKText>
        ))}
      </Animated.ScrollView>
      <GradientListHeader
        darkMode={darkMode}
        animateValue={progress}
        animConfig={config}
        statusBarHeight={STATUS_BAR}
        navigationBarHeight={NAVIGATION_BAR}
        insetTop={BARS}
        contentWidth={width}
        showBackButton
        initialIndex={tab}
        scrollTabValue={scrollTabValue}
        onChange={(index) => {
          // The chosen tab is kept twice: as state for `initialIndex`, and as an animated value
          // for the header.
          setTab(index);
          // `setValue` jumps to the new index without a transition.
          scrollTabValue.setValue(index);
        }}
        {...props}
      />
    </View>
  );
}

export const samples = [
  {
    title: 'List header',
    // Has no tabs, so the collapse range comes from the subtitle and the config alone.
    render: (darkMode: boolean) => (
      <List
        darkMode={darkMode}
        title="订阅"
        desc="山中夜话"
        subTitle="一共 128 位听众"
        rightButtonTitle="订阅统计"
      />
    ),
  },
  {
    title: 'List header with segments',
    render: (darkMode: boolean) => (
      <List
        darkMode={darkMode}
        title="睡前听什么：给睡不着的人准备的一百个长长的故事"
        tabs={['热播', '新书', '完本']}
        showRightShareButton
      />
    ),
  },
  {
    title: 'List header with text tabs on a gradient',
    // Gives a node in place of a title string. The style config copies the defaults and changes
    // only the tab padding; the copy leaves the shared default object untouched.
    render: (darkMode: boolean) => (
      <List
        darkMode={darkMode}
        titleNode={
          <LKText style={{ color: themeColors(darkMode ? 'dark' : 'white', Colour.text) }}>历史</LKText>
        }
        backButtonTintColor={themeColors(darkMode ? 'dark' : 'white', Colour.text)}
        tabs={['全部', '先秦', '两汉', '魏晋', '隋唐']}
        tabBarStyle={2}
        styleConfig={{ ...styleConfigDefault, tabPaddingHorizontal: 0 }}
        gradientColors={['rgba(76, 110, 172, 0.4)', 'rgba(76, 110, 172, 0)']}
        gradientDirection={1}
        style={{ backgroundColor: themeColors(darkMode ? 'dark' : 'white', Colour.page) }}
      />
    ),
  },
  {
    title: 'List header on a gradient',
    // Two opaque colours here, whereas the gradient of the sample before fades to full
    // transparency over a page colour.
    render: (darkMode: boolean) => (
      <List
        darkMode={darkMode}
        title="本周精选"
        subTitle="编辑在地铁上听完的"
        gradientColors={['#A96C35', '#D4A96A']}
      />
    ),
  },
];
