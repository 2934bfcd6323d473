/*
 * Draws the texts of a header: a title line with animated sizes and a subtitle with fixed ones.
 * For the title line, `along` turns pairs from the animation configuration into values that follow
 * the scrolling, so it needs animated elements, while the subtitle takes its sizes from the style
 * configuration. On a gradient the built-in colours come from the white theme whatever the current
 * theme is. Nodes passed in take precedence over plain strings.
 */
import type { ReactNode } from 'react';
import { Animated, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { Theme } from 'src/Common/styleSheet';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { FontWeightBold } from 'src/Core/Constant';
import { toText } from 'src/Core/utils/toText';
import type { Interpolate } from './interpolate';
import type { HeaderAnimConfig, HeaderColour, HeaderStyleConfig } from './metrics';

/** Resolves a colour of the style configuration for a theme. */
export const colourIn = (theme: Theme, colour: HeaderColour | null): string | undefined =>
  typeof colour === 'function' ? colour(theme) : (colour ?? undefined);

interface LineProps {
  theme: Theme;
  styleConfig: HeaderStyleConfig;
  /** True if the header has a gradient background. */
  isOnGradient: boolean;
  /**
   * Makes room for the button: a plain title keeps its limit of 70 percent and the subtitle gets
   * 80. Without the button both may take the full width.
   */
  hasRightButton: boolean;
}

interface TitleLineProps extends LineProps {
  /**
   * Takes a pair of expanded and collapsed values, such as 24 and 19 for the font size, and gives
   * the value for the current scroll position.
   */
  along: Interpolate;
  config: HeaderAnimConfig;
  title?: string;
  /**
   * Replaces `title` unless it is null or undefined, so even an empty string does. `titleStyle`
   * then has no effect.
   */
  titleNode?: ReactNode;
  titleStyle?: StyleProp<TextStyle>;
  desc?: string;
}

/** The title, followed by a slash and a short text. */
export function TitleLine(props: TitleLineProps) {
  const { theme, styleConfig, isOnGradient, hasRightButton, along, config } = props;
  const { title, titleNode, titleStyle, desc } = props;
  const color = isOnGradient ? themeColors('white', Colour.textOnColour) : themeColors(theme, Colour.text);
  // Comes after the base styles but before `titleStyle`, so a caller can override even the
  // animated sizes of a plain title.
  const style = {
    fontSize: along(config.titleFontSize),
    lineHeight: along(config.titleLineHeight),
    fontWeight: styleConfig.titleFontWeight,
    color,
  };
  // A fragment, so that the title, the slash and the short text become direct children of the
  // caller's container, which lays them out. The slash is a thin view turned by 45 degrees. An
  // empty `title` or `desc` draws nothing.
  return (
    <>
      {titleNode != null && (
        <Animated.Text numberOfLines={1} allowFontScaling={false} style={[styles.title, style]}>
          {titleNode}
        </Animated.Text>
      )}
      {titleNode == null && title ? (
        <Animated.Text
          numberOfLines={1}
          allowFontScaling={false}
          style={[styles.title, !hasRightButton && styles.wide, style, titleStyle]}
          testID="ViewID_GradientListHeaderTitle"
        >
          {toText(title)}
        </Animated.Text>
      ) : null}
      {desc ? (
        <>
          <Animated.View
            style={[
              styles.slash,
              {
                marginBottom: along(config.descImageBottom),
                backgroundColor: isOnGradient
                  ? themeColors('white', Colour.textOnColour, 0.75)
                  : themeColors(theme, Colour.text, 0.5),
              },
            ]}
          />
          <Animated.Text
            numberOfLines={1}
            allowFontScaling={false}
            style={[styles.desc, { color, marginBottom: along(config.descBottom) }]}
          >
            {toText(desc)}
          </Animated.Text>
        </>
      ) : null}
    </>
  );
}

interface SubTitleProps extends LineProps {
  subTitle?: string;
  subTitleNode?: ReactNode;
  subTitleStyle?: StyleProp<TextStyle>;
}

export function SubTitle(props: SubTitleProps) {
  const { theme, styleConfig, isOnGradient, hasRightButton, subTitle, subTitleNode, subTitleStyle } = props;
  // The node is returned as it is, without the width limit and the colours below, so it must bring
  // its own style. `subTitle` and `subTitleStyle` are then ignored.
  if (subTitleNode != null) {
    return subTitleNode;
  }
  // `subTitleStyle` follows this in the array and wins. A null colour in the configuration becomes
  // undefined, so no colour is set here.
  const style = {
    fontFamily: styleConfig.subTitleFontFamily,
    fontSize: styleConfig.subTitleFontSize,
    lineHeight: styleConfig.subTitleLineHeight,
    fontWeight: styleConfig.subTitleFontWeight,
    color: isOnGradient
      ? themeColors('white', Colour.textOnColour, 0.75)
      : colourIn(theme, styleConfig.subTitleColor),
  };
  return (
    <View style={{ maxWidth: hasRightButton ? '80%' : '100%' }}>
      <LKText numberOfLines={1} style={[style, subTitleStyle]}>
        {subTitle}
      </LKText>
    </View>
  );
}

/**
 * `wide` must follow `title` in a style array to lift the limit of 70 percent. `flexShrink` lets a
 * long title give way to the short text beside it.
 */
const styles = StyleSheet.create({
  title: { flexShrink: 1, maxWidth: '70%' },
  wide: { maxWidth: '100%' },
  slash: { width: 1, height: 16, marginHorizontal: 11, transform: [{ translateX: -1 }, { rotate: '45deg' }] },
  desc: { fontSize: 15, lineHeight: 21, fontWeight: FontWeightBold },
});
