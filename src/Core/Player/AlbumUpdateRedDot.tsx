/*
 * Draws a round dot in the accent colour of the theme, or nothing if the album is missing or has
 * no update.
 */
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';

interface Props {
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
  size: number;
  albumInfo?: { isUpdate?: boolean | number } | null;
}

/** Red dot on an album that has new tracks. */
export function AlbumUpdateRedDot({ darkMode, style, size, albumInfo }: Props) {
  if (!albumInfo?.isUpdate) {
    return null;
  }
  const dot: ViewStyle = {
    width: size,
    height: size,
    borderRadius: size,
    backgroundColor: themeColors(darkMode ? 'dark' : 'white', Colour.accent),
  };
  // The dot's own style comes last, so the caller's style can position it but not change its size
  // or colour.
  return <View style={[style, dot]} />;
}
