import type { HostEvent } from 'src/Common/hostEvents';
import { useAllHostEvents } from 'src/Common/useHostEvent';

/** `useAllHostEvents` for a screen. Its id filters nothing: the handler hears of all screens. */
export function useRCTNativeEvent(
  _rnAppId: number | string | undefined,
  handler: (event: HostEvent) => void,
): void {
  useAllHostEvents(handler);
}
