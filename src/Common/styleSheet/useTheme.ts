import { useSyncExternalStore } from 'react';
import EStyleSheet, { type Theme } from './index';

const currentTheme = () => EStyleSheet.value('$theme');

/**
 * Returns the current theme, and renders the component again when it changes. Needs no provider. For a whole
 * style sheet, use `useEStyleSheetFix`.
 */
export function useTheme(): Theme {
  return useSyncExternalStore(EStyleSheet.onBuild, currentTheme);
}
