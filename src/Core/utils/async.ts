// Calls that nobody waits for, and answers that come too late.

import { useCallback, useEffect, useRef, useState } from 'react';

/** For a call whose answer nobody needs: a failure is logged under the tag, and that is all. */
export function forget(promise: Promise<unknown>, tag: string): void {
  promise.catch((error) => console.error(tag, error));
}

/**
 * Starts a question and gives a test for its answer: true until the next question starts.
 *
 *     const isLatest = ask();
 *     const answer = await load(albumId);
 *     if (isLatest()) show(answer);
 */
export type Ask = () => () => boolean;

/** For one kind of question. To drop what is under way, start a question that asks nothing. */
export function latestAnswer(): Ask {
  let latest = 0;
  return () => {
    latest += 1;
    const mine = latest;
    return () => mine === latest;
  };
}

/** The same for a component; once it has gone no answer counts. */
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
