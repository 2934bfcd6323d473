import { useCallback, useState } from 'react';
import type { HostEvent } from 'src/Common/hostEvents';
import { useRCTNativeEvent } from './useRCTNativeEvent';

/** Counts the fonts that the host has registered since the component mounted: texts drawn earlier need the count to draw anew. */
export function useFontChangeEvent(): [refresh: () => void, fontCount: number] {
  const [fontCount, setFontCount] = useState(0);
  const onEvent = useCallback((event: HostEvent) => {
    if (event.subevent === 'FontDidRegister') {
      setFontCount((count) => count + 1);
    }
  }, []);
  useRCTNativeEvent(undefined, onEvent);

  // biome-ignore lint/correctness/useExhaustiveDependencies: a new function for each font is what its users look at
  const refresh = useCallback(() => console.log('useForceUpdate'), [fontCount]);
  return [refresh, fontCount];
}
