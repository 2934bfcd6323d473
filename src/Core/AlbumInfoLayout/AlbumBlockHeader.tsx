/*
 * Draws the header of a section: a title line and a subtitle on the left, and an optional
 * component at the right edge. The left side becomes a button if the caller handles clicks on the
 * title. Sizes come from the shared block metrics and colours from the theme unless the server
 * sends its own. The usual link for the right edge is exported as a separate component, which the
 * caller passes in as `tailComponent`.
 */
import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { useFontChangeEvent } from 'src/Core/hooks/useFontChangeEvent';
import { CalcSubTitleStyle, CalcTitleStyle, type TitleType } from './utils/blockMetrics';

export { CalcSubTitleStyle, CalcTitleStyle, TitleType } from './utils/blockMetrics';

export interface AlbumBlockHeaderProps {
  /**
   * The title line appears if this or `imageTitleComponent` is given. `titleComponent` alone does
   * not bring it up.
   */
  titleText?: string;
  titleType?: TitleType;
  /** The theme's colour is used when this is absent or empty. The server sends one only on holidays. */
  titleColor?: string;
  /**
   * Comes after the colour and the calculated size, so it can override both. It cannot change the
   * opacity, which is set last.
   */
  titleStyle?: StyleProp<TextStyle>;
  /**
   * An empty text leaves out the subtitle and its space.
   */
  subTitleText?: string;
  subTitleColor?: string;
  /** Rendered before the title. */
  imageTitleComponent?: ReactNode;
  /** Rendered instead of the title. */
  titleComponent?: ReactNode;
  /** Rendered at the right edge. */
  tailComponent?: ReactNode;
  /**
   * Covers the title and the subtitle but not the tail, which handles its own presses.
   */
  handleClickTitle?: () => void;
  darkMode?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The header of a store section. */
export default function AlbumBlockHeader({
  titleText,
  titleType,
  titleColor,
  titleStyle,
  subTitleText,
  subTitleColor,
  imageTitleComponent,
  titleComponent,
  tailComponent,
  handleClickTitle,
  style,
}: AlbumBlockHeaderProps) {
  // Counts the registered fonts. Counts of 0, 1 and 2 give an opacity of 1, 0.99 and 1, so each
  // step changes a prop of the title by an amount that is hardly visible. The subtitle does not
  // need this, as it sets no font family of its own.
  const [, fontCount] = useFontChangeEvent();
  // A text rendered before its font was registered keeps the fallback font until one of its props changes.
  const rerenderStyle = { opacity: fontCount % 2 === 1 ? 0.99 : 1 };
  // Built once and placed into either the button or the plain view below. `??` lets a
  // `titleComponent` of null or undefined fall back to the text, while the conditions on the texts
  // also reject empty strings.
  const titles = (
    <>
      {titleText || imageTitleComponent ? (
        <View style={layout.titleLine}>
          {imageTitleComponent}
          {titleComponent ?? (
            <LKText
              numberOfLines={1}
              ellipsizeMode="middle"
              style={[
                styles.title,
                titleColor ? { color: titleColor } : undefined,
                CalcTitleStyle(titleType),
                titleStyle,
                rerenderStyle,
              ]}
            >
              {titleText}
            </LKText>
          )}
        </View>
      ) : null}
      {subTitleText ? (
        <LKText
          numberOfLines={1}
          ellipsizeMode="middle"
          style={[styles.subTitle, subTitleColor ? { color: subTitleColor } : undefined, CalcSubTitleStyle()]}
        >
          {subTitleText}
        </LKText>
      ) : null}
    </>
  );
  // The left side may shrink and the spacer takes the free width. A long title is therefore
  // shortened in the middle, and the tail keeps its place at the right edge.
  return (
    <View style={style}>
      <View style={layout.row}>
        {handleClickTitle ? (
          <CustomTouchable style={layout.left} onPress={handleClickTitle} accessibilityRole="button">
            {titles}
          </CustomTouchable>
        ) : (
          <View style={layout.left}>{titles}</View>
        )}
        <View style={layout.spacer} />
        {tailComponent ? <View style={layout.right}>{tailComponent}</View> : null}
      </View>
    </View>
  );
}

interface TailProps {
  text?: string;
  handleClick?: () => void;
}

/** The link to all items of a section, at the right edge of its header. */
export function DefaultAlbumBlockHeaderTailComponent({ text, handleClick }: TailProps) {
  // The click handler is optional, and an empty `text` gives the default label.
  return (
    <CustomTouchable
      style={layout.tail}
      activeOpacity={0.7}
      onPress={() => handleClick?.()}
      accessibilityRole="button"
    >
      <LKText style={styles.tailText}>{text || '查看全部'}</LKText>
    </CustomTouchable>
  );
}

/**
 * Children of a row are stretched to its height by default, so the automatic top margin of `tail`
 * pushes the link down to the bottom of the header.
 */
const layout = StyleSheet.create({
  row: { flexDirection: 'row' },
  left: { flexShrink: 1 },
  titleLine: { flexDirection: 'row', alignItems: 'center' },
  spacer: { flex: 1 },
  right: { marginLeft: 20 },
  tail: { marginTop: 'auto' },
});

/**
 * Styles with colours of the theme are kept here, apart from the plain layout above, which is the
 * same in every theme.
 */
const styles = EStyleSheet.create({
  title: { flexShrink: 1, fontFamily: 'SourceHanSerifCN-Bold', color: BaseColorsFunc(Colour.sectionTitle) },
  subTitle: { color: BaseColorsFunc(Colour.subtitle) },
  tailText: {
    marginBottom: 2,
    fontSize: 16,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.accent),
  },
});
