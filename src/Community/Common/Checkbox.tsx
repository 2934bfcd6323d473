/*
 * Draws one of two radio images, tinted by the theme, for the boolean it is given; it holds no
 * state and handles no press.
 */
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/** The checkbox of a picker's row. */
export default function Checkbox({ isSelected }: { isSelected: boolean }) {
  const styles = useEStyleSheetFix(sheet);
  return (
    <LKImage
      imageKey={isSelected ? 'radioCheck' : 'radio'}
      source={isSelected ? require('assets/icon_radio_checked.png') : require('assets/icon_radio.png')}
      style={[styles.tick, isSelected ? styles.on : styles.off]}
    />
  );
}

/**
 * The size and margin are shared by both states, so a row's text does not shift when its selection
 * changes.
 */
const sheet = EStyleSheet.create({
  tick: { width: 18, height: 18, marginRight: 16 },
  on: { tintColor: BaseColorsFunc(Colour.accent) },
  off: { tintColor: BaseColorsFunc(Colour.unchecked) },
});
