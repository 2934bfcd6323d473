/*
 * Renders a row with an optional label, a text input and an optional component on the right, and
 * puts an optional footer below the row in the same card. The input is controlled: it shows
 * `text`, and edits go to the parent through `onChangeText`, which must come back as a new `text`.
 * The focus is set through one ref, either by the effect that watches `focus` or by a tap on the
 * row. `multiline` switches row, label and field together between a low and a tall layout.
 */
import { type ReactNode, useEffect, useRef } from 'react';
import {
  Platform,
  Pressable,
  type StyleProp,
  TextInput,
  type TextInputProps,
  View,
  type ViewStyle,
} from 'react-native';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { BaseColorsFunc, Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { useEStyleSheetFix } from 'src/Core/hooks/useEStyleSheetFix';

/**
 * Props that a parent may set on the input itself. They are passed on unchanged, while the
 * remaining ones, such as `value` and the placeholder colour, are decided by the component.
 */
type FieldProps = Pick<
  TextInputProps,
  | 'onChangeText'
  | 'onFocus'
  | 'editable'
  | 'keyboardType'
  | 'placeholder'
  | 'maxLength'
  | 'multiline'
  | 'autoFocus'
  | 'textContentType'
>;

interface Props extends FieldProps {
  text: string;
  /**
   * Also the name that a screen reader announces for the field. If it is missing or empty, no
   * label is drawn and the field starts at the left padding of the row.
   */
  label?: string;
  /** In points. By default the label is as wide as its text. */
  labelWidth?: number;
  /** The field gets the focus each time this becomes true. */
  focus?: boolean;
  /**
   * Shares the row with the field, which shrinks to make room for it.
   */
  rightComponent?: ReactNode;
  /**
   * Drawn below the row. The row then gives up its bottom padding, so the footer has to bring its
   * own spacing.
   */
  footerComponent?: ReactNode;
  style?: StyleProp<ViewStyle>;
  onSizeChange?: TextInputProps['onContentSizeChange'];
}

/** A card with a labelled text field. */
export default function ApplyPodcastInput(props: Props) {
  // Whatever is not named here ends up in `field`. It is spread on the input first, so the props
  // written after it win.
  const { text, label, labelWidth, focus, rightComponent, footerComponent, style, onSizeChange, ...field } =
    props;
  const { multiline } = field;
  const styles = useEStyleSheetFix(sheet);
  const theme = useTheme();
  const input = useRef<TextInput>(null);

  useEffect(() => {
    // A change to false does not take the focus away. It is still needed, because the effect runs
    // on changes and can't react to a second true in a row.
    if (focus) {
      input.current?.focus();
    }
  }, [focus]);

  return (
    <View style={[styles.card, style]}>
      {/* If the whole row were accessible, a screen reader could not reach the field. */}
      <Pressable
        accessible={false}
        style={[
          styles.row,
          multiline ? styles.tallRow : styles.lowRow,
          footerComponent != null && styles.aboveFooter,
        ]}
        onPress={() => input.current?.focus()}
      >
        {label ? (
          <LKText
            style={[
              styles.label,
              multiline && styles.tallLabel,
              labelWidth ? { width: labelWidth } : styles.freeLabel,
            ]}
          >
            {label}
          </LKText>
        ) : null}
        <TextInput
          {...field}
          ref={input}
          value={text}
          ignoreMarkedTextChange
          accessibilityLabel={label}
          allowFontScaling={false}
          placeholderTextColor={themeColors(theme, Colour.arrow)}
          style={[styles.field, multiline ? styles.tallField : styles.lowField]}
          onContentSizeChange={onSizeChange}
        />
        {rightComponent}
      </Pressable>
      {footerComponent}
    </View>
  );
}

/**
 * `aboveFooter` has to come after `tallRow` in the style list, since its bottom padding of 0
 * replaces the 16 there. `lowField` stretches over the full 54 points of `lowRow`, so a tap above
 * or below the text still hits the input.
 */
const sheet = EStyleSheet.create({
  card: { borderRadius: 10, backgroundColor: BaseColorsFunc(Colour.card) },
  row: { flexDirection: 'row', paddingLeft: 16, paddingRight: 12 },
  lowRow: { alignItems: 'center', height: 54 },
  tallRow: { alignItems: 'flex-start', paddingTop: 16, paddingBottom: 16 },
  aboveFooter: { paddingBottom: 0 },
  label: { height: 23, fontSize: 15, lineHeight: 23, color: BaseColorsFunc(Colour.description) },
  tallLabel: { marginTop: 1.5 },
  freeLabel: { marginRight: 16 },
  field: {
    flex: 1,
    minWidth: 0,
    marginRight: 4,
    padding: 0,
    fontSize: 15,
    color: BaseColorsFunc(Colour.title),
  },
  lowField: { alignSelf: 'stretch', textAlignVertical: 'center' },
  tallField: {
    // Narrow phones need more lines for the same text.
    minHeight: () => (Platform.OS === 'android' ? 126 : 110),
    paddingTop: () => (Platform.OS === 'android' ? 2 : 0),
    lineHeight: 22,
    textAlignVertical: 'top',
  },
});
