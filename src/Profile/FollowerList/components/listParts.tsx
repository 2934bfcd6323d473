// Components between, below or instead of the rows of a relation list.

import { Image, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { EmptyViewPaddingBottom } from 'src/Common/components/EmptyView/EmptyView';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

export function LimitNote({ text, width }: { text: string; width: number }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={[styles.note, { marginHorizontal: calcPaddingHorizontal(width) + 4 }]}>
      <LKText style={styles.faintText}>{BusinessUtils.formatTextWithNumber(text, styles.digits)}</LKText>
    </View>
  );
}

export function Divider({ text }: { text: string }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.divider}>
      <LKText style={styles.faintText}>{text}</LKText>
    </View>
  );
}

export function EmptyText({ text, width, top }: { text: string; width: number; top: number }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={[styles.square, { width, height: width, marginTop: top }]}>
      <LKText style={styles.emptyText}>{text}</LKText>
    </View>
  );
}

export function PermissionButton({ onPress }: { onPress: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={styles.centre}>
      <CustomTouchable style={styles.button} activeOpacity={0.7} accessibilityRole="button" onPress={onPress}>
        <LKText style={styles.buttonText}>去Mivo授权好友关系</LKText>
        <Image source={require('assets/icon_arrow_large.png')} style={styles.arrow} />
      </CustomTouchable>
    </View>
  );
}

const lineColour = BaseColorsFunc(Colour.text, 0.1);

const sheet = EStyleSheet.create({
  note: { paddingTop: 20, paddingBottom: 10, borderTopWidth: hairline, borderColor: lineColour },
  divider: {
    height: 84,
    justifyContent: 'center',
    marginHorizontal: 16,
    borderTopWidth: hairline,
    borderBottomWidth: hairline,
    borderColor: lineColour,
  },
  faintText: { fontSize: 12, lineHeight: 18, textAlign: 'center', color: BaseColorsFunc(Colour.hint) },
  digits: { fontFamily: 'DIN-Regular' },
  // Can shrink, because on a landscape screen the centre of the square would be below the bottom edge.
  square: { flexShrink: 1, alignItems: 'center', justifyContent: 'center' },
  emptyText: {
    fontSize: 14,
    lineHeight: 20,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.reviewer),
  },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingBottom: EmptyViewPaddingBottom },
  button: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: 30,
    borderRadius: 24,
    backgroundColor: BaseColorsFunc(Colour.text, 0.04),
  },
  buttonText: { fontSize: 14, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
  arrow: { width: 8, height: 13, marginLeft: 2, tintColor: BaseColorsFunc(Colour.title) },
});
