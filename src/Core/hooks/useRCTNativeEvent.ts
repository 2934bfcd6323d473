import type { HostEvent } from 'src/Common/hostEvents';
import type { Id } from 'src/Common/hostRecords';
import { useAllHostEvents } from 'src/Common/useHostEvent';

/** Every event of every screen: the id filters nothing. `useHostEvent` does filter, and is the one to use. */
export function useRCTNativeEvent(_rnAppId: Id | undefined, handler: (event: HostEvent) => void): void {
  useAllHostEvents(handler);
}
