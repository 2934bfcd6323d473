/*
 * Draws a separator and below it a centred, touchable line of text, and leaves the action of a tap
 * to the caller.
 */
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import Separator from './Separator';

/** Last row of a card that shows only the beginning of a list. */
export default function SeeAllRow({ text, onPress }: { text: string; onPress: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  // A fragment adds no view of its own, so the separator and the row become direct children of the
  // card and follow its layout.
  return (
    <>
      <Separator />
      <CustomTouchable style={styles.row} activeOpacity={0.75} accessibilityRole="button" onPress={onPress}>
        <LKText numberOfLines={1} style={styles.text}>
          {BusinessUtils.formatTextWithNumber(text)}
        </LKText>
      </CustomTouchable>
    </>
  );
}

/**
 * The height is fixed: a text line of 18.2 points leaves 14.9 points above and below it in the 48.
 */
const sheet = EStyleSheet.create({
  row: { height: 48, paddingHorizontal: 16, alignItems: 'center', justifyContent: 'center' },
  text: { fontSize: 13, lineHeight: 18.2, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.author) },
});
