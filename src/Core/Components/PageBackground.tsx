import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { themeColors } from 'src/Common/utils/ThemeManager';

/** Fills the screen with a colour of the palette, by default the page's. */
export default function PageBackground({
  colour = 100,
  children,
}: {
  colour?: number;
  children?: ReactNode;
}) {
  return <View style={{ flex: 1, backgroundColor: themeColors(useTheme(), colour) }}>{children}</View>;
}
