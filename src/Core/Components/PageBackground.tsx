/*
 * Looks up a named colour in the current theme and paints it behind the children, in a view that
 * stretches to fill its flex parent.
 */
import type { ReactNode } from 'react';
import { View } from 'react-native';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';

/** Fills its parent with a background colour. */
export default function PageBackground({
  colour = Colour.page,
  children,
}: {
  colour?: Colour;
  children?: ReactNode;
}) {
  return <View style={{ flex: 1, backgroundColor: themeColors(useTheme(), colour) }}>{children}</View>;
}
