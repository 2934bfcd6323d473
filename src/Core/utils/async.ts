// Calls that nobody waits for, and answers that come too late.

import { useCallback, useEffect, useRef, useState } from 'react';

/** For a call whose answer nobody needs: a failure is logged under the tag, and that is all. */
export function logFailure(promise: Promise<unknown>, tag: string): void {
  promise.catch((error) => console.error(tag, error));
}

/** For an answer that the caller can do without: a failure is logged under the tag, and gives undefined as null does. */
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
 * Tells the answer to the newest request from those that come too late. One for each kind of request.
 *
 *     const isLatest = requests.begin();
 *     const answer = await load(albumId);
 *     if (isLatest()) show(answer);
 */
export interface LatestRequest {
  /** Returns a test that is true until the next request begins or `cancel` is called. */
  begin(): () => boolean;
  /** The answer under way counts as late from now on. */
  cancel(): void;
}

export function latestRequest(): LatestRequest {
  let newest = 0;
  return {
    begin() {
      newest += 1;
      const mine = newest;
      return () => mine === newest;
    },
    cancel() {
      newest += 1;
    },
  };
}

/** `latestRequest` for a component. After the unmount no answer counts as the newest. */
export function useLatestRequest(): LatestRequest {
  const [requests] = useState(latestRequest);
  useEffect(() => requests.cancel, [requests]);
  return requests;
}

/** Tells whether the component is still mounted, for work that goes on across several requests. */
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

/** Lets React render what has been set so far. Between a stored answer and the request, so that the first comes first. */
export const afterRender = () => new Promise<void>((resolve) => setTimeout(resolve));
