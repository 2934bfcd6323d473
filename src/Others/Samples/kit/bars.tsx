/*
 * Shows navigation bars in fixed states, and one over a scrolling page. The fixed ones come from a
 * list of partial props laid over common defaults. Page reports each scroll offset to its bar
 * through the bar's handle, and the bar decides from it whether its background shows.
 */
import { useRef } from 'react';
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import NavigationBar, {
  type NavigationBarHandle,
  type NavigationBarProps,
} from 'src/Common/components/NavigationBar/NavigationBar';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';

/**
 * Shared by the bars, the boxes around them and the top padding of the scrolling page. They must
 * stay equal, or a bar would cover the first row or leave a gap above it.
 */
const HEIGHT = 44;

const Share = ({ darkMode }: { darkMode: boolean }) => (
  <CustomTouchable accessibilityRole="button" accessibilityLabel="分享" onPress={() => {}}>
    <Image
      source={require('assets/icon_navigation_share.png')}
      tintColor={themeColors(darkMode ? 'dark' : 'white', Colour.title)}
    />
  </CustomTouchable>
);

/**
 * A function of the theme, because the Share button in the last entry needs it for its tint. What
 * an entry leaves out keeps the value that the sample sets before the spread.
 */
const bars = (darkMode: boolean): Partial<NavigationBarProps>[] => [
  { title: '听友点评', showBackButton: true },
  { title: '听友点评', showBackButton: true, presentMode: true, defaultVisible: true },
  {
    title: '一路向北，从春天的码头到冬天的林场，一共四十二个晚上',
    showBackButton: true,
    rightItemsNode: <Share darkMode={darkMode} />,
    defaultVisible: true,
  },
];

/**
 * Twelve rows of 40 and the padding of 44 make 524, well over the box of 180, so there are 344
 * points to scroll.
 */
const lines = Array.from({ length: 12 }, (_, index) => `第 ${index + 1} 集`);

function Page({ darkMode }: { darkMode: boolean }) {
  // Going through a ref keeps the offset out of React state, so Page does not render again on each
  // scroll event.
  const bar = useRef<NavigationBarHandle>(null);
  return (
    <View style={styles.scrolling}>
      <ScrollView
        nestedScrollEnabled
        contentContainerStyle={{ paddingTop: HEIGHT }}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) =>
          bar.current?.updateEffectVisibleWithOffset(nativeEvent.contentOffset.y)
        }
      >
        {lines.map((line) => (
          <LKText
            key={line}
            style={[styles.line, { color: themeColors(darkMode ? 'dark' : 'white', Colour.title) }]}
          >
            {line}
          </LKText>
        ))}
      </ScrollView>
      <NavigationBar
        cRef={bar}
        height={HEIGHT}
        navigationBarHeight={HEIGHT}
        darkMode={darkMode}
        title="雾港来信"
        showBackButton
        backButtonAction={() => {}}
      />
    </View>
  );
}

export const samples = [
  {
    title: 'Navigation bars: without and with a background, with a long title',
    // Each bar sits in a box of its own height, and the gap of 16 separates the boxes.
    render: (darkMode: boolean) => (
      <View style={styles.bars}>
        {bars(darkMode).map((bar, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: the bars never change.
          <View key={index} style={styles.page}>
            <NavigationBar
              height={HEIGHT}
              navigationBarHeight={HEIGHT}
              darkMode={darkMode}
              backButtonAction={() => {}}
              {...bar}
            />
          </View>
        ))}
      </View>
    ),
  },
  {
    title: 'Navigation bar whose background appears when the page scrolls',
    render: (darkMode: boolean) => <Page darkMode={darkMode} />,
  },
];

const styles = StyleSheet.create({
  bars: { gap: 16 },
  page: { height: HEIGHT },
  scrolling: { height: 180 },
  line: { paddingHorizontal: 18, fontSize: 15, lineHeight: 40 },
});
