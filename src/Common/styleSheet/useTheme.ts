import { useSyncExternalStore } from 'react';
import EStyleSheet, { type Theme } from './index';

const currentTheme = () => EStyleSheet.value('$theme');

/**
 * The theme of the style sheet. For components that may stand on a page without providers; a mounted one is drawn anew
 * when the theme changes.
 */
export function useTheme(): Theme {
  return useSyncExternalStore(EStyleSheet.onBuild, currentTheme);
}
