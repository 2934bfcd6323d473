import { useCallback, useState } from 'react';
import { useHostEvent } from 'src/Common/useHostEvent';

/**
 * Counts the fonts registered by the host since the mount. Texts depend on the count, so that they render
 * again with the new font.
 */
export function useFontChangeEvent(): [refresh: () => void, fontCount: number] {
  const [fontCount, setFontCount] = useState(0);
  useHostEvent('FontDidRegister', () => setFontCount((count) => count + 1));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function tells callers of a new font
  const refresh = useCallback(() => console.log('useForceUpdate'), [fontCount]);
  return [refresh, fontCount];
}
