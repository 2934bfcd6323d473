import { Component, type ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { type Category, calcSpreadLayout, TILE_HEIGHT, tileColors } from './categoryTiles';

export type { Category } from './categoryTiles';

interface CategoryGridItemProps {
  category: Category;
  tmpColors?: readonly string[] | null;
  handleClick?: () => void;
  style?: StyleProp<ViewStyle>;
}

const LEFT = { x: 0, y: 0 };
const RIGHT = { x: 1, y: 0 };

export default class CategoryGridItem extends Component<CategoryGridItemProps> {
  static ItemHeight = (): number => TILE_HEIGHT;
  static calcSpreadLayout = calcSpreadLayout;

  render(): ReactNode {
    const { category, tmpColors, handleClick, style } = this.props;
    const colors = tileColors(category, tmpColors);
    const content = (
      <CustomTouchable
        style={styles.touchable}
        activeOpacity={0.7}
        onPress={() => handleClick?.()}
        accessibilityRole="button"
      >
        <View style={styles.texts}>
          <LKText numberOfLines={1} style={[styles.title, !colors && styles.plainTitle]}>
            {category.title}
          </LKText>
          {category.subTitle ? (
            <LKText numberOfLines={1} style={[styles.subTitle, !colors && styles.plainSubTitle]}>
              {category.subTitle}
            </LKText>
          ) : null}
        </View>
      </CustomTouchable>
    );
    return colors ? (
      <LinearGradient colors={[...colors]} start={LEFT} end={RIGHT} style={[styles.tile, style]}>
        {content}
      </LinearGradient>
    ) : (
      <View style={[styles.tile, styles.plainTile, style]}>{content}</View>
    );
  }
}

const styles = EStyleSheet.create({
  tile: { height: TILE_HEIGHT, borderRadius: 8, overflow: 'hidden' },
  touchable: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: 16,
    paddingRight: 8,
  },
  texts: { flexShrink: 1, paddingVertical: 12 },
  title: { fontSize: 16, lineHeight: 22, fontWeight: FontWeightBold, color: 'rgba(255, 255, 255, 1)' },
  subTitle: { marginTop: 1, fontSize: 11, lineHeight: 18, color: 'rgba(255, 255, 255, 0.75)' },
  // For tiles without a gradient, whose texts must be dark.
  plainTile: { backgroundColor: BaseColorsFunc(Colour.card) },
  plainTitle: { color: BaseColorsFunc(Colour.title) },
  plainSubTitle: { color: BaseColorsFunc(Colour.subtitle) },
});
