import { useEmitterEvent } from 'src/Core/hooks/useAppEvent';

/** Calls the latest handler for each in-app event of this name that is addressed to the page. */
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
