import { Keyboard, Platform } from 'react-native';

/** Scroll view props that put the keyboard away: on iOS during a drag, on Android at its end. */
export const dismissKeyboardOnDrag = () =>
  Platform.OS === 'android'
    ? { onScrollEndDrag: () => Keyboard.dismiss() }
    : { keyboardDismissMode: 'on-drag' as const };
