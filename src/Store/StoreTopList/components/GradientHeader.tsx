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

/** What only the general header offers is left out. */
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

/** The general collapsing header with a serif title. Its `tabBarStyle` 2 means pills, not text tabs. */
function Header(props: GradientHeaderProps) {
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
        // The pills bring the side inset themselves, and scroll from edge to edge.
        paddingHorizontal: pills ? 0 : calcPaddingHorizontal(contentWidth),
      }}
    />
  );
}

const { animConfig, animHeightRange } = GradientListHeader;
const GradientHeader = Object.assign(memo(Header), { animConfig, animHeightRange });

export default GradientHeader;

const styles = StyleSheet.create({
  title: { fontFamily: 'SourceHanSerifCN-Bold', fontWeight: 'normal' },
  pills: { marginTop: 4 },
});
