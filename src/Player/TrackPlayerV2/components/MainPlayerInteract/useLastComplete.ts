import { useEffect, useRef } from 'react';

/**
 * Returns `records`, or the last complete ones while they are not complete. An open panel shows those until the next
 * track has come.
 */
export function useLastComplete<Records>(records: Records, isComplete: boolean): Records {
  const last = useRef(records);
  useEffect(() => {
    if (isComplete) {
      last.current = records;
    }
  });
  return isComplete ? records : last.current;
}
