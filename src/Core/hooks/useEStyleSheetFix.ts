import { useMemo } from 'react';
import { useDarkMode, useDimensionInfo } from 'src/Core/context/NativePropsContext';

/**
 * A copy of a style sheet that is renewed with the theme and the container's size. A sheet itself keeps its identity
 * for ever; whatever is memoised must depend on this copy to follow the theme.
 */
export function useEStyleSheetFix<Styles extends object>(styles: Styles): Styles {
  const darkMode = useDarkMode();
  const { width, height } = useDimensionInfo();
  // biome-ignore lint/correctness/useExhaustiveDependencies: the sheet's entries change with these three
  return useMemo(() => ({ ...styles }), [styles, darkMode, width, height]);
}
