/*
 * Draws the two forms of the search field on one shared background: a text input with a clear
 * button, and a button that shows tips. The input is controlled: the parent passes the text in,
 * and typing or clearing goes back to it through callbacks. The button remembers the tip that the
 * rotating tips component last reported and hands it to the screen on a tap.
 */
import { type ReactNode, type Ref, useCallback, useRef } from 'react';
import {
  Animated,
  type StyleProp,
  TextInput,
  type TextInputProps,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import CustomTouchable from 'src/Common/components/CustomTouchable';
import type { Id } from 'src/Common/hostRecords';
import type { SearchTip } from './SearchTips';
import SearchTipsComponent from './SearchTipsComponent';
import styles from './styles';

/**
 * Allows animated values, because the style ends up on an `Animated.View`.
 */
export type FieldStyle = Animated.WithAnimatedValue<StyleProp<ViewStyle>>;

interface FieldBackgroundProps {
  darkMode: boolean;
  /**
   * Applied after the default style, so it can override the colour or shape of the background.
   */
  style?: FieldStyle;
  children?: ReactNode;
}

/** The rounded background and the magnifier, for both types of field. */
function FieldBackground({ darkMode, style, children }: FieldBackgroundProps) {
  return (
    <Animated.View
      style={[styles.fieldBackground, style]}
      collapsable={false}
      externalData={{ componentType: 'textField' }}
    >
      <LKImage
        source={
          darkMode
            ? require('assets/icon_search_magnifier_dark.png')
            : require('assets/icon_search_magnifier.png')
        }
        imageKey="SearchBar_magnifier"
        style={styles.magnifier}
      />
      {children}
    </Animated.View>
  );
}

/** The field's callbacks that a screen can set. */
export type FieldEvents = Pick<
  TextInputProps,
  | 'onBlur'
  | 'onFocus'
  | 'onChange'
  | 'onChangeText'
  | 'onEndEditing'
  | 'onKeyPress'
  | 'onSubmitEditing'
  | 'onSelectionChange'
>;

interface SearchFieldProps extends FieldEvents {
  inputRef: Ref<TextInput>;
  text: string;
  placeholder: string;
  /**
   * Keeps the return key enabled while the field is empty, for a screen that supplies its own tip
   * to search for.
   */
  canSubmitEmpty: boolean;
  /**
   * Must empty `text` in the parent. The button only reports the tap, and the input goes on
   * showing what `text` holds.
   */
  onClear: () => void;
  darkMode: boolean;
  autoFocus?: boolean;
  ignoreMarkedTextChange?: boolean;
  style?: FieldStyle;
}

/** The field as a text input. */
export function SearchField(props: SearchFieldProps) {
  // What remains in `input` is the placeholder, `autoFocus`, `ignoreMarkedTextChange` and the
  // event callbacks. It is spread first on the input, so the fixed props after it win if a name
  // occurs twice.
  const { inputRef, text, canSubmitEmpty, onClear, darkMode, style, ...input } = props;
  return (
    <View style={styles.field}>
      <FieldBackground darkMode={darkMode} style={style}>
        <TextInput
          {...input}
          ref={inputRef}
          value={text}
          style={styles.input}
          placeholderTextColor={styles.placeholder.color}
          allowFontScaling={false}
          clearButtonMode="never"
          returnKeyType="search"
          returnKeyLabel="search"
          enablesReturnKeyAutomatically={!canSubmitEmpty}
          keyboardAppearance={darkMode ? 'dark' : 'light'}
          underlineColorAndroid="transparent"
        />
        {text !== '' && (
          <TouchableOpacity
            style={styles.clear}
            accessibilityRole="button"
            accessibilityLabel="清除"
            onPress={onClear}
          >
            <LKImage
              source={
                darkMode
                  ? require('assets/icon_search_clear_dark.png')
                  : require('assets/icon_search_clear.png')
              }
              imageKey="SearchBar_clear"
              style={styles.clearIcon}
            />
          </TouchableOpacity>
        )}
      </FieldBackground>
    </View>
  );
}

interface TipFieldProps {
  /**
   * Must not be empty, because a tap falls back on the first tip.
   */
  tips: readonly SearchTip[];
  darkMode: boolean;
  rnAppId?: Id;
  onPress?: (tip: SearchTip) => void;
  style?: FieldStyle;
}

/** The field as a button that shows search tips. */
export function TipField({ tips, darkMode, rnAppId, onPress, style }: TipFieldProps) {
  // A ref instead of state: the tip is only read on a tap, so noting it needs no render.
  const shown = useRef<SearchTip>(undefined);
  // Keeps its identity between renders, so it never causes the pure tips component to render
  // again.
  const noteShown = useCallback((tip: SearchTip) => {
    shown.current = tip;
  }, []);
  return (
    <CustomTouchable
      style={styles.field}
      activeOpacity={1}
      accessibilityLabel="搜索框"
      accessibilityRole="button"
      testID="ViewID_GlobalSearchBar"
      onPress={() => {
        // After a change of the list, the last reported tip may no longer be visible.
        const tip = shown.current && tips.includes(shown.current) ? shown.current : tips[0];
        // The first tip is not reported when it appears. With the tips 甲 and 乙, a tap before the
        // first change therefore passes 甲 through the fallback, and a tap after the fade passes
        // the reported 乙.
        onPress?.(tip);
      }}
    >
      <FieldBackground darkMode={darkMode} style={style}>
        <SearchTipsComponent
          tips={tips}
          rnAppId={rnAppId}
          style={styles.tips}
          textStyle={styles.tip}
          onTipsChange={noteShown}
        />
      </FieldBackground>
    </CustomTouchable>
  );
}
