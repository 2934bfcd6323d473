import type { HostEvent } from 'src/Common/hostEvents';
import type { Id } from 'src/Common/hostRecords';
import { useAllHostEvents } from 'src/Common/useHostEvent';

/** Receives every event of every screen: the id does not filter. Use `useHostEvent` instead, which does. */
export function useRCTNativeEvent(_rnAppId: Id | undefined, handler: (event: HostEvent) => void): void {
  useAllHostEvents(handler);
}
