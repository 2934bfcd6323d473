/*
 * Lays out a cover, a name and a listen count side by side. The caller passes the cover as a
 * finished element and adjusts the look through styles, so the row itself knows nothing about
 * album records or taps.
 */
import type { ReactNode } from 'react';
import { type StyleProp, type TextStyle, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

interface AlbumRowProps {
  cover: ReactNode;
  name: string | undefined;
  /**
   * Longer names are cut off after this many lines.
   */
  nameLines: number;
  nameStyle?: StyleProp<TextStyle>;
  /** Undefined if unknown: the line then has no number. */
  listenCount: number | undefined;
  /**
   * Applied after the row's own style, so it can override the margin, padding or background.
   */
  style: StyleProp<ViewStyle>;
  /** Rendered on top of the row. */
  children?: ReactNode;
}

/** An album on a ranking card. */
export default function AlbumRow({
  cover,
  name,
  nameLines,
  nameStyle,
  listenCount,
  style,
  children,
}: AlbumRowProps) {
  const styles = useEStyleSheetFix(sheet);
  const color = useTheme() === 'dark' ? 'rgba(255, 255, 255, 0.7)' : 'rgb(136, 136, 136)';
  // Only a null or undefined count becomes a blank; 0 is formatted like other numbers. The blank
  // keeps a text in the number's place.
  return (
    <View style={[styles.row, style]}>
      {cover}
      <View style={styles.texts}>
        <LKText numberOfLines={nameLines} style={[styles.name, nameStyle]}>
          {name}
        </LKText>
        {/* Two texts, so that a narrow card wraps after the number and not inside a word. */}
        <View style={styles.listenLine}>
          <LKText style={[styles.listens, { color }]}>
            {listenCount == null ? ' ' : BusinessUtils.formatCountNumber(listenCount)}
          </LKText>
          <LKText style={[styles.listens, { color }]}>次收听</LKText>
        </View>
      </View>
      {children}
    </View>
  );
}

/**
 * `overflow: 'hidden'` clips the content to rounded corners that the caller sets. The texts take
 * the width left beside the cover.
 */
const sheet = EStyleSheet.create({
  row: { marginTop: 8, padding: 8, flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  texts: { flex: 1, marginLeft: 8 },
  name: { fontSize: 12, lineHeight: 16, fontWeight: FontWeightBold, color: BaseColorsFunc(Colour.text) },
  listenLine: { marginTop: 3, flexDirection: 'row', flexWrap: 'wrap' },
  listens: { fontSize: 10, lineHeight: 14 },
});
