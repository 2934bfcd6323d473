import { Keyboard, Platform } from 'react-native';

/** Scroll view props that dismiss the keyboard: during a drag on iOS, at the end of a drag on Android. */
export const dismissKeyboardOnDrag = () =>
  Platform.OS === 'android'
    ? { onScrollEndDrag: () => Keyboard.dismiss() }
    : { keyboardDismissMode: 'on-drag' as const };
