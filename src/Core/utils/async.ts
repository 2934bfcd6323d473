// Calls that nobody waits for, and answers that come too late.

import { useCallback, useEffect, useRef, useState } from 'react';

/** For a call whose answer nobody needs: a failure is logged under the tag, and that is all. */
export function forget(promise: Promise<unknown>, tag: string): void {
  promise.catch((error) => console.error(tag, error));
}

/** For an answer that the caller can do without: a failure is logged under the tag, and gives undefined as null does. */
export function orNothing<Value>(promise: Promise<Value | null>, tag: string): Promise<Value | undefined> {
  return promise.then(
    (value) => value ?? undefined,
    (error) => {
      console.log(tag, error);
      return undefined;
    },
  );
}

/**
 * Marks the start of a request, and returns a test that is true until the next request starts.
 *
 *     const isLatest = ask();
 *     const answer = await load(albumId);
 *     if (isLatest()) show(answer);
 */
type Ask = () => () => boolean;

/** Use one for each kind of request. To discard a pending answer, call it without sending a request. */
export function latestAnswer(): Ask {
  let latest = 0;
  return () => {
    latest += 1;
    const mine = latest;
    return () => mine === latest;
  };
}

/** `latestAnswer` for a component. After the unmount no answer counts as the latest. */
export function useLatest(): Ask {
  const [ask] = useState(latestAnswer);
  useEffect(
    () => () => {
      ask();
    },
    [ask],
  );
  return ask;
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
