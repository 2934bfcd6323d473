// Helpers for promises that nobody awaits, and for answers that arrive too late.

import { useCallback, useEffect, useRef, useState } from 'react';

/** For a call whose result nobody needs. Logs a failure under the tag. */
export function logFailure(promise: Promise<unknown>, tag: string): void {
  promise.catch((error) => console.error(tag, error));
}

/** Resolves with undefined in place of null, and also after a failure, which is logged under the tag. */
export function orUndefined<Value>(promise: Promise<Value | null>, tag: string): Promise<Value | undefined> {
  return promise.then(
    (value) => value ?? undefined,
    (error) => {
      console.log(tag, error);
      return undefined;
    },
  );
}

/**
 * Tells whether an answer belongs to the latest request, so that late answers can be ignored.
 * Create one for each kind of request.
 *
 *     const isLatest = requests.begin();
 *     const answer = await load(albumId);
 *     if (isLatest()) show(answer);
 */
interface LatestRequest {
  /** Returns a function that returns true until the next request begins or `cancel` is called. */
  begin(): () => boolean;
  /** Makes the answer to the latest request count as late. */
  cancel(): void;
}

export function latestRequest(): LatestRequest {
  let latest = 0;
  return {
    begin() {
      latest += 1;
      const thisRequest = latest;
      return () => thisRequest === latest;
    },
    cancel() {
      latest += 1;
    },
  };
}

/**
 * Like `latestRequest`, but an answer only becomes late when a newer one has arrived. If the latest request fails,
 * the answer to an earlier one still counts. Call the returned function once, when the answer has arrived.
 */
export function newestAnswer() {
  let sent = 0;
  let newest = 0;
  return {
    begin() {
      sent += 1;
      const thisRequest = sent;
      return () => {
        const isNewest = thisRequest > newest;
        newest = Math.max(newest, thisRequest);
        return isNewest;
      };
    },
    /** Makes the answers to all earlier requests count as late. */
    cancel() {
      newest = sent;
    },
  };
}

/** `latestRequest` for a component. After the unmount every answer counts as late. */
export function useLatestRequest(): LatestRequest {
  const [requests] = useState(latestRequest);
  useEffect(() => requests.cancel, [requests]);
  return requests;
}

/**
 * Returns a function that tells whether the component is still mounted. For work that spans several requests.
 */
export function useIsMounted(): () => boolean {
  const isMounted = useRef(true);
  useEffect(() => {
    isMounted.current = true;
    return () => {
      isMounted.current = false;
    };
  }, []);
  return useCallback(() => isMounted.current, []);
}

/**
 * Resolves after React has rendered the state set so far. Awaited between showing a stored answer and sending
 * the request, so that the stored answer appears first.
 */
export const afterRender = () => new Promise<void>((resolve) => setTimeout(resolve));
