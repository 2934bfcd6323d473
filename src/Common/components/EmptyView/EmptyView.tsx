/*
 * Lays out a centred column with an optional spinner, title, subtitle, custom component and
 * button, each shown only if `config` asks for it. Colours come from the current theme, and the
 * caller's styles are applied after the defaults, so they win. The component keeps no state: the
 * caller decides what to show, and a tap goes back to it through `buttonAction`.
 */
import { memo, type ReactNode } from 'react';
import { Platform, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import LKText from '../BaseUIKit/LKText';
import CustomTouchable from '../CustomTouchable';
import OVActivityIndicator from '../NativeView/OVActivityIndicator';

export interface EmptyViewConfig {
  /**
   * Adds the spinner only when exactly true. It does not hide the texts or the button.
   */
  loading?: boolean;
  title?: string;
  subTitle?: string;
  /** Rendered below the texts. */
  buttonComponent?: ReactNode;
  /**
   * Without it there is no button, even if `buttonAction` is set.
   */
  buttonTitle?: string;
  /**
   * Called without the press event. If it is left out, a tap does nothing.
   */
  buttonAction?: () => void;
}

export interface EmptyViewProps {
  config: EmptyViewConfig;
  /** Style of the whole view. Its `button` field styles only the button. */
  style?: ViewStyle & { button?: StyleProp<ViewStyle> };
  /**
   * Applies to the title only, after its size and theme colour, so it can replace both.
   */
  titleStyle?: StyleProp<TextStyle>;
}

/**
 * The content is centred in what the padding leaves, so it moves up by half of it: 48 points for
 * 96, 10 for 20.
 */
const paddingBottom = () => (Platform.OS === 'ios' ? 96 : 20);

/** Bottom padding in points, which moves the content up. Other loading views use it for the same position. */
export const EmptyViewPaddingBottom = paddingBottom();

/** Shown instead of content that is loading, empty or has failed to load. */
function EmptyView({ config, style, titleStyle }: EmptyViewProps) {
  const theme = useTheme();
  // `button` is no style of the container, so it is split off here and goes to the button alone.
  const { button, ...containerStyle } = style ?? {};
  const { loading, title, subTitle, buttonComponent, buttonTitle, buttonAction } = config;
  return (
    <View style={[styles.container, { paddingBottom: paddingBottom() }, containerStyle]}>
      {loading === true && <OVActivityIndicator style={styles.spinner} />}
      {title ? (
        <LKText style={[styles.title, { color: themeColors(theme, Colour.description) }, titleStyle]}>
          {title}
        </LKText>
      ) : null}
      {subTitle ? (
        <LKText style={[styles.subTitle, { color: themeColors(theme, Colour.subtitle) }]}>{subTitle}</LKText>
      ) : null}
      {buttonComponent}
      {buttonTitle ? (
        <CustomTouchable
          style={[
            styles.button,
            (title || subTitle) && styles.buttonUnderText,
            { backgroundColor: themeColors(theme, Colour.text, 0.04) },
            button,
          ]}
          activeOpacity={0.75}
          accessibilityRole="button"
          onPress={() => buttonAction?.()}
        >
          <LKText style={[styles.buttonText, { color: themeColors(theme, Colour.title) }]}>
            {buttonTitle}
          </LKText>
        </CustomTouchable>
      ) : null}
    </View>
  );
}

/**
 * Skips a render only if the parent passes the same `config` and `style` objects again, since
 * `memo` compares props by identity.
 */
export default memo(EmptyView);

/**
 * A button on its own has a top margin of -6. Under a title or subtitle, `buttonUnderText` comes
 * later in the array and makes it 20.
 */
const styles = StyleSheet.create({
  container: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 20 },
  spinner: { width: 40, height: 25, marginTop: -36 },
  title: { fontSize: 14, fontWeight: 'bold', lineHeight: 22, textAlign: 'center' },
  subTitle: { marginTop: 8, fontSize: 12, lineHeight: 18, textAlign: 'center' },
  button: {
    minWidth: 160,
    height: 48,
    marginTop: -6,
    paddingHorizontal: 30,
    borderRadius: 24,
    alignItems: 'center',
    justifyContent: 'center',
  },
  buttonUnderText: { marginTop: 20 },
  buttonText: { fontSize: 14, fontWeight: 'bold' },
});
