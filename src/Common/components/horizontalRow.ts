import type { ScrollViewProps } from 'react-native';

/** Props of all scroll views and lists that scroll horizontally: `<FlatList {...HORIZONTAL_ROW} />`. */
export const HORIZONTAL_ROW = {
  horizontal: true,
  showsHorizontalScrollIndicator: false,
  // A tap on an iPhone's status bar scrolls the page to its top, but only if no second scroll view answers it.
  scrollsToTop: false,
  // Otherwise, while a text field has the focus, the first tap would only close the keyboard.
  keyboardShouldPersistTaps: 'handled',
} as const satisfies ScrollViewProps;
