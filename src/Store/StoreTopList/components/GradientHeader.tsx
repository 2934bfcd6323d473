/*
 * Gives the shared `GradientListHeader` a fixed title font, theme colours for the back button and
 * tab area, and a tab bar picked by `tabBarStyle`. The caller's props go through to the wrapped
 * header, and the values set here override them. The exported component also carries the wrapped
 * header's animation members, so a caller can work out heights from this component alone.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import GradientListHeader, {
  type GradientListHeaderProps,
  styleConfigDefault,
} from 'src/Core/Components/GradientListHeader';
import ScrollableTabBar from 'src/Core/ScrollableTabBar';

export { styleConfigDefault };

const [SEGMENTS, PILLS] = [1, 2];

/** Leaves out the options that this header sets itself. */
type GradientHeaderProps = Omit<
  GradientListHeaderProps,
  | 'titleStyle'
  | 'subTitleStyle'
  | 'backButtonTintColor'
  | 'showRightShareButton'
  | 'clickRightShareButton'
  | 'gradientDirection'
  | 'extraHeight'
  | 'tabBarComponent'
  | 'tabAreaStyle'
  | 'hideTabBottomBorder'
  | 'tabs'
> & { tabs?: readonly string[] };

/** A `GradientListHeader` with a serif title. With `tabBarStyle` 2 its tabs are pills, otherwise texts. */
function Header(props: GradientHeaderProps) {
  // The default counts only inside this function: the spread below still passes `tabBarStyle` on
  // as the caller gave it.
  const { tabs, tabBarStyle = SEGMENTS, contentWidth, initialIndex, titleNode } = props;
  const theme = useTheme();
  const pills = tabBarStyle === PILLS && tabs && (
    <ScrollableTabBar
      tabs={tabs}
      width={contentWidth}
      initialIndex={initialIndex}
      targetIndex={initialIndex}
      onChange={props.onChange}
      style={styles.pills}
    />
  );
  // The spread has to come first so that the values after it win. Style 1 leaves `tabBarComponent`
  // undefined, while style 2 without `tabs` puts an empty view there.
  return (
    <GradientListHeader
      {...props}
      titleStyle={styles.title}
      titleNode={titleNode == null ? undefined : <LKText style={styles.title}>{titleNode}</LKText>}
      backButtonTintColor={themeColors(theme, Colour.title)}
      tabBarComponent={tabBarStyle === SEGMENTS ? undefined : pills || <View />}
      tabAreaStyle={{
        backgroundColor: themeColors(theme, Colour.bar),
        alignItems: pills ? 'stretch' : 'center',
        // The row of pills has a side padding of its own, so that it scrolls from edge to edge.
        paddingHorizontal: pills ? 0 : calcPaddingHorizontal(contentWidth),
      }}
    />
  );
}

/**
 * `memo` returns a new component object without these members, so they are copied onto it.
 */
const { animConfig, animHeightRange } = GradientListHeader;
const GradientHeader = Object.assign(memo(Header), { animConfig, animHeightRange });

export default GradientHeader;

const styles = StyleSheet.create({
  title: { fontFamily: 'SourceHanSerifCN-Bold', fontWeight: 'normal' },
  pills: { marginTop: 4 },
});
