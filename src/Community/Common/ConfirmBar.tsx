/*
 * Shows a button fixed to the bottom edge of a picker and passes presses on to its owner. It keeps
 * no selection of its own: the count it is given decides the text, the opacity and whether a press
 * counts. The bar takes its height from the same hook that is exported for the list's bottom
 * space, so the two agree.
 */
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EffectBackgroundView from 'src/Common/components/EffectBackgroundView';
import { hairline } from 'src/Common/kit/device';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { useNativeProps } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/**
 * It is also the line height of the button's text, so the single line fills this part of the bar
 * and sits in its middle.
 */
export const ConfirmTextHeight = 58;

/** Height of the bar in points. The list needs this space after its last row. */
export function useConfirmBarHeight(): number {
  const { insetBottom, isNotchedScreen } = useNativeProps();
  // With a calculated inset of 34, for example, the bar is 58 + 34 = 92 points high.
  return ConfirmTextHeight + BusinessUtils.calcInsetBottomWithNotchedScreen(insetBottom, isNotchedScreen);
}

/** The "done" button at the bottom of a picker. It has no effect while nothing is selected. */
export default function ConfirmBar({ count, onConfirm }: { count: number; onConfirm: () => void }) {
  const styles = useEStyleSheetFix(sheet);
  const { darkMode } = useNativeProps();
  // A count of 2 shows 完成 (2); a count of 0 shows the bare word at half opacity and drops the
  // press.
  return (
    <CustomTouchable
      style={[styles.bar, { height: useConfirmBarHeight() }]}
      activeOpacity={1}
      accessibilityRole="button"
      onPress={() => count > 0 && onConfirm()}
    >
      <EffectBackgroundView defaultVisible darkMode={darkMode} style={styles.backdrop} />
      <LKText style={[styles.text, count === 0 && styles.idle]}>
        {count > 0 ? `完成 (${count})` : '完成'}
      </LKText>
    </CustomTouchable>
  );
}

const sheet = EStyleSheet.create({
  bar: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    borderTopWidth: () => hairline(),
    borderTopColor: BaseColorsFunc(Colour.barLine),
  },
  backdrop: { zIndex: 0, borderBottomWidth: 0 },
  text: {
    fontSize: 16,
    lineHeight: ConfirmTextHeight,
    fontWeight: 'bold',
    textAlign: 'center',
    color: BaseColorsFunc(Colour.accent),
  },
  idle: { opacity: 0.5 },
});
