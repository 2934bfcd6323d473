import { useEmitterEvent } from 'src/Core/hooks/useAppEvent';

/** Calls `handler` for each event with this name and page key. */
export function usePageEvent<Event extends { pageKey: string }>(
  name: string,
  pageKey: string | undefined,
  handler: (event: Event) => void,
): void {
  useEmitterEvent(name, (event: Event) => {
    if (pageKey && event.pageKey === pageKey) {
      handler(event);
    }
  });
}
