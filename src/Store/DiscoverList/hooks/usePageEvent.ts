import { useEffect } from 'react';
import { DeviceEventEmitter } from 'react-native';
import { useLatestRef } from 'src/Common/useLatestRef';

/** Calls the latest handler for each in-app event of this name that is addressed to the page. */
export function usePageEvent<Event extends { pageKey: string }>(
  name: string,
  pageKey: string | undefined,
  handler: (event: Event) => void,
): void {
  const latest = useLatestRef(handler);
  useEffect(() => {
    if (!pageKey) {
      return undefined;
    }
    const subscription = DeviceEventEmitter.addListener(name, (event: Event) => {
      if (event.pageKey === pageKey) {
        latest.current(event);
      }
    });
    return () => subscription.remove();
  }, [name, pageKey]);
}
