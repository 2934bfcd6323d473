/*
 * Shows a list of text options in a bottom sheet. The `ref` goes straight to `BottomModal`, so the
 * parent shows and hides the sheet itself, and a tap on a row does no more than call that row's
 * `onPress`.
 */
import type { Ref } from 'react';
import { View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal2 } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import BottomModal, { type BottomModalHandle } from 'src/Core/Components/BottomModal';
import { FontWeightBold } from 'src/Core/Constant';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface Row {
  /**
   * Also the React key of the row, so two rows of one sheet must not have the same text.
   */
  text: string;
  onPress: () => void;
}

/** A bottom sheet with a few options. The parent must close it. */
export default function RowsSheet({ ref, rows }: { ref?: Ref<BottomModalHandle>; rows: readonly Row[] }) {
  const styles = useEStyleSheetFix(sheet);
  // The bottom inset is added as padding inside the sheet, below the last row, so the rows stay
  // clear of that area while the sheet's background still extends through it.
  const { width, modalInsetBottom } = useDimensionInfo();
  return (
    <BottomModal ref={ref}>
      <View style={{ paddingHorizontal: calcPaddingHorizontal2(width), paddingBottom: modalInsetBottom }}>
        {rows.map(({ text, onPress }) => (
          <CustomTouchable key={text} style={styles.row} accessibilityRole="button" onPress={onPress}>
            <LKText style={styles.text}>{text}</LKText>
          </CustomTouchable>
        ))}
      </View>
    </BottomModal>
  );
}

const sheet = EStyleSheet.create({
  row: { height: 56, justifyContent: 'center', alignItems: 'flex-start' },
  text: { fontSize: 15, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.title) },
});
