/*
 * Draws a rounded, themed card around its children, with side margins calculated from the width in
 * the native props context. The caller's style comes last in the style array, so it overrides the
 * margins, corners and background set here, and a card can add its own padding through it.
 */
import type { ReactNode } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { useDimensionInfo } from 'src/Core/context/NativePropsContext';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface AlbumBaseCardProps {
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
}

/** Background and margins shared by all cards about an album. */
export default function AlbumBaseCard({ children, style }: AlbumBaseCardProps) {
  const styles = useEStyleSheetFix(sheet);
  const { width } = useDimensionInfo();
  return (
    <View style={[styles.card, { marginHorizontal: calcPaddingHorizontal(width) }, style]}>{children}</View>
  );
}

const sheet = EStyleSheet.create({
  card: { marginTop: 16, borderRadius: 12, backgroundColor: BaseColorsFunc(Colour.card) },
});
