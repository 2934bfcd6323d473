import { useEffect, useState } from 'react';
import { useLatestRef } from 'src/Common/useLatestRef';
import { debounce } from 'src/Core/utils/debounce';

/** `debounce` for a component: the latest render's function is called, and never after the unmount. */
export function useDebounced<Args extends unknown[]>(call: (...args: Args) => unknown, pause: number) {
  const latest = useLatestRef(call);
  const [debounced] = useState(() => debounce((...args: Args) => latest.current(...args), pause));
  useEffect(() => debounced.cancel, [debounced]);
  return debounced;
}
