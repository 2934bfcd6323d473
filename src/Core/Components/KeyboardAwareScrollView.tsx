import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, Platform, ScrollView, type ScrollViewProps, TextInput, View } from 'react-native';

export interface KeyboardAwareHandle {
  /** Call this when the focused field has grown. */
  scrollToFocusedInput(): void;
}

interface Props extends ScrollViewProps {
  /** Space in points between the focused field and the keyboard. */
  extraHeight: number;
  /**
   * Scrolls on Android too. By default the host does it there, by shrinking the page to end above the
   * keyboard.
   */
  enableOnAndroid?: boolean;
  cRef?: Ref<KeyboardAwareHandle>;
}

/** Milliseconds to wait until the space below the content has been laid out. */
const KEYBOARD_OPENING_TIME = 20;

/** A scroll view that keeps the focused text field above the keyboard. */
export default function KeyboardAwareScrollView(props: Props) {
  const { extraHeight, enableOnAndroid = false, cRef, onScroll, onFocus, children, ...rest } = props;
  const scrollView = useRef<ScrollView>(null);
  const offset = useRef(0);
  const [keyboard, setKeyboard] = useState<{ screenY: number; height: number }>();

  useEffect(() => {
    if (Platform.OS === 'android' && !enableOnAndroid) {
      return;
    }
    const shown = Keyboard.addListener('keyboardDidShow', (event) => setKeyboard(event.endCoordinates));
    const hidden = Keyboard.addListener('keyboardDidHide', () => setKeyboard(undefined));
    return () => {
      shown.remove();
      hidden.remove();
    };
  }, [enableOnAndroid]);

  const scrollToFocusedInput = useCallback(() => {
    if (!keyboard) {
      return;
    }
    TextInput.State.currentlyFocusedInput()?.measureInWindow((_x, y, _width, height) => {
      const covered = y + height + extraHeight - keyboard.screenY;
      if (covered > 0) {
        scrollView.current?.scrollTo({ y: offset.current + covered });
      }
    });
  }, [keyboard, extraHeight]);

  useEffect(() => {
    const timer = setTimeout(scrollToFocusedInput, KEYBOARD_OPENING_TIME);
    return () => clearTimeout(timer);
  }, [scrollToFocusedInput]);

  useImperativeHandle(cRef, () => ({ scrollToFocusedInput }), [scrollToFocusedInput]);

  return (
    <ScrollView
      {...rest}
      ref={scrollView}
      onFocus={(event) => {
        onFocus?.(event);
        scrollToFocusedInput();
      }}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
    >
      {children}
      {/* On iOS the keyboard covers the end of the page. An Android host makes the page end above it. */}
      {keyboard && (
        <View style={{ height: extraHeight + (Platform.OS === 'android' ? 0 : keyboard.height) }} />
      )}
    </ScrollView>
  );
}
