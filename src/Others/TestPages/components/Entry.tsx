/*
 * A line of text in the accent colour that acts as a button and calls `onPress`.
 */
import { Text } from 'react-native';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';

export default function Entry({ name, onPress }: { name: string; onPress: () => void }) {
  return (
    <CustomTouchable accessibilityRole="button" style={styles.entry} onPress={onPress}>
      <Text style={styles.name}>{name}</Text>
    </CustomTouchable>
  );
}

/**
 * The margin belongs to the entry, so entries stacked in a plain view stand 20 points apart.
 */
const styles = EStyleSheet.create({
  entry: { marginTop: 20 },
  name: { fontSize: 16, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.accent) },
});
