// The search field at the top of a list. It is either a text input, or a button that shows search tips and
// opens the search screen.

import { type ReactNode, type Ref, useCallback, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  type NativeSyntheticEvent,
  type TextInput,
  type TextInputChangeEventData,
  TouchableOpacity,
  View,
} from 'react-native';
import BridgeManager from 'src/Common/BridgeManager';
import LKImage from 'src/Common/components/BaseUIKit/LKImage';
import LKText from 'src/Common/components/BaseUIKit/LKText';
import type { Id } from 'src/Common/hostRecords';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { Colour, themeColors } from 'src/Common/utils/ThemeManager';
import { calcPaddingHorizontal } from 'src/Core/AlbumInfoLayout/utils/SizeCalcHelper';
import { type FieldEvents, type FieldStyle, SearchField, TipField } from './SearchField';
import { DEFAULT_SEARCH_TIPS, type SearchTip, useSearchTips } from './SearchTips';
import styles from './styles';

/** Height in points that a screen adds to its top inset for a floating search bar. */
export const SearchBarExtraHeight = 12;

const EDITABLE = 1;

export interface SearchBarHandle {
  curSearchText: () => string;
  /** Call this with every scroll offset of the list. The bar gets a background while content is under it. */
  updateEffectVisibleWithOffset: (offset: number) => void;
  /** Sets the text without calling the change callback. */
  updateTextFieldValue: (text: string) => void;
  focusTextField: () => void;
  blurTextField: () => void;
}

export interface SearchBarProps extends FieldEvents {
  /** 1 is a text input. With any other value the field is a button. */
  searchType?: number;
  /** Height of the whole bar in points. The field is at the bottom of the bar. */
  height?: number;
  /** Screen width in points. */
  width?: number;
  darkMode?: boolean;
  /** Places the bar in the normal layout instead of floating above the list. */
  asChildren?: boolean;
  style?: FieldStyle;
  textFieldStyle?: FieldStyle;
  showBackButton?: boolean;
  /** Called instead of navigating back. */
  backButtonAction?: () => void;
  /** Called on a tap on the field, with the visible tip. */
  textFieldAction?: (tip: SearchTip) => void;
  placeholder?: string;
  /** The tip that is searched when an empty field is submitted. */
  searchTips?: SearchTip | null;
  useServerTips?: boolean;
  rnAppId?: Id;
  autoFocus?: boolean;
  ignoreMarkedTextChange?: boolean;
  rightButtonComponent?: ReactNode;
  inputMarginBottom?: number;
  /** Passed to the host in `externalData`. */
  attach?: unknown;
  cRef?: Ref<SearchBarHandle>;
  /** Rendered below the field, inside the bar. */
  children?: ReactNode;
}

function BackButton({ darkMode, action }: { darkMode: boolean; action?: () => void }) {
  return (
    <TouchableOpacity
      activeOpacity={0.7}
      hitSlop={{ left: 10, right: 10, top: 2, bottom: 2 }}
      accessibilityRole="button"
      accessibilityLabel="返回"
      onPress={() => (action ? action() : BridgeManager.navigateBack())}
    >
      <View style={styles.back} collapsable={false} externalData={{ componentType: 'backButton' }}>
        <LKImage
          source={
            darkMode ? require('assets/icon_search_back_dark.png') : require('assets/icon_search_back.png')
          }
          imageKey="SearchBar_back"
          style={styles.backIcon}
        />
      </View>
    </TouchableOpacity>
  );
}

export default function SearchBar(props: SearchBarProps) {
  const { searchType, height, width = 0, darkMode = false, asChildren, showBackButton } = props;
  const { searchTips, placeholder, onChange, onChangeText, inputMarginBottom = 15 } = props;
  useTheme();
  const tips = useSearchTips(searchTips, props.useServerTips);

  const input = useRef<TextInput>(null);
  const [text, setText] = useState('');
  // A change callback may read the text before the next render.
  const latestText = useRef(text);
  const updateText = useCallback((next: string) => {
    latestText.current = next;
    setText(next);
  }, []);

  const [backgroundOpacity] = useState(() => new Animated.Value(0));
  const isBackgroundVisible = useRef(false);

  useImperativeHandle(
    props.cRef,
    () => ({
      curSearchText: () => latestText.current,
      updateEffectVisibleWithOffset: (offset) => {
        const isVisible = offset > 0;
        if (isVisible !== isBackgroundVisible.current) {
          isBackgroundVisible.current = isVisible;
          backgroundOpacity.setValue(isVisible ? 1 : 0);
        }
      },
      updateTextFieldValue: updateText,
      focusTextField: () => input.current?.focus(),
      blurTextField: () => input.current?.blur(),
    }),
    [backgroundOpacity, updateText],
  );

  const clear = () => {
    const nativeEvent = { target: 0, eventCount: 0, text: '' };
    onChange?.({ nativeEvent } as NativeSyntheticEvent<TextInputChangeEventData>);
    updateText('');
    onChangeText?.('');
  };

  const side = calcPaddingHorizontal(width);
  const row = {
    paddingLeft: showBackButton ? 12 : side,
    paddingRight: side,
    marginBottom: inputMarginBottom,
  };
  const background = {
    height,
    backgroundColor: darkMode ? '#1C1C1C' : themeColors('white', Colour.card),
    opacity: backgroundOpacity,
  };
  return (
    <Animated.View
      style={[{ height }, !asChildren && styles.floating, props.style]}
      collapsable={false}
      externalData={{ attach: props.attach, componentType: 'searchBar' }}
    >
      <View style={styles.spacer} />
      <View style={[styles.row, row]}>
        {showBackButton && <BackButton darkMode={darkMode} action={props.backButtonAction} />}
        {searchType === EDITABLE ? (
          <SearchField
            inputRef={input}
            text={text}
            placeholder={placeholder || tips[0].word}
            canSubmitEmpty={Boolean(searchTips) && searchTips?.word !== DEFAULT_SEARCH_TIPS.word}
            onClear={clear}
            darkMode={darkMode}
            autoFocus={props.autoFocus}
            ignoreMarkedTextChange={props.ignoreMarkedTextChange}
            style={props.textFieldStyle}
            onBlur={props.onBlur}
            onFocus={props.onFocus}
            onChange={onChange}
            onChangeText={(next) => {
              updateText(next);
              onChangeText?.(next);
            }}
            onEndEditing={props.onEndEditing}
            onKeyPress={props.onKeyPress}
            onSubmitEditing={props.onSubmitEditing}
            onSelectionChange={props.onSelectionChange}
          />
        ) : (
          <TipField
            tips={tips}
            darkMode={darkMode}
            rnAppId={props.rnAppId}
            onPress={props.textFieldAction}
            style={props.textFieldStyle}
          />
        )}
        {props.rightButtonComponent}
      </View>
      {props.children}
      <Animated.View style={[styles.background, background]} />
    </Animated.View>
  );
}

/** Button at the right edge of the row, usually to leave the search. */
export function SearchRightButton({ text, action }: { text: string; action?: () => void }) {
  useTheme();
  return (
    <TouchableOpacity
      style={styles.rightButton}
      activeOpacity={0.7}
      hitSlop={10}
      accessibilityRole="button"
      onPress={() => action?.()}
    >
      <LKText style={styles.rightButtonText}>{text}</LKText>
    </TouchableOpacity>
  );
}
