import { useSyncExternalStore } from 'react';
import EStyleSheet, { type Theme } from './index';

const currentTheme = () => EStyleSheet.value('$theme');

/**
 * The current theme. The component renders again when it changes, even inside a memoised row, and needs no provider.
 * For a whole style sheet there is `useEStyleSheetFix`.
 */
export function useTheme(): Theme {
  return useSyncExternalStore(EStyleSheet.onBuild, currentTheme);
}
