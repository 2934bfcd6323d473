import { useContext, useMemo, useSyncExternalStore } from 'react';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { NativePropsContext } from 'src/Core/context/NativePropsContext';

const containerSize = () =>
  `${EStyleSheet.value('$containerWidth')}x${EStyleSheet.value('$containerHeight')}`;

/**
 * A copy of a style sheet that is renewed with the theme and the container's size. The component renders again when
 * either changes, even inside a memoised row, and needs no provider. A sheet itself keeps its identity for ever, so
 * whatever is memoised must depend on this copy.
 */
export function useEStyleSheetFix<Styles extends object>(styles: Styles): Styles {
  const theme = useTheme();
  // The sheet's size is that of whichever screen built it last. A provider knows this screen's own, so a panel that
  // opens above the page does not restyle it.
  const own = useContext(NativePropsContext)?.dimensionInfo;
  const size = useSyncExternalStore(EStyleSheet.onBuild, () =>
    own ? `${own.width}x${own.height}` : containerSize(),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: the sheet's entries change with the theme and the size
  return useMemo(() => ({ ...styles }), [styles, theme, size]);
}
