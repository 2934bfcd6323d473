import { useCallback, useState } from 'react';
import { useHostEvent } from 'src/Common/useHostEvent';

/**
 * Counts the fonts that the host has registered since the mount. Texts use the count to render again with the new font.
 */
export function useFontChangeEvent(): [refresh: () => void, fontCount: number] {
  const [fontCount, setFontCount] = useState(0);
  useHostEvent('FontDidRegister', () => setFontCount((count) => count + 1));

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function for each font is what its users look at
  const refresh = useCallback(() => console.log('useForceUpdate'), [fontCount]);
  return [refresh, fontCount];
}
