/*
 * Draws a bottom sheet whose two buttons pass the current offer back to the caller. It keeps no
 * state: the parent opens and closes it through `modalRef` and sets the offer through `item`.
 * Pressing a button does not close the sheet here; that is left to the handlers, because the sheet
 * should stay when an advertisement cannot be shown.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import LinearGradient from 'react-native-linear-gradient';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import BottomModal, { type BottomModalHandle } from 'src/Core/Components/BottomModal';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { hoursWithItem } from 'src/Core/TimeWallet/offers';
import type { WeeklyExchangeItem } from 'src/Core/TimeWallet/records';

interface Props {
  /**
   * An empty object until the first offer is tapped, so the texts below must also cope with an
   * offer without fields.
   */
  item: WeeklyExchangeItem;
  modalRef: Ref<BottomModalHandle>;
  onClickShare: (item: WeeklyExchangeItem) => void;
  onClickWatchAD: (item: WeeklyExchangeItem) => void;
}

/** Sheet with the two ways to claim an offer: sharing, or watching an advertisement. */
export default function TimeExchangeModePanel({ item, modalRef, onClickShare, onClickWatchAD }: Props) {
  const styles = useEStyleSheetFix(sheet);
  const { modalInsetBottom } = useDimensionInfo();
  // A function that returns elements, not a component. A component declared here would be a new
  // type at every render, and React would mount the buttons again each time.
  const button = (label: string, onPress: Props['onClickShare']) => (
    <CustomTouchable style={styles.button} accessibilityRole="button" onPress={() => onPress(item)}>
      <LinearGradient
        colors={['#FF6939', '#FF117E']}
        start={{ x: 0, y: 0.5 }}
        end={{ x: 1, y: 0.5 }}
        style={styles.fill}
      >
        <LKText style={styles.label}>{label}</LKText>
      </LinearGradient>
    </CustomTouchable>
  );
  // Of the texts, just the number of hours depends on the offer; the 30 minutes are fixed. The
  // inset is added here because it is known only at run time.
  return (
    <BottomModal ref={modalRef}>
      <View style={[styles.body, { paddingBottom: modalInsetBottom }]}>
        <LKText style={styles.title}>{BusinessUtils.formatTextWithNumber('领取 30 分钟免费时长')}</LKText>
        <LKText style={styles.reason}>
          {BusinessUtils.formatTextWithNumber(`收听满 ${hoursWithItem(item)} 小时奖励`)}
        </LKText>
        {button('看广告领取', onClickWatchAD)}
        {button('分享领取', onClickShare)}
      </View>
    </BottomModal>
  );
}

/**
 * The radius of `fill` is half its height, 24 of 48, which makes the ends round. Change both
 * together.
 */
const sheet = EStyleSheet.create({
  body: { paddingTop: 20, paddingHorizontal: 32 },
  title: {
    fontSize: 18,
    lineHeight: 26,
    fontWeight: FontWeightBold,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.title),
  },
  reason: {
    marginTop: 8,
    marginBottom: 32,
    fontSize: 14,
    lineHeight: 20,
    textAlign: 'center',
    color: BaseColorsFunc(Colour.label),
  },
  button: { marginBottom: 16 },
  fill: { height: 48, borderRadius: 24, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 15, fontWeight: FontWeightBold, color: 'white' },
});
