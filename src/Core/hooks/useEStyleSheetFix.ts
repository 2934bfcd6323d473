import { useContext, useMemo, useSyncExternalStore } from 'react';
import EStyleSheet from 'src/Common/styleSheet';
import { useTheme } from 'src/Common/styleSheet/useTheme';
import { NativePropsContext } from 'src/Core/context/NativePropsContext';

const containerSize = () =>
  `${EStyleSheet.value('$containerWidth')}x${EStyleSheet.value('$containerHeight')}`;

/**
 * Returns a copy of a style sheet, with a new identity after each change of theme or container size. The
 * component renders again after such a change, even inside a memoised row, and needs no provider. The sheet
 * itself always keeps its identity, so memoised values must depend on this copy.
 */
export function useEStyleSheetFix<Styles extends object>(styles: Styles): Styles {
  const theme = useTheme();
  // The style sheet has the size of the screen that built it last. A provider knows the size of its own
  // screen, so a panel that opens above the page does not restyle the page.
  const own = useContext(NativePropsContext)?.dimensionInfo;
  const size = useSyncExternalStore(EStyleSheet.onBuild, () =>
    own ? `${own.width}x${own.height}` : containerSize(),
  );
  // biome-ignore lint/correctness/useExhaustiveDependencies: sheets change with theme and size
  return useMemo(() => ({ ...styles }), [styles, theme, size]);
}
