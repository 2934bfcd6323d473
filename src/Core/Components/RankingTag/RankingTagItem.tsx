/*
 * Draws a tag as one or two tinted segments: the name and, if the album has a position, its rank.
 * `tagColours` chooses the colours, and `segment` builds both parts from them, so that they differ
 * only in opacity, words and shrinking. A clickable tag gets an arrow at its end and passes a
 * press to `open`, which prepares the link and hands it to the host.
 */
import type { ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { type RankingTag, tagColours } from './tagColours';

export type { RankingTag } from './tagColours';

export enum TagListStyle {
  Default = 0,
  Small = 1,
}

export const TagHeightDefault = 24;
export const TagHeightSmall = 20;

/** Height in points of a row of tags. */
export function GetTagListHeightWithStyle(style?: TagListStyle): number {
  // The tag takes its own height from here too, so space that is reserved with this function fits
  // it. Without a style the result is 24.
  return style === TagListStyle.Small ? TagHeightSmall : TagHeightDefault;
}

interface RankingTagItemProps {
  tag: RankingTag;
  /**
   * Affects the tint and its opacities only. The neutral text colour follows the app's theme
   * instead.
   */
  darkMode?: boolean;
  /** Whether a tap opens the tag's page. */
  clickable?: boolean;
  /** Opens the tag's page as a full page, even if its link asks for a modal sheet. */
  forcePush?: boolean;
  tagStyle?: TagListStyle;
  /** Fallback title colour for a tag that has none. */
  customTitleColor?: string;
  /**
   * Applied last, so it can override the height and the corner radius.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * Makes a link ask for a full page: `x?a=1&ps=0` becomes `x?a=1&ps=1`, and a link without the
 * parameter gets it appended, with `?` if it has no query yet.
 */
function pushed(link: string): string {
  const asPage = link.replace('&ps=0', '&ps=1');
  if (asPage.includes('&ps=1')) {
    return asPage;
  }
  return `${asPage}${asPage.includes('?') ? '&' : '?'}ps=1`;
}

function open({ scheme, rank }: RankingTag, forcePush: boolean): void {
  if (!scheme) {
    return;
  }
  console.log('handleClickTag scheme', scheme);
  const link = forcePush && Platform.OS === 'ios' ? pushed(scheme) : scheme;
  // The rank is passed on unchanged, so position 3 gives an `initialIndex` of 3. A tag without a
  // rank gives 0.
  BridgeManager.navigateToURL(link, { initialIndex: rank || 0 });
}

/** A tag of an album: a ranking with the album's position in it, or a word. */
export default function RankingTagItem({
  tag,
  darkMode = false,
  clickable = false,
  ...props
}: RankingTagItemProps) {
  const { forcePush = false, tagStyle, customTitleColor, style } = props;
  const theme = useTheme();
  const { tint, text, nameLayer, rankLayer } = tagColours(
    tag,
    darkMode,
    customTitleColor ?? themeColors(theme, Colour.author),
  );
  const isSmall = tagStyle === TagListStyle.Small;
  const textStyle = [styles.text, { fontSize: isSmall ? 10 : 11, color: text }];
  const frame = [
    styles.frame,
    { height: GetTagListHeightWithStyle(tagStyle), borderRadius: isSmall ? 4 : 6 },
    style,
  ];

  // `text` can be empty, because `??` lets an empty `customTitleColor` through. The arrow then
  // needs a colour of its own.
  const arrow = clickable && (
    <LKImage
      imageKey="tagArrow"
      source={require('assets/icon_tag_arrow.png')}
      style={[styles.arrow, { tintColor: text || themeColors(theme, Colour.reviewer) }]}
    />
  );
  // The tint is a separate layer, because an opacity on the segment itself would fade the words
  // too. It comes first, so that it lies beneath them. To truncate the name, both the segment and
  // its text must be able to shrink.
  const segment = (opacity: number, words: ReactNode, end: ReactNode, givesWay = false) => (
    <View style={[styles.segment, givesWay && styles.shrinking]}>
      <View style={[StyleSheet.absoluteFill, { backgroundColor: tint, opacity }]} />
      <LKText numberOfLines={1} style={[textStyle, givesWay && styles.shrinking]}>
        {words}
      </LKText>
      {end}
    </View>
  );
  // A boolean, not the rank itself: React Native cannot render a bare 0 outside a text.
  const hasRank = (tag.rank ?? 0) > 0;
  // The arrow appears once, in whichever segment is last.
  const content = (
    <>
      {segment(nameLayer, tag.name, !hasRank && arrow, true)}
      {hasRank && segment(rankLayer, `No.${tag.rank}`, arrow)}
    </>
  );
  // A tag that is not clickable is a plain view, so a touchable around it still receives the tap.
  return clickable ? (
    <CustomTouchable
      style={frame}
      activeOpacity={0.7}
      accessibilityRole="button"
      onPress={() => open(tag, forcePush)}
    >
      {content}
    </CustomTouchable>
  ) : (
    <View style={frame}>{content}</View>
  );
}

const styles = StyleSheet.create({
  frame: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  segment: { height: '100%', flexDirection: 'row', alignItems: 'center', paddingHorizontal: 8 },
  text: { fontFamily: 'DIN-Medium', fontWeight: FontWeightBold },
  /** If space is short, the name is truncated, not the rank. */
  shrinking: { flexShrink: 1 },
  arrow: { width: 6, height: 10, marginLeft: 3 },
});
