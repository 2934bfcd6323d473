/*
 * Draws a line of the device's hairline height in the separator colour of the current theme,
 * shortened on both sides by `inset`.
 */
import { View } from 'react-native';
import { hairline } from 'src/Common/kit/device';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';

export default function Separator({ inset = 0 }: { inset?: number }) {
  return (
    <View
      style={{
        height: hairline(),
        marginHorizontal: inset,
        backgroundColor: themeColors(useTheme(), Colour.separator),
      }}
    />
  );
}
