/*
 * Draws a full-width button with a label that falls back to a default text. Its height comes from
 * the shared block metrics, which are exported again here as `styleConfig`, so the button and code
 * that calculates with the footer use the same number.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { footerStyleConfig } from './utils/blockMetrics';

export { footerStyleConfig as styleConfig } from './utils/blockMetrics';

interface AlbumBlockFooterProps {
  /**
   * An empty string also gives the default label, because the fallback uses `||`.
   */
  buttonText?: string;
  /**
   * May be absent. The button is still drawn then, and a press does nothing.
   */
  buttonAction?: () => void;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The button at the bottom of a store section. */
export default function AlbumBlockFooter({ buttonText, buttonAction, style }: AlbumBlockFooterProps) {
  return (
    <View style={style}>
      <CustomTouchable
        style={styles.button}
        activeOpacity={0.7}
        onPress={() => buttonAction?.()}
        accessibilityRole="button"
      >
        <LKText numberOfLines={1} style={styles.label}>
          {buttonText || '查看全部'}
        </LKText>
      </CustomTouchable>
    </View>
  );
}

/**
 * The height is fixed and the label is centred in it, so a change belongs in `footerStyleConfig`
 * and not here.
 */
const styles = EStyleSheet.create({
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    height: footerStyleConfig.height,
    paddingHorizontal: 16,
    borderRadius: 12,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  label: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
});
