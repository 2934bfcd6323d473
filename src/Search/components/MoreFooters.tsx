// The footers below a group of tracks or an album, which open more results of the same type.

import { Image, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import EStyleSheet from 'src/Common/styleSheet';
import { BaseColorsFunc, Colour } from 'src/Common/utils/ThemeManager';
import BusinessUtils from 'src/Core/BusinessUtils';
import { FontWeightBold } from 'src/Core/Constant';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';
import { CoverMarginRight, CoverSize, Scope } from '../constants';
import type { RowProps } from '../domain/rowContext';
import { Separator, sideOf } from './rowParts';

/**
 * The parent decides what a press opens; the footers only draw the row and call onPress.
 */
type FooterProps = RowProps & { onPress: () => void };

/**
 * Both pictures get their final colour from the tintColor in the styles, which replaces the colour
 * of their visible pixels.
 */
const arrowOf = (darkMode: boolean) =>
  darkMode ? require('assets/icon_title_arrow.png') : require('assets/icon_title_arrow_white.png');

/** A small link with a text from the server, aligned with the texts above it. */
export function MoreLink({ item, list, onPress, spaceBelow }: FooterProps & { spaceBelow: number }) {
  // The space below is padding of the outer view, so it comes after the separator and not between
  // the link and the line. Long texts are shortened in the middle, which keeps their beginning and
  // end readable.
  const styles = useEStyleSheetFix(sheet);
  return (
    <View style={{ paddingHorizontal: sideOf(list), paddingBottom: spaceBelow }}>
      <CustomTouchable style={styles.link} hitSlop={10} accessibilityRole="button" onPress={onPress}>
        <LKText numberOfLines={1} ellipsizeMode="middle" style={styles.linkText}>
          {item.scopeTips}
        </LKText>
        <Image source={arrowOf(list.darkMode)} style={styles.arrow} />
      </CustomTouchable>
      <Separator list={list} />
    </View>
  );
}

/** A button that opens the tab with more tracks or albums. It is larger for albums. */
export function MorePill({ item, list, onPress, type }: FooterProps & { type: 'tracks' | 'albums' }) {
  // The text is built here from the keyword and the count, with the keyword in the accent colour.
  // The exception is a footer for tracks whose scope is Scope.lists, which shows the text from the
  // server. For the keyword 雨 a footer for tracks reads 更多 雨 相关节目 followed by the count, and one
  // for albums has 相关专辑 instead.
  const styles = useEStyleSheetFix(sheet);
  // The large styles come after the base styles in each array, so they win where both set a value:
  // the height becomes 44 instead of 32, and the rest of the pill stays as it is.
  const isLarge = type === 'albums';
  return (
    <CustomTouchable
      style={[styles.pill, isLarge && styles.largePill, { marginHorizontal: sideOf(list) }]}
      accessibilityRole="button"
      onPress={onPress}
    >
      <LKText numberOfLines={1} ellipsizeMode="middle" style={[styles.pillText, isLarge && styles.largeText]}>
        {!isLarge && item.scope === Scope.lists ? (
          item.scopeTips
        ) : (
          <>
            更多 <LKText style={styles.keyword}>{list.keyword}</LKText> 相关{isLarge ? '专辑' : '节目'} ·{' '}
            {BusinessUtils.formatCountNumber(item.scopeCount)}
          </>
        )}
      </LKText>
      <Image source={arrowOf(list.darkMode)} style={[styles.arrow, isLarge && styles.largeArrow]} />
    </CustomTouchable>
  );
}

/**
 * The two texts place their arrows differently. linkText only shrinks, so the arrow follows
 * directly after a short text and is still visible after a long one. pillText fills the row with
 * flex: 1 and so pushes the arrow to the right end. The left margin of link is the width of a
 * cover and its gap, which lines it up with the texts beside the covers.
 */
const sheet = EStyleSheet.create({
  link: {
    marginTop: -6,
    marginLeft: CoverSize + CoverMarginRight,
    flexDirection: 'row',
    alignItems: 'center',
  },
  linkText: { flexShrink: 1, fontSize: 12, lineHeight: 16, color: BaseColorsFunc(Colour.link) },
  arrow: { width: 6, height: 12, marginLeft: 5, tintColor: BaseColorsFunc(Colour.arrow) },
  pill: {
    height: 32,
    paddingLeft: 20,
    paddingRight: 16,
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 22,
    backgroundColor: BaseColorsFunc(Colour.chip),
  },
  pillText: {
    flex: 1,
    fontSize: 12,
    lineHeight: 22,
    fontWeight: FontWeightBold,
    color: BaseColorsFunc(Colour.label),
  },
  keyword: { color: BaseColorsFunc(Colour.accent) },
  largePill: { height: 44, marginVertical: 8 },
  largeText: { fontSize: 14 },
  largeArrow: { width: 10, height: 18, marginLeft: 4 },
});
