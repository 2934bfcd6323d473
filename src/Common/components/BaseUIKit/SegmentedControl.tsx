import { memo, type ReactElement, useMemo } from 'react';
import {
  Animated,
  Platform,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import CustomTouchable from '../CustomTouchable';
import ShadowView, { type ShadowConfig } from '../ShadowView';
import LKText from './LKText';

interface SegmentedControlStyle {
  /** Space in points between the characters of a two-character title. */
  letterSpacing?: number;
  container?: { paddingHorizontal?: number; paddingVertical?: number };
  activeBgShadow?: ShadowConfig;
  title?: StyleProp<TextStyle>;
}

/** An element is rendered inside the segment's text, and inherits its font and colour. */
export type TabTitle = string | ReactElement;

interface SegmentedControlProps {
  tabs: readonly TabTitle[];
  width: number;
  /** Index of the segment whose title is highlighted. The parent controls it. */
  initialIndex?: number;
  onChange?: (index: number) => void;
  /** The pager's position: 0 is the first page, 0.5 halfway to the second. Moves the active background. */
  scrollTabValue?: Animated.Value;
  /** Unread counts by segment index. */
  unreadCounts?: Readonly<Record<number, number | undefined>>;
  styleConfig?: SegmentedControlStyle;
  style?: StyleProp<ViewStyle>;
}

const DEFAULT_SHADOW: ShadowConfig = { radius: 14, alpha: 0.2, elevation: 4 };

function UnreadBadge({ count }: { count: number }) {
  return (
    <View style={[styles.badge, count > 9 && styles.wideBadge]}>
      <LKText style={styles.badgeText}>{count > 999 ? '999+' : count}</LKText>
    </View>
  );
}

/** Removes the letter spacing that iOS adds after the last character, so that the title is centred. */
function titleParts(title: TabTitle) {
  if (typeof title !== 'string') {
    return title;
  }
  const [first, ...rest] = title;
  return Platform.OS === 'ios' && rest.length === 1 ? (
    <>
      {first}
      <LKText style={styles.lastCharacter}>{rest}</LKText>
    </>
  ) : (
    title
  );
}

/** Segments of equal width in a pill. A light background slides under the active one. */
function SegmentedControl({
  tabs,
  width,
  initialIndex,
  onChange,
  scrollTabValue,
  unreadCounts,
  styleConfig = {},
  style,
}: SegmentedControlProps) {
  const theme = useTheme();
  const { letterSpacing = 4, container, activeBgShadow = DEFAULT_SHADOW, title: titleStyle } = styleConfig;
  const { paddingHorizontal = 4, paddingVertical = 4 } = container ?? {};
  const segmentWidth = (width - 2 * paddingHorizontal) / tabs.length;
  const lastIndex = tabs.length - 1;

  const translateX = useMemo(
    () =>
      lastIndex > 0
        ? scrollTabValue?.interpolate({
            inputRange: [0, lastIndex],
            outputRange: [0, segmentWidth * lastIndex],
            extrapolate: 'clamp',
          })
        : undefined,
    [scrollTabValue, segmentWidth, lastIndex],
  );

  return (
    <View
      style={[
        styles.control,
        { width, paddingHorizontal, paddingVertical, backgroundColor: themeColors(theme, Colour.text, 0.06) },
        style,
      ]}
    >
      <Animated.View
        style={[
          styles.active,
          { width: segmentWidth, marginVertical: paddingVertical, marginHorizontal: paddingHorizontal },
          translateX && { transform: [{ translateX }] },
        ]}
      >
        <ShadowView
          style={[styles.background, theme === 'dark' && styles.darkBackground]}
          shadowConfig={activeBgShadow}
        />
      </Animated.View>
      {tabs.map((title, index) => (
        <CustomTouchable
          // biome-ignore lint/suspicious/noArrayIndexKey: titles may repeat.
          key={index}
          style={styles.segment}
          activeOpacity={1}
          hitSlop={{ top: 6, bottom: 6 }}
          accessible
          accessibilityRole="button"
          accessibilityState={{ selected: index === initialIndex }}
          testID="ViewID_SegmentedControlItem"
          onPress={() => onChange?.(index)}
        >
          <LKText
            numberOfLines={1}
            style={[
              styles.title,
              {
                color: themeColors(theme, index === initialIndex ? Colour.text : Colour.reviewer),
                letterSpacing: typeof title === 'string' && [...title].length === 2 ? letterSpacing : 0,
              },
              titleStyle,
            ]}
          >
            {titleParts(title)}
          </LKText>
          {(unreadCounts?.[index] ?? 0) > 0 && <UnreadBadge count={unreadCounts?.[index] as number} />}
        </CustomTouchable>
      ))}
    </View>
  );
}

export default memo(SegmentedControl);

const styles = StyleSheet.create({
  control: { flexDirection: 'row', alignItems: 'center', borderRadius: 18, overflow: 'hidden' },
  active: { position: 'absolute', left: 0, top: 0, bottom: 0 },
  background: {
    flex: 1,
    borderRadius: 18,
    backgroundColor: 'rgba(255, 255, 255, 1)',
    shadowColor: 'rgba(0, 0, 0, 0.08)',
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.08,
  },
  darkBackground: { backgroundColor: 'rgba(255, 255, 255, 0.08)' },
  segment: {
    flex: 1,
    height: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 2,
    elevation: 9,
  },
  title: { fontSize: 12, lineHeight: 28, fontWeight: 'bold', textAlign: 'center' },
  lastCharacter: { letterSpacing: 0 },
  badge: {
    height: 14,
    minWidth: 14,
    marginLeft: 2,
    borderRadius: 7,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: '#FF3C5A',
  },
  wideBadge: { paddingHorizontal: 4 },
  badgeText: { fontFamily: 'DIN-Bold', fontSize: 10, color: '#fff' },
});
