/*
 * Renders one weekly offer's button in one of three looks, chosen by `offerState`: claimed,
 * claimable or still short of listening time. The looks share one pill, and the claimable one
 * alone reacts to a tap, which hands the item to `onClaim`. The button stores nothing, so after a
 * claim it changes once the caller passes an item with `alreadyHas` set, as `withClaimed`
 * produces.
 */
import { type StyleProp, type TextStyle, View } from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { missingTimeText, offerState } from './offers';
import type { WeeklyExchangeItem } from './records';

interface Props {
  item: WeeklyExchangeItem;
  /** Label while the offer can be claimed. */
  claimText: string;
  /** Colour of the label while the required listening time has not been reached. */
  pendingColour: Colour;
  /**
   * Used in the pending label only. The other two labels ignore it.
   */
  digitStyle?: StyleProp<TextStyle>;
  onClaim: (item: WeeklyExchangeItem) => void;
}

/** The button beside a weekly offer. It can only be tapped while the offer can be claimed. */
export default function OfferButton({ item, claimText, pendingColour, digitStyle, onClaim }: Props) {
  const styles = useEStyleSheetFix(sheet);
  // Only the pending look needs the theme, but a hook has to run on every render, so it stays
  // above the `switch`.
  const theme = useTheme();
  // A claim outranks the time: 61 missing seconds with `alreadyHas` still count as claimed.
  switch (offerState(item)) {
    case 'claimed':
      return (
        <View style={styles.pill}>
          <LKImage imageKey="share" source={require('assets/time_wallet_shared.png')} style={styles.mark} />
          <LKText style={styles.label}>已领取</LKText>
        </View>
      );
    case 'claimable':
      return (
        <CustomTouchable
          style={styles.pill}
          activeOpacity={0.75}
          accessibilityRole="button"
          onPress={() => onClaim(item)}
        >
          <LKText style={styles.label}>{claimText}</LKText>
        </CustomTouchable>
      );
    // Pending: 61 missing seconds are shown as 2 minutes. The colour comes last in the style array
    // so that it replaces the accent colour of `label`.
    default:
      return (
        <View style={styles.pill}>
          <LKText numberOfLines={1} style={[styles.label, { color: themeColors(theme, pendingColour) }]}>
            {BusinessUtils.formatTextWithNumber(missingTimeText(item), digitStyle)}
          </LKText>
        </View>
      );
  }
}

const sheet = EStyleSheet.create({
  pill: {
    width: 88,
    height: 32,
    marginLeft: 10,
    borderRadius: 16,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  mark: { width: 12, height: 9, marginRight: 4, tintColor: BaseColorsFunc(Colour.accent) },
  label: { fontSize: 12, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
