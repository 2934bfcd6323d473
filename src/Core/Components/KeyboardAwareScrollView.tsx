import { type Ref, useCallback, useEffect, useImperativeHandle, useRef, useState } from 'react';
import { Keyboard, Platform, ScrollView, type ScrollViewProps, TextInput, View } from 'react-native';

export interface KeyboardAwareHandle {
  /** For a field that has grown while it has the focus. */
  scrollToFocusedInput(): void;
}

interface Props extends ScrollViewProps {
  /** Points between the focused field and the keyboard. */
  extraHeight: number;
  /** On Android the field is otherwise left to the host, which makes the page end above the keyboard. */
  enableOnAndroid?: boolean;
  cRef?: Ref<KeyboardAwareHandle>;
}

/** Milliseconds for the room below the content to be laid out before it is scrolled into. */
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
